import { timeAt } from '../phrases/when.ts'
import { needsObject, withoutObject } from '../words/verbs.ts'
import { countAt } from './amounts.ts'
import { inSense } from './company.ts'
import { ages, englishThingsAt, objectPronouns, subjectPronouns } from './english-phrases.ts'
import { type Rest, restOf } from './english-rest.ts'
import { isAlone, isMass, isSeveral, languages, people } from './english-things.ts'
import { type Group, groupAt, helperWords, phraseAt, saidBy, waysToRead, words } from './english-verb-group.ts'
import { englishFormOf, pastOf } from './english-verbs.ts'
import type { Clause, Extra, Found, Quality, Thing } from './meaning.ts'
import { infinitiveOf } from './persian-verbs.ts'
import type { Token } from './tokens.ts'
import type { Person } from './verb-form.ts'
import { placeText } from './write-persian.ts'

const questionWords: Record<string, string> = {
  where: 'کجا',
  when: 'کِی',
  why: 'چرا',
  how: 'چطور',
  'what time': 'چه ساعتی',
  'how much': 'چقدر',
  what: 'چه',
}
/** One part of a sentence with one verb; nothing when a word of it has no place. */
export function readEnglishClause(tokens: readonly Token[], isQuestion: boolean, last?: Thing): Clause | undefined {
  const extras: Extra[] = []
  let at = 0
  for (;;) {
    const opening = phraseAt(tokens, at, words.opening)
    const time = opening ? undefined : timeAt(tokens, at, 'en')
    if (opening) extras.push({ kind: 'polite', ...opening.pair })
    else if (time) extras.push({ kind: 'time', en: '', fa: time.text })
    else break
    at = opening?.next ?? time!.next
    if (tokens[at]?.plain === ',') at += 1
  }
  const clause = isQuestion ? question(tokens, at, extras) : statement(tokens, at, extras, last)
  return clause && inSense(clause, 'en', last)
}

function question(tokens: readonly Token[], start: number, extras: Extra[]): Clause | undefined {
  let at = start
  let asked: string | undefined
  for (const count of [2, 1]) {
    const word = tokens
      .slice(at, at + count)
      .map(({ plain }) => plain)
      .join(' ')
    if (asked || !questionWords[word]) continue
    asked = questionWords[word]
    at += count
  }
  const [first, second] = tokens.slice(at, at + 2)
  // "Is there a lift?", "Which bus goes to the airport?"
  const there =
    second?.plain === 'there' ? statement([second, first!, ...tokens.slice(at + 2)], 0, extras, undefined) : undefined
  const which = /^(which|who)$/.test(first?.plain ?? '') ? statement(tokens, at, extras, undefined) : undefined
  if (there) return { ...there, isQuestion: true }
  if (which) return which
  const helper = first?.plain ?? ''
  if (!helperWords.test(helper)) return undefined
  at += 1
  const isDenied = tokens[at]?.plain === 'not'
  if (isDenied) at += 1
  for (const { thing: subject, next } of englishThingsAt(tokens, at)) {
    if (/^(me|him|her|us|them)$/.test(tokens[at]!.plain)) return undefined
    const isPolite = tokens[next]?.plain === 'please'
    const politely: Extra[] = isPolite ? [{ kind: 'polite', fa: 'لطفاً', en: '' }] : []
    const clause = told(
      tokens,
      groupAt(tokens, isPolite ? next + 1 : next, [helper]),
      subject,
      [...extras, ...politely],
      false,
      asked !== undefined,
    )
    if (clause)
      return {
        ...clause,
        isNegative: clause.isNegative || isDenied,
        isQuestion: true,
        question: asked ? { fa: asked, en: '' } : undefined,
      }
  }
  return undefined
}

function statement(tokens: readonly Token[], at: number, extras: Extra[], last: Thing | undefined): Clause | undefined {
  const there = /^there$/.test(tokens[at]?.plain ?? '') && /^(is|are|was|were)$/.test(tokens[at + 1]?.plain ?? '')
  if (there) return existing(tokens, at + 1, extras)
  for (const { thing: subject, next } of subjectsAt(tokens, at)) {
    const word = tokens[at]!.plain
    if (objectPronouns.test(word) && !subjectPronouns.test(word)) continue
    // "Turn left" is no turn that left.
    if (next === at + 1 && englishFormOf(word)?.form === 'base' && isAlone(subject) && !isMass(word)) continue
    const clause = told(tokens, groupAt(tokens, next), subject, extras)
    if (clause) return clause
  }
  const group = groupAt(tokens, at)
  // "He sat down and read a letter"
  const shared = last && told(tokens, group, last, extras, true)
  if (shared) return shared
  const isRequest = /^(do)?$/.test(group.helpers.join(' ')) && group.verb?.form === 'base'
  if (
    isRequest &&
    !/^(thank|have|be|like|love|see)$/.test(group.verb!.verb) &&
    // "Open from Monday to Friday" asks for nothing.
    !(/^(open|close)$/.test(group.verb!.verb) && /^(from|on|at|until|$)/.test(tokens[group.next]?.plain ?? ''))
  ) {
    const clause = told(tokens, group, undefined, extras)
    if (clause) return { ...clause, isRequest: true, person: 4 }
  }
  return undefined
}

