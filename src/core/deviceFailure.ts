import { showToast } from '@/phone/notices'

/**
 * The phone gave nothing: the user cancelled, refused a permission or was told what is missing. As after a failed call, a
 * page only has to end what it was doing.
 */
export class DeviceFailure extends Error {
  readonly code = 500

  /** `choose` names the outcome; none when the user cancelled. */
  constructor(
    readonly choose?: '1' | '2' | '3' | '4' | '5',
    message?: string,
  ) {
    super(message)
  }
}

export function fail(message: string, choose?: DeviceFailure['choose']): never {
  showToast(message)
  throw new DeviceFailure(choose, message)
}
