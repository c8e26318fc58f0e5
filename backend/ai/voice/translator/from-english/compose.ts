import { isOneOf } from './frames.ts'
import type { Clause, Noun } from './parts.ts'
import { asIt, type Telling } from './parts.ts'
import { lasting } from './plans.ts'
import { say } from './say.ts'
import type { Segment } from './segments.ts'

/** What comes to be behind "when" has come to be then. */
const isAhead = ({ clause, isForUs }: Segment) =>
  clause.isRequest ||
  isForUs ||
  clause.group.time === 'future' ||
  // "I want to be a pilot when I grow up"
  (clause.group.verb === 'want' && clause.group.time === 'present') ||
  // "I can't sleep when it is too hot" tells how it always is.
  (/^(can|may)$/.test(clause.group.mode ?? '') && !clause.group.isNegative)

/** "Hold my hand when we cross the street": while we do, and not once we have done so. */
const goesOn = ({ clause: { group, subject, frame }, link }: Segment) =>
  link?.fa === 'وقتی' &&
  (/^(cross|drive|cook|walk|travel|use|work|study|sleep|swim|speak|talk|play|listen|watch|ride|clean|shop|dance|smoke|sing|fly|rain|snow|cough|sneeze)$/.test(
    group.verb,
  ) ||
    // "Lock the door when you leave": «وقتی می‌روید»
    (/^[034]$/.test(`${subject?.person}`) &&
      /^(leave|go|come|check|pay|order|call|visit|book|buy|write)$/.test(group.verb) &&
      !frame.pattern.some((word) => /^(home|back)$/.test(`${word}`))))

function textOf(
  segment: Segment,
  before: Segment | undefined,
  main: Segment | undefined,
  isUnreal: boolean,
): string | undefined {
  const { clause, link, isForUs, isAsked, opening, denied } = segment
  if (denied) return denied
  const { group, frame } = clause
  // "The doctor says I have the flu and must stay in bed": who must?
  const inner = before?.clause.slots.get('S')?.clause?.subject
  if (clause.isSubjectHidden && inner && inner.person !== before?.clause.subject?.person) return undefined
  const isPresent = group.time === 'present' && !group.mode
  // "while it was parked" tells how it was, and «پارک می‌شد» what was done.
  if (link?.isDuring && group.isPassive) return undefined
  const isWish =
    isForUs ||
    segment.isWished === true ||
    // «شاید خواب باشد»
    (opening === 'شاید' && /^(present|future)$/.test(group.time) && /^(can)?$/.test(group.mode ?? '') && !isAsked) ||
    (link?.isWish === true && !(link.fa === 'تا' && group.time === 'past')) ||
    // "if you could help me"
    (link?.isIf === true && group.mode === 'can' && group.time === 'would' && clause.subject?.person === 4) ||
    (link?.isIf === true &&
      isPresent &&
      !group.isOngoing &&
      !/^(know|want|have|like|need|think|own)$/.test(frame.known ?? '') &&
      (!frame.isLasting || /بودن$/.test(frame.infinitive ?? '')))
  const telling: Telling = {
    isWish,
    isQuestion: isAsked,
    isArrived: link?.isArrived === true && main !== undefined && isAhead(main) && !goesOn(segment),
    isIf: link?.isIf === true,
    isDuring: link?.isDuring === true,
    isUnreal,
    isUntil: link?.fa === 'تا',
    isDream: opening === 'کاش',
    before: before?.clause.subject,
  }
  const shared = before?.clause.group.mode && clause.group.mode === before.clause.group.mode && clause.isSubjectHidden
  // "She drives to work, but I take the bus"
  const others = before?.clause.subject
  // "I'll bring the salad and you bring the drinks"
  const isContrast =
    (link?.fa === 'ولی' || (link?.fa === 'و' && before?.clause.group.verb === clause.group.verb)) &&
    others?.person !== clause.subject?.person &&
    /^[034]$/.test(`${clause.subject?.person}`) &&
    others !== undefined &&
    !clause.isSubjectHidden &&
    isOneOf(others, ['person']) &&
    !clause.group.mode &&
    !clause.group.isNegative
  if (isContrast) telling.isNamed = true
  const text = say(
    shared ? { ...clause, group: { ...group, mode: undefined } } : clause,
    shared ? { ...telling, isWish: true } : telling,
  )
  if (!text) return undefined
  const said = isForUs && !before?.isForUs ? `بیایید ${text}` : text
  return opening
    ? `${opening}${/^(لطفاً|شاید|کاش|حتی|فقط|اول|بعد|بعد از آن|قبل از آن)$|که$/.test(opening) ? '' : '،'} ${said}`
    : said
}

