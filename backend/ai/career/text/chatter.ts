import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { isAside } from './labelled-entries.ts'
import { namesTrade } from './missed-work.ts'

/** Said to whoever writes the resume: «یک رزومه می‌خواهم», «دنبال کار هستم», «آقا». */
const talk =
  /^(?:سلام|درود|ممنون|مرسی|لطفاً?|مجرد|مت[اأ]هل|باسمه|بسم|به نام خدا)(?: |$)|^(?:آقا|خانم|زن|مرد|جوان)(?: هستم.*| [\d۰-۹]+ ساله? هستم)?$|رزومه.*(?:می‌خوا|لازم|بنویس|بساز|درست|من$)|می‌خوا\S+ .*رزومه|^رزومه|^(?:ببرم|بدهم|بفرستم) |^(?:(?:اکنون|حالا|فعلاً?|پس) )*(?:هم )?(?:دنبال (?:یک |هر )?کار|بیکار)|^می‌خواهم (?:برود$|(?:دوباره )?(?:بروم سر کار|کار کنم|برگردم سر کار))| کار کند$|^هیچ سابقه|^برای \S+ می‌خواهم$|^شب و روز$|^برایم$|^(?:کردم|ابزار|استاد)$|^(?:\S+ )?بازنشسته?(?: \S+){0,3} شدم$|^\p{L}$|^یک رزومه|^(?:بابت|برای|درباره|در مورد) (?:این )?آگهی|^شرح حال|^درخواست (?:کار|همکاری|استخدام)$|^(?:نام پدر|ش[. ] ?ش|شماره شناسنامه|کد ملی|شناسنامه شغلی|اطلاعات (?:شخصی|فردی))/u

const ofHome =
  /^(?:اکنون |حالا |من |جوانم |دختر |پسر )*(?:\d+|\S+ و \S+) ?سال(?:ه هستم|م\S*| دارم)$|متولد|(?:^| )(?:شوهر|همسر|زن|پسر|دختر|بچه|فرزند|مادر|پدر|برادر|خواهر)\S* (?:\S+ ){0,3}(?:دارم|شد\S*|کرد|است)$|ازدواج کردم|بچه‌دار|زایمان (?:کردم|داشتم)|طلاق|معتاد|پاکم$/

const isTalk = (said: string): boolean => talk.test(said) && said.split(' ').length < 11

/** «یک رزومه لازم دارم», «بابت آگهی پیام می‌دهم» */
export const isAsked = (said: string): boolean => /رزومه|آگهی|^(?:خانم|آقا) هستم$/.test(said) && isTalk(said)

/** What no resume says and nobody needs to be asked about. */
export const isChatter = (said: string): boolean =>
  isTalk(said) ||
  isAside(said) ||
  (ofHome.test(latinDigits(said)) && !namesTrade(said) && !said.includes(' با من ')) ||
  // «از بچگی», «با خانواده»
  (/^(?:از|با|در|به|برای|تا|پیش|که|یا) \S+(?: \S+)?$/.test(said) &&
    !/[\d۰-۹A-Za-z]/.test(said) &&
    !namesTrade(said) &&
    !readWords(said).hasVerb())
