/*
 * Turns an English clause into a Persian noun phrase, so that a deed can follow a preposition or
 * state an aim. The adjunct's preposition picks the route: with none, a noun is tried only when
 * the caller asks for one, and a full wish clause is the fallback; with one, only the noun will
 * do. The noun is built from the clause's plan, its filled slots and its adjuncts, and calls
 * itself for a clause inside a slot. Undefined means that no noun phrase could be made, and one
 * unsuitable part is enough to give up the whole phrase.
 */
import { Senses } from '../grammar/company.ts'
import { withLink } from '../grammar/persian-endings.ts'
import { deeds } from '../words/english-sentences.ts'
import { trailing } from './behind-verb.ts'
import type { Adjunct, Clause } from './parts.ts'
import { planOf } from './plans.ts'
import { later } from './recursion.ts'
import { nounText, placed } from './say-parts.ts'

/** "to buy bread": «تا نان بخرد», "without paying": «بدون پرداخت». */
export function purpose({ preposition, clause, text: span }: Adjunct, isNoun: boolean): string | undefined {
  if (!clause) return undefined
  if (!preposition) {
    const deed = isNoun ? doing(clause) : undefined
    if (deed) return `برای ${deed}`
    const text = later.say(clause, { isWish: true })
    return text && `تا ${text}`
  }
  const text = doing(clause)
  const before = {
    by: 'با',
    without: 'بدون',
    before: 'قبل از',
    after: 'بعد از',
    for: 'برای',
    during: 'هنگام',
    'instead of': 'به‌جای',
  }
  // A preposition missing from the table is filtered out, which leaves the span and the noun.
  return text && [span, before[preposition as keyof typeof before], text].filter(Boolean).join(' ')
}

/** "paying online" */
const asNoun =
  /^(آنلاین|نقدی|رایگان|جداگانه|اینجا|آنجا|بیرون|با هم|خارج از کشور|در خانه|تلفنی|حضوری|به‌موقع|دیر|زود|در خارج از کشور|زیر باران|زیر آفتاب)$/

/** What somebody does, as a noun: "پرداخت قبض". */
export function doing(clause: Clause): string | undefined {
  const senses = new Senses('en')
  const plan = planOf(clause, senses)
  if (!plan || clause.group.isNegative || clause.group.mode) return undefined
  // «رسیدن به خانه»
  const infinitive = plan.infinitive.replace(/^((?:به|سر|از) \S+) (\S+ن)$/, '$2 $1')
  // The light verb is dropped where the rest is a noun by itself: «آشپزی کردن» gives «آشپزی». The
  // listed words lose it only when the plan has no parts.
  const noun =
    deeds.test(infinitive) ||
    (plan.parts.length === 0 &&
      /^(آشپزی|نقاشی|رانندگی|بازی|ورزش|استراحت|کار|زندگی|سفر|تمرین|شنا|صحبت|گریه|عجله) کردن$/.test(infinitive))
      ? infinitive.replace(/ \S+$/, '')
      : infinitive
  const front: string[] = []
  const behind: string[] = []
  let object = ''
  for (const { before, slot, after } of plan.parts) {
    const filled = clause.slots.get(slot)
    if (after || !filled) return undefined
    const thing =
      filled.thing && !filled.thing.isKept && filled.thing.person === undefined
        ? { ...senses.thing(filled.thing, [clause.frame.known ?? clause.group.verb]), more: filled.thing.more }
        : filled.thing
    const text = thing
      ? nounText(thing, 4)
      : filled.quality
        ? filled.quality[0]!.fa
        : filled.clause
          ? doing(filled.clause)
          : undefined
    if (!text) return undefined
    // «ورود به خانه»
    if (before === 'وارد' && infinitive === 'شدن') return [`ورود به ${text}`, ...behind].join(' ')
    // "وارد خانه شدن", but "رفتن به خانه"
    if (before && !/^(به|از|با|در|روی|برای|دربارهٔ|سر|از دست)$/.test(before)) front.push(`${before} ${text}`)
    else if (before) behind.push(`${before} ${text}`)
    else object = text.replace(/^یک /, '')
  }
  let isAgain = false
  for (const adjunct of clause.adjuncts) {
    // Held back rather than pushed behind, since it must stand between the noun and its object.
    if (adjunct.text === 'دوباره') {
      isAgain = true
      continue
    }
    // «خواندن هر روز» is no noun.
    if (/^هر /.test(adjunct.text ?? '') || (adjunct.kind === 'manner' && !asNoun.test(adjunct.text!))) return undefined
    // «زود بیدار شدن»
    if (/^(زود|دیر|با هم|به‌موقع)$/.test(adjunct.text ?? '')) {
      // These adverbs go before a full infinitive, so a shortened noun can't take them.
      if (noun !== infinitive) return undefined
      front.push(adjunct.text!)
      continue
    }
    const text =
      adjunct.text ??
      placed(adjunct, 4, (one) =>
        one.person !== undefined || one.isKept ? one : senses.thing(one, [adjunct.preposition]),
      )
    if (!text) return undefined
    behind.push(text)
  }
  // Checked last, because the plan and the words looked up above all share this one `senses`.
  if (!senses.isSure || trailing(clause, 4) !== '') return undefined
  // "becoming a pilot"
  if (infinitive === 'شدن' && object) return [...front, object, infinitive, ...behind].join(' ')
  // The link goes on whichever word comes right before the object: on «دوباره» if it is there,
  // otherwise on the noun.
  const named = isAgain ? `${withLink(noun)} دوباره` : noun
  return [...front, object ? withLink(named) : named, object, ...behind].filter(Boolean).join(' ')
}
