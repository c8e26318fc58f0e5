import { isNoun } from '../words/dictionary.ts'
import { everydayRank } from '../words/everyday-words.ts'
import { readWords } from '../words/read-words.ts'
import { isPastStem, isVerb, joined } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'

/** «بهش», «باهاشون» */
const withPreposition = /^(?:به|از|با|باها|برا|روی?|توی?|پیش|دنبال|کنار|جلوی?|بدون)‌?(?:ش|شون|شان|اش)$/
const ownedBy = /^(.{2,}?)‌?(?:[ای]?ش|شون|شان)$/
/** «درستش», «آخرش», «همه‌شون»: nobody's. */
const nobodys = /^(?:اخر|اول|اصل|راست|درست|بیشتر|همه|خود|کل|بعد|کاش)/

/** «شوهرش», «بردمش»: of somebody or something that was named before. */
function isOfOther(word: string): boolean {
  if (withPreposition.test(word)) return true
  const [, thing = ''] = ownedBy.exec(word) ?? []
  if (!thing || nobodys.test(word)) return false
  if (/‌ا?ش(?:ون|ان)?$/.test(word)) return true
  return (
    everydayRank(word) === undefined &&
    !isNoun(word) &&
    [
      isNoun(thing),
      isNoun(`${thing}ی`),
      isVerb(thing),
      isPastStem(thing.replace(/ی?م$/, '')),
      everydayRank(thing) !== undefined,
    ].some(Boolean)
  )
}

/** Says when, how much and how, and not of whom. */
const besides = wordSet(`
یه یک کم کمی دیروز امروز فردا دیشب امشب پریروز صبح ظهر عصر شب روز هفته ماه سال پارسال امسال بعد قبل اول اخر اخرش اولش هنوز دیگه دیگر دوباره بازم باز هم فقط خیلی
بالاخره سرانجام تازه تا از به با در تو توی و که ولی اما چند بار دفعه هر این ان اون بیشتر کمتر
`)

/** «یه کم اومد پایین»: who? */
function hasNobody(words: readonly string[]): boolean {
  const verb = words.findIndex(isVerb)
  if (verb < 0 || !words.slice(0, verb).every((word) => besides.has(word))) return false
  const word = joined(words[verb]!)
  return !/(?:م|یم|ید|ین|ی)$/.test(word) && !/^(?:باید|نباید|بود|هست|است|میشه|می‌شه)$/.test(word)
}

/** «استعفا دادم»: what somebody did follows from what was before. */
const isMyDeed = (word: string) => {
  const [, stem = ''] = /^(?:ن?می)?(.+?)ی?م$/.exec(joined(word)) ?? []
  return stem !== 'بود' && isPastStem(stem) && isVerb(word)
}

/** «زعفران تقلبی معمولاً رنگش …», but «مشاور با مادرش …» */
const hasOwner = (before: readonly { text: string; clause: number }[], clause: number) =>
  before.some((word) => word.clause === clause && isNoun(word.text) && !besides.has(word.text)) &&
  !before.some((word) => word.clause === clause && isVerb(word.text)) &&
  !besides.has(before.at(-1)!.text)

/** «آن» without its thing, «پرطرفدارترینِ آن‌ها»; but «نور بد است، پس آن را …» names it before. */
const pronoun = /^(?:او|وی|ایشان|ان|(?:ان|این|اون)‌?(?:ها|ا)(?:ست|یی)?)$/

/** Whether a sentence can't be understood without the one before it. */
export function refersBack(sentence: string): boolean {
  const { list } = readWords(sentence)
  const words = list.map(({ text }) => text)
  return (
    hasNobody(words) ||
    words.some(
      (word, at) =>
        isMyDeed(word) ||
        (pronoun.test(word) && !(word === 'ان' && isNoun(words[at + 1] ?? '')) && !words.slice(0, at).some(isVerb)) ||
        (isOfOther(word) && !hasOwner(list.slice(0, at), list[at]!.clause)),
    )
  )
}
