import { means, placeText } from '../grammar/english-places.ts'
import { englishThing, isMass, isSeveral, isSomebody } from '../grammar/english-things.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import type { Discourse } from './discourse.ts'
import { type Frame, isOneOf } from './frames.ts'
import type { Clause, Part, Verb } from './parts.ts'
import { isSince } from './tenses.ts'

/** "حیوان خانگی هست؟", "در اتاق حوله نیست" */
export function isThere({ verb, filled, subject, others, before }: Clause): boolean {
  return (
    verb.isBeing &&
    before.length === 0 &&
    !filled.has('p') &&
    subject !== undefined &&
    subject.person === undefined &&
    !subject.owner?.person &&
    !subject.isKept &&
    !subject.isCertain &&
    (!subject.isPlural || subject.isOne || subject.before?.en === 'a lot of') &&
    !/^(this|that)/.test(subject.before?.en ?? '') &&
    !/\b(hours|time|date|price)$/.test(subject.en) &&
    !others.some(({ as, thing }) => as === 'ask' || (isSomebody(subject.en) && thing?.owner?.person === 2)) &&
    // "داخلش شیشه است"
    (/^ن?هست|^نیست/.test(verb.written) ||
      subject.before?.en === 'a lot of' ||
      (others[0]?.as === 'with' &&
        others[0].thing?.person !== undefined &&
        !others[0].isLate &&
        isBare(subject) &&
        (verb.written !== 'است' || !isSomebody(subject.en))))
  )
}

/** The text of a verb with what it asks for: "give me the key". */
export function verbText(
  frame: Frame,
  filled: ReadonlyMap<string, Part>,
  clause: Clause,
  discourse: Discourse,
  subject: Thing | undefined,
  asked: Part | undefined,
): string | undefined {
  const texts = new Map<string, string>()
  for (const [name, part] of filled) {
    if (part === asked || part.thing?.isGone) {
      texts.set(name, '')
      continue
    }
    if (!part.thing) {
      texts.set(name, part.en.replace(/^for /, ''))
      continue
    }
    // "می‌خواهم سورپرایزش کنم": somebody, though nobody was named.
    const isSomeone =
      part.thing.person === 2 &&
      !discourse.pronoun((one) => isSomebody(one.en) || one.isKept === true) &&
      /^(tell|speak|surprise|call|help|invite|ask|message|thank|inform|love|meet|email)\b/.test(frame.text)
    // «خیلی دوستش دارم»: whom, or what?
    if (isSomeone && frame.text.startsWith('love') && !discourse.last()) return undefined
    const isIt =
      (isSomeone && frame.text.startsWith('love')) ||
      (part.isImplied && discourse.pronoun((one) => !isSomebody(one.en) && !one.isKept) !== 'they')
    const thing = isIt
      ? { fa: '', en: 'it', isKept: true, qualities: [] }
      : isSomeone
        ? { fa: '', en: 'them', isKept: true, qualities: [] }
        : discourse.resolved(part.thing, subject, clause.verb.form.person)
    if (!thing) return undefined
    texts.set(name, thingText(thing, part, name, frame.text, clause))
  }
  let { text } = frame
  // "عکس گرفتن آزاد است"
  if (filled.get('p')?.en === 'free' && clause.subject?.isKept && /ing\b/.test(clause.subject.en)) return 'be allowed'
  // "نتیجه چه شد؟"
  if (filled.get('p')?.isAsked && /^become/.test(text)) text = text.replace(/^become/, 'be')
  // "تاریک شد" got dark.
  if (filled.get('p')?.as === 'quality') text = text.replace(/^become/, 'get')
  // «جارو بکش»: what, goes without saying.
  const isOpen =
    filled.get('o')?.isImplied &&
    (/^(sweep|vacuum|mop|spend|continue)\b/.test(text) ||
      (!discourse.last() && /^(cook|iron|eat|write|drive)\b/.test(text)))
  if (clause.verb.isPassive || isOpen) text = text.replace(/ ?\{o\}/, '')
  // "send me the key"
  const [to, what] = [filled.get('به') ?? filled.get('برای'), filled.get('o')]
  if (
    to?.thing?.person !== undefined &&
    what &&
    what !== asked &&
    what.thing?.person === undefined &&
    /^(send|give|tell|show|bring|lend|teach|email|offer|text)\b/.test(text)
  )
    text = text.replace(/\{o\} \[?to \{(به|برای)\}\]?/, '{$1} {o}')
  text = text.replace(/ ?\[([^\]]*)\]/g, (_, group: string) => {
    const name = /\{([^}]+)\}/.exec(group)?.[1]
    return !name || texts.has(name) ? ` ${group}` : ''
  })
  const age = /^have (\S+) (year|month|week|day)s?$/.exec(text.replace('{o}', texts.get('o') ?? ''))
  if (age) return `be ${age[1]} ${age[2]}${age[1] === 'one' ? '' : 's'} old`
  return text
    .replace(/(?:\bto )?\{(به)\}/g, (whole, name) => (filled.get(name)?.as === 'ask' ? '' : whole))
    .replace(/\{([^}]+)\}/g, (whole, name) => (name === 'v' ? whole : (texts.get(name) ?? '')))
    .replace(/\bto (home|abroad)\b/, '$1')
    .replace(/ +/g, ' ')
    .trim()
}

