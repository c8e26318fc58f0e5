import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { few } from './in-writing.ts'
import { duration } from './read-job.ts'

/** «۳۴ ساله», «متولد ۱۳۷۵»: in the midst of what tells of work. */
export const aside =
  /^(?:(?:[\d۰-۹]+|(?:بیست|سی|چهل|پنجاه|شصت)(?: و \S+)?) سال(?:ه(?:‌ام)?|مه)(?: هستم)?(?! که| سابقه)|متولد [\d۰-۹/]+|(?:کد|شماره) ملی:? [\d۰-۹]+|(?:متاهل|متأهل|مجرد)(?: هستم)?|(?:خانم|آقا|[۲-۶2-6][\d۰-۹])(?=[،,]))(?= |[،,]|$)/

/** «…، تایپ سریع، خانم، ۳۲» */
export const asideBehind = /(?:[،,] (?:خانم|آقا|متاهل|متأهل|مجرد|[۲-۶2-6][\d۰-۹](?: ساله)?))+$/

/** When something was in one's own life: «قبل از ازدواج حسابدار بودم». */
export const beforeOrAfter =
  /^(?:من )?(?:قبل|بعد|پس|پیش)(?: از)? (?:ازدواج|سربازی|خدمت|طلاق|زایمان|بارداری|دانشگاه|دیپلم)\S* (?!کردم|رفتم|شدم)/

/** «لیسانس مدیریت گرفتم از دانشگاه …» */
export const studiedAt =
  /^(?:من )?(?:تازه )?(.+?) (?:را )?(?:گرفتم|گرفته‌ام|دارم|خواندم) ((?:از )?(?:دانشگاه|علوم پزشکی|هنرستان|دانشکده) .+)$/

export const spanIn = /^(در [^،]+ (?:سال|ماه)|\S+ (?:سال|ماه) (?!است )[^،]+)(?:، (.+))?$/

export const stillThere =
  /(?:^|،? )(?:و )?(?:(?:تاکنون|تا اکنون|اکنون|حالا|هنوز)(?: هم)? (?:همان|آن)[ ‌]?جا(?: هستم| کار می‌کنم| مشغول به کار هستم)|تا ?‌?اکنون|تاکنون)$/
export const begun = /^(?:(?:بعد از آن|بعد|سپس) )?(رفتم (?:به |در )?(?:یک )?)?(.+)$/

/** Said to whoever writes the resume. */
export const isOrder = (text: string): boolean => {
  const last = text.split(' ').at(-1)!
  return /^(?:ب\S{2,}|کن|بد)(?:ی|ید)$/.test(last) && isVerb(last) && !isNoun(last)
}

/** «با ۳۰ سال سابقه هستم» */
export function experienceIn(text: string): string {
  const [, long] = /^با (\S+ (?:سال|ماه) (?:سابقه|تجربه).*?)(?: هستم)?$/.exec(text) ?? []
  return long && !readWords(long).hasVerb() ? long : text
}

export const isGivenUp = /(?:^| )(?:ولش?|رها\S*|نصفه|نیمه‌?کاره|ناتمام|انصراف) /

/** «مربی بودم، حدود پنج سال» */
export const isDuration = new RegExp(`^${duration}$`, 'u')

export const isFewYears = new RegExp(`^(?:${few}) سال$`, 'u')

export const certificate =
  /^(?:من )?((?:آیلتس|تافل|[A-Z]{3,}[\w+-]*)(?: [\w۰-۹./]+)?(?: و [A-Z]{3,}[\w+-]*)?) دارم$|^(?:من )?(پروانه (?:وکالت|طبابت|کسب|اشتغال)[^،,]*?)(?: دارم)?$|^(?:من )?((?:گواهی‌?نامه|گواهی ?نامه|گواهی|مدرک|پروانه)(?:ٔ|‌ی|‌های)?(?: .+?)?)(?: (?:را|هم))* (?:دارم|گرفته‌?ام|گرفتم)$|^(?:من )?((?:دوره|کارگاه)(?:ٔ|‌ی|‌های)? (?!در |به |با |پیش |نزد ).+?)(?: (?:را|هم))* (?:گرفته‌?ام|گرفتم|گذراندم|گذرانده‌ام|گذراندم|دیده‌ام|دیدم)$|^(گواهی ?‌?نامهٔ?(?: رانندگی)?(?: پایه [\p{L}\d۰-۹]+)?|(?:آیلتس|تافل) [\d۰-۹./]+|گواهی [A-Z][\w ]+)$/u
