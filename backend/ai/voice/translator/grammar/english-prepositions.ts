import { timeAt } from '../phrases/when.ts'
import { isOfKind, thingInSense } from './company.ts'
import { englishThingsAt } from './english-phrases.ts'
import { means } from './english-places.ts'
import { isDescribed } from './english-qualities.ts'
import { isAlone, isSomebody, people } from './english-things.ts'
import { englishFormOf } from './english-verbs.ts'
import type { Extra, Rest } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'
import { placeText } from './persian-places.ts'
import { isMark, type Token, toPersianSigns } from './tokens.ts'

/** They say when rather than where. */
const circumstances = /^(during|until|till|in case of|because of)$/

/** Of other bare nouns one is in another way: "in pain", "on sale". */
const whereabouts =
  /^(home|house|hospital|work|school|university|bed|class|spring|summer|autumn|fall|winter|Persian|English)$/

/** Of other things «در» and «روی» say something else: "research on energy", "on a diet". */
const onWhat =
  /(floor|website|site|page|list|bus|train|plane|flight|street|phone|internet|menu|form|app|screen|table|desk|chair|bed|wall|ground|sofa|paper|box|package|shelf|door|boat|ship|island|skin|bread|card|account|button|link|pad|mat|stand|tray|counter|plate|scale|dock|base)$/

const roads = /(highway|road|motorway|freeway|campus|farm|field|island|coast|border)$/

/** Stands for what somebody does, where that is a part of what the sentence tells: "before signing the contract". */
export const deed: Token = { plain: '⟦901⟧', written: '⟦901⟧' }

/** With a thing: of all others it is the object that has it, as in "a photo with a white background". */
const byTools =
  /^(rub|scrub|massage|clean|wash|cut|mix|cook|fry|bake|serve|eat|drink|dry|wipe|pay|pay for|open|close|cover|fill|season|break|replace|decorate|rinse|take|speak|accept|connect|exchange|change|write|sign|help|compare|swallow|remove|fix|repair|heat|protect|lock|unlock|celebrate|apply|use|start|finish|begin|end|share|enter|reserve|book|tie|pack|fasten|stir|chop|peel|brush|boil|do|make|treat|charge|confirm|keep|hold|play|spend)$/

export const isSpan = /^(minute|hour|day|night|week|month|year)$/

