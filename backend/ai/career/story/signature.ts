import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { everydayRank } from '#backend/ai/hub/words/everyday-words.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isCraftsman } from '../text/crafts.ts'
import { isFamilyName, personInEnglish } from '../text/latin-names.ts'
import { isFullName, isPraise, isSurname, signatureIn } from '../text/read-name.ts'
import { isHome } from '../text/read-parts.ts'
import { studyInEnglish } from '../text/skills-in-english.ts'
import { endsAsSpoken } from '../text/spoken-being.ts'
import { titleAt } from './known-titles.ts'
import { kindOf } from './lexicon.ts'
import { isKnownTitle } from './titles.ts'
import { hidesBeing, isFiniteVerb, keyOf, textOf, type Word } from './words.ts'

const honorific = /^(?:سید|سیده|دکتر|مهندس|حاج|استاد|سرهنگ)$/
/** Trades that many families are called by. */
const tradeName = /^(?:دهقان|کشاورز|نجار|زرگر|ماهر|معمار|حداد|صراف|عطار|خباز|چوپان|خادم|صیاد)$/

/** «مقدم», «زارع»: also words of other use. */
export const isBorne = (word: string): boolean =>
  isFamilyName(word) || (word.length > 2 && personInEnglish(word) !== undefined)

const isFamily = (given: string, word: string): boolean =>
  isBorne(word) ||
  isSurname.test(word) ||
  tradeName.test(word) ||
  isFullName(`${given} ${word}`) ||
  (word.length > 2 && !isWritten(word) && !/\d/.test(word))

const isVerbal = (word: Word): boolean =>
  isFiniteVerb(word) ||
  hidesBeing(word) ||
  /^(?:am|was|worked|became|works|have|studied|know|verb)$/.test(kindOf(word.key) ?? '')

/** Whether nothing more is said behind this word: a name there belongs to no employer. */
const isClosing = (word: Word): boolean =>
  isVerbal(word) ||
  endsAsSpoken(word.text) ||
  isHome(word.text) ||
  /^\d{2,4}$|^نه$/.test(word.key) ||
  /^(?:level|skill|language)$/.test(kindOf(word.key) ?? '') ||
  studyInEnglish(word.text) !== undefined

/** «… الان دنبال کارم ناصر کریمی»: the last words of a story are often its writer's name. */
export function signatureAt(words: readonly Word[]): { from: number; to: number; text: string } | undefined {
  // «… مینا اکبری از اراک», «اکرم سلطانی ۴۸»
  let to = words.length
  while (to > 2 && (isHome(words[to - 1]!.text) || /^(?:از|\d\d)$/.test(words[to - 1]!.key))) to -= 1
  // «اسمم …» says more.
  if (words.slice(Math.max(0, to - 4), to).some(({ text }) => /^(?:اسمم?|نامم?|اصلیم)$/.test(text))) return undefined
  for (const length of [3, 2, 1]) {
    const from = to - length
    const [before, name] = [words[from - 1], words.slice(from, to)]
    if (!before || name.slice(1).some(({ mark }) => mark)) continue
    const isName = name[0]!.mark === '.' ? isSigned(name) : isNamed(name, before)
    if (isName) return { from, to, text: textOf(name) }
  }
  return undefined
}

/** Alone behind a full stop, a name needs less to be one. */
function isSigned(name: readonly Word[]): boolean {
  const [first, last] = [name[0]!.text, name.at(-1)!.text]
  if (name.length === 1)
    return !kindOf(name[0]!.key) && !/^(?:مت[اأ]هل|مجرد)$/.test(first) && signatureIn(first) !== undefined
  if (kindOf(keyOf(name)) || titleAt(name, 0)?.isBeing || name.some(({ key }) => kindOf(key) === 'am')) return false
  if (isPraise(first, last)) return false
  const isTitled = honorific.test(first)
  if (name.length === 3 && !isTitled)
    return name.some(({ text }) => givenNames.has(text)) && signatureIn(textOf(name)) !== undefined
  if (isTitled) return name.length === 3
  return name.some(({ text }) => givenNames.has(text))
    ? !isKnownTitle(last) || isBorne(last)
    : isSurname.test(last) && !isCraftsman(first)
}

function isNamed(name: readonly Word[], before: Word): boolean {
  const [given = '', family] = name.slice(honorific.test(name[0]!.text) ? 1 : 0).map(({ text }) => text)
  if (!givenNames.has(given)) return false
  if (name.length === 1) {
    // «وقتم آزاده» tells no name.
    const mayBeSaid = isAdjective(given) || isAdjective(given.replace(/ه$/, ''))
    const isTold = isFiniteVerb(before) || /^(?:ام|دارم)$/.test(before.key)
    return everydayRank(given) === undefined && (isTold || (!mayBeSaid && isVerbal(before)))
  }
  const last = name.at(-1)!.text
  return (
    family !== undefined && (family === last || givenNames.has(family)) && isFamily(given, last) && isClosing(before)
  )
}
