import { massNouns, pluralOf } from './english-endings.ts'
import type { Thing } from './meaning.ts'

export const people =
  /^(customer|buyer|seller|doctor|manager|boss|friend|teacher|professor|student|colleague|employee|neighbor|guest|father|mother|brother|sister|son|daughter|boy|girl|child|baby|wife|husband|spouse|landlord|tenant|user|anyone|nobody|everyone|driver|patient|lawyer|nurse|grandfather|grandmother|uncle|aunt|person|man|woman|family|company|accountant|secretary|dentist)$/
export const streets =
  /^(street|square|alley|hotel|restaurant|cafe|university|bank|hospital|station|boulevard|clinic|airport)$/

const subjects = ['I', 'you', 'he', 'we', 'you', 'they']
const objects = ['me', 'you', 'him', 'us', 'you', 'them']
const owners = ['my', 'your', 'his', 'our', 'your', 'their']

export const articleFor = (en: string) => (/^([aeio]|un(?!i)|u(?!ni|s))/.test(en) || /^hour/.test(en) ? 'an' : 'a')

/** "free shipping" is counted no more than "shipping". */
const isMass = (en: string) => massNouns.test(en.split(' ').at(-1)!)

/** They have no singular. */
const always =
  /(clothes|trousers|pants|glasses|documents|parents|sneakers|funds|conditions|details|features|specifications|hours)$/

const isMany = ({ en, count, before, isPlural }: Thing) =>
  isPlural ||
  always.test(en) ||
  (count !== undefined && !/^(1|one)$/.test(count.en)) ||
  /^(several|some|all|many of|none of|both)$/.test(before?.en ?? '')

export const isSeveral = (thing: Thing): boolean =>
  Boolean(thing.also) || (isMany(thing) && !thing.isKept && (always.test(thing.en) || !isMass(thing.en)))

type Role = 'subject' | 'object' | 'said'

/** A thing with its "the" or "a". Whom a sentence is about are known; what is said of them is new. */
export function englishThing(thing: Thing, role: Role = 'object', isKnown = role === 'subject'): string {
  const { person, en, before, count, qualities, label, owner, also, isKept, isOne, isCertain } = thing
  if (person !== undefined) return (role === 'object' ? objects : subjects)[person]!
  if (also)
    return `${englishThing({ ...thing, also: undefined }, role, isKnown)} ${also.joint.en} ${englishThing(also.thing, role, isKnown)}`
  const isPlural = isMany(thing) && !isKept
  const single = owner ? (kin[en] ?? en) : en
  const noun = isPlural ? pluralOf(single) : single
  const words = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' ')
  const named = owner?.isKept && streets.test(en)
  if (named)
    return words(
      owner.en,
      en.replace(/^./, (letter) => letter.toUpperCase()),
      label?.en,
    )
  const isAdjunct = owner && isBare(owner)
  const core = words(
    count?.en,
    ...qualities.map((quality) => quality.en),
    isAdjunct ? owner.en : undefined,
    noun,
    label?.en,
  )
  const all = owner && before ? `${before.en} ` : ''
  if (owner?.person !== undefined)
    return `${all}${owner.en === 'own' ? 'your' : owner.person === 2 ? 'its' : owners[owner.person]} ${core}`
  if (owner && !isAdjunct) {
    const isOwner = people.test(owner.en) || owner.isKept || /^(day|week|month|year)$/.test(owner.en)
    if (isOwner) {
      const who = englishThing(owner, 'subject')
      return `${all}${who}${who.endsWith('s') ? '’' : '’s'} ${core}`
    }
    return `${all}the ${core} ${/^(quote|invoice|ticket|receipt|reservation)$/.test(en) ? 'for' : 'of'} ${englishThing(owner, 'object', true)}`
  }
  if (before) return `${isPlural ? (severalOf[before.en] ?? before.en) : before.en} ${core}`
  if (isOne) return `${articleFor(core)} ${core}`
  if (isKept || label || /^(free )?shipping$/.test(core)) return core
  if (isKnown || isCertain)
    return /^(the|all|both) /.test(core) || (isPlural && !isCertain && !count)
      ? isKnown && isPlural
        ? `the ${core}`
        : core
      : count && !isCertain
        ? core
        : `the ${core}`
  if (isPlural || count || isMass(en)) return core
  return `${articleFor(core)} ${core}`
}

/** Of one's own a boy is a son. */
const kin: Record<string, string> = { boy: 'son', girl: 'daughter', woman: 'wife' }

const severalOf: Record<string, string> = {
  'none of': 'none of the',
  this: 'these',
  that: 'those',
  a: 'some',
  no: 'no',
}

/** "order number", "language class": a noun alone goes before the other. */
export const isBare = (owner: Thing) =>
  owner.person === undefined &&
  !owner.isKept &&
  !owner.before &&
  !owner.owner &&
  !owner.isPlural &&
  !owner.count &&
  !owner.label &&
  !owner.also &&
  owner.qualities.length === 0 &&
  !people.test(owner.en)
