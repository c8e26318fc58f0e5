import { advising, sayings, veryWords } from '../words/english-sentences.ts'
import { readWords } from '../words/read-words.ts'
import { conjunctions } from '../words/small-words.ts'
import { withoutObject } from '../words/verbs.ts'
import { isPerson } from './english-being.ts'
import { isBase, readDeed } from './english-chains.ts'
import { readEnglishClause } from './english-clause.ts'
import { objectPronouns, subjectPronouns } from './english-phrases.ts'
import { words } from './english-verb-group.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishAdjectiveOf } from './english-words.ts'
import type { Clause, Pair, Thing } from './meaning.ts'
import { englishTokens, type Token } from './tokens.ts'
import { persianClause, persianHaving } from './write-persian.ts'

const joints = readWords(conjunctions, 'en')

/** A part of a sentence in Persian; `last` is who the part before it was about. */
export type Read = (tokens: readonly Token[], isQuestion?: boolean, last?: Thing) => string | undefined

/** "I bought bread, but there was no milk", "He said that he would call" */
export function joinedToPersian(tokens: readonly Token[], isQuestion: boolean, last: Thing | undefined, read: Read) {
  for (let index = 1; index < tokens.length; index++) {
    const { plain } = tokens[index]!
    const before = tokens.slice(0, index)
    const isComma = plain === ','
    const start = isComma && joints.has(tokens[index + 1]?.plain ?? '') ? index + 1 : index
    const next = joints.get(tokens[start]!.plain)
    // "He said the repair would take a day"
    const isReport = /^(the|my|your|our|his|her|their|this|all)$/.test(plain) && isSaid(tokens, index)
    if (next?.en === 'that' || ((subjectPronouns.test(plain) || isReport) && index > 1)) {
      const rest = tokens.slice(next ? index + 1 : index)
      const text = next && before.some((token) => token.plain === 'so') ? soMuch(before, rest, last, read) : undefined
      const told = text ?? reported(before, rest, isQuestion, next || isReport ? read : undefined)
      if (told) return told
      // "I forgot to tell you that the party is cancelled"
      const isTold = next && before.slice(-3).some((token) => telling.test(token.plain)) && before.length > 3
      const first = isTold ? read(before, isQuestion, last) : undefined
      const second = first && read(rest, false)
      if (second) return `${first} که ${second}`
    }
    // "Press and hold the button"
    if (
      englishFormOf(
        tokens
          .slice(index - 1, index + 2)
          .map((token) => token.plain)
          .join(' '),
      )
    )
      continue
    // "Thank you for answering so fast"
    if (next?.en === 'so' && isHow(tokens[start + 1])) continue
    // "Thank you for your patience and help"
    if (start === tokens.length - 2 && /^thank/.test(tokens[0]!.plain)) continue
    if ((!next && !isComma) || (next && !/^(and|or|but|so|because)$/.test(next.en))) continue
    const after = next ? start + 1 : index + 1
    const isThen = (next?.en === 'and' || isComma) && tokens[after]?.plain === 'then'
    const rest = tokens.slice(isThen ? after + 1 : after)
    const text = both(before, rest, next, isQuestion, last, read)
    if (!text) continue
    const sign = isComma || /^(but|so|because)$/.test(next?.en ?? '') ? '،' : ''
    const joint = text.joint ?? next?.fa
    return `${text.first}${sign} ${joint ? `${joint} ` : ''}${isThen ? 'بعد ' : ''}${text.second}`
  }
  return undefined
}

export const isHow = (token: Token | undefined): boolean =>
  token !== undefined &&
  (/^(much|many|far|long)$/.test(token.plain) ||
    englishAdjectiveOf(token.plain) !== undefined ||
    words.adverb.has(token.plain))

interface Both {
  first: string
  second: string
  /** Where it isn't the one of the English sentence. */
  joint?: string
}

