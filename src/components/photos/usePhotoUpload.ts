import { computed, reactive, ref, shallowRef } from 'vue'
import type { ClapItem } from '@/components/clap'
import { appUpdateFile } from '@/core/appUpdateFile'
import { chooseMedia } from '@/core/chooseMedia'
import { $http } from '@/core/http'
import type { UploadOptions } from '@/core/http'
import { useAction } from '@/core/useAction'
import { watermark } from '@/core/watermark'
import { showToast } from '@/phone/notices'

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
  data?: (files: ChosenFile[]) => object
  /** What the photos show. With it, this and the texts of the project are printed on them. */
  imgTypeText?: () => string
  /** The form field of a file, by its place among those that are sent together. */
  field?: (index: number) => string
  /** Each file goes in a call of its own. */
  isSingle?: boolean
  /** The most files of one choice. */
  maximum?: number
  /** The files wait on the phone until the page sends them, as with a form that is being filled in. */
  waits?: () => boolean
  /** The files have arrived: most pages load their record again. */
  onUploaded?: (reply: Reply, files: ChosenFile[]) => unknown
  /** Tells the user so. */
  message?: string
}

export type PhotoUpload = ReturnType<typeof usePhotoUpload>

/** Photos, videos and documents on their way from the phone to the server. The page stays free until they are sent. */
export function usePhotoUpload<Reply = unknown>({
  method,
  baseURL,
  data,
  imgTypeText,
  field = (index) => `files${index}`,
  isSingle = false,
  maximum,
  waits = () => false,
  onUploaded,
  message = '上传成功',
}: PhotoUploadOptions<Reply>) {
  /** Chosen, but not on the server: they wait for the page, are being sent or have failed. */
  const files = shallowRef<ChosenFile[]>([])
  const percent = ref(0)

  async function choose({ type, camera }: Pick<ClapItem, 'type' | 'camera'>) {
    const chosen = type === 'file' ? await appUpdateFile() : await chooseMedia({ type, camera, maximum })
    files.value = [...files.value, ...chosen]
    if (!waits()) void sendNow()
  }

  async function sendNow() {
    if (sending.isRunning) return
    await sending.run()
    showToast(message, { success: true })
  }

  const sending = useAction(async () => {
    percent.value = 0
    const textList = imgTypeText ? (await watermark({ imgTypeText: imgTypeText() })).watermarkList : []
    const groups = isSingle ? files.value.map((file) => [file]) : [files.value]
    for (const group of groups) await sendGroup(group, textList)
  })

  async function sendGroup(group: ChosenFile[], textList: string[]) {
    const reply = await $http.urlFileUpload<Reply>({
      method,
      baseURL,
      data: { ...data?.(group), textList },
      file: group.map(({ path }, index) => ({ name: field(index), uri: path })),
      onProgressUpdate: ({ loaded, total }) => (percent.value = Math.floor((loaded / total) * 100)),
    })
    try {
      await onUploaded?.(reply.data, group)
    } finally {
      files.value = files.value.filter((file) => !group.includes(file))
    }
  }

  return reactive({
    files,
    isSending: computed(() => sending.isRunning),
    schedule: computed(() => `${percent.value}%`),
    hasFailed: computed(() => !!files.value.length && !waits() && !sending.isRunning),
    choose,
    /** Sends what waits; a form that has no photos goes without. */
    send: sending.run,
    sendNow,
    drop: (file: ChosenFile) => (files.value = files.value.filter((other) => other !== file)),
  })
}
