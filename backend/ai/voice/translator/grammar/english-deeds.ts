import { withoutObject } from '../words/verbs.ts'
import { isBase, isChain, readDeed } from './english-chains.ts'
import { englishThingsAt, subjectPronouns } from './english-phrases.ts'
import { deed } from './english-prepositions.ts'
import { isDescribed } from './english-qualities.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishAdjectiveOf } from './english-words.ts'
import type { Clause, Thing } from './meaning.ts'
import { englishTokens, type Token } from './tokens.ts'
import { persianClause, persianDoing } from './write-persian.ts'

const you: Thing = { fa: '', en: '', person: 4, qualities: [] }

/** Whoever the sentence is about does it; nobody named is "you". */
function doerIn(tokens: readonly Token[]): Thing {
  const at = tokens.findIndex(({ plain }) => subjectPronouns.test(plain) && plain !== 'it')
  return at < 0 ? you : englishThingsAt(tokens, at)[0]!.thing
}

/** After them a verb in "-ing" is what is done: "before signing", "I enjoy reading". */
const beforeDeeds =
  /^(during|before|after|without|for|by|of|about|in|at|from|than|like|instead of|enjoy|enjoys|enjoyed|like|likes|love|loves|hate|fear|fears|feared|start|started|begin|began|finish|finished|prefer)$/

const vehicles = /^(bus|train|metro|subway|taxi|bike|car|boat)$/

const moving = /^(come|go|drive|walk|travel|ride|run|get|return|cycle)$/

type Read = (tokens: readonly Token[]) => string | undefined

/** "To cancel your order, call us", "I enjoy reading books": what is done becomes a noun in Persian. */
export function deedToPersian(tokens: readonly Token[], read: Read): string | undefined {
  const doer = /^thank/.test(tokens[0]!.plain) ? you : doerIn(tokens)
  for (const [at, { plain }] of tokens.entries()) {
    const isPurpose = plain === 'to' && isBase(tokens[at + 1])
    if (isPurpose && isChain(tokens, at)) continue
    // "He drives to work"
    if (
      isPurpose &&
      tokens[at + 1]!.plain === 'work' &&
      (moving.test(englishFormOf(tokens[at - 1]?.plain ?? '')?.verb ?? '') ||
        vehicles.test(tokens[at - 1]?.plain ?? ''))
    )
      continue
    // "Apply it to clean skin"
    if (isPurpose && isDescribed(tokens, at + 1)) continue
    const bare = isPurpose ? tokens.slice(at + 1) : withoutIng(tokens, at)
    if (!bare || (!isPurpose && at > 0 && !beforeDeeds.test(tokens[at - 1]!.plain))) continue
    const comma = bare.findIndex(({ plain }) => plain === ',')
    for (let length = comma < 0 ? bare.length : comma; length > 0; length--) {
      const clause = readDeed(bare.slice(0, length), doer)
      // "I enjoy reading at night": that is when it is enjoyed.
      if (!clause || clause.quality || clause.said || clause.extras.some(({ kind }) => kind === 'time')) continue
      // In "something to eat" and "easy to carry" it is known what.
      if (isPurpose && !clause.object && !withoutObject.test(clause.verb.en) && clause.extras.length === 0) continue
      const text = around(tokens.slice(0, at), bare.slice(length), isPurpose, clause, read)
      if (text) return text
    }
  }
  return undefined
}

function around(
  before: readonly Token[],
  after: readonly Token[],
  isPurpose: boolean,
  clause: Clause,
  read: Read,
): string | undefined {
  const words = before.map(({ plain }) => plain).join(' ')
  // "Thank you for choosing our hotel"
  if (/^(thank you|thanks)( very much| so much)? for$/.test(words) && after.length === 0)
    return `ممنون که ${persianClause({ ...clause, tense: 'past' })}`
  // "I am sorry for shouting at you"
  const isSorry = /^(?:i am|we are|i apologize|we apologize) (?:so |very )?(?:sorry )?for$/.test(words)
  if (isSorry && after.length === 0)
    return `ببخشید که ${persianClause({ ...clause, tense: 'past', person: words.startsWith('we') ? 3 : 0 })}`
  const said = persianDoing(clause)
  if (isPurpose && before.length === 0) {
    const rest = after[0]?.plain === ',' ? read(after.slice(1)) : undefined
    return rest && `برای ${said}، ${rest}`
  }
  const last = before.at(-1)
  const isQuality = last && englishAdjectiveOf(last.plain)
  // "It is hard to find a flat", "It takes an hour to get there"
  // "too cold to sleep"
  if (isPurpose && before.some(({ plain }) => plain === 'too')) return undefined
  const isAbout = isPurpose && before[0]?.plain === 'it' && (isQuality || /^it (takes|took|will take) /.test(words))
  // "It was a pleasure to stay here"
  if (isPurpose && before[0]?.plain === 'it' && !isAbout) return undefined
  // "I was happy to see him"
  const isFelt = isQuality && /^(happy|glad|sad|surprised)$/.test(last.plain) && subjectPronouns.test(before[0]!.plain)
  if (isFelt && /^(was|were)$/.test(before[1]?.plain ?? '')) {
    const felt = after.length === 0 ? read(before) : undefined
    return felt?.replace(/^(او |آن‌ها )?/, `$1از ${said} `)
  }
  if (isPurpose && isQuality && !isAbout && !/^(ready|necessary|enough)$/.test(last.plain)) return undefined
  // "He is learning to walk"
  const isLearned = isPurpose && englishFormOf(last?.plain ?? '')?.verb === 'learn'
  // "My dream is to see the sea"
  const isWhat = isPurpose && /^(is|was)$/.test(last?.plain ?? '')
  const isFor = isPurpose && !isLearned && !isWhat
  const outer = isAbout ? [deed, ...before.slice(1)] : [...before, ...(isFor ? englishTokens('for') : []), deed]
  const whole = read([...outer, ...after])
  return whole?.includes(deed.plain) ? whole.replace(deed.plain, said) : undefined
}

/** "picking up" as "pick up" */
function withoutIng(tokens: readonly Token[], at: number): Token[] | undefined {
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(at, at + count)
    const form = row.length === count ? englishFormOf(row.map(({ plain }) => plain).join(' ')) : undefined
    if (form?.form === 'ing') return [...englishTokens(form.verb), ...tokens.slice(at + count)]
  }
  return undefined
}
