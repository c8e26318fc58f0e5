import { clamp } from '#core/clamp.ts'
import type { ClipPart } from '../video-repository.ts'
import type { VideoEditorConfig } from '../video-tool-config.ts'

/** What the user's finger holds. */
export type TrimTarget = 'start' | 'end' | 'move'

/** A longer clip shows only a part of itself at a time. */
const longestWindow = 60

/** A file's length is never quite exact. */
const tolerance = 0.05

/** Which part of a clip may be chosen, and which part of it shows. All in seconds. */
export class TrimRange {
  readonly longest: number
  readonly shortest: number
  /** The clip has less than the least that may be chosen. */
  readonly isTooShort: boolean
  readonly isLong: boolean
  readonly windowLength: number

  constructor(
    readonly duration: number,
    { maxTrimSeconds, minTrimSeconds }: Pick<VideoEditorConfig, 'maxTrimSeconds' | 'minTrimSeconds'>,
  ) {
    this.longest = Math.min(maxTrimSeconds, duration)
    this.shortest = Math.min(minTrimSeconds, duration)
    this.isTooShort = minTrimSeconds > duration + tolerance
    this.isLong = duration > longestWindow * 1.25
    this.windowLength = this.isLong ? longestWindow : duration
  }

  /** What was chosen before, if it still fits. */
  begin(earlier?: ClipPart): ClipPart {
    const fits =
      earlier && earlier.end <= this.duration + tolerance && earlier.end - earlier.start >= this.shortest - tolerance
    if (!fits) return { start: 0, end: this.longest }
    const start = clamp(earlier.start, 0, this.duration)
    return { start, end: clamp(earlier.end, start, this.duration) }
  }

  /** The part moved to another place, as far as the clip goes. */
  moveTo(start: number, { start: from, end }: ClipPart): ClipPart {
    const length = end - from
    const moved = clamp(start, 0, this.duration - length)
    return { start: moved, end: moved + length }
  }

  /** One end goes to another time and stops where the part would get too short or too long. */
  stretch(target: 'start' | 'end', time: number, { start, end }: ClipPart): ClipPart {
    return target === 'start'
      ? { start: clamp(time, Math.max(0, end - this.longest), Math.max(0, end - this.shortest)), end }
      : { start, end: clamp(time, start + this.shortest, Math.min(this.duration, start + this.longest)) }
  }

  /** The window that begins there, as far as the clip goes. */
  windowAt(start: number): number {
    return clamp(start, 0, this.duration - this.windowLength)
  }

  windowAround({ start, end }: ClipPart): number {
    return this.windowAt((start + end - this.windowLength) / 2)
  }

  /** Moves the window just as far as the part has left it. */
  follow(windowStart: number, { start, end }: ClipPart): number {
    return this.windowAt(Math.max(Math.min(windowStart, start), end - this.windowLength))
  }
}
