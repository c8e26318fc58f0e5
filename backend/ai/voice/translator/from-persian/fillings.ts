/*
 * Matches the parts of a Persian clause with the slots of a verb's frames, giving candidate
 * clauses with a cost. `filledBy` tries the frames in their order and hands them to `fillings`,
 * which consumes parts from a working list, then settles the subject, and gives up with an empty
 * list as soon as something needed is missing or something is left that has no role. `fillBefore`
 * does a smaller version of this for a verb standing before another one, and returns the unused
 * parts to its caller. The lists in `state` are not changed, so the same state can be tried again
 * with the next frame.
 */
import { isMass } from '../grammar/english-things.ts'
import { isPersonName } from '../grammar/english-words.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import { type Frame, fits } from './frames.ts'
import { agrees, doubtOf } from './likely.ts'
import { type Clause, isBareNoun, type Part, type State, soFar, type Verb, whom } from './parts.ts'
import { saidOf } from './said-of.ts'

/** What they mean hangs on what «ـش» stands for. */
const many = /^(بستن|گرفتن|خوردن|زدن|کشیدن)$/

/**
 * A noun passes by its kind, as one of three kinds of doctor, or as a kept capitalised name that
 * isn't a person's. `fillings` relies on this to accept a destination that has no preposition, so
 * widening it lets more plain nouns be read as where someone goes.
 */
export const isGoalOf = (thing: Thing): boolean =>
  thing.person === undefined &&
  (['place', 'event', 'business'].some((kind) => isThingOfKind(thing.en, kind)) ||
    /^(doctor|dentist|vet)$/.test(thing.en) ||
    (thing.isKept === true && /^[A-Z]/.test(thing.en) && !isPersonName(thing.en.toLowerCase())))

/** What a verb before another one takes for itself: "به من قول داد که بیاید". */
export function fillBefore(frame: Frame, parts: readonly Part[], verb: Verb) {
  const filled = new Map<string, Part>()
  let rest = [...parts]
  for (const slot of frame.slots) {
    // The slot for the other verb has no part of its own here.
    if (slot.name === 'v') continue
    const part = rest.find(({ as, key, thing }) => as === 'with' && key === slot.name && thing && fits(slot, thing))
    // Removal goes by identity, so one part can't fill two slots, while an equal second part stays
    // available.
    if (part) rest = rest.filter((one) => one !== part)
    else if (verb.whom === undefined && !slot.isOptional) return undefined
    filled.set(slot.name, part ?? { as: 'with', en: '', thing: whom(verb.whom!) })
  }
  let subject: Thing | undefined
  if (frame.owned) {
    const owner = rest.find(
      ({ as, thing }) => as === 'thing' && thing?.fa && plain(thing.fa) === frame.owned && thing.owner,
    )
    // An owned frame needs its noun together with an owner, because that owner becomes the English
    // subject.
    if (!owner) return undefined
    subject = owner.thing!.owner
    rest = rest.filter((part) => part !== owner)
  }
  return { filled, rest, subject }
}

/**
 * Drops the zero-width non-joiner, so that a noun written with it or without it gives the same
 * result when compared with `frame.owned`.
 */
const plain = (word: string) => word.replace(/\u200c/g, '')

/** All ways in which the parts of a clause may be what its verb asks for. */
export function filledBy(verb: Verb, state: State, gap?: Thing): Clause[] {
  const found: Clause[] = []
  for (const [order, frame] of verb.frames.entries()) {
    // A frame with a slot for another verb gives no clause here; `fillBefore` is what accepts such
    // frames.
    if (frame.slots.some(({ name }) => name === 'v')) continue
    // "راننده پیدا نکرد": he found nothing, or nobody found him.
    const isOpen =
      frame.slots.some(({ name }) => name === 'o') &&
      state.parts.filter(({ as, isObject }) => as === 'thing' && !isObject).length === 1
    // The second run keeps the lone unmarked noun from becoming the object, which leaves it free
    // to be the subject. Both readings may succeed, and then both are returned with their own
    // costs.
    const made = [...fillings(verb, frame, state, gap), ...(isOpen ? fillings(verb, frame, state, gap, true) : [])]
    // Earlier frames are slightly cheaper, and narrow slots earn a discount whether or not an
    // optional one was filled. The third frame with one slot for food gets 2 * 0.02 - 0.3 = -0.26,
    // but with the vague kind "other" it gets 0.04 - 0.1 = -0.06.
    for (const clause of made)
      found.push({
        ...clause,
        cost:
          clause.cost +
          order * 0.02 -
          (frame.isDenied ? 0.3 : 0) -
          frame.slots.reduce(
            (sum, { kinds, words }) => sum + (kinds?.[0] === 'other' ? 0.1 : kinds || words ? 0.3 : 0),
            0,
          ),
      })
  }
  return found
}

