import { adjectives } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { remembered } from '#backend/core/remembered.ts'
import { verbOf } from './asking-verbs.ts'
import { sameWords } from './same-words.ts'

/** Letters that sound the same are mixed up in long words: «غرمه», «صماور». */
const bySound = (word: string) =>
  word.length < 4
    ? word
    : word.replace(/[ذضظ]/g, 'ز').replace(/[ثص]/g, 'س').replaceAll('ط', 'ت').replaceAll('ح', 'ه').replaceAll('غ', 'ق')

/** A word as it is compared: without half-spaces, and as it sounds. */
export const asHeard = (word: string): string => bySound(plainText(word).replace(/[\s\u200c]/g, ''))

const meanings = new Map(
  sameWords
    .trim()
    .split('\n')
    .flatMap((line) => {
      const words = wordList(line).map(asHeard)
      return words.map((word) => [word, `=${words[0]}`] as const)
    }),
)

const endings =
  /(?<=.{3})(?:هایمان|هایتان|هایشان|هامون|هاتون|هاشون|هایم|هایت|هایش|هایی|های|ها|هام|هات|هاش|مان|تان|شان|مون|تون|شون|ام|ات|اش|ای|ا|م|ت|ش)?و?$/
const shortEndings = /(?<=.{3})(?:م|ت|ش|مه)$|(?<=.{2})و$|(?<=.{4}|[او])ی$|(?<=.{3}ی)ه$/

const heardAdjectives = new Set([...adjectives].map(asHeard))

/** They only look as if they had an ending: «فیلم» is no «فیل». */
const asWritten = new Set(
  wordList('محرم فیلم املت گوشت خانم مردم ماهیت مریم عروسی شیرینی زندگی کارت چیستان آرایش رای پلو سالم').map(asHeard),
)

/** All that a word may stand for: «گوشیم» is also «گوشی», «بسوزه» is «~سوخت». The first is the word itself. */
export const rootsOf = remembered(findRoots)

function findRoots(word: string): readonly string[] {
  const whole = asHeard(word)
  const verb = verbOf(word)
  const verbs = verb ? [verb] : []
  const meaning = meanings.get(whole) ?? (verb === '~پخت' ? meanings.get('پخت') : undefined)
  // «چاقو» is no «چاق و».
  if (meaning || asWritten.has(whole) || (/^.{3,}و$/.test(word) && isEntry(word)))
    return [whole, ...(meaning ? [meaning] : []), ...verbs]

  // «خانمه» is «خانم است», and no «خانه».
  if (asWritten.has(whole.replace(/ه$/, ''))) return [whole, ...rootsOf(whole.replace(/ه$/, ''))]
  // «سرده» is «سرد است» and «رکعته» «رکعت است», but «حافظه» is no «حافظ».
  const thing = /^(.{2,})ه$/.exec(word)?.[1] ?? ''
  const isThing = heardAdjectives.has(asHeard(thing)) || (!verb && isEntry(thing) && !isEntry(word))
  // «معدم» is «معده‌ام».
  const [, short = ''] = /^(.{2,})[متش]$/.exec(word) ?? []
  const isShort = !isEntry(word) && !isEntry(short) && isEntry(`${short}ه`)
  const written = [
    whole,
    whole.replace(endings, ''),
    ...(isShort ? [asHeard(`${short}ه`)] : []),
    whole.replace(shortEndings, ''),
    ...(isThing ? [asHeard(thing)] : []),
    // «گلدونم», «پسرونه», «حموم»
  ].flatMap((one) => [one, one.replace(/ون(?=ه?$)/, 'ان'), one.replace(/وم$/, 'ام')])
  const roots = [...new Set(written)].filter((one) => one === whole || one.length > 1)
  return [...new Set([...roots, ...roots.flatMap((one) => meanings.get(one) ?? []), ...verbs])]
}

/** «ته‌دیگ» is asked for as «ته دیگ» too; «می‌سوزد» and «بزرگ‌ترین» are one word. */
const partsOf = (word: string) =>
  word.replace(/\u200c(?=(?:تر|ترین|ها\S*|م|ت|ش|ی)(?:\u200c|$))/g, '').split(/(?<!^ن?می)\u200c+/)

const country = '(?:کشور|شهر|استان)'

