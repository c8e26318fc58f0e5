import { type Answer, type Answerer, free, type Question } from './answer.ts'
import { corrected, inManner, madeShort, summarised, translated } from './text-work.ts'

interface Task {
  /** In which it is asked for; spaces stand for half-spaces too. */
  ways: readonly string[]
  work: (text: string, wish: string) => Answer
}

const doing = '(?: کن(?:ید|ین|ی)?| کنی(?:د|ن)?| بفرمایید| بده(?:ید)?| بنویس(?:ید|ین)?| می ?خوا(?:م|هم))'

/** «رسمی کن», «رسمی‌ترش کن», «رسمی بنویس: …»; «یک نامهٔ رسمی بنویس» asks for something else. */
const made = (manner: string) =>
  `${manner}(?: ?تر)(?: ?ا?ش)?${doing}|${manner}(?: ?ا?ش)? کن(?:ید|ین|ی)?|${manner} بنویس(?:ید)?(?=\\s*[:：])`

const it = '(?: ?ا?ش| ?شو)?'
const language = '(?:انگلیسی|فارسی)'
const colon = '(?=\\s*[:：])'
const mistakes = 'غلط(?: ?ها| ?های)?(?: ?ی)?(?: املایی| نگارشی| تایپی)?'

const tasks: readonly Task[] = [
  {
    ways: [
      `ترجمه${it}${doing}`,
      `ترجمهٔ?(?: ?ی)?(?: این)?(?: متن| شعر| جمله| ایمیل)?(?: به ${language})?${colon}`,
      `(?:به )?${language}(?:ش|شو)? (?:چی|چه) ?(?:می ?شه|می ?شود|میگن)`,
      `(?:به )?${language}(?:ش|شو)? (?:کن|بنویس|برگردون|برگردان)(?:ید|ین)?(?=\\s*[:：.!؟]|$)`,
      `به ${language} (?:چطور(?:ی)?|چی|چجوری) (?:بگم|بگویم|بگیم|می ?گن|می ?شه|بنویسم)`,
      `به ${language}${colon}`,
      'به انگلیسی بنویس',
      '(?:به )?انگلیسی بگو(?=\\s*[:：.!؟]|$)|به انگلیسی بگو',
      'translate(?: (?:this|it))?(?: text| sentence)?(?: (?:in)?to (?:english|persian|farsi))?',
    ],
    work: translated,
  },
  {
    ways: [
      `خلاصه${it}${doing}`,
      `(?:یه |یک )?خلاصه(?: ?ی)?(?: کوتاه(?: ?ی)?)? از (?:این|اون|متن)(?: متن| زیر)?${doing}`,
      '(?:نکات|نکته ?های) (?:مهم|اصلی|کلیدی)(?: ?ا?ش| این)?(?: رو| را)? (?:بگو|بگید|بده|بنویس|در ?بیار)',
      'خلاصهٔ?(?: ?ی)?(?: این)?(?: متن| فایل)(?: را| رو)? (?:بگو|بده|بنویس|می ?خوام)',
      `چکیده(?: ?ا?ش)?${doing}`,
      'summari[sz]e(?: (?:this|it))?',
    ],
    work: summarised,
  },
  { ways: [made('(?:رسمی|مؤدبانه|مودبانه|محترمانه)')], work: inManner('formal') },
  { ways: [made('(?:خودمونی|خودمانی|صمیمی)')], work: inManner('spoken') },
  { ways: [made('(?:ساده|روان)'), `باز ?نویسی(?: ?ا?ش)?${doing}`], work: inManner('simple') },
  { ways: [made('کوتاه')], work: madeShort },
  {
    ways: [
      `(?:${mistakes}(?: ?ا?ش)?(?: این(?:و| متن| جمله| نامه)?)?(?: را| رو)? ?(?:درست|اصلاح|تصحیح)|ویرایش|اصلاح|تصحیح|غلط ?گیری)(?: ?ا?ش)?${doing}`,
      `${mistakes}(?: ?ا?شو?| این(?: ?متن| ?جمله| ?نامه)?و?)?(?: را| رو)? بگیر(?:ید|ین)?`,
      '(?:متنم |این متن )?غلط دار(?:ه|د) درستش کن(?:ید)?',
      `غلط(?: ?های)? املایی${colon}`,
      `(?:این )(?:جمله|متن)(?: رو| را)? درست کن(?:ید|ین)?${colon}`,
    ],
    work: corrected,
  },
]

