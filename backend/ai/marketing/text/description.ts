import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { wordPairs } from '#backend/ai/hub/words/word-table.ts'
import { turn } from './brief.ts'
import { withoutClaims } from './claims.ts'
import { isDenied } from './facts.ts'
import { inKnownEnglish } from './in-known-english.ts'
import { hasVerb, nameWithHalfSpaces, wordCount } from './request-pieces.ts'
import { listed, propertiesText, propertyOf, questionAbout, readSpec, type Spec, within } from './specs.ts'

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
  /** What may have been said to the writer. */
  unclear?: string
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

function questionsAbout({ name, audience, business }: ProductFacts, specs: readonly Spec[]) {
  const fromSpecs = specs.flatMap((spec, index) => {
    if (!spec.key || specs.findIndex(({ key }) => key === spec.key) < index) return []
    const asked = questionAbout(spec, name)
    return asked ? [{ q: asked, a: asSentence(spec.value) }] : []
  })
  const support = { q: 'چطور پیش از خرید سؤال بپرسم؟', a: `به پشتیبانی ${business || 'فروشگاه'} پیام بدهید.` }
  return [
    ...fromSpecs,
    ...(audience ? [{ q: `${name} برای چه کسانی مناسب است؟`, a: asSentence(audience) }] : []),
    ...(fromSpecs.length < 2 ? [support] : []),
  ]
}

/** Known properties make a sentence; others stand behind the name as they were written. */
function shortDescription(title: string, named: readonly Spec[], others: readonly string[]): string {
  const isAll = named.slice(0, 3).every(propertyOf) && named.length + others.length <= Math.min(3, named.length)
  if (named.length > 0 && isAll) return asSentence(`${title} ${listed(named.slice(0, 3).map(within))}`)
  const properties = named.map(({ key, value }) => `${key} ${value}`)
  // «سیب، کیوی، پرتقال، موز»: two of them would be told as if they were all.
  const items = others.filter((text) => wordCount(text) < 3 && !/[\d۰-۹]/.test(text))
  const isCut = items.length > 2 && properties.length + others.length > 3
  const rest = isCut ? others.filter((text) => !items.includes(text)) : others
  const some = [...properties, ...rest].slice(0, 3)
  const first = some.length > 0 ? some : others
  return asSentence([title, first.join('، ')].filter(Boolean).join(': '))
}

/** Names side by side, sentences one after another. */
function told(pieces: readonly string[], heading: string): string {
  // «۵۰۰ قطعه» is no "cut off", and «آسیاب شده» no sentence.
  const isSaying = (piece: string) => hasVerb(piece) && !/^(?:[\d۰-۹]+ )?\S+$|[هی]\.?$/.test(piece)
  // «ویژگی‌ها: کلاه: جدا شونده»
  const names = pieces.filter((piece) => !isSaying(piece)).map((piece) => piece.replace(': ', ' '))
  const sentences = pieces.filter(isSaying).map(asSentence)
  return [names.length > 0 && `${heading}: ${names.join('، ')}.`, ...sentences].filter(Boolean).join(' ')
}

/** «وزن آن ۴۰۰ گرم است», where nothing before it names the thing. */
const saidOfName = (title: string, text: string): string =>
  // «توان شارژر ۲۰ وات ۲۰ وات است»
  /^[^.]{2,20}: /.test(text)
    ? text
    : / آن /.test(text)
      ? text.replace(' آن ', /[\d۰-۹](?: \S+)?$/.test(title) ? ' این محصول ' : ` ${title} `)
      : `${title} ${text.replace(/^این کالا /, '')}`

/** «با دست بشورید» */
const isDirection = (text: string): boolean =>
  /^(?:قبل|پیش|بعد|پس) از .*ید\.?$|(?:شو[یر]ید|نگه دارید|گذارید|بزنید|بمالید|مصرف کنید|استفاده کنید|بگیرید|انتخاب کنید|تکان دهید|دم بکشد|خیس بخورد|بماند|تمیز کنید)[.!]?$/.test(
    text,
  )

/** «بدون نصب» lacks something; «بدون شکر» is good to know. */
const lacking =
  /(?<!\p{L})(?:بدون|بی) (?!(?:رنگ|شکر|قند|نمک|مواد|اسانس|عطر|بو|الکل|سولفات|پارابن|نگهدارنده|افزودنی|گلوتن|سیلیکون|چربی|صدا|درز|موم|لک|خش|حساسیت)(?!\p{L}))/u
const limiting =
  /(?<!\p{L})(?:فقط|کم|کمی|محدود|ناموجود|تمام|حداقل|حداکثر|ولی|اما|جز|اگر|مشتری|خریدار|هزینه|جدا|جداگانه|روز|هفته|قبل|پیش|بعد|پس|نگهداری|شستشوی|دست دوم|کارکرده)(?!\p{L})/u
