import { clamp } from '#core/clamp.ts'

/** What is known of a voice message before its file is there. */
export interface VoiceRecording {
  readonly durationMs: number | null
  /** Loudness from 0 to 255, `levelsRate` times a second; may be empty. */
  readonly levels: ArrayLike<number>
  readonly levelsRate: number
}

/** The loudest moment in each of `count` equal parts, from 0 to 1; without levels a flat line. */
export function waveformLevels({ levels }: VoiceRecording, count: number): number[] {
  return Array.from({ length: count }, (_, bar) => {
    if (levels.length === 0) return 0.25
    const start = Math.floor((levels.length * bar) / count)
    const end = Math.max(Math.floor((levels.length * (bar + 1)) / count), start + 1)
    let loudest = 0
    for (let index = start; index < Math.min(end, levels.length); index++) {
      loudest = Math.max(loudest, levels[index]!)
    }
    return loudest / 255
  })
}

/** The loudness at a moment of a message that plays. */
export function amplitudeAt({ levels, levelsRate }: VoiceRecording, seconds: number): number {
  if (levels.length < 2) return 0.5
  const at = Math.max(0, seconds * levelsRate)
  const index = Math.floor(at)
  if (index >= levels.length - 1) return levels[levels.length - 1]! / 255
  const share = at - index
  return (levels[index]! * (1 - share) + levels[index + 1]! * share) / 255
}

const barCount = 18

/** A low silhouette of the whole message: its middle inside, both of its ends outside. */
function idleLevels(recording: VoiceRecording): number[] {
  const levels = waveformLevels(recording, barCount * 2)
  return Array.from({ length: barCount }, (_, bar) => {
    return Math.max(levels[barCount - 1 - bar]!, levels[barCount + bar]!) * 0.3 + 0.06
  })
}

/** The bars trail behind the voice towards the outside, with a slight ripple. */
function playingBars(recording: VoiceRecording, seconds: number): number[] {
  return Array.from({ length: barCount }, (_, bar) => {
    const weight = 1 - (bar / barCount) * 0.5
    const ripple = 0.82 + 0.18 * Math.sin(1.9 * bar + 7.3 * seconds)
    return amplitudeAt(recording, seconds - 0.028 * bar) * weight * ripple
  })
}

/** Bars that move with a voice message, from the middle outwards, each from 0 to 1. */
export class BarMotion {
  readonly #recording: VoiceRecording
  readonly #idle: readonly number[]
  shown: readonly number[]

  constructor(recording: VoiceRecording) {
    this.#recording = recording
    this.#idle = idleLevels(recording)
    this.shown = this.#idle
  }

  /**
   * Moves on by `seconds` towards the loudness at the playing position, or to rest when nothing plays.
   * False once the bars rest.
   */
  onLevelTick(seconds: number, playingAt: number | undefined): boolean {
    const isPlaying = playingAt !== undefined
    const targets = isPlaying ? playingBars(this.#recording, playingAt) : this.#idle
    const frames = 60 * clamp(seconds, 0, 0.1)
    const [rise, fall] = [1 - 0.45 ** frames, 1 - 0.84 ** frames]
    this.shown = this.shown.map((value, bar) => {
      const gap = targets[bar]! - value
      return value + gap * (gap > 0 ? rise : fall)
    })
    return isPlaying || this.shown.some((value, bar) => Math.abs(targets[bar]! - value) > 0.004)
  }
}
