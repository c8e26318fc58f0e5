/*
 * Puts the nouns, qualities and places of an English clause into Persian. For each slot of a
 * verb's frame, filledText settles what fills it: a quality goes to qualityText, an inner clause
 * to later.doing, a noun mostly to nounText. nounText lays the relative clause and «را» around
 * what persianThing builds, while placed and withCompany serve the words behind a preposition.
 * Throughout, undefined means that there is no sure wording, and say then gives up the whole
 * clause; an empty string means that nothing need be said.
 */
import type { Senses } from '../grammar/company.ts'
import type { Thing } from '../grammar/meaning.ts'
import { withUnknown } from '../grammar/persian-endings.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import { placeText } from '../grammar/persian-places.ts'
import type { Person } from '../grammar/verb-form.ts'
import { ages } from '../words/english-sentences.ts'
import { isOneOf } from './frames.ts'
import type { Adjunct, Clause, Filled, Noun, Quality } from './parts.ts'
import { you } from './parts.ts'
import { later } from './recursion.ts'

export const pronouns = ['من', 'تو', 'او', 'ما', 'شما', 'آن‌ها']

const ofMeasure = /^(glass|cup|bottle|pair|sheet|piece|slice|bowl|bar)$/
/**
 * Tested against the end of the English, and only for a whole word: "old friend" matches,
 * "girlfriend" does not.
 */
const somebody = /(^| )(friend|man|woman|teacher|adult|neighbou?r|colleague|stranger|girl|boy|relative|customer)$/

/** "I work for a lawyer", but one sees «دکتر». */
const isSomebodyNew = (noun: Noun) =>
  somebody.test(noun.en) || (isOneOf(noun, ['person']) && !/(doctor|dentist|vet|baby|child|specialist)$/.test(noun.en))

/** How the company of a word calls this one. */
export const nameOf = (noun: Noun | undefined) =>
  noun === undefined ? undefined : noun.fa === 'it' ? noun.en : isOneOf(noun, ['person']) ? 'person' : noun.en

/** What one knows already takes «را». */
export const isDefinite = (noun: Noun): boolean =>
  noun.person !== undefined ||
  // "a pen and your card"
  (noun.also !== undefined && noun.also.thing.owner?.person !== undefined) ||
  (Boolean(
    noun.isCertain ||
      // «سؤال ۴ را نمی‌فهمم»
      (/^(question|exercise|chapter|lesson|part|step)$/.test(noun.en) && /^[۰-۹]+$/.test(noun.label?.fa ?? '')) ||
      /^(هر|کدام)$/.test(noun.before?.fa ?? '') ||
      noun.owner?.before?.fa === 'هر' ||
      noun.owner?.person !== undefined ||
      (noun.owner?.owner && !noun.count && !noun.isPlural),
  ) &&
    !isOneOf(noun, ['measure']) &&
    !/^(کمی|چیزی|چه)$/.test(noun.fa))

/** "onions", and not "the onions", "red onions" or "my friends" */
const isKindOnly = (noun: Noun) =>
  noun.isPlural === true &&
  !noun.isCertain &&
  !noun.isKept &&
  !noun.owner &&
  !noun.count &&
  !noun.before &&
  !noun.more &&
  !noun.label &&
  noun.qualities.length === 0 &&
  !isOneOf(noun, ['person', 'animal'])

/**
 * The subject is the person of the clause's subject, which decides how an owner is said. With
 * isObject the noun stands as a direct object, and gets «را» if isDefinite agrees.
 */
