import { timeAt } from '../phrases/when.ts'
import { inSense, isOfKind, thingInSense } from './company.ts'
import { englishThingsAt, objectPronouns, subjectPronouns } from './english-phrases.ts'
import { restOf } from './english-rest.ts'
import { isAlone, isMass, people } from './english-things.ts'
import { told } from './english-told.ts'
import { groupAt, helperWords, phraseAt, words } from './english-verb-group.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishNounOf } from './english-words.ts'
import type { Clause, Extra, Found, Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'
import { placeText } from './persian-places.ts'
import type { Token } from './tokens.ts'

export const questionWords: Record<string, string> = {
  where: 'کجا',
  when: 'کِی',
  why: 'چرا',
  how: 'چطور',
  'what time': 'چه ساعتی',
  'how much': 'چقدر',
  what: 'چه',
}
/**
 * One part of a sentence with one verb; nothing when a word of it has no place. Where it is open, it may lack what the
 * rest of the sentence says: "I decided", "what he wants".
 */
export function readEnglishClause(
  tokens: readonly Token[],
  isQuestion: boolean,
  last?: Thing,
  isOpen = false,
): Clause | undefined {
  const extras: Extra[] = []
  let at = 0
  for (;;) {
    const opening = phraseAt(tokens, at, words.opening)
    // "Sometimes they eat with us"
    const early = opening ? undefined : phraseAt(tokens, at, words.early)
    if (early && subjectPronouns.test(tokens[early.next]?.plain ?? '')) {
      extras.push({ kind: 'adverb', isEarly: true, ...early.pair })
      at = early.next
      break
    }
    const time = opening ? undefined : timeAt(tokens, at, 'en')
    const place = opening || time ? undefined : placeAt(tokens, at)
    if (opening) extras.push({ kind: 'polite', ...opening.pair })
    else if (time) extras.push({ kind: 'time', en: '', fa: time.text })
    else if (place) extras.push(place.extra)
    else break
    at = (opening ?? time ?? place)!.next
    if (tokens[at]?.plain === ',') at += 1
  }
  const clause = isQuestion ? question(tokens, at, extras, isOpen) : statement(tokens, at, extras, last, isOpen)
  return clause && inSense(clause, 'en', last)
}

/** "After the game we went home", "In Iran, shops are open on Sundays" */
function placeAt(tokens: readonly Token[], at: number): { extra: Extra; next: number } | undefined {
  const preposition = tokens[at]?.plain ?? ''
  if (!/^(after|before|during|in|at|on|for|with|without|despite|of)$/.test(preposition)) return undefined
  const isLoose = /^(for|with|without|despite)$/.test(preposition)
  const found = englishThingsAt(tokens, at + 1).find(
    ({ next }) => tokens[next]?.plain === ',' || (!isLoose && subjectPronouns.test(tokens[next]?.plain ?? '')),
  )
  const kind = /^(after|before|during)$/.test(preposition) ? 'time' : 'place'
  // "In return, …"
  if (
    found &&
    kind === 'place' &&
    !isLoose &&
    isAlone(found.thing) &&
    !found.thing.isCertain &&
    !isOfKind(found.thing.en, 'place') &&
    !isOfKind(found.thing.en, 'season')
  )
    return undefined
  return found && { extra: { kind, en: '', fa: '', preposition, thing: found.thing }, next: found.next }
}

function question(tokens: readonly Token[], start: number, extras: Extra[], isOpen: boolean): Clause | undefined {
  let at = start
  let asked: string | undefined
  for (const count of [2, 1]) {
    const word = tokens
      .slice(at, at + count)
      .map(({ plain }) => plain)
      .join(' ')
    if (asked || !questionWords[word] || tokens[at + 1]?.plain === 'many') continue
    asked = questionWords[word]
    at += count
  }
  const [first, second] = tokens.slice(at, at + 2)
  // "Is there a lift?", "Which bus goes to the airport?"
  const there = second?.plain === 'there' ? statement([second, first!, ...tokens.slice(at + 2)], 0, extras) : undefined
  const isWho = first?.plain === 'who' && /^(is|are|was|were)$/.test(second?.plain ?? '')
  const which =
    /^(which|who)$/.test(first?.plain ?? '') || (first?.plain === 'how' && second?.plain === 'many')
      ? statement(tokens, at, extras)
      : undefined
  if (there) return { ...there, isQuestion: true }
  if (which && !isWho) return which
  // "Who should I call?"
  const isWhom =
    /^whom?$/.test(first?.plain ?? '') && /^(do|does|did|should|can|could|will|must)$/.test(second?.plain ?? '')
  if (isWhom) {
    const who = { ...first!, plain: 'who' }
    const clause = question([...tokens.slice(at + 1), who], 0, extras, isOpen)
    return clause && { ...clause, question: { fa: '', en: '' } }
  }
  // "Who is that man?"
  if (isWho) {
    asked = 'چه کسی'
    at += 1
  }
  const helper = tokens[at]?.plain ?? ''
  if (!helperWords.test(helper)) return undefined
  at += 1
  const isDenied = tokens[at]?.plain === 'not'
  if (isDenied) at += 1
  for (const { thing: subject, next } of subjectsAt(tokens, at)) {
    if (/^(me|him|her|us|them)$/.test(tokens[at]!.plain)) return undefined
    const isPolite = tokens[next]?.plain === 'please'
    const politely: Extra[] = isPolite ? [{ kind: 'polite', fa: 'لطفاً', en: '' }] : []
    const clause = told(
      tokens,
      groupAt(tokens, isPolite ? next + 1 : next, [helper]),
      subject,
      [...extras, ...politely],
      false,
      isOpen || asked !== undefined,
    )
    // "Can I have the bill?" asks for it.
    const isWanted = clause?.mode === 'can' && clause.verb.en === 'have' && /^(i|we)$/.test(tokens[at]!.plain)
    if (clause && isWanted && clause.object)
      return {
        ...clause,
        verb: { fa: 'دادن', en: 'give' },
        subject: undefined,
        person: 4,
        receiver: subject,
        isQuestion: true,
      }
    // "What should I put on it?" asks for what is put there.
    if (clause?.object && asked === 'چه' && clause.verb.en === 'put on') return undefined
    // "What is the price, my friend?"
    if (clause?.said && asked && !isWho) continue
    // "Where do I put it?" asks what to do.
    const isWhatToDo =
      /^(کجا|چطور)$/.test(asked ?? '') &&
      /^(i|we)$/.test(tokens[at]!.plain) &&
      clause?.tense === 'present' &&
      !clause.mode
    if (clause)
      return {
        ...clause,
        // "When are you coming back?"
        isOngoing: clause.isOngoing && asked !== 'کِی' && !/^(come|go|leave)$/.test(clause.verb.en),
        tense: isWhatToDo && !/^(be|seem|look|live|have)$/.test(clause.verb.en) ? 'wish' : clause.tense,
        isNegative: clause.isNegative || isDenied,
        isQuestion: true,
        question: asked ? { fa: asked, en: '' } : undefined,
      }
  }
  return undefined
}

function statement(
  tokens: readonly Token[],
  at: number,
  extras: Extra[],
  last?: Thing,
  isOpen = false,
): Clause | undefined {
  const there = /^there$/.test(tokens[at]?.plain ?? '') && /^(is|are|was|were)$/.test(tokens[at + 1]?.plain ?? '')
  if (there) return existing(tokens, at + 1, extras)
  for (const { thing: subject, next } of subjectsAt(tokens, at)) {
    const word = tokens[at]!.plain
    if (objectPronouns.test(word) && !subjectPronouns.test(word)) continue
    // "Turn left" is no turn that left.
    if (next === at + 1 && englishFormOf(word)?.form === 'base' && isAlone(subject) && !isMass(word)) continue
    const clause = told(tokens, groupAt(tokens, next), subject, extras, false, isOpen)
    if (clause) return clause
  }
  // "Offer ends on Sunday" offers nothing.
  const isTitle =
    englishNounOf(tokens[at]?.plain ?? '') && /^(ends|starts|begins|closes|opens)$/.test(tokens[at + 1]?.plain ?? '')
  if (isTitle) return undefined
  const group = groupAt(tokens, at)
  // "He sat down and read a letter"
  // "…, but please keep it clean" asks for it.
  const isAsked = extras.some(({ fa }) => fa === 'لطفاً')
  const shared = last && !isAsked && told(tokens, group, last, extras, true, isOpen)
  if (shared) return shared
  // "close to the station" is near it.
  const isNear = tokens[at]?.plain === 'close' && tokens[at + 1]?.plain === 'to'
  const isRequest = /^(do)?$/.test(group.helpers.join(' ')) && group.verb?.form === 'base' && !isNear
  // "Please be at the gate on time"
  const isToBe = /^(do )?be$/.test(group.helpers.join(' ')) && !isOpen
  const state = isToBe
    ? told(
        tokens,
        { ...group, helpers: ['be'], verb: undefined, next: group.next - group.verbWords },
        undefined,
        extras,
      )
    : undefined
  if (state) return { ...state, isRequest: true, person: 4 }
  if (
    isRequest &&
    !/^(thank|have|be|like|love|see|want|need|know|hope|think|own|cost|seem|belong to|feel|understand|miss|live|exist|mean|hear|prefer|become|happen|agree|work|trust|hate|wonder|believe|remember|find)$/.test(
      group.verb!.verb,
    ) &&
    // "Open from Monday to Friday" asks for nothing.
    !(
      /^(open|close)$/.test(group.verb!.verb) &&
      /^(from|on|at|until|every|daily|all|now|24|$)/.test(tokens[group.next]?.plain ?? '')
    )
  ) {
    const clause = told(tokens, group, undefined, extras, false, isOpen)
    if (clause) return { ...clause, isRequest: true, person: 4 }
  }
  return undefined
}

/** Also "the shop next to the bank". */
function subjectsAt(tokens: readonly Token[], at: number): Found[] {
  return englishThingsAt(tokens, at).flatMap((found) => {
    // "The food here"
    if (tokens[found.next]?.plain === 'here' && found.thing.person === undefined && !found.thing.owner) {
      const here: Thing = { fa: 'اینجا', en: 'here', isKept: true, qualities: [] }
      return [{ thing: { ...found.thing, owner: here }, next: found.next + 1 }, found]
    }
    // "My wife and I"
    if (tokens[found.next]?.plain === 'and' && tokens[found.next + 1]?.plain === 'i') {
      const we: Thing = { fa: `من و ${persianThing(found.thing)}`, en: '', person: 3, qualities: [] }
      return [{ thing: we, next: found.next + 2 }]
    }
    const two = tokens.slice(found.next, found.next + 2).map(({ plain }) => plain)
    const preposition = [two.join(' '), two[0] ?? ''].find((words) =>
      /^(next to|near|behind|in|from|between|on|at|under|above|inside|outside|for|about|without|to)$/.test(words),
    )
    if (!preposition || found.thing.person !== undefined || found.thing.label) return [found]
    const places = englishThingsAt(tokens, found.next + preposition.split(' ').length)
    return [
      found,
      ...places.map(({ thing, next }) => {
        // "The weather in Tabriz"
        const isInside =
          (isOfKind(thing.en, 'place') || (preposition === 'in' && isOfKind(thing.en, 'container'))) &&
          !people.test(found.thing.en)
        // "A taxi from the airport to the hotel"
        const to =
          preposition === 'from' && tokens[next]?.plain === 'to'
            ? englishThingsAt(tokens, next + 1).findLast(({ thing }) => thing.isKept || isOfKind(thing.en, 'place'))
            : undefined
        if (to) {
          const way = { en: '', fa: `از ${persianThing(thing)} به ${persianThing(to.thing)}` }
          return { thing: { ...found.thing, label: way }, next: to.next }
        }
        const isThere =
          /^(on|at)$/.test(preposition) &&
          !thing.owner &&
          (isOfKind(thing.en, 'vehicle') || isOfKind(thing.en, 'place'))
        if ((isThere || (/^(in|from)$/.test(preposition) && (thing.isKept || isInside))) && !found.thing.owner)
          return { thing: { ...found.thing, owner: thing }, next }
        const where = thingInSense(thing, 'en')
        // "families in need"
        const isPlace =
          thing.isKept ||
          thing.person !== undefined ||
          !isAlone(thing) ||
          thing.isCertain ||
          /^(for|about|without)$/.test(preposition) ||
          isOfKind(thing.en, 'place')
        if (!where || !isPlace) return found
        const fa = placeText({ kind: 'place', en: '', fa: '', preposition, thing: where }, 2)
        return { thing: { ...found.thing, label: { en: '', fa } }, next }
      }),
    ]
  })
}

/** "There is a problem": «مشکلی وجود دارد». */
function existing(tokens: readonly Token[], at: number, extras: Extra[]): Clause | undefined {
  const isNegative = tokens[at + 1]?.plain === 'not'
  for (const { thing, next } of englishThingsAt(tokens, at + (isNegative ? 2 : 1))) {
    // "There are no tickets left"
    const isLeft = /^(left|available)$/.test(tokens[next]?.plain ?? '')
    const rest = restOf(tokens, isLeft ? next + 1 : next, 'exist')
    if (!rest || rest.things.length > 0 || rest.quality) continue
    // "There is soup in the pot and bread on the table"
    const places = rest.extras.filter(({ kind }) => kind === 'place')
    if (places.length > 1 && places.some((place) => place.thing?.also)) continue
    // "There is a problem with the shower": it has one.
    const faulty =
      thing.en === 'problem' ? rest.extras.find(({ preposition }) => preposition === 'with')?.thing : undefined
    const [, place, more] = rest.extras
    const where = place?.preposition === 'in' && !faulty?.owner ? place.thing : undefined
    if (faulty && (more || (place && !where))) continue
    if (faulty && !isNegative)
      return {
        verb: { fa: 'داشتن', en: 'have' },
        tense: 'present',
        person: 2,
        isNegative: false,
        subject: where ? { ...faulty, owner: where } : faulty,
        object: thing,
        extras,
      }
    const tense = /^was|were$/.test(tokens[at]!.plain) ? 'past' : 'present'
    const isSome = thing.before?.en === 'some' && !thing.isPlural
    const isNone = thing.before?.fa === 'هیچ'
    return {
      verb: { fa: 'وجود داشتن', en: 'exist' },
      tense,
      person: 2,
      isNegative: isNegative || isNone,
      subject: {
        ...thing,
        isPlural: false,
        ...(isNone && { before: undefined, isAny: true }),
        ...(isSome && { before: undefined }),
      },
      extras: [...extras, ...rest.extras].filter(({ en }) => en !== 'already'),
    }
  }
  return undefined
}
