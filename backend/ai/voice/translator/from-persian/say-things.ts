import { placeText } from '../grammar/english-places.ts'
import { englishThing, isMass, isSeveral, isSomebody } from '../grammar/english-things.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import type { Discourse } from './discourse.ts'
import { type Frame, isOneOf } from './frames.ts'
import type { Clause, Part } from './parts.ts'

/** "حیوان خانگی هست؟", "در اتاق حوله نیست" */
export function isThere({ verb, frame, filled, subject, others, before }: Clause): boolean {
  return (
    verb.isBeing &&
    frame.text.startsWith('be') &&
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
      (/^(fog|ice|traffic|smoke|mud|snow)$/.test(subject.en) && isBare(subject)) ||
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

const general = /allergic|addicted|interested|be into|^love|afraid|^(apply|trust|ask) for/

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
  // «یکی را بفرستید» is somebody.
  if (thing.en === 'one' && part.isObject && /^(send|ask|call|bring|see|find)\b/.test(verb)) return 'someone'
  const isOpen = isNegative || clause.mode?.mode === 'can'
  if (/^any(one|thing)$/.test(thing.en) && !isOpen) return thing.en.replace('any', 'some')
  if (thing.en.startsWith('none of') && isNegative) return thing.en.replace('none', 'any')
  if (/^no(body|thing)$/.test(thing.en) && isNegative)
    return thing.en.replace(/no(body)?/, (_, body) => (body ? 'anyone' : 'any'))
  // "any problems"
  if (thing.before?.en === 'no') return englishThing({ ...thing, isPlural: true, before: { fa: '', en: 'any' } })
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

export const isBare = (thing: Thing) =>
  !thing.owner &&
  !thing.before &&
  !thing.isPlural &&
  !thing.count &&
  thing.person === undefined &&
  thing.qualities.length === 0
