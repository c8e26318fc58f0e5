import { thingInSense } from '../grammar/company.ts'
import { phraseAt } from '../grammar/english-verb-group.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import type { Token } from '../grammar/tokens.ts'
import { readWords } from '../words/read-words.ts'
import { questions } from '../words/small-words.ts'
import { isOneOf } from './frames.ts'
import { nounsAt } from './nouns.ts'
import type { Clause, Noun } from './parts.ts'
import { later } from './recursion.ts'

export const askingWords = readWords(
  `${questions}\nدقیقاً کی when exactly, exactly when | دقیقاً کجا where exactly, exactly where | هر چند وقت یک بار how often | چه رنگی what color, what colour | چند ساله how old | روزی چند بار how many times a day | هفته‌ای چند بار how many times a week | چند بار how many times`,
  'en',
)

/** "where he lives", "if it is open", "how to get there" */
export function questionsAt(tokens: readonly Token[], at: number, whose: Noun | undefined): Clause[] {
  if (/^(if|whether)$/.test(tokens[at]?.plain ?? ''))
    return later.clausesAt(tokens, at + 1, { want: 'finite' }).map((clause) => ({ ...clause, isWhether: true }))
  const asked = phraseAt(tokens, at, askingWords)
  if (asked) {
    const how = { asked: asked.pair.fa }
    if (tokens[asked.next]?.plain === 'to')
      return later
        .clausesAt(tokens, asked.next + 1, { ...how, want: 'base', subject: whose, isHidden: true })
        .map((clause) => ({
          ...clause,
          isToDo: true,
        }))
    return later.clausesAt(tokens, asked.next, { ...how, want: 'finite' })
  }
  return askedNounsAt(tokens, at).flatMap(({ noun, next }) => [
    ...later.clausesAt(tokens, next, { want: 'finite', gap: noun }),
    ...later.clausesAt(tokens, next, { want: 'finite', subject: noun }),
    ...(tokens[next]?.plain === 'to'
      ? later
          .clausesAt(tokens, next + 1, { want: 'base', gap: noun, subject: whose, isHidden: true })
          .map((clause) => ({ ...clause, isToDo: true }))
      : []),
  ])
}

const askedThings: Record<string, Noun> = {
  what: { fa: 'چه', en: 'what', qualities: [], isKept: true },
  who: { fa: 'چه کسی', en: 'who', qualities: [], isKept: true, isCertain: true },
  which: { fa: 'کدام', en: 'which', qualities: [], isKept: true },
}
const whichOne: Noun = { fa: 'کدام یکی', en: 'which', qualities: [], isKept: true, isCertain: true }

/** "what", "which bus", "how many people" */
export function askedNounsAt(tokens: readonly Token[], at: number): { noun: Noun; next: number }[] {
  const word = tokens[at]?.plain ?? ''
  const much = word === 'how' && /^(many|much)$/.test(tokens[at + 1]?.plain ?? '')
  if (much)
    return nounsAt(tokens, at + 2)
      .filter(({ noun }) => noun.person === undefined && !noun.isKept && !noun.isCertain)
      .map(({ noun, next }) => ({
        noun: {
          ...noun,
          isPlural: false,
          before: { fa: tokens[at + 1]!.plain === 'many' ? 'چند' : 'چقدر', en: 'how many' },
        },
        next,
      }))
  // "what kind of music"
  const isKind = /^(kind|type|sort)$/.test(tokens[at + 1]?.plain ?? '') && tokens[at + 2]?.plain === 'of'
  if (word === 'what' && isKind)
    return nounsAt(tokens, at + 3)
      .filter(({ noun }) => noun.person === undefined && !noun.isKept && !noun.isCertain && !noun.isOne)
      .map(({ noun, next }) => ({
        noun: { ...noun, before: { fa: 'چه نوع', en: 'what' }, isPlural: false },
        next,
      }))
  // "which one of these two"
  if (word === 'which' && tokens[at + 1]?.plain === 'one' && tokens[at + 2]?.plain === 'of')
    return nounsAt(tokens, at + 3).flatMap(({ noun, next }) => {
      const whole = noun.person === undefined ? thingInSense(noun, 'en') : noun
      const isPerson = whole?.person !== undefined || (whole && isOneOf(whole, ['person']))
      const en = isPerson ? 'person' : 'which'
      return whole ? [{ noun: { ...whichOne, en, fa: `کدام یک از ${persianThing(whole)}` }, next }] : []
    })
  if (word === 'which' && /^ones?$/.test(tokens[at + 1]?.plain ?? '')) return [{ noun: whichOne, next: at + 2 }]
  if (/^(what|which)$/.test(word)) {
    const things = nounsAt(tokens, at + 1)
      .filter(
        ({ noun }) =>
          // "What time do you have to get up?" asks when.
          !(word === 'what' && noun.en === 'time') &&
          noun.person === undefined &&
          !noun.isKept &&
          !noun.isCertain &&
          !noun.isOne &&
          !noun.owner?.person,
      )
      .map(({ noun, next }) => ({
        noun: {
          ...noun,
          before: { fa: word === 'which' ? 'کدام' : 'چه', en: word },
          isPlural: false,
          isAny: word === 'what',
        },
        next,
      }))
    return [...things, { noun: askedThings[word]!, next: at + 1 }]
  }
  return askedThings[word] ? [{ noun: askedThings[word], next: at + 1 }] : []
}
