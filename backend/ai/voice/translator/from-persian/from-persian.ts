/*
 * Turns the tokens of one Persian sentence into English text, or gives undefined when no reading
 * of it is sure. A few fixed endings are settled first; otherwise the tokens are normalised by
 * `inWords` and `withVerbs`, and `readFrom` covers them from left to right with linked segments,
 * each with a cost. The readings are then composed from cheapest to dearest, each on its own copy
 * of the discourse. The first sure one wins unless a nearly equal one says something else. `told`
 * takes over the winner's discourse just before the text is returned.
 */
import { englishThing } from '../grammar/english-things.ts'
import { isPersonName } from '../grammar/english-words.ts'
import { verbFormOf } from '../grammar/persian-verbs.ts'
import { nameOf } from '../grammar/persian-words.ts'
import type { Token } from '../grammar/tokens.ts'
import { knownGreeting, knownSentence } from '../phrases/known-sentences.ts'
import { timeAt } from '../phrases/when.ts'
import { clausesAt } from './clause.ts'
import { called, compose } from './compose.ts'
import type { Discourse } from './discourse.ts'
import { isGoalOf } from './fillings.ts'
import { isOneOf } from './frames.ts'
import { inWords, withVerbs } from './in-words.ts'
import { isAsking } from './is-astray.ts'
import { isEnglish } from './is-english.ts'
import { inSense, isSure, isSureThing } from './is-sure.ts'
import { isWhole } from './is-whole.ts'
import { initial, linkAt, type Segment } from './links.ts'
import { phrasesAt } from './noun-phrases.ts'
import type { Clause } from './parts.ts'
import { isOtherwise, shapesOf } from './shape.ts'
import { grateful, thanksAt, wishesAt } from './wishes.ts'
import { readingsAt } from './word-readings.ts'

/**
 * One way to cover the tokens from some position to the end. `cost` is the sum over the segments,
 * and lower is likelier.
 */
interface Reading {
  segments: Segment[]
  cost: number
}

/**
 * Caps both the clauses and the readings kept at each position, since every clause is combined
 * with every reading of what follows it.
 */
const most = 24

/** What a sentence may cost before nothing of it is sure, and how much more with each clause. */
const mostCost = 3
/**
 * It counts segments, greetings included: three of them may cost up to 3 + 2 × 0.7 = 4.4.
 */
const moreCost = 0.7

/** Readings that differ by less are as likely as each other. */
const near = 0.12

/** How much further one may look for a reading in which everything goes together. */
const far = 1

/**
 * `isSure` judges a row of segments, so a single clause is wrapped as one to be tested by itself.
 */
const goesTogether = (clause: Clause) => isSure([inSense({ link: 'next', hasComma: false, clause })])

/** "سلام", "تولدت مبارک", "خیلی ممنون": said before or after everything else. */
function* greetingsAt(tokens: readonly Token[], at: number): Generator<{ text: string; next: number }> {
  for (let next = Math.min(tokens.length, at + 8); next > at; next--) {
    // A greeting ends where something else surely begins.
    const text = knownGreeting(tokens.slice(at, next), 'fa')
    if (text && !/may I ask/i.test(text) && !(/welcome/.test(text) && next < tokens.length)) yield { text, next }
  }
}

/** Sentences that are known word for word, up to where one may end. */
function* idiomsAt(
  tokens: readonly Token[],
  at: number,
  isQuestion: boolean,
): Generator<{ text: string; next: number }> {
  for (let next = at + 1; next <= tokens.length; next++) {
    // An idiom may stop at the end, before a comma, after a verb, or before a final word of
    // address. Anywhere else it would cut a clause in two.
    const isEnd =
      next === tokens.length ||
      tokens[next]!.plain === ',' ||
      verbFormOf(tokens[next - 1]!.plain) !== undefined ||
      // «تولدت مبارک رفیق»
      (next === tokens.length - 1 && called[tokens[next]!.plain] !== undefined)
    // The question sign belongs to the whole sentence, so it is passed on only for an idiom that
    // runs to the last token.
    const text = isEnd ? knownSentence(tokens.slice(at, next), 'fa', next === tokens.length && isQuestion) : undefined
    // «مامان بزرگم» is whose she is.
    if (
      text &&
      !(next < tokens.length && /\b(if|when)\b/i.test(text)) &&
      // A notice isn't said in a sentence.
      !/^(closed|no \w+ing)\b/i.test(text) &&
      !/^I am ((an?|the) )?(Mom|Dad|Grandma|Grandpa|boy|girl|son|daughter|child)\b/.test(text)
    )
      yield { text: text.replace(/[.!?]+$/, ''), next }
  }
}

