import { chains, sayings, wishesOfOthers } from '../words/english-sentences.ts'
import { readWords } from '../words/read-words.ts'
import { isPerson } from './english-being.ts'
import { questionWords, readEnglishClause } from './english-clause.ts'
import { objectPronouns } from './english-phrases.ts'
import { whichToPersian } from './english-questions.ts'
import { beginsVerb, englishFormOf } from './english-verbs.ts'
import { englishNounOf } from './english-words.ts'
import type { Clause, Thing } from './meaning.ts'
import type { Token } from './tokens.ts'
import { persianClause } from './write-persian.ts'

const ownWishes = readWords(chains, 'en')
const others = readWords(wishesOfOthers, 'en')

export const isBase = (token: Token | undefined): boolean =>
  token !== undefined &&
  (token.plain === 'be' ||
    englishFormOf(token.plain)?.form === 'base' ||
    (beginsVerb(token.plain) && !englishNounOf(token.plain)))

const will: Token = { plain: 'will', written: 'will' }
const todo: Token = { plain: 'do', written: 'do' }

/** What somebody does, from its bare verb on: "read a book". */
export const readDeed = (tokens: readonly Token[], doer: Thing, isOpen = false): Clause | undefined => {
  const clause = readEnglishClause(tokens[0]?.plain === 'be' ? tokens : [todo, ...tokens], false, doer, isOpen)
  return clause && !clause.subject && !clause.isRequest && !clause.mode && clause.tense === 'present'
    ? clause
    : undefined
}

/** They go on with what somebody does, too, but Persian says it in another way. */
const otherChains =
  /^(have|wait|refuse|manage|fail|offer|seem|appear|need|start|begin|continue|hate|love|prepare|plan|afford|expect|pretend|threaten|deserve|happen|tend|choose|arrange|remember|struggle|volunteer|hesitate|prefer|mean|hurry|dare|claim|ask|be used)$/

/** "Teach my daughter to play": somebody else does it. */
const urging = /^(teach|invite|force|remind|encourage|expect|persuade|convince|warn)$/

/** In "I want you to come" and "I forgot to call" nothing is done in order to come or to call. */
export function isChain(tokens: readonly Token[], to: number): boolean {
  const verbAt = (at: number) => englishFormOf(tokens[at]?.plain ?? '')?.verb ?? ''
  return (
    // "They are planning to open a cafe"
    (tokens[to - 1]?.plain.endsWith('ing') && !englishFormOf(tokens[to - 1]!.plain)) ||
    ownWishes.has(verbAt(to - 1)) ||
    otherChains.test(verbAt(to - 1)) ||
    [1, 2, 3, 4].some((back) => others.has(verbAt(to - back)) || urging.test(verbAt(to - back)))
  )
}

/** "I decided to learn German", "He asked me to wait", "Do you know where the station is?" */
export function chainToPersian(tokens: readonly Token[], isQuestion: boolean, last?: Thing): string | undefined {
  for (let at = 1; at < tokens.length; at++) {
    const text = wished(tokens, at, isQuestion, last) ?? asked(tokens, at, isQuestion, last)
    if (text) return text
  }
  return undefined
}

