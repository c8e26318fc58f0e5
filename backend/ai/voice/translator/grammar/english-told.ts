import { beingVerbs, lastingDeeds } from '../words/english-sentences.ts'
import { withObjectToo } from '../words/only-english.ts'
import { needsObject, objectPrepositions, withoutObject } from '../words/verbs.ts'
import { countAt } from './amounts.ts'
import { being, isPerson, isWhere, ofPerson } from './english-being.ts'
import { reworded } from './english-idioms.ts'
import { type Rest, restOf } from './english-rest.ts'
import { isAlone, isSeveral, people } from './english-things.ts'
import { type Group, type Said, saidBy, waysToRead } from './english-verb-group.ts'
import { englishFormOf, pastOf } from './english-verbs.ts'
import type { Clause, Extra, Thing } from './meaning.ts'
import { infinitiveOf } from './persian-verbs.ts'
import type { Token } from './tokens.ts'
import type { Person } from './verb-form.ts'
import { personOf } from './write-persian.ts'

/** "for two years" */
const isSpan = ({ kind, fa }: Extra) =>
  kind === 'time' && /(سال|ماه|هفته|روز|ساعت|دقیقه)$/.test(fa) && !/^(از|تا|هر) /.test(fa)

/** "She read it" was long ago, for today she reads; nothing for what agrees with no subject. */
function tenseOf({ verb }: Group, subject: Thing | undefined, { extras }: Rest): Clause['tense'] | undefined {
  if (!subject) return 'present'
  const isOne =
    subject.person === undefined ? !isSeveral(subject) && !(subject.isKept && subject.isPlural) : subject.person === 2
  if (verb!.form === 's') return isOne ? 'present' : undefined
  const isPast = englishFormOf(verb!.verb) && pastOf(verb!.verb) === verb!.verb
  const isOver = extras.some(({ kind, fa }) => kind === 'time' && /دیروز|دیشب|گذشته|پیش$/.test(fa))
  // "Yesterday I buy a phone", "My father work in a bank", as many write who are learning
  const isSomebody = subject.person !== undefined || people.test(subject.en)
  if (!isPast && isOver) return isSomebody ? 'past' : undefined
  if (!isPast) return isOne && !isSomebody ? undefined : 'present'
  return isOne || isOver ? 'past' : undefined
}

/** "I lived in a village", but "I lived there for two years": what was so then, and what was done. */
const wasSo = (tense: Clause['tense'], { verb, mode, isPassive }: Said, { extras }: Rest) =>
  tense === 'past' &&
  !mode &&
  !isPassive &&
  (/^(want|like|love|know|need|hope)$/.test(verb) || (/^(live|work)$/.test(verb) && !extras.some(isSpan)))

/** "My mother is cooking", but "I am working tomorrow" and "she is learning Persian". */
const isNow = (verb: string, { extras }: Rest) =>
  !/^(work|live|study|learn|wait|plan|offer|look for|need|hope|send|contact)$/.test(verb) &&
  !extras.some(({ kind, fa }) => kind === 'purpose' || (kind === 'time' && !/^(الان|حالا)$/.test(fa)))

/** "I have just finished" it, and not only that. */
const justDone = (extra: Extra, tense: Clause['tense']): Extra =>
  extra.en === 'just' && /^(past|perfect)$/.test(tense) ? { ...extra, fa: 'تازه' } : extra

/** "in ten minutes" from now, but "he fixed it in ten minutes" */
const within = (extra: Extra, tense: Clause['tense']): Extra =>
  extra.kind === 'time' && tense === 'past'
    ? { ...extra, fa: extra.fa.replace(/^(?:تا )?(.+?)ٔ? دیگر$/, 'ظرف $1') }
    : extra

const isNobody = (thing: Thing | undefined) => /^هیچ/.test(thing?.before?.fa ?? thing?.fa ?? '')