/** "Will it be in person?" asks what "Is it in-person?" asks. */
const bareWords = (text: string) =>
  text
    .toLowerCase()
    .replaceAll('-', ' ')
    .replace(/’s?\b|\b(will|be|is|are|the|an?|of|to|too|for|in|it|about|language)\b/g, ' ')
    .replace('football', 'soccer')
    .split(/[.,?]/)
    .map((sentence) => sentence.trim().split(/ +/).sort().join(' '))
    .join('.')

/**
 * Undefined means "not sure", and callers must expect it. `told` changes only once a reading has
 * won; the branch for a lone order with "please" leaves it alone.
 */
export function fromPersian(written: readonly Token[], isQuestion: boolean, told: Discourse): string | undefined {
  // "برگزار می‌شود یا نه"
  if (written.length > 2 && written.at(-2)!.plain === 'یا' && /^(نه|خیر)$/.test(written.at(-1)!.plain)) {
    const text = fromPersian(written.slice(0, -2), isQuestion, told)
    // Outside a question, "or not" needs an "if" or "whether" in the text to lean on.
    return text && (isQuestion || / (if|whether) /.test(text)) ? `${text} or not` : undefined
  }
  // "یک لیوان آب سرد لطفاً"
  if (written.length > 2 && written.at(-1)!.plain === 'لطفا' && !written.some(({ plain }) => verbFormOf(plain))) {
    // A comma before the final word goes with it, so that the phrase can be matched up to the very
    // end.
    const order = written.at(-2)!.plain === ',' ? written.slice(0, -2) : written.slice(0, -1)
    const wanted = phrasesAt(order, 0)
      .filter(
        ({ next, being, isAsked, thing }) =>
          next === order.length && being === undefined && !isAsked && thing.person === undefined,
      )
      .sort((one, other) => one.cost - other.cost)[0]
    // This answer is final: without a verb there is no clause to fall back on.
    return wanted && isSureThing(wanted.thing) ? `${englishThing(wanted.thing)}, please` : undefined
  }
  // "لطفاً اگر سؤالی دارید بپرسید"
  if (written.some(({ plain }) => /[«»“”"]/.test(plain))) return undefined
  // Holds only when a linked clause follows the first word. That word is then cut off, and
  // "please" is put back after the first comma of the English.
  const isPolite = written[0]?.plain === 'لطفا' && initial.test(linkAt(written, 1)?.link ?? '')
  // "از اینکه جواب دادید متشکرم"
  const end = written.at(-1)?.plain === 'هستم' ? -2 : -1
  const isThanks =
    written[0]?.plain === 'از' && written[1]?.plain === 'اینکه' && grateful.test(written.at(end)?.plain ?? '')
  // The word of thanks moves to the front, where `thanksAt` can meet it before the deed. A closing
  // «هستم» is dropped on the way, as `end` is then -2.
  const thanked = isThanks ? [written.at(end)!, ...written.slice(0, end)] : written
  // From here on, positions count in `tokens`, which may be longer or shorter than `written`.
  const tokens = withVerbs(inWords(isPolite ? written.slice(1) : thanked))
  const clauses = new Map<number, Clause[]>()
  // Several links can lead to the same position, so its clauses are worked out once and kept,
  // cheapest first.
  const clausesFrom = (at: number) => {
    const known = clauses.get(at)
    if (known) return known
    const alike = new Map<string, Clause[]>()
    for (const clause of clausesAt(tokens, at)) {
      // Clauses with the same key differ only in finer points. One or two of them survive, so that
      // variants of one reading don't crowd others out of the cap.
      const key = `${clause.next} ${clause.verb.form.person} ${clause.frame.text} ${[...clause.filled.keys()]} ${clause.subject?.en} ${isAsking(clause)}`
      alike.set(key, [...(alike.get(key) ?? []), clause])
    }
    const found = [...alike.values()]
      .flatMap((row) => {
        const [first, ...others] = row.sort((a, b) => a.cost - b.cost)
        // «دلار باز گران شد» is no open dollar: the likeliest one may hide the one that goes together.
        const sure = goesTogether(first!) ? undefined : others.find(goesTogether)
        return sure ? [first!, sure] : [first!]
      })
      .sort((a, b) => a.cost - b.cost)
      .slice(0, most)
    clauses.set(at, found)
    return found
  }
  const readings = new Map<number, Reading[]>()
  // Gives the readings from `at` to the end, or an empty list when nothing covers the rest. The
  // result is stored only after the recursion, so each segment must end beyond `at`.
  const readFrom = (at: number): Reading[] => {
    const known = readings.get(at)
    if (known) return known
    const found: Reading[] = []
    const hasComma = tokens[at]?.plain === ','
    const start = hasComma ? at + 1 : at
    const joint = linkAt(tokens, start)
    // "قبل از غذا بخورم یا بعد از غذا؟"
    const isNotMuch =
      joint?.link === 'but' &&
      tokens
        .slice(joint.next)
        .map(({ plain }) => plain)
        .join(' ') === 'نه خیلی'
    const choice = joint?.link === 'or' ? fragmentAt(tokens, joint.next) : isNotMuch ? 'not too much' : undefined
    // Both kinds of choice reach the last token, so this is a complete reading and needs no
    // recursion.
    if (choice) found.push({ segments: [{ link: joint!.link, hasComma: false, text: choice }], cost: 0.5 })
    // Puts a segment before each reading of what follows and adds up the costs. If the rest can't
    // be read, the segment yields nothing.
    const go = (segment: Segment, next: number, cost: number) => {
      if (next >= tokens.length) found.push({ segments: [segment], cost })
      else
        for (const rest of readFrom(next)) found.push({ segments: [segment, ...rest.segments], cost: cost + rest.cost })
    }
    if (!joint || /^(and|but|because|so)$/.test(joint.link))
      for (const { text, next } of idiomsAt(tokens, joint?.next ?? start, isQuestion))
        go({ link: joint?.link ?? 'next', hasComma, text }, next, 0.9)
    if (!joint) {
      // Longer greetings are cheaper: one token costs 0.2, two cost 0 and three cost -0.2, so a
      // long match beats its own beginning.
      for (const { text, next } of greetingsAt(tokens, start))
        go({ link: 'next', hasComma, text, isGreeting: true }, next, 0.4 - 0.2 * (next - start))
      // "آقا، …", "… رفیق"
      const isTitled = /^(آقای|خانم)$/.test(tokens[start]?.plain ?? '') && called[tokens[start + 1]?.plain ?? '']
      // The comma isn't consumed: the next segment starts on it and notes it as `hasComma`.
      if (isTitled && tokens[start + 2]?.plain === ',')
        go({ link: 'next', hasComma, text: isTitled, isGreeting: true }, start + 2, 0.1)
      // «علی، شیر بخر»
      const name = tokens[start + 1]?.plain === ',' ? nameOf(tokens[start]!.plain)?.en : undefined
      const who = called[tokens[start]?.plain ?? ''] ?? (name && isPersonName(name.toLowerCase()) ? name : undefined)
      if (
        who &&
        // «مامان من دیر میام» speaks to her.
        (/^(,|ببخشید|سلام|لطفا|من|ما)$/.test(tokens[start + 1]?.plain ?? '') ||
          (start + 1 === tokens.length && at > 0 && tokens[start]!.plain !== 'دکتر'))
      )
        go({ link: 'next', hasComma, text: who, isGreeting: true }, start + 1, 0.2)
      const thanks = thanksAt(tokens, start)
      if (thanks?.isDeed)
        for (const clause of clausesFrom(thanks.next))
          go({ link: 'thanks', hasComma, clause }, clause.next, clause.cost)
      for (const { text, next, cost } of wishesAt(tokens, start)) go({ link: 'next', hasComma, text }, next, cost)
    }
    // "و وقتی از پله بالا می‌روم"
    const second = joint && /^(and|but)$/.test(joint.link) ? linkAt(tokens, joint.next) : undefined
    // With two links in a row the second one rules the clause, and the first is kept as `lead`.
    if (second && initial.test(second.link))
      for (const clause of clausesFrom(second.next))
        go({ link: second.link, lead: joint!.link, clause, hasComma }, clause.next, clause.cost + 0.3)
    // A linking word is also tried as an ordinary word of the clause, which then begins at `start`
    // itself.
    const links = [...(joint ? [joint] : []), { link: at === 0 ? ('start' as const) : ('next' as const), next: start }]
    for (const { link, next } of links) {
      for (const clause of clausesFrom(next)) {
        // «زنگ بزن ببین باز است»
        const isSecond = verbFormOf(tokens[start - 1]?.plain ?? '')?.tense === 'wish' && clause.verb.time === 'wish'
        // A clause that follows with neither link nor comma pays 1.1 on top of its own cost, or
        // 0.6 when one wish follows another; the rest pay 0.3.
        const cost = clause.cost + (link === 'next' && !hasComma ? (isSecond ? 0.3 : 0.8) : 0) + 0.3
        go({ link, clause, hasComma }, clause.next, cost)
      }
    }
    const best = found.sort((a, b) => a.cost - b.cost).slice(0, most)
    readings.set(at, best)
    return best
  }
  // Cost of the cheapest reading that made proper English, sure or not. If it is 1.0, a sure one
  // is sought up to 2.0; once one is found at 1.5, rivals are heard up to 1.62.
  let first: number | undefined
  let best: { text: string; cost: number; shapes: string[]; discourse: Discourse } | undefined
  for (const { segments: read, cost } of readFrom(0)) {
    const segments = read.map(inSense)
    // What might as well be read otherwise isn't sure.
    if (cost > (best ? best.cost + near : (first ?? cost) + far) || cost > mostCost + moreCost * (read.length - 1))
      break
    // Composing may change the discourse, so each attempt gets a copy and a rejected one leaves no
    // trace in `told`.
    const discourse = told.copy()
    const made = compose(segments, isQuestion, discourse)
    // A name that nobody knows can't be read in English.
    if (
      !made ||
      /(Mr|Ms|Dr)\. \p{Script=Arabic}|\p{Script=Arabic}’s/u.test(made) ||
      !isWhole(segments, made) ||
      !isEnglish(made)
    )
      continue
    first ??= cost
    const text = isPolite
      ? made.replace(/, /, ', please ')
      : made.replace(/^please ((?:before|after|in case|according) [^,]*), /, '$1, please ')
    if (!isSure(segments)) continue
    const shapes = shapesOf(segments)
    // Later readings can't replace the best one. They can only overturn it, when both their shapes
    // and their bare words differ.
    if (!best) best = { text, cost, shapes, discourse }
    else if (isOtherwise(best.shapes, shapes) && bareWords(best.text) !== bareWords(text)) return undefined
  }
  if (best) told.take(best.discourse)
  return best?.text
}

/** The rest of a sentence that has no verb of its own: a time, or a thing. */
function fragmentAt(tokens: readonly Token[], at: number): string | undefined {
  // Tried in turn as a time, a quality and a thing. Each must reach the last token, or words would
  // be lost silently.
  const time = timeAt(tokens, at, 'fa')
  if (time?.next === tokens.length) return time.text
  // "حضوری هستند یا آنلاین؟"
  const quality = readingsAt(tokens, at).find(
    ({ as, next, being, owner }) =>
      as === 'quality' && next === tokens.length && being === undefined && owner === undefined,
  )
  if (quality) return quality.en
  const phrase = phrasesAt(tokens, at).find(
    ({ next, isAsked, being }) => next === tokens.length && !isAsked && being === undefined,
  )
  return phrase && englishThing(phrase.thing, 'object', isGoalOf(phrase.thing) || isOneOf(phrase.thing, ['person']))
}
