import {
  type JsonMap,
  readBoolField,
  readDouble,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { CreditEstimate } from '#features/ai/hub/runs/credit-estimate.ts'
import { SpeechAudio } from '../speech-audio.ts'

/** The file that a run has made, and how. */
export type SpeechResult = ReturnType<typeof SpeechResult.fromRun>

export const SpeechResult = {
  fromRun({ runId, input, output, result }: AiToolRun) {
    const audio = readMapOrNull(result, 'audio')
    const voice = readMapField(result, 'voice')
    return {
      id: runId,
      /** Only the beginning of the text. */
      isPreview: readBoolField(result, 'preview'),
      audio: audio && SpeechAudio.fromJson(audio),
      voiceId: readStringOrNull(voice, 'id'),
      voiceName: readStringOrNull(voice, 'name'),
      style: readStringOrNull(result, 'style'),
      speed: readDouble(result.speed),
      format: readStringOrNull(result, 'format'),
      quality: readStringOrNull(result, 'quality'),
      notices: readMapList(result, 'notices').map((notice) => ({
        code: readStringField(notice, 'code'),
        text: readStringField(notice, 'text'),
      })),
      /** What was read. */
      text: input ?? output,
    }
  },
}

/** What a text would cost, and how long it would play. */
export type SpeechEstimate = ReturnType<typeof SpeechEstimate.fromJson>

export const SpeechEstimate = {
  fromJson: (json: JsonMap) => ({
    ...CreditEstimate.fromJson(json),
    expectedDurationMs: tryReadInt(json, 'expected_duration_ms'),
  }),
}

const failures = new Map([
  ['insufficient_credits', 'اعتبار هوش مصنوعی شما برای ساخت این فایل کافی نیست.'],
  ['synthesis_failed', 'ساخت صدا انجام نشد؛ اعتباری کسر نشد. دوباره تلاش کنید یا گویندهٔ دیگری انتخاب کنید.'],
  ['empty_text', 'در این متن چیزی برای خواندن نماند.'],
])

/** Why a run has made nothing; for `copyText`. */
export const speechFailureText = (code?: string | null): string =>
  failures.get(code ?? '') ?? 'ساخت صدا انجام نشد؛ دوباره تلاش کنید.'
