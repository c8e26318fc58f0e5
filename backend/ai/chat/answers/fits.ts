import { isNamed, readName } from '#backend/ai/hub/knowledge/asking-words.ts'
import { isAskedJustSo } from '#backend/ai/hub/knowledge/facts.ts'
import { isName } from '#backend/ai/hub/knowledge/find-article.ts'
import { nearest } from '#backend/ai/hub/knowledge/nearest.ts'
import { plainText } from '#backend/core/plain-text.ts'

const figure =
  /[\d۰-۹]|(?<!\p{L})(?:یک|یه)[ \u200c](?:هشتم|چهارم|ششم|دهم|ساعت|دقیقه|روز|هفته|ماه|سال|شب|بار|قاشق|لیوان|پیمانه|لیتر|کیلو|گرم|متر|سانت|هزار|میلیون|نفر|سوم|چهارم|عدد|تا|دوم|پنجم|فصل|برابر|جلسه)|(?<!\p{L})(?:نیم|نصف|یکی|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|صفر|بیست|سی|نود|صد|هیچ)(?!\p{L})|اعلام|عوض می‌شود|بست(?:گی|ه به)|فرق می‌کند|نرخ|مبلغ/u

/** What a question may want beside its thing, and what an answer that gives it says. */
type Want = readonly [asked: RegExp, given: RegExp]
// «چند تا اسم پسر» wants no figure.
const wantsFigure: Want = [
  /(?<!^|\p{L})(?:چند(?! وقته)|چقدر|چنده|چقدره)(?!\p{L})(?!.*(?:بگو|بده|معرفی|بنویس|پیشنهاد|می‌خوام|میخوام))/u,
  figure,
]
const wants: readonly Want[] = [
  wantsFigure,
  [/(?<!\p{L})(?:[1-9]\d+|ده|پانزده|بیست|سی|چهل|پنجاه|صد) نفر/u, /نفر/],
  // «هند رو چرا گرفت»; articles tell which part of them says why.
  [/(?<!\p{L})چرا(?!\p{L})/u, /^(?!\*\*[^*]+\*\*:)|(?<!\p{L})(?:چون|زیرا|برای|تا|از|بیشتر|علت|پس)(?!\p{L})/u],
  // «چطور به دوستم بگم بوی بد میده» wants words to say.
  [/(?<!\p{L})(?:چطور|چطوری|چجوری|چی) (?:.* )?بگم(?!\p{L})/u, /«|بگو/],
  [/راه رفتن به/, /ماشین|پرواز|هواپیما|قطار|اتوبوس|لنج|کیلومتر/],
  // «کدوم ورزش برای کمر درد خوب نیست» wants none that are good.
  [
    /(?<!\p{L})(?:کدوم|کدام|چی|چه) .*(?:خوب نیست|ضرر داره|نخور|نکن|نباید)/u,
    /(?<!\p{L})(?:نه|پرهیز|دوری|کمتر|کم|بد|بدتر|ضرر|زیان|خطر)(?!\p{L})|(?<!\p{L})ن(?:می‌|خور|کن|زن|گیر)/u,
  ],
  [/(?<!\p{L})یا نه(?!\p{L})/u, /اگر|(?<!\p{L})(?:بله|نه)[،؛:.؟]|بستگی|بپرسید|بهتر|تصمیم|کافی|لازم|می‌ارزد/u],
]

