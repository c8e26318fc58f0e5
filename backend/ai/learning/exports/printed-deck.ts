import type { Card } from '#backend/ai/learning/flashcards/cards.ts'
import type { Deck } from '#backend/ai/learning/flashcards/decks.ts'
import { plainFormulas } from '#backend/ai/learning/mathematics/tex.ts'
import type { DocumentBlock, DocumentContent } from '#backend/documents/document-blocks.ts'
import type { PrintChoices } from './printed-quiz.ts'

const columns = 2
const rows = 5
const lettersInLine = 42

/** Cards on paper: to fold, to print on both sides, or as a list. */
export function printedDeck({ title, cards }: Deck, { layout, explanations }: PrintChoices): DocumentContent {
  const front = (card: Card) => printedText(card.front)
  const back = ({ back: text, explanation }: Card) =>
    printedText(explanations && explanation ? `${text}\n${explanation}` : text)
  if (layout === 'duplex') return { title, blocks: onBothSides(cards.map((card) => [front(card), back(card)])) }
  // To cut and fold there has to be some room around the text.
  const room = layout === 'fold' ? '\n\u00a0\n' : ''
  const pairs = cards.map((card) => [front(card), back(card)].map((text) => room + text + room))
  return { title, blocks: [{ table: [['روی کارت', 'پشت کارت'], ...pairs] }] }
}

/** Beside Persian, an English line needs a mark at its end, or its last point stands before it. */
const printedText = (text: string) =>
  plainFormulas(text).replace(/^(?=.*[A-Za-z])[^\p{Script=Arabic}\n]+$/gmu, '\u200e$&\u200e')

/** Each page of fronts is followed by its backs, which stand in mirrored order so that they meet. */
function onBothSides(cards: readonly [front: string, back: string][]): DocumentBlock[] {
  const pages = Array.from({ length: Math.ceil(cards.length / (columns * rows)) }, (_, index) =>
    cards.slice(index * columns * rows, (index + 1) * columns * rows),
  )
  return pages.flatMap((page, index): DocumentBlock[] => {
    const height = Math.max(...page.flat().map(linesOf))
    const grid = (side: 0 | 1) =>
      Array.from({ length: Math.ceil(page.length / columns) }, (_, row) => {
        const cells = Array.from({ length: columns }, (_, column) => page[row * columns + column]?.[side] ?? '')
        const filled = cells.map((text) => text + '\n\u00a0'.repeat(height - linesOf(text)))
        return side === 1 ? filled.reverse() : filled
      })
    return [
      // Headings are as high as the title of the first page, so that the cards behind them stand at the same place.
      ...(index > 0 ? [{ newPage: true } as const, { heading: 'روی کارت‌ها' }] : []),
      { table: [['روی کارت', ''], ...grid(0)] },
      { newPage: true },
      { heading: 'پشت کارت‌ها' },
      { table: [['پشت کارت', ''], ...grid(1)] },
    ]
  })
}

const linesOf = (text: string) =>
  text.split('\n').reduce((sum, line) => sum + Math.max(1, Math.ceil(line.length / lettersInLine)), 0)
