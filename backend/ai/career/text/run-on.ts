import { isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isCraftsman } from './crafts.ts'
import { isFamilyName } from './latin-names.ts'
import { isFullName } from './read-name.ts'
import { isHome, roleIn } from './read-parts.ts'
import { workplaces } from './vocabulary.ts'

const count =
  '(?:[\\d۰-۹]{1,2}|یک|یه|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|یازده|دوازده|سیزده|چهارده|پانزده|پونزده|شانزده|هفده|بیست|سی)'
const year = '(?:سال(?:[ ‌]?های?)? ?)?[\\d۰-۹]{2,4}(?![\\d۰-۹])(?! سال)'
const range = `(?:از |بین |طی )?${year} ?(?:تا|الی|لغایت) ?(?:${year}|الان|حالا|امروز|کنون|اکنون)|از ${year}(?: تاکنون| به بعد)?`
const long = `(?:(?:حدود|به مدت|نزدیک) )?${count} (?:سال|ماه)(?:ه| و نیم)?`
const end = '(?![\\p{L}‌])'

/** Ends what was said before it. */
const verb =
  '(?:(?<!(?:^|الان|ساله|[\\d۰-۹]{2}) )ن?دارم|هستم|بودم|کردم|می ?‌?کنم|می ?‌?کردم|بلدم|گرفتم|دادم|شدم|می ?‌?دم|خو(?:ا|)ندم|داشتم|می ?‌?باشم|(?:بوده|کرده|گرفته|داشته)[ ‌]?ام|مسلطم|سالمه|ام)'
/** Nothing but a new sentence begins so. */
const next = `(?:بیکار|دنبال|می ?‌?خوا(?:ه|)م|اسمم|اسم من|نامم|ساکن|متولد|دیپلم|لیسانس|فوق|کارشناسی|کاردانی|ارشد|مدرک|تحصیلات|گواهینامه|شمار[هم]|تازه|مشتری|صبرم|نرم ?‌?افزار|فارغ ?‌?التحصیل|دانش ?‌?آموخته|متاهل|متأهل|مجرد|آماده(?: به)? کار|در حال حاضر|هم ?‌?اکنون|الان|سابقه(?: کار)?|قبلاً?|(?:قبل|بعد)ش|(?:قبل|بعد|پس|پیش) از (?:اون|آن|این)|سپس|بعد(?! از| \\S+ (?:سال|ماه) )|من(?= ))(?:م|ش|ه)?${end}`

const behindVerb = new RegExp(
  `(?<=(?<![\\p{L}‌])${verb})(?<place> (?:تو|توی|در) (?:(?!(?:${next}|${range}|${long}|${verb}|سابقه|کار|از|با|به|هم|که|هر)${end})[\\p{L}\\d۰-۹‌]+ ?){1,6}?(?<! و)(?= ))?(?<time> (?:${range}|${long})${end})?(?= (?:و (?=(?:قبل|پیش|پس|بعد) از ))?(?<next>${next})?)`,
  'gu',
)
const isTimed = new RegExp(`(?<![\\p{L}‌])(?:${range}|${long})${end}`, 'u')
/** «ویزیتور هستم چهار ساله ماشین هم دارم» */
const isAsWell = /^ \S+(?: \S+)? هم (?:دارم|بلدم|می ?‌?\S+م)(?= |$)/
/** «برق خوندم تو …»: said of work alone. */
const ofStudies = /(?:لیسانس|دیپلم|کارشناسی|کاردانی|ارشد|دکترا|مدرک) [^.،]*(?:دارم|گرفتم|هستم)$|خوا?ندم$/
const isDegree = /^(?:دیپلم|لیسانس|فوق|کارشناسی|کاردانی|ارشد)/
const isPast = /(?:بودم|کردم|شدم|داشتم|بوده[ ‌]?ام|کرده[ ‌]?ام)$/
const hasVerb = new RegExp(`(?<![\\p{L}‌])(?:${verb}|\\p{L}{3,}م)${end}`, 'u')
/** «از آن پس در …»: a job of its own, so that the time before it can only be when that one was. */
const isJob = new RegExp(`^ (?:تو|توی|در|به عنوان|${workplaces}) (?:(?! ${next}).)*? ${verb}${end}`, 'u')
/** «امیر هستم ۲۶ ساله از تبریز» */
const isAge = /^ (?:[۲-۶2-6][\d۰-۹]|1[89]|۱[۸۹]) ساله$/

/**
 * Many type a whole life without a full stop. Here they stand behind a verb where another sentence surely begins, and what
 * people add behind the verb, a place or a time, stays with it.
 */
