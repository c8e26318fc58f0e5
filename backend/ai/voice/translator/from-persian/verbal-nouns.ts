/*
 * Turns a Persian infinitive or action noun, with the thing it acts on, into an English verb
 * phrase. verbalsAt takes three, two, then one token, builds an infinitive key from them and
 * passes each frame under that key to withObject, which reads the one phrase the frame still needs
 * through phrasesAt. The longest run with a result wins, and next is the index after the last
 * token used.
 */
import { englishThing, isMass } from '../grammar/english-things.ts'
import { isInfinitive } from '../grammar/persian-verbs.ts'
import { isSign, type Token } from '../grammar/tokens.ts'
import { type Frame, fits, framesOf } from './frames.ts'
import type { Reader } from './phrase.ts'

const spoken: Record<string, string> = {
  اومدن: 'آمدن',
  گذاشتن: 'گذاشتن',
  خوندن: 'خواندن',
  رسوندن: 'رساندن',
  موندن: 'ماندن',
}
/**
 * Nouns that pair with «دادن»; other bare nouns get «کردن». So «سفارش» is looked up as «سفارش
 * دادن», but «تمدید» as «تمدید کردن».
 */
const given = /^(سفارش|تغییر|ادامه|تحویل|انجام|افزایش|کاهش|ارائه|گزارش|توضیح)$/
/** One books any table, and repairs the roof. */
const anyOne = /^(book|buy|rent|find|get|open|order|hire|have|make|choose|start|learn|write|build|take)\b/
/** "برای کار" is for work, and no working. */
const onlyNouns = /^(کار|امتحان|مصاحبه|استفاده|کمک|صحبت|فکر|بازی|زندگی|عمل|پول|غذا|وقت|عکس)$/

/** What somebody does, told as a thing: "تمدید گذرنامه", "خریدن خانه", "شرکت در کلاس": "renew a passport". */
export function verbalsAt(
  tokens: readonly Token[],
  at: number,
  phrasesAt: Reader,
  isOnlyVerb = false,
): { text: string; next: number }[] {
  const found: { text: string; next: number }[] = []
  for (const length of [3, 2, 1]) {
    const row = tokens.slice(at, at + length)
    if (row.length < length || row.some(isSign)) continue
    // «امضای قرارداد»
    const words = row.map(({ plain }, place) => (place === length - 1 ? plain.replace(/(?<=[او])ی$/, '') : plain))
    const last = spoken[words.at(-1)!] ?? words.at(-1)!
    const isDone = isInfinitive(last)
    // «گفتن جواب می‌دن»: they said so.
    if (isOnlyVerb && last === 'گفتن') continue
    if (!isDone && (isOnlyVerb || onlyNouns.test(words.join(' ')))) continue
    // Alone, «خواندن» needs no object to give "read".
    if (last === 'خواندن' && length === 1) found.push({ text: 'read', next: at + 1 })
    const keys = isDone
      ? [[...words.slice(0, -1), last].join(' ')]
      : [`${words.join(' ')} ${given.test(words.join(' ')) ? 'دادن' : 'کردن'}`]
    for (const frame of keys.flatMap((key) => framesOf(key) ?? []))
      found.push(...withObject(tokens, at + length, frame, isDone, phrasesAt))
    if (found.length > 0) return found
  }
  return found
}

function withObject(
  tokens: readonly Token[],
  at: number,
  frame: Frame,
  isDone: boolean,
  phrasesAt: Reader,
): { text: string; next: number }[] {
  const { text, slots } = frame
  if (
    frame.subjects ||
    frame.subjectWords ||
    frame.owned ||
    frame.isNow ||
    frame.isMine ||
    /^(see|can)$/.test(frame.text)
  )
    return []
  const needed = slots.filter(({ isOptional }) => !isOptional)
  // Optional parts go, with the space before them: "report {o} [to {به}]" becomes "report {o}".
  const plain = text.replace(/ ?\[[^\]]*\]/g, '')
  // A bare noun needs an object to count as a verb; an infinitive doesn't.
  if (needed.length === 0) return isDone ? [{ text: plain, next: at }] : []
  const [slot] = needed
  if (needed.length > 1 || !slot || /^(v|that|q|p)$/.test(slot.name)) return []
  const isObject = slot.name === 'o'
  // Other slots are named by their preposition: in «شرکت در کلاس» the token here must be «در», and
  // the phrase starts after it.
  if (!isObject && tokens[at]?.plain !== slot.name) return []
  // Inside the filter, isObject is the reading's own flag and hides the outer one, which the map
  // uses again.
  return phrasesAt(tokens, isObject ? at : at + 1)
    .filter(({ thing, isObject, being, isAsked }) => !isObject && being === undefined && !isAsked && fits(slot, thing))
    .map(({ thing, next }) => ({
      text: plain.replace(
        /\{[^}]+\}/,
        englishThing(
          thing,
          'object',
          !thing.isOne && !thing.isPlural && !isMass(thing.en) && !(isObject && anyOne.test(plain)),
        ),
      ),
      next,
    }))
}
