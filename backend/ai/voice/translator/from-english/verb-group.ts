import { phraseAt, words } from '../grammar/english-verb-group.ts'
import { englishAdjectiveOf } from '../grammar/english-words.ts'
import type { Token } from '../grammar/tokens.ts'
import { verbAs } from './frames.ts'

/** "before" is the time before another past one: "had left". */
type Time = 'present' | 'past' | 'perfect' | 'before' | 'future' | 'would'

type Mode = 'can' | 'must' | 'may' | 'needless' | 'want'

/** A verb with its helpers: "has not been sent yet", "would like to know". */
export interface Group {
  verb: string
  time: Time
  mode?: Mode
  isOngoing: boolean
  isPassive: boolean
  isNegative: boolean
  /** "always", "already": in Persian. */
  early: string[]
  /** "works" has somebody else, "work" hasn't. */
  isThird?: boolean
  /** "put" may be said of now or of then. */
  doubt?: number
  /** "should have called": it hasn't come to that. */
  isMissed?: boolean
  next: number
}

type Want = 'finite' | 'base' | 'participle' | 'after be'

const start: Omit<Group, 'verb' | 'next'> = {
  time: 'present',
  isOngoing: false,
  isPassive: false,
  isNegative: false,
  early: [],
}

const modes: Record<string, [Mode, Group['time']]> = {
  can: ['can', 'present'],
  could: ['can', 'would'],
  may: ['may', 'present'],
  might: ['may', 'present'],
  must: ['must', 'present'],
  should: ['must', 'present'],
}

const single = /^(put|cut|hit|quit|shut|set|split|upset|read)$/
const usual = /^(always|usually|often|sometimes|never|every|each|if|when|whenever|before|after|until|normally|let)$/

