import { readWords, type Word } from '../words/read-words.ts'
import { isVerb } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'
import { sentencesOf } from './rewrite-text.ts'

/** What questions say beside their subject. */
const asking = wordSet(`
از به در با که را رو این ان اون است هست برای یک یه هر تا بر هم و یا تو توی من ما شما چه چی چیه چیست چرا چطور چگونه چقدر چقد چند چنده شماره کی کیه کجا کجاست کدام کدوم ایا
  درباره دربارهٔ مورد متن فایل سند نوشته گزارش نامه مقاله سوال پرسش جواب پاسخ لطفا سلام ممنون مرسی بگو بگید بگین اینجا داخل طبق بهم بهش نظر میشه اشکال اشکالی مجازه اصلا الان حالا دقیقا چی؟ خب راجع
  the a an of to in is are was were and or that it for with on by what when where who which how much many why does do did file text document this please tell me about
`)

const ending = /(?<=.{3})(?:م|ت|ش|ی|ه|و|ای|مان|تان|شان|مون|تون|شون|ام|ات|اش|هاش|هام|انه)$/

/** «قراردادش» and «ماهانه» are also «قرارداد» and «ماه», and «اجاره‌بها» speaks of «اجاره» too. */
const stemsOf = ({ text, forms }: Word): string[] =>
  [...forms, ...text.split('\u200c').filter((part) => part.length > 2)].flatMap((form) => [
    form,
    form.replace(ending, ''),
  ])

const hasWord = (words: readonly Word[], word: Word) => {
  const wanted = stemsOf(word)
  return words.some((said) => stemsOf(said).some((stem) => wanted.includes(stem)))
}

const asksForFigure =
  /(?<!\p{L})(?:چقدر|چقد|چند|چنده|چندمه?|کی|تاریخ|ساعت|مبلغ|قیمت|شماره|when|how (?:much|many)|price|date|phone)(?!\p{L})/u
const figure = /[\d۰-۹]|شنبه|جمعه|فردا|(?<!\p{L})(?:دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|صد|هزار|میلیون)(?!\p{L})/u

/** «جمعه بازه؟» is answered by «جمعه تعطیل است». */
const weekday = /(?:شنبه|جمعه)/

/** The words that tell what a question is about. */
export const subjectWords = (question: string): Word[] =>
  readWords(question).list.filter(
    ({ text, forms }) =>
      ![text, forms[0]!, text.replace(/(?<=.{3})(?:ه|ست|س)$/, '')].some((word) => asking.has(word)) && !isVerb(text),
  )

/** Whether a text speaks of a question's subject at all. */
export function speaksOf(question: string, text: string): boolean {
  const words = readWords(text).list
  return subjectWords(question).some((word) => hasWord(words, word))
}

/** The sentences of a text that speak of what is asked, in their order; none where the text doesn't say it. */
export function sentencesAbout(question: string, text: string, most = 3): string[] {
  const wanted = subjectWords(question)
  const weigh = (words: readonly Word[]) => words.reduce((sum, { text }) => sum + (weekday.test(text) ? 2 : 1), 0)
  const sentences = sentencesOf(text.replace(/^(?:#+|•) /gm, '')).filter((sentence) => !/[؟?]$/.test(sentence))
  const scores = sentences.map((sentence) => {
    const words = readWords(sentence).list
    return weigh(wanted.filter((word) => hasWord(words, word)))
  })
  const best = Math.max(0, ...scores)
  if (best <= weigh(wanted) / 2) return []
  const fitting = sentences.filter((_, index) => scores[index] === best)
  const answering = asksForFigure.test(question) ? fitting.filter((sentence) => figure.test(sentence)) : []
  return (answering.length > 0 ? answering : fitting).slice(0, most)
}
