import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { nameIn } from './read-name.ts'
import { mayHideVerb } from './spoken-being.ts'
import { findDegrees, findLanguages } from './vocabulary.ts'
import { isPrivate } from './work-words.ts'

/** Which of the words are verbs that end a clause. */
export const verbsOf = (words: readonly string[]): boolean[] =>
  words.map((word, at) => {
    const bare = plainText(word).replace(/[^\p{L}\p{N}‌]/gu, '')
    // «ده سال است که …» only says how long.
    const isLong = bare === 'است' && /^(?:سال|ماه|نیم)$/.test(words[at - 1] ?? '')
    return /(?:م|است|بود|هستند|بودند)$/.test(bare) && isVerb(bare) && !givenNames.has(bare) && !isLong
  })

/** No verb has anything of its own clause behind it: «سایت را آوردم صفحه اول». */
export function endsWithVerbs(text: string): boolean {
  const words = text.split(' ')
  return verbsOf(words).every(
    (is, at) =>
      !is ||
      at === words.length - 1 ||
      /[،,:؛.]$/.test(words[at]!) ||
      /^(?:و|که|ولی|اما|تا|چه|چرا|چگونه|کجا)$/.test(words[at + 1]!) ||
      // «شیفت شب هم می‌توانم بیایم»
      (/^ن?می‌(?:توانم|خواهم)$/.test(words[at]!) &&
        words.slice(at + 1, at + 4).some((word) => isVerb(word.replace(/[.،؛]$/, '')))) ||
      (/^(?:می‌توانم|دارم)$/.test(words[at]!) && /^(?!در |از |با ).* می‌\S+م$/.test(text)),
  )
}

const long = '(?:حدود |بیش از |به مدت )?(?:[\\d۰-۹]+|\\p{L}+(?: و \\p{L}+)?) (?:سال|ماه)(?: و نیم| و \\p{L}+ ماه)?'
const year = '(?:سال )?(?:[\\d۰-۹]{4}|[\\d۰-۹]{2})'
const time = `از ${year}(?: تا (?:${year}|اکنون|حالا|امروز))?|تا ${year}|${year} تا ${year}|${long}`

const isTimed = new RegExp(`(?:^| )(?:${time})(?= |$)`, 'u')
const addition = new RegExp(
  `^(?:(?<when>${time})(?= |$))? ?(?<where>(?:با )?${long} (?:سابقه|تجربه)|(?:در|برای|به عنوان|با (?=نشر|انتشارات)|از (?=دانشگاه|علوم|هنرستان)) ?[^،,:\\d۰-۹]+?)?(?: (?<later>${time}))?$`,
  'u',
)

const sinceLong = /^([^،]* (?:می‌\S+|دار|هست)م)،? ((?:حدود |تقریباً |نزدیک )?\S+) ساله(?:‌?ست)?$/

/** «نگهبان بودم از ۹۵ تا ۹۹ در …»: people add behind the verb what one writes before it. */
export function withVerbLast(said: string): string {
  // «در معدن گل‌گهر دوازده ساله بیل مکانیکی تعمیر می‌کنم»
  const [, where, years, deed] = /^((?:در|با) [^،]+?) (\S+) ساله (.* می‌\S+م)$/.exec(said) ?? []
  if (deed) return `${years} سال است که ${where} ${deed}`
  // «مانتو می‌دوزم ۱۲ ساله»
  const [, present = '', since] = sinceLong.exec(said) ?? []
  // «خیاطی بلدم و آموزش می‌دهم یه ساله»: which of them?
  const isOne = verbsOf(present.split(' ')).filter(Boolean).length === 1
  // «نسترن هستم ۲۵ ساله»
  const isAge = / هستم$/.test(present) && Number(latinDigits(since ?? '')) > 17
  return since && isOne && !isAge && !present.startsWith('هم ')
    ? `${since} سال است که ${present.replace(/^(?:(?:من|اکنون|حالا) )+/, '')}`
    : withTimeFirst(said)
}

/** What follows them is where to. */
const moving = /^(?:می‌?)?(?:رفت|رو|آمد|برگشت|گذاشت)/

/** «نقشه‌کشی می‌کردم با اتوکد»: what somebody adds is no less true in brackets. */
const isAside = (text: string): boolean =>
  text.split(' ').length < 6 &&
  !/^(?:زود|سریع|تازه|همیشه|گاهی|و|که|ولی|اما|تا|چون|یا|هم|اگر|را|نه|آخرش|اولش|الان|اکنون|حالا|بعد|قبل|سپس|دنبال|جویای|آماده|ساکن|اهل|متولد|یکی|پارسال|امسال)(?: |$)|[:()،]|(?:^| )(?:سال|ماه|هم|زبان|اسمم|شماره\S*)(?: |$)/.test(
    text,
  ) &&
  !/ ساله$/.test(text) &&
  !text.split(' ').some(mayHideVerb) &&
  !readWords(text).hasVerb() &&
  !isPrivate(readWords(text)) &&
  findDegrees(text).length + findLanguages(text).length === 0 &&
  nameIn(text) === undefined

function withTimeFirst(text: string): string {
  const words = text.split(' ')
  const verbs = verbsOf(words)
  const at = verbs.indexOf(true)
  if (at < 1 || at === words.length - 1 || verbs.lastIndexOf(true) !== at) return text
  const behind = words.slice(at + 1).join(' ')
  const { when, where = '', later } = addition.exec(behind)?.groups ?? {}
  const added = when ?? later ?? ''
  if ((when && later) || !(added || where) || (where && /\P{L}$/u.test(words[at]!)))
    return isAside(behind) && /\p{L}$/u.test(words[at]!) && !moving.test(words[at]!)
      ? `${words.slice(0, at + 1).join(' ')} (${behind})`
      : text
  const [begin = ''] =
    /^(?:(?:من(?! و )|هم|اکنون|حالا|\S+ (?:سال|ماه) است که|قبلاً?|از پارسال|بعد|سپس|(?:قبل|بعد|پس|پیش) از (?:آن|این)) )+/.exec(
      text,
    ) ?? []
  // «قبل کرونا … کار می‌کردم دو سال»
  if (added && /^(?:قبل|پیش|بعد|پس) /.test(text.slice(begin.length))) return text
  // «نقاشی خودرو بلدم ۱۳ سال»
  if (words[at] === 'بلدم') return `${words.slice(0, at + 1).join(' ')} (${behind})`
  const said = words.slice(0, at).join(' ').slice(begin.length)
  const verb = words[at]!.replace(/[،,]$/, '')
  if (added && isTimed.test(said)) {
    // «از ۱۳۹۴ مدیر گلخانه بودم تا ۱۴۰۱»
    const [since] = new RegExp(`^از ${year}(?= )`, 'u').exec(said) ?? []
    if (!since || !added.startsWith('تا ') || where) return text
    return `${begin}${since} ${added}${said.slice(since.length)} ${verb}`
  }
  // «۵ سال سابقه درمانگاه و ۲ سال مطب دارم در ساری»: which of them?
  if (where && new RegExp(` و ${long} `, 'u').test(said)) return text
  // «مهندس کشاورزی هستم از دانشگاه گرگان»
  if (verb === 'هستم' && /^از (?:دانشگاه|علوم|هنرستان) /.test(where)) return text
  const isPlaced = /(?:^| )در /.test(said)
  if (where && isPlaced && !/^(?:بودم|هستم)$/.test(verb)) return text
  return begin + [added, isPlaced ? '' : where, said, isPlaced ? where : '', verb].filter(Boolean).join(' ')
}
