import { remembered } from '#backend/core/remembered.ts'
import { adjectives } from '../words/adjectives.ts'
import { names } from '../words/names.ts'
import { nouns } from '../words/nouns.ts'
import { plainPersian, readWords } from '../words/read-words.ts'
import { adverbs, numbers } from '../words/small-words.ts'
import { days, moments, months, times } from '../words/times.ts'
import { compared, massNouns } from './english-endings.ts'
import { isSomebody } from './english-things.ts'
import type { Pair } from './meaning.ts'
import type { Token } from './tokens.ts'
import type { Person } from './verb-form.ts'

const nounWords = readWords(nouns, 'fa')
const adjectiveWords = readWords(adjectives, 'fa')
const nameWords = readWords(names, 'fa')
const adverbWords = readWords(adverbs, 'fa')

/** "جمعه" is no "جمع است". */
export const timeWords = new Set(
  [days, months, moments, times]
    .join('\n')
    .match(/[\p{Script=Arabic}\u200c]+/gu)!
    .map(plainPersian),
)

export interface PersianNoun extends Pair {
  isPlural: boolean
  /** "کتابی" is a book. */
  isOne: boolean
  /** "کتابم" is my book. */
  owner?: Person
  /** "دانشجوی", "خانه‌ی": something that belongs to it follows. */
  isLinked: boolean
}

const owners: [ending: string, person: Person][] = [
  ['ام', 0],
  ['ات', 1],
  ['اش', 2],
  ['م', 0],
  ['ت', 1],
  ['ش', 2],
  ['یم', 0],
  ['یت', 1],
  ['یش', 2],
  ['یمان', 3],
  ['یتان', 4],
  ['یشان', 5],
  ['مان', 3],
  ['مون', 3],
  ['تان', 4],
  ['تون', 4],
  ['شان', 5],
  ['شون', 5],
]
const plurals = ['هایی', 'های', 'ها', 'ات', '']
const numberWords = readWords(numbers, 'fa')

export const nameOf = (word: string): Pair | undefined => nameWords.get(word)

const isOther = (word: string) =>
  timeWords.has(word) || adjectiveWords.has(word) || adverbWords.has(word) || nameWords.has(word)

/** "کتاب‌هایم" are my books. */
export const nounOf = remembered(findNoun)

function findNoun(word: string): PersianNoun | undefined {
  const plain = { isPlural: false, isOne: false, isLinked: false }
  const exact = nounWords.get(word)
  if (exact) return { ...exact, ...plain }
  for (const plural of plurals) {
    // "مقاله‌ات" is your article: several of them are "مقالات".
    if (plural && word.endsWith(plural) && !/[هی]ات$/.test(word)) {
      const found = nounWords.get(word.slice(0, -plural.length))
      if (found) return { ...found, ...plain, isPlural: true, isLinked: plural === 'های' }
    }
  }
  // "مشتریان", "نویسندگان"
  const [, several, link = ''] = /^(.+?)[یگ]?ان(ی?)$/.exec(word) ?? []
  const somebody = several && (nounWords.get(several) ?? nounWords.get(`${several}ه`) ?? nounWords.get(`${several}ی`))
  if (somebody && isSomebody(somebody.en)) return { ...somebody, ...plain, isPlural: true, isLinked: link !== '' }
  for (const [ending, owner] of owners) {
    if (!word.endsWith(ending)) continue
    const stem = word.slice(0, -ending.length)
    const one = nounWords.get(stem)
    if (one) return { ...one, ...plain, owner }
    const many = /^(.+)ها(ی?)$/.exec(stem)?.[1]
    const found = many && nounWords.get(many)
    if (found) return { ...found, ...plain, isPlural: true, owner }
  }
  // "مهمونا", "کتابام"
  const [, many = '', whose = ''] = /^(.{3,}?)ا(م|ت|ش|مون|تون|شون)?$/.exec(word) ?? []
  const friends = isOther(word) ? undefined : nounWords.get(many)
  if (friends) return { ...friends, ...plain, isPlural: true, owner: owners.find(([ending]) => ending === whose)?.[1] }
  const [, stem, ending] = /^(.+?)(یی|ی)$/.exec(word) ?? []
  const found =
    stem && (nounWords.get(stem) ?? (ending === 'ی' && stem.endsWith('ها') ? undefined : nounWords.get(stem)))
  if (!found) {
    const [, before] = /^(.+ه)ا?ی$/.exec(word) ?? []
    const open = before && nounWords.get(before)
    return open ? { ...open, ...plain, isOne: word.endsWith('ای'), isLinked: !word.endsWith('ای') } : undefined
  }
  // "هوای سرد" is linked, "کتابی" is one.
  const isLinked = /[اوه]$/.test(stem) && ending === 'ی'
  // "نخی" tells what something is made of.
  if (!isLinked && adjectiveWords.has(word) && massNouns.test(found.en) && found.en !== 'work') return undefined
  return { ...found, ...plain, isOne: !isLinked, isLinked }
}

/** "پنج‌ساله", "۲۰ درصدی" */
const units: Record<string, string> = {
  ساله: 'year',
  ماهه: 'month',
  روزه: 'day',
  گرمی: 'gram',
  کیلویی: 'kilo',
  کیلوی: 'kilo',
  لیتری: 'liter',
  رقمی: 'digit',
  متری: 'meter',
  گیگابایتی: 'gigabyte',
  دقیقهای: 'minute',
}

export const adjectiveOf = remembered(findAdjective)

function findAdjective(word: string): (Pair & { isMost: boolean; isMore: boolean }) | undefined {
  const exact = adjectiveWords.get(word)
  if (exact) return { ...exact, isMost: /^(آخرین|اولین|نخستین)$/.test(word), isMore: false }
  const [, number = '', unit = ''] =
    /^(.+?)((?:سال|ماه|روز)ه|(?:درصد|گرم|کیلو|لیتر|متر|رقم|گیگابایت|دقیقها)ی)$/.exec(word) ?? []
  const count = /^\d+$/.test(number) ? number : numberWords.get(number)?.en
  if (count)
    return { fa: word, en: unit === 'درصدی' ? `${count}%` : `${count}-${units[unit]}`, isMost: false, isMore: false }
  const [, base = '', degree] = /^(.+?)(ترین|تر)$/.exec(word.replace(/^بهتر/, 'خوبتر')) ?? []
  const found = adjectiveWords.get(base)
  if (!found) return undefined
  return { fa: word, en: compared(found.en, degree === 'ترین'), isMost: degree === 'ترین', isMore: degree === 'تر' }
}

/** No word of ours: it may be a name. */
export const isUnknown = ({ plain }: Token): boolean =>
  /^\p{L}/u.test(plain) &&
  !timeWords.has(plain) &&
  !adverbWords.has(plain) &&
  !nounOf(plain) &&
  !adjectiveOf(plain) &&
  !nameOf(plain)