export function nounText(noun: Noun, subject: Person, isObject = false): string {
  const isGeneral = (isObject && !isDefinite(noun)) || isKindOnly(noun)
  // "She tells wonderful stories": «داستان‌های فوق‌العاده‌ای»
  const isDescribed =
    isObject &&
    !isDefinite(noun) &&
    noun.isPlural &&
    noun.qualities.length === 1 &&
    !(noun.count || noun.before || noun.label || noun.more || noun.owner || noun.also || noun.isKept)
  // Nouns of these kinds are left to the general wording below: "red onions" as an object goes on
  // to persianThing with isGeneral. No «را» is needed on this way out, since isDescribed already
  // rules out a definite noun.
  if (
    isDescribed &&
    !isOneOf(noun, ['food', 'drink', 'clothes', 'furniture', 'container', 'device', 'medicine', 'animal', 'document'])
  )
    return persianThing({ ...noun, isAny: true }, { subject })
  // «برای قلبش دارو می‌خورد»
  const aim = isObject && !isDefinite(noun) && !noun.more && /^برای /.test(noun.label?.fa ?? '') ? noun.label!.fa : ''
  // The aim moves in front of the noun. The second call has no label, so it finds no aim and the
  // recursion ends after one step.
  if (aim) return `${aim} ${nounText({ ...noun, label: undefined }, subject, true)}`
  // The relative clause is taken off first, because «را» has to come between the noun and it.
  const { more, ...thing } = noun
  // «جلسه‌مان را لغو کردم»
  const isShort = noun.owner?.person === 3 && subject === 0
  const text = persianThing(thing, { subject, isShort, isGeneral: isGeneral && !noun.more })
  // "the color of the curtains I ordered": «رنگ پرده‌هایی را که …»
  const isOfThing = noun.owner?.person === undefined && !noun.owner?.isKept && !noun.owner?.owner
  // A noun with a relative clause behind it takes the ending of withUnknown, unless it has a
  // personal owner, is kept, counts as one, or ends in «ی» already, which would double the ending.
  const head = more && isOfThing && !noun.isKept && !noun.isOne && !text.endsWith('ی') ? withUnknown(text) : text
  const mark = isObject && isDefinite(noun) ? ' را' : ''
  return more ? `${head}${mark} ${more}${isObject ? '،' : ''}`.replace(/،$/, '') : head + mark
}

/**
 * A noun with a relative clause is worded here in full and passed on as ready text; one without
 * goes on unchanged, for placeText to word.
 */
const asKept = (noun: Noun, subject: Person): Thing =>
  noun.more ? { fa: nounText(noun, subject), en: noun.en, isKept: true, isCertain: true, qualities: [] } : noun

/** «سردرد و تب دارم» */
const plainly = (noun: Noun): Noun =>
  // "two sons and a daughter"
  // "a glass of water"
  (noun.also && (noun.count || noun.also.thing.count)) || (noun.isOne && ofMeasure.test(noun.en))
    ? noun
    : {
        ...noun,
        isOne: noun.isOne && noun.qualities.length > 0,
        also: noun.also && { ...noun.also, thing: plainly(noun.also.thing) },
      }

/**
 * What say knows about the clause and hands over anew for each slot.
 */
interface Filling {
  clause: Clause
  slot: string
  /**
   * The person of the subject: a noun of the same person may become «خود».
   */
  own: Person
  /**
   * True where a word stands before or after the slot, and in clauses of being or "there is"; such
   * a noun is not worded as a direct object, so it gets no «را».
   */
  isBare: boolean
  isBeing: boolean
  /** One has «بلیت», and no «یک بلیت». */
  isPlain: boolean
  isHaving: boolean
  /**
   * Gives the noun its Persian sense by the company it keeps, so it has to run before the Persian
   * text is tested.
   */
  inSense: (noun: Noun) => Noun
  senses: Senses
  /**
   * Stands in for the subject when that is only "it", so that a quality still has a noun to be
   * chosen by.
   */
  before: Noun | undefined
}

/**
 * The order of the cases matters: the gap of a relative clause and the clauses of being return
 * early, so the rules for «یک» and «را» further down see only what is left.
 */
