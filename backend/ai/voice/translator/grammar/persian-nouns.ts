import type { Quality, Thing } from './meaning.ts'
import { withLink, withOwner, withPlural, withUnknown } from './persian-endings.ts'
import type { Person } from './verb-form.ts'

const pronouns = ['من', 'تو', 'او', 'ما', 'شما', 'آن‌ها']

interface Place {
  /** Whom the sentence is about: their own things are "خود". */
  subject?: Person
  /** "این کیف من است" */
  isSaid?: boolean
  /** "سفارشتان" in place of "سفارش شما" */
  isShort?: boolean
  /** Things in general are told in the singular: "کفش می‌فروشیم". */
  isGeneral?: boolean
}

export function persianThing(thing: Thing, place: Place = {}): string {
  const { person, fa, before, count, qualities, label, owner, also, isPlural, isOne, isKept } = thing
  if (person !== undefined) return person === 2 && fa === 'it' ? 'آن' : pronouns[person]!
  // "my mother and father"
  if (
    also &&
    owner?.person !== undefined &&
    !also.thing.owner &&
    !also.thing.isOne &&
    !also.thing.isKept &&
    also.thing.person === undefined
  )
    return persianThing({ ...thing, owner: undefined, also: { ...also, thing: { ...also.thing, owner } } }, place)
  if (also)
    return `${persianThing({ ...thing, also: undefined }, place)} ${also.joint.fa} ${persianThing(also.thing, place)}`
  const isMany = isPlural && !count && !place.isGeneral && !/^(چند|هیچ|هر|خیلی|تعداد زیادی)$/.test(before?.fa ?? '')
  // "our first trip": «اولین سفر ما»
  const isFirst = ({ fa }: Quality) => fa === 'اول' && owner !== undefined
  const most = qualities.filter((quality) => ('isMost' in quality && quality.isMost) || isFirst(quality))
  const noun = isMany && !isKept ? withPlural(fa) : fa
  const others = qualities
    .filter((quality) => !most.includes(quality))
    // "two more days"
    .map((quality) => (count && quality.fa === 'بیشتر' ? { ...quality, fa: 'دیگر' } : quality))
  const isOther = !count && others.some(({ very, fa }) => very || fa === 'دیگر')
  const isUnknown = thing.isAny || (isOther && !thing.isCertain && !owner)
  const chain = [noun, ...others.map(({ very, fa }) => (very ? `${very} ${fa}` : fa)), label?.fa].filter(
    (part): part is string => Boolean(part),
  )
  if (owner) {
    const isOwn = owner.person !== undefined && owner.person === place.subject
    const last = chain.length - 1
    const isEnding = owner.person === 0 || (place.isShort && owner.person !== undefined)
    if (isEnding && !place.isSaid && !/^[⟦۰-۹]/.test(chain[last]!)) chain[last] = withOwner(chain[last]!, owner.person!)
    else chain.push(isOwn ? 'خود' : persianThing(owner, { subject: place.subject, isGeneral: count !== undefined }))
  }
  const linked = chain.map((part, index) =>
    index < chain.length - 1 && !/^([۰-۹]|(در|از|کنار|نزدیک|پشت|بین) )/.test(chain[index + 1]!) ? withLink(part) : part,
  )
  const isNone = before?.fa === 'هیچ' && !/[یاوه]$/.test(linked.at(-1)!)
  // "خیلی دوست دارم" is love, and no great number of friends.
  const isMuch = before?.fa === 'خیلی' && isPlural
  const much =
    fa === 'مردم' && /^(خیلی|تعداد زیادی)$/.test(before?.fa ?? '') ? 'خیلی از' : isMuch ? 'تعداد زیادی' : before?.fa
  const text = [
    isOne && !isUnknown ? 'یک' : '',
    much,
    count?.fa,
    ...most.map((quality) => (isFirst(quality) ? 'اولین' : quality.fa)),
    ...linked,
  ]
    .filter(Boolean)
    .join(' ')
  return isNone || isUnknown ? withUnknown(text) : text
}
