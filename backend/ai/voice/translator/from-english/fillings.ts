import { isMass } from '../grammar/english-things.ts'
import { isSign, type Token } from '../grammar/tokens.ts'
import { fits, isOneOf, type Slot, verbAs } from './frames.ts'
import { nounsAt } from './nouns.ts'
import type { Clause, Filled, Noun } from './parts.ts'
import { asIt, you } from './parts.ts'
import { qualitiesAt } from './qualities.ts'
import { questionsAt } from './questions.ts'
import { later } from './recursion.ts'

/** "room", and neither "the room" nor "water" */
const isLone = (noun: Noun) =>
  noun.person === undefined &&
  !noun.isKept &&
  !noun.isCertain &&
  !noun.isOne &&
  !noun.isPlural &&
  !noun.owner?.person &&
  !noun.before &&
  !noun.count &&
  !isMass(noun.en)

interface Filling {
  filled: Filled
  next: number
  cost: number
}

export function fillingsAt(
  tokens: readonly Token[],
  at: number,
  slot: Slot,
  slots: ReadonlyMap<string, Filled>,
  subject: Noun | undefined,
  isInverted: boolean,
  isHidden: boolean,
  isDoing: boolean,
  isInforming: boolean,
  isPromise: boolean,
  isFirst: boolean,
  isOfBeing: boolean,
): Filling[] {
  const token = tokens[at]
  if (!token || (isSign(token) && !/^[$€£]$/.test(token.plain))) return []
  const clause = (one: Clause): Filling => ({ filled: { clause: one }, next: one.next, cost: one.cost })
  const told = slots.get('X')?.thing ?? slots.get('O')?.thing
  switch (slot.name) {
    case 'A':
      // "The letter was written in English" was written by somebody.
      if (isOfBeing && /^(written|used)$/.test(token.plain)) return []
      return qualitiesAt(tokens, at).map(({ quality, next }) => ({
        filled: { quality },
        next,
        // "has been approved" was done by somebody.
        // "The exam is next week", "attached to this email"
        cost:
          /^(next|last|spring|summer|autumn|winter)$/.test(token.plain) ||
          (token.plain === 'attached' && tokens[next]?.plain === 'to') ||
          (isDone(token.plain) && (isDoing || /شده$/.test(quality[0]!.fa)))
            ? 0.8
            : 0,
      }))
    case 'G':
      return later.clausesAt(tokens, at, { want: 'ing', subject, isHidden: true }).map(clause)
    case 'V': {
      if (isInverted)
        return later
          .clausesAt(tokens, at, {
            want: 'base',
            subject: you,
            isHidden: true,
            gap: isHidden ? asIt : subject,
          })
          .map(clause)
      const whose = slots.get('W')?.thing ?? (isPromise ? subject : (told ?? subject))
      return later.clausesAt(tokens, at, { want: 'base', subject: whose, isHidden: !slots.has('W') }).map(clause)
    }
    case 'S': {
      const isThat = token.plain === 'that'
      return later.clausesAt(tokens, isThat ? at + 1 : at, { want: 'finite' }).map(clause)
    }
    case 'Q': {
      // "Let us know if you need help" asks only those who need some.
      if (token.plain === 'if' && isInforming) return []
      // "I will tell you when I see him" tells it then.
      const [who, does] = [tokens[at + 1]?.plain ?? '', tokens[at + 2]?.plain ?? '']
      const isThen = token.plain === 'when' && /^(i|you|he|she|it|we|they)$/.test(who)
      if (isInforming && isThen && !/^(will|can|could|should|would|want|plan|am|is|are|was|were|did)$/.test(does))
        return []
      if (
        isInforming &&
        isThen &&
        /^(ready|done|back|finished|free|there|here|home)$/.test(tokens[at + 3]?.plain ?? '')
      )
        return []
      // "Tell me when the shoes are back in stock"
      const next = tokens.slice(at + 1, at + 7).map(({ plain }) => plain)
      const isComing = /\b(is|are) (ready|done|back|finished|free|available|open)\b/.test(next.join(' '))
      if (isInforming && token.plain === 'when' && isComing) return []
      return questionsAt(tokens, at, told ?? subject).map(clause)
    }
    default:
      return nounsAt(tokens, at).flatMap(({ noun, next, cost }) => {
        // "Call he" is said by nobody, nor is "her" a thing before its own one.
        if (/^(i|he|she|we|they)$/.test(token.plain) || !fits(slot, noun)) return []
        const [before, last] = [tokens[at - 2]?.plain, tokens[at - 1]?.plain]
        // "It is going to rain" goes nowhere.
        const isToCome = before === 'going' && last === 'to' && token.plain !== 'work' && verbAs(token.plain, 'base')
        if (isToCome) return []
        // "Bring scissors and glue tomorrow": nobody glues a day.
        if (slot.name === 'O' && !slot.kinds && !slot.words && noun.isKept && noun.en === 'time') return []
        // "Bring something to drink" brings nothing to a drink.
        const isSome = /^(چیزی|هیچ‌چیز)$/.test(slots.get('O')?.thing?.fa ?? '')
        if (isSome && last === 'to' && next === at + 1 && verbAs(token.plain, 'base')) return []
        // "Tell us how many guests you will bring" tells of no guests.
        if (token.plain === 'how') return []
        // "They took photos of the bridge"
        if (slot.words?.includes('photo') && noun.owner) return []
        // "We found him two days later"
        if (/^(later|ago|earlier)$/.test(tokens[next]?.plain ?? '') && isOneOf(noun, ['measure'])) return []
        // "The tap drips all night"
        if (/^(همهٔ|تمام|کل)$/.test(noun.before?.fa ?? '') && days.test(noun.en) && slot.name === 'O') return []
        // "I work on that day"
        if (last === 'on' && days.test(noun.en)) return []
        // "practice reading every day"
        if (
          noun.before?.en === 'every' &&
          /^(minute|hour|day|week|month|year|night|morning|afternoon|evening|summer|winter|spring|autumn|weekend|time)$/.test(
            noun.en,
          )
        )
          return []
        // "I gave her flowers": not her own ones.
        const isHers =
          token.plain === 'her' &&
          !slots.has('X') &&
          /^(give|gave|given|bring|brought|send|sent|buy|bought|show|showed|tell|told|make|made|teach|taught|lend|lent|offer|offered)$/.test(
            last ?? '',
          ) &&
          (noun.isPlural === true || isMass(noun.en))
        // "Clean room" asks for nothing, and "cooking" is done rather than been.
        const isTitle = isLone(noun) && next > at && !tokens[next]
        if (isTitle && isFirst) return []
        const isDeed = next === at + 1 && verbAs(token.plain, 'ing') !== undefined && isOfBeing
        // «اسم شما را در فهرست»
        const isPlaced =
          slot.name === 'O' &&
          !isOfBeing &&
          noun.isCertain &&
          noun.label &&
          /^(در|روی|کنار|نزدیک|با) /.test(noun.label.fa)
        return [
          {
            filled: { thing: noun },
            next,
            cost:
              cost +
              (isPlaced ? 0.6 : 0) +
              (isHers ? 0.8 : 0) -
              (slot.words ? 0.25 : slot.kinds ? (slot.kinds[0] === 'thing' ? 0.05 : 0.15) : 0) +
              (isDeed ? 0.8 : 0),
          },
        ]
      })
  }
}

const days = /^(day|date|morning|afternoon|evening|night|weekend|holiday)$/

/** "approved", but not "tired". */
const isDone = (word: string) =>
  verbAs(word, 'participle') !== undefined &&
  !/^(closed|tired|worried|interested|married|bored|excited|pleased|open|broken|disappointed|prepared|lost|used|born|set|fit|cut|upset)$/.test(
    word,
  )
