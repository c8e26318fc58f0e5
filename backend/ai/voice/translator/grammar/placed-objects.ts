import type { Clause, Extra, Pair, Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'

/** "از … بازدید کردن", "پوست … را گرفتن", "نگران …" */
const gap = /^(.*?) ?… ?(را )?(.*)$/

/** A relative clause says «آن» for its thing, which only these take. */
const simple = /^(به|از|با|در|برای|روی|کنار|دربارهٔ)?$/

/** What an English verb or quality has beside it, put where the Persian one wants it; nothing where that can't be said. */
export function placed(clause: Clause): Clause | undefined {
  const { object, extras, person, subject } = clause
  const doer = subject?.person ?? (subject?.isPlural ? 5 : person)
  const say = (thing: Thing) => persianThing(thing, { subject: doer, isGeneral: !thing.isCertain })
  const quality = clause.quality && gap.test(clause.quality.fa) ? clause.quality : undefined
  const beside = quality && extras.find(({ thing }) => thing)
  if (quality && !beside) return undefined
  const described: Clause = beside
    ? {
        ...clause,
        quality: { ...quality!, fa: quality!.fa.replace('…', say(beside.thing!)) },
        extras: extras.filter((extra) => extra !== beside),
      }
    : clause
  const [, before = '', marked = '', fa = ''] = gap.exec(clause.verb.fa) ?? []
  if (!fa) return described
  // What else is known of the English verb is told by the Persian one now.
  const verb: Pair = { fa, en: '' }
  if (!before)
    return { ...described, verb, object: object && { ...object, isCertain: object.isCertain || marked !== '' } }
  // "به مشتری اطلاع داده شد": whom it is done to doesn't stand where its subject does.
  if (!object) return clause.isPassive || clause.question?.fa === 'چه' ? undefined : { ...described, verb }
  if (object.en === '⟦900⟧' && !simple.test(before)) return undefined
  const place: Extra = { kind: 'place', en: '', preposition: '…', fa: `${before} ${say(object)}${marked && ' را'}` }
  // "منتظر شما است" goes on by itself.
  const isOngoing = clause.isOngoing && !/(بودن|داشتن)$/.test(fa)
  return { ...described, verb, isOngoing, object: undefined, extras: [place, ...described.extras] }
}
