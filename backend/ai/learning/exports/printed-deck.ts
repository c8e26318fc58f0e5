import type { Deck } from '#backend/ai/learning/flashcards/decks.ts'
import { plainFormulas } from '#backend/ai/learning/mathematics/tex.ts'

/** What stands on one side of a card. */
export interface PrintedSide {
  text: string
  isFront?: boolean
  explanation?: string
}

export interface PrintedCard {
  front: PrintedSide
  back: PrintedSide
}

/** A page of cards to cut out: rows of two sides each. */
export interface PrintedSheet {
  note: string
  rows: (PrintedSide | undefined)[][]
}

export const printedCards = ({ cards }: Deck, hasExplanations: boolean): PrintedCard[] =>
  cards.map(({ front, back, explanation }) => ({
    front: { text: plainFormulas(front), isFront: true },
    back: {
      text: plainFormulas(back),
      explanation: hasExplanations && explanation ? plainFormulas(explanation) : undefined,
    },
  }))

/** Both sides of each card beside each other, to be folded between them. */
export const sheetsToFold = (cards: readonly PrintedCard[], rows: number): PrintedSheet[] =>
  inPieces(cards, rows).map((page) => ({
    note: 'هر کارت را ببرید و از خط‌چین تا بزنید.',
    rows: page.map(({ front, back }) => [front, back]),
  }))

/** Each page of fronts is followed by its backs, which stand in mirrored order so that they meet. */
export const sheetsForBothSides = (cards: readonly PrintedCard[], rows: number): PrintedSheet[] =>
  inPieces(cards, rows * 2).flatMap((page) => {
    const pairs = inPieces(page, 2).map(([first, second]) => [first, second])
    return [
      { note: 'روی کارت‌ها؛ دورو چاپ کنید.', rows: pairs.map((pair) => pair.map((card) => card?.front)) },
      { note: 'پشت کارت‌ها', rows: pairs.map((pair) => pair.map((card) => card?.back).reverse()) },
    ]
  })

const inPieces = <Item>(items: readonly Item[], size: number): Item[][] =>
  Array.from({ length: Math.ceil(items.length / size) }, (_, index) => items.slice(index * size, (index + 1) * size))