function both(
  before: readonly Token[],
  rest: readonly Token[],
  next: Pair | undefined,
  isQuestion: boolean,
  last: Thing | undefined,
  read: Read,
): Both | undefined {
  const isPair = /^(and|or)$/.test(next?.en ?? '')
  const isFirstAsked = isQuestion && next !== undefined
  const clause = readEnglishClause(before, isFirstAsked, last)
  // "Don't answer and delete the message" denies one of them.
  const same = isPair && !(clause?.isNegative && next?.en === 'and') ? withOneObject(before, rest, last) : undefined
  if (same) return same
  const first = clause ? persianClause(clause) : read(before, isFirstAsked, last)
  if (!first) return undefined
  const going = isPair && clause ? goingOn(clause, rest, next!, last) : undefined
  if (going) return { first, ...going }
  if (clause?.isNegative && next?.en === 'or') return undefined
  // "She told me to wait and call her": both are what she told me.
  const to = isPair && !clause && isBase(rest[0]) ? before.findLastIndex(({ plain }) => plain === 'to') : -1
  if (to > 0) {
    const again = read([...before.slice(0, to + 1), ...rest], isFirstAsked, last)?.split(' ')
    const shared = first.split(' ').findIndex((word, index) => word !== again?.[index])
    return again && shared > 0 ? { first, second: again.slice(shared).join(' ') } : undefined
  }
  // "Let's meet and talk"
  const us =
    before[0]!.plain === 'let' && objectPronouns.test(before[1]?.plain ?? '') && isBase(rest[0])
      ? before.slice(0, 2)
      : []
  const shared = (isPair || next?.en === 'but') && clause && !clause.isRequest ? (clause.subject ?? last) : undefined
  // "The dog is friendly and good with children", "It is old but in good condition"
  const be = clause?.verb.en === 'be' && clause.subject && before.find(({ plain }) => /^(is|are|was|were)$/.test(plain))
  const isState =
    next &&
    be &&
    (/^(in|at|on|near|close|next)$/.test(rest[0]?.plain ?? '') ||
      englishAdjectiveOf(rest[0]?.plain ?? '') ||
      veryWords[rest[0]?.plain ?? ''])
  const state = isState ? read([...englishTokens(/^(is|was)$/.test(be.plain) ? 'it' : 'they'), be, ...rest]) : undefined
  const second = state ?? read([...us, ...rest], isQuestion && !(next && clause?.isQuestion), shared)
  // "They work and call me" asks for nothing.
  const isAsked = shared && isBase(rest[0]) && readEnglishClause(rest, false, shared)?.isRequest
  if (!second || isAsked) return undefined
  const spoken = clause ? withoutPronoun(second, clause) : second
  const said = us.length > 0 ? spoken.replace(/^(بیایید|بگذارید) /, '') : spoken
  return { first, second: next && clause ? withDoer(said, rest, next, clause) : said }
}

const doerOf = ({ subject, person }: Clause, last: Thing | undefined): Thing =>
  subject ?? last ?? { fa: '', en: '', person, qualities: [] }

/** "You must drink water and rest", "It will leave at 8 and come back at 5", "I don't smoke or drink" */
function goingOn(first: Clause, rest: readonly Token[], next: Pair, last: Thing | undefined) {
  const { isRequest, mode, tense } = first
  const isNeither = first.isNegative && next.en === 'or'
  const deed = isBase(rest[0]) && (isNeither || !isRequest) ? readDeed(rest, doerOf(first, last)) : undefined
  if (!deed || !(isNeither || mode || tense === 'future')) return undefined
  const second = persianClause(
    isNeither ? { ...deed, isRequest, mode, tense, isNegative: true } : { ...deed, tense: mode ? 'wish' : tense },
  )
  return second ? { second, joint: isNeither ? 'و' : undefined } : undefined
}

/** "Wash and dry your hands", "You can't cancel or change the order": both are done to the same. */
function withOneObject(before: readonly Token[], rest: readonly Token[], last: Thing | undefined): Both | undefined {
  const first = readEnglishClause(before, false, last, true)
  if (!first || first.object || first.receiver || first.quality || first.said || first.isPassive) return undefined
  const isWhole = first.extras.some(({ isEarly, kind }) => !isEarly && kind !== 'polite')
  if (isWhole || withoutObject.test(first.verb.en)) return undefined
  const doer = doerOf(first, last)
  const second = readDeed(rest, doer) ?? readEnglishClause(rest, false, doer)
  if (!second?.object || second.subject || second.mode) return undefined
  const { isRequest, mode, isNegative, tense } = first
  const gap: Thing = { fa: '⟦903⟧', en: second.object.en, isKept: true, isCertain: true, qualities: [] }
  const said = persianClause({ ...first, object: second.object, extras: [...first.extras, ...second.extras] })
  const isDenied = isNegative && !mode
  const other = persianClause({
    ...second,
    object: gap,
    extras: [],
    isRequest,
    tense: mode ? 'wish' : tense,
    isNegative: isDenied,
  })
  if (!said || !other?.includes(`${gap.fa} را `)) return undefined
  return { first: said, second: other.replace(`${gap.fa} را `, ''), joint: isDenied ? 'و' : undefined }
}

