import { directed, doneByThings, governed } from '../words/company.ts'
import { englishSenses } from '../words/english-senses.ts'
import { persianSenses } from '../words/persian-senses.ts'
import { type Language, plainPersian } from '../words/read-words.ts'
import { living } from '../words/verbs.ts'
import { byRole } from './company-roles.ts'
import { isSomebody, languages } from './english-things.ts'
import { isTitle } from './english-titles.ts'
import { isPair, jointOf } from './joined-nouns.ts'
import { isThingOfKind, kindIn, lastOf } from './kinds.ts'
import type { Clause, Extra, Pair, Quality, Thing } from './meaning.ts'
import { placed } from './placed-objects.ts'

interface Sense {
  meaning: string
  company: string[]
}

const keyOf = (word: string, from: Language) => (from === 'fa' ? plainPersian(word) : word)

const readSenses = (text: string, from: Language) =>
  new Map(
    text
      .trim()
      .split('\n')
      .map((line): [string, Sense[]] => {
        const [word = '', meanings = ''] = line.split(/ = ?/)
        const read = meanings
          .split(' | ')
          .filter(Boolean)
          .map((text) => {
            const [meaning = '', company = ''] = text.split(/: ?/)
            return { meaning, company: company.split(', ') }
          })
        return [keyOf(word, from), read]
      }),
  )

type Role = 'nouns' | 'verbs' | 'qualities'
const readRoles = (senses: Record<Role, string>, from: Language): Record<Role, Map<string, Sense[]>> => ({
  nouns: readSenses(senses.nouns, from),
  verbs: readSenses(senses.verbs, from),
  qualities: readSenses(senses.qualities, from),
})
const tables = { fa: readRoles(persianSenses, 'fa'), en: readRoles(englishSenses, 'en') }
const adjuncts = readSenses(englishSenses.adjuncts, 'en')
const literal = new Set(governed.split(/[|\n]/).map((pair) => pair.trim()))

const directions = new Map(
  Object.entries(directed).map(([preposition, heads]) => [preposition, new Set(heads.split(', '))]),
)

const thingsDo = new Map(
  doneByThings
    .trim()
    .split(/ \| |\n/)
    .map((entry) => {
      const [verb = '', ...objects] = entry.split(/(?<=^\w+) |, /)
      return [verb, objects] as const
    }),
)

export function isOfKind(word: string, kind: string): boolean {
  if (kind === 'person') return word === 'person' || isSomebody(word)
  return isThingOfKind(word, kind)
}

/** Whether a verb is a different one beside different things. */
export const hasSenses = (from: Language, verb: string): boolean => tables[from].verbs.has(verb)

export const isGoverned = (head: string, preposition: string): boolean =>
  literal.has(`${head} ${preposition}`) || literal.has(`${lastOf(head)} ${preposition}`)

const fits = (company: readonly string[], beside: readonly string[]) =>
  company.some((one) => {
    const kind = kindIn(one)
    // Of what a relative clause tells more about nothing is known here.
    return (
      one.startsWith('*') ||
      beside.some((word) => (kind ? isOfKind(word, kind) || word === '⟦900⟧' : one === word || one === lastOf(word)))
    )
  })

const fitsAll = byRole(fits)

/** Of what kind things must be for a preposition to say just where, to whom or with whom. */
const plainKinds: Record<string, string[]> = {
  in: ['place', 'container', 'vehicle', 'event', 'web', 'manner', 'language', 'season'],
  inside: ['place', 'container', 'vehicle'],
  into: ['place', 'container', 'vehicle', 'language'],
  at: ['place', 'event'],
  on: ['surface', 'vehicle', 'web', 'place'],
  to: ['place', 'business', 'event', 'web', 'person', 'animal', 'language'],
  from: ['place', 'business', 'web', 'person'],
  with: ['person', 'animal', 'means', 'vehicle', 'food', 'drink'],
  for: ['person', 'animal', 'body', 'place', 'business', 'device', 'furniture', 'clothes', 'event', 'meal'],
}
const besides = ['place', 'person', 'surface', 'container', 'vehicle']

const nameOf = ({ person, en, fa }: Thing) => {
  if (person === undefined) return /^(هیچ‌کس|همه|کسی|مردم)$/.test(fa) ? 'person' : en
  return fa === 'it' ? 'it' : 'person'
}

/** Somebody's, of a place named, or a pair of nouns that English knows: whatever else stands together isn't understood. */
export const belongs = (owner: Thing, { en }: Thing) =>
  owner.person !== undefined ||
  owner.isKept ||
  owner.before !== undefined ||
  isSomebody(owner.en) ||
  (!owner.also && (owner.en === 'wrong' || jointOf(en, owner.en) !== undefined || isPair(en, owner.en)))

/** Gives words the sense that their company asks for, and remembers whether each had one. */
export class Senses {
  isSure = true
  /** Whether all nouns that stand together surely belong together. */
  isPaired = true
  readonly #from: Language

  constructor(from: Language) {
    this.#from = from
  }

