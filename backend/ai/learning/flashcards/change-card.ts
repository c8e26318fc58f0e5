/*
 * Changes, splits and explains cards by rules on their text, without a model. Each function
 * returns a new draft, a list or a text and leaves the given card alone, so storing the result is
 * up to the caller. An undefined or empty result means that the rules found nothing to offer.
 */
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { kindOf } from '#backend/ai/learning/quizzes/definition-questions.ts'
import { persianDigits } from '#backend/core/digits.ts'
import type { Card, CardDraft } from './cards.ts'

export const regenerateModes = [
  { key: 'reversed', label: 'جابه‌جا کردن رو و پشت' },
  { key: 'shorter', label: 'پشت کوتاه‌تر' },
  { key: 'question', label: 'روی کارت به شکل پرسش' },
]

/** Why a card stays as it is. */
export const unchangeable: Record<string, string> = {
  shorter: 'پشت این کارت یک نکته است و کوتاه‌ترش کامل نمی‌ماند؛ اعتباری کم نشد. با «ویرایش» می‌توانید خودتان کوتاهش کنید.',
  question: 'روی این کارت همین حالا هم پرسش است؛ اعتباری کم نشد.',
}

const draftOf = ({ id: _id, schedule: _schedule, isMissed: _isMissed, ...draft }: Card): CardDraft => draft

/** Whole statements only: half of one may say something else. */
const statementsIn = (text: string) =>
  text
    .split(/[؛;\n]+|(?<=[^\s.]{2})\.\s/)
    .map((part) => part.trim())
    .filter((part) => part.length > 2)

/** The card in another form; nothing where it has none. */
export function changedCard(card: Card, mode: string): CardDraft | undefined {
  const draft = draftOf(card)
  const { front, back } = card
  if (mode === 'reversed') return { ...draft, front: back, back: front }
  if (mode === 'question') {
    // Only a basic card whose front has no question mark can become a question.
    const question = card.type === 'basic' && !/[؟?]/.test(front) && questionFor(front, back)
    return question ? { ...draft, front: question } : undefined
  }
  const [first = '', ...others] = statementsIn(back)
  // "Water boils. Steam rises" keeps "Water boils" as its back, and the whole old back becomes the
  // explanation if there was none. A single statement cannot be shortened.
  return others.length > 0 ? { ...draft, back: first, explanation: card.explanation ?? back } : undefined
}

function questionFor(front: string, back: string): string {
  const kind = kindOf({ term: front, meaning: back })
  // One letter in Arabic script is enough for a Persian question; other fronts get an English one.
  if (!/\p{Script=Arabic}/u.test(front)) {
    return kind === 'translation' ? `What does "${front}" mean?` : `What is ${front}?`
  }
  return `${front} ${{ translation: 'یعنی چه', definition: 'چیست', pair: 'کدام است' }[kind]}؟`
}

/** A card for each statement on its back. */
export function splitCard(card: Card): CardDraft[] {
  // A full stop ends a statement only after two characters that are neither spaces nor stops, and
  // before a space, so "e.g. this" stays whole.
  const parts = statementsIn(card.back)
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
  const others = sentences.filter((sentence) => sentence !== quote && readWords(sentence).has(front))
  // At most two sentences, with the stops added here: "A b" and "C d" give "A b. C d."
  return others.length > 0 ? `${others.slice(0, 2).join('. ')}.` : undefined
}
