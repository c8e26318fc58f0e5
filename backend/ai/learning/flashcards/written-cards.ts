import { z } from 'zod'
import { languageName } from '#backend/ai/hub/languages.ts'
import { keysOf, labelOf, optionsOf } from '#backend/ai/hub/options.ts'
import { sentencesOf } from '#backend/ai/hub/sentences.ts'
import { formulaRules } from '#backend/ai/learning/formula-rules.ts'
import { factsFor, quoteIn, sourceQuote } from '#backend/ai/learning/source-text.ts'
import { writeEnough } from '#backend/ai/learning/write-enough.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { readable } from '#backend/ai/model/readable.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem } from '#backend/ai/model/shapes.ts'
import { lettersOf } from '#backend/core/plain-text.ts'
import type { CardSource } from './card-source.ts'
import { type Card, type CardDraft, cardTypes } from './cards.ts'

export const difficulties = optionsOf({ easy: 'آسان', medium: 'متوسط', hard: 'سخت' })

export interface CardWishes {
  count: number
  /** Of both sides. */
  language?: string
  frontLanguage?: string
  backLanguage?: string
  difficulty?: string
}

const sides = {
  front: z.string().describe('a term, a word or a short question, which has only one right answer'),
  back: z.string().describe('what one has to know: one thing, in a few words or one sentence'),
}

interface WrittenCard {
  part: string
  quote?: string
  type: CardDraft['type']
  front: string
  back: string
  explanation: string | null
  difficulty?: CardDraft['difficulty']
}

const cardOf = (isFromText: boolean, hasDifficulty: boolean) =>
  z.object({
    part: z.string().describe('its part of the subject, in one to three words'),
    type: keysOf(cardTypes).describe(
      'basic: a term with its meaning, or a question; gap: a sentence with «……» for the word on the back; true_false: a sentence, and whether it is right; exercise: something to calculate',
    ),
    ...sides,
    explanation: z
      .string()
      .nullable()
      .describe('what helps to remember the back, such as an example or how a word is said; null where none is needed'),
    ...(!hasDifficulty && { difficulty: z.enum(['easy', 'medium', 'hard']) }),
    ...(isFromText && { quote: sourceQuote }),
  }) as unknown as z.ZodType<WrittenCard>

interface WrittenDeck {
  problem: string | null
  facts?: string[]
  title: string
  drafts: CardDraft[]
}

/** Cards about a text or a topic, other than those that are `known`. */
export const writeCards = (
  model: LanguageModel,
  source: CardSource,
  wishes: CardWishes,
  known: readonly CardDraft[] = [],
): Promise<WrittenDeck> =>
  writeEnough(wishes.count, known, (count, all) => writeSome(model, source, { ...wishes, count }, all))

async function writeSome(
  model: LanguageModel,
  { pages = [], topic, isSourceOnly = true }: CardSource,
  { count, difficulty, ...languages }: CardWishes,
  known: readonly CardDraft[],
): Promise<WrittenDeck> {
  const { language, frontLanguage = language, backLanguage = language } = languages
  const deck = await model.write({
    instructions: `${
      topic
        ? 'Write flashcards with which a pupil learns the topic by heart. Each card is as the topic asks for, and says what schoolbooks agree on, not what changes from year to year.'
        : `Write flashcards with which a pupil learns the text by heart: one for each of the "facts", clear without the text.${isSourceOnly ? ' Cards say only what the text says.' : ''}`
    }
${
  frontLanguage && backLanguage
    ? `Fronts are in ${languageName(frontLanguage)}, backs in ${languageName(backLanguage)}.`
    : 'Words of a foreign language stand alone on the front, their meaning on the back.'
}
${formulaRules()}`,
    given: {
      ...(topic ? { topic } : { text: readable(...pages) }),
      difficulty: labelOf(difficulties, difficulty),
      'the pupil has these cards already': known.map(({ front, back }) => `${front}: ${back}`),
    },
    answer: z.object({
      ...(topic && { problem: problem('the topic names nothing that one could learn', 'asks for a topic') }),
      title: z.string().describe('what the cards are about, in two to five words'),
      ...(!topic && { facts: factsFor(count, { isMore: known.length > 0, isSourceOnly }) }),
      cards: z
        .array(cardOf(!topic, difficulty !== undefined))
        .describe(`${topic ? '' : 'up to '}${count} cards, each about something else`),
    }) as unknown as z.ZodType<{ problem?: string | null; facts?: string[]; cards: WrittenCard[]; title: string }>,
    sample: () => {
      const lines = topic
        ? Array.from({ length: count }, (_, index) => `نمونهٔ ${known.length + index + 1}: «${topic}»`)
        : sentencesOf(pages.join('\n')).slice(known.length, known.length + count)
      return { facts: lines, title: topic ?? 'کارت‌های متن شما', cards: lines.map(sampleCard) }
    },
  })
  const drafts: CardDraft[] = []
  for (const written of deck.cards.slice(0, count)) {
    const draft = draftOf(written, pages, difficulty as CardDraft['difficulty'])
    if (draft && ![...known, ...drafts].some((other) => isSameCard(draft, other))) drafts.push(draft)
  }
  const { title, facts, problem: reason = null } = deck
  return { title, drafts, problem: reason, ...(facts && { facts }) }
}

