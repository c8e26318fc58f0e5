import { type Fact, factOf, matterOf, withoutTime } from './facts.ts'
import { piecesOf, wordCount } from './request-pieces.ts'

/** What a text is about; each has openings and an invitation of its own. */
export type Kind =
  'goods' | 'service' | 'place' | 'class' | 'event' | 'contest' | 'hiring' | 'news' | 'greeting' | 'advice'

/** What users have typed, as far as a text can be made from it. Their words stay as they are. */
export interface Request {
  kind: Kind
  /** "کیف چرم دست‌دوز". Empty where nothing short enough was said. */
  subject: string
  /** "قهوهٔ تازه رسید" or "۲۰ درصد تخفیف": stands for itself, but not within another sentence. */
  isStatement: boolean
  facts: Fact[]
}

const kinds: [Kind, RegExp][] = [
  ['hiring', /استخدام|نیازمند(?:یم| .+ هستیم)|دعوت به همکاری|\bhiring\b/i],
  ['contest', /مسابقه|قرعه ?‌?کشی|جایزه|گیو ?‌?اوی|giveaway/i],
  [
    'advice',
    /^(?:آموزش|راهنمای|طرز|روش|ترفند|راز|رازهای|علت|چطور|چگونه|چجوری|چه ?جوری|چرا|how to)(?!\p{L})|نکته|ترفند|اشتباه/iu,
  ],
  ['class', /کلاس|(?<!\p{L})(?:دوره|تدریس)(?!\p{L})|کارگاه|وبینار|ثبت ?‌?نام|workshop|\bclass\b/iu],
  ['event', /افتتاح|^(?:نمایشگاه|جشنواره|همایش|بازارچه|کنسرت|جشن|لایو)|\bopening\b/i],
  ['greeting', /تبریک|مبارک|ممنونیم|سپاسگزاریم|متشکریم|تشکر می/],
  ['news', /تعطیل|ساعت کار|جابه ?‌?جا|(?:آدرس|نشانی) جدید|تغییر (?:آدرس|نشانی|ساعت)|تسلیت/],
  [
    'service',
    /^(?:خدمات|تور|تعمیر|نظافت|آرایش|کاشت|ترمیم|مشاوره|اجاره|طراحی|عکاسی|ماساژ|کوتاهی|رنگ مو|نصب|سرویس|شست|نمونه ?‌?کار)/,
  ],
  ['place', /^(?:مزون|کافه|رستوران|سالن|آموزشگاه|فروشگاه|مغازه|گالری|کلینیک|باشگاه|آتلیه|نانوایی|قنادی)(?!\p{L})/u],
]

/** What only somebody says who teaches others. */
const teaching = /^آموزش (?:آنلاین|حضوری|خصوصی)|(?<!\p{L})(?:جلسه|استاد|مدرس|شهریه|هنرجو|ثبت ?‌?نام)/u

function kindOf(subject: string, pieces: readonly string[]): Kind {
  const kind = kinds.find(([, words]) => words.test(subject))?.[0] ?? 'goods'
  const isSaid = (words: RegExp) => pieces.some((piece) => words.test(piece))
  if (kind === 'advice' && subject.startsWith('آموزش') && isSaid(teaching)) return 'class'
  // Whoever brings things to the customer's door doesn't wait for visitors.
  return kind === 'place' && isSaid(/پیک|ارسال|بیرون ?‌?بر/) ? 'goods' : kind
}

const arrival = /^(?:دوباره |مجدد )?(?:موجود شد|رسید|شارژ شد)$/

/** "سفارش از دایرکت" says where to buy it. */
const ordering = /^(?:برای )?(?:ثبت )?(?:سفارش|خرید|رزرو) (?:از|در|با|به|تو|توی)(?!\p{L})/u

/** Time alone is no subject; a sentence that also names a time is one. */
function canBeSubject(piece: string): boolean {
  if (arrival.test(piece) || ordering.test(piece)) return false
  const about = matterOf(piece)
  return about === 'other' || (about === 'time' && wordCount(withoutTime(piece)) > 3)
}

const verb =
  /(?:^| )(?:ن?می‌?[\p{L}‌]+|[\p{L}‌]*(?:شد|شدیم|رسید|رسیده|آمد|اومد|است|هست|هستیم|هستند|نیست|نیستیم|دارم|داریم|داره|دارد|کن|کنید|کنیم|بدید|بدهید|شده|ماست|کردیم|آوردیم|بودید|تعطیله|بازه|موجوده|رایگانه))$|؟$/u
const beginsWithin =
  /^(?:برای|تو|توی|در|از|به|ما|اینجا|امسال|این|روی|امروز|فردا|یک|یه|اگر|اگه|وقتی|چون|هر|دیگه|بالاخره) /

export function readRequest(text: string): Request {
  const pieces = piecesOf(text)
  const index = pieces.findIndex(canBeSubject)
  const opening = pieces[Math.max(index, 0)] ?? ''
  const named = beginsWithin.test(opening)
    ? opening
    : opening.replace(/ (?:رو|را)?(?: ?(?:دارم|داریم|می‌?فروشم|می‌?فروشیم|آوردم|آوردیم))$/u, '')
  const isShort = wordCount(named) <= 14
  const arrived = isShort && index >= 0 ? pieces.find((piece) => arrival.test(piece)) : undefined
  const facts = pieces.filter((piece) => piece !== arrived && (piece !== opening || !isShort))
  return {
    kind: kindOf(named, pieces),
    subject: isShort ? [named, arrived].filter(Boolean).join(' ') : '',
    isStatement: index < 0 || arrived !== undefined || verb.test(named) || beginsWithin.test(named),
    facts: [...new Set(facts)].map(factOf),
  }
}

/**
 * What it is about, without the news: "شمع" of "۲۰ درصد تخفیف روی شمع تا جمعه", "قهوهٔ اتیوپی" of "قهوهٔ اتیوپی رسید". A
 * question is followed by the thing.
 */
export function topicOf({ kind, subject, facts }: Request): string {
  if (subject.endsWith('؟') && kind !== 'advice') return facts.find(({ about }) => about === 'other')?.text ?? subject
  const offered = /تخفیف|حراج|درصد|[٪%]/.test(subject) && / روی (?:همه[ٔ‌ی]* )?(.+?)(?: تا .*)?$/u.exec(subject)?.[1]
  const arrived = beginsWithin.test(subject)
    ? undefined
    : /^(.+) (?:رسید|آمد|اومد|موجود شد|شارژ شد)$/.exec(subject)?.[1]
  return (offered || (arrived?.replace(/ (?:دوباره|مجدد)$/, '') ?? subject)).trim()
}
