import { isOneOf } from './frames.ts'
import type { Noun } from './parts.ts'
import { asIt, type Telling } from './parts.ts'
import { lasting } from './plans.ts'
import { say } from './say.ts'
import type { Segment } from './segments.ts'

/** What comes to be behind "when" has come to be then. */
const isAhead = ({ clause }: Segment) =>
  clause.isRequest ||
  clause.group.time === 'future' ||
  // "I want to be a pilot when I grow up"
  (clause.group.verb === 'want' && clause.group.time === 'present') ||
  // "I can't sleep when it is too hot" tells how it always is.
  (/^(can|may)$/.test(clause.group.mode ?? '') && !clause.group.isNegative)

/** "Hold my hand when we cross the street": while we do, and not once we have done so. */
const goesOn = ({ clause: { group }, link }: Segment) =>
  link?.fa === 'وقتی' &&
  /^(cross|drive|cook|walk|travel|use|work|study|sleep|swim|speak|talk|play|listen|watch|ride|clean|shop|dance|smoke|sing|fly)$/.test(
    group.verb,
  )

function textOf(
  segment: Segment,
  before: Segment | undefined,
  main: Segment | undefined,
  isUnreal: boolean,
): string | undefined {
  const { clause, link, isForUs, isAsked, opening, denied } = segment
  if (denied) return denied
  const { group, frame } = clause
  const isPresent = group.time === 'present' && !group.mode
  // "while it was parked" tells how it was, and «پارک می‌شد» what was done.
  if (link?.isDuring && group.isPassive) return undefined
  const isWish =
    isForUs ||
    segment.isWished === true ||
    (link?.isWish === true && !(link.fa === 'تا' && group.time === 'past')) ||
    // "if you could help me"
    (link?.isIf === true && group.mode === 'can' && group.time === 'would' && clause.subject?.person === 4) ||
    (link?.isIf === true && isPresent && !group.isOngoing && (!frame.isLasting || /بودن$/.test(frame.infinitive ?? '')))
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
  const isContrast =
    link?.fa === 'ولی' &&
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
  return opening ? `${opening}${/^(لطفاً|شاید|کاش|حتی|فقط)$|که$/.test(opening) ? '' : '،'} ${said}` : said
}

/** "You can cancel your order before it ships": what stands first in Persian names the order. */
function inOrder(segment: Segment, before: Segment | undefined, next: Segment | undefined): Segment {
  const { clause } = segment
  const isIt = (one: Segment) =>
    one.link?.isFirst === true && one.clause.subject?.fa === 'it' && !one.clause.frame.isImpersonal
  const objectOf = (one: Segment, isMany = false) => {
    const { subject, slots } = one.clause
    const object = slots.get('O')?.thing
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
  const withObject = (one: Segment, thing: Noun) => ({
    ...one,
    clause: { ...one.clause, slots: new Map([...one.clause.slots, ['O', { thing }]]) },
  })
  if (before && hasIt(segment) && objectOf(before)) return withObject(segment, objectOf(before)!)
  if (next && hasIt(next) && objectOf(segment)) return withObject(segment, asIt)
  // "Wash these grapes before you eat them"
  const themIn = (one: Segment | undefined) => {
    const thing = one?.link?.isFirst && !one.clause.group.isPassive ? one.clause.slots.get('O')?.thing : undefined
    return thing?.en === 'them' ? thing : undefined
  }
  if (before && themIn(segment) && objectOf(before, true)) return withObject(segment, objectOf(before, true)!)
  if (next && themIn(next) && objectOf(segment, true)) return withObject(segment, themIn(next)!)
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
      (one?.clause.group.isPassive || !one?.clause.slots.has('O'))
    // "The tickets are cheaper if you buy them online"
    const isThem = object.en === 'them' && subject.isPlural && !isPerson && !one?.clause.slots.has('O')
    return isIt || isThem || (/^(him|her)$/.test(object.en) && isPerson) ? subject : undefined
  }
  // "My car was damaged while it was parked"
  const shared = (one: Segment | undefined, other: Segment) => {
    const subject = one?.clause.subject
    const isThing =
      subject && subject.person === undefined && !isOneOf(subject, ['person']) && !one?.clause.slots.has('X')
    return isThing && isIt(other) ? subject : undefined
  }
  if (before && shared(before, segment)) return { ...segment, clause: { ...clause, subject: shared(before, segment)! } }
  if (next && shared(segment, next)) return { ...segment, clause: { ...clause, isSubjectHidden: true } }
  if (before && cared(before, segment)) return withObject(segment, cared(before, segment)!)
  if (next && cared(segment, next)) return { ...segment, clause: { ...clause, isSubjectHidden: true } }
  // Which thing "it" is shows only behind it.
  if (before && (hasIt(segment) || (isIt(segment) && !before.clause.subject)) && !objectOf(before))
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

/** All clauses in Persian, each where Persian has it. */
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

export function compose(read: readonly Segment[]): string | undefined {
  const isSince = read.some(({ link }) => link?.fa === 'از وقتی که')
  const segments = read
    .map((segment, at) => inOrder(at === 0 ? withoutUnless(segment) : segment, read[at - 1], read[at + 1]))
    .map((segment) => (isSince && !segment.link ? stillSo(segment) : segment))
    .map((segment, at) => named(segment, read[at - 1]))
  const parts: string[] = []
  // "If I had time, I would come"
  const isUnreal = segments.some(({ link, clause }) => link?.isIf && /^(past|before)$/.test(clause.group.time))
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
    else if (link?.isFirst) parts.push(`${said}، ${parts.pop()}`)
    else {
      const isClose = link && /^(و|یا|تا|چون)$/.test(link.fa) && !(hasComma && link.fa === 'چون')
      parts.push(`${parts.pop()}${isClose && !segments[index - 1]?.link?.isFirst ? '' : '،'} ${said}`)
    }
  }
  const text = parts.join(' ')
  // A place that nothing fills.
  return text.includes('…') ? undefined : text
}
