import { isSomebody } from '../grammar/english-things.ts'
import { englishForm, participleOf, withIng } from '../grammar/english-verbs.ts'
import type { Person, Tense } from '../grammar/verb-form.ts'
import { type Clause, soFar, type Verb } from './parts.ts'

export interface Manner {
  isQuestion: boolean
  /** After "if", "when" and "hope" English stays in the present. */
  isCondition?: boolean
  /** "(I do not know) where it is" */
  isIndirect?: boolean
  /** What it depends on is yet to come: "when you arrive, call me". */
  isAhead?: boolean
  /** "He said he would come" */
  isPast?: boolean
  /** What would have been. */
  isUnreal?: boolean
  /** Who did what is told before "and": "He came and went". */
  lastWho?: string
  onWho?: (who: string) => void
  /** "for the result to come" */
  isAim?: boolean
  /** "When it rains, the roof leaks" */
  isUsual?: boolean
  /** Of whom the sentences before it tell, nobody knows. */
  isBehindKnown?: boolean
  /** "coming", as in "thank you for coming" */
  isDeed?: boolean
}

const future = /tomorrow|tonight|\bnext\b|later|soon|within|^in (?!the )|^on (?!time)|^by |^until /

const habit =
  /^a lot$|every|usually|always|often|sometimes|^on .*s$| a (day|week|month|year)$|(morn|even)ings|afternoons|^at night$|weekends|^in (winter|summer|spring|autumn|fall)$/

/** What somebody is going to do once, where nothing tells when. */
const soon =
  /^(arrive|send|bring|call|return|leave|deliver|buy|sell|pay|get|give|inform|let|contact|pick|fix|repair|finish|stay|sign|check|prepare|start|do|tell|install|replace|change|decide|announce|answer|order|book|look into|move|make|take|wash|clean|fill|close|turn|throw|place|have|register|put|wait|be|go|come)\b/

const over = /yesterday|\blast\b|this morning|ago$/

export const isSince = (text: string) =>
  text.startsWith('since ') || (/^from (?!.* (to|until) )/.test(text) && over.test(text)) || text.endsWith(soFar)

interface Finite extends Manner {
  person: Person
  isNegative: boolean
}

/** The verb with its helper, which a question puts before its subject. */
export function finite(clause: Clause, text: string, manner: Finite): [helper: string, rest: string] {
  const { mode, before, verb } = clause
  const { person, isNegative, isQuestion, isIndirect } = manner
  const outer = before[0]?.verb ?? verb
  const not = isNegative ? ' not' : ''
  const isYou = outer.form.person === 1 || outer.form.person === 4
  const asks = isQuestion && !isIndirect
  const hasAsked =
    clause.others.some(({ as, isAsked }) => as === 'ask' || isAsked) ||
    [...clause.filled.values()].some(({ isAsked }) => isAsked)
  if (mode) {
    const no = mode.isNegative || isNegative ? ' not' : ''
    const isOver = /^(lasting|past|earlier|perfect)$/.test(outer.time)
    if (mode.mode === 'must' && isOver) return [`should${no}`, `have ${participleOf(text)}`]
    if (mode.mode === 'must' && no) return [`should${no}`, text]
    if (mode.mode === 'must' && (isIndirect || (asks && hasAsked))) return ['should', text]
    if (mode.mode === 'must')
      return englishForm(`have to ${text}`, { tense: 'present', person, isNegative: false }, asks)
    if (mode.mode === 'can' || (mode.mode === 'may' && asks && isYou))
      return [`${isYou && !no ? 'could' : 'can'}${no}`, text]
    if (mode.mode === 'may') return [`may${no}`, text]
    if (mode.mode === 'better') return [`should${no}`, text]
    return englishForm(
      `${mode.mode === 'needless' ? 'have' : 'need'} to ${text}`,
      { tense: 'present', person, isNegative: mode.mode === 'needless' },
      asks,
    )
  }
  if (/^can\b/.test(text)) {
    const rest = text.slice(4)
    // "If you cannot come, let me know"
    if (/^(past|lasting)$/.test(outer.time) && !manner.isAhead) return [`could${not}`, rest]
    return [`${manner.isPast || (asks && isYou && !hasAsked && !isNegative) ? 'could' : 'can'}${not}`, rest]
  }
  // «دوست داری بیایی؟»
  if (text.startsWith('like to ') && asks && isYou && !hasAsked && outer.time === 'present') return ['would', text]
  if (text.startsWith('would ')) return [`would${not}`, text.slice(6)]
  if (outer.time === 'wish' && !manner.isCondition) return [`should${not}`, text]
  if (clause.isOngoing)
    return [
      englishForm('be', { tense: outer.time === 'present' ? 'present' : 'past', person, isNegative })[0],
      withIng(text),
    ]
  const told = tenseOf(clause, outer, manner)
  // "I did not know it was closed"
  const tense = manner.isPast && told === 'present' ? 'past' : told
  // "I used to smoke"
  if (
    /^(past|lasting|perfect)$/.test(tense) &&
    /^(past|lasting)$/.test(outer.time) &&
    (outer.time === 'lasting' || text.startsWith('be ')) &&
    !isNegative &&
    !asks &&
    / before$/.test(text)
  )
    return ['', `used to ${text.replace(/ before$/, '')}`]
  if (manner.isUnreal)
    return manner.isCondition ? [`had${not}`, participleOf(text)] : [`would${not}`, `have ${participleOf(text)}`]
  if (tense === 'earlier') return [`had${not}`, participleOf(text)]
  if (tense === 'future') return [`${manner.isPast ? 'would' : 'will'}${not}`, text]
  if (tense === 'ongoing') return [englishForm('be', { tense: 'present', person, isNegative })[0], withIng(text)]
  if (tense === 'lasting') return [englishForm('be', { tense: 'past', person, isNegative })[0], withIng(text)]
  if (tense === 'since')
    return [englishForm('be', { tense: 'perfect', person, isNegative })[0], `been ${withIng(text)}`]
  return englishForm(text, { tense, person, isNegative }, asks)
}

