import { timeAt } from '../phrases/when.ts'
import { readWords } from '../words/read-words.ts'
import { conjunctions, opinions } from '../words/small-words.ts'
import type { Extra, Thing } from './meaning.ts'
import { readPersianClause } from './persian-clause.ts'
import { verbFormOf } from './persian-verbs.ts'
import { relativeToEnglish } from './relative-clauses.ts'
import type { Token } from './tokens.ts'
import { englishClause } from './write-english.ts'

const joints = readWords(conjunctions, 'fa')
const opinionWords = readWords(opinions, 'fa')

/** Persian words in English order; nothing when a word has no sure place in the sentence. */
export function persianToEnglish(
  tokens: readonly Token[],
  isQuestion: boolean,
  last?: Thing,
  joint?: string,
): string | undefined {
  const whole = readPersianClause(tokens, isQuestion, last)
  if (whole) return englishClause(whole, last, joint)
  const opinion = opinionAt(tokens[0]?.plain === 'من' ? tokens.slice(1) : tokens)
  if (opinion) {
    const { en, rest } = opinion
    const wish = en.endsWith('hope') && readPersianClause(rest, false, undefined, true)
    const said = wish
      ? englishClause({ ...wish, isCondition: true }, undefined, undefined)
      : persianToEnglish(rest, isQuestion)
    return said && `${en} ${said}`
  }
  // "سه روز است که تب دارم"
  const span = timeAt(tokens, 0, 'fa')
  if (span?.text.startsWith('for ') && tokens[span.next]?.plain === 'است') {
    const that = tokens[span.next + 1]?.plain === 'که' ? 2 : 1
    const clause = readPersianClause(tokens.slice(span.next + that), isQuestion)
    if (!clause || clause.mode || !/^(present|perfect)$/.test(clause.tense)) return undefined
    const extras: Extra[] = [...clause.extras, { kind: 'time', fa: '', en: span.text }]
    return englishClause({ ...clause, tense: 'perfect', extras }, undefined, undefined)
  }
  for (const [index, { plain }] of tokens.entries()) {
    const word = joints.get(plain)?.en
    if (index === 0 && /^(if|when)$/.test(word ?? '')) {
      const condition = afterIf(tokens.slice(1), isQuestion)
      if (condition) return `${word} ${condition}`
    }
    if (index === 0 || (!word && plain !== ',')) continue
    const start = plain === ',' && joints.has(tokens[index + 1]?.plain ?? '') ? index + 1 : index
    const next = joints.get(tokens[start]?.plain ?? '')?.en
    if (next === 'if') continue
    const first = readPersianClause(tokens.slice(0, index), isQuestion && next !== undefined, last)
    if (!first || (next === 'that' && !telling.test(first.verb.en))) continue
    const doer = first.subject ?? (first.sharesSubject ? last : undefined)
    // "یک یخچال خریدم و کار نمی‌کند": it is the fridge that does not work.
    const isOther = !doer || (doer.person !== undefined && doer.person !== 2 && doer.person !== 5)
    const subject = isOther ? first.object && { ...first.object, isTopic: true } : doer
    // "نخورید و ننوشید" asks for both.
    const topic = first.isRequest ? undefined : subject
    const second = persianToEnglish(tokens.slice(next ? start + 1 : index + 1), isQuestion, topic, next)
    if (!second) continue
    const sign = plain === ',' || next === 'but' || next === 'so' ? ',' : ''
    return `${englishClause(first, last, joint)}${sign} ${next ? `${next} ` : ''}${second}`
  }
  return relativeToEnglish(tokens, (rest) => persianToEnglish(rest, isQuestion))
}

const telling = /^(say|tell|know|hear|think|inform|announce|write)$/

/** "فکر می‌کنم که …" */
function opinionAt(tokens: readonly Token[]): { en: string; rest: readonly Token[] } | undefined {
  for (const length of [3, 2, 1]) {
    const row = tokens.slice(0, length)
    const en = opinionWords.get(row.map(({ plain }) => plain).join(''))?.en
    if (en && row.length === length)
      return { en, rest: tokens.slice(tokens[length]?.plain === 'که' ? length + 1 : length) }
  }
  return undefined
}

function afterIf(tokens: readonly Token[], isQuestion: boolean): string | undefined {
  const comma = tokens.findIndex(({ plain }) => plain === ',')
  // "وقتی رسیدید زنگ بزنید": without a comma the first verb ends it.
  const end = comma < 0 ? tokens.findIndex(({ plain }) => verbFormOf(plain)) + 1 : comma
  const rest = tokens.slice(comma < 0 ? end : end + 1)
  const condition = readPersianClause(tokens.slice(0, end), false, undefined, true)
  const result = rest.length > 0 && persianToEnglish(rest, isQuestion)
  if (!condition || !result || condition.isRequest) return undefined
  // "اگر مشکل داشت، می‌توانید …" is yet to come.
  const isOver = /^(past|perfect)$/.test(readPersianClause(rest, isQuestion)?.tense ?? 'past')
  const tense = condition.tense === 'past' && !isOver ? 'present' : condition.tense
  return `${englishClause({ ...condition, tense, isCondition: true }, undefined, undefined)}, ${result}`
}
