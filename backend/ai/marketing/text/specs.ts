import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { isDenied, isPriced, matterOf } from './facts.ts'
import { hasVerb, wordCount } from './request-pieces.ts'
import { withBorders } from './stretches.ts'

/** What a product has or is, as its seller typed it. */
export interface Spec {
  /** "جنس"; empty for a property that says all itself. */
  key: string
  value: string
}

export const listed = (items: readonly string[]) =>
  items.length < 2 ? items.join('') : `${items.slice(0, -1).join('، ')} و ${items.at(-1)}`

const keys = 'جنس|رنگ|سایز|قد|ابعاد|اندازه|وزن|طعم|گارانتی'
const oneAfterAnother = new RegExp(` (?=(?:${keys}) )`, 'u')
const namedKey = new RegExp(`^(${keys}) (?!:|دلخواه|به انتخاب|روغن|غیر|گیاهی|خوراکی|بدون|ضد)([^:]+)$`, 'u')
/** "رنگ: مشکی، عسلی": what follows belongs to it. */
const listKey = /^(?:رنگ|طعم|جنس|سایز|مدل|شامل|مناسب|کاربرد|مواد|ترکیب|محتویات)[^:]*:/

/** «مصرف: هر دو هفته یک بار، ۵ سی‌سی در یک لیتر آب» */
const howTo = /^(?:(?:طرز|روش|نحوهٔ?|دستور) |مصرف|نگهداری|شست)[^:،]*:/

/** "کشور: ایران، ترکیه" and nothing else in its line. */
const oneKey = /^[^:،]{1,25}:[^:]+$/

/** What stands side by side in a line; a value with commas is one, unless a sentence follows. */
function specsInLine(line: string): string[] {
  const found: string[] = []
  for (const piece of line.split(/[،,؛]|\.(?=\s|$)/).map((one) => one.trim())) {
    const last = found.at(-1) ?? ''
    const isValue = last.includes(':') && !piece.includes(':') && !hasVerb(piece) && !isDenied(last)
    // «جنس: برزنت، ضد آب، دو جیب»
    const isAnother = /^(?:جنس|رنگ|طعم)/.test(last) && /^(?:ضد|(?:بدون|با|دارای|قابل|مناسب|دو|سه|چهار) )/.test(piece)
    const isOneOfSeveral = listKey.test(last) || (oneKey.test(line) && !/[\d۰-۹]/.test(piece))
    if (isValue && (howTo.test(last) || (isOneOfSeveral && !isAnother && wordCount(piece) < 4))) {
      found[found.length - 1] = `${last}، ${piece}`
    } else found.push(piece)
  }
  return found
    .flatMap((piece) => (new RegExp(`^(?:${keys}) `, 'u').test(piece) ? piece.split(oneAfterAnother) : [piece]))
    .flatMap((piece) => piece.split(/(?<=[\d۰-۹]) (?=(?:طول|عرض|ارتفاع|عمق|قطر) [\d۰-۹])/u))
}

const figure = '(?:[\\d۰-۹]+(?:[./٫][\\d۰-۹]+)?|نیم|یک|دو|سه|چهار|پنج)'
/** «۴۰۰ گرم», «۱۸۰ در ۲۰۰»: a figure and its unit say what is measured. */
const measured: [string, RegExp][] = [
  ['وزن', new RegExp(`^${figure} (?:گرم|کیلو|کیلوگرم)$`, 'u')],
  ['حجم', new RegExp(`^${figure} (?:لیتر|سی‌?سی|میلی‌?لیتر)$`, 'u')],
  ['توان', new RegExp(`^${figure} وات$`, 'u')],
]

/** «کیسه: ندارد» is «بدون کیسه». */
function spelledOut(spec: string): string {
  const [, key = '', value = ''] = /^([^:]{1,30}):\s*(.+)$/u.exec(spec) ?? []
  if (/^(?:ندارد|نداره|خیر|نه)$/.test(value)) return `بدون ${key}`
  if (key === 'بدون') return `بدون ${value}`
  if (value === 'نیست') return `${key} نیست`
  if (/^(?:دارد|داره|بله)$/.test(value)) return `${key} دارد`
  const what = measured.find(([, pattern]) => pattern.test(spec))?.[0]
  if (what) return `${what}: ${spec}`
  if (isPriced(spec) && matterOf(spec) === 'price' && wordCount(spec) < 7)
    return `قیمت: ${spec.replace(/^قیمت:? /, '')}`
  const length = /^(طول|عرض|قطر|ارتفاع|عمق|حجم|ظرفیت|توان) ([\d۰-۹].*)$/u.exec(spec)
  if (length) return `${length[1]}: ${length[2]}`
  const isMeasure = /^(?:سایز|قد|ابعاد|اندازه|وزن) (?![\d۰-۹])/u.test(spec)
  return hasVerb(spec) || isMeasure || wordCount(spec) > 6 ? spec : spec.replace(namedKey, '$1: $2')
}

