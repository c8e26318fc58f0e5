/*
 * Turns a finished translation and the request behind it into the JSON that the application reads.
 * Parts of the source that are missing from the target and words with two meanings become issues,
 * and a single issue is enough to change the status from pass to warning. The wording already
 * shown is left out of the alternatives. For recordings, segments also get estimated times.
 */
import type { Language } from '#backend/ai/hub/languages.ts'
import type { Json } from '#backend/core/answers.ts'
import { expectedMs } from '../speech/speech-price.ts'
import { missingIn } from './kept-parts.ts'
import type { Translation } from './translate-text.ts'
import { sensitiveNotice } from './translator-definition.ts'
import { domains } from './translator-options.ts'
import type { Manner } from './written-translation.ts'

/** All that a translation depends on. */
export interface TranslationRequest {
  text: string
  /**
   * When true, the text isn't copied into the members of the run.
   */
  isFile: boolean
  isRecording: boolean
  /**
   * True when the user left the source language to be detected, even if a reader settles it later.
   */
  isDetected: boolean
  /** Its letters are those of the wanted language: only a reader can tell whether it is in that already. */
  isUncertain?: boolean
  /** Nothing for others than these two. */
  from: Language | null
  to: Language
  manner: Manner
  use: string | null
  domain: string
  brandId: string | undefined
  usesGlossary: boolean
  wantsAlternatives: boolean
  isPrecise: boolean
  /**
   * In credits, fixed before the translation starts; another wording of an earlier translation
   * costs 1.
   */
  price: number
}

/**
 * Partial, because only these two manners are ever requested as alternatives.
 */
const otherLabels: Partial<Record<Manner, string>> = { formal: 'رسمی‌تر', casual: 'خودمانی‌تر' }

/** As the application reads it: the text, what to look at before it is sent, and other wordings. */
export function resultOf(request: TranslationRequest, translation: Translation): Json {
  const { from, to, manner, domain, isDetected, isRecording } = request
  const { segments, others, unclear, usedTerms } = translation
  const missing = segments.flatMap(({ source, target }) => missingIn(source, target))
  // A check without findings drops out here, so the status below depends only on whether anything
  // is left.
  const issues = [
    { code: 'numbers', severity: 'warning', label: 'این‌ها در ترجمه عیناً نیامده‌اند؛ مرورشان کنید', detail: missing },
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

/**
 * Lays the segments end to end, each starting where the previous one ended. If the sources are
 * expected to take 1200 and 800 ms, they get 0–1200 and 1200–2000.
 */
function withTimes(segments: Translation['segments']): Json[] {
  let start = 0
  return segments.map((segment) => {
    const end = start + expectedMs(segment.source, 1)
    const timed = { ...segment, start_ms: start, end_ms: end }
    start = end
    return timed
  })
}
