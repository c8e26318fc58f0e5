import { verbOf } from '#backend/ai/hub/knowledge/asking-verbs.ts'
import { isKnown, isTurning, readAsked } from '#backend/ai/hub/knowledge/asking-words.ts'
import { isAskedJustSo } from '#backend/ai/hub/knowledge/facts.ts'
import { type Answerer, about, free, titleLine } from './answer.ts'
import { detail } from './follow-ups.ts'
import { knownArticle } from './known-articles.ts'

/** «خورشتم شور شده مهمونم دارم»: what ends with a verb of its own, or at a comma. */
function clausesIn(text: string): string[] {
  const clauses: string[][] = [[]]
  for (const word of text.split(/\s+/)) {
    const isVerbAfterVerb = verbOf(word) && clauses.at(-1)!.length === 0 && clauses.length > 1
    clauses.at(isVerbAfterVerb ? -2 : -1)!.push(word.replace(/[،؛.!؟?]+$/, ''))
    if (/[،؛.!؟?]$/.test(word) || (verbOf(word) && !isVerbAfterVerb)) clauses.push([])
  }
  return clauses.filter((clause) => clause.length > 1).map((clause) => clause.join(' '))
}

const isToWrite = /(?<!\p{L})(?:بنویس|متن|دیالوگ|جوک|شعر)(?!\p{L})/u
const since = /(?<!\p{L})(?:از )?(?:صبح|دیشب|دیروز|امروز|امشب|الان|\S+ (?:روز|شب|هفته|ماه)ه?)(?!\p{L}) ?/gu

/** Where nothing is known of a whole story, what is known of the first of its sentences that says enough. */
export const clauseOfIt: Answerer = (question) => {
  const { words } = readAsked(question.text)
  const clauses = isToWrite.test(question.text) ? [] : clausesIn(question.text)
  for (const clause of clauses.length > 1 ? clauses : []) {
    const text = clause.replace(since, '')
    const said = readAsked(text)
    const things = said.words.filter(({ isLight }) => !isLight).length
    const saysEnough = things > 1 || (isAskedJustSo(text) && !/^(?:چیکار|چکار|چه کار)/.test(text))
    // «ترک کنم بدون اینکه …»
    if (!saysEnough || words.some((word) => isTurning(word) && !isKnown(word, said.roots))) continue
    const found = knownArticle({ ...question, text }) ?? detail({ ...question, text })
    if (found) return found.title ? about(found.title, found.text.replace(titleLine, '')) : free(found.text)
  }
}
