import { z } from 'zod'
import { shrunkSums } from '#backend/ai/hub/compared-figures.ts'
import { gapsIn, unwantedIn } from '#backend/ai/hub/found-in.ts'
import { type Language, languageName, untranslatedIn } from '#backend/ai/hub/languages.ts'
import { keysOf, labelOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { faultsInEach, writeFitting } from '#backend/ai/model/write-fitting.ts'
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

/** All that a model is told about a request. */
export const toldOf = (brief: Brief) => ({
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

export const otherSubjects = {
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

export const persianDates = 'Persian dates keep their month: ۲۲ دی is 22 Dey, not 22 January.'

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

/** What can be told without understanding. `known` is what the texts are made from. */
export const faultsIn = (texts: object, { mustAvoid }: Brief, known: string): string[] =>
  faultsInEach(textsIn(texts), (text) => {
    const gaps = gapsIn(text).filter((gap) => !gap.includes('…') && !known.includes(gap))
    return [...unwantedIn(text, mustAvoid), ...gaps.map((gap) => `must do without ${gap}`), ...shrunkSums(text, known)]
  })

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

/** A subject may be a mere name, which stays as it is in Persian texts. */
export const untranslated = (texts: object, language: Language): string[] =>
  faultsInEach(textsIn(texts), (text, name) =>
    language === 'fa' && name === 'body' && !isPersian(text) ? ['must be Persian'] : untranslatedIn(text, language),
  )

const textsIn = (answer: object): Record<string, string> =>
  Object.fromEntries(Object.entries(answer).filter(([, said]) => typeof said === 'string'))
