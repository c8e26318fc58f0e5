import { readWords } from '../words/read-words.ts'
import { isDenial, isVerb } from '../words/verbs.ts'
import { day } from './times-and-amounts.ts'

// What a summary has to keep, and which sentences can't stand alone in it.

/** What became of a thing. */
export const outcome =
  /(?:کم|زیاد|بیشتر|کمتر|گران|ارزان|خراب|بسته|تعطیل|نصف|برابر|خشک) (?:شد|می‌ش)|\p{L}{2,}‌?تر (?:شد|بود)|به \S+ (?:درصد )?رسید|(?:بالا|پایین) (?:رفت|آمد)|افزایش|کاهش|(?<!\p{L})افت (?:داشت|کرد)/u

/** Whom to call, where to look and until when: whoever reads only the summary needs it too. */
const needed = /[\d۰-۹][\d۰-۹ -]{6,}|[a-z\d]\.[a-z]{2,}|مهلت|(?<!\p{L})ن?باید(?!\p{L})|ممنوع|هرگز|لطفا|خواهشمند/iu
const months = 'فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند'
const fact = new RegExp(
  `[\\d۰-۹]|(?<!نیم |چند )ساعت|درصد|تومان|رایگان|فقط|(?:از|تا|اول|آخر|در) (?:${months})(?!\\p{L})|${day}`,
  'u',
)
/** What harms, what holds only sometimes, and what all the rest leads to. */
const grave = new RegExp(
  `(?<!\\p{L})(?:${[
    'خطر(?:ناک|ات)?(?! (?:را )?(?:کم|کاهش))|سمی|مسموم\\S*|کشنده|هشدار|احتیاط|حساسیت|فوری|جریمه|فسخ|ممنوعیت|موظف\\S*|الزامی|اجباری|لازم|(?:حق|اجازه) .{0,40}ندار\\S*|معاف\\S*|وگرنه',
    // «نزنید», «نگذارید»
    'ن(?!می|ا|و)\\p{L}{2,}(?:ید|ین)',
    'کلاهبردار\\S*|تقلب\\S*|سرقت|کور|خفگی|سوختگی|آسیب|زخمی|کشته|را می‌کشد|می‌پوساند|می‌سوزاند|به هم می‌(?:زند|ریزد)|مضر|زیان\\S*|ضرر|لغو',
    'مگر|فقط|تنها (?:در صورتی|به شرطی|زمانی|وقتی)|اگر|اگه|در صورتی?|به شرط\\S*|هر (?:نفر|کس|کسی|عضو|خانواده)|مشروط|تا (?:تاریخ|پایان|آخر|قبل)|حداکثر|دست‌کم|حداقل',
    '(?:برای|واسه) همین|از این رو|به این ترتیب|در نتیجه|نتیجه|مهم‌تر|مهم این|پس(?! از)|بنابراین|سرانجام|بالاخره|آخرش|در نهایت|در پایان|در کل|در مجموع|خلاصه|پیشنهاد می‌کن\\S*|توصیه می‌\\S+',
    'ناگهان|یهو|یکهو|متأسفانه|متاسفانه',
    'تصمیم|قرار شد|تصویب|موافقت|توافق|قبول کرد\\S*|پذیرفت\\S*|انتخاب (?:شد|کرد)\\S*|پسندید\\S*|رأی',
    '(?:دکتر|پزشک|مشاور|وکیل|پژوهش‌?\\S*|کارشناس\\S*) .*(?:گفت\\S*|می‌گوی\\S*|نشان)',
  ].join('|')})(?![\\p{L}‌])`,
  'u',
)

/** An article is read for what it is about, a notice for each price, day and «نداریم». */
export const longestNotice = 12
/** «… داریم», «… بیاورید», «تا شنبه …»: speaks to its readers, or tells them a day. */
export const toReaders = new RegExp(
  `لطفا|تومان|تومن|ساعت [\\d۰-۹]|(?:(?:می‌\\p{L}+|دار|نیست|هست|خواه)یم|(?:دار|هست|توان|خواه|کن|ده|(?<!\\p{L})ب\\p{L}{2,})ید)[.!]?$|(?<!\\p{L})(?:${months})(?!\\p{L})|${day}`,
  'u',
)

/** Of «سه مشکل» none may be missing. */
const counted = /^(?:اول|دوم|سوم|چهارم|پنجم|نخست|یکی)(?:ین)?(?!\p{L})/u

/** «به خانم نجفی بگویند» */
const isAsked = (sentence: string) =>
  /(?<!\p{L})ب\p{L}+ند[.!]?$/u.test(sentence) && !/بتوان|خواسته|(?<!\p{L})تا /u.test(sentence)

export const isNeeded = (sentence: string, isShort: boolean, isNotice: boolean) =>
  needed.test(sentence) ||
  grave.test(sentence) ||
  counted.test(sentence) ||
  (isShort && ((outcome.test(sentence) && !isAddition(sentence)) || limiting.test(sentence))) ||
  (isNotice &&
    (fact.test(sentence) ||
      isStep(sentence) ||
      isAsked(sentence) ||
      readWords(sentence).list.some(({ text }) => forbids(text))))

/** «نخورید», «نمی‌پذیریم», and not «نبودم», of which stories tell. */
const forbids = (word: string) =>
  isDenial(word) &&
  !/^(?:ندارند|ندارن)$/.test(word) &&
  /^ن(?:می|دار|یست|کن|خر|ده|رو|زن|گو|خور|گیر|ذار|شو)|(?:ید|ین|یم)$/.test(word)

const contrast = 'اما|ولی|البته|با این حال|با این همه|با این وجود|با همهٔ? این‌?ها'

const leaning = new RegExp(
  `^(?:${contrast}|${[
    'بنابراین|پس|در نتیجه|به همین|برای همین|از این|همچنین|بعد|سپس|وقتی|آن وقت|در غیر این|وگرنه|زیرا|چون|یعنی',
    'این|آن|همین|همان|او|آنها|آن‌ها|اینها|این‌ها|\\S+ (?:دیگر|این|همین)|(?:هزینهٔ?|دلیل|علت|نتیجهٔ?) آن|.* (?:آنجا|آن‌جا|این (?:روش|کار|راه|طرح|وضع))',
  ].join('|')})(?![\\p{L}‌])`,
  'u',
)

/** Says little without the sentence before it: «او …», «هزینهٔ آن …», «گفت …». */
export const leans = (sentence: string) =>
  leaning.test(sentence) || isAddition(sentence) || isVerb(sentence.split(' ')[0]!)

/** Takes back a part of the sentence before it, which must not stand alone then. */
export const limiting = new RegExp(`^(?:${contrast}|حالا|الان|اکنون|مگر|به جز|به‌جز)(?![\\p{L}‌])`, 'u')

/** In a recipe or a guide every sentence is a step. */
export const isStep = (sentence: string) => /(?:کنید|دهید|(?<!\p{L})ب\p{L}{2,}ید|کنین|بدید)[.!]?$/u.test(sentence)

/** «اتاق تاریک هم کمک می‌کند» adds something, and concludes nothing. */
export const isAddition = (sentence: string) => /^(?:همچنین|ضمناً?|\S+(?: \S+){0,4} (?:هم|نیز)(?!\p{L}))/u.test(sentence)
