import { englishThing, isMass, isSomebody } from '../grammar/english-things.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import type { Token } from '../grammar/tokens.ts'
import { ownerOf } from './is-sure.ts'
import type { Phrase } from './phrase.ts'
import { kept, plainly, type Reader } from './phrase.ts'

/** "خانهٔ پدرم", "شرکت پارس": what something belongs to. */
export function withOwner(tokens: readonly Token[], next: number, thing: Thing, cost: number, read: Reader): Phrase[] {
  const found: Phrase[] = []
  const following = joins.test(tokens[next]!.plain) ? [] : read(tokens, next)
  for (const owner of following) {
    if (
      owner.isAsked ||
      /^(anyone|anything|nobody|nothing|one|this|these|.*sel(f|ves))$/.test(owner.thing.en) ||
      !mayOwn(thing, owner.thing)
    )
      continue
    const isCertain = thing.isCertain || owner.thing.person !== undefined || owner.thing.isKept
    // "رزرو میز برای چهار نفر": what tells more stands behind both in English.
    const { place, ...whose } = owner.thing
    const isOdd =
      (/^th(is|at)$/.test(thing.before?.en ?? '') && isSomebody(whose.en) && !whose.owner) ||
      (isSomebody(thing.en) && isSomebody(whose.en) && whose.person === undefined && !whose.owner && !whose.isKept)
        ? 1
        : 0
    // "حسابدار یک شرکت کوچک"
    if (isSomebody(thing.en) && whose.isOne && isThingOfKind(whose.en, 'business')) {
      found.push({
        ...owner,
        thing: { ...thing, isOne: true, place: `at ${englishThing(whose)}` },
        cost: cost + owner.cost,
      })
      continue
    }
    // "فارغ‌التحصیل رشتهٔ حسابداری"
    if (
      /^(graduate|student)$/.test(thing.en) &&
      whose.en === 'major' &&
      whose.owner &&
      whose.owner.person === undefined
    ) {
      found.push({ ...owner, thing: { ...thing, isOne: true, owner: whose.owner }, cost: cost + owner.cost })
      continue
    }
    // "دکتر متخصص پوست"
    if (thing.en === 'doctor' && /(ist|ian|surgeon|specialist)$/.test(whose.en) && isSomebody(whose.en)) {
      found.push({ ...owner, thing: { ...whose, before: thing.before, isOne: thing.isOne }, cost: cost + owner.cost })
      continue
    }
    // "فصل پاییز"
    if (thing.en === 'season' && isThingOfKind(whose.en, 'season')) {
      found.push({ ...owner, thing: whose, cost: cost + owner.cost })
      continue
    }
    // "نصف مبلغ"
    if (/^(half|rest|remainder)$/.test(thing.en)) {
      found.push({
        ...owner,
        thing: kept('', `${thing.en === 'half' ? 'half' : 'the rest'} of ${englishThing(whose, 'object', true)}`),
        cost: cost + owner.cost,
      })
      continue
    }
    // "اتاق آگهی‌تان"
    if (
      /^(advertisement|ad|site|website|catalogue|catalog|list|menu|photo|page)$/.test(whose.en) &&
      whose.owner?.person !== undefined &&
      ['place', 'device', 'vehicle', 'clothes', 'furniture', 'food'].some((kind) => isThingOfKind(thing.en, kind))
    ) {
      found.push({
        ...owner,
        thing: {
          ...thing,
          isCertain: true,
          place: `${/site|menu|list|page/.test(whose.en) ? 'on' : 'in'} ${englishThing(whose)}`,
        },
        cost: cost + owner.cost,
      })
      continue
    }
    // "شرکت پارس"
    if (
      whose.isKept &&
      /^[A-Z]/.test(whose.en) &&
      /^(company|group|institute|clinic|school|store|shop)$/.test(thing.en) &&
      !thing.owner
    ) {
      found.push({
        ...owner,
        thing: kept('', `${whose.en} ${thing.en.replace(/^./, (letter) => letter.toUpperCase())}`),
        cost: cost + owner.cost,
      })
      continue
    }
    // "مغازهٔ شیرینی‌فروشی"
    if (/^(shop|store)$/.test(thing.en) && / (shop|store)$/.test(whose.en) && thing.qualities.length === 0) {
      found.push({ ...owner, thing: { ...thing, en: whose.en, owner: whose.owner }, cost: cost + owner.cost })
      continue
    }
    // "ساعت پروازم"
    const isWhen = thing.en === 'hour' && ['event', 'vehicle'].some((kind) => isThingOfKind(whose.en, kind))
    if (isWhen) thing = { ...thing, en: 'time' }
    const isNumber = whose.en === 'number' && whose.label && !thing.label
    const owned = isNumber
      ? { ...thing, label: { fa: '', en: `number ${whose.label!.en}` } }
      : { ...thing, owner: whose, isCertain }
    const whole = { ...owned, place: place ?? thing.place }
    found.push({ ...owner, thing: whole, cost: cost + owner.cost + 0.15 + isOdd })
    // "نمایندگی فروش شما در ایران"
    if (!owner.isObject && owner.being === undefined && tokens[owner.next])
      found.push(...withPlace(tokens, owner.next, whole, cost + owner.cost + 0.15 + isOdd, read))
  }
  return found
}