/** All readings of the verb group that begins here. `first` is the helper before the subject of a question. */
export function groupsAt(tokens: readonly Token[], from: number, want: Want = 'finite', first?: Token): Group[] {
  const found: Group[] = []
  const at = (place: number) => (first && place === from - 1 ? first : tokens[place])?.plain ?? ''

  const read = (place: number, wanted: Want, state: typeof start): void => {
    const word = at(place)
    const go = (next: number, then: Want, changed: Partial<typeof start> = {}) =>
      read(next, then, { ...state, ...changed })
    const end = (verb: string, changed: Partial<typeof start> = {}) =>
      found.push({ ...state, ...changed, verb, next: place + 1 })
    if (wanted === 'after be' && !state.isPassive) found.push({ ...state, verb: 'be', next: place })
    if (!word) return
    // "clean but not ironed"
    if (word === 'not' && wanted === 'finite' && place === from && !first) return
    if (word === 'not') {
      go(place + 1, wanted, { isNegative: true })
      return
    }
    if (word === 'please' && place >= from) {
      go(place + 1, wanted, { early: [...state.early, 'لطفاً'] })
      return
    }
    const denial = place >= from ? phraseAt(tokens, place, words.denial) : undefined
    if (denial) go(denial.next, wanted, { isNegative: true, early: [...state.early, denial.pair.fa] })
    const early = place >= from && !denial ? phraseAt(tokens, place, words.early) : undefined
    // "We would still come again"
    const said =
      early?.pair.fa === 'هنوز' && state.time === 'would' && at(early.next) !== 'be' ? 'باز هم' : early?.pair.fa
    if (early) go(early.next, wanted, { early: [...state.early, said!] })
    const how = word.endsWith('ly') && place >= from && !early ? words.adverb.get(word) : undefined
    if (how) go(place + 1, wanted, { early: [...state.early, how.fa] })

    const isFirst = wanted === 'finite'
    const then = at(place + 1)
    if (isFirst) {
      if (/^(will|shall)$/.test(word)) go(place + 1, 'base', { time: 'future' })
      if (word === 'would') go(place + 1, 'base', { time: 'would' })
      const mode = modes[word]
      if (mode) go(place + 1, 'base', { mode: mode[0], time: mode[1] })
      if (word === 'had' && then === 'better') go(place + 2, 'base', { mode: 'must' })
      if (/^(do|does|did)$/.test(word)) go(place + 1, 'base', { time: word === 'did' ? 'past' : 'present' })
      if (/^(has|have)$/.test(word)) go(place + 1, 'participle', { time: 'perfect' })
      if (word === 'had') go(place + 1, 'participle', { time: 'before' })
    }
    const isBe = {
      finite: /^(am|is|are|was|were)$/,
      base: /^be$/,
      participle: /^been$/,
      'after be': /^being$/,
    }[wanted].test(word)
    if (isBe) {
      const time = /^(was|were)$/.test(word) ? 'past' : state.time
      const being = wanted === 'after be' ? { time, isOngoing: true } : { time }
      if (then === 'going' && at(place + 2) === 'to')
        go(place + 3, 'base', time === 'past' ? { time, mode: 'want' } : { time: 'future' })
      if (then === 'not' && at(place + 2) === 'going' && at(place + 3) === 'to')
        go(place + 4, 'base', { time: 'future', isNegative: true })
      const skipped = then === 'not' ? 2 : 1
      // "may not be able to" leaves it open.
      if (state.mode !== 'may' && at(place + skipped) === 'able' && at(place + skipped + 1) === 'to')
        go(place + skipped + 2, 'base', { mode: 'can', time, isNegative: state.isNegative || skipped === 2 })
      go(place + 1, 'after be', being)
    }
    // "should have called", "would have helped"
    const isMissed = /^(should|would|could)$/.test(at(place - (state.isNegative ? 2 : 1)))
    if (wanted === 'base' && word === 'have' && isMissed) go(place + 1, 'participle', { isMissed: true })
    // "has to", "need to", "do not have to"
    const isPast = word === 'had' || word === 'needed'
    if (then === 'to' && /^(have|has|had|need|needs|needed)$/.test(word) && wanted !== 'after be' && !state.mode)
      go(place + 2, 'base', {
        mode: state.isNegative ? 'needless' : 'must',
        isNegative: false,
        time: isPast || state.time === 'past' ? 'past' : state.time,
      })
    // "I used to live in Shiraz"
    if (isFirst && word === 'used' && then === 'to')
      go(place + 2, 'base', {
        time: 'past',
        isOngoing: true,
        early: tokens.some(({ plain }) => plain === 'when') ? state.early : [...state.early, 'قبلاً'],
      })
    // "would like to know", "would like a coffee"
    if (word === 'like' && state.time === 'would') return void end('want', { time: 'present' })
    if (wanted === 'after be') {
      const ongoing = verbAs(word, 'ing')
      if (ongoing) end(ongoing, { isOngoing: true })
      const done = verbAs(word, 'participle')
      // "The potatoes are not cooked yet" tells what they are like.
      const isLike =
        state.time === 'present' && !state.isOngoing && !state.mode && englishAdjectiveOf(word) !== undefined
      if (done) end(done, { isPassive: true, doubt: isLike ? 0.15 : 0 })
    } else if (wanted === 'participle') {
      const done = verbAs(word, 'participle')
      if (done) end(done)
    } else if (wanted === 'base') {
      const base = verbAs(word, 'base')
      if (base) end(base)
    } else {
      const past = verbAs(word, 'past')
      const plain = verbAs(word, 'base')
      // "I cut my finger" has happened, "I cut my hair every month" does.
      const isPast = ({ plain }: Token) =>
        /^(was|were|did|had)$/.test(plain) || (verbAs(plain, 'past') && !verbAs(plain, 'base'))
      // "I put a bucket there, but it is full every evening"
      const stop = tokens.findIndex(({ plain }, place) => place > from && /^(,|but)$/.test(plain))
      const own = stop < 0 ? tokens : tokens.slice(0, stop)
      const isUsual = own.some(({ plain }) => usual.test(plain)) && !tokens.some(isPast)
      const isOneself = word === 'hurt' && /^(my|your|our|the)(self|selves)?$/.test(then)
      const isDone = (single.test(word) || isOneself) && !isUsual
      if (past) end(past, { time: 'past', doubt: plain && !isDone ? 0.1 : 0 })
      if (plain) end(plain, { isThird: false, doubt: isDone ? 0.3 : 0 })
      const third = verbAs(word, 's')
      if (third) end(third, { isThird: true })
    }
  }
  read(first ? from - 1 : from, want, start)
  return found
}
