import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { thingOf } from './beside.ts'
import type { Brief } from './brief.ts'
import { closingsOf } from './invitations.ts'
import { goodsIn, isGoods } from './known-goods.ts'
import { adviceTopic } from './openings.ts'
import { isFree } from './own-words.ts'
import { type Kind, type Request, topicOf } from './read-request.ts'
import { isService, sizesAtStart } from './things.ts'

export const maxHashtags = 5

export type HashtagStrategy = 'niche' | 'broad' | 'mixed' | 'brand' | 'custom' | 'none'

/** True whatever the text says; sentences and sad news get none that they don't bring. */
const broad: Partial<Record<Kind, string[]>> = {
  goods: ['خرید', 'پیشنهاد_خرید', 'معرفی_محصول', 'کسب_و_کار', 'فروشگاه'],
  offer: ['پیشنهاد', 'کسب_و_کار', 'معرفی', 'خدمات'],
  class: ['آموزش', 'یادگیری', 'ثبت_نام', 'مهارت'],
  event: ['رویداد', 'دعوت', 'دورهمی'],
  hiring: ['استخدام', 'فرصت_شغلی', 'آگهی_استخدام', 'کار'],
  advice: ['آموزش', 'نکته', 'دانستنی', 'ترفند'],
}

const english = ['smallbusiness', 'shopsmall', 'supportsmall']

/** Words that only join others: a tag ends before them. */
const joining =
  /^(?:بدون|فاقد|ضد|از|به|با|در|برای|تو|توی|روی|تا|و|یا|که|رو|را|هر|همه[ٔ‌ی]*|این|آن|ما|شما|for|with|and|the|a|of|until)$/i

/** «سفر یک روزه» is no «سفر یک». */
const isNumber = /^(?:[\d۰-۹].*|یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|چند)$/

export const asHashtag = (text: string): string =>
  `#${text
    .replace(/[\u064b-\u0652\u0654]/g, '')
    .replace(/[^\p{L}\p{N}]+/gu, '_')
    .replace(/^_+|_+$/g, '')}`

/** "#کیف_چرم_دست_دوز", "#کیف_چرم" and "#کیف". */
function tagsOfTopic(request: Request): string[] {
  if (request.kind === 'sorrow' || request.kind === 'moment' || closingsOf(request).length > 0) return []
  if (request.kind === 'news' && !thingOf(request)) return []
  const isNamed = ['goods', 'offer', 'class', 'advice'].includes(request.kind) && !request.isTold
  if (!isNamed || (request.isStatement && topicOf(request) === request.subject))
    // «فنجون قهوه و کتابم», «تعویض روغن»: what is only mentioned is no subject.
    return isService(topicOf(request))
      ? []
      : goodsIn(topicOf(request)).filter((one) => sizesAtStart(topicOf(request), [[one]])[0]! > 0)
  const words = adviceTopic(topicOf(request))
    .replace(/^(?:بهترین|انواع|فروش(?: (?:فوری|ویژه))?|نمونه ?‌?کار(?: جدید)?) /, '')
    .replace(/[؟?،,.!].*/u, '')
    .split(' ')
  if (isNumber.test(words[0] ?? '')) return []
  const end = words.findIndex((word) => joining.test(word) || isNumber.test(word))
  const core = words.slice(0, end < 0 ? 3 : Math.min(end, 3)).filter(Boolean)
  if (/^[a-z]/i.test(core[0] ?? '')) return [...new Set([core.join(' '), core.at(-1)!])].map((tag) => tag.toLowerCase())
  // A thing's name says something by itself, the first word of other subjects seldom does.
  const isThing = isGoods(core[0] ?? '')
  const shortest = isThing ? 1 : Math.min(core.length, request.kind === 'advice' ? 3 : 2)
  const one = goodsIn(core[0] ?? '')[0] ?? core[0]?.replace(/‌های?$|(?<=ا)ی$/, '')
  // "کلاس یوگای صبحگاهی" without its end is "کلاس یوگا".
  const cut = (count: number) => {
    const text = core.slice(0, count).join(' ')
    return count < words.length ? text.replace(/(?<=\p{L}{2}ا)ی$/u, '') : text
  }
  return [3, 2, 1].flatMap((count) =>
    count >= shortest && core.length >= count ? [count === 1 ? one! : cut(count)] : [],
  )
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
