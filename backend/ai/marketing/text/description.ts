import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { withoutClaims } from './claims.ts'
import { isDenied } from './facts.ts'
import { inKnownEnglish } from './in-known-english.ts'
import { hasVerb, wordCount } from './request-pieces.ts'

/** What is known of a product: never more than the user, or the shop, has said. */
export interface ProductFacts {
  name: string
  brand?: string
  /** Who sells it. */
  business?: string
  /** Lines such as "جنس: چرم طبیعی", or just "ضدآب". */
  specs: readonly string[]
  audience?: string
  /** Reasons to buy it, in the seller's words. */
  notes: readonly string[]
  directions: readonly string[]
  /** What the shop's page says so far. */
  existing?: string
  focusKeyword?: string
}

export interface DescriptionBrief {
  facts: ProductFacts
  mode: 'simple' | 'complete' | 'persuasive'
  tone: 'friendly' | 'formal'
  language: 'fa' | 'en'
  /** The sections to write. */
  sections: readonly string[]
  attempt: number
}

interface Question {
  q: string
  a: string
}
export type SectionValue = string | string[] | Question[]

interface Spec {
  /** "جنس"; empty for a property that says all itself. */
  key: string
  value: string
}

const listed = (items: readonly string[]) =>
  items.length < 2 ? items.join('') : `${items.slice(0, -1).join('، ')} و ${items.at(-1)}`

const keys = 'جنس|رنگ|سایز|قد|ابعاد|اندازه|وزن|طعم|گارانتی'
const oneAfterAnother = new RegExp(` (?=(?:${keys}) )`, 'u')
const namedKey = new RegExp(`^(${keys}) (?!:|روغن)([^:]+)$`, 'u')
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
    const isOneOfSeveral = listKey.test(last) || (oneKey.test(line) && !/[\d۰-۹]/.test(piece))
    if (isValue && (howTo.test(last) || (isOneOfSeveral && wordCount(piece) < 4))) {
      found[found.length - 1] = `${last}، ${piece}`
    } else found.push(piece)
  }
  return found.flatMap((piece) =>
    new RegExp(`^(?:${keys}) `, 'u').test(piece) ? piece.split(oneAfterAnother) : [piece],
  )
}

/** «کیسه: ندارد» is «بدون کیسه». */
function spelledOut(spec: string): string {
  const [, key = '', value = ''] = /^([^:]{1,30}):\s*(.+)$/u.exec(spec) ?? []
  if (/^(?:ندارد|نداره|خیر|نه)$/.test(value)) return `بدون ${key}`
  if (key === 'بدون') return `بدون ${value}`
  if (/^(?:دارد|داره|بله)$/.test(value)) return `${key} دارد`
  const isMeasure = /^(?:سایز|قد|ابعاد|اندازه|وزن) (?![\d۰-۹])/u.test(spec)
  return hasVerb(spec) || isMeasure || wordCount(spec) > 6 ? spec : spec.replace(namedKey, '$1: $2')
}

/** Typed as lines or in a row, with or without colons. */
export const readSpecs = (text: string): string[] =>
  text
    .split('\n')
    .map((line) => correctPersian(line.replace(/^[\s•▪*-]+/, '').trim()).output)
    // «اسیدیته: …» and «جنس: دورس» are names, and say nothing "is".
    .map((line) => (/^[^:]{1,30}:/.test(line) ? line : inWrittenPersian(line)))
    .flatMap(specsInLine)
    .filter(Boolean)
    .map(spelledOut)