const general = /allergic|interested|be into|^love|afraid|^(apply|trust|ask) for/

function thingText(thing: Thing, part: Part, name: string, verb: string, clause: Clause): string {
  const isNegative =
    clause.verb.form.isNegative ||
    clause.mode?.isNegative === true ||
    clause.before.some((one) => one.verb.form.isNegative)
  // «وقت خالی دارید؟» asks a barber for an appointment.
  if (thing.en === 'free time' && thing.fa.includes('خالی') && clause.verb.form.person === 4) return 'an opening'
  // "چیز سنگین"
  const [how, ...more] = thing.qualities
  if (
    thing.fa === 'چیز' &&
    how &&
    more.length === 0 &&
    !thing.owner &&
    !thing.isPlural &&
    !thing.before &&
    !thing.count
  )
    return `${isNegative || how.en === 'other' ? 'any' : 'some'}thing ${how.en.replace(/^other$/, 'else')}`
  if (/^have\b/.test(verb) && thing.en === 'class' && isBare(thing) && !thing.isOne) return 'class'
  // «بچه نداریم»
  if (
    isNegative &&
    /^have\b/.test(verb) &&
    /^(child|sibling|relative|guest|neighbor|colleague)$/.test(thing.en) &&
    isBare(thing)
  )
    return englishThing({ ...thing, isOne: false, isPlural: true })
  const isOpen = isNegative || clause.mode?.mode === 'can'
  if (/^any(one|thing)$/.test(thing.en) && !isOpen) return thing.en.replace('any', 'some')
  if (thing.en.startsWith('none of') && isNegative) return thing.en.replace('none', 'any')
  if (/^no(body|thing)$/.test(thing.en) && isNegative)
    return thing.en.replace(/no(body)?/, (_, body) => (body ? 'anyone' : 'any'))
  if (thing.before?.en === 'no') return englishThing({ ...thing, before: { fa: '', en: 'any' } })
  // "پسرم کلاس دوم است"
  if (name === 'p' && / grade$/.test(thing.en) && clause.subject && isSomebody(clause.subject.en))
    return `in ${thing.en}`
  if (name === 'p' && thing.fa === 'کلاس' && /^(first|second|third|.+th)$/.test(thing.qualities[0]?.en ?? ''))
    return `in ${thing.qualities[0]!.en} grade`
  // "دفتر ما طبقهٔ چهارم است"
  if (name === 'p' && thing.en === 'floor' && thing.qualities.length > 0)
    return `on ${englishThing({ ...thing, isCertain: true })}`
  // «ما آدم ساکتی هستیم»
  if (
    name === 'p' &&
    !thing.count &&
    isSomebody(thing.en) &&
    !/(family|company|couple|team)$/.test(thing.en) &&
    /^[35]$/.test(
      `${clause.subject ? (clause.subject.person ?? (isSeveral(clause.subject) ? 5 : 2)) : clause.verb.form.person}`,
    )
  )
    return englishThing({ ...thing, isPlural: true, isOne: false }, 'said', Boolean(thing.isCertain))
  // «مادرم بیمارستان است»
  if (name === 'p' && isInside(thing, clause))
    return placeText(
      {
        kind: 'place',
        fa: '',
        en: '',
        preposition: thing.en === 'hospital' ? 'in' : 'at',
        thing: { ...thing, isCertain: true },
      },
      'be',
      undefined,
    )
  if (name === 'p' && thing.en === 'half' && isBare(thing)) return 'half'
  if (name === 'p') return englishThing(thing, 'said', Boolean(thing.isCertain) || clause.subject?.en === 'who')
  if (
    /^(school|university|work|bed)$/.test(thing.en) &&
    isBare(thing) &&
    name === 'به' &&
    /^(go|come|get|return|take|walk|drive)\b/.test(verb)
  )
    return thing.en
  if (thing.en === 'house' && isBare(thing) && /^(go|come|get|return|take|bring|arrive)/.test(verb)) return 'home'
  if (thing.fa === 'صدا' && /^turn/.test(verb))
    return thing.owner && thing.owner.person === undefined ? englishThing(thing.owner, 'object', true) : 'the volume'
  // "حالت را بپرسم"
  if (thing.fa === 'حال' && thing.owner?.person !== undefined && verb.startsWith('ask'))
    return `how ${['I am', 'you are', 'they are', 'we are', 'you are', 'they are'][thing.owner.person]}`
  const isKind = isBare({ ...thing, qualities: [] }) && !thing.isOne && !part.isObject
  if (isKind && /ing$/.test(thing.en) && /^(love|like|enjoy|learn|start|teach)\b/.test(verb)) return thing.en
  // "فرش می‌فروشیم"
  if (
    name === 'o' &&
    isKind &&
    !isMass(thing.en) &&
    /^(buy(?= \{o\}$)|sell|accept|produce|manufacture|export|import|offer|make|weave|knit|sew|repair)\b/.test(verb) &&
    clause.verb.time === 'present' &&
    (!verb.startsWith('buy') || (/^[14]$/.test(`${clause.verb.form.person}`) && thing.qualities.length > 0)) &&
    !/^offer a/.test(verb)
  )
    return englishThing({
      ...thing,
      isPlural: true,
      also: thing.also && { ...thing.also, thing: { ...thing.also.thing, isPlural: true } },
    })
  if (name === 'o' || (name === 'money' && part.isObject))
    return englishThing({ ...thing, isCertain: thing.isCertain || (part.isObject === true && !thing.isOne) }, 'object')
  if (/^(look for|need|apply for)\b/.test(verb) && !thing.isCertain) return englishThing(thing)
  if (thing.en === 'work' && /^(look for|find|change|quit|lose|need|be fired)\b/.test(verb))
    return englishThing({ ...thing, en: 'job' })
  if (general.test(verb) && thing.fa === 'ورزش') return 'sports'
  if (general.test(verb) && isBare(thing)) {
    const ofKind = (one: Thing): Thing => ({ ...one, isPlural: !isMass(one.en) && !isSomebody(one.en) })
    return englishThing({
      ...ofKind(thing),
      also: thing.also && isBare(thing.also.thing) ? { ...thing.also, thing: ofKind(thing.also.thing) } : thing.also,
    })
  }
  if (
    name === 'برای' &&
    thing.isPlural &&
    isBare({ ...thing, isPlural: false }) &&
    /suitable|good|bad|enough/.test(verb)
  )
    return englishThing(thing)
  // "cut with a knife": any will do.
  const isTool = isThingOfKind(thing.en, 'means') && !isOneOf(thing, ['vehicle', 'person', 'web'])
  if (name === 'با' && isTool && !thing.isCertain && isBare({ ...thing, qualities: [] }))
    return englishThing({ ...thing, isOne: !isMass(thing.en) })
  const isOther = thing.qualities.some(({ en }) => /er$|^more /.test(en) && !/^(other|former)$/.test(en))
  const isKnown =
    !isOther &&
    !thing.isOne &&
    !thing.count &&
    (!isMass(thing.en) || thing.isCertain || (name === 'به' && thing.en === 'food'))
  return englishThing(thing, 'object', isKnown)
}

