import { z } from 'zod'
import { figuresNotIn, shrunkSums } from '#backend/ai/hub/figures.ts'
import { foundIn } from '#backend/ai/hub/found-in.ts'
import { type Language, languageName } from '#backend/ai/hub/languages.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem, textsLike } from '#backend/ai/model/shapes.ts'
import { writeFitting } from '#backend/ai/model/write-fitting.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import * as options from './options.ts'

/** What the user has said and chosen for a text; the keys are those of the options. */
export interface Brief {
  isLetter: boolean
  request: string
  /** The e-mail that it answers. */
  incoming: string
  decision?: string
  purpose?: string
  /** Name and position, as a letter's form has them. */
  reader?: string
  recipient?: string
  relationship?: string
  subject?: string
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
  /** To family or friends. */
  isPrivate: boolean
  /** In the order in which they stand. */
  parts: Record<string, string>
  /** The body without what its user has changed by hand. */
  drafted: string
  alternatives: Record<string, string>
}

/** All that a model is told about a request. */
const toldOf = (brief: Brief) => ({
  says: brief.request,
  'e-mail to answer': brief.incoming || null,
  decision: labelOf(options.replyModes, brief.decision),
  purpose: labelOf(options.purposes, brief.purpose),
  subject: brief.subject,
  reader: brief.reader,
  'kind of reader': brief.reader ? null : labelOf(options.recipients, brief.recipient),
  'how well they know the reader': labelOf(options.relationships, brief.relationship),
  tone: brief.tones.map((tone) => labelOf(options.tones, tone)).join('، ') || null,
  language: brief.language && languageName(brief.language),
  'has to say': brief.mustInclude,
  'must not say': brief.mustAvoid,
  'writes for the business': brief.brand,
})

const otherSubjects = {
  short_subject: z.string().describe('another subject, of two or three words'),
  clear_subject: z.string().describe('another subject, which says what the reader has to do or know'),
}

/** What a model writes. Missing is what the user has said already, or what can't be asked of this text. */
export interface Written {
  problem?: string | null
  is_private?: boolean
  tone?: string
  recipient?: string
  subject?: string
  greeting: string
  body: string
  closing: string
  short_subject: string
  clear_subject: string
}

const shapeOf = ({ isLetter, incoming, brand, tones, reader, subject, language }: Brief) =>
  z.object({
    ...(!incoming && { problem: problem('nothing says what the text is about', 'asks for that') }),
    ...(!brand && { is_private: z.boolean().describe('whether the reader is family or a friend') }),
    ...(tones.length === 0 && { tone: keysOf(options.tones) }),
    ...(isLetter &&
      !reader && {
        recipient: z.string().describe('whom the letter goes to, as it stands above it; empty if nobody says'),
      }),
    ...(!subject && { subject: z.string().describe('what it is about, in at most eight words') }),
    greeting: z
      .string()
      .describe('one line, with the reader’s name if it is known; Mr or Ms only if somebody says which'),
    body: z.string().describe('without greeting, closing and signature'),
    closing: z
      .string()
      // Many sign below it.
      .overwrite((text) => text.trim().split('\n')[0]!)
      .describe(`one line, such as ${language === 'en' ? '"Kind regards"' : '«با احترام»'}; the name is put below it`),
    ...otherSubjects,
  }) as unknown as z.ZodType<Written>

const lengths: Record<string, string> = {
  short: 'It has two or three sentences.',
  long: 'Each matter has a paragraph.',
}

const persianDates = 'Persian dates keep their month: ۲۲ دی is 22 Dey, not 22 January.'

function orderFor(brief: Brief): string {
  const { isLetter, incoming, decision, request, tones, usualTone = 'formal', length, language } = brief
  const kind = isLetter ? 'official letter' : 'e-mail'
  return [
    `Write the ${kind} that the user will send${incoming ? ' as an answer to "e-mail to answer"' : ''}. It speaks to its reader: «شما», to friends «تو».`,
    tones.length === 0 && `Its tone is friendly to family and friends, ${usualTone} to all others.`,
    lengths[length],
    decision && 'It begins with their "decision".',
    incoming && 'It answers all that the e-mail asks.',
    'It gives no reasons but theirs.',
    language === 'en' && isPersian(request) && persianDates,
  ]
    .filter(Boolean)
    .join('\n')
}

/** What can be told without understanding. `known` is what the text is made from. */
const faultsIn = (texts: object, { mustAvoid }: Brief, known: string): string[] =>
  Object.entries(texts).flatMap(([name, text]) => [
    ...foundIn(String(text), mustAvoid).map((words) => `"${name}" must not say «${words}»`),
    ...(String(text).match(/\[[^\]…]+\]/g) ?? [])
      .filter((gap) => !known.includes(gap))
      .map((gap) => `"${name}" must do without ${gap}`),
    ...shrunkSums(String(text), known),
  ])

