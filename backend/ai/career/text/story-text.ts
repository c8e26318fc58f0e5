import { type Clause, clausesOf } from './clauses.ts'

/** What somebody is greeted with before they are told anything. */
export const greeting =
  /^(?:(?:(?:با )?(?:سلام(?: علیکم)?|درود|عرض ادب|عرض سلام(?: و ادب)?|سلام و احترام|با احترام|ادب|خدمت (?:شما|عزیزان|دوستان|\S+ محترم)|خدمتتان|داداش|بچه‌ها(?= من)|بابا(?= من)|قربان(?=[،,])|دوستان|ببخشید|آقا(?= (?:من|ما|بنده|در|از|با|یک|این) )|خسته نباشید|وقت ?‌?(?:تان |تون )?(?:همگی |شما )?بخیر|روز بخیر|خوبید|خوبین|خوب هستید|hello|hi|(?:ممنون|مرسی)(?: می‌?شو?م)?(?: اگر| که)?|با تشکر|(?:می‌?)?خواستم (?:بگویم|بگم|عرض کنم)(?: که)?|راستش)|آقای محترم|جناب)(?: و | |[،,] ?|$))+/i

/** «… رضا کریمی، ممنون»: the name is what a story ends with. */
const thanks = /[\s،.]*(?:(?:با )?(?:ممنون|ممنونم|مرسی|متشکرم|سپاس|تشکر)(?: (?:از شما|فراوان|می‌?شم))?)[.\s]*$/

/** «… بودم (۱۳۸۹ تا ۱۳۹۵)» */
const yearsAside =
  /(?<=\p{L}) ?\(((?:از )?[\d۰-۹]{2,4} ?(?:تا|الی|-|–) ?[^()،]{2,8})\)( و (?=[^،.]*(?:هستم|بودم|کردم|می‌?کنم)))?/gu

/** «… هستم با تشکر زینب حیدری» */
const thanksBefore = /[\s،.]+(?:با (?:تشکر|سپاس|احترام)|ممنون|مرسی|متشکرم) (?=\S+(?: \S+){0,2}$)/

/** "My name is Nazanin Rezaei and I worked …" */
const introduced = /(?<=\b(?:my name is|I am|I['’]m) )([A-Z][a-z]+(?: [A-Z][a-z]+)?)(?:,? and|,) (?=I )/i

/** «اسم من بهزاد فرامرزیه و ۱۶ سال …» */
const namedFirst = /(?<=(?:^|[.،\s])(?:اسمم|اسم من|نامم|نام من) \S+(?: \S+)??(?:ه|ست| است| هست)) و /g

/** «نرگس رحیمی - گرافیست», but «۱۳۹۵ - ۱۳۹۹» */
const dash = /(?<![\d۰-۹\s]) [-–—](?= )| [-–—](?= (?![\d۰-۹]|اکنون|الان|امروز|تا|حال))/g

/** A story's sentences, with nothing around them that was said to its reader. */
export const sentencesOfStory = (text: string): Clause[][] =>
  clausesOf(
    text
      .replace(introduced, '$1. ')
      .replace(namedFirst, '. ')
      .replace(/, (?=my name is )/i, '. ')
      .replace(/ تا این ?‌?که /g, '. ')
      .replace(thanks, '')
      .replace(thanksBefore, '. ')
      .replace(dash, '،')
      .replace(yearsAside, (_, years: string, and?: string) => ` ${years}${and ? '. ' : ''}`),
  )
