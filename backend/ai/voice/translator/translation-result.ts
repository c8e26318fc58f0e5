import { figuresIn, isSameFigure } from '#backend/ai/hub/figures.ts'
import type { Language } from '#backend/ai/hub/languages.ts'
import type { Json } from '#backend/core/answers.ts'
import { expectedMs } from '../speech/speech-price.ts'
import type { Translation } from './translate-text.ts'
import { sensitiveNotice } from './translator-definition.ts'
import { domains } from './translator-options.ts'
import type { Manner } from './written-translation.ts'

/** All that a translation depends on. */
export interface TranslationRequest {
  text: string
  isFile: boolean
  isRecording: boolean
  isDetected: boolean
  from: Language
  to: Language
  manner: Manner
  use: string | null
  domain: string
  brandId: string | undefined
  usesGlossary: boolean
  wantsAlternatives: boolean
  isPrecise: boolean
  price: number
}

const otherLabels: Partial<Record<Manner, string>> = { formal: 'رسمی‌تر', casual: 'خودمانی‌تر' }

/** As the application reads it: the text, what to look at before it is sent, and other wordings. */
export function resultOf(request: TranslationRequest, translation: Translation): Json {
  const { text, from, to, manner, domain, isDetected, isRecording } = request
  const { segments, others, unclear, usedTerms } = translation
  const missing = numbersMissing(text, translation.text)
  const issues = [
    { code: 'numbers', severity: 'warning', label: 'این عددها در ترجمه نیست', detail: missing },
    { code: 'unclear', severity: 'warning', label: 'این واژه‌ها دو معنی دارند؛ ترجمه‌شان را مرور کنید', detail: unclear },
  ].filter(({ detail }) => detail.length > 0)
  const isSensitive = domains.some(({ key, sensitive }) => key === domain && sensitive)
  return {
    kind: 'translation',
    translated_text: translation.text,
    source_language: from,
    target_language: to,
    auto_detected: isDetected,
    mode: manner,
    alternatives: Object.entries(others)
      .filter(([, other]) => other !== translation.text)
      .map(([style, other]) => ({ style, label: otherLabels[style as Manner], text: other })),
    glossary_terms_used: usedTerms,
    quality_checks: {
      status: issues.length > 0 ? 'warning' : 'pass',
      checks: { numbers: missing.length === 0 },
      issues,
    },
    notices: isSensitive ? [{ code: 'not_certified', text: sensitiveNotice }] : [],
    segments: isRecording ? withTimes(segments) : segments,
  }
}

function numbersMissing(text: string, translation: string): string[] {
  const told = figuresIn(translation)
  return figuresIn(text).flatMap((figure) => {
    const at = told.findIndex((other) => isSameFigure(figure, other))
    if (at >= 0) told.splice(at, 1)
    return at < 0 ? figure.text : []
  })
}

function withTimes(segments: Translation['segments']): Json[] {
  let start = 0
  return segments.map((segment) => {
    const end = start + expectedMs(segment.source, 1)
    const timed = { ...segment, start_ms: start, end_ms: end }
    start = end
    return timed
  })
}
