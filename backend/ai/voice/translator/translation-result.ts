import type { Json } from '#backend/core/answers.ts'
import { expectedMs } from '../speech/speech-price.ts'
import { inManner, type Manner, type Translation } from './translate.ts'
import { alternativesMaxChars, domains, sensitiveNotice } from './translator-definition.ts'
import type { Language } from './words/read-words.ts'

/** All that a translation depends on. */
export interface TranslationRequest {
  text: string
  isFile: boolean
  isRecording: boolean
  isDetected: boolean
  from: Language
  to: Language
  manner: Manner
  domain: string
  brandId?: string
  usesGlossary: boolean
  wantsAlternatives: boolean
  price: number
}

/** The sentences that stand as they were written. */
export const leftIn = ({ segments }: Translation) => segments.filter(({ isLeft }) => isLeft)

/** As the application reads it: the text, how sure it is, and other wordings. */
export function resultOf(request: TranslationRequest, translation: Translation): Json {
  const { from, to, manner, domain, isDetected } = request
  const { unknown, isWordByWord, usedTerms } = translation
  const left = leftIn(translation)
  const segments = translation.segments.map(({ source, target }) => ({ source, target }))
  const issues = [
    unknown.length > 0 && {
      code: 'unknown_words',
      severity: 'warning',
      label: 'این واژه‌ها شناخته نشد و همان‌طور ماند',
      detail: unknown.slice(0, 12),
    },
    left.length > 0 && {
      code: 'not_translated',
      severity: 'critical',
      label: 'بدون ترجمه ماند، چون از معنی‌اش مطمئن نبودیم؛ هزینه‌ای هم ندارد',
      detail: left.slice(0, 12).map(({ source }) => source),
    },
  ].filter(Boolean)
  const notices = [
    isWordByWord && {
      code: 'word_by_word',
      text: 'بخشی از این متن با قاعده‌های دستور زبان ترجمه شده است؛ پیش از فرستادن آن را مرور کنید.',
    },
    domains.some(({ key, sensitive }) => key === domain && sensitive) && {
      code: 'not_certified',
      text: sensitiveNotice,
    },
  ].filter(Boolean)
  return {
    kind: 'translation',
    translated_text: translation.text,
    source_language: from,
    target_language: to,
    auto_detected: isDetected,
    mode: manner,
    alternatives: request.wantsAlternatives ? alternativesOf(request, translation) : [],
    glossary_terms_used: usedTerms,
    quality_checks: {
      status: issues.length > 0 ? 'warning' : 'pass',
      checks: { complete: unknown.length === 0 && left.length === 0 },
      issues,
    },
    notices,
    segments: request.isRecording ? withTimes(segments) : segments,
  }
}

const manners: { style: Manner; label: string }[] = [
  { style: 'formal', label: 'رسمی‌تر' },
  { style: 'casual', label: 'خودمانی‌تر' },
]

function alternativesOf({ text, to }: TranslationRequest, translation: Translation): Json[] {
  if (text.length > alternativesMaxChars) return []
  const known = new Set([translation.text])
  return manners.flatMap(({ style, label }) => {
    const wording = inManner(translation.text, to, style)
    if (known.has(wording)) return []
    known.add(wording)
    return [{ style, label, text: wording }]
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
