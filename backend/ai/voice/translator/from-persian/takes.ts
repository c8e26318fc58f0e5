import { allKinds } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import {
  behindPrepositions,
  byDegree,
  deedsOfThings,
  doneByThings,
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
  if (thing.person !== undefined) return what.includes('person')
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
  if (!subject || subject.isGone || subject.person !== undefined || verb.isPassive) return true
  if (
    !doneByThings.test(frame.text) &&
    !subject.isKept &&
    subject.en !== 'police' &&
    !isOneOf(subject, ['person', 'animal', 'business'])
  )
    return false
  if (!frame.text.includes('{o}')) return true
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
  const things = [subject, ...[...filled.values(), ...others].map(({ thing }) => thing)]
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
  // «چقدر هوا گرم است!»
  const isHowMuch = subject?.before?.en === 'how much' && said?.as === 'quality'
  const isPastNow =
    verb.time === 'present' &&
    others.some(({ as, en }) => as === 'when' && /^(yesterday|last (night|week|month|year))$/.test(en))
  return (
    isAge ||
    isHowMuch ||
    (text === 'be {p}' && !said && !subject && others.some(({ as, en }) => as === 'ask' && en === 'how long')) ||
    // «پنجشنبه همه هستند»: they are there.
    (text === 'be {p}' &&
      !said &&
      subject !== undefined &&
      isOneOf(subject, ['person']) &&
      others.length > 0 &&
      others.every(({ as }) => as === 'when')) ||
    // «کتاب سالم رسید»: it arrived so.
    (text === 'arrive' && subject?.qualities.some(({ en }) => /^(undamaged|healthy|intact)$/.test(en)) === true) ||
    (verb.form.infinitive === 'کشیدن' && others.some(({ en }) => en.startsWith('until'))) ||
    // «امروز نوبت توست» is whose turn it is, and not when.
    (subject?.en === 'turn' && verb.isBeing && !said && others.every(({ as }) => as === 'when')) ||
    // «ماشین کیه؟» is whose.
    (said?.thing?.en === 'who' &&
      subject !== undefined &&
      isOneOf(subject, [
        'vehicle',
        'device',
        'container',
        'clothes',
        'furniture',
        'document',
        'food',
        'animal',
        'place',
      ])) ||
    (/^(some)?one$/.test(subject?.en ?? '') && verb.isBeing && /^more |er$/.test(said?.en ?? '')) ||
    (/^(get|become)\b/.test(text) && others.some(({ as, en }) => as === 'ask' && en === 'how much')) ||
    // «دو دقیقه دیگه می‌رسه» is when.
    (subject?.count !== undefined &&
      /^(second|minute|hour|day|week|month|year)$/.test(subject.en) &&
      !/^(be|pass|last|take|go by)\b/.test(text)) ||
    (subject?.en === 'hour' && verb.isBeing) ||
    (/discount$/.test(text) && others.some(({ en }) => en === 'how much')) ||
    // «کی غذا می‌پزد؟» asks who.
    (!subject &&
      verb.form.person === 2 &&
      before.length === 0 &&
      others.some(({ as, en }) => as === 'ask' && en === 'when') &&
      /^(cook|wash|clean|drive|play|sing|write|sew|do|iron|sweep|pay|speak|knock|make|take|knit|read|teach)\b/.test(
        text,
      )) ||
    others.some(({ en, thing }) => en === 'to' && /^(how many|several)$/.test(thing?.before?.en ?? '')) ||
    // «زمستان نزدیک است»: it is what is near.
    (/^be (near|close)$/.test(said ? `be ${said.en}` : text) && !subject && others.every(({ as }) => as === 'when')) ||
    // «بده» gives, and hardly any eggs are bad.
    ((said?.en === 'bad' || text === 'be bad') && (subject?.isOne === true || subject?.count !== undefined)) ||
    // «چی دوست داری؟» asks what one likes.
    (object === 'friend' && filled.get('o')!.thing!.before?.en === 'what') ||
    // «دو تا خیابان بالاتر» is where.
    (/^(street|alley|floor)$/.test((said?.thing ?? subject)?.en ?? '') &&
      /^(higher|lower)$/.test(said?.thing?.qualities[0]?.en ?? said?.en ?? '')) ||
    // Nobody goes to two places at once.
    (/^go to/.test(text) && others.some(({ en }) => en === 'to')) ||
    // «شبیه مادرشه» is like her.
    (said?.en === 'similar' && !subject?.isPlural) ||
    // More than what?
    (/^(more|higher|lower|less)\b/.test(said?.en ?? '') && others.some(({ en }) => en.startsWith('since'))) ||
    (text === 'take long' && /^(minute|hour|day|week|month|year)$/.test(subject?.en ?? '')) ||
    // «کی نوبت ما می‌شود؟»
    (text === 'become {p}' && said?.thing?.en === 'turn') ||
    // «باید دکتر برود» is going to one.
    (text === 'go' && /^(doctor|dentist)$/.test(subject?.en ?? '') && !subject!.isCertain && others.length === 0) ||
    (text === 'take long' && others.some(({ en }) => /^(until|by) /.test(en))) ||
    others.some(({ en, thing }) => en === 'to' && /^(minute|hour|day|week|month|year)$/.test(thing?.en ?? '')) ||
    isNobody ||
    isPastNow ||
    // «یک ماه گذشته» is how long it has been.
    (text === 'pass' && !subject && others.some(({ en }) => en.startsWith('for '))) ||
    // «دو ساعت است در ترافیکم»: I am in it.
    others.some(({ en, thing }) => en === 'in' && thing?.en === 'traffic' && thing.owner !== undefined) ||
    (isMuch && !byDegree.test(text)) ||
    (text.startsWith('give') && hows.includes('a little')) ||
    // "more than this", and not more from this
    (others.some(({ en }) => en === 'from') &&
      (hows.includes('more') || things.some((thing) => /^(more|less|fewer)$/.test(thing?.before?.en ?? '')))) ||
    // «دیگه بزرگ شدی» is how it is now.
    (verb.time === 'past' && others.some(({ en, isFirst }) => en === 'now' && isFirst)) ||
    // «آمپولت را می‌زند» gives it to you.
    (text.startsWith('get') &&
      /^(injection|vaccine|shot)$/.test(object ?? '') &&
      (filled.get('o')!.thing!.owner?.person ?? verb.form.person) !== verb.form.person) ||
    // «آخرین روز امتحان‌هامه» is that day.
    (verb.isBeing &&
      said?.as === 'quality' &&
      /^(last|first|next|second|third|.+th)$/.test(said.en) &&
      !isOneOf(subject ?? { fa: '', en: 'person', qualities: [] }, ['person'])) ||
    // «کی به دنیا آمد؟» asks when.
    (text === 'be born' && subject?.en === 'who') ||
    // «به جاش می‌آیم» is instead of somebody.
    (to?.en === 'place' && to.owner?.person === 2) ||
    // «اشتباهی آوردید»: by mistake.
    (/^(error|mistake)$/.test(object ?? '') && !ofMistakes.test(text)) ||
    // «یخ زده و باز نمی‌شود» tells two things.
    (/^(become|get)/.test(text) && /^valid$| and (open|closed|on|off)$/.test(said?.en ?? '')) ||
    (others.some(({ en }) => en === 'from inside') && object !== undefined && !/(photo|picture|video)$/.test(object))
  )
}