function withStopsAtVerbs(sentence: string): string {
  let start = 0
  return sentence.replace(behindVerb, (all: string, ...found: unknown[]) => {
    const groups = found.at(-1) as { place?: string; time?: string; next?: string }
    const at = found.at(-3) as number
    const said = sentence.slice(start, at)
    const { time = '', next: begun } = groups
    const { place = '' } = groups
    const rest = sentence.slice(at + all.length)
    const stop = (length: number) => {
      start = at + length
      return `${all.slice(0, length)}.${all.slice(length)}`
    }
    if (place && (ofStudies.test(said) || /سابقه دارم$/.test(said)) && hasVerb.test(rest)) return stop(0)
    // «شیمی خوندم لیسانس»
    if (/خوا?ندم$/.test(said) && begun && !time && isDegree.test(begun)) return all
    if (isAge.test(time)) return `${stop(place.length)}.`
    if (time && begun?.startsWith('سابقه')) return stop(place.length)
    if (!time || !hasVerb.test(rest)) return begun ? stop(all.length) : all
    // «لیسانس دارم از ۹۵ تا ۹۸ در …», «۵ سال … بودم از ۹۵ …»: the time of what follows.
    if (!begun && !isPast.test(said) && isAsWell.test(rest)) return stop(all.length)
    const isOfNext = isTimed.test(said) || (!begun && (isJob.test(rest) || !isPast.test(said)))
    return isOfNext ? stop(place.length) : begun ? stop(all.length) : all
  })
}

const introduction =
  /(^|[.،\n]\s*|(?:سلام|درود|بخیر|نباشی[دن]|احترام) )(?:(?:من|بنده|اینجانب|(اسمم|اسم من|نامم)) )?(?!سلام|با |و |احترام|ادب|درود|وقت|خسته|بخیر|من |بنده|اینجانب|اسم|نام)([^\s،.]+) ([^\s،.]+)(?: (زاده?|پور|نژاده?|نیا|فرد?|راد|وند|تبار|نیت))?(?:ه|ست)?( هستم| ام)?(?:،| و(?= ))?(?: (?:از|اهل|ساکن|بچه) (\S+))? (?!هستم|ام[ .،])(\S.*)/su
/** Behind a name it is one's age. */
const ageFirst = /^([۲-۶2-6][\d۰-۹] ساله)،? (?!که|است|هست|سابقه)/
const begins = new RegExp(`^(?:${next}|${range}|${long}|تو|توی|در|به عنوان)${end}`, 'u')

/** «من علی رضایی ۲۸ ساله …», «اسمم مینا کریمیه و …»: who speaks, and then what they tell. */
const withNameApart = (text: string): string =>
  text.replace(
    introduction,
    (
      all,
      before: string,
      isNamed: string,
      given: string,
      family: string,
      more = '',
      being = '',
      town = '',
      rest = '',
    ) => {
      const isSpoken = /ه$/.test(family) && (/[یا]ه$/.test(family) || !isWritten(family))
      const last = isNamed && !more && isSpoken ? family.slice(0, -1) : family
      const isName =
        isFamilyName(last) ||
        isFullName(`${given} ${last}`) ||
        more ||
        begins.test(rest) ||
        (being && !roleIn(last) && !isHome(last))
      const isOwn = being || all.slice(before.length, before.length + 7) !== `${given} ${family}`.slice(0, 7)
      if (
        !(givenNames.has(given) && isName && isOwn) ||
        givenNames.has(last) ||
        isVerb(last) ||
        (town && !isHome(town))
      )
        return all
      const name = [
        given,
        last,
        more.replace(/(?<=زاد|نژاد|فرد)ه$/, (end: string) => (more.startsWith('زاد') ? end : '')),
      ]
        .filter(Boolean)
        .join(' ')
      return `${before}من ${name} هستم. ${town && `ساکن ${town}. `}${rest.replace(ageFirst, '$1. ')}`
    },
  )

/** «متولد ۱۳۶۵، دارای مدرک …، از سال ۱۳۹۴ …»: each of them says all. */
const saysAll = /(?<=(?:^|[،.\n] ?)(?:متولد|دارای|فارغ|دانش ?‌?آموخته|ساکن) [^،.\n]+)،/g

/** «لیسانس … دارم از دانشگاه آزاد اکسل بلدم» */
const schoolBehind =
  /(?<=(?:لیسانس|دیپلم|کارشناسی|کاردانی|ارشد|دکترای?) [^.،\n]{2,40}?) (دارم|گرفتم) (از دانشگاه (?:پیام نور|تربیت مدرس|علم و صنعت|خواجه نصیر|فنی(?: و)? حرفه[ ‌]?ای|[\p{L}‌]+))(?: ([\p{L}‌]+))?(?![\p{L}‌])/gu
