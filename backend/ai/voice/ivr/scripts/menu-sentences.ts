import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { asToStrangers } from '#backend/ai/voice/as-to-strangers.ts'
import { verbFormOf } from '#backend/ai/voice/translator/grammar/persian-verbs.ts'
import { inReadyWords, isOffered, type Tone } from './sentences.ts'

const digits = 'صفر|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ستاره|مربع'
const pressed =
  '(?:(?:وارد|شماره[\\s\\u200c]?گیری|انتخاب) (?:کن(?:ید|ین|ی)?|نمایید|فرمایید)|بزن(?:ید|ین|ی)?|بگیر(?:ید|ین)?|فشار (?:ب?ده(?:ید)?|ب?دید|بدین))'
const purpose = 'برای|برا|جهت|واسه|به منظور'
/** «برای فروش عدد ۱ (را بزنید)», «رزرو میز ۱», «سفارشتون نرسیده ۲ رو بزنید»: what somebody wants, and its key. */
const choice = new RegExp(
  `(?:و )?(?:(?:لطفاً?|خواهشمند است) )?(?<purpose>(?:${purpose}) )?(?<topic>[^\\d۰-۹.،؛:!؟]{2,60}?)،? (?:داخلی (?<extension>[\\d۰-۹]{2,4})|(?<named>(?:عدد|کلید|دکمهٔ?|شمارهٔ?|علامت) )?(?<key>[\\d۰-۹*#]|${digits}))(?: (?:را|رو))?(?<pressed> ${pressed})?(?=\\s*(?:[،؛.!]|$)| (?:و|اگر|اگه|${purpose}) )[\\s،؛.!]*`,
  'uy',
)
/** «تا ۶», «کد ۵» are no menu, and no more is «شعبه ۲»; «تعویض پلاک ۳» goes on with one. */
const counts = /(?:^| )(?:تا|از|ساعت|و|حدود|هر|فقط|کد|بین|با)$/
const places = /(?:^| )(?:پلاک|طبقهٔ?|واحد|شعبهٔ?|منطقهٔ?|فاز|خیابان|خیابون|کوچهٔ?|بلوک|خط|شمارهٔ?|سالن|غرفهٔ?)$/
const condition = /^(?:اگر|اگه|در صورت) /
const clause = /[^.،؛:!؟]*(?:[.،؛:!؟]+|$)\s*/uy

interface Choice {
  topic: string
  /** Whether «برای» stands before it, or something like it. */
  isNamed: boolean
  key: string
}

