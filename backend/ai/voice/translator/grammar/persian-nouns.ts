import { isSomebody } from './english-things.ts'
import type { Quality, Thing } from './meaning.ts'
import { withLink, withOwner, withPlural, withUnknown } from './persian-endings.ts'
import type { Person } from './verb-form.ts'

const pronouns = ['من', 'تو', 'او', 'ما', 'شما', 'آن‌ها']

/** "a copy of your passport" is one of it: «یک کپی از گذرنامه». */
const parts = /^(copy|photo|picture|video|image|screenshot|sample|scan|list|part)$/

interface Place {
  /** Whom the sentence is about: their own things are "خود". */
  subject?: Person
  /** "این کیف من است" */
  isSaid?: boolean
  /** "سفارشتان" in place of "سفارش شما" */
  isShort?: boolean
  /** "a lot of fish and rice" */
  isJoined?: boolean
  /** Things in general are told in the singular: "کفش می‌فروشیم". */
  isGeneral?: boolean
}

export function persianThing(thing: Thing, place: Place = {}): string {
  const { person, fa, before, count, qualities, label, owner, also, isPlural, isOne, isKept } = thing
  if (person !== undefined) return person === 2 && fa === 'it' ? 'آن' : pronouns[person]!
  // "my face and my hands": «صورت و دست‌هایم»
  const isSharing = owner?.person !== undefined && also?.thing.owner?.person === owner.person && !isOne
  if (also && isSharing && also.thing.owner?.en === owner.en) return persianThing({ ...thing, owner: undefined }, place)
  // "my mother and father", "the children's eyes and ears"
  if (
    also &&
    owner &&
    (owner.person !== undefined || isSomebody(owner.en)) &&
    !also.thing.owner &&
    !also.thing.isOne &&
    !also.thing.count &&
    !also.thing.isKept &&
    also.thing.person === undefined
  )
    return persianThing({ ...thing, owner: undefined, also: { ...also, thing: { ...also.thing, owner } } }, place)
  // "more fish and vegetables and less butter": «ماهی و سبزی بیشتر و کرهٔ کمتر»
  const row = [thing]
  for (let last = thing; last.also; last = last.also.thing) row.push(last.also.thing)
  const degreeOf = (one: Thing) => one.qualities.find(({ fa }) => /^(بیشتر|کمتر)$/.test(fa))?.fa
  if (
    row.length > 1 &&
    degreeOf(thing) &&
    row.every((one) => !(one.isCertain || one.owner || one.count || one.isOne))
  ) {
    const groups: { degree: string; texts: string[] }[] = []
    for (const one of row) {
      const degree = degreeOf(one)
      const text = persianThing(
        { ...one, also: undefined, qualities: one.qualities.filter(({ fa }) => fa !== degree) },
        place,
      )
      if (degree) groups.push({ degree, texts: [text] })
      else groups.at(-1)!.texts.push(text)
    }
    const said = groups.map(
      ({ degree, texts }) => `${[...texts.slice(0, -1), withLink(texts.at(-1)!)].join(' و ')} ${degree}`,
    )
    return said.length > 1 ? said.join(' و ') : `${said[0]}ی`
  }
  if (also)
    return `${persianThing({ ...thing, also: undefined }, { ...place, isJoined: true })} ${also.joint.fa} ${persianThing(
      also.thing,
      {
        ...place,
        // "my sister and her husband"
        isShort: place.isShort || also.thing.owner?.person === 2,
      },
    )}`
  const isMany =
    isPlural && !count && !place.isGeneral && !/^(چند|هیچ|هر|هر دو|خیلی|تعداد زیادی)$/.test(before?.fa ?? '')
  // "our first trip": «اولین سفر ما»
  const isCounted = /(name|floor|page|year|week|month|class|grade|place|question|row|line)$/.test(thing.en)
  const isFirst = ({ fa }: Quality) =>
    fa === 'اول' && (owner !== undefined || isMany || (thing.isCertain === true && !isCounted))
  // "the last train": «آخرین قطار»
  const isLast = ({ fa }: Quality) => fa === 'آخر' && !isCounted
  // "the only problem": «تنها مشکل»
  const most = qualities.filter(
    (quality) =>
      quality.en === 'only' || ('isMost' in quality && quality.isMost) || isFirst(quality) || isLast(quality),
  )
  const noun = isMany && !isKept ? withPlural(fa) : fa
  const others = qualities
    .filter((quality) => !most.includes(quality))
    // "two more days"
    .map((quality) => (count && quality.fa === 'بیشتر' ? { ...quality, fa: 'دیگر' } : quality))
  // "a lot of water": «آب زیادی»
  const isLots = before?.fa === 'خیلی' && !place.isJoined && !isPlural && fa !== 'مردم' && !owner
  if (isLots) others.push({ fa: 'زیاد', en: '' })
  const isOther = !count && others.some(({ very, fa }) => (very && very !== 'و') || (fa === 'دیگر' && !isMany))
  // «به وقت بیشتری نیاز دارم»
  const isMore = !count && !before && !thing.isCertain && !owner && /^(بیشتر|کمتر)$/.test(others.at(-1)?.fa ?? '')
  const isUnknown = isLots || isMore || thing.isAny || (isOther && !thing.isCertain && !owner)
  // "our partner in Dubai": «شریک ما در دبی», "a house with a garden": «خانه‌ای با حیاط».
  const isBehind =
    label !== undefined &&
    (/^(در|از|به|با|برای|بدون|دربارهٔ) /.test(label.fa) ||
      ((owner !== undefined || thing.isAny || before?.fa === 'خیلی') &&
        /^(کنار|نزدیک|پشت|بین|روی|زیر) /.test(label.fa)))
  const chain = [
    noun,
    ...others.map(({ very, fa }) => (very ? `${very} ${fa}` : fa)),
    isBehind ? '' : label?.fa,
  ].filter((part): part is string => Boolean(part))
  if (owner) {
    // «او کیفش را برداشت»: as open as "his" is.
    const isTheirs = /^(his|her|its|their)$/.test(owner.en)
    // "a part of it" is no part of one's own.
    const isOwn =
      !isTheirs && owner.person !== undefined && owner.person === place.subject && !/^(it|him|them)$/.test(owner.en)
    const last = chain.length - 1
    const isEnding =
      owner.person === 0 ||
      isTheirs ||
      (owner.person === 3 && place.subject === 3) ||
      (place.isShort && owner.person !== undefined)
    if (isEnding && !place.isSaid && !/^[⟦۰-۹]/.test(chain[last]!)) chain[last] = withOwner(chain[last]!, owner.person!)
    else if (thing.en === 'part' && owner.en === 'it' && !thing.isOne) {
      chain[last] = withUnknown(chain[last]!)
      chain.push('از آن')
    } else if ((thing.isOne || count) && parts.test(thing.en))
      chain.push(`از ${persianThing(owner, { subject: place.subject })}`)
    else
      chain.push(
        isOwn
          ? 'خود'
          : persianThing(owner, {
              subject: place.subject,
              isShort: place.isShort,
              isGeneral: count !== undefined || thing.isOne,
            }),
      )
  }
  // "a piece of paper": «یک تکه کاغذ»
  const isMeasured =
    /^(piece|bowl|pack|packet|box|bag|jar|tin|can|sack|basket|spoon)$/.test(thing.en) &&
    (isOne || count) &&
    qualities.length === 0 &&
    owner?.person === undefined &&
    !owner?.isCertain
  const linked = chain.map((part, index) =>
    !(isMeasured && index === 0) && index < chain.length - 1 && !/^(و|از) /.test(chain[index + 1]!)
      ? // «درِ گاراژ» is no "in the garage".
        part === 'در'
        ? 'درِ'
        : withLink(part)
      : part,
  )
  const isNone = before?.fa === 'هیچ' && !linked.at(-1)!.endsWith('ی')
  // "خیلی دوست دارم" is love, and no great number of friends.
  const isMuch = before?.fa === 'خیلی' && isPlural
  const much =
    fa === 'مردم' && /^(خیلی|تعداد زیادی)$/.test(before?.fa ?? '')
      ? 'خیلی از'
      : isMuch
        ? 'تعداد زیادی'
        : isLots
          ? ''
          : before?.fa === 'خیلی' && place.isJoined
            ? 'مقدار زیادی'
            : before?.fa
  const text = [
    // "a third person": «نفر سوم»
    isOne && !isUnknown && !others.some(({ fa }) => /^(دوم|سوم|چهارم)$/.test(fa)) ? 'یک' : '',
    much,
    count?.fa,
    ...most.map((quality) => (isFirst(quality) ? 'اولین' : isLast(quality) ? 'آخرین' : quality.fa)),
    ...linked,
  ]
    .filter(Boolean)
    .join(' ')
  const said = isNone || isUnknown ? withUnknown(text) : text
  return isBehind ? `${said} ${label.fa}` : said
}