/** «مدرکم لیسانس حسابداریه از ۹۵ …» */
const degreeNamed = new RegExp(
  `(?:مدرکم|تحصیلاتم) ([^.،\\n]{3,40}?)(?:ه| است| هست)،? (?=(?:${next}|${range}|${long}|تو|توی|در)${end})`,
  'gu',
)
/** «لیسانس گرافیک، سه سال در …» */
const degreeEnds = new RegExp(
  `(?<=^|[.،\\n]\\s*|هستم )((?:فوق ?‌?)?(?:دیپلم|لیسانس)(?: (?!ن?دارم|ولی|گرفت|خو)[\\p{L}‌]+){1,3}?)،? (?=(?:${range}|${long})(?! سابقه) )`,
  'gu',
)
const schoolEnds = new RegExp(
  `((?<=(?:از|خوندم|خواندم|گرفتم|دارم) )دانشگاه (?:آزاد |صنعتی |علوم پزشکی )?([\\p{L}‌]+)) (?=(?:تو|توی|در|${range}|${long})${end})`,
  'gu',
)
const experienced = new RegExp(
  `(?<![\\p{L}‌])سابقه(?: کار)?(?:م|‌ام)? ${long}(?= (?!تو|توی|در|به عنوان|دارم|با|هست|است|و |سابقه)\\p{L})`,
  'gu',
)

/** «من تخصصم …» has it, and isn't it. */
const ofOneself =
  /^(?:شغل|پدر|مادر|همسر|شوهر|خانم|پسر|دختر|برادر|خواهر|تخصص|رشته|مدرک|سابقه|مغازه|دوست|تحصیلات|حرفه|کارگاه|بیشتر|شوهر|خانواده|زندگی)|[\u200c]$/

/** «تو کلینیک … کاردرمانگرم سه ساله …» */
const hidden = new RegExp(
  `(?<![\\p{L}‌]|(?:با|به|از|تا|برای|پیش) )([\\p{L}‌]{3,})م(?= (?:${next}|${range}|${long})${end})`,
  'gu',
)

/** «… بودم از ۸۷ تا ۹۲، من لیسانس …» */
const behindComma = new RegExp(`(?<=(?<![\\p{L}‌])${verb}(?:(?= )[^.،\\n]{0,40})?)، (?=${next})`, 'gu')

/** «… متولد ۶۸ از بندرعباس ۱۰ سال …» */
const from = /(?<=(?:هستم|ام|سالمه|ساله|متولد [\d۰-۹]+)) (?:از|اهل|ساکن|بچه) ([\p{L}‌]+) /gu

/** «… بودم تو شرکت نصرت یه سال، فن بیانم …» */
const behindTime = new RegExp(
  `(?<=(?<![\\p{L}‌])بودم(?= )[^.،\\n]{0,40} ${long})، (?=(?:[^\\s.،]+ ){2})(?!${range})`,
  'gu',
)

/** A story with its sentences apart, as far as they surely are some. */
export const withStops = (text: string): string =>
  withNameApart(
    text
      .replace(/(?<=\p{L}) (?=(?:اسمم|اسم من|نامم) \p{L}+ \p{L}+)/gu, '. ')
      // «از ۹۷ دارم تو … کار می‌کنم»
      .replace(/(?<=[\d۰-۹] |ساله |الان )دارم (?=(?:تو|توی|در) [^.،\n]*(?:کار|تدریس) می)/g, '')
      .replace(/(?:طی|بین|در) سال ?‌?های (?=[\d۰-۹])/g, 'از ')
      .replace(/(?<!\p{L})(?<!ی[هک] )(?:به )?مدت (?=\S+ (?:سال|ماه)(?!\p{L}))/gu, '')
      // «من انیماتورم مایا و …»
      .replace(/(?<=(?:^|[.\n]\s*|سلام )من )([\p{L}‌]{4,})م (?!و |از )(?=\p{L})/gu, (all, trade: string) =>
        ofOneself.test(trade) ||
        roleIn(trade) !== undefined ||
        isVerb(`${trade}م`) ||
        isNoun(`${trade}م`) ||
        givenNames.has(trade)
          ? all
          : `${trade} هستم. `,
      )
      .replace(hidden, (all, trade: string) =>
        isCraftsman(trade) &&
        !/می/.test(trade) &&
        !isNoun(all) &&
        !isVerb(all) &&
        !/^(?:شاگرد|رئیس|استاد|همکار|صاحبکار)$/.test(trade)
          ? `${trade} هستم`
          : all,
      )
      .replace(schoolBehind, (_, verb: string, school: string, town = '') =>
        !town || isHome(town) ? ` ${school}${town && ` ${town}`} ${verb}` : ` ${school} ${verb} ${town}`,
      )
      .replace(degreeNamed, '$1. ')
      .replace(degreeEnds, '$1. ')
      .replace(schoolEnds, (all, school: string, town: string) => (isHome(town) ? `${school}. ` : all))
      // «سابقه کار ۹ سال گواهینامه …»
      .replace(experienced, '$&.'),
  )
    .replace(from, (all, town: string) => (isHome(town) ? `. ساکن ${town}. ` : all))
    .replace(behindComma, '. ')
    .replace(behindTime, '. ')
    .split(/(?<=[.\n؟!])/)
    .map(withStopsAtVerbs)
    .join('')
    .replace(saysAll, '.')
