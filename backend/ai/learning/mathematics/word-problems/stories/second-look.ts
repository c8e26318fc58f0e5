import { tokensOf } from './story-words.ts'

interface Told {
  formula: string
  unit?: string
}

const ask = '(?:چند|چقدر)'
const word = (words: string) => String.raw`(?<!\p{L})(?:${words})(?!\p{L})`
const together = word('روی ?هم(?: ?رفته)?|جمعا|مجموعا|کلا|در کل|سر ?جمع')

/** What a story says, and a sign that the calculation then has. */
const signs: [said: RegExp, sign: RegExp][] = [
  // Only who asks what was there at first multiplies the shares.
  [new RegExp(`${word('تقسیم|پخش|قسمت مساوی')}(?!.*${ask}.*(?:داشت|بود))`, 'u'), /[-:/]/],
  [new RegExp(`${ask}.*(?:مانده|مونده|می ?مان|می ?مون|بماند|بمونه|باقی|پس می ?گیر|پس بگیر)`, 'u'), /[-:/]/],
  [new RegExp(`${together}[^.\\d]*${ask}|${ask}[^.\\d]*${together}`, 'u'), /[+*]/],
  // A year has twelve of them.
  [/(?:ماهی|ماهانه|هر ماه)(?!\p{L}).*(?<![\d.])1 ?سال/u, /12/],
  [new RegExp(`${ask}[^.\\d]*${word('بیشتره?|کمتره?|بزرگ ?تره?|کوچک ?تره?|کوچیک ?تره?|بلندتره?')}`, 'u'), /-/],
  [new RegExp(`${word('هر')} (?!2|\\p{L}+ 1 )|(?<!\\d )${word('کیلویی|نفری|دانه ای|دونه ای')}`, 'u'), /[*:/]/],
]

const misleading = [
  // Between ten trees there are nine spaces, and who stands in a queue counts himself.
  'صف .*(?:جلو|پشت|عقب)',
  `${word('هر')} \\d+ متر .*(?:درخت|نهال|تیر|چراغ|پایه|پرچم|ستون)`,
  'با \\d+ برش|\\d بار .*(?:برید|ببر)',
  // In five years both are older.
  '\\d+ سال (?:بعد|پیش|قبل|دیگر|دیگه) .*(?:مجموع|روی هم|با هم)',
  // «هر بسته ۶ مداد دارد و ۳۰ هزار تومان است»
  `${word('هر')} \\p{L}+ \\d+ (?!توم)\\p{L}+ (?:دار[ده]ه? )?و \\d+ توم`,
  // «بین ۲ پسر و ۳ دختر» divides among five.
  'بین \\d+ \\p{L}+ و \\d+ \\p{L}+',
  // «۲ پیمانه و نیم» is neither two nor a half.
  '\\d \\p{L}+ و 1/2(?! آن)',
  // «پدر و ۲ پسرش» are three.
  '(?:و|با|همراه) \\d+ (?:تا |نفر )?(?:از )?(?:دوست|رفیق|هم ?کلاس|هم ?کار|برادر|داداش|خواهر|پسر|دختر|بچه|فرزند|نوه)\\p{L}* ?(?:ا|ها|های)?(?:م|ش|یش|یم|مون|مان|شون|شان)(?!\\p{L})',
  // «یکیش شکسته», «باکش نصفه است»
  '(?<!هر ?)یکی(?:ش|شون|شان|مون|مان)(?!\\p{L})|نصفه(?!\\p{L})',
  // A share that is paid first, and one that is known: «۲۰ درصد حقوقم می‌شود ۳ میلیون، حقوقم چقدر است؟»
  '% ?پیش ?(?:پرداخت|قسط)',
  '% (?:از )?(\\p{L}{3,}) [^\\d]*\\d+[^\\d]* \\1[^\\d]*(?:چند|چقد)',
  // Who gets a share of the sales adds nothing to them.
  '% (?:از )?فروش',
  // There and back is twice the way.
  'رفت و (?:برگشت|آمد)|برمی ?گرد',
  // «یک روز در میان»
  '(?:در|یک|1) ?می(?:ان|ون)(?!\\p{L})',
  'از اول (?:مانده|مونده)',
].map((pattern) => new RegExp(pattern, 'u'))

const timesOfDay = /(?<!\p{L})(?:صبح|ظهر|بعد ?از ?ظهر|عصر|شب|دیروز|امروز|دیشب|پارسال|امسال)(?!\p{L})/gu

/** «صبح ۱۲۰ و عصر ۸۰ کیلومتر رفت. عصر چند کیلومتر رفت؟» asks for one of them alone. */
function isOfOneTime(text: string): boolean {
  const [, story = '', question = ''] = /^(.*\d)(.*)$/s.exec(text) ?? []
  return (question.match(timesOfDay) ?? []).some((time) => story.includes(time))
}

/** «گروه‌های ۴ نفری», «هر گروه ۴ نفر»: whoever asks for the groups divides by their size. */
function isDividedBySize(text: string, formula: string): boolean {
  const [, group] = /چند (?:تا )?(\p{L}{2,})/u.exec(text) ?? []
  if (!group) return true
  // «۶ بستهٔ برچسب ۸ تایی» tells the size of the packs.
  const sizes = [
    `(?<!\\d \\p{L}+ )${word(group)}(?: ?های?)?(?: ی)? (\\d+) \\p{L}+ی(?!\\p{L})`,
    `${word('هر')} ${group} (\\d+) `,
  ]
  const size = sizes.map((size) => new RegExp(size, 'u').exec(text)?.[1]).find(Boolean)
  return !size || size === '1' || formula.includes(`:${size}`)
}

/** «چند کیلو» ends in kilos, «چند کتاب» in nothing that is measured. */
function isInAskedUnit(text: string, unit = ''): boolean {
  const [, asked] = /چند (\p{L}+(?: مربع| مکعب)?)/u.exec(text) ?? []
  const unitIn = (written: string) => tokensOf(written).find(({ kind }) => kind === 'unit')?.value
  const wanted = asked && unitIn(asked)
  return !wanted || !unit || unit.startsWith(wanted)
}

/** What isn't needed is only left out of a sum. */
function isComplete(text: string, formula: string): boolean {
  const used: readonly string[] = formula.match(/\d+(?:\.\d+)?/g) ?? []
  const numbers = text.match(/\d+(?:\.\d+)?/g) ?? []
  return /^[\d.]+(?:\+[\d.]+)+$/.test(formula) || numbers.every((one) => one === '1' || used.includes(one))
}

/** Reads the story once more, by its words alone: where they speak against the calculation, one of the two is wrong. */
export const isConfirmed = (text: string, { formula, unit }: Told): boolean =>
  !misleading.some((pattern) => pattern.test(text)) &&
  signs.every(([said, sign]) => !said.test(text) || sign.test(formula)) &&
  !isOfOneTime(text) &&
  isDividedBySize(text, formula) &&
  isInAskedUnit(text, unit) &&
  isComplete(text, formula)
