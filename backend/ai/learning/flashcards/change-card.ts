import { persianDigits } from '#backend/core/digits.ts'
import type { Card, CardDraft } from './cards.ts'

export const regenerateModes = [
  { key: 'reversed', label: 'جابه‌جا کردن رو و پشت' },
  { key: 'shorter', label: 'پشت کوتاه‌تر' },
  { key: 'question', label: 'روی کارت به شکل پرسش' },
]

const draftOf = ({ id: _id, schedule: _schedule, isMissed: _isMissed, ...draft }: Card): CardDraft => draft

/** The card in another form; nothing where it has that form already. */
export function changedCard(card: Card, mode: string): CardDraft | undefined {
  const draft = draftOf(card)
  const { front, back } = card
  if (mode === 'reversed') return { ...draft, front: back, back: front }
  if (mode === 'question') {
    if (/[؟?]\s*$/.test(front)) return undefined
    return { ...draft, front: /\p{Script=Arabic}/u.test(front) ? `${front} یعنی چه؟` : `What does "${front}" mean?` }
  }
  const [first = back] = back.split(/،\s| که |؛\s|, | that | which /)
  return first.trim() === back ? undefined : { ...draft, back: first.trim(), explanation: card.explanation ?? back }
}

/** A card for each part of its back. */
export function splitCard(card: Card): CardDraft[] {
  const parts = card.back
    .split(/،\s|؛\s|\n|\sو\s(?=\S+\s\S+)/)
    .map((part) => part.trim())
    .filter((part) => part.length > 2)
  if (parts.length < 2) return []
  return parts.map((back, index) => ({
    ...draftOf(card),
    front: `${card.front} (بخش ${persianDigits(index + 1)} از ${persianDigits(parts.length)})`,
    back,
  }))
}

/** What else the source says about the card's subject. */
export function explanationFor({ front, quote, type }: Card, sentences: readonly string[]): string | undefined {
  if (type !== 'basic') return quote
  const others = sentences.filter((sentence) => sentence !== quote && sentence.includes(front))
  return others.length > 0 ? `${others.slice(0, 2).join('. ')}.` : undefined
}