function draftOf(
  { explanation, part, quote, ...written }: WrittenCard,
  pages: readonly string[],
  difficulty: CardDraft['difficulty'] = 'medium',
): CardDraft | undefined {
  if (!written.front.trim() || !written.back.trim()) return undefined
  return {
    difficulty,
    ...written,
    ...(explanation && { explanation }),
    ...(part && { topic: part }),
    ...quoteIn(pages, quote, written.back),
  }
}

/** With the same front, or with the same answer out of the same words of the text. */
function isSameCard(one: CardDraft, other: CardDraft): boolean {
  const [front, otherFront] = [one.front, other.front].map(lettersOf)
  if (front === otherFront) return true
  if (!one.quote || !other.quote || lettersOf(one.quote) !== lettersOf(other.quote)) return false
  const says = (card: CardDraft, { back }: CardDraft) => lettersOf(card.front + card.back).includes(lettersOf(back))
  return says(one, other) || says(other, one)
}

/** «یاخته: کوچک‌ترین واحد زنده», "borrow = قرض گرفتن", or a sentence in two halves. */
function sampleCard(line: string): WrittenCard {
  const words = line.split(' ')
  const half = Math.ceil(words.length / 2)
  const [, front = `${words.slice(0, half).join(' ')} ……`, back = words.slice(half).join(' ') || line] =
    /^(.+?)\s*[:=]\s*(.+)$/.exec(line) ?? []
  return { type: 'basic', front, back, explanation: null, part: 'نمونه', quote: line }
}

const toldOf = ({ front, back, explanation }: Card) => ({ front, back, explanation })
const kept = 'Both sides keep their languages.'

/** Another front, as a question, or a shorter back. */
export const changeSide = async (model: LanguageModel, card: Card, side: 'front' | 'back'): Promise<string> => {
  const { text } = await model.write({
    instructions: `Change one side of the pupil's flashcard. ${
      side === 'front'
        ? 'Its front becomes a short question to which the back is the only answer. If it is one already, it stays as it is.'
        : 'Its back becomes clearly shorter: only what one has to know to answer the front. If nothing can go, it stays as it is.'
    }
${kept}`,
    given: toldOf(card),
    answer: z.object({ text: z.string().describe(`the new ${side}`) }),
    sample: () => ({
      text: side === 'front' ? sampleOf(card.front, 'پرسش') : card.back.split(/[،؛,;.]/)[0]!.trim(),
    }),
  })
  return text.trim()
}

/** Fewer than two where the back says only one thing. */
export const splitCard = async (model: LanguageModel, card: Card): Promise<{ front: string; back: string }[]> => {
  const { cards } = await model.write({
    instructions: `Split the pupil's flashcard into smaller ones, one for each thing that its back says; together they say all of it. Each front asks for its own back alone, so no two fronts are alike.
${kept}`,
    given: toldOf(card),
    answer: z.object({ cards: z.array(z.object(sides)).describe('empty if the back says only one thing') }),
    sample: () => {
      const parts = card.back.split(/[،؛,;]\s*/)
      return { cards: parts.map((back, index) => ({ front: sampleOf(card.front, `کارت ${index + 1}`), back })) }
    },
  })
  return cards.filter(({ front, back }) => front.trim() && back.trim())
}

export const explainCard = async (model: LanguageModel, card: Card, { pages }: CardSource): Promise<string> => {
  const { explanation } = await model.write({
    instructions: `Explain to the pupil, in Persian, why the back of the flashcard is right or what it means: two to four sentences, with an example from daily life where one helps. What the card and its explanation say already isn't repeated.
${formulaRules()}`,
    given: { ...toldOf(card), 'text that the card comes from': pages ? readable(...pages) : null },
    answer: z.object({ explanation: z.string() }),
    sample: () => ({ explanation: `توضیح نمونه دربارهٔ «${card.front}»: […]` }),
  })
  return explanation.trim()
}
