import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Brief } from './brief.ts'
import { adviceTopic } from './openings.ts'
import { isFree } from './own-words.ts'
import { type Kind, type Request, topicOf } from './read-request.ts'

export const maxHashtags = 5

export type HashtagStrategy = 'niche' | 'broad' | 'mixed' | 'brand' | 'custom' | 'none'

/** True whatever the text says; sentences and sad news get none that they don't bring. */
const broad: Partial<Record<Kind, string[]>> = {
  goods: ['خرید', 'پیشنهاد_خرید', 'معرفی_محصول', 'کسب_و_کار', 'فروشگاه'],
  offer: ['پیشنهاد', 'کسب_و_کار', 'معرفی'],
  class: ['آموزش', 'یادگیری', 'ثبت_نام', 'مهارت'],
  event: ['رویداد', 'دعوت', 'دورهمی'],
  hiring: ['استخدام', 'فرصت_شغلی', 'آگهی_استخدام', 'کار'],
  advice: ['آموزش', 'نکته', 'دانستنی', 'ترفند'],
}

const english = ['smallbusiness', 'shopsmall', 'supportsmall']

/** Words that only join others: a tag ends before them. */
const joining =
  /^(?:بدون|فاقد|ضد|از|به|با|در|برای|تو|توی|روی|تا|و|یا|که|رو|را|هر|همه[ٔ‌ی]*|این|آن|ما|شما|for|with|and|the|a|of|until)$/i

/** «کمد دو در», «پارچه عرض ۲۴۰» */
const measure = /^(?:[\d۰-۹].*|دو|سه|چهار|پنج|شش|هفت|هشت|عرض|طول|قطر|ابعاد|سایز|وزن)$/

export const asHashtag = (text: string): string =>
  `#${text
    .replace(/[\u064b-\u0652\u0654]/g, '')
    .replace(/[^\p{L}\p{N}]+/gu, '_')
    .replace(/^_+|_+$/g, '')}`

/** The whole name, up to where something else begins; half a name is another thing. */
function tagsOfTopic(request: Request): string[] {
  if (request.isTold || !['goods', 'offer', 'class', 'advice'].includes(request.kind)) return []
  const words = adviceTopic(topicOf(request))
    .replace(/^(?:(?:یه|یک)(?: جفت| عدد)?|بهترین|انواع|سفارش|فروش(?: (?:فوری|ویژه))?|نمونه ?‌?کار(?: جدید)?) /, '')
    .replace(/[؟?،,.!:+].*| درجه[ ‌]یک.*/u, '')
    .trim()
    .split(' ')
  const end = words.findIndex((word) => joining.test(word) || measure.test(word))
  const name = end < 0 ? words : words.slice(0, end)
  // «زیره و زرشک» are two, and «مراقبت از گربه» is more than care.
  const isWhole = !/^(?:و|از)$/.test(words[end] ?? '')
  return isWhole && name.length > 0 && name.length < 5 ? [name.join(' ').toLowerCase()] : []
}

const offers: [string[], string][] = [
  [['تخفیف', 'حراج'], 'تخفیف'],
  [['ارسال رایگان'], 'ارسال رایگان'],
  [['یلدا'], 'شب یلدا'],
  [['نوروز', 'عید نوروز', 'نوروزی'], 'نوروز'],
  [['هدیه'], 'هدیه'],
]

interface HashtagOptions {
  strategy: HashtagStrategy
  custom: readonly string[]
  keywords: readonly string[]
}

export function hashtagsFor(brief: Brief, request: Request, { strategy, custom, keywords }: HashtagOptions): string[] {
  if (strategy === 'none') return []
  const all = [request.subject, ...request.facts.map(({ text }) => text)].join(' ')
  const isEnglish = brief.language === 'en' && !/\p{Script=Arabic}/u.test(request.subject)
  const said = readWords(all)
  const special =
    isEnglish || request.isTold ? [] : offers.flatMap(([words, tag]) => (said.says(...words) ? [tag] : []))
  const wide = (request.kind === 'sorrow' || request.isTold ? [] : isEnglish ? english : broad[request.kind]) ?? []
  const start = brief.attempt % (wide.length || 1)
  const common = [...wide.slice(start), ...wide.slice(0, start)]
  const niche = [...keywords, ...tagsOfTopic(request), ...special]
  const { name = '', industry = '', preferredWords = [] } = brief.voice ?? {}
  const own = request.kind === 'sorrow' ? [name] : [name, industry, ...preferredWords]
  const wanted: Record<Exclude<HashtagStrategy, 'none'>, string[]> = {
    // Another attempt leaves more room for others.
    niche: [...niche.slice(0, 4 - (brief.attempt % 3)), ...own.slice(0, 1), ...common],
    broad: [...common, ...niche],
    mixed: [...niche.slice(0, 2), ...common],
    brand: [...own, ...niche, ...common],
    custom: [...custom],
  }
  const forbidden = brief.voice?.forbiddenWords ?? []
  const tags = wanted[strategy]
    .filter((tag) => isFree(tag.replaceAll('_', ' '), forbidden))
    .map(asHashtag)
    .filter((tag) => tag.length > 2)
  return [...new Set(tags)].slice(0, maxHashtags)
}