/** What is written in another way, or says nothing, before the words are told apart. */
const rewritten: readonly (readonly [said: RegExp, read: string])[] = [
  [/(?<!\p{L})(?:(?:چه|چی) کاری?|یا (?:نه|نیست|خیر))(?!\p{L})/gu, ' '],
  [/[\s\u200c]+(?=ترین?(?!\p{L}))/gu, ''],
  [/(?<![\p{L}\u200c])(ن?می) (?=\p{L}{2})/gu, '$1\u200c'],
  [/(?<=لپ)[\s\u200c](?=تاپ)/gu, ''],
  [/(?<!\p{L})ای [آا]ی(?!\p{L})/gu, 'هوش مصنوعی'],
  [/(?<=راه)[\s\u200c]حل(?!\p{L})/gu, ''],
  [/(?<!\p{L})پی[\s\u200c]?دی[\s\u200c]?اف(?!\p{L})/gu, 'pdf'],
  [/(?<!\p{L})وی[\s\u200c]?پی[\s\u200c]?ان(?!\p{L})/gu, 'vpn'],
  [/(?<!\p{L})یو[\s\u200c]?اس[\s\u200c]?بی(?!\p{L})/gu, 'usb'],
  [/(?<=\d )سالم(?!\p{L})/gu, 'ساله'],
  [/(?<!\p{L})(?:چه|کدام|کدوم) (?:سالی?|تاریخی|موقعی?|زمانی?|وقتی?|فصلی?)(?!\p{L})/gu, 'کی'],
  // «بوستان رو کی نوشته»
  [/(?: را| رو)? (?:کی|چه کسی) (?:نوشته?|سروده?)(?: است)?(?=[؟?\s]*$)/gu, ' نویسنده'],
  // «کتاب گلستان برای کیه»
  [/ (?:برای|مال|از|اثر) (?:کیه?|چه کسی(?: است)?)(?=[؟?\s]*$)(?<=کتاب .+)/gu, ' نویسنده'],
  // «شیراز چی با خودم ببرم» doesn't ask about the town.
  [/(?<!\p{L})(?:چی|چیا|چه چیزهایی) (?:با خودم(?:ون)? )?(?:باید )?(?=(?:ببر|بردار)(?:م|یم)(?!\p{L}))/gu, 'وسایل '],
  // «سلام به روسی چی میشه» doesn't greet.
  [/(?<!\p{L})سلام (?=به (?:زبان )?\p{L}+(?: چی| چه|[؟?\s]*$))/gu, 'درود '],
  // «فتوسنتز رو برای کلاس هفتم توضیح بده»
  [/(?<!\p{L})(?:برای|واسه) (?:کلاس|پایه) \S+(?: (?:دبستان|ابتدایی|دبیرستان))?/gu, ' '],
  // «هوش مصنوعی چطور کار میکنه» doesn't ask for a job.
  [/(?<!\p{L})(?:چطوری?|چگونه|چجوری) کار (?:می[\s\u200c]?)?کن(?:ه|د|ن|ند)(?!\p{L})/gu, 'سازوکار'],
  // «سفر سه روزه به شیراز»
  [/(?<!\p{L})(?:یک|یه|دو|سه|چهار|پنج|چند|\d+) ?روزه(?!\p{L})/gu, ' '],
  // «بازی دو نفره»
  [/(?<=(?<!\p{L})(?:یک|تک|دو|سه|چهار|چند)) (?=نفره)/gu, ''],
  // «پسر ۱۴ ساله‌ام»
  [/(?<!\p{L})(پسر|دختر|بچه) (?:ی )?\d+ ساله[\s\u200c]?(?:ام|م)(?!\p{L})/gu, '$1م'],
  // «شماره تلفن آتش‌نشانی»
  [/(?<!\p{L})شمارهٔ? (?:ی )?(?=تلفن(?!\p{L}))/gu, ''],
  // «بلندترین کوه دنیا»
  [/ (?:جهان|دنیا)(?!\p{L})(?<=ترین \p{L}+ \p{L}+)/gu, ''],
  // «کدام شهر است», and «کشور ژاپن», but not «کدوم شهر خوبه»
  [/(?<!\p{L})(?:یعنی چی|یعنی چه|چیه)(?!\p{L})/gu, 'چیست'],
  [new RegExp(`(?:کدام|کدوم|چه) ${country}ی?(?= (?:است|هست)|یه|ه?[؟?\\s]*$)`, 'gu'), ''],
  [new RegExp(`(?<!(?:کدوم|کدام|چه|بهترین|یه|یک|\\p{L}+ترین) )(?<!\\p{L})${country} (?!ها)(?=\\p{L})`, 'gu'), ''],
  // «خونه مو بفروشم» speaks of no hair.
  [/(?<!(?:تو|توی|در) )(?<=(?<!\p{L})(?:خونه|خانه|گوشی|مغازه|بینی|شناسنامه|گواهینامه|حوصله|معده)) مو(?!\p{L})/gu, ''],
  // «ژله م نبست»
  [/(?<=\p{L}{2}[های]) (?=[متش](?!\p{L}))/gu, '\u200c'],
]

export function wordsIn(text: string): string[] {
  // plainText() writes «آش» like the ending «اش».
  const plain = plainText(text.replace(/(?<!\p{L})آش(?!\p{L})/gu, 'آاش'))
  const read = rewritten.reduce((written, [said, as]) => written.replace(said, as), plain)
  return (read.match(/[\p{L}\p{N}\u200c]+/gu) ?? []).flatMap(partsOf).filter(Boolean)
}

export const rootsIn = (text: string): Set<string> => new Set(wordsIn(text).flatMap(rootsOf))