const women =
  /(mother|mum|mom|sister|wife|aunt|grandma|daughter|girl|woman|lady|queen|girlfriend|waitress|bride|princess)$/
const men = /(father|dad|brother|husband|uncle|grandpa|son|boy|man|king|boyfriend|waiter|groom|prince)$/

/** "You can cancel your order before it ships": what stands first in Persian names the order. */
function inOrder(segment: Segment, before: Segment | undefined, next: Segment | undefined): Segment {
  const { clause } = segment
  const isIt = (one: Segment) =>
    one.link?.isFirst === true && one.clause.subject?.fa === 'it' && !one.clause.frame.isImpersonal
  const objectOf = (one: Segment, isMany = false) => {
    const { subject, slots } = one.clause
    // "We would like to see the room before we book it"
    const object = (slots.get('O') ?? slots.get('W') ?? slots.get('V')?.clause?.slots.get('O'))?.thing
    // "Check the date on the milk before you buy it"
    if (object?.label || one.clause.adjuncts.some(({ thing }) => thing && !isOneOf(thing, ['person']))) return undefined
    // "The app asks for my location when I open it"
    if (subject && !isOneOf(subject, ['person'])) return undefined
    return object &&
      object.person === undefined &&
      (object.isPlural === true || /[^s]s$/.test(object.en)) === isMany &&
      object.isCertain &&
      !isOneOf(object, ['person'])
      ? object
      : undefined
  }
  // "Do not eat or drink before the test" is about both.
  const isBoth = (one: Segment, other: Segment | undefined) =>
    other?.link?.fa === 'یا' && one.clause.isRequest && one.clause.group.isNegative
  if (next && isBoth(segment, next))
    return { ...segment, clause: { ...clause, adjuncts: [...clause.adjuncts, ...next.clause.adjuncts] } }
  if (before && isBoth(before, segment))
    return { ...segment, link: { fa: 'و', isSharing: true }, clause: { ...clause, adjuncts: [] } }
  // "You can borrow my bike if you bring it back"
  const hasIt = (one: Segment) =>
    one.link?.isFirst === true && !one.clause.group.isPassive && one.clause.slots.get('O')?.thing?.fa === 'it'
  // "He broke the chair when he sat on it"
  const isOnIt = (one: Segment) => one.link?.isFirst === true && one.clause.slots.get('X')?.thing?.fa === 'it'
  const withThing = (one: Clause, thing: Noun, slot: string): Clause => {
    // "Let the cake cool before you cut it"
    if (slot === 'O' && !one.slots.has('O') && one.slots.has('W')) return withThing(one, thing, 'W')
    const inner = slot === 'O' && !one.slots.has('O') ? one.slots.get('V')?.clause : undefined
    return inner?.slots.has('O')
      ? { ...one, slots: new Map([...one.slots, ['V', { clause: withThing(inner, thing, slot) }]]) }
      : { ...one, slots: new Map([...one.slots, [slot, { thing }]]) }
  }
  const withObject = (one: Segment, thing: Noun, slot = 'O') => ({ ...one, clause: withThing(one.clause, thing, slot) })
  if (before && isOnIt(segment) && objectOf(before)) return withObject(segment, objectOf(before)!, 'X')
  if (next && isOnIt(next) && objectOf(segment)) return withObject(segment, asIt)
  if (before && hasIt(segment) && objectOf(before)) return withObject(segment, objectOf(before)!)
  if (next && hasIt(next) && objectOf(segment)) return withObject(segment, asIt)
  // "Wash these grapes before you eat them"
  const themIn = (one: Segment | undefined) => {
    const thing = one?.link?.isFirst && !one.clause.group.isPassive ? one.clause.slots.get('O')?.thing : undefined
    return thing?.en === 'them' ? thing : undefined
  }
  if (before && themIn(segment) && objectOf(before, true)) return withObject(segment, objectOf(before, true)!)
  if (next && themIn(next) && objectOf(segment, true))
    return withObject(segment, { ...themIn(next)!, en: objectOf(segment, true)!.en })
  // "The baby cries when I put him in his bed"
  const cared = (one: Segment | undefined, other: Segment) => {
    const object = other.clause.slots.get('O')?.thing
    const subject = one?.clause.subject
    if (!other.link?.isFirst || !object || !subject || subject.person !== undefined) return undefined
    const isPerson = isOneOf(subject, ['person'])
    // "Your account will be closed if you don't use it"
    const isIt =
      object.fa === 'it' &&
      !isPerson &&
      !one?.clause.slots.has('X') &&
      (one?.clause.group.isPassive ||
        !one?.clause.slots.has('O') ||
        // "My knee makes a noise when I bend it"
        /^(noise|sound|smell)$/.test(one.clause.slots.get('O')!.thing?.en ?? ''))
    // "The tickets are cheaper if you buy them online"
    const isThem = object.en === 'them' && subject.isPlural && !isPerson && !one?.clause.slots.has('O')
    return isIt || isThem || (/^(him|her)$/.test(object.en) && isPerson) ? subject : undefined
  }
  // "My car was damaged while it was parked"
  const shared = (one: Segment | undefined, other: Segment) => {
    const subject = one?.clause.subject
    const isThing =
      subject && subject.person === undefined && !isOneOf(subject, ['person']) && !one?.clause.slots.has('X')
    const isThem = other.link?.isFirst === true && other.clause.subject?.en === 'they' && subject?.isPlural === true
    return isThing && (isIt(other) || isThem) ? subject : undefined
  }
  if (before && shared(before, segment)) return { ...segment, clause: { ...clause, subject: shared(before, segment)! } }
  if (next && shared(segment, next)) return { ...segment, clause: { ...clause, isSubjectHidden: true } }
  // "The thief ran away when he saw the police": «وقتی دزد پلیس را دید، فرار کرد»
  const who = (one: Segment | undefined, other: Segment) => {
    const [subject, pronoun] = [one?.clause.subject, other.clause.subject]
    if (!subject || subject.person !== undefined || !other.link?.isFirst || !isOneOf(subject, ['person']))
      return undefined
    if (subject.isKept || subject.before) return undefined
    const isSame =
      pronoun?.en === 'they'
        ? subject.isPlural
        : !subject.isPlural &&
          ((pronoun?.en === 'he' && !women.test(subject.en)) || (pronoun?.en === 'she' && !men.test(subject.en)))
    return isSame && !one?.clause.isSubjectHidden ? subject : undefined
  }
  if (before && who(before, segment)) return { ...segment, clause: { ...clause, subject: who(before, segment)! } }
  if (next && who(segment, next)) return { ...segment, clause: { ...clause, isSubjectHidden: true } }
  if (before && cared(before, segment)) return withObject(segment, cared(before, segment)!)
  if (next && cared(segment, next)) return { ...segment, clause: { ...clause, isSubjectHidden: true } }
  // Which thing "it" is shows only behind it.
  // "Check the box when you receive it" names it, "Call me when you receive it" doesn't.
  const isNamed =
    before &&
    [before.clause.subject, ...[...before.clause.slots.values()].map(({ thing }) => thing)].some(
      (thing) =>
        thing?.fa === 'it' ||
        (thing &&
          thing.person === undefined &&
          !(thing.isPlural || /[^s]s$/.test(thing.en)) &&
          !isOneOf(thing, ['person'])),
    )
  if (before && isNamed && (hasIt(segment) || (isIt(segment) && !before.clause.subject)) && !objectOf(before))
    return { ...segment, link: { ...segment.link!, isFirst: false } }
  if (before && isIt(segment) && objectOf(before))
    return { ...segment, clause: { ...clause, subject: objectOf(before)! } }
  if (next && isIt(next) && objectOf(segment)) return withObject(segment, asIt)
  return segment
}

