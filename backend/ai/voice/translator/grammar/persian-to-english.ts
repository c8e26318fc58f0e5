import { readWords } from '../words/read-words.ts'
import { conjunctions } from '../words/small-words.ts'
import type { Thing } from './meaning.ts'
import { readPersianClause } from './persian-clause.ts'
import type { Token } from './tokens.ts'
import { englishClause } from './write-english.ts'

const joints = readWords(conjunctions, 'fa')

/** Persian words in English order; nothing when a word has no sure place in the sentence. */
export function persianToEnglish(
  tokens: readonly Token[],
  isQuestion: boolean,
  last?: Thing,
  joint?: string,
): string | undefined {
  const whole = readPersianClause(tokens, isQuestion, last)
  if (whole) return englishClause(whole, last, joint)
  if (/^امیدوار(م|یم)$/.test(tokens[0]?.plain ?? '')) {
    const wish = readPersianClause(tokens.slice(tokens[1]?.plain === 'که' ? 2 : 1), false, undefined, true)
    return (
      wish &&
      `${tokens[0]!.plain.endsWith('یم') ? 'we' : 'I'} hope ${englishClause({ ...wish, isCondition: true }, undefined, undefined)}`
    )
  }
  for (const [index, { plain }] of tokens.entries()) {
    const word = joints.get(plain)?.en
    if (index === 0 && word === 'if') {
      const condition = afterIf(tokens.slice(1), isQuestion)
      if (condition) return `if ${condition}`
    }
    if (index === 0 || (!word && plain !== ',')) continue
    const start = plain === ',' && joints.has(tokens[index + 1]?.plain ?? '') ? index + 1 : index
    const next = joints.get(tokens[start]?.plain ?? '')?.en
    if (next === 'that' || next === 'if') continue
    const first = readPersianClause(tokens.slice(0, index), isQuestion && next !== undefined, last)
    if (!first) continue
    const doer = first.subject ?? (first.sharesSubject ? last : undefined)
    // "یک یخچال خریدم و کار نمی‌کند": it is the fridge that does not work.
    const isOther = !doer || (doer.person !== undefined && doer.person !== 2 && doer.person !== 5)
    const subject = isOther ? first.object && { ...first.object, isTopic: true } : doer
    const second = persianToEnglish(tokens.slice(next ? start + 1 : index + 1), isQuestion, subject, next)
    if (!second) continue
    const sign = plain === ',' || next === 'but' || next === 'so' ? ',' : ''
    return `${englishClause(first, last, joint)}${sign} ${next ? `${next} ` : ''}${second}`
  }
  return undefined
}

function afterIf(tokens: readonly Token[], isQuestion: boolean): string | undefined {
  const end = tokens.findIndex(({ plain }) => plain === ',')
  if (end < 0) return undefined
  const condition = readPersianClause(tokens.slice(0, end), false, undefined, true)
  const result = persianToEnglish(tokens.slice(end + 1), isQuestion)
  if (!condition || !result || condition.isRequest) return undefined
  return `${englishClause({ ...condition, isCondition: true }, undefined, undefined)}, ${result}`
}
