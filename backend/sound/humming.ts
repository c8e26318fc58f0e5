import { wavFileOf } from './wav-file.ts'

const rate = 8000

/** From 0 to 1, changing as somebody's voice does. */
const loudnessAt = (second: number) => Math.abs(Math.sin(second * 2.1) * Math.cos(second * 0.7)) ** 0.6

/** A voice that hums, as a WAV file. */
export function humming(seconds: number): Uint8Array<ArrayBuffer> {
  const data = new Uint8Array(Math.round(rate * seconds))
  for (let index = 0; index < data.length; index++) {
    const second = index / rate
    data[index] = 128 + 60 * loudnessAt(second) * Math.sin(2 * Math.PI * 180 * second)
  }
  return wavFileOf({ data, rate })
}

/** How loud it is, from 0 to 255, so many times a second. */
export const hummingLevels = (seconds: number, perSecond = 20): Uint8Array =>
  Uint8Array.from({ length: seconds * perSecond }, (_, index) => 255 * loudnessAt(index / perSecond))