/** "Unless you hurry, …": «اگر عجله نکنید، …» */
function withoutUnless(segment: Segment): Segment {
  const { link, clause } = segment
  if (link?.fa !== 'مگر اینکه' || clause.group.isNegative) return segment
  const group = { ...clause.group, isNegative: true }
  return { ...segment, link: { fa: 'اگر', isFirst: true, isIf: true }, clause: { ...clause, group } }
}

/** "I dropped the plate and it broke": «شکست», as plates do. */
function named(segment: Segment, before: Segment | undefined): Segment {
  const { clause } = segment
  const object = before?.clause.slots.get('O')?.thing
  const isIt = clause.subject?.fa === 'it' && !clause.frame.isImpersonal
  if (!isIt || !object || object.person !== undefined || object.isKept || isOneOf(object, ['person', 'place']))
    return segment
  return { ...segment, clause: { ...clause, subject: { ...clause.subject!, en: object.en } } }
}

/** "I have known him since we were children": «می‌شناسم» */
function stillSo(segment: Segment): Segment {
  const { clause } = segment
  const { group, frame } = clause
  const isLasting = frame.isLasting || lasting.test(frame.known ?? '')
  if (group.time !== 'perfect' || group.isNegative || !(isLasting || group.isOngoing)) return segment
  return { ...segment, clause: { ...clause, group: { ...group, time: 'present', isOngoing: false } } }
}

