import type { PronunciationFix } from './pronunciation/pronunciation-fix.ts'
import type { SpeechOutputSettings } from './speech-output-settings.ts'

/** All that a file depends on, as the form says it. */
export interface SpeechRequest {
  readonly text: string
  /** The run of another tool: its result is read as long as the text is left as it came. */
  readonly sourceRunId: string | null
  readonly voiceId?: string
  readonly style?: string
  readonly speed: number
  readonly outputSettings: SpeechOutputSettings
  readonly fixes: readonly PronunciationFix[]
}

export const requestOf = (form: SpeechRequest): SpeechRequest => {
  const { text, sourceRunId, voiceId, style, speed, outputSettings, fixes } = form
  return { text, sourceRunId, voiceId, style, speed, outputSettings, fixes }
}

export const isSameRequest = (one: SpeechRequest, other: SpeechRequest): boolean =>
  Object.entries(requestOf(one)).every(([name, value]) => value === other[name as keyof SpeechRequest])