/** Somebody is at a place, and none. */
const isInside = (thing: Thing, { subject, verb }: Clause): boolean =>
  (subject ? isOneOf(subject, ['person']) : verb.form.person !== 2 && verb.form.person !== 5) &&
  isBare(thing) &&
  !thing.isOne &&
  /^(hospital|office|school|university|bank|gym|airport|park|pharmacy|market|hotel|restaurant|library)$/.test(thing.en)

const isBare = (thing: Thing) =>
  !thing.owner &&
  !thing.before &&
  !thing.isPlural &&
  !thing.count &&
  thing.person === undefined &&
  thing.qualities.length === 0

/** Where somebody goes stands before how he gets there, and that before all else. */
const rankOf = (place = '') =>
  /^(after|before|because|instead|without|during|for) /.test(place) ? 2 : /^by (?!the )/.test(place) ? 1 : 0

/** What stands beside the verb, in English order: how, where, when. */
export function othersText(
  clause: Clause,
  discourse: Discourse,
  subject: Thing | undefined,
  asked: Part | undefined,
): string[] {
  const { others, filled, frame, verb } = clause
  const rest = others.filter(
    (part) => part !== asked && !part.isFront && !part.isEarly && part.as !== 'opening' && part.en !== 'where from',
  )
  const there = isThere(clause) && subject ? [englishThing(subject, 'object')] : []
  const placeOf = ({ en, thing }: Part) => {
    const known = discourse.resolved(thing!, subject, clause.verb.form.person)
    // "با هل و زعفران"
    if (en === 'with' && known?.also && isOneOf(known, ['food', 'drink']) && !known.owner && !known.isCertain)
      return `with ${englishThing(known)}`
    // "با اتوبوس یا مترو"
    const other = known?.also?.thing
    if (en === 'with' && other && means.test(known.en) && means.test(other.en) && !known.owner && !other.owner)
      return `by ${known.en} ${known.also!.joint.en} ${other.en}`
    // "برای این کار استخدام شدم"
    if (known?.en === 'work' && /\bhire/.test(frame.text))
      return `for ${englishThing({ ...known, en: 'job' }, 'object', true)}`
    // "دو نسخه از این فرم"
    if (
      en === 'from' &&
      known &&
      /^(copy|photo|picture|video|list|part)$/.test(filled.get('o')?.thing?.en ?? '') &&
      !/^(delete|remove|download|find|save|see)\b/.test(frame.text)
    )
      return `of ${englishThing(known, 'object', true)}`
    // "خانه با پارکینگ و آسانسور"
    if (
      en === 'with' &&
      known?.also &&
      /^(elevator|parking|yard|balcony|pool|garden|kitchen|storage room)$/.test(known.en)
    )
      return `with ${englishThing(known)}`
    // «سر کلاس آمد»
    if (en === 'at' && known?.en === 'class' && /^(go|come)\b/.test(frame.text)) return 'to class'
    if (en === 'as' && known) return `as ${englishThing(known)}`
    if (en === 'through' && known && isBare(known) && means.test(known.en)) return `by ${known.en}`
    return (
      known &&
      placeText(
        { kind: 'place', fa: '', en: '', preposition: en, thing: known },
        frame.text.split(' ')[0]!.replace('attend', ''),
        filled.get('p')?.en,
      )
    )
  }
  const places = rest
    .filter(({ as }) => as === 'with')
    .map((part) => (part.isJoined ? `and ${placeOf(part)}` : placeOf(part)))

  // "go to work by bus after the surgery"
  places.sort((one, other) => rankOf(one) - rankOf(other))
  // "four times since this morning"
  const often = /times$|^(once|twice)/
  const whens = rest
    .filter(({ as }) => as === 'when')
    .map(({ en }) => timeText(en, verb, frame, clause))
    .sort(
      (one, other) =>
        Number(often.test(other)) - Number(often.test(one)) ||
        Number(/^for /.test(other)) - Number(/^for /.test(one)) ||
        // "every day this week"
        Number(/^this /.test(one)) - Number(/^this /.test(other)),
    )
  const hows = rest.filter(({ as }) => as === 'how' || as === 'ask').map(({ en }) => howText(en, frame.text))
  // «سه روز دیر»
  const delay = hows.includes('late')
    ? whens.findIndex((when) => /^for .*(minute|hour|day|week|month)s?$/.test(when))
    : -1
  if (delay >= 0) hows[hows.indexOf('late')] = `${whens.splice(delay, 1)[0]!.slice(4)} late`
  // «خیلی دیر رسید»
  const slow = hows.findIndex((how) =>
    /^(late|early|quickly|fast|slowly|loudly|well|badly|soon|carefully|easily)$/.test(how),
  )
  if (slow >= 0 && hows.includes('a lot')) {
    hows[slow] = `very ${hows[slow]}`
    hows.splice(hows.indexOf('a lot'), 1)
  }
  const last = hows.filter((how) => /^(before|before use|by mistake|again|together|alone|soon|too)$/.test(how))
  // "closed tomorrow because of the snow"
  const reasons = places.filter((place) => place?.startsWith('because of '))
  return [
    ...there,
    ...hows.filter((how) => !last.includes(how)),
    ...places.filter((place) => !reasons.includes(place)),
    ...last,
    ...whens,
    ...reasons,
  ].filter((text) => text !== undefined)
}