/** Also "the shop next to the bank". */
function subjectsAt(tokens: readonly Token[], at: number): Found[] {
  return englishThingsAt(tokens, at).flatMap((found) => {
    const two = tokens.slice(found.next, found.next + 2).map(({ plain }) => plain)
    const preposition = [two.join(' '), two[0] ?? ''].find((words) =>
      /^(next to|near|behind|in|from|between)$/.test(words),
    )
    if (!preposition || found.thing.person !== undefined || found.thing.label) return [found]
    const places = englishThingsAt(tokens, found.next + preposition.split(' ').length)
    return [
      found,
      ...places.map(({ thing, next }) => {
        // "The weather in Tabriz"
        if (preposition === 'in' && thing.isKept) return { thing: { ...found.thing, owner: thing }, next }
        const fa = placeText({ kind: 'place', en: '', fa: '', preposition, thing }, 2)
        return { thing: { ...found.thing, label: { en: '', fa } }, next }
      }),
    ]
  })
}

/** "There is a problem": «مشکلی وجود دارد». */
function existing(tokens: readonly Token[], at: number, extras: Extra[]): Clause | undefined {
  const isNegative = tokens[at + 1]?.plain === 'not'
  for (const { thing, next } of englishThingsAt(tokens, at + (isNegative ? 2 : 1))) {
    const rest = restOf(tokens, next, 'exist')
    if (!rest || rest.things.length > 0 || rest.quality) continue
    const tense = /^was|were$/.test(tokens[at]!.plain) ? 'past' : 'present'
    const isNone = thing.before?.fa === 'هیچ'
    return {
      verb: { fa: 'وجود داشتن', en: 'exist' },
      tense,
      person: 2,
      isNegative: isNegative || isNone,
      subject: { ...thing, isPlural: false },
      extras: [...extras, ...rest.extras],
    }
  }
  return undefined
}

/** "for two years" */
const isSpan = ({ kind, fa }: Extra) =>
  kind === 'time' && /(سال|ماه|هفته|روز|ساعت|دقیقه)$/.test(fa) && !/^(از|تا|هر) /.test(fa)

/** "She read it" was long ago, for today she reads; nothing for what agrees with no subject. */
function tenseOf({ verb }: Group, subject: Thing | undefined, { extras }: Rest): Clause['tense'] | undefined {
  if (!subject) return 'present'
  const isOne = subject.person === undefined ? !isSeveral(subject) : subject.person === 2
  if (verb!.form === 's') return isOne ? 'present' : undefined
  const isPast = englishFormOf(verb!.verb) && pastOf(verb!.verb) === verb!.verb
  if (!isPast) return isOne ? undefined : 'present'
  return isOne || extras.some(({ kind, fa }) => kind === 'time' && /دیروز|دیشب|گذشته|پیش$/.test(fa))
    ? 'past'
    : undefined
}

const isNobody = (thing: Thing | undefined) => /^هیچ/.test(thing?.before?.fa ?? thing?.fa ?? '')

