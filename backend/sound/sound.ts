/** Bare samples, one channel. */
export interface Sound {
  samples: Int16Array<ArrayBuffer>
  /** So many a second. */
  rate: number
}

/** What the voices speak in, and all that is put together with them. */
export const voiceRate = 22_050

const loudest = 32_767

export const lengthMs = ({ samples, rate }: Sound): number => Math.round((samples.length / rate) * 1000)

export const silence = (seconds: number): Sound => ({
  samples: new Int16Array(Math.round(seconds * voiceRate)),
  rate: voiceRate,
})

/** One after the other. */
export function joined(sounds: readonly Sound[]): Sound {
  const samples = new Int16Array(sounds.reduce((sum, sound) => sum + sound.samples.length, 0))
  let at = 0
  for (const sound of sounds) {
    samples.set(sound.samples, at)
    at += sound.samples.length
  }
  return { samples, rate: sounds[0]?.rate ?? voiceRate }
}

/** No more than the beginning, which ends softly. */
export function beginningOf({ samples, rate }: Sound, seconds: number): Sound {
  const beginning = samples.slice(0, Math.round(seconds * rate))
  const fade = Math.min(rate / 4, beginning.length)
  if (beginning.length < samples.length) {
    for (let left = 0; left < fade; left++) beginning[beginning.length - 1 - left]! *= left / fade
  }
  return { samples: beginning, rate }
}

/** A voice over its music, which is so much quieter, begins a little earlier and fades out after it. */
export function overMusic(voice: Sound, music: Sound, decibels: number): Sound {
  const { rate } = voice
  const [before, after] = [0.8 * rate, 1.6 * rate]
  const length = Math.round(before + voice.samples.length + after)
  const voiceLevel = 0.75 / Math.max(peakOf(voice), 0.01)
  // By its peaks music passes for quiet although it covers every word.
  const musicLevel = ((voiceLevel * loudnessOf(voice)) / loudnessOf(music)) * 10 ** (decibels / 20)

  const mixed = new Float32Array(length)
  for (let at = 0; at < length; at++) {
    const fade = Math.min(1, at / before, (length - at) / after)
    mixed[at] =
      music.samples[at % music.samples.length]! * musicLevel * fade +
      (voice.samples[at - Math.round(before)] ?? 0) * voiceLevel
  }
  // Both at their loudest at once would be more than a file can hold.
  const peak = mixed.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0)
  const level = Math.min(1, (0.97 * loudest) / peak)
  return { samples: Int16Array.from(mixed, (sample) => Math.round(sample * level)), rate }
}

/** As the ear takes it, from 0 to 1: pauses don't count. */
function loudnessOf({ samples, rate }: Sound): number {
  const window = Math.round(rate / 20)
  const powers: number[] = []
  for (let from = 0; from < samples.length; from += window) {
    const part = samples.subarray(from, from + window)
    powers.push(part.reduce((sum, sample) => sum + (sample / loudest) ** 2, 0) / part.length)
  }
  const heard = powers.sort((a, b) => b - a).slice(0, Math.ceil(powers.length / 2))
  return Math.max(Math.sqrt(heard.reduce((sum, power) => sum + power, 0) / heard.length), 0.01)
}

/** From 0 to 1. */
export const peakOf = ({ samples }: Sound): number =>
  samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0) / loudest

/** As loud as that at its loudest, from 0 to 1. */
export function atPeak(sound: Sound, peak: number): Sound {
  const level = peak / Math.max(peakOf(sound), 0.01)
  return { samples: sound.samples.map((sample) => Math.round(sample * level)), rate: sound.rate }
}

/** Samples on each side that make up a new one. */
const reach = 32

/** At another rate. What is too high for it is filtered out first, or it would whistle. */
export function atRate({ samples, rate }: Sound, newRate: number): Sound {
  if (rate === newRate) return { samples, rate }
  const step = rate / newRate
  const cutOff = 0.92 * Math.min(1, newRate / rate)
  const result = new Int16Array(Math.floor(samples.length / step))
  for (let index = 0; index < result.length; index++) {
    const middle = index * step
    const first = Math.ceil(middle - reach)
    let sum = 0
    let weights = 0
    for (let at = first; at <= middle + reach; at++) {
      const distance = at - middle
      const angle = Math.PI * distance * cutOff
      const weight = (angle === 0 ? 1 : Math.sin(angle) / angle) * (0.5 + 0.5 * Math.cos((Math.PI * distance) / reach))
      sum += (samples[at] ?? 0) * weight
      weights += weight
    }
    result[index] = Math.max(-loudest, Math.min(loudest, Math.round(sum / weights)))
  }
  return { samples: result, rate: newRate }
}
