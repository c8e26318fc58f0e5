import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Brief, type CallType, turn } from './brief.ts'
import { closingsFor, isTrouble } from './closings.ts'
import { isDenied, isPriced, matterOf } from './facts.ts'
import { isGoods } from './known-goods.ts'
import { linesBelow, wishesOn } from './moments.ts'
import { isTrading } from './occasions.ts'
import type { Kind, Request } from './read-request.ts'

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
  return isDenied(saidIn(request))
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

/** «از باشگاه که میام خونه …»: it isn't one's own. */
const isVisiting = /(?<!\p{L})(?:از|به) \S+ .*(?:میام|می‌آیم|می‌رم|میرم|می‌روم|اومدم|آمدم|برگشتم)(?!\p{L})/u

/** «کلاس زبانم رو ول کردم», «از شرکت تعدیل شدم» */
const isOwnDoing =
  /(?<!\p{L})(?:شد|رفت|موند|ماند|گریه کرد|قبول شد)م[.!]*$|^\S+(?: \S+)?م (?:رو|را) .*(?:کرد|داد|گذاشت|فروخت|خرید|گرفت)م(?!\p{L})/u

/** «سگم یک ساله شد»: nobody has questions about that, and of some news nobody should be asked to write. */
export const isOwnNews = (request: Request) => {
  const said = saidIn(request)
  const isSold =
    isPriced(said) ||
    (isGoods(request.subject) && !isTrouble.test(request.subject) && (!request.isTold || /[\d۰-۹]/.test(said)))
  return (
    request.kind === 'news' &&
    (isVisiting.test(said) || isOwnDoing.test(said) || !isTrading(readWords(said))) &&
    !isSold
  )
}

/** What everybody sees; a sentence about somebody of one's own may say anything of them. */
const about = /آسم[او]ن|بار[او]ن|(?<!\p{L})برف(?!\p{L})|غروب|طلوع|رنگین‌کم[او]ن/u

/** «امروز آسمون تهران آبی بود»: what could be said below a picture of it. */
const ofPicture = ({ subject }: Request): readonly string[] => {
  const [seen] = about.exec(subject) ?? []
  const isFitting = seen && !isTrading(readWords(subject)) && !isTrouble.test(subject) && !isDenied(subject)
  return isFitting ? linesBelow(seen) : []
}

/** What belongs below a piece of news; goods and lessons have their own. */
export function closingsOf(request: Request): readonly string[] {
  const { kind, subject } = request
  const isOffer = isPriced(subject) && !/قیمت|هزینه|تعرفه|^دنبال |می‌خر(?:م|یم)(?!\p{L})|خیریه|نیاز|حقوق/u.test(subject)
  if (isOffer || !['news', 'greeting', 'sorrow', 'hiring'].includes(kind)) return []
  const said = saidIn(request)
  const isGreeting = kind === 'greeting'
  const known = [
    closingsFor(said, kind === 'sorrow'),
    isGreeting ? wishesOn(said) : [],
    kind === 'sorrow' ? [] : ofPicture(request),
  ]
  return known.find(({ length }) => length > 0)?.filter((line) => !said.includes(line)) ?? []
}

/** A single thing that somebody parts with, or goods for another purpose: what shops say of new ones doesn't fit them. */
export const isNoShopping =
  /دست[ ‌]?دوم|تبلیغاتی|به علت سفر|سال کار(?!\p{L})|(?<!\p{L})سالم(?:ه|ن)?(?!\p{L})|سوخته|اضافه (?:دار|مونده|مانده)|(?<!\p{L})زنده(?!\p{L})|کارکرده|کار کرده|کارکرد |مستعمل|شکسته|خراب|ترک دار|کار نمی‌کن|(?:شده|رفته|خورده|مونده|مانده|زده|پاره)(?!\p{L})|پوشید|لک دار|ایراد|زدگی|(?<!\p{L})(?:بچگی|سیسمونی پسرم|عوض می‌کن|معاوضه|عمده|تعمیر|اجاره|کرایه|امانت|اهدا|نذر|خریدار)|کوچی?ک شده|لازم(?:ش|شون)? ندار|استفاده نمی‌کن|می‌خر(?:م|یم)(?!\p{L})|(?:دختر|پسر|مادر|پدر|مامان|بابا|همسر|شوهر|خود)م(?!\p{L})(?=.*(?:می‌فروش|فروشی|سالم|تمیز|پوشیده))/su