/** What a follow-up wants, which a part of the last answer or a remark on its subject may not give. */
const wantsOfSubject: readonly Want[] = [
  wantsFigure,
  [/[\d۰-۹] ?نفر/u, /نفر/],
  [
    /چقدر (?:طول|زمان|وقت)|چه مدت|چند (?:وقت|روز|هفته|ماه|ساعت|دقیقه|سال)/u,
    /(?:دقیقه|ساعت|روز|هفته|ماه|سال|فصل|شب)(?!\p{L}{3})|بستگی/u,
  ],
  [/(?:پول|شهریه|بیعانه|ودیعه).*(?:پس|برمی|برگرد)/u, /پس|برمی|برگرد|برداشت/u],
  [
    /(?:حقوق|قیمت|هزینه|پول|دستمزد|جریمه|کرایه|شهریه)\p{L}* .*(?:چقدر|چند)|(?:چقدر|چند) (?:پول|هزینه|خرج)/u,
    /تومان|میلیون|هزار|درصد|برابر|عوض می‌شود|بستگی|تعرفه|نرخ|مبلغ|رایگان|نصف|گران|ارزان|قیمت|رقم|هزینه/u,
  ],
  [
    /(?<=(?:رو|را) )کی (?:باید )?(?:می\p{L}+ن|ب\p{L}+م)(?!\p{L})/u,
    /سال|ماه|هفته|روز|شب|صبح|ساعت|بهار|تابستان|پاییز|زمستان|پیش|پس|بعد|وقتی|هنگام|زود|آخر|اول/u,
  ],
  [
    /(?<!\p{L})کجا (?:باید )?(?:ب(?:خر|گیر|ر)\p{L}+|شکایت|ثبت)/u,
    /اداره|دفتر|سایت|سامانه|\.(?:ir|com)|بانک|بازار|فروشگاه|مغازه|مرکز|پلیس|کلانتری|شعبه|نمایندگی|شورا|اتحادیه|داروخانه|آزمایشگاه|کلینیک|برنامه|پزشک|شهر|[\d۰-۹]{3}|پارک|موزه|جزیره|ساحل|باغ|شمال|جنوب|خانه/u,
  ],
  // «باتری نو چنده» isn't answered by how to spare one.
  [/(?<!\p{L})چنده(?!\p{L})/u, /^.{1,80}$|تومان|عوض می‌شود|بستگی|نرخ|تعرفه|گران|ارزان|قیمت/su],
  [/(?<!\p{L})چی (?:\S+ )?بگ(?:م|یم)(?!\p{L})/u, /«|بگو/u],
  [/مدارک|مدرک/u, /مدرک|مدارک|کارت|شناسنامه|سند|گواهی|رسید|قرارداد|گذرنامه|عکس/u],
]

export const givesAsked = (question: string, answer: string): boolean => {
  const asked = plainText(question)
  return wantsOfSubject.every(([want, given]) => !want.test(asked) || given.test(answer))
}

/** They ask for one thing about a topic, which all that is known of it doesn't say shortly. */
const asksForOne =
  /(?<!\p{L})(?:چند|چقدر|یا نه|از کجا شروع|از کجا بخرم|کی (?!بود|هست|است|هستن))(?!.*(?:بگو|بده|معرفی))|\d نفر/u

const titled = /^(?:### |\*\*)([^*\n]+?):?(?:\*\*|\n|$)/

/**
 * A second opinion, by other rules than those that found the answer: it is doubtful where not much of the question
 * is asked for by it, or where something else is clearly nearer: «گربه» to «گربه چند تا بچه میاره».
 */
export function isDoubtful(question: string, answer: string): boolean {
  const title = titled.exec(answer)?.[1]
  if (!title || isForText.test(question) || isAskedJustSo(question) || isName(question)) return false
  const near = nearest(question)
  const [best] = near
  const own = near.find((one) => one.title === title)?.score
  if (!best || !own) return false
  // «بیمهٔ تکمیلی» is rather asked for than «بیمه».
  const isNarrower = isNamed(readName(best.title), readName(title))
  return own <= 0.8 || (best.score - own >= 0.05 && !isNarrower)
}

/** A list or a text that stands ready is taken as it is. */
const isForText =
  /(?<!\p{L})(?:بگو|بده|معرفی|پیشنهاد|متن|پیام|تسلیت|تبریک|آگهی|دعوت|شعر|جوک|قصه|داستان|فیلم|آهنگ|اسم|انشا)(?!\p{L})/u

/** Whether an answer about the right thing says what was asked of it; «شله‌زرد برای ۲۰ نفر» wants amounts. */
export function fits(question: string, answer: string): boolean {
  const asked = plainText(question)
  const isArticle = answer.startsWith('### ')
  return (
    isAskedJustSo(question) ||
    (wants.every(([want, given]) => !want.test(asked) || given.test(answer)) && !(isArticle && asksForOne.test(asked)))
  )
}