/** All clauses in Persian, each where Persian has it. */
export function compose(read: readonly Segment[]): string | undefined {
  const isSince = read.some(({ link }) => link?.fa === 'از وقتی که')
  const segments = read
    .map((segment, at) => inOrder(at === 0 ? withoutUnless(segment) : segment, read[at - 1], read[at + 1]))
    .map((segment) => (isSince && !segment.link ? stillSo(segment) : segment))
    .map((segment, at) => named(segment, read[at - 1]))
  const parts: string[] = []
  /** «…، ولی», which a dependent clause follows. */
  let start = ''
  // "If I had time, I would come"
  // "If you saw anything, call the police": you may have.
  const isUnreal =
    segments.some(({ link, clause }) => link?.isIf && /^(past|before)$/.test(clause.group.time)) &&
    !segments.some(({ clause }) => clause.isRequest)
  for (const [index, segment] of segments.entries()) {
    const { link, hasComma } = segment
    const before = segments[index - 1]
    const isDependent = Boolean(link && (link.isFirst || link.isIf || link.isArrived))
    const main = isDependent ? (index === 0 || /^(و|ولی) /.test(link!.fa) ? segments[index + 1] : before) : undefined
    const text = textOf(segment, before, main, isUnreal)
    if (!text) return undefined
    // «پس منتظر من نمانید»
    const isSo = link?.fa === 'برای همین' && (segment.clause.isRequest || segment.isForUs || segment.isAsked)
    const said = link?.fa ? `${isSo ? 'پس' : link.fa} ${text}` : text
    if (index === 0) parts.push(said)
    // «وقتی رسیدید، زنگ بزنید»
    else if (link?.isFirst) {
      const main = parts.pop()!.slice(start.length)
      // «او وقتی زمین خورد، دستش شکست»
      const isSame = segment.clause.subject?.person === 2 && segment.clause.subject.en === before?.clause.subject?.en
      parts.push(start + (isSame && /^او (?!را )/.test(main) ? `او ${said}، ${main.slice(3)}` : `${said}، ${main}`))
    } else {
      const isClose = link && /^(و|یا|تا|چون)$/.test(link.fa) && !(hasComma && link.fa === 'چون')
      const whole = `${parts.pop()}${isClose && !segments[index - 1]?.link?.isFirst ? '' : '،'} ${said}`
      if (/^(ولی|برای همین)$/.test(link?.fa ?? '')) start = whole.slice(0, -text.length)
      parts.push(whole)
    }
  }
  const text = parts.join(' ')
  // A place that nothing fills.
  return text.includes('…') ? undefined : text
}