/** What stands behind a preposition, with what it says of the verb or of the thing before it. */
export function* behindPreposition(
  tokens: readonly Token[],
  at: number,
  rest: Rest,
  verb: string,
  preposition: string,
): Generator<[number, Partial<Rest>]> {
  const add = (extra: Extra) => ({ extras: [...rest.extras, extra] })
  const from = at + preposition.split(' ').length
  const isYear = preposition === 'in' && /^(19|20|13|14)\d\d$/.test(tokens[from]?.plain ?? '')
  if (isYear) yield [from + 1, add({ kind: 'time', en: '', fa: `در سال ${toPersianSigns(tokens[from]!.plain)}` })]
  // "safe to drink"
  const isVerb =
    preposition === 'to' && englishFormOf(tokens[from]?.plain ?? '')?.form === 'base' && !isDescribed(tokens, from)
  if (
    isVerb &&
    !(tokens[from]!.plain === 'work' && /^(come|go|drive|walk|travel|ride|run|get|return|cycle)$/.test(verb))
  )
    return
  const moment = /^(to|for|except)$/.test(preposition)
    ? timeAt(tokens, from, 'en', preposition === 'except' ? 'when' : 'moment')
    : undefined
  if (moment)
    yield [
      moment.next,
      add({
        kind: preposition === 'to' ? 'place' : 'time',
        en: '',
        fa: `${{ to: 'به', except: 'به جز' }[preposition] ?? 'برای'} ${moment.text}`,
      }),
    ]
  if (preposition === 'for' && tokens[from]?.plain === deed.plain)
    yield [from + 1, add({ kind: 'purpose', en: '', fa: `برای ${deed.plain}` })]
  for (const { thing, next } of englishThingsAt(tokens, from)) {
    // "for more than an hour"
    // "signed by both sides"
    if (
      preposition === 'by' &&
      verb === 'be sent' &&
      (isSomebody(thing.en) ||
        /(adult|party)$/.test(thing.en) ||
        thing.person !== undefined ||
        isOfKind(thing.en, 'business'))
    ) {
      yield [next, add({ kind: 'adverb', en: '', fa: `توسط ${persianThing(thingInSense(thing, 'en') ?? thing)}` })]
      continue
    }
    // "Prices rose by 20 percent"
    if (preposition === 'by' && thing.isKept && /درصد$/.test(thing.fa)) {
      yield [next, add({ kind: 'adverb', en: '', fa: thing.fa })]
      continue
    }
    // "delayed by two hours"
    if (preposition === 'by' && isSpan.test(thing.en) && (thing.count || thing.isOne)) {
      yield [next, add({ kind: 'adverb', en: '', fa: persianThing(thing) })]
      continue
    }
    // "Go straight for 200 meters"
    if (preposition === 'for' && /^(meter|metre|kilometer|km|mile|step|block)$/.test(thing.en) && thing.count) {
      yield [next, add({ kind: 'adverb', en: '', fa: persianThing(thing) })]
      continue
    }
    if (preposition === 'for' && isSpan.test(thing.en) && verb !== 'be' && (!thing.isCertain || thing.before)) {
      yield [next, add({ kind: 'time', en: '', fa: `${thing.before ? 'برای ' : ''}${persianThing(thing)}` })]
      continue
    }
    // "by card", but not "by the window"; nothing "comes with a charger" on its feet.
    const isMeans = preposition !== 'by' || means.test(thing.en) || (isMark(tokens[from]!) && !people.test(thing.en))
    if (
      verb === 'be' &&
      !rest.quality &&
      /^(in|on|at|under)$/.test(preposition) &&
      isAlone(thing) &&
      !thing.isCertain &&
      !thing.isOne &&
      !whereabouts.test(thing.en)
    )
      continue
    // "The boss is on the phone"
    if (verb === 'be' && preposition === 'on' && thing.en === 'phone') continue
    // "This is the train to Mashhad"
    if (verb === 'be' && !rest.quality && preposition === 'to') continue
    // "made of wool"
    const isFrom = rest.quality ? /^(خسته|پر)$/.test(rest.quality.fa) : tokens[at - 1]?.plain === 'made'
    if (preposition === 'of' && !isFrom) continue
    // "a guarantee on all products"
    if (
      preposition === 'on' &&
      (/discount$/.test(verb) || /^(discount|guarantee|warranty|information|sale)$/.test(rest.things.at(-1)?.en ?? ''))
    ) {
      const isBought = /(purchase|order)$/.test(thing.en)
      yield [next, add({ kind: 'place', en: '', fa: '', preposition: isBought ? 'in' : 'for', thing })]
      continue
    }
    if (
      preposition === 'on' &&
      !onWhat.test(thing.en) &&
      !roads.test(thing.en) &&
      !(thing.isKept && /^[A-Z⟦]/.test(tokens[from]!.written))
    )
      continue
    // "We are a small company with 15 employees"
    const what = verb === 'be' && preposition === 'with' ? rest.things.at(-1) : undefined
    if (what && !what.label && !what.isKept && what.person === undefined) {
      const label = { en: '', fa: `با ${persianThing(thingInSense(thing, 'en') ?? thing, { isShort: true })}` }
      yield [next, { things: [...rest.things.slice(0, -1), { ...what, label }] }]
      continue
    }
    // "You will receive an email with the date": it is the email that has it.
    if (
      preposition === 'with' &&
      verb === 'be' &&
      !/^(راضی|ناراضی|موافق|آشنا|مهربان|عصبانی|مشغول|ناامید|محتاط|صادق|صبور|مؤدب|روراست|خوب)$/.test(
        rest.quality?.fa ?? '',
      )
    )
      continue
    const isOfThing =
      rest.things.length > 0 && thing.person === undefined && !people.test(thing.en) && !means.test(thing.en)
    // "We sent you an email with instructions"
    const head = rest.things.at(-1)
    if (preposition === 'with' && isOfThing && !byTools.test(verb)) {
      // "Track it with this code": nothing belongs to "it".
      if (head!.person !== undefined) {
        const isAlong = /^(send|bring|take|return|deliver|submit|pack|keep)$/.test(verb)
        yield [next, add({ kind: 'place', en: '', fa: '', preposition: isAlong ? 'along with' : preposition, thing })]
        continue
      }
      const what = head!.label || head!.isKept || people.test(head!.en) ? undefined : thingInSense(thing, 'en')
      if (what) {
        const label = { en: '', fa: `با ${persianThing(what, { isShort: true })}` }
        yield [next, { things: [...rest.things.slice(0, -1), { ...head!, label }] }]
      }
      continue
    }
    // "It has a hole in it"
    if (/^(in|on)$/.test(preposition) && thing.fa === 'it' && verb === 'have' && head) {
      yield [next, {}]
      continue
    }
    // "She lives in a house with a garden"
    const isThingOnly = thing.person === undefined && !people.test(thing.en) && !means.test(thing.en)
    if (
      /^with(out)?$/.test(preposition) &&
      (isThingOnly || preposition === 'without') &&
      /^(live|stay|sleep|sit|wait|move|arrive)$/.test(verb) &&
      rest.extras.length > 0
    ) {
      const where = rest.extras.at(-1)!
      const what = thingInSense(thing, 'en')
      if (!where.thing || !what || where.thing.label || where.thing.isKept) continue
      const label = {
        en: '',
        fa: `${preposition === 'with' ? 'با' : 'بدون'} ${persianThing(what, { isShort: true }).replace(/^یک /, '')}`,
      }
      yield [next, { extras: [...rest.extras.slice(0, -1), { ...where, thing: { ...where.thing, label } }] }]
      continue
    }
    if (preposition === 'without' && /^(receive|buy|need|want|have|order|find|look for)$/.test(verb)) continue
    // "Turn off the light in the hall": «چراغ سالن»
    const [only] = rest.things
    const isPartOf =
      preposition === 'in' &&
      only &&
      !rest.things[1] &&
      only.isCertain &&
      isAlone({ ...only, isPlural: false }) &&
      isOfKind(thing.en, 'place')
    if (isPartOf && /^(turn o(n|ff)|switch o(n|ff)|clean|repair|fix|close|open|lock|change|paint|like)$/.test(verb)) {
      yield [next, { things: [{ ...only, owner: thing }] }]
      continue
    }
    // "I don't understand this letter from the office"
    if (
      preposition === 'from' &&
      rest.things.length > 0 &&
      /^(understand|like|love|know|answer|open|enjoy)$/.test(verb)
    )
      continue
    // "You can eat everything in the fridge"
    const isThere =
      rest.things.length > 0 &&
      /^(in|on)$/.test(preposition) &&
      (/^(list|menu)$/.test(thing.en) || isOfKind(thing.en, 'container') || isOfKind(thing.en, 'device'))
    if (isThere && /^(eat|drink|read|wear|like|want|need|sell|buy|know|love)$/.test(verb)) continue
    // "The hotel has a shuttle to the airport"
    if (preposition === 'to' && verb === 'have' && rest.things.length > 0) continue
    const isOdd =
      /^(come|go)$/.test(verb) && preposition === 'with' && thing.person === undefined && !people.test(thing.en)
    // "money for my son in Germany": it is he who is there.
    const whom = rest.extras.at(-1)
    if (
      preposition === 'in' &&
      whom?.thing &&
      /^(to|for|from)$/.test(whom.preposition!) &&
      people.test(whom.thing.en)
    ) {
      const where = thing.isKept || isOfKind(thing.en, 'place') ? thingInSense(thing, 'en') : undefined
      if (!where) continue
      const label = { en: '', fa: placeText({ kind: 'place', en: '', fa: '', preposition, thing: where }, 2) }
      yield [next, { extras: [...rest.extras.slice(0, -1), { ...whom, thing: { ...whom.thing, label } }] }]
      continue
    }
    const kind = circumstances.test(preposition) ? 'time' : 'place'
    if (isMeans && !isOdd) yield [next, add({ kind, en: '', fa: '', preposition, thing })]
  }
}