/** What a verb says with all that stands around it. */
export function told(
  tokens: readonly Token[],
  group: Group,
  subject: Thing | undefined,
  extras: Extra[],
  isShared = false,
  isOpen = false,
): Clause | undefined {
  for (const tried of waysToRead(group)) {
    const said = saidBy(tried)
    const fa = said && (said.verb === 'be' ? 'بودن' : infinitiveOf(said.verb))
    // "It was left at the door": nobody can be arrived, or gone.
    if (said?.isPassive && withoutObject.test(said.verb)) continue
    const isBecoming = said && !said.isPassive && beingVerbs.test(said.verb)
    const quality = isBecoming ? restOf(tokens, tried.next, 'be') : undefined
    const rest = quality?.quality ? quality : fa && restOf(tokens, tried.next, said.isPassive ? 'be sent' : said.verb)
    if (!said || !fa || !rest) continue
    // "I was called": with a preposition nobody is done anything to in Persian.
    if (said.isPassive && objectPrepositions[said.verb]) continue
    // "The surgery went well"
    if (said.verb === 'go' && !isPerson(subject) && !rest.extras.some(isWhere)) continue
    const [first, second] = rest.things
    const tense = said.tense === 'present' && tried.helpers.length === 0 ? tenseOf(tried, subject, rest) : said.tense
    if (!tense) continue
    // "The door is locked" tells how it is now, "orders are sent every day" what is done.
    const isDone =
      said.isPassive &&
      !said.isOngoing &&
      said.tense === 'present' &&
      !said.mode &&
      (rest.extras.length === 0 || lastingDeeds.test(said.verb))
    // "He has had a cough for three days": he still has it.
    const isLasting =
      said.isLasting ||
      (said.tense === 'perfect' && !said.isPassive && /^(be|have)$/.test(said.verb) && rest.extras.some(isSpan)) ||
      // "He has been in hospital since Monday"
      (said.tense === 'perfect' &&
        !said.isPassive &&
        !group.isNegative &&
        /^(be|have|live|work|know)$/.test(said.verb) &&
        rest.extras.some(({ kind, fa }) => kind === 'time' && fa.startsWith('از ')))
    // "I have not used it for a month"
    const isSince = said.tense === 'perfect' && group.isNegative
    const isDenied = group.isNegative || isNobody(subject) || rest.things.some(isNobody)
    const person: Person = subject?.person ?? 2
    const clause: Clause = {
      verb: { fa, en: said.verb },
      tense: isDone ? 'perfect' : isLasting ? 'present' : wasSo(tense, said, rest) ? 'lasting' : tense,
      mode: said.mode,
      isPassive: said.isPassive,
      isOngoing: said.isOngoing && isNow(said.verb, rest),
      isEarlier: said.isEarlier,
      person,
      isNegative: isDenied && said.mode !== 'needless',
      subject: isShared ? undefined : subject,
      extras: [
        ...extras,
        ...group.extras.map((extra) => justDone(extra, tense)),
        ...rest.extras.map((extra) => within(extra, tense)),
      ].map((extra) =>
        (isLasting || isSince) && isSpan(extra)
          ? { ...extra, fa: `${extra.fa.replace(/^به مدت /, '')} است که` }
          : extra,
      ),
    }
    if (isShared && subject) clause.person = personOf({ ...clause, subject })
    if (said.verb === 'be') {
      // "My son is seven"
      const isAge = first?.isKept && isPerson(subject) && countAt(tokens, tried.next, 'en') !== undefined
      if (isAge && first && clause.person < 3) return { ...clause, quality: { fa: `${first.fa}‌ساله`, en: '' } }
      const state = second || isAge ? undefined : being(clause, rest, subject, isOpen)
      if (state) return state
      continue
    }
    // "My shoes got wet", "You look tired"
    if (isBecoming && rest.quality && !first) {
      const verb = /^(seem|look)$/.test(said.verb) ? { fa: 'به نظر رسیدن', en: 'seem' } : { fa: 'شدن', en: 'become' }
      return { ...clause, verb, quality: ofPerson(rest.quality, subject) }
    }
    // "It made the app faster"
    if (rest.quality && said.verb === 'make' && first)
      return {
        ...clause,
        verb: { fa: 'کردن', en: 'turn so' },
        object: { ...first, isCertain: true },
        quality: rest.quality,
      }
    if (rest.quality && said.verb === 'keep' && first)
      return { ...clause, verb: { fa, en: 'hold so' }, object: { ...first, isCertain: true }, quality: rest.quality }
    if (rest.quality) continue
    // A mere number is no thing that is done something to.
    if (rest.things.some(({ fa, isKept }) => isKept && /^([۰-۹.,٬٫]+|یک|دو|سه)$/.test(fa))) continue
    if (second) {
      const isReceiver = first && (first.person !== undefined || first.isKept || people.test(first.en))
      if (!receivers.test(said.verb) || !isReceiver) continue
      return { ...clause, receiver: first, object: plainObject(second) }
    }
    const other = reworded(clause, first, subject)
    if (other === 'none') continue
    if (other) return other
    if (first && (said.isPassive || (withoutObject.test(said.verb) && !withObjectToo.test(said.verb)))) continue
    if (!first && needsObject.test(said.verb) && !said.isPassive && !isOpen) continue
    // "Do you open on Saturdays?" asks whether they are open.
    const isSomebody = subject?.person !== undefined && subject.fa !== 'it'
    if (/^(open|close)$/.test(said.verb) && !first && !isOpen && isSomebody) {
      if (rest.extras.some(({ fa }) => fa.startsWith('ساعت'))) continue
      const quality = { en: '', fa: said.verb === 'open' ? 'باز' : 'بسته' }
      return { ...clause, verb: { fa: 'بودن', en: 'be' }, quality }
    }
    // "My daughter starts school": it is known which.
    const isKnown = first && /^(start|begin|finish|prefer)$/.test(said.verb) && isAlone(first)
    return { ...clause, object: isKnown ? { ...first, isCertain: true } : first && plainObject(first) }
  }
  return undefined
}

/** "I have no money": «پول ندارم». */
const plainObject = (thing: Thing): Thing => {
  const { before, also } = thing
  const isPlain = before && (/^(هیچ|بعضی)$/.test(before.fa) || (before.fa === 'چند' && !thing.isPlural))
  return {
    ...thing,
    before: isPlain ? undefined : before,
    also: also && { ...also, thing: plainObject(also.thing) },
  }
}

const receivers = /^(make|send|give|tell|show|bring|buy|offer|lend|teach|pay)$/
