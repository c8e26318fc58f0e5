import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Clause, clausesOf } from './clauses.ts'
import { partedJob } from './parted-job.ts'
import { beginsWithRole } from './position-names.ts'
import { cityIn, isHome } from './read-parts.ts'
import { withStops } from './run-on.ts'

/** What somebody is greeted with before they are told anything. */
export const greeting =
  /^(?:(?:(?:با )?(?:سلام(?: علیکم| مجدد)?|درود|عرض ادب|عرض سلام(?: و ادب)?|سلام و احترام|با احترام|احترام(?=[،,])|ادب|خدمت (?:شما|عزیزان|دوستان|\S+ محترم)|خدمتتان|عزیزان|داداش|بچه‌ها(?= من)|بابا(?= من)|قربان(?=[،,])|دوستان|ببخشید|آقا(?= (?:من|ما|بنده|در|از|با|یک|این) )|خسته نباشید|وقت ?‌?(?:تان |تون )?(?:همگی |شما )?بخیر|روز(?:تا|تو)?ن? ?بخیر|خوبید|خوبین|خوب هستید|برادر(?: من)?(?= (?:من|بنده) )|hello|hi|(?:ممنون|مرسی)(?: می‌?شو?م)?(?: اگر| که)?|با تشکر|(?:می‌?)?خواستم (?:بگویم|بگم|عرض کنم)(?: که)?|راستش)|آقای محترم|جناب)(?: و | |[،,] ?|$))+/i

/** «… رضا کریمی، ممنون»: the name is what a story ends with. */
const thanks = /[\s،.]*(?:(?:با )?(?:ممنون|ممنونم|مرسی|متشکرم|سپاس|تشکر)(?: (?:از شما|فراوان|می‌?شم))?)[.\s]*$/

/** «… بودم (۱۳۸۹ تا ۱۳۹۵)» */
const yearsAside =
  /(?<=\p{L}) ?\(((?:از )?[\d۰-۹]{2,4} ?(?:تا|الی|-|–) ?[^()،]{2,8})\)( و (?=[^،.]*(?:هستم|بودم|کردم|می‌?کنم)))?/gu

/** «… هستم با تشکر زینب حیدری» */
const thanksBefore = /[\s،.]+(?:با (?:تشکر|سپاس|احترام)|ممنون|مرسی|متشکرم) (?=\S+(?: \S+){0,2}$)/