export function filledText({ thing, quality, clause: inner, isGap }: Filled, filling: Filling): string | undefined {
  const { clause, own, isBare, isBeing } = filling
  if (quality) return qualityText(quality, clause, filling.senses, filling.before)
  // "It was nice to hear your voice": not one's own.
  if (inner && clause.frame.subjects?.[0] === 'it') return later.doing(inner)?.replace(/ خود(?=$| )/, ' شما')
  if (inner) return later.doing(inner)
  if (!thing) return undefined
  const found = filling.inSense(thing)
  // "They live in the same building"
  const isShared = found.before?.en === 'the same' && (own === 3 || own === 5) && isBare
  const noun = isShared ? { ...found, before: { fa: 'یک', en: 'one' } } : found
  // What a relative clause tells more about stands before it already.
  if (isGap && !noun.before && !/^(چه|کدام)/.test(noun.fa)) {
    // As a direct object the gap is simply dropped, but a preposition cannot stand alone, so
    // behind one a pronoun takes its place.
    if (!isBare) return ''
    return isOneOf(noun, ['person']) ? (noun.isPlural ? 'آن‌ها' : 'او') : noun.isPlural ? 'آن‌ها' : 'آن'
  }
  // «داروخانه‌ای هست»
  if (isBeing && clause.isThere && noun.isOne && noun.qualities.length === 0 && !noun.more && !noun.fa.includes(' '))
    return persianThing({ ...noun, isOne: false, isAny: true }, { subject: own })
  if (isBeing) {
    if (noun.person !== undefined) return pronouns[noun.person]
    // "That is what I said": «همین را گفتم»
    if (noun.fa.startsWith('آنچه ')) return undefined
    const { more, ...said } = noun
    // «این یک جادهٔ خصوصی است»
    const isOne = said.isOne && said.qualities.at(-1)?.fa.endsWith('ی')
    // «یک» and the ending «ی» exclude each other here. With «خصوصی» last, isOne stays and isAny is
    // false; with «خوب» last, isOne is false and isAny takes over.
    const text = persianThing(
      {
        ...said,
        isOne,
        isAny: !isOne && said.isOne && (said.qualities.length > 0 || /^(از|با) /.test(said.label?.fa ?? '')),
      },
      { subject: own, isGeneral: !said.isCertain, isSaid: true },
    )
    // This asks said.isOne and not the narrowed isOne above, so a noun that has lost its «یک»
    // still gets its ending before the relative clause.
    return more ? `${said.isOne || said.isCertain ? withUnknown(text) : text} ${more}` : text
  }
  // "I" with "me" is surely the same person, but "he" with "him" may be two people, so 2 and 5 are
  // left out.
  if (noun.person === own && own !== 2 && own !== 5) return 'خود'
  // «عاشق دختری از شیراز»
  const isPlaced =
    noun.isOne &&
    noun.qualities.length === 0 &&
    !/(تخته|نفره)$/.test(noun.fa) &&
    (isOneOf(noun, ['person']) ? /^(از|با) / : /^(در|از|به|با|کنار|نزدیک|پشت|روی|زیر|بالای) /).test(
      noun.label?.fa ?? '',
    )
  // «چیز سنگین بلند نکنید»
  if (clause.group.isNegative && !isBare && noun.isPlural && !isDefinite(noun) && !noun.count && !noun.before)
    return nounText({ ...noun, isPlural: false }, own, true)
  // «ماه خوبی داشتیم»
  const isLike = noun.isOne && noun.qualities.length === 1 && !noun.also && !noun.label && !noun.more && !noun.owner
  // A quality with «very» or one ending in «ی» does not take this way and keeps the noun as it
  // was.
  if (filling.isHaving && isLike && !noun.qualities[0]!.very && !noun.qualities[0]!.fa.endsWith('ی'))
    return nounText({ ...noun, isOne: false, isAny: true }, own, true)
  // «از یک دوست قرض گرفتم»
  const isNamed =
    noun.isOne && (noun.qualities.length > 0 || (!noun.more && (isSomebodyNew(noun) || ofMeasure.test(noun.en))))
  // «به چنگال و چاقو»
  const also = noun.also && !isNamed ? plainly(noun).also : noun.also
  // Behind a preposition «یک» stays only for a noun that is named and not placed: "from a friend"
  // keeps it, "with a fork" loses it. A placed noun takes isAny instead.
  return isBare
    ? nounText({ ...noun, isOne: isNamed && !isPlaced, isAny: noun.isAny || isPlaced, also }, own)
    : nounText(isPlaced ? { ...noun, isOne: false, isAny: true } : filling.isPlain ? plainly(noun) : noun, own, true)
}

