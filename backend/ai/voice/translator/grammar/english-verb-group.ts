import { timeAt } from '../phrases/when.ts'
import { steps } from '../words/english-sentences.ts'
import * as onlyEnglish from '../words/only-english.ts'
import { readWords } from '../words/read-words.ts'
import { adverbs, denials, earlyAdverbs, openings } from '../words/small-words.ts'
import { type EnglishForm, englishFormOf, participleOf } from './english-verbs.ts'
import { englishNounOf } from './english-words.ts'
import type { Extra, Mode, Pair } from './meaning.ts'
import { infinitiveOf } from './persian-verbs.ts'
import type { Token } from './tokens.ts'
import type { Tense } from './verb-form.ts'

export const words = {
  adverb: readWords(adverbs + onlyEnglish.adverbs, 'en'),
  early: readWords(earlyAdverbs + onlyEnglish.earlyAdverbs, 'en'),
  opening: readWords(openings + steps, 'en'),
  denial: readWords(denials, 'en'),
}

const longest = 7

export const phraseAt = (tokens: readonly Token[], at: number, map: Map<string, Pair>) => {
  for (let count = Math.min(longest, tokens.length - at); count > 0; count--) {
    const row = tokens.slice(at, at + count)
    const pair = row.length === count && map.get(row.map(({ plain }) => plain).join(' '))
    if (pair) return { pair, next: at + count }
  }
  return undefined
}

/** "is", "did not", "would like to": all that stands around the verb. */
interface Group {
  helpers: string[]
  isNegative: boolean
  extras: Extra[]
  verb?: EnglishForm
  verbWords: number
  isAsked: boolean
  next: number
}

export const helperWords =
  /^(am|is|are|was|were|be|being|been|do|does|did|have|has|had|will|would|can|could|may|might|must|should)$/

const isOnlyVerb = (token: Token | undefined) =>
  token !== undefined && englishFormOf(token.plain)?.form === 'base' && !englishNounOf(token.plain)

export function groupAt(tokens: readonly Token[], start: number, first: string[] = []): Group {
  const group: Group = {
    helpers: [...first],
    isNegative: false,
    extras: [],
    verbWords: 0,
    isAsked: first.length > 0,
    next: start,
  }
  for (let at = start; at < tokens.length; at = group.next) {
    const { plain } = tokens[at]!
    const denial = phraseAt(tokens, at, words.denial)
    // "has been temporarily locked"
    const how = plain.endsWith('ly') && group.helpers.length > 0 ? words.adverb.get(plain) : undefined
    if (how && !words.early.has(plain) && englishFormOf(tokens[at + 1]?.plain ?? '')) {
      group.extras.push({ kind: 'adverb', ...how })
      group.next = at + 1
      continue
    }
    const early = denial ?? phraseAt(tokens, at, words.early)
    const two = `${plain} ${tokens[at + 1]?.plain}`
    const last = group.helpers.at(-1) ?? ''
    // "We had fun", "She is having surgery"
    const isWhole =
      /^(have|has|had|having)$/.test(plain) &&
      [2, 3].some((count) =>
        englishFormOf(
          tokens
            .slice(at, at + count)
            .map((token) => token.plain)
            .join(' '),
        ),
      )
    if (isWhole) break
    if (plain === 'not') {
      group.isNegative = true
      group.next = at + 1
    } else if (early) {
      group.isNegative ||= Boolean(denial)
      group.extras.push({ kind: 'adverb', isEarly: true, isDenial: Boolean(denial), ...early.pair })
      group.next = early.next
    } else if (
      /^(have|has|need|needs|want|wants|going|like|had|able|used|allowed) to$/.test(two) &&
      (plain !== 'going' ||
        englishFormOf(tokens[at + 2]?.plain ?? '')?.form === 'base' ||
        tokens[at + 2]?.plain === 'be') &&
      tokens[at + 2]
    ) {
      group.helpers.push(two)
      group.next = at + 2
    } else if (
      helperWords.test(plain) &&
      !(/^(do|have)$/.test(plain) && /^(will|would|can|could|must|should|may|do|does|did|.* to)$/.test(last))
    ) {
      group.helpers.push(plain)
      group.next = at + 1
    } else break
  }
  // "I want buy a phone", as many write who are learning
  const isWish = /^wants?$/.test(tokens[group.next]?.plain ?? '') && isOnlyVerb(tokens[group.next + 1])
  if (isWish) group.helpers.push(`${tokens[group.next++]!.plain} to`)
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(group.next, group.next + count)
    const written = row.map(({ plain }) => plain).join(' ')
    // "was born", "was delayed": there is no "to delay" here.
    const state = /^(is|are|was|were|be|been)$/.test(group.helpers.at(-1) ?? '') && infinitiveOf(`be ${written}`)
    const verb =
      englishFormOf(written) ?? (state ? ({ verb: `be ${written}`, form: 'participle' } as const) : undefined)
    if (!verb || row.length < count) continue
    // "I can come in the evening", "Can you work on weekends?"
    if (/ (in|on|at|for)$/.test(verb.verb) && timed(tokens, group.next + count - 1)) continue
    group.verb = verb
    group.verbWords = count
    group.next += count
    break
  }
  return group
}