/** Persian says in the present what English says in the future, or what has been so for a while. */
function tenseOf(
  clause: Clause,
  { time, form }: Verb,
  { isCondition, isQuestion, isNegative, isAhead, isUsual, lastWho }: Finite,
): Tense | 'ongoing' | 'earlier' | 'since' {
  const frame = clause.before[0]?.frame ?? clause.frame
  const { aspect, text } = frame
  const says = (pattern: RegExp) => clause.others.some(({ as, en }) => as !== 'with' && pattern.test(en))
  const isFrom = clause.others.some(({ as, en }) => as === 'when' && isSince(en))
  if (isAhead && /^(past|perfect)$/.test(time)) return 'present'
  if (time === 'earlier') return 'earlier'
  if (time === 'lasting') return aspect === 's' || aspect === 'h' ? 'past' : 'lasting'
  if (frame.isNow && isFrom) return 'perfect'
  if (text.startsWith('be supposed') && time === 'present') return 'present'
  if (frame.isNow || (frame.owned && time === 'perfect' && aspect === 's')) return 'present'
  // "When did it start?"
  const isWhen =
    isQuestion && clause.others.some(({ as, en }) => as === 'ask' && /^(when|what time|since when)$/.test(en))
  if (time === 'perfect') return (says(over) || isWhen) && !isFrom ? 'past' : 'perfect'
  // «منتظرت بودیم»
  if (time === 'past' && aspect === 'p' && clause.verb.isBeing && /^(wait|look)\b/.test(text)) return 'lasting'
  if (time === 'past')
    return (isFrom && !/^(start|begin)/.test(text)) ||
      (isNegative && says(/^still$/)) ||
      says(/^(already|before|so far|ever)$/)
      ? 'perfect'
      : 'past'
  if (time === 'future') return 'future'
  if (isCondition) return 'present'
  if (isFrom)
    return aspect === 's' || isNegative
      ? /^(be|have|know|need|like|want)\b/.test(text) || isNegative
        ? 'perfect'
        : 'since'
      : 'since'
  // "It will get cold this week"
  if (/^(get|turn) /.test(text) && says(/^this /)) return 'future'
  if (says(habit) || (isUsual && aspect !== 'once')) return 'present'
  if (says(/^from now on/)) return 'future'
  // «می‌ترسم فردا بیایم»: now.
  if (clause.before.length > 0 && /^be (?!able)/.test(text)) return 'present'
  const isLater = says(future)
  // "This bus goes to the airport"
  if (
    /^go to\b/.test(text) &&
    !isLater &&
    clause.subject &&
    /(bus|train|metro|road|street|line|way|path|route)$/.test(clause.subject.en)
  )
    return 'present'
  // "My son goes to school by bicycle"
  const isDaily =
    /^(go|come) (to|from)\b/.test(text) &&
    [...clause.filled.values()].some(({ thing }) =>
      /^(school|work|university|class|workplace|office|gym|pool)$/.test(thing?.en ?? ''),
    ) &&
    !isLater &&
    clause.others.some(
      ({ as, en, thing }) =>
        (en === 'with' && thing?.person === undefined) || (as === 'when' && /^at \d|^for .* days/.test(en)),
    )
  if (isDaily) return 'present'
  const isMover = form.person !== 2 || (clause.subject && isSomebody(clause.subject.en))
  if (/^(go|come)\b(?! (up|down) the)/.test(text) && isMover && !says(/^(to|so) /)) return 'ongoing'
  if (aspect === 'p') return isLater ? 'future' : 'ongoing'
  // "It will not work until tomorrow"
  if (isNegative && isLater && says(/^(until|by) /)) return 'future'
  // «فردا می‌فروشمش», but «فردا امتحان دارم»
  if (aspect === 's' && !/^(?:be|have|know|need|like|love|want|cost)\b/.test(text) && says(/tomorrow|tonight|\bnext\b/))
    return 'future'
  if (aspect === 's') return isLater && /^be\b/.test(text) && !says(/^(until|on|by) /) ? 'future' : 'present'
  if (aspect === 'h') return isLater ? 'future' : 'present'
  const { person } = form
  const isThing = clause.subject && clause.subject.person === undefined && !isSomebody(clause.subject.en)
  if (isNegative && person === 2 && !isThing && /^(go|come)\b/.test(text)) return isLater ? 'future' : 'ongoing'
  // "The camera shows the street"
  if (isThing && !isLater && /^(show|include|cover|smell|contain|protect|heat|cool|help)\b/.test(text)) return 'present'
  if (!isLater && /^pay\b/.test(text) && says(/^(late|on time)$/)) return 'present'
  // "My mother forgets her pills"
  const isUsually =
    /^(forget|lose|complain|snore|confuse)\b/.test(text) || says(/^(ever|never|(very )?(quickly|easily|early))$/)
  // "My sister helps me with cooking", but "My sister will call you"
  const isNamed = (clause.subject ? isSomebody(clause.subject.en) : lastWho) && !soon.test(text)
  if (person === 2 && !isQuestion && !clause.isAskedSubject && !isLater && !frame.owned && (isUsually || isNamed))
    return 'present'
  // "I get sick quickly"
  if (/^get \w+$/.test(text.replace(/ (quickly|easily).*/, '')) && says(/^(very )?(quickly|easily)$/) && !isLater)
    return 'present'
  // "I never lie", but "I will never forget it"
  if (says(/^(ever|never)$/) && !isLater && !/^(forget|forgive|leave|do)\b/.test(text)) return 'present'
  // "I do not travel by plane"
  if (isNegative && !isLater && /^(travel|use|wear|smoke|drive|watch|listen|exercise|cook)\b/.test(text))
    return 'present'
  // "We open at 10"
  if (/^(open|close)\b/.test(text) && says(/^at \d/) && !isLater) return 'present'
  const isNobody = form.isNegative && clause.subject?.en === 'anyone'
  if ((isNegative || isNobody) && (isThing || person === 2)) return isLater ? 'future' : 'present'
  const isForMe =
    text.startsWith('bring ') ||
    (/^(give|send|bring|tell|show|lend|read)\b/.test(text) &&
      [clause.filled.get('به'), clause.filled.get('برای')].some(
        (part) => part?.thing?.person === 0 || part?.thing?.person === 3,
      ))
  // «دوباره می‌فرستی؟» asks for it, «قسطی می‌فروشید؟» what is usual.
  // "He sells shoes", "The company pays good salaries": so it is always.
  const o = clause.filled.get('o') ?? clause.filled.get('money')
  // "He is a mechanic and repairs the cars"
  if (o?.thing?.isPlural && person === 2 && !isQuestion && !clause.isAskedSubject && !isLater) return 'present'
  const isOpen =
    o?.thing && !o.isObject && !o.isImplied && o.thing.person === undefined && !o.thing.count && !o.thing.isCertain
  // "I do not wear high heels"
  if (
    isOpen &&
    (isNegative || person === 2 || person === 5) &&
    !isQuestion &&
    !isLater &&
    !o.thing!.isKept &&
    !says(/^this /)
  )
    return 'present'
  const isThis = [...clause.filled.values()].some(
    ({ isObject, isImplied, thing }) =>
      isObject || isImplied || thing?.person === 0 || thing?.person === 2 || thing?.person === 3,
  )
  if (isQuestion && (person === 1 || person === 4))
    return isLater || isForMe || (isThis && !isNegative) || says(/^(when|what time|what day)$/)
      ? 'future'
      : /^(go|come)\b/.test(text)
        ? 'ongoing'
        : 'present'
  return 'future'
}
