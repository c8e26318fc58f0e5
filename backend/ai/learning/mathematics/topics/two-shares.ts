import { persianNumber } from '../amount-text.ts'
import { Telling } from '../word-problems/scenes/telling.ts'
import { stemOf } from '../word-problems/stories/nouns.ts'
import type { TopicAnswer } from './topic.ts'

const passed =
  'سن|پول|وزن|قد|حقوق|درآمد|قیمت|تعداد|که|و|از|به|با|هم|تا|دار\\p{L}*|است|هست|بود|سال|اگر|اگه|ولی|اما|هر|آن|این|یک|یه|رو|را'
const name = `(?!(?:${passed})(?!\\p{L}))(\\p{L}{2,})`
const own = '(?:(?:سن|پول|وزن|قد|حقوق|درآمد|قیمت|تعداد)(?: های)? )?'
const measure =
  '(?: (?:تا|عدد)(?= (?!بیش|کم|از)\\p{L}))?(?: ?(?:سال|سانتی ?متر|تا|عدد|کیلو|کیلوگرم|سانت|متر|تومان|تومن|ریال|کتاب|مداد|سیب|تیله|کارت|مهره|شکلات|گردو|سکه|دفتر|خودکار|بادکنک|توپ|مدال|عکس|برچسب|تمبر))?'
const more =
  '(بیش‌تر|بزرگ‌تر|بلند‌تر|سنگین‌تر|گران‌تر|گرون‌تر|مسن‌تر|کم‌تر|کوچک‌تر|کوچیک‌تر|کوتاه‌تر|سبک‌تر|ارزان‌تر|ارزون‌تر|جوان‌تر|جوون‌تر)'
/** «علی ۴ سال بزرگ‌تر از رضا», «علی از رضا ۴ سال بزرگ‌تر», «علی سه برابر رضا» */
const comparisons: [
  pattern: string,
  order: (found: string[]) => [one: string, size: string, way: string, other: string],
][] = [
  [`${name} #${measure} ${more}(?:\\p{L}*) از ${own}${name}`, ([a, size, way, b]) => [a!, size!, way!, b!]],
  [`${name} #${measure} از ${own}${name} ${more}`, ([a, size, b, way]) => [a!, size!, way!, b!]],
  [`${name} از ${own}${name} #${measure} ${more}`, ([a, b, size, way]) => [a!, size!, way!, b!]],
  [`${name} # برابر(?: ی)? ${own}${name}`, ([a, size, b]) => [a!, size!, 'برابر', b!]],
]
const together = '(?:مجموع|جمع|روی هم|با هم|باهم|جمعا|سر‌جمع|در کل)'
const difference = '(?:اختلاف|تفاوت|تفاضل)'

/** «پسرش», «رضاست» and «رضا» are one. */
const keyOf = (word: string) => stemOf(word.replace(/(?<=.{2})(?:ست|س)$/, ''))
const shown = (word: string) =>
  word
    .replace(/^(طول|عرض).*/, '$1')
    .replace(/(?<=.{2}ا)ست?$/, '')
    .replace(/^(پدر|مادر|مرد|زن)ی$/, '$1')

function cutInTwo(telling: Telling): string | undefined {
  telling.take('# (?:قسمت|تکه|بخش)')
  return telling.one('# ?(?:متری|متر|سانتی)')
}

