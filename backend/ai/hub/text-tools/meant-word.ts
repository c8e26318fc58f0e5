import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, isCommon, isUsual, withoutEnding } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { rareWordsThatSound, soundOf, wordsThatSound } from '../words/sounds.ts'
import { isVerb } from '../words/verbs.ts'
import { wordList, wordSet } from '../words/word-table.ts'
import { apart } from './joined-words.ts'
import { writtenWord } from './spoken-endings.ts'
import { spokenWords } from './spoken-words.ts'

const keyboard = wordList('ضصثقفغعهخحجچ شسیبلاتنمکگ ظطزرذدپو')
const letters = 'ابپتثجچحخدذرزژسشصضطظعغفقکگلمنوهی'

/** Foreign ones, whose sounds and letters are in other words too: «متلب» is no «مطلب». */
const foreign = wordSet('تبلت تبلتم پیلاتس متلب شاتر هیتر اتود الساقی اید العاده شماییم خاست خاستم خاستند خاسته خاستن')

/** «ببینمت» */
const object = /(?<=[میدن])(?:[تش]|[متش][او]ن)$/

const rankOf = (word: string) => everydayRank(word) ?? (isCommon(word) ? 5000 : undefined)
/** «خطم», but «سبت» is «ثبت» */
const isOwnedThing = (word: string) => /^[^ا].[مش]$/.test(word) && isNoun(word.slice(0, 2))
const isSaid = (word: string) => isUsual(word) || isVerb(word)
/** «دوروز» lacks a space, and no letter. */
const counted = /^(?:یک|دو|سه|چند)(?:شب|روز|ماه|سال|بار|نفر|هفته|ساعت|عدد|دقیقه|کیلو|متر)$/
const isKnown = (word: string) =>
  isWritten(word) || isWritten(word.replace(/ان$/, '')) || isSaid(word) || isVerb(word.replace(object, ''))

/** «کجاست», «مایلید», «بهترین», «بلدیم» */
const saysWhat = (word: string) => {
  const thing = word.replace(/(?<=[اوی])ست$|ی[مدن]$|ند$/, '')
  return thing !== word && (isNoun(thing) || isAdjective(thing) || everydayRank(thing) !== undefined)
}

/** «کلاسو», but «صلام» is no «صلایم» */
const isSpoken = (word: string) => {
  const written = writtenWord(word)
  const [first = ''] = written.split(' ')
  return written !== word && (first.length < 3 || isSaid(first))
}

/** The smaller, the more usual. */
const orderOf = (word: string) => rankOf(word) ?? (rankOf(withoutEnding(word)[0]) ?? 5000) + 1000

/** Of words that are alike the one that is far more usual than the others, or the only one. */
function mostUsual(words: Iterable<string>, weigh = orderOf): string | undefined {
  const [first, second] = [...new Set(words)]
    .map((word) => ({ word, weight: weigh(word) }))
    .sort((a, b) => a.weight - b.weight)
  return first && (!second || first.weight * 3 < second.weight) ? first.word : undefined
}

/** How many letters have to change. */
function distance(from: string, to: string): number {
  let row = Array.from({ length: to.length + 1 }, (_, at) => at)
  for (const [at, letter] of [...from].entries()) {
    const next = [at + 1]
    for (const [place, other] of [...to].entries())
      next.push(Math.min(next[place]! + 1, row[place + 1]! + 1, row[place]! + (letter === other ? 0 : 1)))
    row = next
  }
  return row[to.length]!
}

/** Nobody adds such signs by mistake: «آردن» is no «اردن». */
const marks = /[آأؤئ]/g
const keepsMarks = (word: string, other: string) => (word.match(marks) ?? []).every((mark) => other.includes(mark))

/** «معزرت» is «معذرت», and «محصولاطم» «محصولاتم». */
function soundingAlike(word: string, find = wordsThatSound): string | undefined {
  const alike = (part: string) => find(soundOf(part)).filter((other) => keepsMarks(part, other))
  const [stem, ending] = withoutEnding(word)
  const things =
    ending && stem.length > 3
      ? alike(stem)
          .filter((other) => !other.endsWith('ً'))
          .map((other) => other + ending)
      : []
  return mostUsual([...alike(word), ...things], (other) => {
    const plain = other.replace('ً', '')
    return (orderOf(other) + 50) * 5 ** (distance(word, plain) + Math.abs(word.length - plain.length))
  })
}

