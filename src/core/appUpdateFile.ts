import { fileUrl, pickFiles } from '@/phone/files'
import { DeviceFailure } from './deviceFailure'

/** Files of any kind, chosen from those on the phone. */
export async function appUpdateFile() {
  const files = await pickFiles({ multiple: true })
  if (!files.length) throw new DeviceFailure()
  return files.map((file) => ({ path: fileUrl(file), name: file.name }))
}