/** Two amounts that are known by how they compare, and by their sum or their difference. */
export function twoShares(text: string): TopicAnswer | undefined {
  const plain = text
    .replace(/(?<=هر |آن |این |اون )2(?= |$)/g, '')
    .replace(/(?<=طول|عرض) آن(?= \d)/g, '')
    .replace(/(?<!\p{L})(من|(?:خواهر|برادر|داداش|پدر|مادر|بابا|مامان|پسر|دختر|دوست|همسر)[مش]?)ه(?!\p{L})/gu, '$1')
  // «طول مستطیلی ۲ برابر عرض»
  const telling = new Telling(/طول.*عرض/.test(plain) ? plain.replace(/ (?:1 )?مستطیل\p{L}*/gu, '') : plain)
  const found = comparisons.flatMap(([pattern, order]) => {
    const taken = telling.take(pattern)
    return taken ? [order(taken)] : []
  })
  // «مجموع سن من و برادرم …، من ۴ سال بزرگترم»
  const [, a = '', b = ''] = new RegExp(`${name} و ${name}`, 'u').exec(telling.text) ?? []
  const alone = found.length === 0 && a ? telling.take(`(${a}|${b}) #${measure} ${more}\\p{L}*(?! از)`) : undefined
  if (alone) found.push([alone[0]!, alone[1]!, alone[2]!, alone[0] === a ? b : a])
  const [[first, size, way, second] = ['', '', '', '']] = found
  // «طول ۴ متر بیشتر از عرض» of a rectangle: length and width are half of its round.
  const round =
    /طول/.test(`${first}${second}`) && /عرض/.test(`${first}${second}`) ? telling.one('محیط\\p{L}*~#') : undefined
  const sum = round
    ? String(Number(round) / 2)
    : (telling.one(`${together}~#`) ??
      telling.one(`#~${together}`) ??
      // «علی و حسن ۱۰۰ کارت دارند»
      telling.one(`(?:${first} و ${second}|${second} و ${first}) #`) ??
      // «طناب ۱۸ متری … یکی ۴ متر بلندتر از دیگری»
      (first === 'یکی' ? cutInTwo(telling) : undefined))
  const apart = telling.one(`${difference}~#`)
  const [by, whole] = [Number(size), Number(sum ?? apart)]
  const isTimes = way === 'برابر'
  const isKnown = found.length === 1 && Boolean(sum) !== Boolean(apart) && (isTimes ? by > 1 : sum !== undefined)
  if (
    !isKnown ||
    !telling.isDone ||
    keyOf(first) === keyOf(second) ||
    / (?:بعد|پیش|قبل|دیگر|دیگه)(?!\p{L})/u.test(text)
  )
    return undefined
  const small = isTimes ? whole / (sum ? by + 1 : by - 1) : (whole - by) / 2
  const large = isTimes ? small * by : small + by
  const isWhole = /تومان|تومن|ریال|کیلو/.test(text) ? Number.isInteger(small * 1000) : Number.isInteger(small)
  if (!(small > 0) || !isWhole) return undefined
  const isLess = /^(?:کم|کو|سب|ارز|جو)/.test(way)
  const shares: [string, number][] = [
    [shown(first), isLess ? small : large],
    [shown(second), isLess ? large : small],
  ]
  if (round && /مساحت/.test(text)) return areaOf(text, small, large, Number(round))
  const place = Math.max(...['چند', 'چقدر', 'هر کد', 'هر یک'].map((word) => text.lastIndexOf(word)))
  // Whoever is named after all amounts is asked about.
  const [told] = /^.*(?:\d|[.؛،;,?])/s.exec(text.slice(0, Math.max(0, place))) ?? ['']
  const question = place < 0 ? '' : text.slice(told.length)
  const asked = shares.filter(([who]) => question.split(/[\s.,،؛;?]+/).some((word) => keyOf(word) === keyOf(who)))
  const wanted = asked.length === 1 && !/هر ?(?:کد|یک|2|دو)|طول و عرض/.test(question) ? asked : shares
  const [, unit = /سن/.test(text) ? 'سال' : ''] = /\d ?(سال|تومان|تومن|کیلو|سانت|متر)/.exec(text) ?? []
  const amount = (value: number) =>
    `${persianNumber(value)}${unit && ` ${unit.replace('تومن', 'تومان').replace('سانت', 'سانتی‌متر')}`}`
  const smaller = shares.find(([, value]) => value === small)![0]
  const other = isTimes ? `${by}x` : `(x + ${by})`
  return {
    label: 'مسئلهٔ دو مقدار',
    question: text,
    answer: wanted.map(([who, value]) => `${who}: ${amount(value)}`).join('، '),
    values: wanted.map(([, value]) => value),
    steps: [
      {
        title: 'نوشتن معادله',
        text: `${smaller} را $x$ می‌نامیم؛ دیگری $${other}$ است: $${sum ? `x + ${other}` : `${other} - x`} = ${whole}$`,
        hint: 'مقدار کوچک‌تر را $x$ بنامید و دیگری را با آن بنویسید.',
      },
      { title: 'حل معادله', text: `$x = ${small}$`, hint: 'جمله‌های $x$ را جمع کنید و مجهول را تنها کنید.' },
      {
        title: 'مقدار دیگر',
        text: `$${isTimes ? `${by} \\times ${small}` : `${small} + ${by}`} = ${large}$`,
        hint: 'جواب را در عبارت مقدار دیگر بگذارید.',
      },
    ],
    method: 'جای‌گذاری دو جواب در مسئله',
    check: sum
      ? `${persianNumber(small)} + ${persianNumber(large)} همان ${persianNumber(whole)} است.`
      : `${persianNumber(large)} − ${persianNumber(small)} همان ${persianNumber(whole)} است.`,
  }
}

/** Where only the surface of such a rectangle is asked for. */
function areaOf(text: string, width: number, length: number, round: number): TopicAnswer {
  const [, unit] = /\d ?(سانت|متر)/.exec(text) ?? []
  const after = unit ? ` ${unit.replace('سانت', 'سانتی‌متر')} مربع` : ''
  return {
    label: 'مساحت مستطیل',
    question: text,
    answer: `${persianNumber(width * length)}${after}`,
    values: [width * length],
    steps: [
      {
        title: 'پیدا کردن طول و عرض',
        text: `طول و عرض با هم نصف محیط‌اند: $${round} \\div 2 = ${round / 2}$؛ پس طول $${length}$ و عرض $${width}$ است.`,
        hint: 'عرض را $x$ بنامید و طول را با آن بنویسید.',
      },
      { title: 'مساحت', text: `$${length} \\times ${width} = ${length * width}$`, hint: 'طول را در عرض ضرب کنید.' },
    ],
    method: 'محاسبهٔ دوبارهٔ محیط',
    check: `محیط با این طول و عرض ${persianNumber(round)} است.`,
  }
}
