import { z } from 'zod'
import { languages } from '#backend/ai/hub/languages.ts'
import { keysOf, labelOf, optionsOf } from '#backend/ai/hub/options.ts'
import { formulaRules } from '#backend/ai/learning/solver/written-solution.ts'
import { quoteIn, sentencesOf } from '#backend/ai/learning/source-text.ts'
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

const card = z.object({
  part: z.string().describe('the part of the subject that it belongs to, in one to three words; alike for alike cards'),
  quote: z
    .string()
    .nullable()
    .describe('the words of the text that it rests on, as they stand there, also over two lines; null without a text'),
  type: keysOf(cardTypes).describe(
    'basic: a term with its meaning, or a question; gap: a sentence with «……» for the word on the back; true_false: a sentence, and whether it is right; exercise: something to calculate',
  ),
  ...sides,
  explanation: z
    .string()
    .nullable()
    .describe('a Persian sentence that helps to remember it, such as an example; null where none is needed'),
  difficulty: z.enum(['easy', 'medium', 'hard']),
})

/** Cards about a text or a topic, other than those whose fronts are `known`. */
export async function writeCards(
  model: LanguageModel,
  { pages = [], topic, isSourceOnly = true }: CardSource,
  wishes: CardWishes,
  known: readonly string[] = [],
): Promise<{ problem: string | null; title: string; drafts: CardDraft[] }> {
  const { cards, ...deck } = await model.write({
    instructions: `Write flashcards with which a pupil learns the ${topic ? 'topic' : 'text'} by heart. ${
      topic || !isSourceOnly
        ? 'They say what schoolbooks agree on. Leave out what changes from year to year, and what you aren’t sure of.'
        : 'Both sides say only what the text says about its subject, not what stands around that (homework, dates of tests). Where it has pairs of words or questions with answers, each pair is a card.'
    }
Write the most important ones, up to as many as are wanted: no trifles, and nothing twice. Fronts are clear ${topic ? 'by themselves' : 'without the text'}.
Both sides are in the language that is chosen, else in that of the ${topic ? 'topic' : 'text'}. Foreign words to be learnt stand alone on the front, their meaning in Persian on the back.
${formulaRules}`,
    given: {
      ...(topic ? { topic } : { text: readable(...pages) }),
      'cards wanted': wishes.count,
      difficulty: labelOf(difficulties, wishes.difficulty),
      'language of the front': labelOf(languages, wishes.frontLanguage ?? wishes.language),
      'language of the back': labelOf(languages, wishes.backLanguage ?? wishes.language),
      'has cards with these fronts already, and wants others': known,
    },
    answer: z.object({
      problem: problem('not one card is left to write', 'says why'),
      title: z.string().describe('what the cards are about, in two to five words'),
      cards: z.array(card),
    }),
    sample: () => {
      const lines = topic
        ? Array.from({ length: wishes.count }, (_, index) => `نمونهٔ ${known.length + index + 1}: «${topic}»`)
        : sentencesOf(pages).slice(known.length, known.length + wishes.count)
      return {
        problem: lines.length > 0 ? null : 'در این متن جملهٔ دیگری نیست.',
        title: topic ?? 'کارت‌های متن شما',
        cards: lines.map(sampleCard),
      }
    },
  })
  const asked = new Set(known.map(lettersOf))
  const drafts = cards
    .filter(
      ({ front, back }) => front.trim() && back.trim() && !asked.has(lettersOf(front)) && asked.add(lettersOf(front)),
    )
    .map(
      ({ explanation, part, quote, ...written }): CardDraft => ({
        ...written,
        ...(explanation && { explanation }),
        ...(part && { topic: part }),
        ...quoteIn(pages, quote),
      }),
    )
  return { ...deck, drafts: drafts.slice(0, wishes.count) }
}

/** «یاخته: کوچک‌ترین واحد زنده», "borrow = قرض گرفتن", or a sentence in two halves. */
function sampleCard(line: string): z.output<typeof card> {
  const words = line.split(' ')
  const half = Math.ceil(words.length / 2)
  const [, front = `${words.slice(0, half).join(' ')} ……`, back = words.slice(half).join(' ') || line] =
    /^(.+?)\s*[:=]\s*(.+)$/.exec(line) ?? []
  return { type: 'basic', front, back, explanation: null, part: 'نمونه', quote: line, difficulty: 'medium' }
}

const toldOf = ({ front, back, explanation }: Card) => ({ front, back, explanation })
const kept = 'Both sides keep their languages.'

/** Another front, as a question, or a shorter back. */
export const changeSide = async (model: LanguageModel, card: Card, side: 'front' | 'back'): Promise<string> => {
  const { text } = await model.write({
    instructions: `Change one side of the pupil's flashcard. ${
      side === 'front'
        ? 'Its front becomes a short question to which the back is the only answer.'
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
${formulaRules}`,
    given: { ...toldOf(card), 'text that the card comes from': pages ? readable(...pages) : null },
    answer: z.object({ explanation: z.string() }),
    sample: () => ({ explanation: `توضیح نمونه دربارهٔ «${card.front}»: […]` }),
  })
  return explanation.trim()
}
