const rate = 8000

/** From 0 to 1, changing as somebody's voice does. */
const loudnessAt = (second: number) => Math.abs(Math.sin(second * 2.1) * Math.cos(second * 0.7)) ** 0.6

const headerFields = (size: number): [at: number, write: 'setUint32' | 'setUint16', value: number][] => [
  [4, 'setUint32', 36 + size],
  [16, 'setUint32', 16],
  [20, 'setUint16', 1],
  [22, 'setUint16', 1],
  [24, 'setUint32', rate],
  [28, 'setUint32', rate],
  [32, 'setUint16', 1],
  [34, 'setUint16', 8],
  [40, 'setUint32', size],
]

/** A voice that hums, as a WAV file. */
export function humming(seconds: number): Uint8Array<ArrayBuffer> {
  const size = Math.round(rate * seconds)
  const file = new Uint8Array(44 + size)
  const header = new DataView(file.buffer)
  file.set(new TextEncoder().encode('RIFF    WAVEfmt '))
  file.set(new TextEncoder().encode('data'), 36)
  for (const [at, write, value] of headerFields(size)) header[write](at, value, true)
  for (let index = 0; index < size; index++) {
    const second = index / rate
    file[44 + index] = 128 + 60 * loudnessAt(second) * Math.sin(2 * Math.PI * 180 * second)
  }
  return file
}

/** How loud it is, from 0 to 255, so many times a second. */
export const hummingLevels = (seconds: number, perSecond = 20): Uint8Array =>
  Uint8Array.from({ length: seconds * perSecond }, (_, index) => 255 * loudnessAt(index / perSecond))