function readSpec(line: string): Spec {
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

const propertyOf = ({ key }: Spec) =>
  properties.find(([name]) => {
    const [known] = name.exec(key) ?? []
    return known !== undefined && restOfKey.test(key.slice(known.length))
  })
const within = (spec: Spec) =>
  propertyOf(spec)?.[1](spec.value) ?? (spec.key ? `با ${linked(spec.key)} ${spec.value}` : spec.value)

/** The same property as a post or an ad says it. */
export const specAsFact = (line: string): string => within(readSpec(line)).replace(/^با /, '')

/** What a thing has or measures; «نوع پوست آن چرب است» and «شستشوی آن ماشین است» are said of no goods. */
const isItsOwn = ({ key, value }: Spec) =>
  !/^(?:نگهداری|تحویل|ارسال|شست|مصرف|روش|نحوه|طرز|زمان|نوع (?:پوست|مو))/.test(key) &&
  (/^[\d۰-۹]/.test(value) || measures.test(key) || ownKey.test(key))
const ownKey =
  /^(?:جنس|پارچه|رویه|زیره|آستر|رنگ|سایز|اندازه|ابعاد|قد|طعم|عطر|رایحه|مدل|برند|گارانتی|ضمانت|باتری|حافظه|صفحه|پردازنده|دوربین|در|دسته|بدنه|درب|کشور|محل|مبد[اأ]|محصول|سن|ساخت|طرح|شکل|مناسب|ضد|قابل|شامل)(?![\p{L}])|سنی$| هر | (?:با|برای|از|در|به)$/u

/** "جنس آن چرم طبیعی، رنگ آن مشکی و مناسب سفر است. شستشو: با آب سرد." */
const propertiesText = (specs: readonly Spec[]) =>
  [
    propertiesSentence(specs.filter(isItsOwn)),
    ...specs.filter((spec) => !isItsOwn(spec)).map(({ key, value }) => asSentence(`${key}: ${value}`)),
  ]
    .filter(Boolean)
    .join(' ')

const propertiesSentence = (specs: readonly Spec[]) =>
  specs.length > 0 &&
  `${listed(
    specs.map(({ key, value }) => {
      if (/^سن$|سنی$/.test(key)) return `مناسب سن ${value}`
      return /^(?:مناسب|ضد|قابل|محصول$|شامل$)| هر | (?:با|برای|از|در|به)$/.test(key)
        ? `${key} ${value}`
        : `${linked(key)} آن ${value}`
    }),
  )} است.`

/** As many pieces as there is room for: search results cut the rest off. */
function joinWithin(pieces: readonly (string | false | undefined)[], limit: number, separator: string): string {
  let text = ''
  for (const piece of pieces) {
    const next = text && piece ? `${text}${separator}${piece}` : text || piece || ''
    if ([...next].length <= limit) text = next
  }
  return text
}

export const searchLimits = { seo_title: 60, meta_description: 155 }

/** Of all else nobody can say how customers ask. */
const measures = /^(?:وزن|طول|عرض|ارتفاع|قطر|ضخامت|عمق|حجم|ظرفیت|توان|تحمل|سرعت|قیمت|مدت|مساحت|گنجایش|عمر|شارژدهی)/

function questionsAbout({ name, audience, business }: ProductFacts, specs: readonly Spec[]): Question[] {
  const fromSpecs = specs.flatMap((spec, index) => {
    if (!spec.key || specs.findIndex(({ key }) => key === spec.key) < index) return []
    const asked = propertyOf(spec)?.[2](name) ?? (measures.test(spec.key) && `${linked(spec.key)} ${name} چقدر است؟`)
    return asked ? [{ q: asked, a: asSentence(spec.value) }] : []
  })
  return [
    ...fromSpecs,
    ...(audience ? [{ q: `${name} برای چه کسانی مناسب است؟`, a: asSentence(audience) }] : []),
    ...(fromSpecs.length < 2
      ? [
          {
            q: 'چطور پیش از خرید سؤال بپرسم؟',
            a: business ? `به پشتیبانی ${business} پیام بدهید.` : 'به پشتیبانی فروشگاه پیام بدهید.',
          },
        ]
      : []),
  ]
}

const cautions: [RegExp, string][] = [
  [/^(?:ابعاد|اندازه|سایز)/, 'پیش از سفارش، اندازه‌ها را با آنچه لازم دارید مقایسه کنید.'],
  [/^رنگ/, 'رنگ‌ها ممکن است در نمایشگر شما کمی متفاوت دیده شوند.'],
  [/^ریجن/, 'پیش از خرید، مطمئن شوید ریجن با کشور حساب شما یکی است.'],
]

/** Known properties make a sentence; others stand behind the name as they were written. */
function shortDescription(title: string, named: readonly Spec[], others: readonly string[]): string {
  if (named.length > 0 && named.slice(0, 3).every(propertyOf)) {
    const aside = named.length < 3 && others[0]
    return asSentence([`${title} ${listed(named.slice(0, 3).map(within))}`, aside].filter(Boolean).join('؛ '))
  }
  const first = [...named.map(({ key, value }) => `${key} ${value}`), ...others].slice(0, 3)
  return asSentence([title, first.join('، ')].filter(Boolean).join(': '))
}

/** Names side by side, sentences one after another. */
function told(pieces: readonly string[], heading: string): string {
  const names = pieces.filter((piece) => !hasVerb(piece))
  const sentences = pieces.filter(hasVerb).map(asSentence)
  return [names.length > 0 && `${heading}: ${names.join('، ')}.`, ...sentences].filter(Boolean).join(' ')
}

type Sections = Record<string, () => SectionValue>

function persianSections({ facts, mode, tone, attempt }: DescriptionBrief): Sections {
  const { name, brand, business, audience, notes, directions, existing, focusKeyword } = facts
  const specs = facts.specs.map(readSpec)
  const title = brand && !name.includes(brand) ? `${name} ${brand}` : name
  const named = specs.filter(({ key }) => key !== '')
  const plainOnes = specs.flatMap(({ key, value }) => (key ? [] : [value]))
  const short = shortDescription(title, named, plainOnes)
  const invitation =
    tone === 'formal' ? 'برای اطلاعات بیشتر، با پشتیبانی در تماس باشید.' : 'سؤالی دارید؟ پیش از خرید بپرسید.'
  const opening = [
    `با ${title} بیشتر آشنا شوید.`,
    `اگر دنبال ${title} هستید، این مشخصات به کارتان می‌آید.`,
    `این‌ها را پیش از خرید ${title} بدانید.`,
  ][attempt % 3]!
  const shown = mode === 'simple' ? named.slice(0, 3) : named
  return {
    product_title: () => title,
    short_description: () => short,
    full_description: () =>
      [
        [opening, propertiesText(shown), told(plainOnes, 'ویژگی‌ها')].filter(Boolean).join(' '),
        existing && mode !== 'simple' && correctPersian(withoutClaims(existing)).output,
        told(
          notes.map((note) => note.replace(/\.$/, '')),
          'همچنین',
        ),
        audience && `این محصول برای ${audience.replace(/^برای /, '')} است.`,
        mode === 'persuasive' && invitation,
      ]
        .filter(Boolean)
        .join('\n\n'),
    key_benefits: () => notes.map((note) => note.replace(/\.$/, '')),
    key_features: () => specs.map(({ key, value }) => (key ? `${key}: ${value}` : value)),
    how_to_use: () => [...directions],
    important_notes: () => [
      ...cautions.flatMap(([key, text]) => (specs.some((spec) => key.test(spec.key)) ? [text] : [])),
      'موجودی و زمان تحویل را پیش از پرداخت ببینید.',
    ],
    faq: () => questionsAbout(facts, specs),
    seo_title: () =>
      joinWithin(
        [
          focusKeyword ?? title,
          specs.find(({ value }) => !hasVerb(value))?.value,
          business ? `خرید از ${business}` : 'خرید و قیمت',
        ],
        searchLimits.seo_title,
        ' | ',
      ),
    meta_description: () =>
      joinWithin(
        [short, business && `خرید از ${business}.`, 'مشخصات و قیمت را ببینید.'],
        searchLimits.meta_description,
        ' ',
      ),
    keywords: () => [
      ...new Set([focusKeyword ?? name, `خرید ${name}`, `قیمت ${name}`, ...(brand ? [`${name} ${brand}`] : [])]),
    ],
  }
}

const englishKeys = new Map([
  ['جنس', 'Material'],
  ['رنگ', 'Colour'],
  ['ابعاد', 'Size'],
  ['اندازه', 'Size'],
  ['سایز', 'Size'],
  ['وزن', 'Weight'],
  ['گارانتی', 'Warranty'],
  ['کاربرد', 'Use'],
  ['کشور', 'Country'],
  ['تحویل', 'Delivery'],
  ['طعم', 'Taste'],
])

function englishSections({ facts }: DescriptionBrief): Sections {
  const name = inKnownEnglish(facts.name)
  const specs = facts.specs.map(readSpec).map(({ key, value }) => ({
    key: englishKeys.get(key) ?? key,
    value: inKnownEnglish(value),
  }))
  const features = specs.map(({ key, value }) => (key ? `${key}: ${value}` : value))
  const title = facts.brand ? `${name} by ${inKnownEnglish(facts.brand)}` : name
  const short = `${title}. ${features.slice(0, 3).join('. ')}`.trim()
  return {
    product_title: () => title,
    short_description: () => asSentence(short),
    full_description: () => [`Here is what you should know about ${title}.`, ...features.map(asSentence)].join(' '),
    key_benefits: () => facts.notes.map(inKnownEnglish),
    key_features: () => features,
    how_to_use: () => facts.directions.map(inKnownEnglish),
    important_notes: () => ['Please check stock and delivery times before you pay.'],
    faq: () =>
      specs.flatMap(({ key, value }) =>
        key ? [{ q: `What is the ${key.toLowerCase()}?`, a: asSentence(value) }] : [],
      ),
    seo_title: () => joinWithin([title, specs[0]?.value, 'Buy online'], searchLimits.seo_title, ' | '),
    meta_description: () =>
      joinWithin([asSentence(short), 'See details and price.'], searchLimits.meta_description, ' '),
    keywords: () => [name, `buy ${name}`, `${name} price`],
  }
}

/** What nobody here can say in English. */
export function unknownInEnglish({ name, brand = '', specs, notes, directions }: ProductFacts): string[] {
  const pairs = specs.map(readSpec).flatMap(({ key, value }) => [englishKeys.get(key) ?? key, value])
  return [name, brand, ...pairs, ...notes, ...directions].filter((text) =>
    /\p{Script=Arabic}/u.test(inKnownEnglish(text)),
  )
}

/** Sections about which nothing is known are left out. */
export function composeDescription(brief: DescriptionBrief): Record<string, SectionValue> {
  const all = brief.language === 'en' ? englishSections(brief) : persianSections(brief)
  return Object.fromEntries(
    brief.sections.flatMap((section) => {
      const value = all[section]?.() ?? ''
      return value.length > 0 ? [[section, value]] : []
    }),
  )
}
