import { atRate, type Sound } from './sound.ts'
import { wavFileOf } from './wav-file.ts'

/** The sound of telephones: one byte a sample, which holds a sign, the place of the highest bit and the four after it. */
export const telephoneRate = 8000

/** From 16 bits a sample, as in America and Japan. */
export function toMuLaw(sample: number): number {
  const size = Math.min(Math.abs(sample), 32_635) + 132
  const place = Math.floor(Math.log2(size)) - 7
  const bits = (size >> (place + 3)) & 15
  return ~((sample < 0 ? 128 : 0) | (place << 4) | bits) & 255
}

/** The same everywhere else. */
export function toALaw(sample: number): number {
  const size = (sample < 0 ? ~sample : sample) >> 3
  const place = Math.max(Math.floor(Math.log2(size || 1)) - 4, 0)
  const value = (place << 4) | ((size >> Math.max(place, 1)) & 15)
  // Every other bit is turned over, so that silence is no long row of zeros on the line.
  return (value | (sample < 0 ? 0 : 128)) ^ 0x55
}

/** A WAV file that telephone systems play as it is. */
export function telephoneFile(sound: Sound, kind: 'aLaw' | 'muLaw'): Uint8Array<ArrayBuffer> {
  const { samples } = atRate(sound, telephoneRate)
  return wavFileOf({ data: Uint8Array.from(samples, kind === 'aLaw' ? toALaw : toMuLaw), rate: telephoneRate, kind })
}

/** Louder than a quiet room. */
export const isLoud = (sound: Uint8Array): boolean => sound.some((byte) => ((~byte >> 4) & 7) >= 4)
