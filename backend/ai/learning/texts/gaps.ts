import { wordList } from '#backend/ai/hub/words/word-table.ts'
import { shuffled } from '#backend/ai/learning/quizzes/mixed.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import type { Passage } from './lines.ts'
import { type Phrase, phrasesIn } from './phrases.ts'

/** A sentence with a number, a name or a phrase left out. */
export interface Gap {
  text: string
  answer: string
  /** What could stand there as well. */
  others: string[]
  isNumber: boolean
  /** Something else might be true, too: only the text tells which one is meant. */
  isByText: boolean
  sentence: Passage
}

const gapSign = '……'

const share = /^\s*(?:درصد|٪|%)/
/** «بیش از ۳۰»: more than one number would be right. */
const loose = /(?:بیش از|بیشتر از|کمتر از|زیر|بالای|حداقل|دست‌کم|حداکثر|over|than|least|most|تا)\s*$/
/** «از ۷ کمتر» */
const looseAfter = /^ (?:\S+ )?(?:کمتر|بیشتر|کوچک‌تر|بزرگ‌تر|بالاتر|پایین‌تر|به بالا|به پایین)(?!\p{L})/u
/** «دیابت نوع ۲»: the number belongs to a name. */
const named = /(?:نوع|شماره|شمارهٔ|ماده|مادهٔ|درس|فصل|کلاس|پایه|پایهٔ|ویتامین|گروه) $/
const monthNames = 'فروردین اردیبهشت خرداد تیر مرداد شهریور مهر آبان آذر دی بهمن اسفند'

// The number of a name, such as "CO2", says nothing by itself; nor does a day without its month.
const numbers = new RegExp(
  `(?<![A-Za-z\\d۰-۹.,٫٬/:-])([\\d۰-۹]{1,7}(?:[٫.][\\d۰-۹]{1,2}|(?:٬[\\d۰-۹]{3})+)?)(?: تا ([\\d۰-۹]{1,4}))?(?![\\d۰-۹]*[.,٫٬/:-][\\d۰-۹])(?![A-Za-z\\d۰-۹)]| (?:${monthNames.replaceAll(' ', '|')})(?!\\p{L}))`,
  'gu',
)

/** All gaps that a sentence allows, the best first. `all` are the sentences of its text. */
export function gapsIn(sentence: Passage, phrases: readonly Phrase[]): Gap[] {
  return [...numberGaps(sentence), ...wordGaps(sentence), ...phraseGaps(sentence, phrases)]
}

function numberGaps(sentence: Passage): Gap[] {
  const { text } = sentence
  return [...text.matchAll(numbers)].flatMap((match) => {
    const [answer, written = '', end] = match
    const before = text.slice(0, match.index)
    const after = text.slice(match.index + answer.length)
    const value = amountOf(written)
    // The number must not stand a second time in the sentence.
    if (value < 2 || text.split(written).length > 2 || named.test(before)) return []
    const isYear = /(?<!\p{L})(?:سال|in) $/u.test(before) || (value >= 1000 && value < 2100 && value % 100 !== 0)
    const most = share.test(after) ? 100 : /ساعت $/.test(before) ? 24 : Number.POSITIVE_INFINITY
    const last = end && amountOf(end)
    const others = nearNumbers(value, isYear, most).map((other) =>
      last ? `${asIn(written, other)} تا ${asIn(end, other + last - value)}` : asIn(written, other),
    )
    const isByText = loose.test(before) || looseAfter.test(after)
    return [{ text: `${before}${gapSign}${after}`, answer, others, isNumber: !last, isByText, sentence }]
  })
}

const amountOf = (written: string) => Number(latinDigits(written).replace('٫', '.').replaceAll('٬', ''))

function asIn(written: string, value: number): string {
  const [, part = ''] = /[٫.](.+)$/.exec(written) ?? []
  const plain = part ? value.toFixed(part.length).replace('.', written.includes('٫') ? '٫' : '.') : String(value)
  const grouped = written.includes('٬') ? plain.replace(/\B(?=(?:\d{3})+$)/g, '٬') : plain
  return /\d/.test(written) ? grouped : persianDigits(grouped)
}

