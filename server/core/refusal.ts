interface RefusalOptions {
  code?: number
  errorCode?: string
  /** What the call has written so far stays, such as the count of wrong attempts. */
  keepsChanges?: boolean
}

/** Thrown where a call cannot be granted; the user reads its message, and what the call has written is taken back. */
export class Refusal extends Error {
  readonly code: number
  readonly errorCode?: string
  readonly keepsChanges: boolean

  constructor(message: string, { code = 400, errorCode, keepsChanges = false }: RefusalOptions = {}) {
    super(message)
    this.code = code
    this.errorCode = errorCode
    this.keepsChanges = keepsChanges
  }
}
