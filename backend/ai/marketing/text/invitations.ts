import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Brief, CallType } from './brief.ts'
import { closingsFor, isTrouble } from './closings.ts'
import { isDenied, isPriced, matterOf } from './facts.ts'
import { wishesOn } from './moments.ts'
import { isOfOwnLife, isOwnMeal } from './occasions.ts'
import type { Kind, Request } from './read-request.ts'
import { hasVerb } from './request-pieces.ts'
import { isGoods } from './things.ts'

/** What somebody writes or calls for. */
const purposes: Partial<Record<Kind, string>> = {
  goods: 'سفارش',
  offer: 'هماهنگی',
  class: 'ثبت‌نام',
  event: 'هماهنگی',
  hiring: 'همکاری',
}

/** «این هفته سه تا جای خالی برای سفارش داریم» */
const wantedIn = (request: Request) => {
  const words = readWords(saidIn(request))
  return isDenied(saidIn(request)) || over.test(saidIn(request))
    ? undefined
    : ['ثبت‌نام', 'رزرو', 'نوبت', 'سفارش'].find((purpose) => words.says(purpose))
}

const fitting: Partial<Record<Kind, CallType>> = { event: 'visit', advice: 'save' }

const forObjective: Record<Brief['objective'], CallType> = {
  sales: 'direct',
  awareness: 'share',
  engagement: 'comment',
  visit: 'visit',
}

export const saidIn = ({ subject, facts }: Request) => [subject, ...facts.map(({ text }) => text)].join('\n')

/** What somebody could order, come for or ask about. */
const offered =
  /(?<!\p{L})(?:تخفیف|حراج|نصف قیمت|رایگان|سفارش|ارسال|رزرو|ثبت‌نام|نوبت(?! (?:ما|من|(?!ن?می‌|چشم)\S{3,}م)(?!\p{L}))|وقت قبلی|قسطی|اقساط|موجود|فروش (?:ویژه|فوری|فوق)|^فروش |می‌فروش|اجاره|گارانتی|ضمانت|سابقه|ظرفیت|جای خالی(?!\p{L})|(?:قبول|نصب|تعمیر|عوض) می‌کن(?:م|یم)|در (?:منزل|محل) انجام می‌د|(?:کلاس|تدریس|مربی|معلم) خصوصی|در خدمت|داروخانه|کلینیک|کارواش|نمونه دوخت|تعمیرات|^تعویض |(?:مغازه|کارگاه|فروشی) (?:\S+ )?(?:دارم|داریم))/u
/** «نوبت‌ها پره», «کلاس لغو شد»: there is nothing to be had. */
const over = /(?<!\p{L})(?:لغو|کنسل|پره|پر شد|پر است|تکمیل|تعطیل|تموم|تمام شد|فروخته شد|سفارش گرفت|اشتباه)/u

/** «جریمه شدم ۴۰۰ تومن», «پیتزا سفارش دادم»: what happened to somebody. */
const happened =
  /(?<!\p{L})(?:(?:خرید|رفت|داد|شد|گرفت|خورد|دید|زد|برگشت|موند|کشید|بود|افتاد|گفت)م|ثبت‌نام کردم|(?:رفت|خورد|دید)یم)(?!\p{L})/u

const isOffering = (said: string) =>
  !over.test(said) && !happened.test(said) && (isPriced(said) || offered.test(said) || matterOf(said) === 'phone')

/** «سگم یک ساله شد», «مغازه‌مون رو رنگ زدیم»: nobody has to order anything then, or is asked to write. */
export function isOwnNews({ kind, subject, facts, isTold }: Request): boolean {
  const said = [subject, ...facts.map(({ text }) => text)].join('\n')
  const isOfGoods =
    isGoods(subject) && !isTrouble.test(subject) && !isOwnMeal.test(said) && (!isTold || /[\d۰-۹]/.test(said))
  // «زمین ۲۰۰ متری، سند تک‌برگ، لواسان»: whoever lists what there is announces something.
  const isAnnounced =
    (isOfGoods && (/[\d۰-۹]/.test(said) || !isOfOwnLife(subject))) ||
    (!isTold && facts.length > 1 && !hasVerb(said) && !/(?<!\p{L})(?:بوی|صدای) /u.test(said))
  return kind === 'news' && !isAnnounced && !isOffering(said)
}

