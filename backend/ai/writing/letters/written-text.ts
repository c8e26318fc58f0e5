import { z } from 'zod'
import { type Language, languageName } from '#backend/ai/hub/languages.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { nobodyHasRead, sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem, textsLike } from '#backend/ai/model/shapes.ts'
import * as options from './options.ts'

/** What the user has said and chosen for a text; the keys are those of the options. */
export interface Brief {
  isLetter: boolean
  request: string
  /** The e-mail that it answers. */
  incoming: string
  decision?: string
  purpose?: string
  recipient?: string
  relationship?: string
  tones: string[]
  /** From their settings; a private message has another one. */
  usualTone?: string
  length: string
  language?: string
  mustInclude: string[]
  mustAvoid: string[]
  brand?: string
}

/** What one version of a letter or an e-mail holds. */
export interface WrittenText {
  brief: Brief
  language: Language
  /** In the order in which they stand. */
  parts: Record<string, string>
  alternatives: Record<string, string>
}

/** All that a model is told about a request. */
const toldOf = (brief: Brief) => ({
  wanted: brief.isLetter ? 'an official letter' : brief.incoming ? 'the answer to an e-mail' : 'an e-mail',
  says: brief.request,
  'e-mail to answer': brief.incoming || null,
  decision: labelOf(options.replyModes, brief.decision),
  purpose: labelOf(options.purposes, brief.purpose),
  reader: labelOf(options.recipients, brief.recipient),
  'how well they know the reader': labelOf(options.relationships, brief.relationship),
  tone: brief.tones.map((tone) => labelOf(options.tones, tone)).join('، ') || null,
  'usual tone': labelOf(options.tones, brief.usualTone),
  length: labelOf(options.lengths, brief.length),
  language: labelOf(options.languages, brief.language),
  'has to say': brief.mustInclude,
  'must not say': brief.mustAvoid,
  'writes for the business': brief.brand,
})

const otherSubjects = {
  short_subject: z.string().describe('another subject, of two or three words'),
  clear_subject: z.string().describe('another subject, which says what the reader has to do or know'),
}

export type Written = z.output<typeof written>
const written = z.object({
  problem: problem('nothing says what the text is about', 'asks for that'),
  language: z
    .enum(['fa', 'en'])
    .describe('the one that they ask for or have chosen; else that of "e-mail to answer", else that of "says"'),
  is_private: z.boolean().describe('whether the reader is family or a friend'),
  tone: keysOf(options.tones).describe('in which it is written'),
  recipient: z.string().describe('name and position of the reader as they stand above a letter; empty if unknown'),
  subject: z.string().describe('what it is about, in at most eight words'),
  greeting: z.string().describe('one line that names the reader as far as they are known'),
  body: z.string().describe('without greeting, closing and signature'),
  closing: z.string().describe('the words above the signature, such as «با احترام»; no name'),
  ...otherSubjects,
})

export const write = (model: LanguageModel, brief: Brief): Promise<Written> =>
  model.write({
    instructions: `Write what they send to their reader, ready to be sent. What they tell you about the reader ("tell her …") is said to the reader: «شما», among friends «تو».
Tone: the one that is chosen; without one, warm to family and friends, and to all others their "usual tone" or a formal one.
Length: short is two or three sentences, long has a paragraph for each matter.
${brief.incoming ? 'Their decision comes first, then an answer to all that the e-mail asks. ' : ''}Give no reasons but theirs.`,
    given: toldOf(brief),
    answer: written,
    sample: () => ({
      problem: null,
      language: brief.language === 'en' ? 'en' : 'fa',
      is_private: brief.relationship === 'close',
      tone: 'formal',
      recipient: '',
      subject: wordsOf(brief.request || 'پاسخ', 8),
      greeting: 'با سلام',
      body: [
        labelOf(options.replyModes, brief.decision),
        brief.request,
        ...brief.mustInclude,
        sampleOf('', brief.isLetter ? 'نامه' : 'ایمیل'),
      ]
        .filter(Boolean)
        .join('\n\n'),
      closing: 'با احترام',
      short_subject: wordsOf(brief.request || 'پاسخ', 3),
      clear_subject: `دربارهٔ ${wordsOf(brief.request || 'پیام شما', 6)}`,
    }),
  })

