import { ownOf } from '../phrases/whose.ts'
import { bonds, sayings } from '../words/english-sentences.ts'
import { isOfKind } from './company.ts'
import { isBase } from './english-chains.ts'
import { readEnglishClause } from './english-clause.ts'
import { subjectPronouns } from './english-phrases.ts'
import { isSeveral, people } from './english-things.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishAdjectiveOf } from './english-words.ts'
import type { Clause, Thing } from './meaning.ts'
import { englishTokens, type Token } from './tokens.ts'
import { persianClause, personOf } from './write-persian.ts'

interface Bond {
  en: string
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
      return [
        en,
        { en, fa, isMaybe: how === 'maybe', isWish: how.startsWith('wish'), isBehind: how.endsWith('behind') },
      ]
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
    // "She asked when I will come"
    if (
      /^(when|if)$/.test(tokens[at]!.plain) &&
      (tokens[at - 1]!.plain === 'sure' || sayings.test(englishFormOf(tokens[at - 1]!.plain)?.verb ?? ''))
    )
      continue
    if (!found || isReason) continue
    const main = tokens.slice(0, tokens[at - 1]!.plain === ',' ? at - 1 : at)
    // "He said he lived here when he was young": it depends on what he said.
    if (isReport(main)) continue
    // "Life is short, smile while you can"
    if (main.some(({ plain }) => plain === ',')) continue
    const text = bound(found.bond, tokens.slice(found.next), main, read)
    if (text) return text
  }
  return undefined
}

const isReport = (tokens: readonly Token[]): boolean =>
  tokens.some(
    ({ plain }, at) =>
      sayings.test(englishFormOf(plain)?.verb ?? '') &&
      tokens.slice(at + 1, at + 4).some((token) => /^(that|i|he|she|we|they)$/.test(token.plain)),
  )

const ahead = /^(will|can|must|should|may|please|need|would|could)$/

const want: Token = { plain: 'want', written: 'want' }

function bound(bond: Bond, depending: readonly Token[], main: readonly Token[], read: Read): string | undefined {
  // "Since it is late, we go": no time.
  if (bond.en === 'since' && !main.some(({ plain }) => /^(have|has)$/.test(plain))) bond = { ...bond, fa: 'چون' }
  // "if that's okay"
  const isFine = /^(that|it|this) is (ok|okay|fine|all right|alright|convenient)( (with|for) you)?$/
  if (bond.en === 'if' && isFine.test(depending.map(({ plain }) => plain).join(' ')))
    return both(bond, 'اشکالی ندارد', read(main))
  // "until golden"
  const isState = bond.isBehind && depending.length === 1 && englishAdjectiveOf(depending[0]!.plain)
  if (isState) depending = [...englishTokens('it is'), ...depending]
  // "Thank you for your patience while we repair it": nobody thanks then only.
  if (/^thanks?$/.test(main[0]?.plain ?? '')) return undefined
  // "if you want", "if you like"
  const isBare = depending.length === 2 && /^(want|like)$/.test(depending[1]!.plain)
  // "before you cut it": what is yet to come.
  const isAheadOf = bond.isWish || bond.isMaybe
  const clause =
    readEnglishClause(isBare ? [depending[0]!, want] : depending, false, undefined, isBare) ??
    (isAheadOf && subjectPronouns.test(depending[0]!.plain) && isBase(depending[1])
      ? readEnglishClause([depending[0]!, ...englishTokens('do'), ...depending.slice(1)], false)
      : undefined)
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
  // "until it is brown"
  if (bond.isBehind && clause.tense === 'present' && clause.verb.en === 'be' && clause.quality && !clause.isNegative)
    clause.verb = { fa: 'شدن', en: 'become' }
  // "until it was dark"
  if (bond.isBehind && clause.tense === 'past') {
    bond = { ...bond, fa: bond.fa.replace(/^تا$/, 'تا اینکه') }
    if (clause.verb.en === 'be') clause.verb = { fa: 'شدن', en: 'become' }
  }
  const tense = tenseAfter(bond, clause, Boolean(isAhead))
  // "Call us when you are ready": «وقتی آماده شدید»
  if (tense === 'past' && clause.tense === 'present' && clause.verb.en === 'be' && clause.quality && !clause.isNegative)
    clause.verb = { fa: 'شدن', en: 'become' }
  // "The tour is cancelled if it rains": it isn't yet.
  const isThen =
    bond.isMaybe && whole?.isPassive && whole.tense === 'perfect' && !main.some(({ plain }) => plain === 'been')
  const named = whole && !bond.isBehind ? withNames(clause, whole) : undefined
  return both(
    bond,
    persianClause({ ...(named?.depending ?? clause), tense }),
    named ? persianClause(named.main) : isThen ? persianClause({ ...whole!, tense: 'present' }) : read(main),
    main[0]?.plain === depending[0]?.plain,
  )
}

