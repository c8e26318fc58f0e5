import type { Sound } from './sound.ts'

/** What the samples are, by the format's own numbers: plain ones have 8 or 16 bits, the telephones' always 8. */
const kinds = { plain: 1, aLaw: 6, muLaw: 7 }

interface WavContent {
  data: Uint8Array
  rate: number
  bits?: 8 | 16
  kind?: keyof typeof kinds
}

/** A WAV file of plain samples. */
export const wavFile = ({ samples, rate }: Sound): Uint8Array<ArrayBuffer> =>
  wavFileOf({ data: new Uint8Array(samples.buffer, samples.byteOffset, samples.byteLength), rate, bits: 16 })

export function wavFileOf({ data, rate, bits = 8, kind = 'plain' }: WavContent): Uint8Array<ArrayBuffer> {
  const isPlain = kind === 'plain'
  const format = [...shorts(kinds[kind], 1), ...longs(rate, (rate * bits) / 8), ...shorts(bits / 8, bits)]
  const head = [
    ...chunk('fmt ', isPlain ? format : [...format, ...shorts(0)]),
    ...(isPlain ? [] : chunk('fact', longs(data.length))),
    ...letters('data'),
    ...longs(data.length),
  ]
  // Every part of the file begins at an even place.
  const size = 4 + head.length + data.length + (data.length % 2)
  const file = new Uint8Array(8 + size)
  file.set([...letters('RIFF'), ...longs(size), ...letters('WAVE'), ...head])
  file.set(data, 12 + head.length)
  return file
}

const chunk = (name: string, content: number[]) => [...letters(name), ...longs(content.length), ...content]
const letters = (text: string) => [...text].map((letter) => letter.charCodeAt(0))
const longs = (...values: number[]) => values.flatMap((value) => [0, 8, 16, 24].map((bit) => (value >> bit) & 255))
const shorts = (...values: number[]) => values.flatMap((value) => [value & 255, value >> 8])
