import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, withoutEnding } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { isVerb } from '../words/verbs.ts'
import { wordList, wordSet } from '../words/word-table.ts'
import { apart } from './joined-words.ts'
import { writtenWord } from './spoken-endings.ts'

/** Letters that sound the same. */
const alike = wordList('زذضظ سصث تط هح قغ عئ')

const keyboard = wordList('ضصثقفغعهخحجچ شسیبلاتنمکگ ظطزرذدپو')
const letters = 'ابپتثجچحخدذرزژسشصضطظعغفقکگلمنوهی'

/** Foreign ones, whose sounds and letters are in other words too: «متلب» is no «مطلب». */
const foreign = wordSet('تبلت تبلتم پیلاتس متلب شاتر هیتر اتود الساقی اید العاده شماییم خاست خاستم خاستند خاسته خاستن')

/** «ببینمت» */
const object = /(?<=[میدن])(?:[تش]|[متش][او]ن)$/

const rankOf = (word: string) => everydayRank(word) ?? everydayRank(withoutEnding(word)[0])
const isUsual = (word: string) => rankOf(word) !== undefined || isVerb(word)
const isKnown = (word: string) =>
  isWritten(word) || isWritten(word.replace(/ان$/, '')) || isUsual(word) || isVerb(word.replace(object, ''))

/** «کجاست», «مایلید», «بهترین», «بلدیم» */
const saysWhat = (word: string) => {
  const thing = word.replace(/(?<=[اوی])ست$|ی[مدن]$|ند$/, '')
  return thing !== word && (isNoun(thing) || isAdjective(thing) || everydayRank(thing) !== undefined)
}

/** «کلاسو», but «صلام» is no «صلایم» */
const isSpoken = (word: string) => {
  const written = writtenWord(word)
  const [first = ''] = written.split(' ')
  return written !== word && (first.length < 3 || isUsual(first))
}

/** «معزرت» may be «معذرت», «معضرت» and «معظرت». */
function* soundingAlike(word: string): Generator<string> {
  let spellings = ['']
  for (const letter of word) {
    const others = alike.find((same) => same.includes(letter)) ?? letter
    spellings = spellings.flatMap((start) => [...others].map((other) => start + other))
    if (spellings.length > 256) return
  }
  for (const spelling of spellings) {
    yield spelling
    if (spelling.startsWith('ا')) yield `آ${spelling.slice(1)}`
    // «عصلا», «اوضا»
    if (/^ع.*[^ه]$/.test(spelling)) yield* [`ا${spelling.slice(1)}`, `ا${spelling.slice(1, -1)}اً`]
    if (/[او]$/.test(spelling)) yield `${spelling}ع`
    // «خاهر», «خاستگاری»
    if (spelling.includes('خا')) yield spelling.replace('خا', 'خوا')
    // «شخسا»
    if (/[ان]$/.test(spelling)) yield `${spelling.slice(0, -1)}اً`
    // «شمبه»
    if (spelling.includes('مب')) yield spelling.replace('مب', 'نب')
  }
}

/** «اهمییت», but «دادگاهه» is «دادگاه است». */
function* withoutDoubled(word: string): Generator<string> {
  const end = word.endsWith('هه') ? word.length - 1 : word.length
  for (let at = 1; at < end; at++) if (word[at] === word[at - 1]) yield word.slice(0, at) + word.slice(at + 1)
}

/** A letter too few, in the wrong place or from the next key; the first one is mostly right. */
function* slipsMended(word: string): Generator<string> {
  for (let at = 1; at <= word.length; at++) {
    const [before, letter = '', after] = [word.slice(0, at), word[at], word.slice(at + 1)]
    for (const missing of letters) yield before + missing + letter + after
    if (!letter) continue
    yield before + after.slice(0, 1) + letter + after.slice(1)
    const row = keyboard.find((keys) => keys.includes(letter)) ?? ''
    const key = row.indexOf(letter)
    // Of short words too many differ by a letter.
    for (const other of word.length > 5 ? [row[key - 1], row[key + 1]] : []) if (other) yield before + other + after
  }
}

/** The only usual one among spellings, or one that is far more usual than the others. */
function mostUsual(spellings: Iterable<string>): string | undefined {
  const [first, second] = [...new Set(spellings)]
    .filter((word) => isKnown(word) && isUsual(word))
    .map((word) => ({ word, rank: everydayRank(word) ?? (rankOf(word) ?? 0) + 1000 }))
    .sort((a, b) => a.rank - b.rank)
  return first && (!second || first.rank * 3 < second.rank) ? first.word : undefined
}

/** «صفارش» may be made of «صفار», of which hardly anybody knows, and «قضا» is a word. */
const usualForRare = (word: string) =>
  word.length > 3 && !isUsual(word)
    ? mostUsual([...soundingAlike(word), word.replace('یی', 'ی')].filter((other) => everydayRank(other) !== undefined))
    : undefined

const isUnknown = (word: string) =>
  word.length > 2 &&
  !givenNames.has(word) &&
  !foreign.has(word) &&
  !isKnown(word) &&
  !isSpoken(word) &&
  !saysWhat(word) &&
  !apart(word)

/** A word that isn't known, as the one that sounds the same: «تعتیل» is «تعطیل», «اهمییت» «اهمیت». */
export function meantWord(word: string): string | undefined {
  if (isWritten(word)) return foreign.has(word) || givenNames.has(word) ? undefined : usualForRare(word)
  if (!isUnknown(word)) return undefined
  const sure = mostUsual(soundingAlike(word)) ?? mostUsual(withoutDoubled(word))
  if (sure) return sure
  const thing = word.slice(0, -1)
  // «قشنگع»
  if (word.endsWith('ع') && (isWritten(`${thing}ه`) || writtenWord(`${thing}ه`) !== `${thing}ه`)) return `${thing}ه`
  // «تعتیله» is «تعطیله», and «لغوه» «لغو است»; but nothing is «مثله».
  const written = word.endsWith('ه') && meantWord(thing)
  return written && (written.length > 3 || isAdjective(written)) ? `${written}ه` : undefined
}

/** «کارمد» is «کارمند», but «تریاژ» may be a word that only some people know: a guess. */
export function withoutSlip(word: string): string | undefined {
  if (!isUnknown(word) || (word.endsWith('ه') && isWritten(word.slice(0, -1)))) return undefined
  const [stem, ending] = withoutEnding(word)
  return withMendedSlip(word) ?? (ending ? withMendedSlip(stem, ending) : undefined)
}

function withMendedSlip(word: string, ending = ''): string | undefined {
  if (word.length < 5) return undefined
  const others = [...slipsMended(word)].filter((other) => everydayRank(other) !== undefined)
  return mostUsual(others.map((other) => other + (ending && other.endsWith('ه') ? '‌' : '') + ending))
}
