import { atPeak, type Sound, voiceRate } from '#backend/sound/sound.ts'

export interface Piece {
  /** Notes by their numbers on a keyboard, the middle A being 69. */
  chords: readonly (readonly number[])[]
  /** How long each chord lasts. */
  seconds: number
  /** Chords that swell, or their notes plucked one by one. */
  playing: 'swelling' | 'plucked'
}

const pitchOf = (note: number) => 440 * 2 ** ((note - 69) / 12)

/** A quiet piece that ends where it begins, so that it can go on for ever. */
export function playPiece({ chords, seconds, playing }: Piece): Sound {
  const samples = new Float32Array(Math.round(chords.length * seconds * voiceRate))

  const play = (note: number, start: number, length: number, loudnessAt: (part: number) => number) => {
    const turn = (2 * Math.PI * pitchOf(note)) / voiceRate
    const first = Math.round(start * voiceRate)
    const count = Math.round(length * voiceRate)
    for (let at = 0; at < count; at++) {
      // What still sounds at the end is heard at the beginning.
      samples[(first + at) % samples.length]! +=
        loudnessAt(at / count) * (Math.sin(turn * at) + 0.25 * Math.sin(2 * turn * at))
    }
  }

  for (const [index, chord] of chords.entries()) {
    const start = index * seconds
    if (playing === 'swelling') {
      for (const note of chord) play(note, start, seconds * 1.4, (part) => Math.sin(Math.PI * part) ** 1.5)
    } else {
      const beat = seconds / 8
      const plucked = (part: number) => Math.min(1, part * 100) * Math.exp(-5 * part) * (1 - part)
      for (let count = 0; count < 8; count++) play(chord[count % chord.length]!, start + count * beat, 2.2, plucked)
      play(chord[0]! - 12, start, seconds * 1.2, plucked)
    }
  }
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0)
  return atPeak({ samples: Int16Array.from(samples, (sample) => (sample / loudest) * 20_000), rate: voiceRate }, 0.7)
}
