/** The sound of telephones: one byte a sample, which holds a sign, the place of the highest bit and the four after it. */
export const telephoneRate = 8000

/** From 16 bits a sample. */
export function toMuLaw(sample: number): number {
  const size = Math.min(Math.abs(sample), 32_635) + 132
  const place = Math.floor(Math.log2(size)) - 7
  const bits = (size >> (place + 3)) & 15
  return ~((sample < 0 ? 128 : 0) | (place << 4) | bits) & 255
}

/** Louder than a quiet room. */
export const isLoud = (sound: Uint8Array): boolean => sound.some((byte) => ((~byte >> 4) & 7) >= 4)
