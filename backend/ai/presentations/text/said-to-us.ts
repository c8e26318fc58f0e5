import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'

// What people say to whoever makes the slides: «اینو برام اسلاید کن», «لطفا قشنگ باشه». It has no word but these, so that
// nothing to be shown is taken for it.

const words = (list: string) => new RegExp(`^(?:${list.trim().split(/\s+/).join('|')})$`, 'u')

const ending = '(?:م|ت|ش|مو|شو|و|ی|ای|ه|مه|شه|ها|هام|هاش|های|یی|مون|تون|شون|مان|تان|شان|ام|امه|اش)?'
const slides = `(?:پاور(?:پوینت)?|پوینت|فونت|اسلاید(?:های|ها)?|پرزنت(?:یشن)?)${ending}`
const talk = `(?:ارا[ئی]ه|کنفرانس|سمینار|سخنرانی|همایش)${ending}`
const this_ = 'این(?:و|ا|ها|ارو|هارو|م|که|ه)? همین(?:و|ا|ها|ارو)? زیر پایین ازش'
const thanks =
  'براتون برات واستون میخوام میخواستم میخواهم میخام لطفا لطفن لطف خواهشا خواهشن میشه ممنون ممنونم ممنونتم ممنونتونم مرسی متشکرم سپاس سپاسگزارم دستت دستتون بیزحمت کمکم'

/** Without one of these it is about something else. */
const addressed = words(`${slides} ${this_} ${thanks}`)
const beside = words(`
  ${talk} (?:متن|مطلب|مطالب|نوشته|جزوه|تحقیق|پروژه|موضوع|عنوان|فایل|خلاصه|صفحه|پرده|تعداد|رنگ|عکس)${ending}
  \\d+ یه یک دو سه چند تا تایی از به با برای واسه تو توی در سر روی رو را و که هم تا من ما برام برامون برایم واسم بهم خودت خودتون
  حداکثر فقط خیلی اگه اگر است هست هستم بود ه شکل صورت قالب نیازه لازمه چیزی چیز سایت کپی گفته گفت خواسته عنوانش اسمش
  سریع زود زودتر فوری عجله آماده مرتب درست تهیه طراحی تبدیل تبدیلش درستش مرتبش آمادش انجام قرار جا استفاده کمک ارائه نشون نشان زحمت زحماتتون زحماتتان
  ها تشکر اضافه درد نکنه نکند بی دارم داریم لازم نیاز دارین دارید میخوایم میخواهیم میخاستم می خوام خوایم خواهم خواهیم باید قراره
  (?:ب|ن)?کن(?:م|ی|ید|ین|یم|ه|ند)? (?:بساز|بچین|دربیار|بیار|بیاور|بذار|بزار|بگذار|بنویس|بده|بد|بدی|ده|دهی|نمای|بفرمای|بگیر)(?:م|ی|ید|ین|یم|د)? میشم میشیم میشود
  بشه شه شود بشود باشه باشد نباشه نباشد شده کردم کنند
  بیاد بیاید دربیاد درآید مال داره میذارم میزارم میگذارم ذارم میفرستم فرستم گذاشتم فرستادم
  برا جهت ارسال گردد گردید فرمایید فرمائید تقسیم یادداشت یادداشتهای دقیقه ساعت صبح ظهر عصر شب سریعتر نمیخوام نوشتم قشنگش خوشگلش بزرگ درشت زیاد رسمی
  بفرست بفرستید بفرستین عزیزم خسته نباشید نباشین ترم آخرمه فرداست فردای دانشجوی تغییر بدون
  قشنگ خوشگل شیک زیبا تمیز ساده کوتاه مختصر آبی سبز قرمز رنگی اول آخر
  (?:پایان)?نامه پایان دفاع (?:ارشد|دکتری|کارشناسی)${ending} سلام فردا پسفردا امروز امشب هفته بعد دیگه کلاس${ending} مدرسه${ending} دانشگاه${ending} درس${ending} جلسه جشن اولیا (?:دختر|پسر|بچه|معلم|استاد|مشتری|همکار|رئیس|مدیر|برادر|خواهر|مادر|پدر|مامان|بابا|همسر|خانم|دوست|عمو|خاله)${ending}
  (?:عروسی|تولد|مراسم|ختم|یادبود|نمایشگاه|دورهمی|مهمونی|مهمانی|اداره|شرکت|هیئت|مسجد|باشگاه|پخش|نمایش|مانیتور|تلویزیون|ویدئو)${ending}
`)

const tokensOf = (text: string) =>
  latinDigits(text)
    .replace(/[\u200c\u064b-\u0652]/g, '')
    .match(/[\p{L}\p{N}]+/gu) ?? []

/** «درس علوم», «کلاس پنجم» */
const lesson = /(?<!\p{L})(درس|کلاس|پایه|رشته|کنفرانس) \p{L}+/gu

/** «متن ارائه:», «همین» */
const alone =
  /^(?:موضوع|عنوان|کنفرانس درس|خسته نباشید|متن(?:ش| من| ما)?(?: ارا[ئی]ه| کنفرانس| سخنرانی)?(?: من)?(?: این(?:ه| است))?|همین(?:ا| ?ها)?|(?:کوتاه|مختصر|خلاصه|قشنگ|خوشگل|شیک|ساده) باش[هد]|تموم|تمام|پایان|(?:خوب |خب )?(?:بچه ?ها|دوستان|همه) (?:گوش|توجه) (?:بدید|بدین|کنید|کنین))$/u