/** "نان و پنیر" */
export function alsoAt(tokens: readonly Token[], at: number, thing: Thing, cost: number, read: Reader): Phrase[] {
  // "تخم‌مرغ، شیر و نان"
  const isList = tokens[at]?.plain === ','
  const joint = isList
    ? { fa: '،', en: ',' }
    : { و: { fa: 'و', en: 'and' }, یا: { fa: 'یا', en: 'or' } }[tokens[at]?.plain ?? '']
  return (joint ? read(tokens, at + 1) : []).flatMap((other) =>
    other.thing.person !== undefined || other.isAsked || (isList && !other.thing.also)
      ? []
      : [{ ...other, thing: { ...thing, also: { joint: joint!, thing: other.thing } }, cost: cost + other.cost + 0.3 }],
  )
}

const joins = /^(و|یا|که|را|رو|هم|به|از|با|در|تا|برای|,)$/

/** What may have its own "to Dubai", "for Saturday", "without sugar" behind it. */
const directed: Record<string, [heads: RegExp, en: string]> = {
  ازروی: [/(copy)$/, 'of'],
  به: [
    /(delivery|shipping|flight|train|bus|ticket|trip|travel|way|road|answer|reply|letter|access|export|transfer|nearest)$/,
    'to',
  ],
  از: [
    /(flight|train|bus|letter|message|gift|question|friend|copy|photo|picture|video|list|part|piece|sample)$/,
    'from',
  ],
  تا: [/(taxi|bus|train|flight|distance|way|road|ticket|cost|price|fare)$/, 'to'],
  بدون: [/./, 'without'],
  در: [
    /(office|branch|market|representative|agency|dealership|company|partner|life|situation|house|apartment|friend|university|shop|store|experience)$/,
    'in',
  ],
  برای: [
    /(ticket|table|room|appointment|time|medicine|cream|gift|place|toy|reservation|solution|plan|parking space|space)$/,
    'for',
  ],
  نزدیک: [/./, 'near'],
  کنار: [/./, 'next to'],
  روبهروی: [/./, 'opposite'],
  درباره: [/(question|book|article|information|film|research|thesis)$/, 'about'],
  درمورد: [/(question|book|article|information|film|research|thesis)$/, 'about'],
}

const ofOthers = /(copy|photo|picture|video|list|part|piece|sample)$/

export function withPlace(tokens: readonly Token[], at: number, thing: Thing, cost: number, read: Reader): Phrase[] {
  const two = directed[tokens[at]!.plain + (tokens[at + 1]?.plain ?? '')]
  const [heads, en] = two ?? directed[tokens[at]!.plain] ?? []
  const isNearest = thing.qualities[0]?.en === 'nearest' && tokens[at]!.plain === 'به'
  if (!heads || thing.place || !(heads.test(thing.en) || isNearest)) return []
  const isOf = tokens[at]!.plain === 'از' && ofOthers.test(thing.en)
  return read(tokens, at + (two ? 2 : 1)).flatMap((phrase) => {
    const { isObject, being, isAsked, next } = phrase
    if (isAsked || phrase.thing.person !== undefined) return []
    // "a book about the history of Iran"
    const other = ownerOf(phrase.thing, thing)
    const isKnown =
      en !== 'without' && en !== 'for' && !other.isPlural && !other.count && !other.isOne && !isMass(other.en)
    const place = `${isOf ? 'of' : en} ${en === 'without' ? plainly(other, false) : englishThing(other, 'object', isKnown)}`
    return [
      {
        thing: { ...thing, place, isCertain: thing.isCertain || en === 'to' },
        next,
        cost: cost + phrase.cost + 0.25,
        isObject,
        being,
      },
    ]
  })
}

/** A name owns what stands before it; a bare amount, "everyone" or a day owns nothing. */
const mayOwn = (thing: Thing, owner: Thing): boolean => {
  if (owner.isKept && /^(\d|an? |[a-z]+ing\b)/.test(owner.en)) return false
  // «بچهٔ همسایه هر روز زنگ می‌زند»
  if (/^(every|all)$/.test(owner.before?.en ?? '') && /^(day|night|week|month|year|hour|morning)$/.test(owner.en))
    return false
  if (
    ((owner.count || /^(several|how many)$/.test(owner.before?.en ?? '')) &&
      /^(year|month|week|day|hour|minute|night|time|percent)$/.test(owner.en)) ||
    (owner.isOne && !(isSomebody(thing.en) && isThingOfKind(owner.en, 'business'))) ||
    // «خانهٔ مادرش», but not «صندلی پشتش».
    (owner.owner?.person === 2 && (isSomebody(thing.en) || !isSomebody(owner.en))) ||
    /^(no|enough|a lot of|more|less|fewer|some)$/.test(owner.before?.en ?? '')
  )
    return false
  // "پدرم", "مادر علی": but no doctor of a fever.
  return !(
    isSomebody(thing.en) &&
    owner.person === undefined &&
    !owner.isKept &&
    !isSomebody(owner.en) &&
    !works(thing.en) &&
    !(/^(child|person|neighbor|boy|girl|people)$/.test(thing.en) && isThingOfKind(owner.en, 'place'))
  )
}
const works = (en: string) =>
  /(er|or|ist|ian|ent|ant|man|boss|graduate|expert|director|guide|owner|staff|worker|chef|coach)$/.test(en) &&
  !/^(father|mother|brother|sister|daughter)$/.test(en)