/** As round as the number itself, and on any side of it: its rank must not tell which one is right. */
function nearNumbers(value: number, isYear: boolean, most: number): number[] {
  const scale = 10 ** (String(value).split('.')[1]?.length ?? 0)
  const whole = Math.round(value * scale)
  const zeros = String(whole).length - String(whole).replace(/0+$/, '').length
  const unit = 10 ** Math.max(0, whole / 10 ** zeros < 10 ? zeros - 1 : zeros)
  const step = isYear ? 7 : Math.max(unit, Math.round(whole / 5 / unit) * unit)
  const near = [-3, -2, -1, 1, 2, 3]
    .map((count) => (whole + count * step) / scale)
    .filter((other) => other > 0 && other <= most)
  const start = Math.floor(Math.random() * Math.max(1, near.length - 2))
  return near.slice(start, start + 3)
}

/** Words of which any may stand in another's place. */
const kinds = [
  'دو سه چهار پنج شش هفت هشت نه ده',
  monthNames,
  'شنبه یکشنبه دوشنبه سه‌شنبه چهارشنبه پنجشنبه جمعه',
  'بهار تابستان پاییز زمستان',
  'شمال جنوب شرق غرب',
  'روز هفته ماه سال',
  'اول دوم سوم چهارم پنجم ششم هفتم هشتم نهم دهم یازدهم دوازدهم سیزدهم چهاردهم هجدهم نوزدهم بیستم',
  'تهران مشهد اصفهان شیراز تبریز اهواز کرمان همدان کرمانشاه رشت قزوین نیشابور کاشان اردبیل زنجان',
  'عراق ترکیه فرانسه آلمان انگلستان روسیه چین ژاپن هند مصر یونان ایتالیا اسپانیا آمریکا',
].map(wordList)

/** Where a word of its kind counts or names something; elsewhere «دو» and «اول» belong to what is told. */
const places: Record<string, RegExp> = {
  دو: /(?<!(?:^|\s)(?:با|از|در|به|هر|بین|میان|مجموع|جمع|درجهٔ?))\s$/,
  فروردین: /(?:[\d۰-۹]|اول|\S{2}م|ماه|روز) $/,
  روز: /(?:^|\s)هر $/,
  اول: /(?:قرن|سده|سدهٔ|روز) $/,
  شمال: /(?:در|به|از|سمت) $/,
}
const counted = /^ \S+(?: \S+){0,2} (?:دارد|دارند|داره|دارن|داشت|داشتند|است|هستند|طول کشید)$/

function wordGaps(sentence: Passage): Gap[] {
  const { text } = sentence
  return kinds.flatMap((kind) => {
    const found = [...text.matchAll(/[\p{L}\u200c]+/gu)].filter(([word]) => kind.includes(word))
    const [match] = found
    if (!match || found.length > 1) return []
    const [answer] = match
    const [before, after] = [text.slice(0, match.index), text.slice(match.index + answer.length)]
    const place = places[kind[0]!]
    if (place && !place.test(before)) return []
    if (kind[0] === 'دو' && (!counted.test(after) || / و /.test(after))) return []
    if (kind[0] === 'شمال' && /^ (?:شرق|غرب)/.test(after)) return []
    const at = kind.indexOf(answer)
    const near = kind.length > 8 && kind[0] !== 'تهران' ? kind.slice(Math.max(0, at - 3), at + 4) : kind
    const others = shuffled(near.filter((word) => word !== answer)).slice(0, 3)
    const isByText = ['تهران', 'عراق', 'شمال'].includes(kind[0]!)
    return [{ text: `${before}${gapSign}${after}`, answer, others, isNumber: false, isByText, sentence }]
  })
}

/** Its others are what the text says in the same place of other sentences. */
function phraseGaps(sentence: Passage, phrases: readonly Phrase[]): Gap[] {
  const { text } = sentence
  return phrasesIn(text).flatMap((phrase) => {
    const words = phrase.text.split(' ')
    const isOther = (other: Phrase) =>
      !text.includes(other.text) &&
      (phrase.role !== 'subject' || (other.role === 'subject' && other.isPlural === phrase.isPlural)) &&
      !other.text.split(' ').some((word) => word.length > 2 && (words.includes(word) || text.includes(word)))
    // Best are those that stand in the same place.
    const rank = ({ role }: Phrase) => (role === phrase.role ? 0 : role === 'subject' ? 2 : 1)
    const others: string[] = []
    for (const { text: other } of shuffled(phrases.filter(isOther)).sort((a, b) => rank(a) - rank(b))) {
      if (others.length < 3 && !others.some((one) => one.includes(other) || other.includes(one))) others.push(other)
    }
    if (others.length < 2 || text.split(phrase.text).length !== 2) return []
    const gap = text.replace(phrase.text, gapSign)
    return [{ text: gap, answer: phrase.text, others, isNumber: false, isByText: true, sentence }]
  })
}