  choose<T extends Pair>(role: Role, word: T, beside: readonly (string | undefined)[]): T {
    const known = tables[this.#from][role].get(keyOf(word[this.#from], this.#from))
    if (!known) return word
    const named = beside.filter((one) => one !== undefined)
    const isGap = known.length > 1 && named.includes('in a gap')
    const sense = known.find(({ company }) => fitsAll(company, named) && !(isGap && company[0] === '*'))
    this.isSure &&= sense !== undefined
    if (sense?.meaning === '?') this.isSure = false
    if (sense?.meaning === '~') return word
    const to = this.#from === 'fa' ? 'en' : 'fa'
    // "nicer" is still more than nice.
    const degree = to === 'fa' && role === 'qualities' ? (/تر(ین)?$/.exec(word.fa)?.[0] ?? '') : ''
    const link = degree && !/[ادذرزژو]$/.test(sense?.meaning ?? '') ? '\u200c' : ''
    return sense ? { ...word, [to]: sense.meaning + link + degree } : word
  }

  thing(thing: Thing, beside: readonly (string | undefined)[]): Thing {
    if (thing.person !== undefined || thing.isKept) return thing
    const { qualities, owner, before, count, label, also } = thing
    // "پتو و بالش اضافه": are both of them extra?
    if (this.#from === 'fa' && also && also.thing.qualities.length > 0 && qualities.length === 0 && !owner)
      this.isSure = false
    // «انگلیسی و فرانسه» are two languages.
    if (also?.thing.isKept && languages.test(thing.en)) this.isSure = false
    const own = [
      ...qualities.map(({ en }) => en),
      owner && (owner.person === undefined ? owner.en : 'my'),
      owner?.en && `of ${owner.en}`,
      before?.en,
      count || label || before?.fa === 'چند' ? '#' : undefined,
      thing.isOne ? 'a' : undefined,
      owner?.isPlural ? 'several' : undefined,
    ]
    const named = beside.filter((one) => one !== undefined)
    const adjunct = thing.isAdjunct && adjuncts.get(thing.en)?.find(({ company }) => fitsAll(company, named))
    if (adjunct && adjunct.meaning === '?') this.isSure = false
    const chosen = adjunct ? { ...thing, fa: adjunct.meaning } : this.choose('nouns', thing, [...beside, ...own])
    const whose = owner && this.thing(owner, [thing.en])
    // "مغازهٔ طلافروشی" is one shop.
    if (this.#from === 'fa' && whose?.en.endsWith(` ${chosen.en}`))
      return { ...chosen, en: whose.en, owner: whose.owner }
    if (this.#from === 'fa' && whose && !belongs(whose, chosen)) this.isPaired = false
    return {
      ...chosen,
      qualities: qualities.map((quality) => this.choose('qualities', quality, [thing.en])),
      owner: whose,
      also: also && { ...also, thing: this.thing(also.thing, beside) },
    }
  }
}

/** A thing by itself: a title, or what fills the gap of a phrase, where nobody knows which of its senses fits. */
export function thingInSense(thing: Thing, from: Language, isTitle = false): Thing | undefined {
  // "چند بچه دارید؟" asks how many.
  if (!isTitle && thing.before?.fa === 'چند') return undefined
  const senses = new Senses(from)
  const chosen = senses.thing(thing, [isTitle ? 'alone' : 'in a gap'])
  return senses.isSure && senses.isPaired ? chosen : undefined
}

/** What the words beside it make of a thing; nothing where they leave it open. */
export function thingBeside(thing: Thing, from: Language, beside: readonly (string | undefined)[]): Thing | undefined {
  const senses = new Senses(from)
  const chosen = senses.thing(thing, beside)
  return senses.isSure ? chosen : undefined
}

/**
 * What a clause says once each word that has several meanings is taken in the one that its company gives it; nothing
 * where that isn't certain.
 */
export function inSense(clause: Clause, from: Language, last?: Thing, isStrict = true): Clause | undefined {
  if (from === 'en' && isTitle(clause)) return undefined
  const { verb, subject, object, said, quality, extras, receiver } = clause
  const senses = new Senses(from)
  const places = extras.flatMap(({ kind, en, preposition, thing }) =>
    thing ? [preposition, from === 'fa' ? `at ${thing.en}` : thing.en] : kind === 'adverb' ? [en] : [],
  )
  // "The glass fell and broke"
  const isShared = clause.sharesSubject || (from === 'en' && !clause.isRequest && !isSomebody(last?.en ?? ''))
  const doer = subject ?? (isShared ? last : undefined)
  const name = doer ? nameOf(doer) : clause.person !== 2 && clause.person !== 5 ? 'person' : 'it'
  // "The meeting was moved" by somebody.
  const isDone = from === 'en' && clause.isPassive
  const who = from === 'en' ? `by ${isDone ? 'somebody' : name}` : name
  const what = object ? nameOf(object) : isDone ? name : '-'
  const where =
    from === 'en'
      ? extras.flatMap(({ en, preposition, thing }) => (thing ? [preposition, `at ${thing.en}`] : [en]))
      : places
  const then = from === 'en' ? [`in the ${clause.tense}`] : []
  const isBeing = verb.en === 'be' || verb.en === 'become'
  const described = (one: Quality) =>
    senses.choose('qualities', one, [
      / so$/.test(verb.en) && object ? object.en : name,
      isOfKind(name, 'family') ? 'one of the family' : undefined,
      ...where,
    ])
  const changed: Clause = {
    ...clause,
    verb: isBeing
      ? verb
      : senses.choose('verbs', verb, [
          what,
          who,
          object?.label && lastOf(object.label.en),
          clause.question?.en,
          ...where,
          ...then,
        ]),
    subject:
      subject &&
      senses.thing(subject, [verb.en, quality?.en, said?.en, object?.en, ...(from === 'en' && isBeing ? where : [])]),
    object: object && senses.thing(object, [verb.en, doer && !/^(person|it)$/.test(who) ? who : undefined, ...places]),
    said: said && senses.thing(said, [verb.en, subject?.en]),
    receiver: receiver && senses.thing(receiver, [verb.en]),
    quality: quality && inRow(quality, described),
    extras: extras.map((extra) =>
      extra.thing
        ? { ...extra, thing: senses.thing(extra.thing, [extra.preposition, verb.en, object?.en, quality?.en]) }
        : extra,
    ),
  }
  const heads = [verb.en, changed.verb.en, quality?.en, object?.en, said?.en, subject?.en]
  // English says clearly who does something, and a scholarship may cover the rent.
  const isAble = isDoer(changed) || (from === 'en' && !living.test(verb.en))
  if (
    !senses.isSure ||
    (isStrict && !senses.isPaired) ||
    !isAble ||
    !changed.extras.every((extra) => isPlain(extra, heads) && (from === 'en' || isDirected(extra, heads)))
  )
    return undefined
  return from === 'en' ? placed(changed) : changed
}

/** "soft, light and warm" */
function inRow(quality: Quality, described: (one: Quality) => Quality): Quality {
  const first = described(quality)
  const other = quality.also && inRow(quality.also, described)
  return other ? { ...first, fa: `${first.fa} ${other.very} ${other.fa}`, also: undefined } : first
}

/** A phone has a battery, but no problem has a heart. */
function isDoer({ subject, object, verb }: Clause): boolean {
  if (!subject || !object || subject.person !== undefined || subject.isKept) return true
  if (isOfKind(subject.en, 'person') || /^(cat|dog|bird|horse|cow|sheep|mouse|rabbit)$/.test(subject.en)) return true
  if (isOfKind(subject.en, 'business') || (isOfKind(subject.en, 'place') && verb.en !== 'have')) return true
  if (/^(this|that|it)$/.test(subject.before?.en ?? '') && verb.en === 'have') return true
  const objects = thingsDo.get(verb.en)
  return (
    objects !== undefined &&
    (objects.length === 0 || objects.some((one) => one === object.en || one === lastOf(object.en)))
  )
}

/** "به" and "از" are "to" and "from" only beside some words; "از من خواست" asked me. */
function isDirected({ preposition, thing }: Extra, heads: readonly (string | undefined)[]): boolean {
  const known = thing && directions.get(preposition ?? '')
  return (
    !known ||
    heads.some((head) => head && (known.has(head) || known.has(lastOf(head)))) ||
    // "taller than me", but nothing of a manager
    (preposition === 'from' && heads.slice(0, 3).some((head) => /er$|^(more|less) /.test(head ?? '')))
  )
}

/** "in the garden" and "with my sister" say what they say; "late for" and "arrive at a flight" may not. */
export function isPlain({ preposition, thing }: Extra, heads: readonly (string | undefined)[]): boolean {
  if (!preposition || !thing) return true
  // "قبل از غذا" says when, and is read so, too.
  if (/^(before|after)$/.test(preposition) && thing.en === 'food') return false
  // "هزینهٔ ارسال با شماست": you bear it.
  if (preposition === 'with' && heads.some((head) => /(cost|price|fee|decision)$/.test(head ?? ''))) return false
  if (heads.some((head) => head && isGoverned(head, preposition))) return true
  if (
    /^(facing|against|towards?|onto|upon|among|throughout|past|besides|unlike|away from|on the back of|at the back of|on the front of|at the bottom of|at the top of|on top of|in the middle of|at the end of|at the beginning of|on the other side of|as part of|in addition to|along with|together with|regardless of|close to|opposite|outside|above|below|along|around|across|beyond|about|without|because of|in case of|in the name of|out of reach of|except|instead of|like|through|by|via|as|than|before|after|during|despite|according to)$/.test(
      preposition,
    )
  )
    return true
  if (thing.person !== undefined) return !/^(in|inside|into|at|on)$/.test(preposition)
  // "سر کوچه": at which end of it?
  if (preposition === 'at' && /^(street|alley)$/.test(thing.en)) return false
  return thing.isKept || (plainKinds[preposition] ?? besides).some((kind) => isOfKind(thing.en, kind))
}
