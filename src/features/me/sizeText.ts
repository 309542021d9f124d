const units = ['B', 'KB', 'MB', 'GB']

/** A number of bytes as "0B" or "1.50KB". */
export function sizeText(bytes: number) {
  const unit = bytes && Math.min(Math.floor(Math.log2(bytes) / 10), units.length - 1)
  return (unit ? (bytes / 1024 ** unit).toFixed(2) : bytes) + units[unit]!
}