/** "My name is Nazanin Rezaei and I worked …" */
const introduced = /(?<=\b(?:my name is|I am|I['’]m) )([A-Z][a-z]+(?: [A-Z][a-z]+)?)(?:,? and|,) (?=I )/i

/** «نرگس رحیمی - گرافیست», but «۱۳۹۵ - ۱۳۹۹» */
const dash = /(?<![\d۰-۹\s]) [-–—](?= )| [-–—](?= (?![\d۰-۹]|اکنون|الان|امروز|تا|حال))/g

/** «یه رزومه میخواستم من لیسانس …» */
const wished =
  /(?<=رزومه[^.،\n]{0,30}? (?:می ?‌?خوا(?:م|هم|ستم)|لازم دارم|(?:بنویس|درست کن|بساز|آماده کن)(?:ید|ین)?)) (?!که |برای |برا |تا |و |چون )(?=\S)/gu

/** «اینستا arash.barista» */
const page =
  /(?<!\p{L})((?:پیج|اینستا|صفحه|آیدی|کانال|تلگرام)[\p{L}‌]*(?: (?:کاری|اینستا|تلگرام|من)[\p{L}‌]*)*):? ?@?([A-Za-z][\w.]{3,})(?: هست(?:ش)?| است)?(?![\w@])/gu

/** «… بلدم ساکن همدان» */
const livingIn = /(?<=\p{L})(?: و)?،?\s+(ساکن|مقیم) (\p{L}[\p{L}‌]+)(?: هستم| می ?‌?باشم)?(?=[ .،\n]|$)/gu

const untilBehind =
  /(از (?:سال )?[\d۰-۹]{2,4}) ([^.،\n\d۰-۹]{3,50}?) (بودم|کار (?:می ?‌?)?کردم) (تا (?:سال )?[\d۰-۹]{2,4})(?![\d۰-۹])/g

/** «… از ۱۴۰۰ قبلش مکانیکی …», «دو سال کلینیک نوید و الان …», «… دارم کارشناسی پرستاری …» */
const nextTold =
  /(?<=[\d۰-۹]| ساله|الان|اکنون) (?:و )?(?=(?:قبلشم?|قبل از (?:اون|آن)) )|(?<=\p{L}|[\d۰-۹])(?<!(?:^|[\s،])(?:تا|از|همین|هم|که|ولی|اما|مثل|و|من|خب|خوب)) (?=الانم? \S)|(?<!هم|قبلا|قبلاً) و (?=(?:الان|الانم) )|(?<= دارم) (?=(?:کارشناسی|لیسانس|فوق|دیپلم|کاردانی|ارشد)[ ‌])/gu

/** Behind one's field of study. */
const studied =
  /(?<=^|[.،\n]\s*)کارشناس( ارشد)? (?=[^.،\n]{3,30} (?:دانشگاه \S+|امیرکبیر|شریف|علم و صنعت|خواجه نصیر|علامه|شهید بهشتی|تربیت مدرس|الزهرا|پیام نور)\s*(?:[.،\n]|$)|[^.،\n]{2,25} (?:دارم|گرفتم|خوا?ندم)(?!\p{L}))/gu

/** «من یه خانم سرپرست خانوارم و …» */
const headOfHousehold =
  /(?:(?:یه|یک) )?(?:(?:خانو?م|زن|مادر) )?سرپرست خانوار(?:م|‌ام| هستم|ی هستم)?(?![\p{L}‌])(?: و(?= )|[،,])?/gu

/** «شغلم نقاش ساختمان.», «کارم بهیار هست،», «به عنوان تایپیست کار میکنم» */
const trade =
  /(^|[.،\n]\s*|سلام |بخیر |نباشید )(?:(?:شغلم|کارم|شغل من|کار من|شغل)(?: ?:)? ([\p{L}‌ ]{3,35}?)(?: هست| است)?|به عنوان ([\p{L}‌ ]{3,35}?) کار می ?‌?کنم)\s*(?:[.،]|(?=\n|$))/gu
const isTitle = (text: string): boolean => {
  const { role, company } = partedJob(text)
  return role === text && !company && beginsWithRole(text) && !readWords(text).hasVerb()
}

/** A story's sentences, with nothing around them that was said to its reader. */
export const sentencesOfStory = (text: string): Clause[][] =>
  clausesOf(
    withStops(
      text
        .replace(headOfHousehold, '')
        .replace(/(?<!\p{L})بلدم نیستم(?!\p{L})/gu, 'بلد نیستم')
        .replace(/قلم چی(?!\p{L})/gu, 'قلم‌چی'),
    )
      .replace(trade, (all, before: string, named?: string, held?: string) =>
        isTitle(named ?? held ?? '') ? `${before}${named ?? held} هستم.` : all,
      )
      .replace(introduced, '$1. ')
      .replace(wished, '. ')
      // «… دیپلم دارم تهران»
      .replace(/(?<=\p{L}م)\s+([\p{L}‌]+)\s*$/u, (all, city: string) => (isHome(city) ? `. ${city}` : all))
      .replace(page, '. $1 $2. ')
      .replace(livingIn, (all, home: string, city: string) => (cityIn(city) === city ? `. ${home} ${city}. ` : all))
      .replace(/ (?=ورودی (?:سال )?[\d۰-۹])/g, '. ')
      // «از ۹۳ سالن بانو بودم تا ۹۹»
      .replace(untilBehind, '$1 $4 $2 $3')
      // «سیمان سپاهان ۵ سال + فولاد مبارکه ۳ سال»
      .replace(/ \+ ?(?=\p{L})/gu, '، ')
      // «کارشناس ارشد برق امیرکبیر» tells of one's studies.
      // «مهندس برق دانشگاه تبریز» says two things.
      .replace(
        /(?<=^|[.،\n]\s*)مهندس ([^.،\n]{2,25}?)(?: ام| هستم)?(?: از)? (دانشگاه [^.،\n]+)(?=[.،\n]|$)/g,
        'مهندس $1. مهندسی $1 $2',
      )
      .replace(studied, (_, level = '') => `کارشناسی${level} `)
      .replace(nextTold, '. ')
      .replace(thanks, '')
      .replace(thanksBefore, '. ')
      .replace(dash, '،')
      .replace(yearsAside, (_, years: string, and?: string) => ` ${years}${and ? '. ' : ''}`),
  )