/** "آیا" and "لطفاً" begin the whole. */
function both(bond: Bond, said: string | undefined, main: string | undefined, isSameDoer = false): string | undefined {
  if (!said || !main) return undefined
  if (bond.isBehind) return `${main}${bond.fa.startsWith('تا') ? '' : '،'} ${bond.fa} ${said}`
  const [, opening = '', rest = ''] = /^((?:آیا|لطفاً) )?(.+)$/s.exec(main)!
  return `${opening}${bond.fa} ${said}، ${isSameDoer ? rest.replace(/^او (?!را )/, '') : rest}`
}

const weather = /^(سرد|گرم|خنک|تاریک|آفتابی|بارانی|برفی|ابری|طوفانی|مرطوب|داغ)$/
const air: Thing = { fa: 'هوا', en: 'weather', qualities: [], isCertain: true }

/** Whether "he", "she", "it" or "they" may be this one. */
function isSame(thing: Thing, { person, fa, en }: Thing): boolean {
  if (person === 5) return isSeveral(thing)
  if (isSeveral(thing)) return false
  const own = ownOf(thing.en)
  return fa === 'it' ? !people.test(thing.en) : people.test(thing.en) && own !== (en === 'she' ? 'his' : 'her')
}

/** "Cancel the order before it is shipped": what comes first in Persian names the thing, and the rest says "it". */
function withNames(depending: Clause, main: Clause): { depending: Clause; main: Clause } | undefined {
  const { subject } = depending
  if (subject?.person !== 2 && subject?.person !== 5) return undefined
  // "We will send you an email when it is ready": the order, and no email.
  if (subject.fa === 'it' && main.object?.isOne && /(email|message|letter|notification|SMS|text)$/.test(main.object.en))
    return undefined
  // "Raise your hand if it hurts"
  if (subject.fa === 'it' && /^(hurt|matter|happen|help|rain|snow)$/.test(depending.verb.en)) return undefined
  // "He will be happy when he sees it"
  if (main.subject?.person === subject.person && main.subject.fa === subject.fa)
    return { depending, main: { ...main, subject: undefined } }
  const isThing = subject.fa === 'it' || subject.person === 5
  const doer = main.subject
  // "My car doesn't start when it is cold"
  if (subject.fa === 'it' && weather.test(depending.quality?.fa ?? '')) {
    const eaten = main.object ?? doer
    const isMeal =
      /^(eat|drink|serve|taste)$/.test(main.verb.en) ||
      (eaten && (isOfKind(eaten.en, 'food') || isOfKind(eaten.en, 'drink')))
    if (!isMeal) return { depending: { ...depending, subject: air }, main }
  }
  // "My father left when they were small", "The cat doesn't eat when she isn't there": somebody else.
  if (doer && doer.person === undefined && !isSame(doer, subject)) return undefined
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
  { tense, verb, mode, isOngoing, isPassive, subject, quality }: Clause,
  isAhead: boolean,
): Clause['tense'] {
  if (bond.isWish) return tense === 'past' && bond.isBehind ? tense : 'wish'
  // "when your order is sent"
  const isOpen = tense === 'present' || (tense === 'perfect' && isPassive)
  // "I can't sleep when it is hot"
  const isWeather = subject?.fa === 'it' && weather.test(quality?.fa ?? '')
  if (!isOpen || mode || isOngoing || isWeather || bond.en === 'while') return tense
  if (bond.isMaybe) return states.test(verb.en) && !isPassive ? tense : 'wish'
  return isAhead && !/^(چون|با اینکه)$/.test(bond.fa) ? 'past' : tense
}
