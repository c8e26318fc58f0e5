import { allKinds } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import {
  behindPrepositions,
  byDegree,
  deedsOfThings,
  neverDoing,
  objectsOfVerbs,
  ofMistakes,
  qualitiesOfThings,
  subjectsOfVerbs,
} from '../words/what-verbs-take.ts'
import { isOneOf } from './frames.ts'
import { type Clause, soFar } from './parts.ts'

/** What goes with each word; of a word that stands in two rows either will do. */
function read(table: string): ReadonlyMap<string, string[]> {
  const known = new Map<string, string[]>()
  for (const line of table.trim().split('\n')) {
    const [words = '', what = ''] = line.split(' > ')
    for (const word of words.split(', ')) known.set(word, [...(known.get(word) ?? []), ...what.split(' ')])
  }
  return known
}

const objects = read(objectsOfVerbs)
const subjects = read(subjectsOfVerbs)
const qualities = read(qualitiesOfThings)
const places = read(behindPrepositions)

function goesWith(what: readonly string[] | undefined, thing: Thing | undefined): boolean {
  if (!what || !thing || thing.isGone || thing.person === 2) return true
  const word = thing.en.split(' ').at(-1)!
  if (what.includes(`!${word}`)) return false
  return (
    what.includes(word) ||
    isOneOf(thing, what) ||
    (!what.includes('only') && thing.person === undefined && !isOneOf(thing, ['person', ...allKinds]))
  )
}

const isDescribedSo = (thing: Thing): boolean =>
  thing.qualities.every(({ en }) => goesWith(qualities.get(en), thing)) &&
  // «ترمینال دو» is no terminal of two.
  !/^(\d+|one|two|three|four|five|six|seven|eight|nine|ten)$/.test(thing.owner?.en ?? '') &&
  (!thing.owner || isDescribedSo(thing.owner)) &&
  (!thing.also || isDescribedSo(thing.also.thing))

/** The verb of a frame with all that stands before one of its slots: "look after". */
const wordsBefore = (slot: string, text: string) =>
  text
    .slice(0, text.indexOf(`{${slot}`))
    .replace(/\{[^}]*\}|[[\]]/g, '')
    .replace(/ +/g, ' ')
    .trim()

/** Whether English says the verb of a clause of such a subject, and with all that stands beside it. */
export function isSaidSo(clause: Clause): boolean {
  const { frame, subject, filled, verb, others } = clause
  const { text } = frame
  const things = [subject, ...[...filled.values(), ...others].map(({ thing }) => thing)]
  const said = filled.get('p')
  const quality =
    said?.as === 'quality'
      ? said.en.replace(/^(very|too|so|a little|really|completely) /, '')
      : /^be (\w+)$/.exec(text)?.[1]
  return (
    things.every((thing) => !thing || isDescribedSo(thing)) &&
    goesWith(qualities.get(quality ?? ''), subject) &&
    others.every(({ as, en, thing }) => as !== 'with' || goesWith(places.get(en), thing)) &&
    [...filled].every(([slot, { thing }]) => slot === 'p' || goesWith(objects.get(wordsBefore(slot, text)), thing)) &&
    (verb.isPassive
      ? goesWith(objects.get(wordsBefore('o', text)), subject)
      : text.includes('{o}') || goesWith(subjects.get(text), subject)) &&
    isDoneBySubject(clause) &&
    !isMisread(clause)
  )
}

/** No hand cuts anything, and who does something to what is left out is somebody. */
function isDoneBySubject({ frame, subject, filled, verb }: Clause): boolean {
  if (!subject || subject.isGone || verb.isPassive || !frame.text.includes('{o}')) return true
  if (filled.get('o')?.isImplied && subject.person === undefined)
    return isOneOf(subject, ['person', 'business', 'animal', 'vehicle', 'device'])
  return (
    deedsOfThings.test(frame.text) ||
    !isOneOf(subject, neverDoing) ||
    isOneOf(subject, ['person', 'device', 'web', 'business'])
  )
}

/** Signs of words that were put together otherwise than they were meant. */
function isMisread({ frame, subject, filled, verb, others, before }: Clause): boolean {
  const { text } = frame
  const said = filled.get('p')
  const object = filled.get('o')?.thing?.en
  const hows = others.filter(({ as }) => as === 'how').map(({ en }) => en)
  // "It hurts a lot", but "very late" and "would love to"
  const isMuch = before.length === 0 && hows.includes('a lot') && hows.every((how) => /^(a lot|also)$/.test(how))
  // «دخترم سه ساله است» is her age.
  const isAge =
    verb.isBeing &&
    !subject &&
    verb.form.person === 2 &&
    said?.thing !== undefined &&
    isOneOf(said.thing, ['person']) &&
    others.some(({ en }) => en.endsWith(soFar))
  const to = filled.get('به')?.thing
  // «آدم خوبی است»: who is?
  const isNobody =
    /^(person|man|woman)$/.test(subject?.en ?? '') &&
    !subject!.before &&
    !subject!.owner &&
    !subject!.place &&
    !subject!.also &&
    said?.as === 'quality'
  const isPastNow =
    verb.time === 'present' &&
    others.some(({ as, en }) => as === 'when' && /^(yesterday|last (night|week|month|year))$/.test(en))
  return (
    isAge ||
    isNobody ||
    isPastNow ||
    // «یک ماه گذشته» is how long it has been.
    (text === 'pass' && !subject && others.some(({ en }) => en.startsWith('for '))) ||
    // «دو ساعت است در ترافیکم»: I am in it.
    others.some(({ en, thing }) => en === 'in' && thing?.en === 'traffic' && thing.owner !== undefined) ||
    (isMuch && !byDegree.test(text)) ||
    // «به جاش می‌آیم» is instead of somebody.
    (to?.en === 'place' && to.owner?.person === 2) ||
    // «اشتباهی آوردید»: by mistake.
    (/^(error|mistake)$/.test(object ?? '') && !ofMistakes.test(text)) ||
    // «یخ زده و باز نمی‌شود» tells two things.
    (/^(become|get)/.test(text) && / and (open|closed|on|off)$/.test(said?.en ?? '')) ||
    (others.some(({ en }) => en === 'from inside') && object !== undefined && !/(photo|picture|video)$/.test(object))
  )
}
