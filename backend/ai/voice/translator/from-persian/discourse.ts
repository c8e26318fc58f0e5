import { isMass, isSeveral, isSomebody } from '../grammar/english-things.ts'
import { pronounOf } from '../grammar/english-way.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import type { Person } from '../grammar/verb-form.ts'

const objects: Record<string, string> = { he: 'him', she: 'her', it: 'it', they: 'them' }
const owners: Record<string, string> = { he: 'his', she: 'her', it: 'its', they: 'their' }

/** What has been spoken of, for the "it" and "he" that Persian leaves out or tells by an ending. */
export class Discourse {
  #things: Thing[] = []
  /** To whom something was given or told. */
  #receiver: Thing | undefined

  copy(): Discourse {
    const copy = new Discourse()
    copy.take(this)
    return copy
  }

  take(other: Discourse): void {
    this.#things = other.#things
    this.#receiver = other.#receiver
  }

  /** The latest ones first; of one clause the subject before the rest. */
  mention(things: readonly (Thing | undefined)[], receiver?: Thing): void {
    this.#receiver = receiver && isSomebody(receiver.en) ? receiver : undefined
    const named = things.filter((thing, at) => thing && isNamed(thing) && (at === 0 || !thing.isKept)) as Thing[]
    this.#things = [...named, ...this.#things]
  }

  /** "he", "it"; nothing when nobody like that was spoken of. */
  pronoun(isMeant: (thing: Thing) => boolean = () => true): string | undefined {
    const thing = this.#things.find(isMeant)
    return thing && pronounFor(thing)
  }

  /** "I wrote to the principal, but they did not answer." */
  receiver(): string | undefined {
    return this.#receiver && pronounFor(this.#receiver)
  }

  last(): Thing | undefined {
    return this.#things[0]
  }

  pronounFor(thing: Thing): string | undefined {
    return isNamed(thing) ? pronounFor(thing) : undefined
  }

  /** With "his" or "its" for «ش», and "him" or "it" for «او». */
  resolved(thing: Thing, subject?: Thing, person?: Person): Thing | undefined {
    // "کار جدید" is a new job.
    if (thing.en === 'work' && thing.qualities.length > 0)
      return this.resolved({ ...thing, en: 'job' }, subject, person)
    const owner = thing.owner
    const also = thing.also && this.resolved(thing.also.thing, subject, person)
    if (thing.also && !also) return undefined
    const told = also ? { ...thing, also: { ...thing.also!, thing: also } } : thing
    if (thing.person === 2 && !thing.en) {
      // «او» is somebody, and «ازش» may be something.
      const isHe = thing.fa === 'او'
      const who =
        this.pronoun((one) => one !== subject && (!isHe || isSomebody(one.en))) ??
        (isHe ? this.receiver() : undefined) ??
        this.pronoun((one) => one !== subject) ??
        (isHe ? 'they' : 'it')
      return { fa: '', en: objects[who]!, isKept: true, qualities: [] }
    }
    // "با خانواده رفتیم": with ours.
    if (!owner) {
      const isOurs =
        (person === 0 || person === 3) && thing.en === 'family' && !thing.isOne && !thing.before && subject !== thing
      return isOurs ? { ...told, owner: { fa: '', en: '', person, qualities: [] } } : told
    }
    // "مدارک خود": whoever does it.
    if (owner.en === 'own') {
      if (person !== 2 && person !== undefined) return { ...told, owner: { fa: '', en: '', person, qualities: [] } }
      return this.resolved({ ...told, owner: { fa: '', en: '', person: 2, qualities: [] } }, subject, person)
    }
    if (owner.person === 2 && !owner.en) {
      // "My son's math is good, but his English is weak"
      const isOfPerson = ofPeople.test(thing.en) || /^(English|math|homework)$/.test(thing.en)
      const known =
        subject && isNamed(subject) && subject !== thing && !isMass(subject.en)
          ? pronounFor(subject)
          : ((isOfPerson ? this.pronoun((one) => isSomebody(one.en)) : undefined) ?? this.receiver() ?? this.pronoun())
      // "به معلمش بگویید": whose, the reader knows.
      const whose =
        known ?? (isSomebody(thing.en) || ofPeople.test(thing.en) || isThingOfKind(thing.en, 'body') ? 'they' : 'it')
      // «پولش را» is the money for it.
      if (thing.en === 'money' && whose === 'it') return { ...told, owner: undefined, isCertain: true }
      return { ...told, owner: { ...owner, en: owners[whose]! } }
    }
    const inner = owner.person === undefined ? this.resolved(owner, subject, person) : owner
    return inner && { ...told, owner: inner }
  }
}

const ofPeople =
  /(illness|disease|fever|pain|age|job|health|opinion|birthday|birthday party|phone|room|house|car|bag|shoes?|income|studies|surgery|operation|drawing|toothbrush|pillow|blanket|sewing machine|life|school|wallet|notebook|bicycle|wedding|family|work|bed|glasses|hair|dinner|lunch|clothes|infection|wound|cast|blood test|test result|prescription|X-ray|diapers?|baby bottle|homework|schoolbag|behavior|hand|foot|head|eye|passport|salary)$/
const isNamed = (thing: Thing) =>
  thing.person === undefined &&
  !/^(this|that|it|anyone|anything|nobody|nothing|everyone|everything|who|what)$/.test(thing.en)

/** Persian has one word for "he" and "she". */
const pronounFor = (thing: Thing): string => {
  if (thing.isKept && /^[A-Z]/.test(thing.en))
    return /^(Mr|Dad$|Grandpa$)/.test(thing.en) ? 'he' : /^(Mr?s|Mom$|Grandma$)/.test(thing.en) ? 'she' : 'they'
  const pronoun = pronounOf(thing)
  return isSeveral(thing) || (pronoun === 'it' && isSomebody(thing.en)) ? 'they' : pronoun
}
