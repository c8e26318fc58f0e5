import { factAbout } from '#backend/ai/hub/knowledge/facts.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { lessonTexts } from '#backend/ai/learning/texts/lessons.ts'
import type { Answerer } from './answer.ts'
import { phrases } from './sayings.ts'

const lines = lessonTexts.flatMap((text) => text.split('\n')).filter((line) => line && !line.startsWith('#'))
const definitions = lines.flatMap((line) => {
  const [, term, meaning] = /^([^:]+): (.+)$/.exec(line) ?? []
  return term ? [{ term, meaning: meaning! }] : []
})

const asksForMeaning = phrases(
  'چیست، چیه، چی هست، یعنی چه، یعنی چی، یعنی، تعریف، تعریف کن، معنی، معنای، را، رو، کن، سلام',
)

const asksSimply = /(?<!\p{L})(?:ساده(?! تر)|برای (?:بچه|کودک|پسر|دختر)).*(?:توضیح|بگو|یعنی)/u
const aroundTopic = /(?<!\p{L})(?:رو|را|ساده|خیلی|به زب[او]ن|یعنی چی|برای .*|توضیح.*|بگو.*)(?!\p{L})|[؟?!.]/gu

/** «فتوسنتز رو ساده برای بچه توضیح بده» */
export const toldSimply: Answerer = ({ text }) => {
  const fact = asksSimply.test(text) ? factAbout(`${text.replace(aroundTopic, ' ')} به زبان ساده`) : undefined
  return fact?.name.endsWith('به زبان ساده') ? { text: fact.answer, title: fact.name } : undefined
}

/** What school lessons say: a term's meaning. */
export const knownFact: Answerer = ({ text }) => {
  const words = readWords(text)
  const known = definitions.find(({ term }) => words.has(term) && words.isAllOf([term, ...asksForMeaning]))
  if (known && words.list.length > 1) return { text: `**${known.term}** یعنی ${known.meaning}.` }
}
