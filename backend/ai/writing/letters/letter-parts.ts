import type { Language } from '#backend/ai/hub/languages.ts'
import type { Brief } from './written-text.ts'

/** What one version of a letter or an e-mail holds. */
export interface WrittenText {
  brief: Brief
  language: Language
  /** To family or friends. */
  isPrivate: boolean
  /** In the order in which they stand. */
  parts: Record<string, string>
  /** The body without what its user has changed by hand. */
  drafted: string
  alternatives: Record<string, string>
}

/** They come from the user's account, settings and form. */
export const unwritten = ['date_line', 'sender_block', 'signature']

export const without = (names: readonly string[], parts: WrittenText['parts']) =>
  Object.fromEntries(Object.entries(parts).filter(([part]) => !names.includes(part)))

/** Puts another subject in place; the one before stays to choose from. */
export function takeSubject(text: WrittenText, alternative: string): WrittenText {
  const { parts, alternatives } = text
  const subject = alternatives[alternative]
  if (subject === undefined) return text
  return { ...text, parts: { ...parts, subject }, alternatives: { ...alternatives, [alternative]: parts.subject! } }
}

/** As one sends it. */
export function fullText({ parts, language }: WrittenText): string {
  const { date_line, sender_block, recipient_block, subject, salutation, greeting, body, closing, signature } = parts
  return [
    date_line,
    sender_block,
    recipient_block,
    salutation !== undefined && `${language === 'en' ? 'Subject' : 'موضوع'}: ${subject}`,
    salutation ?? greeting,
    body,
    [closing, signature].filter(Boolean).join('\n'),
  ]
    .filter(Boolean)
    .join('\n\n')
}
