import { readWords } from '../words/read-words.ts'
import { conjunctions } from '../words/small-words.ts'
import { readEnglishClause } from './english-clause.ts'
import type { Thing } from './meaning.ts'
import type { Token } from './tokens.ts'
import { persianClause } from './write-persian.ts'

const joints = readWords(conjunctions, 'en')

/** English words in Persian order; nothing when a word has no sure place in the sentence. */
export function englishToPersian(tokens: readonly Token[], isQuestion: boolean, last?: Thing): string | undefined {
  const whole = readEnglishClause(tokens, isQuestion, last)
  const text = whole && persianClause(whole)
  if (text) return text
  const hope = /^(i|we) hope( that)?$/.exec(
    [2, 1]
      .map((end) =>
        tokens
          .slice(0, end + 1)
          .map(({ plain }) => plain)
          .join(' '),
      )
      .find((row) => /^(i|we) hope( that)?$/.test(row)) ?? '',
  )
  if (hope) {
    const wish = readEnglishClause(tokens.slice(hope[2] ? 3 : 2), false)
    const said = wish && !wish.isRequest && persianClause({ ...wish, tense: 'wish' })
    return said ? `${hope[1] === 'i' ? 'امیدوارم' : 'امیدواریم'} ${said}` : undefined
  }
  for (const [index, { plain }] of tokens.entries()) {
    const joint = joints.get(plain)
    if (index === 0 && plain === 'if') {
      const end = tokens.findIndex((token) => token.plain === ',')
      const condition = end > 0 && readEnglishClause(tokens.slice(1, end), false)
      const result = condition && englishToPersian(tokens.slice(end + 1), isQuestion)
      return result ? `اگر ${persianClause(condition)}، ${result}` : undefined
    }
    if (index === 0 || (!joint && plain !== ',')) continue
    const start = plain === ',' && joints.has(tokens[index + 1]?.plain ?? '') ? index + 1 : index
    const next = joints.get(tokens[start]?.plain ?? '')
    if (next?.en === 'that') continue
    const first = readEnglishClause(tokens.slice(0, index), isQuestion && next !== undefined, last)
    const said = first && persianClause(first)
    const second =
      said &&
      englishToPersian(
        tokens.slice(next ? start + 1 : index + 1),
        isQuestion && !(next && first.isQuestion),
        first.isRequest ? undefined : (first.subject ?? last),
      )
    if (!second) continue
    const sign = plain === ',' || /^(but|so|because)$/.test(next?.en ?? '') ? '،' : ''
    return `${said}${sign} ${next ? `${next.fa} ` : ''}${second}`
  }
  return undefined
}
