import { governed } from '../words/company.ts'
import { englishSenses } from '../words/english-senses.ts'
import { persianSenses } from '../words/persian-senses.ts'
import { type Language, plainPersian } from '../words/read-words.ts'
import { byRole } from './company-roles.ts'
import { isSomebody, languages } from './english-things.ts'
import { isPair, jointOf } from './joined-nouns.ts'
import { isThingOfKind, kindIn, lastOf } from './kinds.ts'
import type { Extra, Pair, Thing } from './meaning.ts'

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
const readRoles = (senses: Partial<Record<Role, string>>, from: Language): Record<Role, Map<string, Sense[]>> => ({
  nouns: readSenses(senses.nouns ?? '', from),
  verbs: readSenses(senses.verbs ?? '', from),
  qualities: readSenses(senses.qualities ?? '', from),
})
const tables = { fa: readRoles(persianSenses, 'fa'), en: readRoles(englishSenses, 'en') }
const adjuncts = readSenses(englishSenses.adjuncts, 'en')
const literal = new Set(governed.split(/[|\n]/).map((pair) => pair.trim()))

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
      ...qualities.map((quality) =>
        quality.en === 'good' && 'isMost' in quality && quality.isMost ? 'best' : quality.en,
      ),
      owner && (owner.person === undefined ? owner.en : 'my'),
      owner?.en && `of ${owner.en}`,
      before?.en,
      // "order 4581", but not "a letter from the bank"
      count ||
      (label && !/^(از|در|به|با|برای|روی|کنار|نزدیک|زیر|پشت|بدون|دربارهٔ|بین|بالای|روبه‌روی) /.test(label.fa)) ||
      before?.fa === 'چند'
        ? '#'
        : undefined,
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

/** What a Persian quality is said of this thing, where it has several meanings and one surely fits. */
export function qualityBeside(fa: string, thing: string): string | undefined {
  const sense = tables.fa.qualities.get(plainPersian(fa))?.find(({ company }) => fitsAll(company, [thing]))
  return sense && !/^[?~]$/.test(sense.meaning) ? sense.meaning : undefined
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

/** "in the garden" and "with my sister" say what they say; "late for" and "arrive at a flight" may not. */
export function isPlain({ preposition, thing }: Extra, heads: readonly (string | undefined)[]): boolean {
  if (!preposition || !thing) return true
  // "قبل از غذا" says when, and is read so, too.
  if (/^(before|after)$/.test(preposition) && thing.en === 'food') return false
  // "هزینهٔ ارسال با شماست": you bear it.
  if (preposition === 'with' && heads.some((head) => /(cost|price|fee|decision)$/.test(head ?? ''))) return false
  if (heads.some((head) => head && isGoverned(head, preposition))) return true
  if (
    /^(facing|in front of|next to|behind|against|towards?|onto|upon|among|throughout|past|besides|unlike|away from|on the back of|at the back of|on the front of|at the bottom of|at the top of|on top of|in the middle of|at the end of|at the beginning of|on the other side of|as part of|in addition to|along with|together with|regardless of|close to|opposite|outside|above|below|along|around|across|beyond|about|without|because of|in case of|in the name of|on the way to|out of reach of|except|instead of|like|through|by|via|as|than|before|after|during|since|despite|according to)$/.test(
      preposition,
    )
  )
    return true
  if (thing.person !== undefined) return !/^(in|inside|into|at|on)$/.test(preposition)
  // "سر کوچه": at which end of it?
  if (preposition === 'at' && /^(street|alley)$/.test(thing.en)) return false
  // "for the weekend", "the best player on the team"
  if (
    /^(weekend|week|evening|morning|side|team|line|address|television|TV|radio|information|minute|mountains?|pain)$/.test(
      thing.en,
    )
  )
    return true
  return thing.isKept || (plainKinds[preposition] ?? besides).some((kind) => isOfKind(thing.en, kind))
}