const praises = [
  /(?<!\p{L})(?:گارانتی|ضمانت|رایگان|هدیه|اشانتیون|گلدوزی|دستباف|دستی|دست‌(?:دوز|ساز|باف|بافت))(?!\p{L})/u,
  /^(?:بدون |بی‌|ضد|کار دست |مناسب |قابل (?:شستشو|تنظیم|حمل))|همراهش? (?:است|هست)$/u,
  /(?:^| )(?:سبک|نرم|لطیف|راحت|محکم|مقاوم|بادوام|باکیفیت|طبیعی|تازه|اصل|سالم|عالی|خوبی?|مناسب|خوشمزه|زیبا|قشنگ|شیک|تمیز|تاشو)(?: است)?(?: و \S+)?$/u,
  /^(?!.*\b(?:no|not|only|without)\b).*\b(?:free|warranty|gift|hand-?(?:made|sewn|woven)|natural|soft|light|waterproof|washable)\b/i,
]
const plainProperty =
  /^(?:جنس|رنگ|سایز|طرح|مدل|جلد|پارچه|آستر|دوخت|بافت|ساخت|محصول|وزن|طول|عرض|ارتفاع|قطر|دور(?! از)|ظرفیت|حجم|ابعاد|اندازه)(?!\p{L})/u

/** What surely speaks for a thing, or is a plain property of it; all else that its seller remarks is to be known before. */
const isBenefit = (text: string): boolean =>
  !(isDenied(text) || lacking.test(text) || limiting.test(text) || (hasVerb(text) && /ید$/.test(text))) &&
  (praises.some((praise) => praise.test(text)) || (plainProperty.test(text) && !hasVerb(text)))

type Sections = Record<string, () => SectionValue>

function persianSections({ facts, mode, tone, attempt }: DescriptionBrief): Sections {
  const { brand, business, audience, notes, directions, existing, focusKeyword } = facts
  const name = nameWithHalfSpaces(facts.name)
  const isHowTo = (note: string) => isDirection(note) && !isDenied(note)
  const own = [...facts.specs.filter(isDirection), ...notes.filter(isHowTo)]
  const specs = facts.specs.filter((text) => !isDirection(text)).map(readSpec)
  const title = brand && !name.includes(brand) ? `${name} ${brand}` : name
  const named = specs.filter(({ key }) => key !== '')
  const plainOnes = specs.flatMap(({ key, value }) => (key ? [] : [value]))
  const short = shortDescription(title, named, plainOnes)
  const said = notes.filter((note) => !isHowTo(note)).map((note) => note.replace(/\.$/, ''))
  // Of something used, all that its seller remarks is to be known before.
  const isUsed = /دست[ ‌]دوم|کارکرده|مستعمل/.test(name)
  const benefits = isUsed ? [] : said.filter(isBenefit)
  const remarks = said.filter((note) => !benefits.includes(note)).map(asSentence)
  const invitation =
    tone === 'formal' ? 'برای اطلاعات بیشتر، با پشتیبانی در تماس باشید.' : 'سؤالی دارید؟ پیش از خرید بپرسید.'
  const opening = turn(
    [
      '',
      `اگر دنبال ${title} هستید، این مشخصات به کارتان می‌آید.`,
      `این‌ها را پیش از خرید ${title} بدانید.`,
      // As many as there are wordings of a section, which tell what was written by hand.
    ].slice(0, 3),
    attempt,
  )
  const properties = propertiesText(mode === 'simple' ? named.slice(0, 3) : named)
  const about = opening.includes(title) || !properties ? properties : saidOfName(title, properties)
  return {
    product_title: () => title,
    short_description: () => short,
    full_description: () =>
      [
        [opening, about, told(plainOnes, opening || about ? 'ویژگی‌ها' : `ویژگی‌های ${title}`)].filter(Boolean).join(' '),
        existing && mode !== 'simple' && correctPersian(withoutClaims(existing)).output,
        told(benefits, 'همچنین'),
        [...own.map(asSentence), ...remarks].join(' '),
        audience && `این محصول برای ${audience.replace(/^برای /, '')} است.`,
        mode === 'persuasive' && invitation,
      ]
        .filter(Boolean)
        .join('\n\n'),
    key_benefits: () => benefits,
    key_features: () => specs.map(({ key, value }) => (key ? `${key}: ${value}` : value)),
    how_to_use: () => [...directions, ...own],
    important_notes: () => remarks,
    faq: () => questionsAbout({ ...facts, name }, specs),
    seo_title: () =>
      joinWithin(
        [focusKeyword ?? title, business ? `خرید از ${business}` : 'خرید و قیمت'],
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

const englishKeys = wordPairs(
  'جنس=Material رنگ=Colour ابعاد=Size اندازه=Size سایز=Size وزن=Weight گارانتی=Warranty کاربرد=Use کشور=Country تحویل=Delivery طعم=Taste',
)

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
    key_benefits: () => facts.notes.filter(isBenefit).map(inKnownEnglish),
    key_features: () => features,
    how_to_use: () => facts.directions.map(inKnownEnglish),
    important_notes: () => [
      ...facts.notes.filter((note) => !isBenefit(note)).map((note) => asSentence(inKnownEnglish(note))),
      'Please check stock and delivery times before you pay.',
    ],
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
