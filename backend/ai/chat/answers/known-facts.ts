import { subjectWords } from '#backend/ai/hub/text-tools/sentences-about.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { findLesson, lessonTexts } from '#backend/ai/learning/texts/lessons.ts'
import type { Answerer } from './answer.ts'
import { phrases } from './sayings.ts'

const lines = lessonTexts.flatMap((text) => text.split('\n')).filter((line) => line && !line.startsWith('#'))
const definitions = lines.flatMap((line) => {
  const [, term, meaning] = /^([^:]+): (.+)$/.exec(line) ?? []
  return term ? [{ term, meaning: meaning! }] : []
})
const facts = lines.filter((line) => line.endsWith('.')).map((line) => ({ line, words: readWords(line) }))

const asksForMeaning = phrases(
  'چیست، چیه، چی هست، یعنی چه، یعنی چی، یعنی، تعریف، تعریف کن، معنی، معنای، را، رو، کن، سلام',
)

const aroundTopic =
  /(?<!\p{L})(?:سلام|لطفا|لطفاً|درباره|دربارهٔ|در مورد|راجع به|رو|را|برام|برایم|توضیح|بده|بدید|بدین|بگو|بگید|چیه|چیست|چیا|چی هستن|اجزای|انواع|اجزا|یعنی چی|خلاصه|درس)(?!\p{L})|[؟?!.]/gu

/** What school lessons say: a term's meaning, or the fact that holds every word of the question. */
export const knownFact: Answerer = ({ text }) => {
  const words = readWords(text)
  const known = definitions.find(({ term }) => words.has(term) && words.isAllOf([term, ...asksForMeaning]))
  if (known && words.list.length > 1) return { text: `**${known.term}** یعنی ${known.meaning}.` }
  const lesson = findLesson(text.replace(aroundTopic, ' ').trim())
  if (lesson)
    return {
      text: lesson.text
        .replace(/^# (.+)$/m, '**$1**\n')
        .replace(/^([^:*\n]+): /gm, '- **$1**: ')
        .trim(),
    }
  const wanted = subjectWords(text)
  if (wanted.length < 2 || !/[؟?]|چند|کدام|کجا|چیست|چیه|کیه|کیست/.test(text)) return undefined
  const fact = facts.find(({ words: said }) => wanted.every(({ text: word }) => said.has(word)))
  return fact && { text: fact.line }
}