function qualityText(
  quality: readonly Quality[],
  { subject, slots, isRequest }: Clause,
  senses: Senses,
  before: Noun | undefined,
): string | undefined {
  // The quality is told of the object if there is one, as the drinks in "keep drinks cold", then
  // of the subject, and in a request of the one asked.
  const beside = slots.get('O')?.thing ?? subject ?? (isRequest ? you : undefined)
  const texts = quality.map((one) => {
    const chosen = senses.choose('qualities', { fa: one.fa, en: one.en }, [
      nameOf(beside),
      beside?.fa === 'it' ? before?.en : undefined,
    ]).fa
    // Who is older is «بزرگ‌تر».
    const fa = beside && isOneOf(beside, ['person', 'animal']) ? (ages[chosen] ?? chosen) : chosen
    return [one.joint, one.very, fa].filter(Boolean).join(' ')
  })
  const text = texts.join(' ')
  // A sense with «…» has a hole for a companion, which cannot be filled from here.
  return text.includes('…') ? undefined : text
}

/** "rude to me": «با من بی‌ادب» */
export function withCompany(quality: Quality, { subject }: Clause, { preposition }: Adjunct, senses: Senses) {
  // The sense is chosen again, now with the preposition as company, since only that may lead to a
  // wording with a hole.
  const { fa } = senses.choose('qualities', { fa: quality.fa, en: quality.en }, [nameOf(subject), preposition])
  if (!fa.includes('…')) return undefined
  const [before = '', after = ''] = fa.split(/ ?… ?/)
  return { before, after }
}

/**
 * Special wordings are tried first and placeText gets the rest, so a new exception has to stand
 * above that call.
 */
export function placed(
  { preposition, thing }: Adjunct,
  own: Person,
  inSense: (noun: Noun) => Noun,
  isOfQuality = false,
): string | undefined {
  if (!thing || !preposition) return undefined
  // "important to us"
  if (isOfQuality && preposition === 'to') return `برای ${nounText(inSense(thing), own)}`
  const found = inSense(thing)
  // "We live on the same street": «در یک خیابان»
  const isShared = found.before?.en === 'the same' && (own === 3 || own === 5)
  const noun = isShared ? { ...found, before: { fa: 'یک', en: 'one' } } : found
  // "wait by the door"
  if (preposition === 'by' && isOneOf(noun, ['place', 'furniture'])) return `کنار ${nounText(noun, own)}`
  if (preposition === 'according to' && isOneOf(noun, ['person'])) return `به گفتهٔ ${nounText(noun, own)}`
  // Comes after the test for places and furniture, so a noun that is both a place and a business
  // is stood beside, not acted by.
  if (preposition === 'by' && (isOneOf(noun, ['person', 'business']) || /^(parent|side|party|team)$/.test(noun.en)))
    return `توسط ${nounText(noun, own)}`
  // "under review" is under nothing.
  if (
    preposition === 'under' &&
    !isOneOf(noun, ['place', 'furniture', 'surface', 'clothes', 'container', 'vehicle', 'person'])
  )
    return undefined
  const isOnBody = preposition === 'on' && isOneOf(noun, ['body'])
  if (isOnBody) return `روی ${nounText(noun, own)}`
  const said = placeText({ kind: 'place', fa: '', en: '', preposition, thing: asKept(noun, own) }, own)
  // A part that was missing when the text was put together would show as this word, so such a text
  // is given up.
  return said.includes('undefined') ? undefined : said
}
