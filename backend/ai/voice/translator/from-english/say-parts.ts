import type { Senses } from '../grammar/company.ts'
import type { Thing } from '../grammar/meaning.ts'
import { withUnknown } from '../grammar/persian-endings.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import { placeText } from '../grammar/persian-places.ts'
import type { Person } from '../grammar/verb-form.ts'
import { ages } from '../words/english-sentences.ts'
import { isOneOf } from './frames.ts'
import type { Adjunct, Clause, Filled, Noun, Quality } from './parts.ts'
import { later } from './recursion.ts'

export const pronouns = ['من', 'تو', 'او', 'ما', 'شما', 'آن‌ها']

/** How the company of a word calls this one. */
export const nameOf = (noun: Noun | undefined) =>
  noun === undefined ? undefined : noun.fa === 'it' ? 'it' : isOneOf(noun, ['person']) ? 'person' : noun.en

/** What one knows already takes «را». */
export const isDefinite = (noun: Noun) =>
  noun.person !== undefined ||
  (Boolean(
    noun.isCertain || noun.owner?.person !== undefined || (noun.owner?.owner && !noun.count && !noun.isPlural),
  ) &&
    !isOneOf(noun, ['measure']) &&
    !/^(کمی|چیزی|چه)$/.test(noun.fa))

export function nounText(noun: Noun, subject: Person, isObject = false): string {
  const isGeneral = isObject && !isDefinite(noun)
  const { more, ...thing } = noun
  // «دخترش»
  const isShort = /^(his|her|their)$/.test(noun.owner?.en ?? '') && noun.owner?.person !== subject
  const text = persianThing(thing, { subject, isShort, isGeneral: isGeneral && !noun.more })
  const head = more && !noun.owner && !noun.isKept && !noun.isOne && !text.endsWith('ی') ? withUnknown(text) : text
  const mark = isObject && isDefinite(noun) ? ' را' : ''
  return more ? `${head}${mark} ${more}${isObject ? '،' : ''}`.replace(/،$/, '') : head + mark
}

const asKept = (noun: Noun, subject: Person): Thing =>
  noun.more ? { fa: nounText(noun, subject), en: noun.en, isKept: true, isCertain: true, qualities: [] } : noun

/** «سردرد و تب دارم» */
const plainly = (noun: Noun): Noun => ({
  ...noun,
  isOne: noun.isOne && noun.qualities.length > 0,
  also: noun.also && { ...noun.also, thing: plainly(noun.also.thing) },
})

interface Filling {
  clause: Clause
  slot: string
  own: Person
  isBare: boolean
  isBeing: boolean
  /** One has «بلیت», and no «یک بلیت». */
  isPlain: boolean
  inSense: (noun: Noun) => Noun
  senses: Senses
  before: Noun | undefined
}

export function filledText({ thing, quality, clause: inner, isGap }: Filled, filling: Filling): string | undefined {
  const { clause, own, isBare, isBeing } = filling
  if (quality) return qualityText(quality, clause, filling.senses, filling.before)
  if (inner) return later.doing(inner)
  if (!thing) return undefined
  const noun = filling.inSense(thing)
  // What a relative clause tells more about stands before it already.
  if (isGap && !noun.before && !/^(چه|کدام)/.test(noun.fa)) {
    if (!isBare) return ''
    return isOneOf(noun, ['person']) ? (noun.isPlural ? 'آن‌ها' : 'او') : noun.isPlural ? 'آن‌ها' : 'آن'
  }
  // «داروخانه‌ای هست»
  if (isBeing && clause.isThere && noun.isOne && noun.qualities.length === 0 && !noun.more && !noun.fa.includes(' '))
    return persianThing({ ...noun, isOne: false, isAny: true }, { subject: own })
  if (isBeing) {
    if (noun.person !== undefined) return pronouns[noun.person]
    const { more, ...said } = noun
    // «این یک جادهٔ خصوصی است»
    const isOne = said.isOne && said.qualities.at(-1)?.fa.endsWith('ی')
    const text = persianThing(
      { ...said, isOne, isAny: !isOne && said.isOne && said.qualities.length > 0 },
      { subject: own, isGeneral: !said.isCertain, isSaid: true },
    )
    return more ? `${said.isOne || said.isCertain ? withUnknown(text) : text} ${more}` : text
  }
  if (noun.person === own && own !== 2 && own !== 5) return 'خود'
  return isBare
    ? nounText({ ...noun, isOne: noun.isOne && noun.qualities.length > 0 }, own)
    : nounText(filling.isPlain ? plainly(noun) : noun, own, true)
}

function qualityText(
  quality: readonly Quality[],
  { subject, slots }: Clause,
  senses: Senses,
  before: Noun | undefined,
): string | undefined {
  const beside = slots.get('O')?.thing ?? subject
  const texts = quality.map((one) => {
    const chosen = senses.choose('qualities', { fa: one.fa, en: one.en }, [
      nameOf(beside),
      beside?.fa === 'it' ? before?.en : undefined,
    ]).fa
    // Who is older is «بزرگ‌تر».
    const fa = beside && isOneOf(beside, ['person']) ? (ages[chosen] ?? chosen) : chosen
    return [one.joint, one.very, fa].filter(Boolean).join(' ')
  })
  const text = texts.join(' ')
  return text.includes('…') ? undefined : text
}

/** "rude to me": «با من بی‌ادب» */
export function withCompany(quality: Quality, { subject }: Clause, { preposition }: Adjunct, senses: Senses) {
  const { fa } = senses.choose('qualities', { fa: quality.fa, en: quality.en }, [nameOf(subject), preposition])
  if (!fa.includes('…')) return undefined
  const [before = '', after = ''] = fa.split(/ ?… ?/)
  return { before, after }
}

export function placed(
  { preposition, thing }: Adjunct,
  own: Person,
  inSense: (noun: Noun) => Noun,
  isOfQuality = false,
): string | undefined {
  if (!thing || !preposition) return undefined
  // "important to us"
  if (isOfQuality && preposition === 'to') return `برای ${nounText(inSense(thing), own)}`
  const noun = inSense(thing)
  if (preposition === 'by' && isOneOf(noun, ['person'])) return `توسط ${nounText(noun, own)}`
  // "under review" is under nothing.
  if (
    preposition === 'under' &&
    !isOneOf(noun, ['place', 'furniture', 'surface', 'clothes', 'container', 'vehicle', 'person'])
  )
    return undefined
  const isOnBody = preposition === 'on' && isOneOf(noun, ['body'])
  if (isOnBody) return `روی ${nounText(noun, own)}`
  const said = placeText({ kind: 'place', fa: '', en: '', preposition, thing: asKept(noun, own) }, own)
  return said.includes('undefined') ? undefined : said
}
