import {
  type JsonMap,
  readBoolField,
  readMapField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'

/** What a run of the translator has brought. */
export type TranslationResult = ReturnType<typeof TranslationResult.fromRun>

export const TranslationResult = {
  fromRun({ runId, input, output, result }: Pick<AiToolRun, 'runId' | 'input' | 'output' | 'result'>) {
    const translatedText = readStringField(result, 'translated_text', output)
    return {
      runId,
      /** "translation"; "reverse" for one back into the first language, "explanation" for what only tells of one. */
      kind: readStringField(result, 'kind', 'translation'),
      /** The translation as the run tells it. */
      text: output.trim() ? output : translatedText,
      input: input ?? readStringField(result, 'input'),
      sourceLanguage: readStringOrNull(result, 'source_language'),
      targetLanguage: readStringOrNull(result, 'target_language'),
      isAutoDetected: readBoolField(result, 'auto_detected'),
      mode: readStringOrNull(result, 'mode'),
      alternatives: readMapList(result, 'alternatives')
        .map(TranslationAlternative.fromJson)
        .filter(({ text }) => text.trim() !== ''),
      usedTerms: readStringList(result, 'glossary_terms_used'),
      issues: readMapList(readMapField(result, 'quality_checks'), 'issues').map(TranslationIssue.fromJson),
      notices: readMapList(result, 'notices').map(TranslationNotice.fromJson),
      segments: readMapList(result, 'segments').map(TranslationSegment.fromJson),
      /** What an explanation is about, where that is not all of the text. */
      phrase: readStringOrNull(result, 'phrase'),
      explanation: readStringField(result, 'explanation', output),
    }
  },
}

export type TranslationAlternative = ReturnType<typeof TranslationAlternative.fromJson>

const TranslationAlternative = {
  fromJson: (json: JsonMap) => ({ label: readStringField(json, 'label'), text: readStringField(json, 'text') }),
}

const TranslationIssue = {
  fromJson: (json: JsonMap) => ({
    code: readStringField(json, 'code'),
    isCritical: json.severity === 'critical',
    label: readStringField(json, 'label'),
    details: (Array.isArray(json.detail) ? json.detail : [json.detail ?? []]).flat().map(String),
  }),
}

const TranslationNotice = {
  fromJson: (json: JsonMap) => ({ code: readStringField(json, 'code'), text: readStringField(json, 'text') }),
}

export type TranslationSegment = ReturnType<typeof TranslationSegment.fromJson>

const TranslationSegment = {
  fromJson: (json: JsonMap) => ({
    source: readStringField(json, 'source'),
    target: readStringField(json, 'target'),
    /** Where in a recording it is said. */
    startMs: tryReadInt(json, 'start_ms'),
    endMs: tryReadInt(json, 'end_ms'),
  }),
}

/** It tells of a translation, and is none to go on with. */
export const isAnswer = ({ kind }: TranslationResult): boolean => kind === 'reverse' || kind === 'explanation'

/** A single sentence says no more beside its translation than above it. */
export const canShowBilingual = ({ segments }: TranslationResult): boolean =>
  segments.length > 1 || (segments[0]?.startMs ?? null) !== null

/** Why a translation has failed; for `copyText`. */
export function translationFailureText(code?: string | null): string {
  if (code === 'insufficient_credits') return 'اعتبار هوش مصنوعی شما برای این ترجمه کافی نیست.'
  return code === 'invalid_model_output' ? 'ترجمه کامل نشد؛ دوباره تلاش کنید.' : 'ترجمه انجام نشد؛ دوباره تلاش کنید.'
}