/** What belongs below a piece of news; goods and lessons have their own. */
export function closingsOf(request: Request): readonly string[] {
  const { kind, subject } = request
  const isOffer =
    isPriced(subject) &&
    !/قیمت|هزینه|تعرفه|شهریه|تایی شد|هزار نفر|(?<!\p{L})دنبال |می‌خر(?:م|یم)(?!\p{L})|خیریه|نیاز|حقوق/u.test(subject)
  if (isOffer || !['news', 'greeting', 'sorrow', 'hiring'].includes(kind)) return []
  const said = saidIn(request)
  const known = [
    closingsFor(said, kind === 'sorrow'),
    kind === 'greeting' && /مبارک|تبریک|مناسبت/.test(said) ? wishesOn(said) : [],
  ]
  return known.find(({ length }) => length > 0)?.filter((line) => !said.includes(line)) ?? []
}

/** A single thing that somebody parts with, or goods for another purpose: what shops say of new ones doesn't fit them. */
const isNoShopping =
  /دست[ ‌]?دوم|تبلیغاتی|به علت سفر|سال کار(?!\p{L})|(?<!\p{L})سالم(?:ه|ن)?(?!\p{L})|سوخته|اضافه (?:دار|مونده|مانده)|(?<!\p{L})زنده(?!\p{L})|کارکرده|کار کرده|کارکرد |مستعمل|شکسته|خراب|ترک دار|کار نمی‌کن|(?:شده|رفته|خورده|مونده|مانده|زده|پاره)(?!\p{L})|پوشید|لک دار|ایراد|زدگی|(?<!\p{L})(?:بچگی|سیسمونی پسرم|عوض می‌کن|معاوضه|عمده|تعمیر|اجاره|کرایه|امانت|اهدا|نذر|خریدار)|کوچی?ک شده|لازم(?:ش|شون)? ندار|استفاده نمی‌کن|می‌خر(?:م|یم)(?!\p{L})|(?:دختر|پسر|مادر|پدر|مامان|بابا|همسر|شوهر|خود)م(?!\p{L})(?=.*(?:می‌فروش|فروشی|سالم|تمیز|پوشیده))/su
/** Nobody orders a car or a flat. */
const isSeenFirst =
  /^(?:فروش )?(?:ماشین|موتور|موتورسیکلت|پراید|پژو|سمند|تیبا|کوییک|دنا|خودرو|خانه|خونه|آپارتمان|زمین|باغ|ویلا|سیم‌کارت)(?!\p{L})/u

/** «ثبت‌نام تو دایرکت» has said it; «قیمت تو دایرکت نمی‌گیم» */
const noMessages = (request: Request) => {
  const words = readWords(saidIn(request))
  return words.has('دایرکت') || ['پیام', 'سؤال'].some((way) => words.find(way).some(({ isDenied }) => isDenied))
}

/** «سفارش تلفنی نمی‌گیریم» */
const noPhone = /(?:تلفنی|تماس|زنگ)(?: \S+){0,2} ن/u

function callTypeOf({ call, objective, voice, isAd }: Brief, request: Request): CallType | undefined {
  const { kind, subject, facts } = request
  if (call) return call
  if (kind === 'sorrow' || kind === 'moment') return
  if (/فقط حضوری/.test(saidIn(request))) return 'visit'
  if (/لینک (?:در |تو |توی )?بایو|لینک بیو/.test(saidIn(request))) return 'link'
  if (closingsOf(request).length > 0 && !(isAd && kind === 'hiring')) return
  const isOffering = [subject, ...facts.map(({ text }) => text)].some((text) => matterOf(text) === 'offer')
  if (kind === 'greeting' && !isOffering) return objective === 'engagement' ? 'comment' : undefined
  // «باتری‌تون زود خالی می‌شه؟ تعویض در ۲۰ دقیقه» doesn't want to know.
  if (kind === 'news' && saidIn(request).endsWith('؟')) return 'comment'
  // Whoever is closed, or has run out of something, waits for nobody.
  const usual = fitting[kind] ?? (kind === 'news' && objective === 'visit' ? 'direct' : forObjective[objective])
  if (usual !== 'direct') return usual
  if (isOwnNews(request)) return
  if (
    [subject, ...facts.map(({ text }) => text)].some((text) => matterOf(text) === 'phone') ||
    (/تلفنی|تماس بگیر|زنگ بزن/.test(subject) && !noPhone.test(subject))
  )
    return 'phone'
  return kind === 'news' || kind === 'hiring' ? usual : (voice?.call ?? usual)
}

