import { people } from '../grammar/english-things.ts'
import type { Person } from '../grammar/verb-form.ts'
import type { Clause, Noun, Telling } from './parts.ts'
import { nounText, pronouns } from './say-parts.ts'

/** People are several, and so are their verbs. */
export function personOf({ whose, person, isPlural, before, also, en, fa }: Noun): Person {
  const known = whose ?? person
  if (known !== undefined) return known
  if (/^(twins|audience)$/.test(en)) return 5
  if (fa.startsWith('یکی از ')) return 2
  // "all of us", "both of you"
  const ours = /^(?:همهٔ|هر دوی) (ما|شما)$/.exec(fa)?.[1]
  if (ours) return ours === 'ما' ? 3 : 4
  // "Ten years went by": «ده سال گذشت»
  if (/^(second|minute|hour|day|week|month|year)$/.test(en)) return 2
  const isSeveral =
    isPlural ||
    (before?.fa === 'چند' && people.test(en)) ||
    (also && people.test(en)) ||
    /^(والدین|کارکنان|مردم|همه|پدربزرگ و مادربزرگ|پدر و مادر)$/.test(fa)
  return isSeveral && !/^هیچ/.test(before?.fa ?? '') ? 5 : 2
}

export function subjectText(clause: Clause, doer: Noun | undefined, telling: Telling): string {
  if (!doer || clause.isRequest || clause.frame.isImpersonal || clause.frame.isInverted) return ''
  if (clause.isSubjectHidden && !telling.isNamed) return ''
  if (doer.person !== undefined) {
    if (telling.isNamed) return pronouns[doer.person]!
    // "Cook the beans until they are soft"
    if (doer.person === 5 && telling.isUntil) return ''
    // Its ending tells who it is.
    // "I do the dishes, and he cleans"
    const isOther = doer.person === 2 && /^[034]$/.test(`${telling.before?.person}`)
    if (doer.fa === 'it' || (telling.before && !isOther)) return ''
    return doer.person === 2 || (doer.person === 5 && doer.en !== 'it') ? pronouns[doer.person]! : ''
  }
  // «قیمت‌ها بالا می‌روند»
  return nounText(doer.isPlural ? { ...doer, isCertain: true } : doer, 1)
}
