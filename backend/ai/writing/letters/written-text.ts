import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inTone, shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { type Brief, composeText, mannerOf } from './text/compose.ts'
import type { Language } from './text/wording.ts'

/** What one version of a letter or an e-mail holds. */
export interface WrittenText {
  brief: Brief
  /** In the order in which they stand. */
  parts: Record<string, string>
  alternatives: Record<string, string>
}

/** What the writer's account and settings add. */
export interface Signing {
  /** Lines such as date and addressee, which letters have above the text. */
  head?: (language: Language, greeting: string) => Record<string, string>
  subject?: string
  greeting?: (language: Language) => string | undefined
  closing?: (language: Language) => string | undefined
  signature: (language: Language) => string
}

export function writeText(brief: Brief, { head, signature, ...own }: Signing): WrittenText {
  const { language } = brief
  const { alternatives, ...text } = composeText(brief)
  const subject = own.subject || text.subject
  const greeting = own.greeting?.(language) || text.greeting
  const parts = {
    ...(head ? head(language, greeting) : {}),
    subject,
    ...(head ? { salutation: greeting.split('\n').at(-1)! } : { greeting }),
    body: text.body,
    closing: own.closing?.(language) || text.closing,
    signature: signature(language),
  }
  return { brief, parts, alternatives }
}

/** Whether the body is still as it was written, and not edited by hand. */
export const isUntouched = ({ brief, parts }: WrittenText): boolean => parts.body === composeText(brief).body

/** Text that somebody has edited by hand is changed as it stands; all else is written anew. */
export function rewriteText(text: WrittenText, style: string): WrittenText {
  const { brief } = text
  const body = text.parts.body!
  const tones =
    style === 'natural' ? ['friendly', 'polite'] : style === 'formal' ? ['formal'] : [mannerOf(brief.tones), style]
  const next: Brief =
    style === 'shorter'
      ? { ...brief, length: 'short', attempt: 0, tones: [mannerOf(brief.tones)] }
      : { ...brief, tones: style === 'friendly' ? ['friendly'] : tones }
  const composed = composeText(next).body
  const isNew = isUntouched(text) && composed !== body && (style !== 'shorter' || composed.length < body.length)
  return { ...text, brief: next, parts: { ...text.parts, body: isNew ? composed : reworded(text, style, next) } }
}

function reworded({ parts, brief }: WrittenText, style: string, { tones }: Brief): string {
  const body = parts.body!
  if (style === 'shorter') return shortened(body)
  return brief.language === 'en' ? body : inTone(body, mannerOf(tones))
}

/** The same part in other words, if there are any. */
export function rewritePart(text: WrittenText, part: string): WrittenText {
  if (!(part in text.parts) || (part === 'body' && !isUntouched(text))) return text
  for (const more of [1, 2, 3]) {
    const brief = { ...text.brief, attempt: text.brief.attempt + more }
    const composed = composeText(brief)
    const salutation = composed.greeting.split('\n').at(-1)!
    const next = { salutation, ...composed }[part as 'body'] ?? text.parts[part]!
    if (next !== text.parts[part]) return { ...text, brief, parts: { ...text.parts, [part]: next } }
  }
  return text
}

/** Puts another subject in place; the one before stays to choose from. */
export function takeSubject(text: WrittenText, alternative: string): WrittenText {
  const { parts, alternatives } = text
  const subject = alternatives[alternative]
  if (subject === undefined) return text
  return { ...text, parts: { ...parts, subject }, alternatives: { ...alternatives, [alternative]: parts.subject! } }
}

/** Finds nothing the second time. */
export function correctSpelling(text: WrittenText): WrittenText {
  if (text.brief.language === 'en') return text
  const parts = Object.entries(text.parts).map(([part, value]) => [part, correctFully(value)])
  return { ...text, parts: Object.fromEntries(parts) }
}

function correctFully(text: string): string {
  const corrected = text
    .split('\n')
    .map((line) => correctPersian(line).output)
    .join('\n')
  return corrected === text ? text : correctFully(corrected)
}

/** As one sends it. */
export function fullText({ parts }: WrittenText): string {
  const {
    date_line: date,
    sender_block,
    recipient_block,
    subject,
    salutation,
    greeting,
    body,
    closing,
    signature,
  } = parts
  const isLetter = salutation !== undefined
  return [
    date,
    sender_block,
    recipient_block,
    isLetter && `موضوع: ${subject}`,
    salutation ?? greeting,
    body,
    [closing, signature].filter(Boolean).join('\n'),
  ]
    .filter(Boolean)
    .join('\n\n')
}