/** Their text, or what one does for somebody. */
const ours = words(`
  ${slides} ${talk} (?:متن|مطلب|مطالب|نوشته|تحقیق|پروژه|فایل|خلاصه|جزوه|یادداشت|یادداشتهای)${ending}
  کن کنید کنین بکن بساز بسازید بسازین بچین بچینید دربیار دربیارید بذار بذارید بزارید بگذارید بنویس بنویسید فرمایید بفرمایید برام برایم واسم میخوام میخواستم میخوایم خوام
`)
const styled = words('قشنگ خوشگل شیک زیبا رنگی رسمی خلاصه کوتاه مختصر آماده عکس فونت بزرگ آبی')
const thanked = words('ممنون ممنونم ممنونتم ممنونتونم مرسی متشکرم سپاس سپاسگزارم دستت دستتون')
const deck = words(slides)
const speech = words(`${slides} ${talk}`)

/** «دخترم باید درباره … ارائه بده», «اینو برای … می‌خوام»: whoever says so speaks of the text, whatever else they tell. */
const handingOver = [
  /^لطفاً? .*متن(?:و| رو| را)(?:\s|$)/,
  /(?:^|\s)متن(?:ش|م)(?:و| رو| را)?(?:\s|$)/,
  /(?:^|\s)این(?:م|و|ا|ارو|ها)?(?: رو| را)?(?: متن| مطلب| مطالب)?(?: رو| را)? (?!.*(?:^|\s)که\s).*(?:می[ ‌]?خوا(?:م|هم)|لازم دارم|اسلاید|پاور ?پوینت)/,
  /(?:^|\s)(?:دخترم|پسرم|بچه[ ‌]?ام|بچم|خواهرم|برادرم|همسرم|خانمم|شوهرم) .*(?:ارا[ئی]ه|کنفرانس|سخنرانی) (?:بد[هن]|بدهد|دار[هد])/,
]
const mostHandedOver = 110
/** «در هر اسلاید …», «چطور یک پاورپوینت …» are about slides. */
const aboutSlides = /(?:^|\s)(?:هر|چطور|چگونه|چرا|آموزش|نکات|خوب|یعنی|نرم[ ‌]?افزار)(?:\s|$)/
const wantsSlides = (sentence: string) =>
  tokensOf(sentence).some((word) => deck.test(word)) && !aboutSlides.test(sentence) && readWords(sentence).hasVerb()

/** An opening that tells of the text and what it is for, in whatever words. */
export const speaksOfText = (sentence: string): boolean =>
  sentence.length < mostHandedOver && (wantsSlides(sentence) || handingOver.some((words) => words.test(sentence)))

function isSaidToUs(sentence: string, side: 'first' | 'last'): boolean {
  const tokens = tokensOf(sentence.replace(lesson, '$1'))
  // «اسلاید ۱: …»
  if (/^\S+ \d+$/.test(tokens.join(' '))) return false
  if (alone.test(tokens.join(' '))) return true
  const has = (kind: RegExp) => tokens.some((word) => kind.test(word))
  const unknown = tokens.filter((word) => !isKnown(word)).length
  if (tokens.length < 2) return false
  // «لطفا تا فردا انجام بدید» at the end may be the last thing that the text wants.
  if (side === 'last') return unknown === 0 && (has(deck) || has(thanked) || (has(addressed) && has(styled)))
  // «من دانشجوی مدیریت هستم و این ارائه …»: one word of their own, where all else is plain.
  return has(addressed) && has(ours) && unknown <= (tokens.length > 5 && has(speech) ? 1 : 0)
}
const isKnown = (word: string) => addressed.test(word) || beside.test(word)

/** The line without what its first or last sentences say to us. */
export function withoutWordsToUs(line: string, side: 'first' | 'last'): string {
  if (isSaidToUs(line, side)) return ''
  const sentence = (side === 'first' ? /^.+?[.!؟?:،](?=\s)/su : /(?<=[.!؟?])\s+[^.!؟?]+[.!؟?]?$/u).exec(line)?.[0] ?? ''
  if (!sentence || !isSaidToUs(sentence, side)) return line
  const rest = side === 'first' ? line.slice(sentence.length) : line.slice(0, -sentence.length)
  return withoutWordsToUs(rest.trim(), side)
}

/** Only as one speaks: «می‌خواهیم غذای سالم بفروشیم» is what a firm is for. */
const doubts = [
  /^(?:من |ما |سلام )?(?:می[ ‌]?خوا(?:م|ستم)|لازم دارم) /,
  /(?:^|\s)می[ ‌]?خوا(?:م|یم) .*(?:این|متن|جمله|اسلاید).* (?:بیاد|باشه|بشه)$/,
  /(?:^|\s)(?:پاور ?پوینت|اسلاید)\S*(?:\s.*)? (?:می[ ‌]?خوا(?:م|ستم|هم|یم)|لازم دار(?:م|یم)|بساز(?:ید|ین)?)(?:\s|$)/,
]

/** Whether what would open the slides may only be said to whoever makes them: in quotes it is shown. */
export const mayBeSaidToUs = (opening: string): boolean => doubts.some((words) => words.test(opening))