/** «تاریخ تولید رو جعبه» stands on it, «بو رو» is what is taken away: nobody can say which. */
const onOrObject = /(?<=\p{L} )رو (?=\p{L})/u
/** «برند کاله» */
const ofName = /^\s*(?:برند|مارک|مدل|شرکت|کارخانه|کارخونه|ساخت|محصول|طرح|تولیدی?) \S+(?: \S+)?\s*$/u

/** «نگین زیرکن», «دسته جداشو» and «گارانتی ۱۲ ماهه» only look like spoken sentences. */
function written(piece: string): string {
  if (onOrObject.test(piece) || ofName.test(piece)) return piece
  const next = inWrittenPersian(piece)
    .replace(/^(\s*)را (?=\p{L})/u, '$1روی ')
    .replace(/(?<=\p{L} )بشو(?=د|ند)/gu, 'شو')
    .replace(/(?<!\p{L})(قبل|بعد) (?=(?:مصرف|استفاده|شست\S*|\p{L}+(?: کر)?[دت]ن)(?!\p{L}))/gu, '$1 از ')
    .replace(/^(\s*)(?=جای (?:خنک|خشک|تاریک)(?: و \S+)? نگه)/u, '$1در ')
  return /^\s*تو \S+ی$/u.test(piece) ||
    /(?<!\p{L})را$| است (?:ن?می‌|است)/u.test(next) ||
    /زیرکن|نایلن|تفلن|(?:دو|یک) رو |^\s*ضد \S+$|(?<!\p{L})(?:[\d۰-۹]+|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|چند) \S+ه(?= |$)/u.test(
      piece,
    ) ||
    spokenWordsIn(next).length > 0
    ? piece
    : next
}

/** Typed as lines or in a row, with or without colons. */
export const readSpecs = (text: string): string[] =>
  text
    .split('\n')
    .map((line) => correctPersian(line.replace(/^[\s•▪*-]+/, '').trim()).output)
    .map((line) =>
      /[،,؛:]/.test(line) || wordCount(line) < 6 || (hasVerb(line) && wordCount(line) < 8) ? line : withBorders(line),
    )
    // «اسیدیته: …» and «جنس: دورس» are names, and say nothing "is".
    .map((line) => (/^[^:]{1,30}:/.test(line) ? line : line.replace(/[^،,؛.]+/g, written)))
    .flatMap(specsInLine)
    .filter(Boolean)
    .map(spelledOut)

export function readSpec(line: string): Spec {
  const [, key = '', value = line] = /^([^:：]{1,30})[:：]\s*(.+)$/u.exec(line.trim()) ?? []
  const text = value.trim().replace(/\.$/, '')
  // A sentence of its own stays one.
  if (hasVerb(text) || /^[\d۰-۹]/.test(key)) return { key: '', value: line.trim().replace(/\.$/, '') }
  return { key: key.trim(), value: key && !/ و /.test(text) ? text.replace(/، ([^،]+)$/, ' و $1') : text }
}

/** How a property reads within a sentence, and how customers ask for it. */
const properties: [RegExp, within: (value: string) => string, question: (name: string) => string][] = [
  [/^جنس/, (value) => `از جنس ${value}`, (name) => `جنس ${name} چیست؟`],
  [/^رنگ/, (value) => `در رنگ ${value}`, (name) => `${name} چه رنگی دارد؟`],
  [/^(?:ابعاد|اندازه)/, (value) => `در ابعاد ${value}`, (name) => `ابعاد ${name} چقدر است؟`],
  [/^سایز/, (value) => `در سایز ${value}`, (name) => `${name} در چه سایزهایی هست؟`],
  [/^وزن/, (value) => `به وزن ${value}`, (name) => `وزن ${name} چقدر است؟`],
  [/^(?:گارانتی|ضمانت)/, (value) => `با گارانتی ${value}`, (name) => `${name} چه گارانتی‌ای دارد؟`],
  [/^کاربرد/, (value) => `برای ${value.replace(/^برای /, '')}`, (name) => `${name} به چه کاری می‌آید؟`],
  [/^مناسب/, (value) => `برای ${value.replace(/^برای /, '')}`, (name) => `${name} برای چه مناسب است؟`],
  [/^(?:(?:گروه|رده|رنج|محدودهٔ?) سنی|سن)/, (value) => `مناسب سن ${value}`, (name) => `${name} برای چه سنی مناسب است؟`],
  [/^(?:مبدا|مبدأ|محصول)/, (value) => `محصول ${value}`, (name) => `${name} محصول کجاست؟`],
  [/^نگهداری/, (value) => `مناسب نگهداری ${value}`, (name) => `${name} را چطور نگه داریم؟`],
  [/^(?:کشور|ساخت)/, (value) => `ساخت ${value}`, (name) => `${name} ساخت کجاست؟`],
  [/^تحویل/, (value) => `با تحویل ${value}`, (name) => `${name} چه زمانی تحویل داده می‌شود؟`],
  [/^طعم/, (value) => `با طعم ${value}`, (name) => `${name} چه طعمی دارد؟`],
  [/^(?:عطر|رایحه)/, (value) => `با رایحهٔ ${value}`, (name) => `${name} چه رایحه‌ای دارد؟`],
]