export const write = (model: LanguageModel, brief: Brief): Promise<Written> =>
  writeFitting(
    model,
    {
      instructions: orderFor(brief),
      given: toldOf(brief),
      answer: shapeOf(brief),
      sample: () => ({
        is_private: brief.relationship === 'close',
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
    },
    (answer) =>
      answer.problem
        ? []
        : [
            ...faultsIn(answer, brief, brief.request + brief.incoming),
            ...(isPersian(answer.body) ? [] : untranslated(answer, 'en')),
          ],
  )

const wordsOf = (text: string, most: number) => text.trim().split(/\s+/).slice(0, most).join(' ')

const styles: Record<string, string> = {
  shorter: 'Say the same in clearly fewer words: courtesies go, all facts stay.',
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
  if ('part' in change) return `Write its "${change.part}" anew, in other words.`
  return `Translate it into ${languageName(change.language)}, as somebody would write it who thinks in that language. Names are spelled in its letters.${change.language === 'en' ? ` ${persianDates}` : ''}`
}

/** They come from the user's account, settings and form. */
const unwritten = ['date_line', 'sender_block', 'signature']

const without = (names: readonly string[], parts: WrittenText['parts']) =>
  Object.fromEntries(Object.entries(parts).filter(([part]) => !names.includes(part)))

/** The text with the change in it. What nobody writes stays, such as the date. */
export async function changed(model: LanguageModel, text: WrittenText, change: Change): Promise<WrittenText> {
  const { brief, parts } = text
  const missing = ['sender_block', 'recipient_block'].filter((part) => !parts[part])
  const open = without([...('language' in change ? ['date_line'] : unwritten), ...missing], parts)
  if ('part' in change && open[change.part] === undefined) return text
  const wanted = 'part' in change ? { [change.part]: open[change.part]! } : open
  const hasSubject = 'subject' in wanted
  const answer = await writeFitting(
    model,
    {
      instructions: `Change a text that the user will send.\n${orderOf(change)}`,
      given: { text: open, 'must not say': brief.mustAvoid },
      answer: z.object({ text: textsLike(wanted), ...(hasSubject && otherSubjects) }) as unknown as z.ZodType<Changed>,
      sample: () => {
        const { short = '', clear = '' } = text.alternatives
        return { text: { ...wanted, ...sampleChange(parts, change) }, short_subject: short, clear_subject: clear }
      },
    },
    ({ text: said, ...subjects }) => [
      ...faultsIn({ ...said, ...subjects }, brief, Object.values(open).join()),
      ...(said.body ? figuresNotIn(said.body, parts.body!).map((figure) => `"body" lacks ${figure}`) : []),
      ...('language' in change ? untranslated(said, change.language) : []),
    ],
  )
  const { text: said, short_subject: short = '', clear_subject: clear = '' } = answer
  return {
    ...text,
    language: 'language' in change ? change.language : text.language,
    parts: { ...parts, ...said },
    drafted: said.body ?? text.drafted,
    alternatives: hasSubject ? { short, clear } : text.alternatives,
  }
}

interface Changed {
  text: Record<string, string>
  short_subject?: string
  clear_subject?: string
}

const untranslated = (texts: object, language: Language): string[] =>
  Object.entries(texts)
    .filter(([name, text]) => (language === 'en' ? isPersian(String(text)) : name === 'body' && !isPersian(text)))
    .map(([name]) => `"${name}" isn't all in ${languageName(language)}`)

function sampleChange(parts: WrittenText['parts'], change: Change): Record<string, string> {
  if ('part' in change) return { [change.part]: sampleOf(parts[change.part]!, 'متن دیگر') }
  const kind = 'style' in change ? labelOf(options.rewrites, change.style) : labelOf(options.languages, change.language)
  return { body: sampleOf(parts.body!, kind!) }
}

const mistakes = (what: string) =>
  z
    .array(z.object({ words: z.string().describe('as they stand in the text'), better: z.string() }))
    .describe(`${what}; [] if there are none`)

/** What a careful reader would say before it is sent. */
export const review = (model: LanguageModel, { brief, parts }: WrittenText) =>
  model.write({
    instructions: 'Read the text before it is sent. Name only what is wrong or would surely hurt, and all of that.',
    given: { text: without(unwritten, parts), 'what was asked for': toldOf(brief) },
    answer: z.object({
      spelling: mistakes('all misspelt words, one by one'),
      wording: mistakes('sentences that are unclear, contradictory or wrong in tone for this reader'),
      unverified: z
        .array(z.string())
        .describe('sentences of the body, word for word, with a fact that nobody has told; mostly []'),
    }),
    sample: () => ({ spelling: [], wording: [], unverified: [] }),
  })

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
