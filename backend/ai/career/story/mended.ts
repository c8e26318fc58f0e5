import { namesTrade } from '../text/missed-work.ts'
import { isSaidToUs } from './own-words.ts'

const number = '(?:[\\d۰-۹]+(?:[.,][\\d۰-۹]+)?|یک|یه|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|یازده|دوازده|بیست|سی)'
const spell = `${number}(?: و (?:${number}|نیم))? (?:سال|ماه)`

/** What somebody says about another, or wants of us: «یه هتل پذیرش میخواد», «گفتن رزومه بفرست». */
const others =
  /(?<![\p{L}‌])(?:می ?‌?خواد|می ?‌?خوان|می ?‌?خوان?د|نیرو می ?‌?گیر\S+|جذب می ?‌?کن\S+|گفته|گفتن|خواسته|خواستن|آگهی \S+)(?![\p{L}‌])/u

const mends: [RegExp, string][] = [
  [/[«»"“”]/g, ''],
  // «۱۲ سال بیمارستان شریعتی ببخشید ۱۳ سال»
  [
    new RegExp(`${number} (سال|ماه)(?= )([^.\\n]*?),?،? (?:نه )?(?:ببخشید|یعنی|نه)،? (${number} \\1)(?!\\p{L})`, 'gu'),
    '$3$2',
  ],
  // «تو پاساژ علاءالدین نه ببخشید تو پاساژ مهستان»
  [/(?<![\p{L}‌])(تو|توی|در|از) (?:(?!تو |توی |در |از )[^.،\n]){2,40}? (?:نه،? )?ببخشید،? (?=\1 )/gu, ''],
]

/** «ملوان لنج بودم بوشهر. ماهیگیری. ۲۰ سال.»: the only years of the only job. */
function withYearsBeside(text: string): string {
  const alone = new RegExp(
    `[.،]\\s*(?:(?:جمعا|کلا|مجموعا|حدود) )*(${spell})(?: (?:کلا|جمعا))?(?=\\s*(?:[.\\n]|$))`,
    'u',
  )
  const [found = '', years] = alone.exec(text) ?? []
  const held = /(?:بودم|کار کردم|کار می ?‌?کردم|می ?‌?زدم|می ?‌?روندم)(?![\p{L}‌])[^.،\n]*/gu
  const [job, other] = text.slice(0, text.indexOf(found)).match(held) ?? []
  const isOnly = job && !other && !/ (?:بعد|قبل)/.test(job) && (text.match(new RegExp(spell, 'gu')) ?? []).length === 1
  return years && isOnly ? text.replace(found, '').replace(job, `${job} ${years}`) : text
}

interface Mended {
  story: string
  /** What no resume says: it waits. */
  aside: string[]
}

/** A story without what its writer took back, and without what isn't about their own work. */
export function mended(told: string): Mended {
  const text = withYearsBeside(mends.reduce((all, [pattern, other]) => all.replace(pattern, other), told))
  const aside: string[] = []
  const sentences = text.split(/(?<=[.!؟\n])(?![\d۰-۹])/)
  const own = sentences.map((sentence) => {
    const said = others.exec(sentence)
    if (said) {
      // «… بودم الان یه هتل پذیرش میخواد»: where they come into it.
      const before = sentence.slice(0, said.index)
      const now = before.search(/(?:^|[\s،])(?:الان|حالا|امسال|ولی) (?!.*(?:الان|حالا|امسال|ولی) )/)
      const from = now < 0 ? Math.max(0, before.search(/(?:^|[\s،])(?:یه|یک) (?!.*(?:یه|یک) )/)) : now
      aside.push(sentence.slice(from))
      return `${sentence.slice(0, from)}.`
    }
    const isOrder =
      sentences.length > 1 &&
      (/(?<!\p{L})ننویس(?:ید|ین)?(?!\p{L})|ببخشید/u.test(sentence.replace(/^\s*\S+ ?ببخشید/, '')) ||
        (isSaidToUs(sentence) && sentence.length < 90 && !namesTrade(sentence)))
    if (isOrder) aside.push(sentence)
    return isOrder ? '' : sentence
  })
  return {
    story: own.join(''),
    aside: aside.map((text) => text.replace(/[.!؟]?\s*$/, '').trim()).filter((text) => /\p{L}/u.test(text)),
  }
}
