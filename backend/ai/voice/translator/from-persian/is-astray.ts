import { isInfinitive } from '../grammar/persian-verbs.ts'
import { isOneOf } from './frames.ts'
import { living } from './likely.ts'
import type { Segment } from './links.ts'
import type { Clause } from './parts.ts'

export const asksFor = (clause: Clause | undefined, name: string): boolean =>
  clause?.frame.slots.some((slot) => slot.name === name) === true

export const isAsking = (clause: Clause | undefined): boolean =>
  clause !== undefined &&
  (clause.isAskedSubject === true ||
    [...clause.filled.values(), ...clause.others].some(({ as, isAsked }) => as === 'ask' || isAsked))

interface Place {
  segment: Segment
  clause: Clause | undefined
  link: Segment['link']
  last: Segment | undefined
  following: Segment | undefined
  isQuestion: boolean
  wasAsked: boolean
}

/** Whether a clause can't stand where it was read: what is before or behind it makes it something else. */
export function isAstray({ segment, clause, link, last, following, isQuestion, wasAsked }: Place): boolean {
  const { hasComma } = segment
  // «باران گرفت و خیس شدیم» tells what happened then.
  const isThen = [last?.clause, following?.clause].some((one) => /^(past|lasting|earlier)$/.test(one?.verb.time ?? ''))
  if (
    clause?.frame.isJust &&
    clause.frame.text !== 'be late' &&
    clause.verb.time === 'past' &&
    (isThen || (link !== 'start' && link !== 'next'))
  )
    return true
  // «موهایش قهوه‌ای است و لباس قرمز دارد»: that isn't the hair.
  const isOfOther = last?.clause?.subject?.owner?.person === 2 || last?.clause?.subject?.owner?.person === 0
  if (
    link === 'and' &&
    clause &&
    !clause.subject &&
    clause.verb.form.person === 2 &&
    isOfOther &&
    (living.test(clause.frame.text) || /^(have|be)\b/.test(clause.frame.text)) &&
    !isOneOf(last!.clause!.subject!, ['person', 'animal', 'device', 'vehicle'])
  )
    return true
  // «چند روز بیمارستان بود» asks nothing without its sign: for a few days.
  const isFew =
    !isQuestion &&
    clause !== undefined &&
    !/^[14]$/.test(`${clause.verb.form.person}`) &&
    !/^(take|cost|last)\b/.test(clause.frame.text) &&
    !(clause.verb.isBeing && clause.verb.time === 'present') &&
    clause.others.some(
      ({ as, en }) => as === 'ask' && /^how (long|many (days|nights|hours|weeks|months|years|times))$/.test(en),
    )
  if (isFew) return true
  // «باز کن هوا عوض شود» is so that it changes, «فشارتان را بگیرم» an offer.
  const isWish =
    !isQuestion &&
    !isAsking(clause) &&
    /^(start|next|and)$/.test(link) &&
    clause?.verb.time === 'wish' &&
    /^[025]$/.test(`${clause.verb.form.person}`) &&
    !clause.mode &&
    !clause.frame.owned &&
    !clause.verb.isPassive &&
    clause.before.length === 0 &&
    !(last?.clause && (asksFor(last.clause, 'that') || asksFor(last.clause, 'q'))) &&
    !(link === 'and' && last?.clause?.before.length) &&
    // «گفت آب بخورم و نمک نخورم»
    !(
      link === 'and' &&
      last?.clause?.verb.time === 'wish' &&
      last.clause.verb.form.person === clause.verb.form.person
    ) &&
    !(link === 'and' && last?.clause?.mode)
  if (isWish) return true
  // «فراموش کردنش سخته» is hard to do, and nobody did it.
  const isDeed =
    link === 'next' &&
    !hasComma &&
    last?.clause !== undefined &&
    isInfinitive(last.clause.verb.written.split(' ').at(-1)!) &&
    ((clause?.verb.isBeing === true &&
      (!clause.subject ||
        /^(be )?(difficult|hard|easy|forbidden)$/.test(clause.filled.get('p')?.en ?? clause.frame.text))) ||
      /^(?:it is|the \w+ is (?:difficult|hard|easy|forbidden)$)/i.test(segment.text ?? ''))
  if (isDeed) return true
  // «پسرم کتابش را گم کرد»: my son did, and I am no boy.
  const isNoBeing =
    link === 'next' && !hasComma && last?.clause?.verb.written === 'است' && last.clause.verb.form.person !== 2
  if (isNoBeing) return true
  // «چقدر خوشگل شدی» admires, where nothing asks.
  const isWonder =
    !isQuestion && [...(clause?.filled.values() ?? [])].some(({ as, isAsked }) => as === 'quality' && isAsked)
  if (isWonder) return true
  // «نوبت توست ظرف بشویی» is one's turn to do it.
  if (link === 'next' && !hasComma && last?.clause?.subject?.fa === 'نوبت' && clause?.verb.time === 'wish') return true
  const wantsThat = asksFor(last?.clause, 'that')
  const wantsQuestion = asksFor(last?.clause, 'q')
  if ((asksFor(clause, 'that') || asksFor(clause, 'q')) && !following) return true
  // "کی می‌آورید نصب کنید؟" asks for both.
  const isLate =
    link === 'next' &&
    !hasComma &&
    wasAsked &&
    !wantsThat &&
    !wantsQuestion &&
    (!clause || (clause.verb.time === 'wish' && clause.before.length === 0))
  if (isLate) return true
  // «وقت داری ببینمت؟» is one question.
  const isRunOn = link === 'next' && !hasComma && last?.clause && !wantsThat && !wantsQuestion
  if (
    isRunOn &&
    clause?.verb.time === 'wish' &&
    /^[03]$/.test(`${clause.verb.form.person}`) &&
    !clause.mode &&
    clause.before.length === 0
  )
    return true
  // «وقت داری حرف بزنیم؟» is one question.
  const isHalfAsked = isRunOn && isQuestion && /^[14]$/.test(`${last!.clause!.verb.form.person}`)
  if (isHalfAsked && last!.clause!.verb.time === 'present' && !wasAsked) return true
  return false
}