/** "Answer quickly", but "wake up early"; "sit for long" */
const howText = (how: string, verb: string) =>
  how === 'early' && /^(see|meet|answer|reply|send|call|fix|repair|deliver|finish|do|let|tell|message)\b/.test(verb)
    ? 'soon'
    : how === 'early' && /^(run|break|wear|get|become|spoil|melt)\b/.test(verb)
      ? 'quickly'
      : how === 'a lot' && /^(sit|stand|stay|wait|walk)\b/.test(verb)
        ? 'for long'
        : how

const lasts = /^(be|wait|stay|keep|live|work|sleep|rest|have|rain|snow|talk|speak|study|play|cry|dance|search)\b/

const movesTo = /^(postpone|extend|delay|hold|keep)\b/

const timeText = (text: string, verb: Verb, frame: Frame, { mode }: Clause) =>
  frame.text === 'be valid' && /^(in|by) \w+ (day|week|month|year)s?$/.test(text)
    ? text.replace(/^(in|by) /, 'for another ')
    : /^\S+ (day|week|month|hour)s? before$/.test(text) && (mode || verb.time === 'wish')
      ? text.replace('before', 'in advance')
      : /^(start|begin)/.test(frame.text) && /^from (?!.* to )/.test(text)
        ? text
            .replace(/^from (?=the first|[A-Z])/, 'on ')
            .replace(/^from (?=\d)/, 'at ')
            .replace(/^from /, '')
        : text.startsWith('since child') && /^(start|learn|begin)/.test(frame.text)
          ? 'as a child'
          : isSince(text)
            ? text.replace(/^from/, 'since')
            : text.startsWith('for ') && frame.text.startsWith('be delayed')
              ? text.replace('for', 'by')
              : text.startsWith('by ') && (movesTo.test(frame.text) || (verb.time === 'lasting' && !mode))
                ? text.replace('by', 'until')
                : text.startsWith('by ') &&
                    lasts.test(frame.text) &&
                    !/ready|^be \w+ed\b|^be (sent|done|built|paid)/.test(frame.text) &&
                    !mode &&
                    !verb.isPassive
                  ? text.replace('by', 'until')
                  : text