/** What may stand around it: single words, or a long row of them would take forever to be matched. */
const beside = `(?:${[
  'سلام|لطفاً?|حالا|الان|الآن|خب|بعد|پس|دوباره|باز|هم|ممنون|مرسی|بی ?زحمت|میشه|می ?شود|می ?تونی|می ?توانید',
  'همین|همینو|این|اینو|(?:متن|جمله|ایمیل|نامه|پیام|فایل|کلمه|پاراگراف)(?:و|م|مو|ی|ها|های)?|زیر|پایین|بالا|را|رو|برام|برایم|به',
  'انگلیسی|فارسی|عربی|ترکی|آلمانی|فرانسه|فرانسوی|کردی|روسی|چینی|اسپانیایی|ایتالیایی|روان|خوب|دقیق|کوتاه',
  'please|can|could|you|thanks|hi|hello|now|then|ok|the|following|this|text',
].join('|')})ٔ?`

const loosely = (pattern: string) =>
  pattern.replaceAll(' ', '[\\s\\u200c]+').replaceAll('[\\s\\u200c]+?', '[\\s\\u200c]*')
const gap = '[\\s\\u200c،,.!؟?]+'
const before = `(?:${loosely(beside)}${gap}){0,9}`
const behind = `(?:${gap}${loosely(beside)}){0,9}`

const patterns = tasks.map((task) => {
  const words = `(?:${loosely(task.ways.join('|'))})`
  return {
    task,
    named: new RegExp(words, 'iu'),
    first: new RegExp(`^(${before}${words}${behind})(?:\\s*[:：\\n]\\s*|${gap}|$)`, 'iu'),
    last: new RegExp(`(?:^|[\\s،.!؟?:»]+)(${before}${words}${behind})[\\s.!؟?]*$`, 'iu'),
  }
})

interface Asked {
  task: Task
  wish: string
  /** Empty where the message doesn't hold it. */
  text: string
}

const longestOrder = 150

/** What is to be done with a text. The order stands before or behind it. */
export function readTask(message: string): Asked | undefined {
  const written = message.trim()
  const [head, tail] = [written.slice(0, longestOrder), written.slice(-longestOrder)]
  for (const { task, first, last } of patterns) {
    const begun = first.exec(head)
    if (begun) return { task, wish: begun[1]!, text: withoutQuotes(written.slice(begun[0].length)) }
    const ended = last.exec(tail)
    if (ended) return { task, wish: ended[1]!, text: withoutQuotes(written.slice(0, -ended[0].length)) }
  }
}

/** «به انگلیسی چی میشه «من حساسیت دارم» میخوام تو رستوران نشون بدم» */
function quotedToTranslate(message: string): string | undefined {
  const [whole, quote] = /[«"“]([^«»"“”]{2,200})[»"”]/u.exec(message) ?? []
  const around = whole ? message.replace(whole, ' ') : ''
  return /(?<!\p{L})انگلیسی/u.test(around) &&
    /(?<!\p{L})(?:چی|چه|چطور\S*|چجوری|بگم|بگو|ترجمه|بنویس)(?!\p{L})/u.test(around)
    ? quote
    : undefined
}

/** «خلاصه کن و ترجمه کن: …» */
const asksTwice = (message: string) => {
  const [order = ''] = message.split(/[:：\n]/)
  return order.length < 80 && patterns.filter(({ named }) => named.test(order)).length > 1
}

const withoutQuotes = (text: string) => text.trim().replace(/^[«"“]([^«»"“”]*)[»"”]?$/u, '$1')

/** What was worked on last: the result in the reply before, else the text that was sent before it. */
function earlierText({ earlierReplies, earlierMessages }: Question): string | undefined {
  const reply = earlierReplies.at(-1) ?? ''
  const result = reply.match(/^(?:>|-) .*$/gm)
  if (result) return result.map((line) => line.slice(2)).join('\n')
  // «**متن تسلیت**: «…»»
  const ready = /^\*\*[^*]+\*\*:?\s+«([^»]+)»/.exec(reply)?.[1]
  if (ready) return ready
  const before = earlierMessages.at(-1) ?? ''
  return before.length > 40 ? before : undefined
}

/** Does what a message asks for, with the text that it holds or goes on from. */
export const askedTask: Answerer = (question) => {
  const quote = quotedToTranslate(question.text)
  if (quote) return translated(quote, '')
  const found = readTask(question.text)
  if (!found) return undefined
  if (asksTwice(question.text)) return free('هر بار یک کار بخواهید؛ بعد از جواب، کار دوم را بنویسید.')
  const { task, wish, text } = found
  // «علوم هفتم فصل ۳ خلاصه میخوام» is no text.
  if (text && task.work === summarised && text.length < 60) return undefined
  if (text) return task.work(text, wish)
  if (question.earlierFiles.some((file) => file.text)) return undefined
  const earlier = earlierText(question)
  return earlier ? task.work(earlier, wish) : free('متن را هم در همین پیام بنویسید، بعد از دونقطه.')
}

const link = /https?:\/\/\S+/

/** A page that is named in a few words is meant to be read. */
export const linkAlone: Answerer = ({ text }) =>
  link.test(text) && text.replace(link, '').trim().length < 60
    ? free('لینک‌ها را نمی‌توانم باز کنم. متن صفحه را در پیام بگذارید.')
    : undefined