/** Ways to say what the reader should do next, the first one to begin with. */
export function persianInvitations(brief: Brief, request: Request): string[] {
  const { kind } = request
  const type = callTypeOf(brief, request)
  if (!type || (type === 'direct' && !brief.call && noMessages(request))) return ['']
  const isArranged = kind === 'goods' && (isSeenFirst.test(request.subject) || isNoShopping.test(saidIn(request)))
  const purpose = isArranged ? purposes.offer : (purposes[kind] ?? (kind === 'news' ? wantedIn(request) : undefined))
  const forWhat = purpose ?? 'اطلاعات بیشتر'
  const isFormal = brief.tone === 'formal'
  const ordering = isFormal
    ? [`برای ${forWhat}، لطفاً در دایرکت پیام بگذارید.`, `برای ${forWhat}، در دایرکت در خدمت شما هستیم.`]
    : [
        `برای ${forWhat} دایرکت بدهید.`,
        `در دایرکت پیام بدهید؛ برای ${forWhat} راهنمایی‌تان می‌کنیم.`,
        `${forWhat}: دایرکت`,
      ]
  const asking = ['سؤالی دارید؟ در دایرکت بپرسید.', 'اگر سؤالی هست، در دایرکت پاسخ می‌دهیم.']
  const ways: Record<CallType, string[]> = {
    direct:
      kind === 'hiring'
        ? ['رزومه یا معرفی کوتاهتان را در دایرکت بفرستید.', 'برای همکاری، در دایرکت پیام بگذارید.']
        : purpose
          ? ordering
          : asking,
    comment: saidIn(request).endsWith('؟')
      ? ['جوابتان را در کامنت‌ها بنویسید.', 'شما بگویید؛ کامنت‌ها باز است.']
      : kind === 'greeting' || isOwnNews(request)
        ? ['شما هم برایمان بنویسید.', 'در کامنت‌ها منتظر شما هستیم.']
        : ['در کامنت‌ها برایمان بنویسید.', 'نظر شما چیست؟ در کامنت‌ها بنویسید.', 'سؤالی دارید؟ در کامنت‌ها بپرسید.'],
    link: [`برای ${forWhat} روی لینک بایو بزنید.`, 'جزئیات بیشتر در لینک بایو است.', 'لینک در بایو'],
    phone: [`برای ${forWhat} تماس بگیرید.`, `${forWhat}: یک تماس کافی است.`, 'با ما تماس بگیرید.'],
    visit: ['منتظر دیدارتان هستیم.', 'از دیدنتان خوشحال می‌شویم.', 'به ما سر بزنید.'],
    save: ['این پست را ذخیره کنید تا دم دستتان باشد.', 'ذخیره کنید و هر وقت لازم شد برگردید.', 'برای بعد ذخیره کنید.'],
    share: ['این پست را برای یک دوست بفرستید.', 'برای خبرهای بعدی ما را دنبال کنید.', 'به دوستانتان هم نشان بدهید.'],
  }
  return ways[type]
}

export function englishInvitations(brief: Brief, request: Request): string[] {
  const type = callTypeOf(brief, request)
  if (!type) return ['']
  const isSold = request.kind === 'goods'
  const ways: Record<CallType, string[]> = {
    direct: isSold
      ? ['Send us a message to order.', 'Message us for details.', 'Questions? Just message us.']
      : ['Questions? Just message us.', 'Message us for details.'],
    comment: ['What do you think? Tell us in the comments.', 'Leave a comment below.'],
    link: ['Tap the link in our bio.', 'Details are in the link in our bio.'],
    phone: ['Give us a call.', isSold ? 'Call us to order.' : 'Questions? Call us.'],
    visit: ['Come and see us.', 'We look forward to seeing you.'],
    save: ['Save this post for later.', 'Keep this post at hand.'],
    share: ['Share this with a friend.', 'Follow us for more news.'],
  }
  return ways[type]
}

const asides: Partial<Record<Kind, string[]>> = {
  goods: ['هر سؤالی دارید بپرسید؛ با حوصله جواب می‌دهیم.'],
  offer: ['هر سؤالی دارید بپرسید؛ با حوصله جواب می‌دهیم.'],
  class: ['هر سؤالی دربارهٔ برنامه و شرایط دارید، پیش از ثبت‌نام بپرسید.'],
  hiring: ['کسی را می‌شناسید که دنبال کار است؟ خبرش کنید.'],
}

/** What a longer text has to say beside the facts: nothing about the goods themselves, and nothing to somebody's own sentences. */
export function asidesFor({ length, language, tone }: Brief, { kind }: Request): string[] {
  const isWanted = length === 'long' || (length === 'medium' && (kind === 'event' || kind === 'hiring'))
  const [aside] = (isWanted && asides[kind]) || []
  if (!aside) return []
  if (language === 'en') return ['Any questions? We are happy to help.']
  return [tone === 'formal' ? 'از همراهی شما سپاسگزاریم.' : aside]
}
