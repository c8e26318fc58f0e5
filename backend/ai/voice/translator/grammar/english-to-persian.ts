import { readWords } from '../words/read-words.ts'
import { conjunctions, opinions } from '../words/small-words.ts'
import { readEnglishClause } from './english-clause.ts'
import { helperWords, phraseAt } from './english-verb-group.ts'
import type { Thing } from './meaning.ts'
import { relativeToPersian } from './relative-clauses.ts'
import type { Token } from './tokens.ts'
import { persianClause } from './write-persian.ts'

const joints = readWords(conjunctions, 'en')
const opinionWords = readWords(opinions, 'en')

/** English words in Persian order; nothing when a word has no sure place in the sentence. */
export function englishToPersian(tokens: readonly Token[], isQuestion: boolean, last?: Thing): string | undefined {
  const whole = readEnglishClause(tokens, isQuestion, last)
  const text = whole && persianClause(whole)
  if (text) return text
  const opinion = phraseAt(tokens, 0, opinionWords)
  if (opinion) {
    const rest = tokens.slice(tokens[opinion.next]?.plain === 'that' ? opinion.next + 1 : opinion.next)
    const isHope = opinion.pair.en.endsWith('hope')
    const wish = isHope ? readEnglishClause(rest, false) : undefined
    const said = isHope
      ? wish && !wish.isRequest && persianClause({ ...wish, tense: 'wish' })
      : englishToPersian(rest, false)
    return said ? `${opinion.pair.fa} ${isHope ? '' : 'که '}${said}` : undefined
  }
  for (const [index, { plain }] of tokens.entries()) {
    const joint = joints.get(plain)
    if (index === 0 && /^(if|when)$/.test(plain)) {
      const end = tokens.findIndex((token) => token.plain === ',')
      const condition = end > 0 && readEnglishClause(tokens.slice(1, end), false)
      const result = condition && englishToPersian(tokens.slice(end + 1), isQuestion)
      return result ? `${joint!.fa} ${persianClause(condition)}، ${result}` : undefined
    }
    if (index === 0 || (!joint && plain !== ',')) continue
    const start = plain === ',' && joints.has(tokens[index + 1]?.plain ?? '') ? index + 1 : index
    const asks = helperWords.test(tokens[start + 1]?.plain ?? '') && /^(when|that)$/.test(tokens[start]?.plain ?? '')
    if (asks && isQuestion) continue
    const next = joints.get(tokens[start]?.plain ?? '')
    const first = readEnglishClause(tokens.slice(0, index), isQuestion && next !== undefined, last)
    if (next?.en === 'that' && !/^(say|tell|know|hear|think|inform|announce)$/.test(first?.verb.en ?? '')) continue
    const said = first && persianClause(first)
    // "You must drink water and rest"
    const wish =
      first?.mode && next?.en === 'and' ? readEnglishClause(tokens.slice(start + 1), false, first.subject) : undefined
    const isShared = wish && !wish.subject && !wish.isRequest && !wish.mode && wish.tense === 'present'
    if (isShared) return `${said} و ${persianClause({ ...wish, tense: 'wish' })}`
    const second =
      said &&
      englishToPersian(
        tokens.slice(next ? start + 1 : index + 1),
        isQuestion && !(next && first.isQuestion),
        /^(and|or|but)$/.test(next?.en ?? '') && !first.isRequest ? (first.subject ?? last) : undefined,
      )
    if (!second) continue
    const sign = plain === ',' || /^(but|so|because)$/.test(next?.en ?? '') ? '،' : ''
    return `${said}${sign} ${next ? `${next.fa} ` : ''}${second}`
  }
  return relativeToPersian(tokens, (rest) => englishToPersian(rest, isQuestion))
}
