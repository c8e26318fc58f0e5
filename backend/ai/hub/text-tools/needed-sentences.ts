import { readWords } from '../words/read-words.ts'
import { isDenial, isVerb } from '../words/verbs.ts'
import { day } from './times-and-amounts.ts'

// What a summary has to keep, and which sentences can't stand alone in it.

/** What became of a thing. */
export const outcome =
  /(?:کم|زیاد|بیشتر|کمتر|گران|ارزان|خراب|بسته|تعطیل|نصف|برابر|خشک|بهتر|بدتر) (?:را )?(?:شد|می‌ش|می‌کن)|\p{L}{2,}‌?تر (?:شد|بود)|به \S+ (?:درصد )?رسید|(?:بالا|پایین) (?:رفت|آمد)|افزایش|کاهش|(?<!\p{L})افت (?:داشت|کرد)/u

/** Whom to call, where to look and until when: whoever reads only the summary needs it too. */
const needed =
  /[\d۰-۹][\d۰-۹ -]{6,}|[a-z\d]\.[a-z]{2,}|مهلت|می‌ترسم|یاد(?:ت|تون|تان) (?:نره|نرود|باش)|(?<!\p{L})ن?باید(?!\p{L})|ممنوع|هرگز|لطفا|خواهشمند|خواهش می‌کن|(?<!\p{L})می‌خوا(?:هم|م|ستم|هیم|یم)(?!\p{L})|(?:مراجعه|تماس|ثبت‌نام|اقدام|ارسال|همراه) .*ی[دن][.!]?$|(?<!\p{L})نشون?د[.!]?$/iu
const months = 'فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند'
const fact = new RegExp(
  `[\\d۰-۹«]|همراه(?:ت[او]ن)? (?:داشته )?باش|آزاد است|(?<!نیم |چند )ساعت|درصد|تومان|رایگان|فقط|(?:از|تا|اول|آخر|در) (?:${months})(?!\\p{L})|${day}`,
  'u',
)
/** «از اول بهمن اجرا می‌شود», «جلسهٔ بعدی دوشنبه است» */
const coming = new RegExp(
  `(?:${day}|(?<!\\p{L})(?:${months})(?!\\p{L})).*(?:می‌\\p{L}+|است|هست|خواهد \\p{L}+)[.!]?$`,
  'u',
)
const hours = 'یک|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|یازده|دوازده|[\\d۰-۹]+'
/** «از ساعت یازده منتظرتونیم», but «از ساعت هفت توی صف بودم» */
const meeting = new RegExp(
  `(?<!\\p{L})ساعت (?:${hours})(?!\\p{L}).*(?:منتظر|می‌\\p{L}+|باش\\p{L}+|بیا\\p{L}*)[.!]?$|منتظرت`,
  'u',
)
/** What harms, what has to be or was decided, and what holds only sometimes. */
const grave = new RegExp(
  `(?<!\\p{L})(?:${[
    'خطر(?:ناک|ات)?(?! (?:را )?(?:کم|کاهش))|سمی|سم دار\\S*|خودداری|مسموم\\S*|کشنده|هشدار|احتیاط|حساسیت|فوری|جریمه|فسخ|ممنوعیت|موظف\\S*|الزامی|اجباری|لازم|(?:حق|اجازه) .{0,40}ندار\\S*|معاف\\S*|وگرنه',
    // «نزنید», «نگذارید»
    'ن(?!می|ا|و)\\p{L}{2,}(?:ید|ین)|ن[دخرز](?:ید|ین)',
    'خط (?:و خش|کوچک|افتاده)|ایراد|ترک خورده|شکسته|سوخته|خراب(?:ه| است| شد\\S*)|(?:مثبت|منفی) (?:بود|است|شد)|جان (?:خود|کسی)|کسی کشته|مصدوم|مجروح|جراحت|بیمارستان|فوت|جان باخت\\S*|درگذشت|کلاهبردار\\S*|تقلب\\S*|سرقت|کور|نشتی?|خفگی|سوختگی|آسیب|زخمی|کشته|را می‌کشد|می‌پوساند|می‌سوزاند|به هم می‌(?:زند|ریزد)|مضر|زیان\\S*|ضرر|لغو',
    'که (?:\\S+ )*ن\\S+ (?:باشد|باشند) .*|مگر|فقط|تنها (?:در صورتی|به شرطی|زمانی|وقتی)|اگر|اگه|در صورتی?|به شرط\\S*|نفری|هر (?:نفر|کس|کسی|کی|کدوم|عضو|خانواده)|مشروط|تا (?:تاریخ|پایان|آخر|قبل)|حداکثر|دست‌کم|حداقل',
    'تصمیم|بهتره|قرار شد|مقرر شد|برنده شد\\S*|مأمور شد|رد شد|موکول|تأکید|تاکید|نمی‌خواهم|تصویب|موافقت|توافق|از (?:مردم|همه|شهروندان|ما|شما|\\S+ها) خواست\\S*|قبول کرد\\S*|پذیرفت\\S*|انتخاب (?:شد|کرد)\\S*|پسندید\\S*|رأی',
  ].join('|')})(?![\\p{L}‌])`,
  'u',
)
/** What all the rest leads to. */
const concluding =
  /(?<!\p{L})(?:(?:برای|واسه) همین|از این رو|به این ترتیب|در نتیجه|نتیجه|مهم‌تر|مهم این|بنابراین|سرانجام|بالاخره|آخرش|در نهایت|در پایان(?! (?:دوره|کلاس|جلسه|سال|ماه|هفته|ترم|مراسم))|در کل|در مجموع|خلاصه|به نظر(?:م| من| می‌رسد)|پیشنهاد (?:داد|کرد|می‌کن|می‌ده)\S*|توصیه می‌\S+)(?![\p{L}‌])/u
