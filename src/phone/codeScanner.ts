/** Finds a QR code in a picture of the camera, and gives its text. */
type CodeReader = (video: HTMLVideoElement) => Promise<string | undefined>

/** Not in every browser, nor in TypeScript's list of what browsers have. */
interface Detector {
  detect(source: HTMLVideoElement): Promise<{ rawValue: string }[]>
}
declare const BarcodeDetector: {
  new (options: { formats: string[] }): Detector
  getSupportedFormats(): Promise<string[]>
}

/**
 * Shows in `video` what the camera at the back of the phone sees, and tells each code that it reads there, until it is aborted.
 * Fails when the camera stays shut, or is taken away.
 */
export async function scanCodes(
  video: HTMLVideoElement,
  onCode: (text: string) => void,
  { signal }: { signal: AbortSignal },
) {
  const read = await openReader()
  const camera = await navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } },
  })
  try {
    // The page may have been left, and shown again, while the user was asked for the camera.
    if (!signal.aborted) video.srcObject = camera
    while (!signal.aborted) {
      if (!camera.active) throw new Error('The camera was taken away')
      const hasPicture = video.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA
      const text = hasPicture ? await read(video) : undefined
      if (text && !signal.aborted) onCode(text)
      await new Promise((resolve) => setTimeout(resolve, 100))
    }
  } finally {
    for (const track of camera.getTracks()) track.stop()
  }
}

async function openReader(): Promise<CodeReader> {
  const formats = 'BarcodeDetector' in window ? await BarcodeDetector.getSupportedFormats() : []
  if (!formats.includes('qr_code')) return openOwnReader()
  const detector = new BarcodeDetector({ formats: ['qr_code'] })
  return async (video) => (await detector.detect(video))[0]?.rawValue
}

async function openOwnReader(): Promise<CodeReader> {
  const { decodeQR } = await import('qr/decode.js')
  const canvas = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!
  return async (video) => {
    const { videoWidth: width, videoHeight: height } = video
    Object.assign(canvas.canvas, { width, height })
    canvas.drawImage(video, 0, 0)
    try {
      return decodeQR(canvas.getImageData(0, 0, width, height))
    } catch {
      // There is none in the picture.
      return undefined
    }
  }
}