const wordsOf = (text: string, most: number) => text.trim().split(/\s+/).slice(0, most).join(' ')

const styles: Record<string, string> = {
  shorter: 'Say the same in clearly fewer words.',
  formal: 'Say the same more formally.',
  friendly: 'Say the same more warmly, as to somebody whom one knows well.',
  polite: 'Say the same more politely.',
  assertive: 'Say the same more firmly, without being rude.',
  natural: 'Say the same more naturally, as a person would write it, without set phrases.',
}

/** What can be done to a text that is there. */
export type Change = { style: string } | { part: string } | { language: Language }

function orderOf(change: Change): string {
  if ('style' in change) return styles[change.style]!
  if ('part' in change) return `Write its "${change.part}" anew, in other words; all other parts stay as they are.`
  return `Translate all of it into ${languageName(change.language)}, as somebody would write it who thinks in that language. Names are spelled in its letters.`
}

/** The text with the change in it; parts that nobody writes, such as signature and date, stay. */
export async function changed(model: LanguageModel, text: WrittenText, change: Change): Promise<WrittenText> {
  const { brief, parts } = text
  const open = Object.fromEntries(Object.entries(parts).filter(([part]) => !kept.has(part)))
  const answer = await model.write({
    instructions: `Change a text that the user has had written, and perhaps edited. What stands in it now is right, its body most of all; "what was said at first" may be outdated.
${orderOf(change)}`,
    given: { text: open, 'what was said at first': toldOf(brief) },
    answer: z.object({ text: textsLike(open), ...otherSubjects }),
    sample: () => {
      const { short = '', clear = '' } = text.alternatives
      return { text: { ...open, ...sampleChange(parts, change) }, short_subject: short, clear_subject: clear }
    },
  })
  const { text: all, short_subject: short, clear_subject: clear } = answer
  const only = 'part' in change ? { [change.part]: all[change.part] ?? parts[change.part]! } : all
  return {
    ...text,
    language: 'language' in change ? change.language : text.language,
    parts: { ...parts, ...only },
    alternatives: 'subject' in only ? { short, clear } : text.alternatives,
  }
}

const kept = new Set(['date_line', 'sender_block', 'signature'])

function sampleChange(parts: WrittenText['parts'], change: Change): Record<string, string> {
  if ('part' in change) return { [change.part]: sampleOf(parts[change.part]!, 'متن دیگر') }
  const kind = 'style' in change ? labelOf(options.rewrites, change.style) : labelOf(options.languages, change.language)
  return { body: sampleOf(parts.body!, kind!) }
}

const finding = (what: string) =>
  z.string().nullable().describe(`${what}; in one Persian sentence, null if all is well`)

/** What a careful reader would say before it is sent. */
export const review = (model: LanguageModel, { brief, parts }: WrittenText) =>
  model.write({
    instructions:
      'Read the text before it is sent. Name only what is really wrong or would surely hurt; most texts have nothing.',
    given: { text: parts, 'what was asked for': toldOf(brief) },
    answer: z.object({
      spelling: finding('misspelt words and wrong marks'),
      wording: finding('what is unclear, clumsy, contradictory or wrong in tone for this reader'),
      unverified: z
        .array(z.string())
        .describe('sentences of the body, word for word, that say something nobody has told; set phrases are none'),
    }),
    sample: () => ({ spelling: nobodyHasRead, wording: nobodyHasRead, unverified: [] }),
  })

/** Puts another subject in place; the one before stays to choose from. */
export function takeSubject(text: WrittenText, alternative: string): WrittenText {
  const { parts, alternatives } = text
  const subject = alternatives[alternative]
  if (subject === undefined) return text
  return { ...text, parts: { ...parts, subject }, alternatives: { ...alternatives, [alternative]: parts.subject! } }
}

/** As one sends it. */
export function fullText({ parts }: WrittenText): string {
  const { date_line, sender_block, recipient_block, subject, salutation, greeting, body, closing, signature } = parts
  return [
    date_line,
    sender_block,
    recipient_block,
    salutation !== undefined && `موضوع: ${subject}`,
    salutation ?? greeting,
    body,
    [closing, signature].filter(Boolean).join('\n'),
  ]
    .filter(Boolean)
    .join('\n\n')
}