const doers: Record<string, string> = { i: 'من', we: 'ما' }

/** "He brings the tools and I buy the wood": somebody else does it. */
function withDoer(text: string, [token]: readonly Token[], next: Pair, { subject, isQuestion }: Clause): string {
  const who = doers[token?.plain ?? '']
  const isOther = subject !== undefined && isPerson(subject) && subject.person !== 0 && subject.person !== 3
  return who && isOther && !isQuestion && /^(and|but)$/.test(next.en) && !text.startsWith(`${who} `)
    ? `${who} ${text}`
    : text
}

/** "The shoes are old and they …": Persian has said who it is. */
export function withoutPronoun(text: string, { subject, object }: Clause): string {
  const isOne = subject && (subject.person === 2 || (subject.person === undefined && !subject.isPlural))
  const areSeveral = subject?.person === 5 || subject?.isPlural || object?.isPlural
  return text.replace(areSeveral ? /^آن‌ها (?!را )/ : isOne && object?.person === undefined ? /^او (?!را )/ : /^$/, '')
}

/** "He speaks so fast that I can't follow" */
function soMuch(before: readonly Token[], rest: readonly Token[], last: Thing | undefined, read: Read) {
  const clause = readEnglishClause(before, false, last)
  const said = clause && persianClause(clause)
  const effect = said?.includes('خیلی ') ? read(rest, false) : undefined
  return effect && `${said!.replace('خیلی ', 'آن‌قدر ')} که ${effect}`
}

const isSaid = (tokens: readonly Token[], at: number) =>
  [tokens[at - 1], tokens[at - 2]].some((token, back) => {
    const verb = englishFormOf(token?.plain ?? '')?.verb ?? ''
    return back === 0 ? /^(say|think|know|hear|believe|hope)$/.test(verb) : /^(tell|inform)$/.test(verb)
  })

const telling = /^(tell|say|inform|remind|explain|mention|announce|confirm|know|hear)$/

const states = /^(be|have|want|need|like|know|live|work)$/

/** What was so when somebody said it is told in the present: «گفت که مریض است». */
function reported(before: readonly Token[], after: readonly Token[], isQuestion: boolean, read?: Read) {
  const head = readEnglishClause(before, isQuestion, undefined, true)
  const isAdvice = head && advising.test(head.verb.en)
  if (!head || !(isAdvice || sayings.test(head.verb.en)) || head.quality) return undefined
  if (head.object && !/^(tell|inform)$/.test(head.verb.en)) return undefined
  const now: Record<string, string> = { would: 'will', could: 'can' }
  const row = after.map((token) => (now[token.plain] ? englishTokens(now[token.plain]!)[0]! : token))
  const clause = readEnglishClause(row, false)
  if (clause?.isRequest) return undefined
  const first = persianClause(head)
  // "We recommend that you book a table"
  if (isAdvice) return clause && `${first} ${persianClause({ ...clause, tense: 'wish' })}`
  // "I don't think they will find it"
  if (clause && head.isNegative && /^(think|believe)$/.test(head.verb.en))
    return `${first} ${clause.tense === 'past' ? persianHaving(clause) : persianClause({ ...clause, tense: 'wish' })}`
  const wasSo = clause?.tense === 'past' && head.tense === 'past' && states.test(clause.verb.en) && !clause.isPassive
  const said = clause ? persianClause(wasSo ? { ...clause, tense: 'present' } : clause) : read?.(row, false)
  return said && `${first} که ${withoutPronoun(said, head)}`
}