/** A line as one says it: choices, and whatever stands around them. */
function readMenu(line: string): (string | Choice)[] {
  const parts: (string | Choice)[] = []
  let isSure = false
  // «فروش داخلی ۱، انبار داخلی ۲»; one alone may be «بلیت داخلی».
  const areExtensions = (line.match(/ داخلی [\d۰-۹]/g) ?? []).length > 1
  for (let at = 0; at < line.length; ) {
    choice.lastIndex = clause.lastIndex = at
    const { topic, extension, named = '', key = '', ...said } = choice.exec(line)?.groups ?? {}
    const isFirst = typeof parts.at(-1) !== 'object'
    // «کافی‌نت ستاره»
    const isPlace =
      isFirst &&
      ((!/^[1۱]$/.test(key) && places.test(topic ?? '')) || (/^(?:ستاره|مربع)$/.test(key) && !named && !said.pressed))
    if (topic && (said.purpose || !(isPlace || counts.test(topic)))) {
      isSure ||=
        Boolean(said.purpose ?? (said.pressed && !/ (?:را|رو) /.test(topic))) ||
        /^(?:عدد|کلید|دکمه)/.test(named) ||
        condition.test(topic)
      const sign = /[*#]|ستاره|مربع/.test(key) ? 'علامت ' : named && 'عدد '
      const wish = topic.replace(/ ?(?<!\p{L})(?:لطفاً?|همین (?:الان|حالا)|هم[\s\u200c]?اکنون)$/u, '')
      const [, unit] = (areExtensions && /^(.+) داخلی$/.exec(wish)) || []
      parts.push({
        topic: unit ?? wish,
        isNamed: Boolean(said.purpose),
        key: extension || unit ? `داخلی ${extension ?? key}` : `${sign}${key}`,
      })
      at = choice.lastIndex
    } else {
      const [text = ''] = clause.exec(line) ?? []
      const last = parts.at(-1)
      if (typeof last === 'string') parts[parts.length - 1] = last + text
      else parts.push(text)
      at += text.length || 1
    }
  }
  const keys = parts.flatMap((part) => (typeof part === 'string' ? [] : part.key))
  const isUnread = parts.some((part) => typeof part === 'string' && /[\d۰-۹*#] (?:را|رو) /u.test(part))
  return new Set(keys).size === keys.length && (isSure || keys.length > 1) && !isUnread ? parts : [line]
}

/** «صحبت با منشی» is the secretary. */
const goal =
  /^(?:(?:اگر|اگه) (?:با )?(?=.* (?:دارید|دارین|داری)$)|دریافت |گرفتن |اطلاع از |آگاهی از |(?:صحبت(?: کردن)?|گفت[\s\u200c]?و[\s\u200c]?گو|تماس|ارتباط) با (?:واحد )?)|(?<=نوبت|وقت) گرفتن$| خود$|(?<=^(?:اگر|اگه) .*)(?: کاری?)? (?:دارید|دارین|داری)$/gu

/** Asks callers something, or speaks of the place: «بیرون‌بر داریم ۱». */
const isUnclear = (topic: string) =>
  /(?<!\p{L})(?:یا نه|کجا\S*|چه|چی|چند|چقدر|کی|چطور)(?!\p{L})/u.test(topic) ||
  topic.split(' ').some((word) => [0, 3].includes(verbFormOf(word)?.person ?? 1))

/** One choice as the ready texts of that tone say it; nothing where it isn't clear who wants what. */
function inMenuWords({ topic, isNamed, key }: Choice, tone: Tone): string | undefined {
  const wish = asToStrangers(
    inTone(isNamed ? `برای ${topic}` : topic, 'formal').replace(isNamed ? /^برای / : '', ''),
  ).replace(/^بقیه(?:[ \u200c]?(?:ا?ش|چیزها|کارها|موارد))?$/, 'موارد دیگر')
  // «چینی بهداشتی» has a verb only by its letters: what is said to strangers ends in «ید».
  const isOffer = !condition.test(topic) && (/ی$|..یی? که /.test(wish) || isOffered(wish))
  if (!isOffer && isUnclear(wish)) return undefined
  if (tone === 'brief') return `${topic.replace(goal, '')}، ${key}.`
  const named = key.includes(' ') ? key : `عدد ${key}`
  const said = `برای ${isOffer && tone !== 'formal' ? topic : wish}، ${named} را بزنید.`
  if (isOffer) return inReadyWords(said, tone) ?? said
  // «نوبتتون رو کنسل کنید ۲»
  const isWished = verbFormOf(wish.split(' ').at(-1)!)?.tense === 'wish' && !/خواهید|باشید/.test(wish)
  return `${condition.test(wish) ? '' : isWished ? 'اگر می‌خواهید ' : 'اگر '}${wish}، ${named} را ${tone === 'formal' ? 'وارد کنید' : 'بزنید'}.`
}

/** Where a sentence ends without a full stop: «… خوش آمدید برای فروش عدد یک …», «… را فشار دهید با تشکر». */
const runOn =
  /(?<=(?:خوش (?:آمدید|اومدید|اومدین)|تماس گرفته[\s\u200c]?اید)) (?=(?:لطفاً? )?(?:برای|جهت|واسه) )|(?<=(?:دهید|بزنید|کنید|نمایید|فرمایید|بدید|بزنین|بدین)) (?=با تشکر|ممنون|متشکر|سپاس)/gu

/** Says the menu of a line, in whatever words it stands there, in one manner; as it was where one choice isn't clear. */
export function withReadyMenus(line: string, tone: Tone): string {
  const parts = readMenu(line.replace(runOn, '. '))
  const said = parts.map((part) => (typeof part === 'string' ? part.trim() : inMenuWords(part, tone)))
  if (parts.length === 1 && typeof parts[0] === 'string') return parts[0]
  // «ضمن تشکر از تماس شما، خواهشمند است …» is one sentence.
  if (said.includes(undefined) || /^ضمن [^.!]*،$/.test(said[0]!)) return line
  return said
    .map((text, index) => (typeof parts[index + 1] === 'object' ? text!.replace(/[،؛:]$/, '.') : text))
    .join(' ')
    .trim()
}
