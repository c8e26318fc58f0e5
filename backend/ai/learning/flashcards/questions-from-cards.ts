import type { Material } from '#backend/ai/learning/quizzes/material.ts'
import { questionsFromFacts } from '#backend/ai/learning/quizzes/questions-from-facts.ts'
import type { QuestionDraft } from '#backend/ai/learning/quizzes/quiz-question.ts'
import type { Definition } from '#backend/ai/learning/texts/definitions.ts'
import { type Card, stateOf } from './cards.ts'
import type { Deck } from './decks.ts'

export const deckFilters = [
  { key: 'all', label: 'همهٔ کارت‌ها' },
  { key: 'difficult', label: 'کارت‌های سخت' },
  { key: 'missed', label: 'بلد نبودم' },
  { key: 'topic', label: 'یک مبحث' },
]

const fits: Record<string, (card: Card, topic?: string) => boolean> = {
  all: () => true,
  difficult: (card) => card.schedule.lapses > 0 || card.schedule.difficulty > 6 || card.difficulty === 'hard',
  missed: (card) => card.isMissed || (stateOf(card) === 'learning' && card.schedule.lapses > 0),
  topic: (card, topic) => card.topic === topic,
}

/** What the cards of a deck let one ask. */
export function materialFromCards(
  deck: Deck,
  { filter = 'all', topic }: { filter?: string; topic?: string },
): Material {
  const cards = deck.cards.filter((card) => fits[filter]?.(card, topic))
  const definitions = cards
    .filter(({ type }) => type === 'basic')
    .map(({ front, back, quote, page, topic: own }): Definition => {
      return { term: front, meaning: back, sentence: { text: quote ?? `${front}: ${back}`, page, topic: own } }
    })
  const language = deck.language === 'en' ? 'en' : 'fa'
  const drafts = questionsFromFacts({ language, definitions })
  const others = cards
    .filter(({ type }) => type !== 'basic' && type !== 'true_false')
    .map(({ front, back, explanation = back, difficulty, topic: own }): QuestionDraft => {
      return { type: 'short_answer', prompt: front, answer: back, explanation, difficulty, topic: own, about: front }
    })
  return { title: `آزمون ${deck.title}`, language, drafts: [...drafts, ...others], duplicates: 0 }
}
