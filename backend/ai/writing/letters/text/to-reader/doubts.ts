import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isTopic } from '../possessions.ts'
import type { Clause } from './read-clauses.ts'
import { isLight, isMachine, isOfPeople } from './who-does-it.ts'
import { ownerOf } from './whose.ts'
import { isHuman, isObject, isPerson, isPreposition, type Token } from './words.ts'
import { thirdPerson } from './you-forms.ts'

/**
 * Whether a text has one of the signs under which most letters were wrong when somebody read some hundreds. How many
 * sentences, marks or names a text has tells nothing.
 */
export const isDoubtful = (words: readonly Token[], clauses: readonly Clause[], said: readonly string[]): boolean =>
  isHalfTheirs(words, said) ||
  isNobodyElses(words, said) ||
  // «باعث شد مدال بگیرد»: who?
  (words.some(({ text }) => text === 'باعث') && clauses.some(({ verb }) => verb?.mood === 'wish')) ||
  clauses.some((clause) => holdsAnother(words, clause) || isSomebodysDeed(words, clause))

/** «از لطفتان ممنونم، کیکش خوشمزه بود»: one thing has become the reader's, and another one hasn't. */
function isHalfTheirs(words: readonly Token[], said: readonly string[]): boolean {
  const isTurned = ({ word }: Token, at: number) => said[at] !== word && /تان$/.test(said[at]!) && !thirdPerson(word)
  const isLeft = ({ word, text }: Token, at: number) =>
    said[at] === word &&
    /^(?!قبل|بعد).*(?:ش|شان)$/.test(text) &&
    !isLight(words[at + 1]) &&
    ownerOf(words, at) !== undefined
  return words.some(isTurned) && words.some(isLeft)
}

/** «دانشگاه قبول شده، به او افتخار می‌کنم», «آزمایش را نشانشان بدهم»: who, if not the reader? */
const isNobodyElses = (words: readonly Token[], said: readonly string[]) =>
  words.some(
    ({ word, text }, at) =>
      said[at] === word &&
      (/^(?:نگران|منتظر)ش$/.test(text) ||
        ((text === 'او' || (text.endsWith('شان') && ownerOf(words, at) !== undefined)) &&
          !words.slice(0, at).some((one) => isHuman(one) || /ها(?:ی.*)?$/.test(one.text)))),
  )

/** «لطفاً آب تانکر رسید ظرف بیاورید»: where the first sentence ends, nobody knows. */
function holdsAnother(words: readonly Token[], { verb, doer, from, at }: Clause): boolean {
  if (verb?.mood !== 'wish' || doer !== 'reader') return false
  const field = words.slice(from, at)
  return field.some((word, index) => {
    const [previous, next] = [field[index - 1], field[index + 1]]
    const happened = /^(?:past|done)$/.test(thirdPerson(word.word)?.mood ?? '')
    if (!happened || isObject(next) || !next) return false
    // «رسید پرداخت را», «شیشهٔ شکسته را»
    const isPart = field.slice(index).some(isObject)
    return previous ? !isPart && (!isNoun(word.word) || word.text === 'رسید') : /ه$/.test(word.text)
  })
}

/**
 * «کارگرها کوچه را کندند، رفتید» blames the reader for what others did, and «باید تا آذر تحویل می‌داد» names nobody for what
 * only people do.
 */
function isSomebodysDeed(words: readonly Token[], { verb, doer, from, at }: Clause): boolean {
  if (!verb || verb.mood === 'wish') return false
  const first = words.findIndex(isTopic)
  if (doer === 'reader') return first >= 0 && first < from && isHuman(words[first]!) && !isPreposition(words[first - 1])
  const [beside] = words.slice(Math.max(from, at - 1), at)
  return (
    beside !== undefined &&
    !/^(?:دل|یاد)/.test(beside.text) &&
    !words.slice(0, at).some((word) => isPerson(word) || isMachine(word)) &&
    isOfPeople([beside], words[at]!.word)
  )
}