function wished(tokens: readonly Token[], at: number, isQuestion: boolean, last?: Thing): string | undefined {
  // "Help me find my dog"
  // "Let the soup cool down"
  const isLet = /^(let|lets|help|helps|helped)$/
  const isBare =
    isBase(tokens[at]) &&
    (objectPronouns.test(tokens[at - 1]!.plain) ||
      (at > 1 &&
        tokens.slice(0, at - 1).some(({ plain }) => isLet.test(plain)) &&
        // "Let the paint dry"
        (!isBase(tokens[at - 1]) || /^(the|your|my|our)$/.test(tokens[at - 2]!.plain))))
  if (!isBare && !(tokens[at]!.plain === 'to' && isBase(tokens[at + 1]))) return undefined
  const isNegative = tokens[at - 1]!.plain === 'not'
  // "I would be happy to help" is no condition.
  const before = tokens
    .slice(0, isNegative ? at - 1 : at)
    .map((token, place) => (token.plain === 'would' && tokens[place + 1]?.plain === 'be' ? will : token))
  const head = readEnglishClause(before, isQuestion, last, true)
  if (!head || head.said || (isBare && !/^(help|let)$/.test(head.verb.en))) return undefined
  const who = head.object ?? head.receiver
  // "They want 200 euros to do it"
  if (who && !isPerson(who) && who.fa !== 'it' && who.en !== 'people' && !/^(allow|let|enable)$/.test(head.verb.en))
    return undefined
  const isGlad = head.verb.en === 'be' && /^(happy|glad|pleased)$/.test(head.quality?.en ?? '') && head.tense !== 'past'
  const verb = isGlad ? { fa: 'خوشحال شدن', en: '' } : (who ? others : ownWishes).get(head.verb.en)
  if (!verb || (head.quality && !isGlad)) return undefined
  const doer = who ?? head.subject ?? last ?? { fa: '', en: '', person: head.person, qualities: [] }
  const deed = readDeed(tokens.slice(isBare ? at : at + 1), doer)
  if (!deed) return undefined
  // "I have been trying to call you all day"
  const long = before.some(({ plain }) => plain === 'been') && deed.extras.find(({ fa }) => fa.startsWith('تمام '))
  if (long) {
    deed.extras = deed.extras.filter((extra) => extra !== long)
    head.extras = [...head.extras, long]
    head.tense = 'lasting'
  }
  const isNamed = who && who.person === undefined && /^(want|let)$/.test(verb.en)
  const said = persianClause({
    ...deed,
    tense: 'wish',
    // "Nobody wanted to go home" is denied once.
    isNegative: isNegative || (deed.isNegative && !/^هیچ/.test(doer.before?.fa ?? doer.fa)),
    subject: isNamed || who?.fa === 'it' ? who : undefined,
  })
  // "Let's go": nobody is asked to allow it.
  if (head.verb.en === 'let' && head.isRequest && who?.person === 3) return said && `بیایید ${said}`
  const isTold = who && /^(tell|help|allow|advise)$/.test(verb.en)
  const first = persianClause({
    ...head,
    quality: undefined,
    verb: { fa: verb.fa, en: verb.en === 'ask' ? 'ask' : '' },
    object: who && verb.en === 'ask' ? who : undefined,
    receiver: isTold ? who : undefined,
  })
  return said && first && `${first} ${said}`
}

/** "I don't know why he is angry" */
function asked(tokens: readonly Token[], at: number, isQuestion: boolean, last?: Thing): string | undefined {
  const { plain } = tokens[at]!
  if (at === tokens.length - 1) return undefined
  const two = questionWords[`${plain} ${tokens[at + 1]!.plain}`]
  const word = two ?? questionWords[plain]
  const isWhether = /^(if|whether)$/.test(plain)
  if (!word && !isWhether && !/^(who|which)$/.test(plain)) return undefined
  const head = readEnglishClause(tokens.slice(0, at), isQuestion, last, true)
  // "I am not sure if it fits"
  const isUnsure = head?.quality?.en === 'sure' && isWhether
  if (!head || (!isUnsure && (!sayings.test(head.verb.en) || head.quality))) return undefined
  // "Do you remember the man who sold tea?" tells which man.
  if (head.object && !/^(tell|ask|show|teach|inform)$/.test(head.verb.en)) return undefined
  // "Tell me when you arrive" wants to hear of it then.
  const isAsked =
    isUnsure || /^(know|ask|check|see|remember)$/.test(head.verb.en) || (plain === 'when' && head.isQuestion)
  if (/^(when|if)$/.test(plain) && !isAsked) return undefined
  const rest = tokens.slice(word ? at + (two ? 2 : 1) : isWhether ? at + 1 : at)
  const thing = isWhether ? undefined : whichToPersian(tokens.slice(at), false)
  if (thing) return `${persianClause(head)} ${thing}`
  // "Ask the staff if you can't find it"
  if (isWhether && head.isRequest && rest[0]?.plain === 'you') return undefined
  const isToDo = rest[0]?.plain === 'to' && isBase(rest[1])
  // "He asked if I could help": he asked for it then.
  const now: Record<string, string> = { could: 'can', would: 'will' }
  const told =
    head.tense === 'past'
      ? rest.map((token) => (now[token.plain] ? { ...token, plain: now[token.plain]! } : token))
      : rest
  const who = head.object ?? head.receiver ?? head.subject ?? { fa: '', en: '', person: head.person, qualities: [] }
  const inner =
    rest.map(({ plain }) => plain).join(' ') === 'to do'
      ? { ...head, verb: { fa: 'کار کردن', en: '' }, person: who.person ?? 2, isNegative: false, isRequest: false }
      : isToDo
        ? readDeed(rest.slice(1), who, true)
        : readEnglishClause(told, false, undefined, true)
  if (!inner || inner.isRequest || (!isToDo && !inner.subject) || (plain === 'what' && inner.object)) return undefined
  const clause: Clause = { ...inner, question: word ? { fa: word, en: '' } : undefined }
  const said = persianClause(isToDo ? { ...clause, tense: 'wish' } : clause)
  // "She taught me how to cook"
  const isShown = /^(teach|show)$/.test(head.verb.en) && head.object
  const first = isShown ? { ...head, object: undefined, receiver: head.object } : head
  return said && `${persianClause(first)} ${isWhether ? 'آیا ' : ''}${said}`
}