/**
 * Gives one clause at most. `rest` holds what has no role yet, and `isGapOpen` tells whether `gap`
 * still needs its place as object or subject. The slots come first and the subject after them,
 * since the subject is picked from the nouns that the slots leave over.
 */
function fillings(verb: Verb, frame: Frame, state: State, gap?: Thing, isSubjectNamed = false): Clause[] {
  const filled = new Map<string, Part>()
  let rest = [...state.parts]
  let cost = state.cost
  let isGapOpen = gap !== undefined
  const take = (name: string, part: Part) => {
    filled.set(name, part)
    rest = rest.filter((one) => one !== part)
  }
  let subject: Thing | undefined
  // «پیدا نکردم» couldn't, «هنوز پیدا نکردید؟» asks whether.
  const isUnable =
    verb.form.isNegative &&
    (verb.time === 'present' ||
      (verb.time === 'past' && !/^[14]$/.test(`${verb.form.person}`) && !rest.some(({ en }) => en === 'still')))
  // Endings count from 0 for "I" to 5 for "they". «پیدا نکردم» is past with 0 and passes as
  // "couldn't"; «پیدا نکردید» has 4, so a denied frame is dropped.
  if (frame.isDenied && !isUnable) return []
  if (frame.isMine && !/^[03]$/.test(`${verb.form.person}`)) return []
  // «داشت می‌رفت»: both say who, and when.
  const { isOngoing: helper } = state
  // A helper must share the verb's ending, and a past helper goes with the time "lasting", any
  // other with "present". A mismatch means that the two don't form one verb.
  if (helper && (helper.person !== verb.form.person || verb.time !== (helper.tense === 'past' ? 'lasting' : 'present')))
    return []
  if (frame.isFelt) {
    if (verb.whom === undefined) return []
    subject = whom(verb.whom)
  }
  if (frame.owned) {
    const owner = rest.find(
      ({ as, thing }) => as === 'thing' && thing && plain(thing.fa) === frame.owned && thing.owner,
    )
    if (!owner) return []
    subject = owner.thing!.owner
    rest = rest.filter((part) => part !== owner)
    cost -= 0.5
  }
  // A function and not a list, because `rest` is replaced whenever a part is taken and later steps
  // must see what remains.
  const things = () => rest.filter(({ as }) => as === 'thing')
  const needed = frame.slots.filter(({ name, isOptional }) => !isOptional && !/^(that|q)$/.test(name))
  for (const slot of frame.slots) {
    const { name } = slot
    if (/^(that|q)$/.test(name)) continue
    // In the passive this slot stays empty: what was done to is looked for among the remaining
    // nouns after the loop.
    if (verb.isPassive && name === 'o') continue
    if (name === 'o' || name === 'money') {
      const price = name === 'money' ? rest.find(({ as, en }) => as === 'ask' && en === 'how much') : undefined
      if (price) {
        take(name, price)
        continue
      }
      // An object is sought in a fixed order: a noun asked about with "what", one marked by «را»,
      // the verb's own ending, the last unmarked noun, the gap, and finally an implied "it".
      // Moving a later source forward would let a guess win over what the sentence marks.
      const marked = rest.find(({ isObject, thing }) => isObject && thing && fits(slot, thing))
      const bare = things().filter(({ isObject }) => !isObject)
      // «کی بیارم؟» asks when, «کی را بیارم؟» whom.
      const last = isSubjectNamed || bare.at(-1)?.thing?.en === 'who' ? undefined : bare.at(-1)
      const { person } = verb.form
      // A pronoun that agrees with the ending, as «من» with "I", is the subject said aloud and
      // must not become the object.
      const isSelf = last?.thing?.person !== undefined && last.thing.person === person
      // "اسباب‌بازی چی دارید؟"
      const what = bare.find(({ thing, isAsked }) => isAsked && thing!.en === 'what')
      // Limited to the endings for "I", "we" and "you", where the other noun can't be the subject.
      // With "he" or "they" it might be the one who acts.
      const kind =
        what && bare.length === 2 && /^[0134]$/.test(`${person}`) ? bare.find((part) => part !== what)! : undefined
      if (kind && what) {
        // Both parts leave the list and come back as one object: "toy" and "what" become "what
        // toys", while a mass noun stays singular.
        rest = rest.filter((part) => part !== what)
        rest = rest.filter((part) => part !== kind)
        filled.set(name, {
          ...kind,
          isAsked: true,
          thing: { ...kind.thing!, isOne: false, isPlural: !isMass(kind.thing!.en), before: { fa: 'چه', en: 'what' } },
        })
      } else if (marked) take(name, marked)
      else if (verb.whom === 2 && !verb.elements && many.test(verb.form.infinitive)) return []
      else if (verb.whom !== undefined && fits(slot, whom(verb.whom)))
        filled.set(name, { as: 'thing', en: '', thing: whom(verb.whom) })
      // «پشه‌ها اذیت کردند»: those that are known have their «را» as an object.
      else if (
        last &&
        !isSelf &&
        last.thing!.person === undefined &&
        // «نمی‌خوام کسی بدونه»: as an object it would have its «را».
        last.thing!.en !== 'anyone' &&
        fits(slot, last.thing!) &&
        // «بیا خونه ما» is where to come.
        !(last.thing!.owner?.person !== undefined && isThingOfKind(last.thing!.en, 'place') && !verb.elements) &&
        !(
          last.thing!.isPlural &&
          isBareNoun(last.thing!) &&
          !last.thing!.isOne &&
          bare.length === 1 &&
          verb.form.person === 5
        )
      )
        take(name, last)
      else if (isGapOpen && fits(slot, gap!)) {
        // `isGone` marks the thing as standing outside this clause. Closing the gap keeps it from
        // being used again as the subject.
        filled.set(name, { as: 'thing', en: '', thing: { ...gap!, isGone: true } })
        isGapOpen = false
      } else if (slot.isOptional) continue
      else if (
        !slot.kinds &&
        !slot.words &&
        needed.filter(({ name }) => name !== 'به' || !rest.some(({ key }) => key === 'به')).length === 1 &&
        (frame.aspect === 'once' || /^(like|say) /.test(frame.text)) &&
        (!last || isSelf) &&
        (verb.form.infinitive !== 'گرفتن' || verb.elements)
      ) {
        // «لطفاً بفرستید»: both know what.
        filled.set(name, { as: 'thing', en: '', thing: whom(2), isImplied: true })
        // An object that nobody mentioned is a weak guess, so this penalty lets a reading with a
        // real object win.
        cost += 0.9
      } else return []
    } else if (name === 'p') {
      const being = saidOf(verb, slot.isOptional, state, rest)
      if (!being) return []
      if (being.instead) {
        // "be missing" carries the denial in itself; keeping the negative form as well would say
        // it twice.
        const isNegative = verb.form.isNegative && being.instead !== 'be missing'
        const other = { ...verb, isBeing: false, form: { ...verb.form, isNegative } }
        // Starts afresh from `state` with a frame that has no slots, so parts taken so far are
        // available again.
        return fillings(other, { text: being.instead, slots: [], aspect: 's' }, state, gap)
      }
      cost += being.cost
      if (being.said) take(name, being.said)
    } else if (name === 'time') {
      const span = rest.find(
        ({ as, en }) => (as === 'when' && en.startsWith('for ')) || (as === 'ask' && /^how (long|much|many)/.test(en)),
      )
      if (!span) return []
      take(name, span)
    } else {
      // Tries a part with the right preposition, then an unmarked destination, then "where". A
      // lone noun with a "he" ending could be the one who goes, so there it must be a bare
      // "doctor" or "dentist", unless the verb has a pronoun ending.
      const part =
        // «خانهٔ دوستم می‌مانم», but "stay in the hospital"
        (frame.text === 'stay at {در}'
          ? undefined
          : rest.find(({ as, key, thing }) => as === 'with' && key === name && thing && fits(slot, thing))) ??
        // «رفتم دکتر», «بریم سینما»
        ((name === 'به' && /^(go|come|travel|get|return)\b/.test(frame.text)) ||
        (name === 'در' &&
          /^(enroll|register|attend|get into|get off at|be accepted|pass|gather|stay at)/.test(frame.text))
          ? things().find(
              ({ thing, isObject }) =>
                !isObject &&
                isGoalOf(thing!) &&
                fits(slot, thing!) &&
                (things().length > 1 ||
                  verb.form.person !== 2 ||
                  verb.whom !== undefined ||
                  // «باید دکتر برود»
                  (isBareNoun(thing!) && /^(doctor|dentist)$/.test(thing!.en))),
            )
          : undefined) ??
        (name === 'به' && /^(go|come)\b/.test(frame.text)
          ? rest.find(({ as, en }) => as === 'ask' && en === 'where')
          : undefined)
      // "مهندس ساختمان می‌آید" comes to no building.
      if (part?.as === 'thing' && things().length > 1) cost += 0.3
      // A pronoun ending can stand for the missing phrase, but not where the frame has an object
      // slot, since it would be that object, nor when it has been used already.
      if (part) take(name, part)
      else if (
        verb.whom !== undefined &&
        !frame.isFelt &&
        !name.includes(' ') &&
        !frame.slots.some(({ name }) => name === 'o') &&
        ![...filled.values()].some(({ thing }) => thing?.person === verb.whom)
      )
        filled.set(name, { as: 'with', en: '', thing: whom(verb.whom) })
      else if (!slot.isOptional) return []
    }
  }
  // A pronoun ending that found no slot would vanish from the translation, so the frame is
  // refused.
  if (
    verb.whom !== undefined &&
    !frame.isFelt &&
    ![...filled.values()].some(({ thing }) => thing?.person === verb.whom)
  )
    return []
  // "تحویل داده شد": what was done must fit, too.
  const done = verb.isPassive ? frame.slots.find(({ name }) => name === 'o') : undefined
  // This also refuses the frame when no noun is left, as with a subject that is told by the ending
  // alone.
  if (done && (done.kinds || done.words) && !things().some(({ thing }) => fits(done, thing!))) return []
  let bare = things()
  // "پدرم سرش درد می‌کند", "بابام حالش خوب نیست": whose it is stands before it.
  const [topic, own] = bare
  // In «بابام حالش خوب نیست» the owner "his" is replaced by "my dad", and the separate noun is
  // removed. Otherwise two nouns would remain and the check below would refuse the clause.
  if (topic && own?.thing?.owner?.person === 2 && topic.thing!.person === undefined && !topic.isObject) {
    const told = { ...own, thing: { ...own.thing, owner: topic.thing! } }
    rest = rest.map((part) => (part === own ? told : part)).filter((part) => part !== topic)
    bare = things()
  } else if (topic && subject?.person === 2 && topic.thing!.person === undefined) {
    // The "he" or "she" found earlier gives way to the noun that names the person, which is then
    // taken as subject below.
    subject = undefined
  }
  // At this point one unmarked noun may remain, for the subject. Anything more has no role in this
  // frame.
  if (bare.length > 1 || bare.some(({ isObject }) => isObject)) return []
  // "همه نگرانت هستیم"
  if (bare[0]?.thing?.en === 'everyone' && verb.form.person === 3) {
    // "everyone" would clash with a "we" ending, so it becomes an early "all" and the ending keeps
    // telling the subject.
    const [all] = bare
    rest = rest.map((part): Part => (part === all ? { as: 'how', en: 'all', isEarly: true } : part))
    bare = things()
  }
  // «من از این غذا خوشم نمی‌آید»
  const [self] = bare
  if (frame.isFelt && self?.thing?.person !== undefined && self.thing.person === subject?.person) {
    // The pronoun repeats the subject that the ending gave; left in, it would count as a second
    // subject.
    rest = rest.filter((part) => part !== self)
    bare = things()
  }
  const isAskedSubject = bare[0]?.isAsked
  if (bare[0]) {
    // A subject that is already settled leaves no room for another noun, and a reflexive such as
    // "myself" can't be one.
    if (subject || /sel(f|ves)$/.test(bare[0].thing!.en)) return []
    subject = bare[0].thing!
    if (!agrees(subject, verb)) return []
    rest = rest.filter((part) => part !== bare[0])
  } else if (
    isGapOpen &&
    verb.form.person !== 0 &&
    verb.form.person !== 1 &&
    verb.form.person !== 3 &&
    verb.form.person !== 4
  ) {
    // Reached with the endings for "he" and "they", as the others name a speaker or listener and
    // leave no room for the gap.
    subject = { ...gap!, isGone: true }
    isGapOpen = false
  }
  // A gap that is neither object nor subject means that this frame can't belong to the clause.
  if (isGapOpen) return []
  // «اینجا می‌شود سیم‌کارت خرید؟»: anybody, so I as well.
  const isAnyone =
    state.mode?.mode === 'can' &&
    state.before.length === 0 &&
    verb.time === 'past' &&
    verb.form.person === 2 &&
    !subject &&
    !things().length
  // Runs again as a wish said by "I". The changed time makes the condition above false, so this
  // happens once.
  if (isAnyone)
    return fillings(
      { ...verb, time: 'wish', form: { ...verb.form, tense: 'wish', person: 0 } },
      frame,
      state,
      gap,
      isSubjectNamed,
    )
  const doubt = doubtOf({ verb, frame, state, filled, subject, rest })
  // `undefined` rules the reading out, whereas a number merely makes it dearer.
  if (doubt === undefined) return []
  cost += doubt
  const { mode, isOngoing } = state
  // «قرار بود بدهی»: you were.
  const before = state.before.map((level) =>
    level.frame.text.startsWith('be supposed')
      ? { ...level, verb: { ...level.verb, form: { ...level.verb.form, person: verb.form.person } } }
      : level,
  )
  // «چطوری خاموشش می‌کنند؟» asks how one does it.
  const isHowTo =
    !subject &&
    verb.form.person === 5 &&
    verb.time === 'present' &&
    !verb.isBeing &&
    rest.some(({ en }) => en === 'how')
  // The more of the clause is explained, the cheaper it gets. One filled object, a verb with
  // `elements` and a subject in a frame that names its subjects take off 0.1 + 0.3 + 0.3 = 0.7;
  // the slot "p" earns nothing.
  return [
    {
      verb: isHowTo ? { ...verb, form: { ...verb.form, person: 4 } } : verb,
      frame: isHowTo ? { ...frame, aspect: 's' } : frame,
      filled,
      subject,
      isAskedSubject,
      // «یه روز بیا»
      others: rest.flatMap((part): Part[] =>
        part.en === 'for one day' && (frame.aspect === 'once' || verb.time === 'wish')
          ? [{ ...part, en: 'one day' }]
          : // "از کی اینجا زندگی می‌کنید؟"
            part.en === 'since when' &&
              verb.time === 'present' &&
              state.before.length === 0 &&
              !state.mode &&
              !/^(start|begin|open|close)/.test(frame.text)
            ? [
                { ...part, en: 'how long' },
                { as: 'when', en: soFar },
              ]
            : [part],
      ),
      mode,
      before,
      isOngoing: isOngoing !== undefined,
      next: verb.next,
      cost:
        cost -
        [...filled.keys()].filter((name) => name !== 'p').length * 0.1 -
        (verb.elements ? 0.3 : 0) -
        (subject && (frame.subjects || frame.subjectWords) ? 0.3 : 0),
    },
  ]
}
