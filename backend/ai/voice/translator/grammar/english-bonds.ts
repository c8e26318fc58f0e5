import { bonds } from '../words/english-sentences.ts'
import { isBase } from './english-chains.ts'
import { readEnglishClause } from './english-clause.ts'
import { subjectPronouns } from './english-phrases.ts'
import type { Clause } from './meaning.ts'
import type { Token } from './tokens.ts'
import { persianClause, personOf } from './write-persian.ts'

interface Bond {
  fa: string
  isMaybe: boolean
  isWish: boolean
  isBehind: boolean
}

const known = new Map(
  bonds
    .trim()
    .split(/ \| |\n/)
    .map((entry): [string, Bond] => {
      const [, en = '', fa = '', how = ''] = /^(.+?) = ([^:]+)(?:: (.+))?$/.exec(entry)!
      return [en, { fa, isMaybe: how === 'maybe', isWish: how.startsWith('wish'), isBehind: how.endsWith('behind') }]
    }),
)

function bondAt(tokens: readonly Token[], at: number): { bond: Bond; next: number } | undefined {
  for (const count of [3, 2, 1]) {
    const bond = known.get(
      tokens
        .slice(at, at + count)
        .map(({ plain }) => plain)
        .join(' '),
    )
    if (bond && at + count < tokens.length) return { bond, next: at + count }
  }
  return undefined
}

type Read = (tokens: readonly Token[]) => string | undefined

/** "If it rains, we stay here", "Call me when you arrive": Persian begins with what the rest depends on. */
export function bondToPersian(tokens: readonly Token[], read: Read): string | undefined {
  const first = bondAt(tokens, 0)
  if (first) {
    const hasComma = tokens.some(({ plain }) => plain === ',')
    for (let end = first.next + 2; end < tokens.length; end++) {
      const isComma = tokens[end]!.plain === ','
      const isStart = subjectPronouns.test(tokens[end]!.plain) || tokens[end]!.plain === 'please' || isBase(tokens[end])
      if (!isComma && (hasComma || !isStart)) continue
      const text = bound(first.bond, tokens.slice(first.next, end), tokens.slice(isComma ? end + 1 : end), read)
      if (text) return text
    }
    return undefined
  }
  for (let at = 1; at < tokens.length - 1; at++) {
    const found = bondAt(tokens, at)
    const isReason = tokens[at]!.plain === 'because'
    if (!found || isReason) continue
    const main = tokens.slice(0, tokens[at - 1]!.plain === ',' ? at - 1 : at)
    const text = bound(found.bond, tokens.slice(found.next), main, read)
    if (text) return text
  }
  return undefined
}

const ahead = /^(will|can|must|should|may|please|need|would|could)$/

const want: Token = { plain: 'want', written: 'want' }

function bound(bond: Bond, depending: readonly Token[], main: readonly Token[], read: Read): string | undefined {
  // "if you want", "if you like"
  const isBare = depending.length === 2 && /^(want|like)$/.test(depending[1]!.plain)
  const clause = readEnglishClause(isBare ? [depending[0]!, want] : depending, false, undefined, isBare)
  const whole = clause && !clause.isRequest ? readEnglishClause(main, false) : undefined
  const isAhead = whole?.isRequest || whole?.tense === 'future' || main.some(({ plain }) => ahead.test(plain))
  if (!clause || clause.isRequest) {
    const said = bond.isWish ? undefined : read(depending)
    return said && both(bond, said, read(main))
  }
  // "If you are late": it hasn't happened yet.
  if (clause.verb.en === 'be late' && clause.tense === 'perfect') {
    clause.verb = { fa: 'دیر رسیدن', en: 'be late' }
    clause.tense = 'present'
  }
  // "until it was dark"
  if (bond.isBehind && clause.tense === 'past') {
    bond = { ...bond, fa: bond.fa.replace(/^تا$/, 'تا اینکه') }
    if (clause.verb.en === 'be') clause.verb = { fa: 'شدن', en: 'become' }
  }
  const tense = tenseAfter(bond, clause, Boolean(isAhead))
  // "The tour is cancelled if it rains": it isn't yet.
  const isThen =
    bond.isMaybe && whole?.isPassive && whole.tense === 'perfect' && !main.some(({ plain }) => plain === 'been')
  const named = whole && !bond.isBehind ? withNames(clause, whole) : undefined
  return both(
    bond,
    persianClause({ ...(named?.depending ?? clause), tense }),
    named ? persianClause(named.main) : isThen ? persianClause({ ...whole!, tense: 'present' }) : read(main),
  )
}

/** "آیا" and "لطفاً" begin the whole. */
function both(bond: Bond, said: string | undefined, main: string | undefined): string | undefined {
  if (!said || !main) return undefined
  if (bond.isBehind) return `${main}${bond.fa.startsWith('تا') ? '' : '،'} ${bond.fa} ${said}`
  const [, opening = '', rest] = /^((?:آیا|لطفاً) )?(.+)$/s.exec(main)!
  return `${opening}${bond.fa} ${said}، ${rest}`
}

/** "Cancel the order before it is shipped": what comes first in Persian names the thing, and the rest says "it". */
function withNames(depending: Clause, main: Clause): { depending: Clause; main: Clause } | undefined {
  const { subject } = depending
  if (subject?.person !== 2 && subject?.person !== 5) return undefined
  // "He will be happy when he sees it"
  if (main.subject?.person === subject.person && main.subject.fa === subject.fa)
    return { depending, main: { ...main, subject: undefined } }
  const isThing = subject.fa === 'it' || subject.person === 5
  const doer = main.subject
  if (doer?.person === undefined && doer && !doer.isKept)
    return { depending: { ...depending, subject: doer }, main: { ...main, subject: undefined, person: personOf(main) } }
  const { object } = main
  if (!isThing || !object || object.person !== undefined || object.also) return undefined
  return { depending: { ...depending, subject: { ...object, isCertain: true } }, main: { ...main, object: subject } }
}

const states = /^(be|have|want|need|like|love|know|live|work|exist|prefer)$/

/** "اگر باران ببارد", but "اگر بلیت دارید"; "وقتی رسیدید" of what is to come. */
function tenseAfter(
  bond: Bond,
  { tense, verb, mode, isOngoing, isPassive }: Clause,
  isAhead: boolean,
): Clause['tense'] {
  if (bond.isWish) return tense === 'past' && bond.isBehind ? tense : 'wish'
  // "when your order is sent"
  const isOpen = tense === 'present' || (tense === 'perfect' && isPassive)
  if (!isOpen || mode || isOngoing) return tense
  if (bond.isMaybe) return states.test(verb.en) && !isPassive ? tense : 'wish'
  return isAhead && !/^(چون|با اینکه)$/.test(bond.fa) ? 'past' : tense
}
