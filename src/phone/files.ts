import { ask } from './notices'
import { withinApp } from './presence'

interface Choice {
  /** The media types to choose from; all without it. */
  accept?: string
  multiple?: boolean
  /** Opens the phone's camera in place of its files. */
  camera?: boolean
}

/** Lets the user choose files; none when the choice is cancelled. */
export async function pickFiles({ accept = '', multiple = false, camera = false }: Choice) {
  // A chooser opens only within seconds of a tap, and the page may have had to wait for something.
  if (!navigator.userActivation.isActive && !(await ask('请选择文件', { confirmText: '选择' }))) return []

  const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple })
  if (camera) input.capture = 'environment'
  input.hidden = true
  // Outside the document some web views forget it before the answer comes.
  document.body.append(input)
  const choice = new Promise((resolve) => {
    input.addEventListener('change', resolve)
    input.addEventListener('cancel', resolve)
    input.click()
  })
  await withinApp(choice)
  input.remove()
  return [...input.files!]
}

/** An address for a file on the phone, for pictures and uploads. It ends in the file's name, so that its kind can be told. */
export const fileUrl = (file: File) => `${URL.createObjectURL(file)}#/${file.name}`
