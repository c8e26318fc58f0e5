import { englishOpinions } from '../words/english-sentences.ts'
import { readWords } from '../words/read-words.ts'
import { opinions } from '../words/small-words.ts'
import { bondToPersian } from './english-bonds.ts'
import { chainToPersian } from './english-chains.ts'
import { readEnglishClause } from './english-clause.ts'
import { deedToPersian } from './english-deeds.ts'
import { joinedToPersian, type Read, withoutPronoun } from './english-joined.ts'
import { subjectPronouns } from './english-phrases.ts'
import { whichToPersian } from './english-questions.ts'
import { relativeToPersian } from './english-relatives.ts'
import { helperWords, phraseAt, words } from './english-verb-group.ts'
import { englishFormOf } from './english-verbs.ts'
import { wholeToPersian } from './english-wholes.ts'
import type { Thing } from './meaning.ts'
import { verbFormOf } from './persian-verbs.ts'
import { englishTokens, isClause, type Token } from './tokens.ts'
import { persianClause, persianHaving } from './write-persian.ts'

const opinionWords = readWords(opinions + englishOpinions, 'en')
/** A sentence that can be divided in more ways isn't surely understood, and would take seconds. */
const mostParts = 300

/** English words in Persian order; nothing when a word has no sure place in the sentence. */
export function englishToPersian(
  tokens: readonly Token[],
  isQuestion: boolean,
  knownPart: Read = () => undefined,
): string | undefined {
  const done = new Map<string, string | undefined>()
  // A part may be a sentence that is known as a whole, and is met again in other ways to divide it.
  const read: Read = (part, asks = isQuestion, last) => {
    const key = [asks, last?.fa, last?.person, ...part.map(({ written }) => written)].join(' ')
    if (!done.has(key) && done.size > mostParts) return undefined
    if (!done.has(key)) {
      const isPart = part.length < tokens.length && !last && !part.some(isClause)
      const known = isPart ? knownPart(part, asks)?.replace(/[.!?؟]+$/, '') : undefined
      done.set(key, known && !isCasual(known) ? known : sentence(part, asks, last, read))
    }
    return done.get(key)
  }
  const whole = withWeather(tokens)
  // "can you help me", as it is typed on a phone
  return read(whole) ?? (asking.test(tokens[0]?.plain ?? '') ? read(whole, true) : undefined)
}

/** «زنگ بزن» doesn't go with «اگر وقت دارید». */
export const isCasual = (text: string): boolean => verbFormOf(text.split(' ').at(-1)!)?.person === 1

const asking = new RegExp(`${helperWords.source}|^(how|where|when|why|what|who|which)$`)

/** "It is raining": «باران می‌آید». */
function withWeather(tokens: readonly Token[]): readonly Token[] {
  const [, what = '', form = ''] =
    /\bit (?:\w+ ){0,3}(rain|snow)(s|ed|ing)?\b/.exec(tokens.map(({ plain }) => plain).join(' ')) ?? []
  const verb = tokens.findIndex(({ plain }) => plain === what + form)
  const it = tokens.slice(0, verb).findLastIndex(({ plain }) => plain === 'it')
  const came = { s: 'comes', ed: 'came', ing: 'coming' }[form] ?? 'come'
  return what ? tokens.with(it, englishTokens(what)[0]!).with(verb, englishTokens(came)[0]!) : tokens
}

function sentence(tokens: readonly Token[], isQuestion: boolean, last: Thing | undefined, read: Read) {
  if (tokens.length === 0) return undefined
  const whole = readEnglishClause(tokens, isQuestion, last)
  return (
    (whole && persianClause(whole)) ??
    (isQuestion ? whichToPersian(tokens, true) : undefined) ??
    opinion(tokens, read) ??
    chainToPersian(tokens, isQuestion, last) ??
    bondToPersian(tokens, (part) => read(part)) ??
    wholeToPersian(tokens, isQuestion, last) ??
    joinedToPersian(tokens, isQuestion, last, read) ??
    relativeToPersian(tokens, (part) => read(part)) ??
    deedToPersian(tokens, (part) => read(part)) ??
    runOn(tokens, isQuestion, read) ??
    opened(tokens, isQuestion, read)
  )
}

/** "I hope you are well", "I think that he is ill" */
function opinion(tokens: readonly Token[], read: Read): string | undefined {
  // "Please make sure that …"
  const isPlease = tokens[0]!.plain === 'please'
  const found = phraseAt(tokens, isPlease ? 1 : 0, opinionWords)
  if (isPlease && found) {
    const said = opinion(tokens.slice(1), read)
    return said && `لطفاً ${said}`
  }
  if (!found) return undefined
  const rest = tokens.slice(tokens[found.next]?.plain === 'that' ? found.next + 1 : found.next)
  // "I wish I had more time"
  const wished = found.pair.fa === 'کاش' ? readEnglishClause(rest, false) : undefined
  if (found.pair.fa === 'کاش')
    return wished?.tense === 'past' || wished?.tense === 'lasting'
      ? `کاش ${persianClause({ ...wished, tense: 'lasting' })}`
      : undefined
  const isHope = found.pair.en.endsWith('hope')
  const wish = isHope ? readEnglishClause(rest, false) : undefined
  const said = isHope
    ? wish &&
      !wish.isRequest &&
      (wish.tense === 'past' ? persianHaving(wish) : persianClause({ ...wish, tense: 'wish' }))
    : read(rest, false)
  return said ? `${found.pair.fa} ${isHope ? '' : 'که '}${said}` : undefined
}

/** "After that you will be charged $9": what follows is known as a whole. */
function opened(tokens: readonly Token[], isQuestion: boolean, read: Read): string | undefined {
  const opening = phraseAt(tokens, 0, words.opening)
  if (!opening) return undefined
  const rest = tokens.slice(tokens[opening.next]?.plain === ',' ? opening.next + 1 : opening.next)
  const said = rest.length > 1 ? read(rest, isQuestion) : undefined
  return said && `${opening.pair.fa} ${said}`
}

/** "My mother is at home she doesn't work": two sentences with nothing between them. */
function runOn(tokens: readonly Token[], isQuestion: boolean, read: Read): string | undefined {
  for (let at = 3; at < tokens.length - 1; at++) {
    if (isQuestion || !subjectPronouns.test(tokens[at]!.plain) || tokens[at - 1]!.plain === 'that') continue
    // "Let it dry"
    if (/^(it|you)$/.test(tokens[at]!.plain) && englishFormOf(tokens[at - 1]!.plain)) continue
    const first = readEnglishClause(tokens.slice(0, at), false)
    const second = read(tokens.slice(at), false)
    if (second && (first || at > 4)) {
      const said = first ? persianClause(first) : read(tokens.slice(0, at), false)
      if (said) return `${said}، ${first ? withoutPronoun(second, first) : second}`
    }
  }
  return undefined
}
