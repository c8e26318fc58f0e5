import { isMass } from './english-things.ts'
import type { Found, Pair, Thing } from './meaning.ts'
import { person } from './persian-wholes.ts'
import { adjectiveOf, nounOf } from './persian-words.ts'
import type { Token } from './tokens.ts'

const isFirst = ({ en }: Pair) => /^(most |.*(est|th)$|first|second|third|last|next|worst)/.test(en)

/** "فیلم آموزشی خوب" is a good educational film: the last one comes first. */
export function withQuality(thing: Thing, quality: Pair): Thing {
  // "لیوان شیشه‌ای"
  if (quality.en === thing.en) return thing
  const first = thing.qualities.filter(isFirst)
  return { ...thing, qualities: [...first, quality, ...thing.qualities.filter((known) => !isFirst(known))] }
}

/** A quality that ends a thing, as in "سال خوبی"; where it is open, the noun alone may be meant, too. */
export function qualifiedAt(
  tokens: readonly Token[],
  at: number,
  thing: Thing,
  isLinked: boolean,
): (Found & { isOpen?: boolean }) | undefined {
  const token = tokens[at]!
  // "سال خوبی" is one good year.
  const single =
    /[^او]ی$/.test(token.plain) && !adjectiveOf(token.plain) && nounOf(token.plain)?.isOne !== false
      ? adjectiveOf(token.plain.slice(0, -1))
      : undefined
  // "یک رنگ دیگر"
  if (/^دیگر(ی)?$/.test(token.plain) && !thing.owner && (thing.isOne || token.plain === 'دیگری' || thing.isPlural)) {
    const other = { fa: 'دیگر', en: thing.isPlural ? 'other' : 'another' }
    return { thing: { ...thing, isOne: false, before: other }, next: at + 1 }
  }
  // "کرایهٔ زیادی"
  if (token.plain === 'زیادی' && /^(salary|deposit|price|fee|rent|fare|tax|cost|bill|fine|discount)$/.test(thing.en))
    return { thing: { ...withQuality(thing, { fa: '', en: 'high' }), isOne: true }, next: at + 1 }
  // "تکلیف زیادی", "مدارک زیر"
  if (token.plain === 'زیادی' && !thing.owner)
    return { thing: { ...thing, isOne: false, isPlural: true, before: { fa: 'زیاد', en: 'a lot of' } }, next: at + 1 }
  const more = { بیشتری: 'more', کمتری: isMass(thing.en) ? 'less' : 'fewer' }[token.plain]
  // "حقوق بیشتری"
  if (more && /^(salary|deposit|price|fee|rent|discount)$/.test(thing.en)) {
    const quality = { fa: '', en: more === 'more' ? 'higher' : 'lower' }
    return { thing: { ...withQuality(thing, quality), isOne: true }, next: at + 1 }
  }
  if (more && !thing.owner)
    return { thing: { ...thing, isOne: false, isPlural: true, before: { fa: '', en: more } }, next: at + 1 }
  if (token.plain === 'زیر' && /^(را|است)$/.test(tokens[at + 1]?.plain ?? ''))
    return { thing: { ...withQuality(thing, { fa: 'زیر', en: 'following' }), isCertain: true }, next: at + 1 }
  // "برق کمی"
  if (token.plain === 'کمی') {
    const few = { fa: 'کم', en: isMass(thing.en) ? 'little' : 'few' }
    return { thing: { ...thing, before: few, isPlural: few.en === 'few' }, next: at + 1 }
  }
  if (single) {
    const isOne = !thing.isPlural && !isMass(thing.en)
    return { thing: { ...withQuality(thing, single), isOne }, next: at + 1, isOpen: true }
  }
  // "خواهر کوچکم"
  const mine = /^(.+?)ا?(م|ت|ش|مان|مون|تان|تون)$/.exec(token.plain)
  const near = mine && !adjectiveOf(token.plain) && !thing.isOne ? adjectiveOf(mine[1]!) : undefined
  if (near && !isLinked) {
    const owned = {
      ...withQuality(thing, near),
      owner: person({ م: 0, ت: 1, ش: 2, مان: 3, مون: 3 }[mine![2]!] ?? 4),
      isCertain: true,
    }
    return { thing: owned, next: at + 1, isOpen: true }
  }
  // "بوی خیلی خوبی"
  const [much, what] = [token.plain, tokens[at + 1]?.plain ?? '']
  const very = /^(خیلی|بسیار)$/.test(much) && what.endsWith('ی') ? adjectiveOf(what.slice(0, -1)) : undefined
  if (very) {
    const quality = { ...very, en: `very ${very.en}` }
    return { thing: { ...withQuality(thing, quality), isOne: !thing.isPlural }, next: at + 2 }
  }
  return undefined
}