/** Before what belongs to it: "حافظهٔ آن". */
const linked = (key: string) => key.replace(/ه$/, 'هٔ').replace(/([او])$/, '$1ی')

/** «جنس رویه» is no «جنس», and «وزن قابل تحمل» no «وزن». */
const restOfKey = /^(?:$|\u200c?(?:ها|بندی)|ٔ? (?:سازنده|تولید|موجود|کالا|محصول|برای|برای \S+|سن|در|با)$)/

export const propertyOf = ({ key }: Spec) =>
  properties.find(([name]) => {
    const [known] = name.exec(key) ?? []
    return known !== undefined && restOfKey.test(key.slice(known.length))
  })
/** «از جنس چرم» */
export const within = (spec: Spec) =>
  propertyOf(spec)?.[1](spec.value) ?? (spec.key ? `با ${linked(spec.key)} ${spec.value}` : spec.value)

/** The same property as a post or an ad says it. */
export const specAsFact = (line: string): string => within(readSpec(line)).replace(/^با /, '')

/** Of these one asks how much it is. */
const measures = /^(?:وزن|طول|عرض|ارتفاع|قطر|ضخامت|عمق|حجم|ظرفیت|توان|تحمل|سرعت|قیمت|مدت|مساحت|گنجایش|عمر|شارژدهی)/

/** How customers ask for it; of all else nobody can say how. */
export const questionAbout = (spec: Spec, name: string): string | undefined =>
  propertyOf(spec)?.[2](name) ?? (measures.test(spec.key) ? `${linked(spec.key)} ${name} چقدر است؟` : undefined)

/** A key that goes on in its value: «سازگار با», «هشدار هر …». */
const goesOn = / هر | (?:با|برای|از|در|به)$/
const ownKeys = wordSet(`
  جنس پارچه رویه زیره آستر رنگ سایز اندازه ابعاد قد طعم عطر رایحه مدل برند گارانتی ضمانت باتری حافظه صفحه پردازنده دوربین
  در دسته بدنه درب کشور محل مبدا مبدأ محصول سن ساخت طرح شکل مناسب ضد قابل شامل
`)
const doneWithIt = /^(?:محل$|چاپ|نگهداری|تحویل|ارسال|شست|مصرف|روش|نحوه|طرز|زمان|نوع (?:پوست|مو))/

/** What a thing has or measures; «نوع پوست آن چرب است» and «شستشوی آن ماشین است» are said of no goods. */
const isItsOwn = ({ key, value }: Spec) =>
  !doneWithIt.test(key) &&
  (/^[\d۰-۹]/.test(value) ||
    measures.test(key) ||
    ownKeys.has(/^\p{L}+/u.exec(key)?.[0] ?? '') ||
    /سنی$/.test(key) ||
    goesOn.test(key))

/** «مناسب: نوزاد» is said of the thing itself, «حجم» of its volume. */
const isPhrase = (key: string) => /^(?:مناسب|ضد|قابل|محصول$|ساخت$|شامل$|سن$)|سنی$/.test(key) || goesOn.test(key)

function saidOfIt({ key, value }: Spec): string {
  if (/^سن$|سنی$/.test(key)) return `مناسب سن ${value}`
  return isPhrase(key) ? `${key} ${value}` : `${linked(key)} آن ${value}`
}

/** "جنس آن چرم طبیعی و رنگ آن مشکی است. این کالا مناسب سفر است. شستشو: با آب سرد." */
export function propertiesText(specs: readonly Spec[]): string {
  const own = specs.filter(isItsOwn)
  const others = specs.filter((spec) => !isItsOwn(spec)).map(({ key, value }) => asSentence(`${key}: ${value}`))
  const is = (said: readonly Spec[], before = '') =>
    said.length > 0 ? [`${before}${listed(said.map(saidOfIt))} است.`] : []
  const phrases = own.filter(({ key }) => isPhrase(key))
  return [...is(own.filter(({ key }) => !isPhrase(key))), ...is(phrases, 'این کالا '), ...others].join(' ')
}