function told(
  tokens: readonly Token[],
  group: Group,
  subject: Thing | undefined,
  extras: Extra[],
  isShared = false,
  isQuestionOpen = false,
): Clause | undefined {
  for (const tried of waysToRead(group)) {
    const said = saidBy(tried)
    const fa = said && (said.verb === 'be' ? 'بودن' : infinitiveOf(said.verb))
    // "It was left at the door": nobody can be arrived, or gone.
    if (said?.isPassive && withoutObject.test(said.verb)) continue
    const rest = fa && restOf(tokens, tried.next, said.isPassive ? 'be sent' : said.verb)
    if (!said || !fa || !rest) continue
    // "The surgery went well"
    if (said.verb === 'go' && !rest.extras.some(({ kind }) => kind === 'place')) continue
    const [first, second] = rest.things
    const tense = said.tense === 'present' && tried.helpers.length === 0 ? tenseOf(tried, subject, rest) : said.tense
    if (!tense) continue
    // "The door is locked" tells how it is now, "orders are sent every day" what is done.
    const isDone = said.isPassive && said.tense === 'present' && !said.mode && rest.extras.length === 0
    // "He has had a cough for three days": he still has it.
    const isLasting =
      said.isLasting ||
      (said.tense === 'perfect' && !said.isPassive && /^(be|have)$/.test(said.verb) && rest.extras.some(isSpan))
    const isDenied = group.isNegative || isNobody(subject) || rest.things.some(isNobody)
    const person: Person = subject?.person ?? 2
    const clause: Clause = {
      verb: { fa, en: said.verb },
      tense: isDone ? 'perfect' : isLasting ? 'present' : tense,
      mode: said.mode,
      isPassive: said.isPassive,
      person,
      isNegative: isDenied && said.mode !== 'needless',
      subject: isShared ? undefined : subject,
      extras: [...extras, ...group.extras, ...rest.extras].map((extra) =>
        isLasting && isSpan(extra) ? { ...extra, fa: `${extra.fa.replace(/^به مدت /, '')} است که` } : extra,
      ),
    }
    if (isShared && subject) clause.person = subject.person ?? (subject.isPlural ? 5 : 2)
    if (said.verb === 'be') {
      if (second || (first && rest.quality)) continue
      // "Which page is it?"
      if (first?.fa === 'it') continue
      // "My son is seven"
      const isSomebody = subject && (subject.person === undefined ? people.test(subject.en) : subject.fa !== 'it')
      if (first?.isKept && isSomebody && countAt(tokens, tried.next, 'en')) continue
      // "The hotel is five minutes from the beach"
      if (first?.count && /^(minute|hour|day|kilometer|meter)$/.test(first.en)) continue
      const place = rest.extras.some(({ kind, fa }) => kind !== 'adverb' || /جا$|بیرون|داخل|بالا|پایین/.test(fa))
      if (!rest.quality && !first && !place && !isQuestionOpen) continue
      // "He is always on time"
      const isWhen = !rest.quality && !first && rest.extras.every(({ kind }) => kind !== 'place')
      if (isWhen && subject && (subject.person !== undefined ? subject.fa !== 'it' : people.test(subject.en))) {
        if (
          rest.extras.some(({ kind }) => kind === 'time') &&
          !rest.extras.some(
            ({ kind, isEarly, fa }) => kind === 'adverb' && !isEarly && /جا$|بیرون|داخل|بالا|پایین/.test(fa),
          )
        )
          continue
      }
      return { ...clause, quality: rest.quality && ofPerson(rest.quality, subject), said: first }
    }
    if (rest.quality) continue
    // A mere number is no thing that is done something to.
    if (rest.things.some(({ fa, isKept }) => isKept && /^([۰-۹.,٬٫]+|یک|دو|سه)$/.test(fa))) continue
    if (second) {
      const isReceiver = first && (first.person !== undefined || first.isKept || people.test(first.en))
      if (!receivers.test(said.verb) || !isReceiver) continue
      return { ...clause, receiver: first, object: plainObject(second) }
    }
    const isSpoken = said.verb === 'speak' && languages.test(first?.en ?? '')
    if (first && !isSpoken && (said.isPassive || withoutObject.test(said.verb))) continue
    if (!first && needsObject.test(said.verb) && !said.isPassive && !isQuestionOpen) continue
    // "Do you open on Saturdays?" asks whether they are open.
    if (
      /^(open|close)$/.test(said.verb) &&
      !first &&
      !isQuestionOpen &&
      subject?.person !== undefined &&
      subject.fa !== 'it'
    ) {
      if (rest.extras.some(({ fa }) => fa.startsWith('ساعت'))) continue
      return {
        ...clause,
        verb: { fa: 'بودن', en: 'be' },
        quality: { en: '', fa: said.verb === 'open' ? 'باز' : 'بسته' },
      }
    }
    // "My daughter starts school": it is known which.
    const isKnown = first && /^(start|begin|finish)$/.test(said.verb) && isAlone(first)
    return { ...clause, object: isKnown ? { ...first, isCertain: true } : first && plainObject(first) }
  }
  return undefined
}

const personal: Record<string, string> = { ...ages, رایگان: 'آزاد', موجود: 'در دسترس', شلوغ: 'مشغول', اصل: 'اصیل' }

/** Of people and seats "free" means something else. */
const ofPerson = (quality: Quality, subject: Thing | undefined): Quality => {
  if (quality.fa === 'رایگان' && /(seat|chair|room|table|line|place)$/.test(subject?.en ?? ''))
    return { ...quality, fa: 'خالی' }
  const isPerson = subject && (subject.person !== undefined ? subject.fa !== 'it' : people.test(subject.en))
  return isPerson ? { ...quality, fa: personal[quality.fa] ?? quality.fa } : quality
}

/** "I have no money": «پول ندارم». */
const plainObject = (thing: Thing): Thing => {
  const { before, also } = thing
  const isPlain = before && (/^(هیچ|بعضی)$/.test(before.fa) || (before.fa === 'چند' && !thing.isPlural))
  return {
    ...thing,
    before: isPlain ? undefined : before,
    also: also && { ...also, thing: plainObject(also.thing) },
  }
}

const receivers = /^(send|give|tell|show|bring|buy|offer|lend|teach|pay)$/
