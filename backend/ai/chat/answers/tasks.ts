import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inTone, shortened, type Tone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { summaryOf } from '#backend/ai/hub/text-tools/summarize-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { languageOf, translate } from '#backend/ai/voice/translator/translate.ts'
import { type Answer, type Answerer, free, inShort, type Question, quoted } from './answer.ts'

interface Task {
  /** What asks for it; spaces stand for half-spaces too. */
  words: string
  work: (text: string, wish: string) => Answer
}

const doing = '(?: کن(?:ید|ین|ی)?| کنی(?:د|ن)?| بفرمایید| بده(?:ید)?| بنویس(?:ید|ین)?| می ?خوا(?:م|هم))'

/** «رسمی کن», «رسمی‌ترش کن», «رسمی بنویس: …»; «یک نامهٔ رسمی بنویس» asks for something else. */
const made = (manner: string) =>
  `${manner}(?: ?تر)(?: ?ا?ش)?${doing}|${manner}(?: ?ا?ش)? کن(?:ید|ین|ی)?|${manner} بنویس(?:ید)?(?=\\s*[:：])`

const onlyKnownMistakes = 'فقط غلط‌هایی درست شد که می‌شناسم؛ خودتان هم یک بار بخوانیدش.'
const nothingToSpare =
  'در این متن سلام، تعارف یا تکراری نیست که بشود بی‌دردسر برداشت. اگر فقط نکته‌های مهمش را می‌خواهید، بنویسید «خلاصه کن».'