/** «ادم» may be made of «اد», of which hardly anybody knows; but «عیده» is «عید است», and «مردد» no «مرد». */
function usualForRare(word: string): string | undefined {
  const other = isSpoken(word) ? undefined : soundingAlike(word)
  return other?.length === word.length && (everydayRank(other) ?? Infinity) < 4500 ? other : undefined
}

/** A letter too few, in the wrong place or from the next key; the first one is mostly right. */
function* slipsMended(word: string): Generator<string> {
  for (let at = 1; at <= word.length; at++) {
    const [before, letter = '', after] = [word.slice(0, at), word[at], word.slice(at + 1)]
    for (const missing of letters) yield before + missing + letter + after
    if (!letter) continue
    yield before + after.slice(0, 1) + letter + after.slice(1)
    // «اوتوبوس»
    if (letter === 'و' && at < word.length - 2) yield before + after
    const row = keyboard.find((keys) => keys.includes(letter)) ?? ''
    const key = row.indexOf(letter)
    // Of short words too many differ by a letter.
    for (const other of word.length > 5 ? [row[key - 1], row[key + 1]] : []) if (other) yield before + other + after
  }
}

const isUnknown = (word: string) => !isKnown(word) && !isSpoken(word) && !saysWhat(word) && !apart(word)

/** A word that isn't known, as the one that sounds the same: «تعتیل» is «تعطیل», «اهمییت» «اهمیت». */
export function meantWord(word: string): string | undefined {
  if (word.length < 3 || givenNames.has(word) || foreign.has(word) || isSaid(word) || isOwnedThing(word))
    return undefined
  // «اقای», «اقایون»
  const withMadde = word.replace(/^ا/, 'آ')
  if (withMadde !== word && !isSpoken(word) && (isSaid(withMadde) || spokenWords.has(withMadde))) return withMadde
  const thing = word.slice(0, -1)
  // «عیده» is «عید است».
  if (/[هومتشنای]$/.test(word) && (everydayRank(thing) !== undefined || (isCommon(thing) && /[همش]$/.test(word))))
    return undefined
  if (!isUnknown(word)) return usualForRare(word)
  // «قشنگع»
  if (word.endsWith('ع') && (isWritten(`${thing}ه`) || writtenWord(`${thing}ه`) !== `${thing}ه`)) return `${thing}ه`
  const sure = soundingAlike(word)
  if (sure) return sure
  // «تعتیله» is «تعطیله», and «لغوه» «لغو است»; but nothing is «مثله».
  const written = word.endsWith('ه') && meantWord(thing)
  return written && (written.length > 3 || isAdjective(written)) ? `${written}ه` : undefined
}

/** «کارمد» is «کارمند», but «تریاژ» may be a word that only some people know: a guess. */
export function withoutSlip(word: string): string | undefined {
  if (word.length < 3 || givenNames.has(word) || foreign.has(word)) return undefined
  if (!isUnknown(word) || counted.test(word) || (word.endsWith('ه') && isWritten(word.slice(0, -1)))) return undefined
  const [stem, ending] = withoutEnding(word)
  // «استحقاغی»: no everyday word, but the only one that sounds so.
  const rare = word.length > 3 && !word.endsWith('ست') ? soundingAlike(word, rareWordsThatSound) : undefined
  if (rare?.length === word.length) return rare
  return withMendedSlip(word) ?? (ending ? withMendedSlip(stem, ending) : undefined)
}

function withMendedSlip(word: string, ending = ''): string | undefined {
  if (word.length < 5) return undefined
  const others = [...slipsMended(word)].filter((other) => everydayRank(other) !== undefined)
  return mostUsual(others.map((other) => other + (ending && other.endsWith('ه') ? '‌' : '') + ending))
}