/** What changes a story, and what those say who know. */
const telling =
  /(?<!\p{L})(?:پس(?! از)|بهتر است|(?:مهم|معروف|مشهور|بزرگ)‌?ترین|باعث|مفید|درمان|فهمیدم|فهمیدیم|متوجه شد\S*|معلوم شد|ناگهان|یهو|یکهو|متأسفانه|متاسفانه|(?:دکتر|پزشک|مشاور|وکیل|پژوهش‌?\S*|تحقیقات|مطالعات|آزمایش\S*|کارشناس\S*) .*(?:گفت\S*|می‌گوی\S*|نشان))(?![\p{L}‌])/u

export const hasMoney = (sentence: string) => /(?:هزار|میلیون|میلیارد|[\d۰-۹]) (?:تومان|تومن)/.test(sentence)
/** A summary goes without only where it would be no shorter otherwise. */
export const isTelling = (sentence: string) => fact.test(sentence) || telling.test(sentence) || outcome.test(sentence)

/** An article is read for what it is about, a notice for each price, day and «نداریم». */
export const longestNotice = 12
/** «… داریم», «… بیاورید» */
export const toReaders =
  /لطفا|(?:(?:می‌\p{L}+|دار|نیست|هست|خواه)یم|(?:دار|هست|باش|توان|خواه|کن|ده|(?<!\p{L})ب\p{L}{2,})ی[دن]|(?<!\p{L})(?:ن?کن|[بن](?:خر|رو|ده|گو|گیر|ذار)|ن?یا))[.!]?$/u

/** Of «سه مشکل» none may be missing. */
const counted = /^(?:اول|دوم|سوم|چهارم|پنجم|نخست|یکی)(?:ین)?(?!\p{L})/u

/** «به خانم نجفی بگویند» */
const isAsked = (sentence: string) =>
  /(?<!\p{L})ب\p{L}+ند[.!]?$/u.test(sentence) && !/بتوان|خواسته|(?<!\p{L})تا /u.test(sentence)

/** «شهریه ۴ میلیون تومان است» */
export const fee =
  /(?<!\p{L})(?:شهریه|کرایه|ودیعه|رهن|اجاره|ورودی|ویزیت|هزینهٔ? هر)(?:ٔ|‌?ش|‌اش)?(?!\p{L}).*(?:تومان|تومن|میلیون|رایگان)/u

export const isNeeded = (sentence: string, isNotice: boolean) =>
  needed.test(sentence) ||
  coming.test(sentence) ||
  meeting.test(sentence) ||
  fee.test(sentence) ||
  grave.test(sentence) ||
  concluding.test(sentence) ||
  counted.test(sentence) ||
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

const contrast = 'اما|ولی|البته|از سوی دیگر|از طرف دیگر|در مقابل|برعکس|با این حال|با این همه|با این وجود|با همهٔ? این‌?ها'

const leaning = new RegExp(
  `^(?:${contrast}|${[
    'بنابراین|پس|در نتیجه|به همین|برای همین|از (?:این|آن|اون|همین|همون|همان)|همچنین|بعد(?! از)|بعدها|سپس|آن وقت|در غیر این|وگرنه|زیرا|چون|یعنی',
    '(?:هنوز|تا (?:امروز|الان|حالا))(?: هم)? (?:هیچ|کسی|جوابی?|خبری?|پاسخی?)|گفتن|حالا|الان|اکنون|ماجرا|اولش|اوایلش|بعدش|آخرش|هر دو|هر سه|این|آن|همین|همان|او|آنها|آن‌ها|اینها|این‌ها|(?!تا )\\S+ (?:دیگر|این|همین)|(?:هزینهٔ?|دلیل|علت|نتیجهٔ?) آن|(?:\\S+ ){1,7}(?:او|وی|ایشان|آن‌?ها)|.* (?:آنجا|آن‌جا|این (?:روش|کار|راه|طرح|وضع))',
  ].join('|')})(?![\\p{L}‌])`,
  'u',
)

const pointing =
  /(?<![\p{L}‌])(?:این|آن|همین|همان|اون|همون) (?!که|قدر|طور|سال|ماه|هفته|روز|شب|مدت|امروز|امشب|الان|فردا|حالا)(\p{L}{3,})/gu

/** Says little without the sentence before it: «او …», «هزینهٔ آن …», «گفت …», «دکتر گفت این حالت …». */
export const leans = (sentence: string, beginning = '') =>
  leaning.test(sentence) ||
  isAddition(sentence) ||
  isVerb(sentence.split(' ')[0]!) ||
  // «حالا هر دو رفته‌اند»
  isVerb(/ هر (?:دو|سه) (\S+)/.exec(sentence)?.[1] ?? '') ||
  [...sentence.matchAll(pointing)].some(([, thing]) => !isVerb(thing!) && !beginning.includes(thing!))

/** Takes back a part of the sentence before it, which must not stand alone then. */
export const limiting = new RegExp(`^(?:${contrast}|حالا|الان|اکنون|مگر|به جز|به‌جز)(?![\\p{L}‌])`, 'u')

/** In a recipe or a guide every sentence is a step. */
export const isStep = (sentence: string) => /(?:کنید|دهید|(?<!\p{L})ب\p{L}{2,}ی[دن]|کنین|بدید)[.!]?$/u.test(sentence)

/** «اتاق تاریک هم کمک می‌کند» adds something, and concludes nothing. */
export const isAddition = (sentence: string) => /^(?:همچنین|ضمناً?|\S+(?: \S+){0,4} (?:هم|نیز)(?!\p{L}))/u.test(sentence)
