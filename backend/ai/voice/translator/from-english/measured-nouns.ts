/*
 * Reworks the quantity, number and qualities of a noun read from English so that they suit
 * Persian. The steps run in order on copies, and the first that returns ends the work, so an early
 * case keeps a noun from the later ones. A joined second noun passes through the same steps before
 * the first does.
 */
import { isMass } from '../grammar/english-things.ts'
import { isOneOf } from './frames.ts'
import type { Noun } from './parts.ts'

/** "some money", "any help" */
export function inMeasure(given: Noun): Noun {
  // "two eggs and some flour"
  const read = given.also ? { ...given, also: { ...given.also, thing: inMeasure(given.also.thing) } } : given
  const thing = read.count?.en === 'one' || read.count?.en === '1' ? { ...read, isPlural: false } : read
  if (thing.en === 'sport' && thing.isPlural && !thing.isCertain && !thing.count) return { ...thing, isPlural: false }
  // "a new pair of shoes": the shoes are new.
  const { owner, qualities } = thing
  // A quality that picks out or sizes the portion stays with it: "the second cup of tea" keeps
  // "second" on the cup.
  const isWhich = qualities.some(({ en }) =>
    /^(last|next|first|second|third|other|big|small|large|huge|tiny)$/.test(en),
  )
  // The emptied qualities keep the inner call from coming back here. An owner with a person, as in
  // "my new cup", takes over nothing.
  if (
    /^(pair|cup|glass|slice|piece)$/.test(thing.en) &&
    qualities.length > 0 &&
    !isWhich &&
    owner &&
    owner.person === undefined
  )
    return inMeasure({ ...thing, qualities: [], owner: { ...owner, qualities: [...qualities, ...owner.qualities] } })
  const isSome = thing.before?.en === 'some'
  // "some flour", of which there are no two
  if (isSome && thing.before?.fa === 'چند' && !thing.isPlural && !thing.isKept && thing.en !== 'people')
    return { ...thing, before: { fa: 'مقداری', en: 'some' } }
  // "a little girl" is small.
  const isSmall =
    /^(کمی|مقداری)$/.test(thing.before?.fa ?? '') &&
    thing.before?.en !== 'some' &&
    !thing.isPlural &&
    !isOneOf(thing, ['food', 'drink'])
  if (
    isSmall &&
    isOneOf(thing, ['person', 'animal', 'place', 'furniture', 'vehicle', 'clothes', 'device', 'container'])
  )
    return { ...thing, before: undefined, isOne: true, qualities: [...thing.qualities, { fa: 'کوچک', en: 'little' }] }
  if (/^(piano|guitar|violin|drums)$/.test(thing.en) && !thing.owner) return { ...thing, isCertain: false }
  if (thing.en === 'people' && /^(خیلی|تعداد زیادی)$/.test(thing.before?.fa ?? '') && thing.qualities.length === 0)
    return { ...thing, fa: 'خیلی‌ها', isKept: true, isPlural: true, before: undefined }
  // Everything below is for mass nouns whose wording isn't fixed yet.
  if (!isMass(thing.en) || thing.isKept) return thing
  // Only people with qualities get this far, since the bare ones returned above: "many old people"
  // ends with "old" and then "many" as qualities.
  if (thing.en === 'people' && /^(خیلی|تعداد زیادی)$/.test(thing.before?.fa ?? ''))
    return {
      ...thing,
      fa: 'آدم',
      isPlural: true,
      before: undefined,
      isAny: true,
      qualities: [...thing.qualities, { fa: 'زیاد', en: 'many' }],
    }
  // "Some people don't like dogs"
  if (thing.en === 'people' && isSome && thing.qualities.length > 0)
    return { ...thing, en: 'person', fa: 'آدم', isPlural: false, before: undefined, count: { fa: 'چند', en: 'some' } }
  if (thing.en === 'people' && isSome)
    return { ...thing, fa: 'بعضی‌ها', isKept: true, isPlural: true, before: undefined }
  const isLittle = thing.qualities.some(({ en }) => en === 'little')
  // This overwrites any earlier isAny: only "little" among the qualities sets it.
  return { ...thing, isAny: isLittle, before: isSome ? { fa: 'مقداری', en: 'some' } : thing.before }
}
