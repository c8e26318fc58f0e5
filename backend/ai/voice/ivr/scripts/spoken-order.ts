import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { isParticiple } from '#backend/ai/hub/words/predicates.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'

/** «می‌توانید … مراجعه کنید»: they need another verb; «ماشین می‌خواهید …» lacks its «اگر». */
export const needsVerb = /^(?:بیایید|بروید|ن?باید|شاید|ن?(?:می|ب)\u200c?توان\S*|ن?می\u200c?خواه(?:یم|م|د|ند)|خواه\S+)$/
/** «از شماره‌ای که زنگ زدید تماس می‌گیریم» */
const joins = /^(?:که|اگر|وگرنه|وقتی|تا|چون|هر|هرکس|کسانی|(?:این|آن|ان)\u200c?که)$/

function isSpokenOrder(clause: readonly string[]): boolean {
  // «نوشابه مهمان ماست»
  const verbs = clause.flatMap((word, index) =>
    (isVerb(word) || /[اوی]ست$/.test(word)) && !/^(?:درخواست|لیست)$/.test(word) ? [index] : [],
  )
  const last = verbs.at(-1)
  if (last === undefined) return false
  // «می‌رسد دستتان», «نروید سر ملک»
  if (last < clause.length - 1) return true
  // «میز خواستید زودتر رزرو کنید»
  const others = verbs.filter(
    (index) =>
      index < last &&
      !needsVerb.test(clause[index]!) &&
      !isParticiple(clause[index]!) &&
      // «بارندگی شدید»
      !isAdjective(clause[index]!),
  )
  return others.length > clause.filter((word) => joins.test(word)).length
}

function clausesOf(sentence: string): string[][] {
  const clauses: string[][] = []
  let number = -1
  for (const { text, clause } of readWords(sentence).list) {
    if (clause !== number) clauses.push([])
    number = clause
    clauses.at(-1)!.push(text)
  }
  return clauses
}

/** The sentences whose verbs stand as only speech has them: before the end of their clause. */
export const spokenOrderIn = (text: string): string[] =>
  sentencesOf(text).filter((sentence) => {
    const clauses = clausesOf(
      sentence
        .replace(/(?<=خوش آمدید) به [^،.!؟]+|به [^،.!؟]+(?= خوش آمدید)/g, '')
        .replace(/(?<!\p{L})(?:ببخشید|یا)(?!\p{L})/gu, '،'),
    )
    return clauses.some((clause, index) => {
      // «جا ندارد تا آخر هفته»
      const next = clauses[index + 1] ?? []
      return isSpokenOrder(next[0] === 'تا' && !next.some(isVerb) ? [...clause, ...next] : clause)
    })
  })