/** "on Friday", "on her birthday" */
const timed = (tokens: readonly Token[], at: number): boolean =>
  timeAt(tokens, at, 'en') !== undefined ||
  tokens.slice(at + 1, at + 4).some(({ plain }) => /^(birthday|anniversary|wedding|holiday|vacation)$/.test(plain))

interface Said {
  tense: Tense
  mode?: Mode
  isPassive?: boolean
  /** "I have been waiting": it still goes on. */
  isLasting?: boolean
  /** "I am reading": now, and not as a habit. */
  isOngoing?: boolean
  /** "He had left" */
  isEarlier?: boolean
  verb: string
}

/** What helpers and verb say together; nothing for what Persian says in another way. */
export function saidBy({ helpers, verb, isNegative, isAsked }: Group): Said | undefined {
  const said = helpers.join(' ')
  const form = verb?.form
  // "I have read it": some have one form for all.
  const isDone = verb !== undefined && (/^(past|participle)$/.test(form!) || participleOf(verb.verb) === verb.verb)
  const be = (tense: Tense, mode?: Mode): Said | undefined => {
    if (!verb) return { tense, mode, verb: 'be' }
    if (verb.verb.startsWith('be ')) return { tense, mode, verb: verb.verb }
    if (form === 'ing' && (mode || tense === 'perfect')) return undefined
    if (form === 'ing') return { tense: tense === 'past' ? 'lasting' : tense, isOngoing: true, verb: verb!.verb }
    return isDone ? { tense, mode, isPassive: true, verb: verb.verb } : undefined
  }
  const plain = (tense: Tense, mode?: Mode): Said | undefined =>
    // "I didn't understood", as many write who are learning
    verb && (form === 'base' || (form === 'past' && said === 'did')) ? { tense, mode, verb: verb.verb } : undefined
  switch (said) {
    case '':
      if (!verb || form === 'ing') return undefined
      return { tense: form === 'past' || form === 'participle' ? 'past' : 'present', verb: verb.verb }
    // "He did well in the exam"
    case 'do':
    case 'does':
      return verb || isAsked || isNegative ? plain('present') : { tense: 'present', verb: 'do' }
    case 'did':
      return verb || isAsked || isNegative ? plain('past') : { tense: 'past', verb: 'do' }
    // "Be patient"
    case 'be':
      return verb ? undefined : { tense: 'present', verb: 'be' }
    case 'am':
    case 'is':
    case 'are':
      return be('present')
    case 'was':
    case 'were':
      return be('past')
    case 'is being':
    case 'are being':
      return verb && form !== 'ing'
        ? { tense: 'present', isPassive: true, isOngoing: true, verb: verb.verb }
        : undefined
    case 'will':
      return plain('future')
    case 'will be':
      return be('future')
    case 'have been':
    case 'has been':
      return form === 'ing' ? { tense: 'present', isLasting: true, verb: verb!.verb } : be('perfect')
    case 'could be':
      // "It could not be delivered": it wasn't.
      return isNegative ? be('past') : be('present', 'can')
    case 'can be':
      return be('present', 'can')
    case 'must be':
    case 'should be':
      return be('present', 'must')
    case 'may be':
    case 'might be':
      return be('present', 'might')
    case 'have':
    case 'has':
      if (!verb) return { tense: 'present', verb: 'have' }
      return isDone ? { tense: 'perfect', verb: verb.verb } : undefined
    case 'have had':
    case 'has had':
      return verb ? undefined : { tense: 'perfect', verb: 'have' }
    case 'had':
      if (!verb) return { tense: 'past', verb: 'have' }
      return isDone ? { tense: 'past', isEarlier: true, verb: verb.verb } : undefined
    case 'do have':
    case 'does have':
      return verb ? undefined : { tense: 'present', verb: 'have' }
    case 'did have':
      return verb ? undefined : { tense: 'past', verb: 'have' }
    case 'will have':
      return verb ? undefined : { tense: 'future', verb: 'have' }
    case 'can':
      return plain('present', 'can')
    case 'could':
      if (isAsked) return plain('present', 'can')
      return isNegative ? plain('past', 'can') : undefined
    case 'am able to':
    case 'is able to':
    case 'are able to':
    case 'will be able to':
    case 'am allowed to':
    case 'is allowed to':
    case 'are allowed to':
      return plain('present', 'can')
    case 'used to':
      return plain('lasting')
    case 'had to':
      return plain('past', 'must')
    case 'may be able to':
    case 'might be able to':
      return plain('present', 'mightCan')
    case 'may':
    case 'might':
      return plain('present', 'might')
    case 'must':
    case 'should':
    case 'have to':
    case 'has to':
    case 'need to':
    case 'needs to':
      return plain('present', 'must')
    case 'do have to':
    case 'does have to':
    case 'do need to':
    case 'does need to':
      return plain('present', isNegative ? 'needless' : 'must')
    case 'want to':
    case 'wants to':
    case 'do want to':
    case 'does want to':
    case 'would like to':
      return plain('present', 'want')
    case 'want to be':
    case 'wants to be':
    case 'would like to be':
      return be('present', 'want')
    case 'am going to':
    case 'is going to':
    case 'are going to':
      return plain('future')
    case 'would':
      return verb?.verb === 'like' ? { tense: 'present', verb: 'want' } : undefined
    default:
      return undefined
  }
}
