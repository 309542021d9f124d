import { debounce } from './debounce'
import { showToast } from '@/phone/notices'
import { inTurn } from './inTurn'
import { useRecord } from './useRecord'

interface Calls<Settings> {
  load: () => Promise<Settings>
  /** Adds the settings as long as they have no id. */
  save: (settings: Settings) => Promise<unknown>
}

/** Settings that are saved as soon as they are changed. What can't be saved goes back to what the server has. */
export function useSettings<Settings extends object>(
  idField: keyof Settings,
  { load, save }: Calls<Settings>,
) {
  let stored: Settings
  /** What the user has chosen and the server may not have yet. */
  let chosen: Partial<Settings> = {}
  const withChosen = () => ({ ...stored, ...chosen })
  const record = useRecord<Settings>(async () => {
    stored = await load()
    return withChosen()
  })

  async function saveChosen() {
    const sent = chosen
    const settings = withChosen()
    try {
      await save(settings)
      stored = settings
      showToast('修改成功')
    } finally {
      // A later choice is about to be sent, with this one.
      if (chosen === sent) chosen = {}
      record.data = withChosen()
      // The server may have taken what has failed, and has given an id to what was new.
      if (stored !== settings || !settings[idField]) await record.refresh()
    }
  }
  const saveSoon = debounce(inTurn(saveChosen))

  function change(fields: Partial<Settings>) {
    chosen = { ...chosen, ...fields }
    record.data = withChosen()
    saveSoon()
  }

  return { record, change }
}
