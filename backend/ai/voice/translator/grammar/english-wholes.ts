import { timeAt } from '../phrases/when.ts'
import { objectPrepositions, withoutObject } from '../words/verbs.ts'
import { thingInSense } from './company.ts'
import { readDeed } from './english-chains.ts'
import { readEnglishClause } from './english-clause.ts'
import { englishThingsAt } from './english-phrases.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishAdjectiveOf, moreOf } from './english-words.ts'
import type { Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'
import type { Token } from './tokens.ts'
import { persianClause, persianDoing, personOf } from './write-persian.ts'

const you: Thing = { fa: '', en: '', person: 4, qualities: [] }
const we: Thing = { ...you, person: 3 }
const wordsOf = (tokens: readonly Token[]) => tokens.map(({ plain }) => plain).join(' ')

/** Sentences whose parts Persian puts together in a way of its own. */
export const wholeToPersian = (tokens: readonly Token[], isQuestion: boolean, last: Thing | undefined) =>
  isQuestion
    ? (howLong(tokens) ?? howLongSoFar(tokens))
    : (somethingToDo(tokens) ?? easyToDo(tokens) ?? enoughToDo(tokens) ?? butNot(tokens, last))

/** "I have nothing to wear": «چیزی برای پوشیدن ندارم». */
function somethingToDo(tokens: readonly Token[]): string | undefined {
  const at = tokens.findIndex(
    ({ plain }, place) => /^(some|any|no)thing$/.test(plain) && tokens[place + 1]?.plain === 'to',
  )
  const deed = at > 1 ? readDeed(tokens.slice(at + 2), you, true) : undefined
  if (!deed || deed.object || deed.quality || deed.extras.length > 0) return undefined
  const isNone = tokens[at]!.plain === 'nothing'
  const what: Token = { plain: 'something', written: 'something' }
  const clause = readEnglishClause([...tokens.slice(0, at), what], false)
  if (!clause?.object || clause.isNegative) return undefined
  return persianClause({
    ...clause,
    isNegative: isNone,
    object: { ...clause.object, fa: `چیزی برای ${persianDoing(deed)}`, isCertain: false },
  })
}

/** "It covers the rent but not the food": «…، ولی غذا را نه». */
function butNot(tokens: readonly Token[], last: Thing | undefined): string | undefined {
  const at = tokens.findIndex(({ plain }, place) => plain === 'but' && tokens[place + 1]?.plain === 'not')
  if (at < 1) return undefined
  const clause = readEnglishClause(tokens.slice(0, tokens[at - 1]!.plain === ',' ? at - 1 : at), false, last)
  // "I can come on Thursday, but not before 3"
  const time = clause && timeAt(tokens, at + 2, 'en')
  if (clause && time?.next === tokens.length && !clause.isNegative)
    return `${persianClause(clause)}، ولی نه ${time.text}`
  const other = clause && englishThingsAt(tokens, at + 2).find(({ next }) => next === tokens.length)?.thing
  const thing = other && thingInSense(other, 'en')
  // «شامل صبحانه می‌شود» has it in another place.
  const isPlaced = clause?.extras.some(({ preposition }) => preposition === '…')
  if (!clause || !(clause.object || isPlaced) || !thing || clause.isNegative) return undefined
  const said = persianClause(clause)
  const mark = objectPrepositions[clause.verb.en]
  const what = `${mark ? `${mark} ` : ''}${persianThing(thing)}${mark || isPlaced ? '' : ' را'}`
  return said && `${said}، ولی ${what} نه`
}

/** "How long have you been living here?": «چند وقت است که …». */
function howLongSoFar(tokens: readonly Token[]): string | undefined {
  if (!/^how long (have|has) /.test(wordsOf(tokens))) return undefined
  const [, , have, ...rest] = tokens
  const verb = rest.findIndex(({ plain }) => plain === 'been' || englishFormOf(plain)?.form === 'participle')
  const clause = verb > 0 ? readEnglishClause([...rest.slice(0, verb), have!, ...rest.slice(verb)], false) : undefined
  const said = clause && persianClause({ ...clause, tense: 'present', isOngoing: false })
  return said && `چند وقت است که ${said}`
}

/** "How long does it take to get there?": «رسیدن به آنجا چقدر طول می‌کشد». */
function howLong(tokens: readonly Token[]): string | undefined {
  const [start, isPast, isPrice] =
    /^how (?:long|much time) (?:does|did|will|would) it take (?:me |us |you )?to |^how much (?:does|did|will|would) it (cost) to /.exec(
      wordsOf(tokens),
    ) ?? []
  const deed = start && readDeed(tokens.slice(start.trim().split(' ').length), you)
  if (!deed || deed.quality || isPast === 'did') return undefined
  return `${persianDoing(deed)} چقدر ${isPrice || start.includes('cost') ? 'هزینه دارد' : 'طول می‌کشد'}`
}

/** "He is old enough to travel": «آن‌قدر بزرگ است که …», "I am too tired to cook": «خسته‌تر از آن هستم که …». */
function enoughToDo(tokens: readonly Token[]): string | undefined {
  const to = tokens.findIndex(({ plain }, at) => plain === 'to' && at > 2)
  const too = tokens.findIndex(({ plain }) => plain === 'too')
  const isEnough = tokens[to - 1]?.plain === 'enough'
  if (to < 0 || (!isEnough && (too < 0 || too > to - 2))) return undefined
  const row = tokens.slice(0, isEnough ? to - 1 : to).filter(({ plain }) => plain !== 'too')
  const head = readEnglishClause(row, false)
  if (!head?.quality || !head.subject || head.said || head.isNegative || head.tense !== 'present') return undefined
  // "It is too hot to go out" for all of us.
  const doer = head.subject.fa === 'it' ? we : head.subject
  const deed = readDeed(tokens.slice(to + 1), doer)
  if (!deed || deed.quality) return undefined
  const fa = head.quality.fa.replace(/^پیر$/, 'بزرگ')
  const quality = isEnough
    ? { ...head.quality, fa, very: 'آن‌قدر' }
    : { ...head.quality, fa: `${moreOf(fa)} از آن`, very: undefined }
  const act = persianClause({ ...deed, tense: 'wish', person: personOf({ ...head, subject: doer }) })
  return act && `${persianClause({ ...head, quality })} که ${act}`
}

/** "This chair is easy to carry": «حمل این صندلی آسان است». */
function easyToDo(tokens: readonly Token[]): string | undefined {
  const to = tokens.findIndex(({ plain }) => plain === 'to')
  const quality = tokens[to - 1] && englishAdjectiveOf(tokens[to - 1]!.plain)
  if (!quality || !/^(easy|hard|difficult|simple|impossible)$/.test(tokens[to - 1]!.plain)) return undefined
  const head = readEnglishClause(tokens.slice(0, to), false)
  if (!head?.quality || !head.subject || head.said) return undefined
  const deed = readDeed(tokens.slice(to + 1), you, true)
  if (!deed || deed.object || deed.quality) return undefined
  // "It is difficult to sleep", but "It is difficult to clean".
  if (head.subject.fa === 'it' && (withoutObject.test(deed.verb.en) || deed.extras.length > 0)) return undefined
  const what = persianDoing({ ...deed, object: { ...head.subject, isCertain: true } })
  const said = persianClause({
    ...head,
    subject: {
      ...head.subject,
      fa: '⟦904⟧',
      isKept: true,
      owner: undefined,
      qualities: [],
      before: undefined,
      isPlural: false,
    },
  })
  return said?.includes('⟦904⟧') ? said.replace('⟦904⟧', what) : undefined
}
