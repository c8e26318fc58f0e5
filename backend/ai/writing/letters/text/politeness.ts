import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { reworded, type Wording } from '#backend/ai/hub/text-tools/reworded.ts'
import { isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { findOrders } from '#backend/ai/hub/words/orders.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { vocative } from './reader-phrases.ts'

const inEnglish =
  /(?:^|(?<=[\s،]))(?:به (?:زبان )?انگلیسی(?: (?:باشه|باشد))?|انگلیسی(?= (?:بنویس|بگو|بزن|بفرست))|(?<=(?:ایمیل|نامه|پیام|متن)ی? )انگلیسی)(?=[\s،.]|$)/u

const manners = {
  friendly: 'دوستانه|صمیمی|صمیمانه|خودمونی|خودمانی',
  formal: 'رسمی|اداری|محترمانه|مؤدبانه|مودبانه|جدی|قاطع|قاطعانه',
}
const anyManner = `(?:خیلی |کمی )?(?:${manners.friendly}|${manners.formal})`
/** «… لحنش رسمی و محترمانه باشه» */
const sounding = new RegExp(
  `(?:[\\s،,.؛]+(?:لطفاً? )?(?:(?:لحنش?|متنش?|نامه|ایمیل|فقط) )?${anyManner}(?: و ${anyManner})* (?:باشه|باشد|بنویس|بنویسید)|[،,؛] ${anyManner}(?: (?:و|ولی|اما) ${anyManner})*|[\\s،,؛]+با احترام)[.!]*$`,
  'u',
)

/** «هزینش», «بستت»: many leave out the «ه» before an ending. */
const isShortened = (word: string, stem: string) =>
  /^(?:بست[تش]|رشت[مش])$/.test(word) || (isNoun(`${stem}ه`) && !isEntry(word) && !isEntry(stem) && !isVerb(word))

/** Written in one piece or two. */
const compounds: Wording[] = [
  [
    /(?<![\p{L}\u200c])(\p{L}{2,}?)([مشت]|[مشت]ون)(?![\p{L}\u200c])/gu,
    (all, stem, ending) => (isShortened(all, stem!) ? `${stem}ه\u200c${ending!.length > 1 ? '' : 'ا'}${ending}` : all),
  ],
  // «غذاش سرد رسید»
  [/(?<!\p{L})(غذا|کالا|صدا)([متش])(?!\p{L})/gu, '$1ی$2'],
  // «تو شام بخور»
  [/(?<=^|\s)تو (?=\p{L}+ (?:بخور|بخواب|بگیر|بخر|بپز|بده|بیار)(?!\p{L}))/gu, ''],
  // «توهین کرد شماره پلاک ۲۳ …», «مونده کد ۸۸۴۵»
  [
    /([\p{L}‌]+) (?=(?:کد|پلاک|شماره)(?: [^\s\d۰-۹،]+){0,2} [\d۰-۹])/gu,
    (all, word) =>
      isVerb(plainText(word!)) || /(?:شده|کرده|مونده|مانده|رسیده|افتاده|..ست)$/.test(word!) ? `${word}، ` : all,
  ],
  // «چک برگشتی رو آوردم»
  [/(?<=\p{L}ی) رو (?=(?:آورد|برد|داد|گرفت|خرید|فرستاد|دید)\p{L}{0,2}(?!\p{L}))/gu, ' را '],
  // «پولمو پس بدن»
  [
    /(?<![\p{L}‌])([\p{L}‌]{2,}(?:[مشت]|[متش]ون))و(?=\s)/gu,
    (all, thing) => (isEntry(plainText(all)) || isVerb(plainText(all)) ? all : `${thing} رو`),
  ],
  [/(?<!\p{L})دیگه[ ‌]م(?= )/gu, 'دیگرم'],
  // «نمیام سرکار مریضم»: nobody is ill «سرکار».
  [/(?<=\p{L}م )سرکار(?= \p{L})/gu, 'سر کار،'],
  [/(?<!\p{L})(دیجی|فارغ) (?=(?:کالا|التحصیل)\p{L}*)/gu, '$1‌'],
  [/(?<!\p{L})دندون[ ‌]?(?=پزشک)/gu, 'دندان‌'],
  [/(?<!\p{L})(میان) (ترم)/gu, '$1‌$2'],
  [/(?<!\p{L})فردام(?= )/gu, 'فردایم'],
  [/(?<!\p{L})رفت و آمد(?!\p{L})/gu, 'رفت‌وآمد'],
  [/(?<!\p{L})هر (?:کی|کس)(?= )/gu, 'هرکس'],
  [/(?<!\p{L})(دعوت|استعفا|شکایت|رضایت|معرفی|توصیه|معذرت) (نامه)(?!\p{L})/gu, '$1‌$2'],
]

interface Bare {
  text: string
  /** Who is greeted in the text itself. */
  called?: string
  wantsEnglish: boolean
  /** How it should sound, where the request says so. */
  tones?: readonly string[]
}

/**
 * Takes off what users say to the writer around their request: greetings, thanks, and how the letter should be. In an answer
 * that gives no order, the thanks are for its reader.
 */
export function withoutPoliteness(typed: string, isAnswer = false): Bare {
  const wantsEnglish = inEnglish.test(typed)
  // «ماشینم صفره» is no «سفره».
  let text = correctPersian(
    typed
      .replace(/(?<!\p{L})(?:یه|یک)[ ‌]?کم(?= )/gu, 'کمی')
      .replace(/(?<!\p{L})ام[ ‌]اس(?!\p{L})/gu, 'ام‌اس')
      .replace(/(?<=(?:ماشین|خودرو|گوشی)\S* )صفره(?!\p{L})/gu, 'صفر است')
      .replace(/پیاده[ ‌]?رو رو(?= )/gu, 'پیاده‌رو را'),
  )
    .output.replace(inEnglish, ' ')
    .replace(/[^\S\n]+/g, ' ')
    .trim()
  text = reworded(text, compounds)
  // «نامه به دادگاه نمی‌خوام، فقط یه اخطار …»
  text = text.replace(
    /^(?:(?:یه|یک) )?(?:نامه|متن|پیام|ایمیل) [^،.]{2,30} (?:نه|نمی‌خوا(?:ه)?م)، (?:فقط )?(?=\S+ \S)/u,
    '',
  )
  // «ایمیل رسمی: …»
  text = text.replace(new RegExp(`^(?:یه |یک )?(?:ایمیل|نامه|متن|پیام|پیامک|یادداشت)(?: ${anyManner})*: `, 'u'), '')
  // «با سلام خدمت همسایگان، …»
  const [greeted = '', greetedOne] =
    /^(?:با )?(?:سلام|درود)(?: و (?:احترام|ادب|عرض ادب|درود))? خدمت ([^،:.\n]{2,40})[،:.\n]\s*/u.exec(text) ?? []
  text = withoutGreeting(text.slice(greeted.length)).replace(
    /^(?:اگ[هر] (?:می‌?ش[هو]د?|ممکنه?(?: است)?|زحمتی نیست|لطف کنی)|خواهش می‌?کنم|لطف کنید?|بی‌?زحمت|زحمت بکشید?) (?=[^:،]*(?:بنویس|بگو|بگید|بزن))/u,
    '',
  )
  const [salutation = '', called = greetedOne] = vocative.exec(text) ?? []
  text = text.slice(salutation.length)
  // «از کیکی که فرستادی ممنونم» thanks the reader.
  const thanksReader =
    /(?:^|[،.؛\n] ?|(?:بگو|بنویس|که|و) )(?:(?:از|بابت|برای) [^،.؛\n]*|ازش(?:ون)?) (?:ممنون|متشکر|سپاسگزار)\S*[.!]*$/u.test(
      text,
    )
  if (!thanksReader && (!isAnswer || findOrders(text).length > 0)) {
    const rest = withoutThanks(text)
    // «قبول می‌کنم و ممنونم» thanks the reader.
    text = / و$/.test(rest) && /ممنونم/.test(text) ? text : rest.replace(/ و$/, '')
  }
  // «میشه … بنویسی که …؟» asks the writer, not the reader.
  if (
    /^(?:چطور|چجوری|چگونه|میشه|می‌?شود|می‌شه|می‌?تونی|می‌?توانی) .*(?:بنویسی|بگی|بزنی|بفرستی|بگم|بنویسم)(?= )/u.test(text)
  )
    text = text.replace(/[؟?](.*)/su, (_, more) => (more ? `،${more}` : ''))
  const [style] = sounding.exec(text) ?? []
  if (style) text = text.slice(0, -style.length)
  return {
    text,
    called,
    wantsEnglish,
    ...(style && { tones: [new RegExp(manners.friendly, 'u').test(style) ? 'friendly' : 'formal'] }),
  }
}