export function askedText(part: Part, clause: Clause): string {
  if (part.as === 'ask') {
    // "قیمتش چند است؟"
    if (part.en === 'how much' && /^take\b/.test(clause.frame.text)) return 'how long'
    const isPrice =
      part.en === 'how much' &&
      clause.verb.isBeing &&
      /(price|cost|fee|fare|rent|salary|amount|number|size|weight|period|time)$/.test(clause.subject?.en ?? '')
    // «از کی می‌توانم ورزش کنم؟»
    if (part.en === 'since when' && clause.verb.time === 'wish') return 'when'
    if (part.en === 'since when' && /^(start|begin|open)/.test(clause.frame.text)) return 'when'
    if (part.en === 'until when' && /deadline$/.test(clause.subject?.en ?? '')) return 'when'
    return isPrice ? 'what' : part.en
  }
  if (part.as === 'quality') return part.en
  const { subject } = clause
  // «ساعت تحویل کیه؟», "دما چند درجه است؟"
  if (
    part === clause.filled.get('p') &&
    part.thing!.en === 'who' &&
    subject &&
    subject.person === undefined &&
    (isOneOf(subject, ['event']) ||
      /(time|date|day|turn|birthday|deadline|hours?|delivery|holiday|departure|arrival)$/.test(subject.en)) &&
    clause.verb.isBeing
  )
    return 'when'
  if (
    /^how m/.test(part.thing!.before?.en ?? '') &&
    clause.verb.isBeing &&
    /(temperature|weight|height|size|price|age)$/.test(subject?.en ?? '')
  )
    return 'what'
  const text = englishThing(part.thing!, 'object')
  return part.as === 'with' &&
    clause.others.includes(part) &&
    !/^(who|what)$/.test(part.thing!.en) &&
    !(/^(what|which)$/.test(part.thing!.before?.en ?? '') && /^(from|for|about)$/.test(part.en))
    ? `${part.en} ${text}`
    : text
}