/** Nobody orders a car or a flat. */
const isSeenFirst =
  /^(?:فروش )?(?:ماشین|موتور|موتورسیکلت|پراید|پژو|سمند|تیبا|کوییک|دنا|خودرو|خانه|خونه|آپارتمان|زمین|باغ|ویلا|سیم‌کارت)(?!\p{L})/u

/** «قیمت تو دایرکت نمی‌گیم» */
const noMessages = (request: Request) => {
  const words = readWords(saidIn(request))
  return ['دایرکت', 'پیام', 'سؤال'].some((way) => words.find(way).some(({ isDenied }) => isDenied))
}

/** «سفارش تلفنی نمی‌گیریم» */
const noPhone = /(?:تلفنی|تماس|زنگ)(?: \S+){0,2} ن/u

function callTypeOf({ call, objective, voice, isAd }: Brief, request: Request): CallType | undefined {
  const { kind, subject, facts } = request
  if (call) return call
  if (kind === 'sorrow' || kind === 'moment') return
  if (closingsOf(request).length > 0 && !(isAd && kind === 'hiring')) return
  const isOffering = [subject, ...facts.map(({ text }) => text)].some((text) => matterOf(text) === 'offer')
  if (kind === 'greeting' && !isOffering) return objective === 'engagement' ? 'comment' : undefined
  // «باتری‌تون زود خالی می‌شه؟ تعویض در ۲۰ دقیقه» doesn't want to know.
  if (kind === 'news' && subject.endsWith('؟') && facts.length === 0) return 'comment'
  // Whoever is closed, or has run out of something, waits for nobody.
  const usual = fitting[kind] ?? (kind === 'news' && objective === 'visit' ? 'direct' : forObjective[objective])
  if (usual !== 'direct') return usual
  if (
    [subject, ...facts.map(({ text }) => text)].some((text) => matterOf(text) === 'phone') ||
    (/تلفنی|تماس بگیر|زنگ بزن/.test(subject) && !noPhone.test(subject))
  )
    return 'phone'
  if (isOwnNews(request)) return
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
        `یک پیام در دایرکت کافی است؛ برای ${forWhat} راهنمایی‌تان می‌کنیم.`,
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

/** Each is true of everything of its kind: new or used, one or many. */
const asides: Partial<Record<Kind, string[]>> = {
  goods: ['هر چه لازم است بدانید بپرسید؛ با حوصله جواب می‌دهیم.'],
  offer: ['هر سؤالی دارید بپرسید؛ با حوصله جواب می‌دهیم.'],
  class: ['هر سؤالی دربارهٔ برنامه و شرایط دارید، پیش از ثبت‌نام بپرسید.'],
  event: ['دوستانتان را هم با خودتان بیاورید.', 'اگر برای رسیدن راهنمایی می‌خواهید، بپرسید.'],
  hiring: ['کسی را می‌شناسید که دنبال کار است؟ خبرش کنید.', 'هر سؤالی دربارهٔ کار دارید، بپرسید.'],
}

/** What a longer text has to say beside the facts: nothing about the goods themselves, and nothing to somebody's own sentences. */
export function asidesFor({ length, language, tone, request }: Brief, { kind, facts }: Request): string[] {
  const all = asides[kind]
  const count = length === 'long' ? 2 : length === 'medium' || facts.length === 0 ? 1 : 0
  if (!all) return []
  if (language === 'en') return count > 0 ? ['Any questions? We are happy to help.'] : []
  if (tone === 'formal') return [all.at(-1)!, 'از همراهی شما سپاسگزاریم.'].slice(0, count)
  const start = kind === 'goods' ? request.length : 0
  return Array.from({ length: Math.min(count, all.length) }, (_, index) => turn(all, start + index))
}
