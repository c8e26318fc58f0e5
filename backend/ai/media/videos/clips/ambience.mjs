/*
 * Computes a soundtrack from a length and a seed: smoothed noise and four sine tones, mixed into
 * one mono sample that starts at time 0.
 */
import { AudioSample } from './codecs.mjs'

const rate = 48_000

/** Wind that comes and goes over a quiet chord. */
export function ambience(seconds, seed) {
  const random = randomFrom(seed + 7)
  // The seed picks one of five semitones from 98 Hz up; the highest is 98 × 2^(4/12), about 123.5
  // Hz.
  const root = 98 * 2 ** (Math.floor(random() * 5) / 12)
  const tones = [1, 1.5, 2, 2.52].map((factor) => (root * factor * 2 * Math.PI) / rate)
  const data = new Float32Array(Math.round(seconds * rate))
  let wind = 0
  for (let at = 0; at < data.length; at++) {
    const time = at / rate
    // Moving just 2% of the way to each new random value smooths the noise and takes away its
    // hiss.
    wind += ((random() * 2 - 1) * (0.6 + 0.4 * Math.sin(time * 0.9)) - wind) * 0.02
    const chord = tones.reduce((sum, tone, index) => sum + Math.sin(at * tone) / (index + 2), 0)
    // Fades in and out over half a second, so the sound does not start or stop with a click: at
    // 0.25 seconds it is half as loud.
    const edge = Math.min(1, time * 2, (seconds - time) * 2)
    data[at] = (wind * 0.9 + chord * 0.07) * edge
  }
  return [new AudioSample({ data, format: 'f32', numberOfChannels: 1, sampleRate: rate, timestamp: 0 })]
}

/** The same seed gives the same numbers. */
function randomFrom(seed) {
  // For a seed that is not negative this starts at 1 or more; from 0, the multiplication would
  // give 0 for ever.
  let state = (seed % 2_147_483_646) + 1
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}
