import { isAdjective, isNoun } from '../words/dictionary.ts'
import { everydayRank } from '../words/everyday-words.ts'
import { isVerb } from '../words/verbs.ts'
import type { Wording } from './reworded.ts'
import { signOf } from './sentence-borders.ts'

// Who speaks often leaves out «را». Where "I", "we" or "you" do something, and the clause begins with somebody's thing, that
// thing is what it is done to.

const stems =
  'داشت|دار|فرستاد|فرست|آورد|یاورد|آور|یاور|خرید|خر|فروخت|فروش|دید|بین|خواند|خوان|نوشت|نویس|شست|شوی|برد|بر|گذاشت|گذار|پوشید|پوش|خواست|خواه|شنید|گرفت|گیر|داد|ده|بست|بند|شناخت|شناس|پرداخت|پرداز|ریخت|ریز'
const does = new RegExp(`^(?:بر)?(?:ن?می‌|[بن])?(?:${stems})(?:ه‌ا)?(?:م|یم|ید)$`)
/** «عوض کردیم»: they do something with a word of their own before them. */
const makes = /^(?:ن?می‌|[بن])?(?:کرد|کن|زد|زن)(?:ه‌ا)?(?:م|یم|ید)$/

const ownedByNobody =
  /^(?:خود|برا|برای|دنبال|همراه|کنار|پیش|جلو|جلوی|پشت|رو|روی|زیر|بعد|قبل|مثل|جا|جای|طرف|سمت|سراغ|دست|حال|دل|یاد|سر|خبر|کمک|همه|کدام|تنها|بین)$/
const isOwned = (word: string, isMore: boolean): boolean => {
  const thing = word.replace(/(?<=ها)ی(?=[متش])/, '').replace(/‌?(?:ا?[مش]|ی?[متش]ان)$/, '')
  return (
    thing !== word &&
    !signOf(thing).startsWith('T') &&
    // «رنگ سفیدش»
    ((isNoun(thing.replace(/‌?ها$/, '')) && !isAdjective(thing)) || (isMore && isAdjective(thing))) &&
    !ownedByNobody.test(thing) &&
    everydayRank(word) === undefined &&
    !isNoun(word) &&
    !isAdjective(word) &&
    !isVerb(word)
  )
}
const leading = /^(?:من|ما|شما|لطفاً|امروز|دیروز|فردا|هنوز|متأسفانه|هم)$/
const isPart = (word: string) => (isNoun(word) || isAdjective(word)) && /^[naeHx]/.test(signOf(word))

/** Where the thing ends that the clause begins with. */
function endOfThing(words: readonly string[]): number {
  const from = words.findIndex((word) => !leading.test(word))
  if (/^(?:این|آن)$/.test(words[from] ?? ''))
    return isPart(words[from + 1] ?? '') && /^(?:دیگر|هم|قبول|دوست|لازم)$/.test(words[from + 2] ?? '') ? from + 1 : -1
  const end = words.findIndex((word, index) => index >= from && !isPart(word))
  return isOwned(words[end] ?? '', end > from) ? end : -1
}

/** «پاشنه‌اش هم عوض کردیم», «این مدل دیگر نداریم»; «کمکتان هم می‌کنم» is one verb. */
function withObject(clause: string): string {
  const words = clause.split(' ')
  if (words.length < 2) return clause
  const verb = words.at(-1)!
  const end = endOfThing(words)
  const between = words.slice(end + 1, -1).filter((word) => word !== 'هم')
  const isDone =
    does.test(verb.replace(/^بود/, words.at(-2)!.replace(/ه$/, ''))) || (makes.test(verb) && between.length > 0)
  // «کلاهم بخرید» may be "a hat, too".
  const isInDoubt = /م$/.test(words[end] ?? '') && /ید$/.test(verb)
  return end < 0 ||
    !isDone ||
    isInDoubt ||
    words.includes('را') ||
    between.some((word) => isVerb(word) || /^[\d۰-۹]/.test(word))
    ? clause
    : words.toSpliced(end + 1, 0, 'را').join(' ')
}

export const missingObjects: Wording[] = [
  [
    /(?<=^|[.،؛:!؟\n]\s*|(?<!\p{L})(?:ولی|اما|(?<!من )و|چون) )(?=\S)(?:(?! (?:ولی|اما|و|چون|که) )[\p{L}\p{N}‌ ])+(?=[.،؛:!؟\n]|$| (?:ولی|اما|و|چون) )/gmu,
    // «با بچه‌ها و مادرهایشان حرف بزنید»
    (clause, at, text) =>
      /(?<!\p{L})(?:با|از|به|برای|در) [^.،؛:!؟\n]* و $/u.test(text!.slice(0, Number(at))) ? clause : withObject(clause),
  ],
  // «فیلمی که گفتید دیدم»
  [
    /(?<=^|[.!؟\n]\s*|(?<!(?<!\p{L})(?:از|با|به|در|برای) )(?<!\p{L})آن )((?!کسی|جایی|وقتی|روزی|زمانی|هنگامی|طوری|موقعی)[\p{L}‌]+ی) (که (?:[\p{L}‌]+ ){0,3}?([\p{L}‌]+) (?:[\p{L}‌]+ )?([\p{L}‌]+))(?=\s*(?:[.،؛!؟\n]|$)| (?:ولی|و) )/gmu,
    (all, thing, told, said, done) =>
      isVerb(said!) &&
      !/^(?:بود|است)$/.test(said!) &&
      !/^ب/.test(done!) &&
      (does.test(done!) || makes.test(done!)) &&
      !/(?<!\p{L})(?:را|از|به|با)(?!\p{L})/u.test(told!)
        ? `${thing} را ${told}`
        : all,
  ],
]
