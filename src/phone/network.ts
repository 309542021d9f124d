export type NetworkType = 'none' | '2g' | '3g' | '4g'

export interface Exchange {
  method: string
  url: string
  headers?: Record<string, string>
  body?: string | FormData
  /** How long nothing may move on the line, in milliseconds. */
  timeout: number
  onProgress?: (event: ProgressEvent) => void
}

/** What came of an exchange. It never throws: `statusCode` is missing when no reply came. */
export interface RawResult {
  statusCode?: number
  /** The parsed body when it is JSON, else its text. */
  data?: unknown
  errMsg: string
}

export function getNetworkType(): NetworkType {
  if (!navigator.onLine) return 'none'
  const { effectiveType } = (navigator as { connection?: { effectiveType?: string } }).connection ?? {}
  if (effectiveType === 'slow-2g') return '2g'
  return effectiveType === '2g' || effectiveType === '3g' ? effectiveType : '4g'
}

/** Runs once, when the phone is connected: at once or when the network is back. */
export function whenOnline(run: () => void) {
  if (getNetworkType() === 'none') addEventListener('online', run, { once: true })
  else run()
}

/** One HTTP exchange. The browser's older request object reports the progress of an upload, which fetch does not. */
export function exchange({
  method,
  url,
  headers = {},
  body,
  timeout,
  onProgress,
}: Exchange): Promise<RawResult> {
  return new Promise((resolve) => {
    const request = new XMLHttpRequest()
    const begin = performance.now()
    // The browser counts from the start, but a dozen photos may take minutes.
    const goOn = () => (request.timeout = performance.now() - begin + timeout)
    request.open(method, url)
    goOn()
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.addEventListener('progress', goOn)
    if (body) request.upload.addEventListener('progress', goOn)
    if (onProgress) request.upload.addEventListener('progress', onProgress)
    request.addEventListener('load', () =>
      resolve({ statusCode: request.status, data: parse(request.responseText), errMsg: 'request:ok' }),
    )
    request.addEventListener('timeout', () => resolve({ errMsg: 'request:fail timeout' }))
    request.addEventListener('error', () => resolve({ errMsg: 'request:fail' }))
    request.send(body)
  })
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

const longestPause = 60_000

/** Fetches a file, which may take long while its parts come. Not every server tells the length: it is 0 then. */
export async function fetchContent(url: string, tell?: (loaded: number, length: number) => void) {
  const stop = new AbortController()
  const stopLater = () => setTimeout(() => stop.abort(), longestPause)
  let pause = stopLater()
  try {
    const reply = await fetch(url, { signal: stop.signal })
    if (!reply.ok) throw new Error(reply.statusText)
    const { headers } = reply
    const length = Number(headers.get('content-length'))
    let loaded = 0
    const counter = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
      transform(part, controller) {
        clearTimeout(pause)
        pause = stopLater()
        tell?.((loaded += part.length), length)
        controller.enqueue(part)
      },
    })
    return await new Response(reply.body!.pipeThrough(counter), { headers }).blob()
  } finally {
    clearTimeout(pause)
  }
}
