import { computed, reactive, ref, shallowRef } from 'vue'
import type { ClapItem } from '@/components/clap'
import { appUpdateFile } from '@/core/appUpdateFile'
import { chooseMedia } from '@/core/chooseMedia'
import { fail } from '@/core/deviceFailure'
import { $http } from '@/core/http'
import type { UploadOptions } from '@/core/http'
import { askToRepeat, useAction } from '@/core/useAction'
import { usePartFault, useUnsaved } from '@/core/useForm'
import { watermark } from '@/core/watermark'
import type { PrintedProject } from '@/core/watermark'
import { showOutdated, showToast } from '@/phone/notices'

/** A file on the phone. */
export interface ChosenFile {
  path: string
  name: string
}

interface PhotoUploadOptions<Reply> {
  /** The server call that takes the files. */
  method: string
  baseURL?: UploadOptions['baseURL']
  /** Its fields beside the files. */
  data?: (files: ChosenFile[]) => object | Promise<object>
  /** The texts of their project, to be printed on photos. Without it nothing is. */
  project?: () => PrintedProject | Promise<PrintedProject>
  /** What the photos show, to be printed, too. */
  imgTypeText?: () => string
  /** The form field of a file, by its place among those that are sent together. */
  field?: (index: number) => string
  /** Each file goes in a call of its own. */
  isSingle?: boolean
  /** The most files that can be on their way. */
  maximum?: number
  /** The files stay on the phone until the page sends them, as with a form that is being filled in. */
  waits?: () => boolean
  /** Whether the server has files that got no answer: they aren't sent again then. Without it the user decides. */
  hasArrived?: (files: ChosenFile[]) => Promise<boolean>
  /** The files have arrived: most pages load their record again. */
  onUploaded?: (reply: Reply, files: ChosenFile[]) => unknown
  /** Tells the user so. */
  message?: string
}

export type PhotoUpload = ReturnType<typeof usePhotoUpload>

/** Photos, videos and documents on their way from the phone to the server. The page is free until they are being sent. */
export function usePhotoUpload<Reply = unknown>({
  method,
  baseURL,
  data,
  project,
  imgTypeText,
  field = (index) => `files${index}`,
  isSingle = false,
  maximum = Infinity,
  waits = () => false,
  hasArrived,
  onUploaded,
  message = '上传成功',
}: PhotoUploadOptions<Reply>) {
  /** Chosen, but not on the server: they wait for the page, are being sent or have failed. */
  const files = shallowRef<ChosenFile[]>([])
  const percent = ref(0)
  const unanswered = new WeakSet<ChosenFile>()
  /** The page couldn't show what has arrived. */
  let isOutdated = false
  const takeOff = (those: ChosenFile[]) => (files.value = files.value.filter((file) => !those.includes(file)))

  async function choose({ type, camera, extension = '' }: Pick<ClapItem, 'type' | 'camera' | 'extension'>) {
    const chosen =
      type === 'file'
        ? await appUpdateFile()
        : await chooseMedia({ type, camera, maximum: Math.min(9, maximum - files.value.length) })
    if (extension && chosen.some(({ name }) => !name.toLowerCase().endsWith(`.${extension}`)))
      fail(`只能上传${extension.toUpperCase()}格式`)
    files.value = [...files.value, ...chosen]
    if (!waits()) void sendNow(chosen)
  }

  async function sendNow(chosen = files.value) {
    if (sending.isRunning) return
    await sending.run(chosen)
    if (isOutdated) showOutdated(message)
    else showToast(message, { success: true })
  }

  const sending = useAction(
    async (chosen: ChosenFile[]) => {
      percent.value = 0
      isOutdated = false
      const again = chosen.filter((file) => unanswered.has(file))
      if (again.length && (await hasArrived?.(again))) {
        takeOff(again)
        chosen = chosen.filter((file) => !again.includes(file))
        if (!chosen.length) return
      }
      const texts = project && (await watermark(await project(), { imgTypeText: imgTypeText?.() }))
      const textList = texts?.watermarkList ?? []
      const groups = isSingle ? chosen.map((file) => [file]) : [chosen]
      let failure: unknown
      // One that fails doesn't hold up those behind it.
      for (const group of groups)
        await sendTogether(group, textList).catch((error) => {
          failure = error
          if (error.isUnanswered) group.forEach((file) => unanswered.add(file))
        })
      if (failure) throw failure
    },
    { isRepeatable: true },
  )

  async function retry() {
    const isInDoubt = !hasArrived && files.value.some((file) => unanswered.has(file))
    if (!isInDoubt || (await askToRepeat())) await sendNow()
  }

  async function sendTogether(group: ChosenFile[], textList: string[]) {
    const reply = await $http.urlFileUpload<Reply>({
      method,
      baseURL,
      data: { ...(await data?.(group)), textList },
      file: group.map(({ path }, index) => ({ name: field(index), uri: path })),
      onProgressUpdate: ({ loaded, total }) => (percent.value = Math.floor((loaded / total) * 100)),
    })
    try {
      await onUploaded?.(reply.data ?? reply.result, group)
    } catch {
      isOutdated = true
    }
    takeOff(group)
  }

  const hasFailed = computed(() => !!files.value.length && !waits() && !sending.isRunning)
  // What was taken with the camera is nowhere else.
  useUnsaved(() => !!files.value.length)
  usePartFault(() => (hasFailed.value ? '有文件未上传，请重试或删除' : undefined))

  return reactive({
    files,
    isFull: computed(() => files.value.length >= maximum),
    isSending: computed(() => sending.isRunning),
    hasFailed,
    schedule: computed(() => `${percent.value}%`),
    choose,
    /** Sends the files that waited for the page; without any, the call goes with its fields alone. */
    send: () => sending.run(files.value),
    retry,
    drop: (file: ChosenFile) => takeOff([file]),
  })
}