const tasks: readonly Task[] = [
  {
    words: `ترجمه(?: ?ا?ش| ?شو)?${doing}|ترجمهٔ?(?: ?ی)?(?: این)?(?: متن| شعر| جمله| ایمیل)?(?: به (?:انگلیسی|فارسی))?(?=\\s*[:：])|(?:به )?(?:انگلیسی|فارسی)(?:ش|شو)? (?:چی|چه) ?(?:می ?شه|می ?شود|میگن)|(?:به )?(?:انگلیسی|فارسی)(?:ش|شو)? (?:کن|بنویس|برگردون|برگردان)(?:ید|ین)?(?=\\s*[:：.!؟]|$)|به (?:انگلیسی|فارسی) (?:چطور(?:ی)?|چی|چجوری) (?:بگم|بگویم|بگیم|می ?گن|می ?شه|بنویسم)|به (?:انگلیسی|فارسی)(?=\\s*[:：])|(?:به )?انگلیسی بگو(?=\\s*[:：.!؟]|$)|به انگلیسی بگو|translate(?: (?:this|it))?(?: text| sentence)?(?: (?:in)?to (?:english|persian|farsi))?`,
    work: translated,
  },
  {
    words: `خلاصه(?: ?ا?ش| ?شو)?${doing}|(?:یه |یک )?خلاصه(?: ?ی)?(?: کوتاه(?: ?ی)?)? از (?:این|اون|متن)(?: متن| زیر)?${doing}|(?:نکات|نکته ?های) (?:مهم|اصلی|کلیدی)(?: ?ا?ش| این)?(?: رو| را)? (?:بگو|بگید|بده|بنویس|در ?بیار)|خلاصهٔ?(?: ?ی)?(?: این)?(?: متن| فایل)(?: را| رو)? (?:بگو|بده|بنویس|می ?خوام)|چکیده(?: ?ا?ش)?${doing}|summari[sz]e(?: (?:this|it))?`,
    work: summarised,
  },
  { words: made('(?:رسمی|مؤدبانه|مودبانه|محترمانه)'), work: inManner('formal') },
  { words: made('(?:خودمونی|خودمانی|صمیمی)'), work: inManner('spoken') },
  { words: `${made('(?:ساده|روان)')}|باز ?نویسی(?: ?ا?ش)?${doing}`, work: inManner('simple') },
  {
    words: made('کوتاه'),
    work: (text) => (shortened(text) === text ? free(nothingToSpare) : changed(text, shortened(text))),
  },
  {
    words: `(?:غلط(?: ?ها| ?های)?(?: ?ی)?(?: املایی| نگارشی| تایپی)?(?: ?ا?ش)?(?: این(?:و| متن| جمله| نامه)?)?(?: را| رو)? ?(?:درست|اصلاح|تصحیح)|ویرایش|اصلاح|تصحیح|غلط ?گیری)(?: ?ا?ش)?${doing}|غلط(?: ?ها| ?های)?(?: ?ی)?(?: املایی| نگارشی| تایپی)?(?: ?ا?شو?| این(?: ?متن| ?جمله| ?نامه)?و?)?(?: را| رو)? بگیر(?:ید|ین)?|(?:متنم |این متن )?غلط دار(?:ه|د) درستش کن(?:ید)?|غلط(?: ?های)? املایی(?=\\s*[:：])|(?:این )(?:جمله|متن)(?: رو| را)? درست کن(?:ید|ین)?(?=\\s*[:：])`,
    work: (text) => {
      const answer = changed(text, correctPersian(text).output)
      return answer.isFree ? answer : { text: `${answer.text}\n\n${onlyKnownMistakes}` }
    },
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
  const words = `(?:${loosely(task.words)})`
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

/** «خلاصه کن و ترجمه کن: …» */
const asksTwice = (message: string) => {
  const [order = ''] = message.split(/[:：\n]/)
  return order.length < 80 && patterns.filter(({ named }) => named.test(order)).length > 1
}

const withoutQuotes = (text: string) => text.trim().replace(/^[«"“]([^«»"“”]*)[»"”]?$/u, '$1')

const otherLanguage = /عربی|ترکی|آلمانی|فرانسه|فرانسوی|کردی|روسی|چینی|اسپانیایی|ایتالیایی|arabic|german|french|turkish/i

function translated(text: string, wish: string): Answer {
  if (otherLanguage.test(wish)) return free('فقط میان فارسی و انگلیسی ترجمه می‌کنم.')
  const to = languageOf(text) === 'fa' ? 'en' : 'fa'
  const { text: output, segments, notUnderstood, isWordByWord } = translate(text, { to, manner: 'natural', terms: [] })
  const left = segments.find(({ isLeft }) => isLeft)
  const faults = left ? [] : whatIsWrong('same', text, output)
  if (left || faults.length > 0) {
    const words = notUnderstood.length > 0 ? ` این‌ها را نمی‌شناسم: ${notUnderstood.slice(0, 5).join('، ')}.` : ''
    const part = left?.source ?? faults[0]!
    return free(`«${inShort(part)}» را نمی‌توانم با اطمینان ترجمه کنم.${words} جمله را ساده‌تر بنویسید و دوباره بفرستید.`)
  }
  const note =
    isWordByWord && / /.test(output.trim())
      ? '\n\nاین ترجمه واژه‌به‌واژه ساخته شده است؛ پیش از فرستادن یک بار بخوانیدش.'
      : ''
  return { text: quoted(output) + note }
}

/** The title above a text would take the place of something that is said. */
const withoutTitle = (text: string) =>
  text.replace(/^([^.!؟?:\n]{1,60})\n+(?=\S)/, (line, title) => (readWords(title).hasVerb() ? line : ''))

export function summarised(text: string): Answer {
  const sentences = summaryOf(withoutTitle(text).replace(/^(?:#+|•) /gm, ''), 5)
  if (sentences && sentences.join(' ').length < text.length * 0.8)
    return { text: sentences.map((sentence) => `- ${sentence}`).join('\n') }
  return free('این متن همین حالا هم کوتاه است؛ جمله‌ای نیست که بشود از آن گذشت.')
}

function inManner(tone: Tone) {
  return (text: string): Answer => {
    const output = inTone(text, tone)
    const left = unfinished[tone]?.(output) ?? []
    if (left.length === 0) return changed(text, output)
    const words = [...new Set(left)].map((word) => `«${word}»`).join('، ')
    return free(`تا اینجا عوض شد:\n\n${quoted(output)}\n\nاین‌ها را خودتان باید عوض کنید: ${words}.`)
  }
}

/** What doesn't belong into a text of that tone, and no rule here turns for sure. */
const unfinished: Partial<Record<Tone, (text: string) => string[]>> = {
  // «می‌خواهی»
  formal: (text) => [
    ...spokenWordsIn(text),
    ...(text.match(/(?<![\p{L}\u200c])ن?می\u200c\p{L}+ی(?![\p{L}\u200c])/gu) ?? []),
  ],
  simple: (text) =>
    text.match(
      /(?<![\p{L}\u200c])(?:استحضار|مستحضر|مذکور|موکول|لذا|مستدعی|معروض|ایفاد|فوق‌الذکر|متعاقباً)(?![\p{L}\u200c])/gu,
    ) ?? [],
}

function changed(text: string, output: string): Answer {
  if (output.trim() === text.trim()) return free('در این متن چیزی پیدا نکردم که عوض کنم.')
  const faults = whatIsWrong('same', text, output)
  if (faults.length > 0) return free(`«${inShort(faults[0]!)}» در متن تازه درست نمی‌آمد؛ همین بخش را ساده‌تر بنویسید.`)
  return { text: quoted(output) }
}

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
  const found = readTask(question.text)
  if (!found) return undefined
  if (asksTwice(question.text)) return free('هر بار یک کار بخواهید؛ بعد از جواب، کار دوم را بنویسید.')
  const { task, wish, text } = found
  if (text) return task.work(text, wish)
  if (question.earlierFiles.some((file) => file.text)) return undefined
  const earlier = earlierText(question)
  return earlier ? task.work(earlier, wish) : free('متن را هم در همین پیام بنویسید، بعد از دونقطه.')
}

const englishWord =
  /^(?:سلام[\s،]+)?(?:(?:(?:معنی|معنای)\s+)(?:(?:کلمهٔ?|لغت|واژهٔ?|جملهٔ?)\s+)?["«“]?([a-z][a-z' -]*[a-z])|(?:what (?:does|is) )?["«“]?([a-z][a-z' -]*?)[.!?]?["»”]?\s+(?:یعنی|به فارسی|معنی|means?\??$))/i

const persianWord =
  /^(?:سلام[\s،]+)?(?:(?:به )?انگلیسیِ? (?:کلمهٔ? )?([\p{Script=Arabic}\u200c]+) (?:چیه|چیست|(?:چی|چه) ?می ?\u200c?(?:شه|شود))|(?!ترجمه|متن|این|همین|جمله|نامه|پیام|ایمیل|حالا|لطفا)([\p{Script=Arabic}\u200c]+) به انگلیسی)[\s؟?]*$/u

/** «deadline یعنی چی؟», «به انگلیسی سیب چی میشه» */
export const meaningOfWord: Answerer = ({ text }) => {
  const [, said, alone] = persianWord.exec(text.trim()) ?? []
  if (said ?? alone) return translated((said ?? alone)!, '')
  const [, named, asked] = englishWord.exec(text.trim()) ?? []
  const word = named ?? asked
  if (!word) return undefined
  // "Book" alone may be an order; what is asked for is mostly a thing.
  const thing = translated(`the ${word}`, '')
  return thing.isFree ? translated(word, '') : thing
}

const link = /https?:\/\/\S+/

/** A page that is named in a few words is meant to be read. */
export const linkAlone: Answerer = ({ text }) =>
  link.test(text) && text.replace(link, '').trim().length < 60
    ? free('لینک‌ها را نمی‌توانم باز کنم. متن صفحه را در پیام بگذارید.')
    : undefined
