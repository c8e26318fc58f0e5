import { copyText } from '#core/theme/copy-text.ts'
import { twoDigits } from './digits.ts'

/** "m:ss", where minutes go on past 59 unless hours are wanted: then "h:mm:ss" from one hour. */
function clock(wholeSeconds: number, { hours = false } = {}): string {
  const total = Math.max(0, wholeSeconds)
  const minutes = Math.floor(total / 60)
  const seconds = twoDigits(total % 60)
  if (!hours || minutes < 60) return `${minutes}:${seconds}`
  return `${Math.floor(minutes / 60)}:${twoDigits(minutes % 60)}:${seconds}`
}

export function formatMinutesSeconds(seconds: number): string {
  return clock(Math.floor(seconds))
}

/** The clock of an audio file's player. */
export function formatPlaybackClock(milliseconds: number): string {
  return clock(Math.round(milliseconds / 1000), { hours: true })
}

/** The clock of a recording. */
export function formatClockDuration(milliseconds: number): string {
  return clock(Math.floor(milliseconds / 1000), { hours: true })
}

/** The clock of a voice message: a position is cut to whole seconds, a length rounded. */
export function formatVoiceClock(milliseconds: number, { round = false } = {}): string {
  return clock(round ? Math.round(milliseconds / 1000) : Math.floor(milliseconds / 1000))
}

/** The remaining time as "mm:ss"; hours are shown as minutes. */
export function formatCountdown(milliseconds: number): string {
  const total = Math.floor(Math.max(0, milliseconds) / 1000)
  return `${twoDigits(Math.floor(total / 60))}:${twoDigits(total % 60)}`
}

export function approxDurationText(seconds: number): string {
  if (seconds < 60) return copyText('حدود {n} ثانیه', { n: String(Math.max(1, seconds)) })
  return copyText('حدود {n} دقیقه', { n: String(Math.round(seconds / 60)) })
}

/** How long a recording may be: whole minutes, else seconds. */
export function formatLimitDuration(milliseconds: number): string {
  const minutes = milliseconds / 60_000
  if (minutes >= 1 && Number.isInteger(minutes)) return copyText('{n} دقیقه', { n: String(minutes) })
  return copyText('{n} ثانیه', { n: String(Math.floor(milliseconds / 1000)) })
}
