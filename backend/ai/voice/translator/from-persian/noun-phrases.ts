import { amountAt, countAt } from '../grammar/amounts.ts'
import { articleFor, englishThing } from '../grammar/english-things.ts'
import { withIng } from '../grammar/english-verbs.ts'
import type { Thing } from '../grammar/meaning.ts'
import { verbFormOf } from '../grammar/persian-verbs.ts'
import { isUnknown } from '../grammar/persian-words.ts'
import { isMark, isNumber, isSign, type Token } from '../grammar/tokens.ts'
import { behind } from './behind.ts'
import { countedAt } from './counted-nouns.ts'
import { alone, askedAlone, determiners, ownSelf, pronouns, titles } from './noun-words.ts'
import { namesFrom } from './nouns.ts'
import { closing, kept, type Phrase, withEnd } from './phrase.ts'
import { verbalsAt } from './verbal-nouns.ts'
import { readingsAt } from './word-readings.ts'

/** All noun phrases that begin here, of all lengths. */
export function phrasesAt(tokens: readonly Token[], at: number): Phrase[] {
  const token = tokens[at]
  if (!token || isSign(token)) return []
  const { plain, written } = token
  const found: Phrase[] = []
  const add = (thing: Thing, next: number, cost = 0, more: Partial<Phrase> = {}) =>
    found.push(...withEnd(tokens, { thing, next, cost, ...more }))

  if (isMark(token)) add(kept(plain, plain), at + 1)
  const person = pronouns[plain]
  if (person !== undefined) {
    add(kept(written, '', person), at + 1)
    // "شما و خانواده‌تان"
    if (person !== 0 && tokens[at + 1]?.plain === 'و')
      for (const other of phrasesAt(tokens, at + 2))
        if (other.thing.person === undefined) {
          const en = `${['', 'you', 'they', 'we', 'you', 'they'][person]} and ${englishThing(other.thing, 'subject')}`
          found.push({
            ...other,
            thing: { ...kept(written, en), person: person === 3 ? 3 : person === 1 || person === 4 ? 4 : 5 },
          })
        }
    // "من و همسرم"
    if (person === 0 && tokens[at + 1]?.plain === 'و')
      for (const other of phrasesAt(tokens, at + 2))
        if (other.thing.person === undefined && !other.isObject)
          found.push({
            ...other,
            thing: { ...kept(written, `${englishThing(other.thing, 'subject')} and I`), person: 3 },
          })
  }
  if (plain === 'خود') return []
  const self = /^خود(م|ت|ش|مان|مون|تان|تون|شان|شون)$/.exec(plain)?.[1]
  if (self) add(kept(written, ownSelf[self]!), at + 1, 0.1)
  // "این محصول" is one thing, and not this with another.
  const isDetermined =
    determiners[plain] !== undefined &&
    (countAt(tokens, at + 1, 'fa') !== undefined || readingsAt(tokens, at + 1).some(({ as }) => as === 'noun'))
  if (alone[plain] && !(plain === 'یکی' && tokens[at + 1]?.plain === 'از'))
    add(kept(written, alone[plain]!), at + 1, isDetermined ? 1.2 : 0.2)
  if (plain === 'یک' && tokens[at + 1]?.plain === 'نفر') add(kept(written, 'someone'), at + 2, -0.2)
  if (plain === 'یک' && tokens[at + 1]?.plain === 'چیزی') add(kept(written, 'something'), at + 2, -0.2)
  if (/^چیز$/.test(plain) && /^(دیگهای|دیگری)$/.test(tokens[at + 1]?.plain ?? ''))
    add(kept(written, 'anything else'), at + 2, -0.2)
  const both = /^(هر|هیچ|همه)$/.test(plain) ? alone[plain + (tokens[at + 1]?.plain ?? '')] : undefined
  if (both) add(kept(written, both), at + 2)
  // «این یکی را می‌خواهم», «یه نو بخریم»
  const other = tokens[at + 1]?.plain === 'یکی' ? { این: 'this one', آن: 'the other one' }[plain] : undefined
  if (other && readingsAt(tokens, at + 2).every(({ as }) => as !== 'noun')) add(kept(written, other), at + 2, -0.2)
  for (const one of plain === 'یک' ? readingsAt(tokens, at + 1) : [])
    if (
      one.as === 'quality' &&
      /^(نو|دستدوم|دست دوم|جدید|بزرگ|کوچک)$/.test(one.fa) &&
      verbFormOf(tokens[one.next]?.plain ?? '')
    )
      add(kept(written, `${articleFor(one.en)} ${one.en} one`), one.next, 0.1)
  // "یکی جدید خریدم"
  for (const one of plain === 'یکی' ? readingsAt(tokens, at + 1) : [])
    if (one.as === 'quality' && one.being === undefined && one.fa !== 'دیگر')
      add(kept(written, `${articleFor(one.en)} ${one.en} one`), one.next, 0.1)
  if (plain === 'یکی' && tokens[at + 1]?.plain === 'دیگر') add(kept(written, 'another one'), at + 2)
  // "سیگار کشیدن ممنوع است"
  for (const { text, next } of verbalsAt(tokens, at, phrasesAt, true))
    if (next < tokens.length) add(kept('', withIng(text)), next, 0.1)
  // "۴۰ در ۳۰ در ۲۵ سانتی‌متر"
  const size = /^\d+( در \d+)+/.exec(
    tokens
      .slice(at, at + 5)
      .map((one) => one.plain)
      .join(' '),
  )?.[0]
  if (size) {
    const end = at + size.split(' ').length
    const unit = { سانتیمتر: 'cm', سانت: 'cm', متر: 'm', میلیمتر: 'mm' }[tokens[end]?.plain ?? '']
    add(kept(size, `${size.replaceAll('در', 'x')}${unit ? ` ${unit}` : ''}`), unit ? end + 1 : end, -0.5)
  }
  const two = askedAlone[plain + (tokens[at + 1]?.plain ?? '')]
  // «بلندترش را دارید؟»
  for (const one of readingsAt(tokens, at))
    if (one.as === 'quality' && one.degree === 'more' && one.owner === 2)
      found.push(
        ...withEnd(tokens, {
          thing: kept(written, `${articleFor(one.en)} ${one.en} one`),
          next: one.next,
          cost: 0.2,
          isObject: one.isObject,
        }),
      )
  const who = two ?? askedAlone[plain]
  const isWhich = !two && readingsAt(tokens, at + 1).some(({ as }) => as === 'noun')
  if (who) add(kept(written, who), two ? at + 2 : at + 1, isWhich ? 0.8 : plain === 'کی' ? 0.3 : 0, { isAsked: true })

  const amount = amountAt(tokens, at, 'fa')
  if (amount)
    add({ ...kept(amount.pair.fa, amount.pair.en), label: undefined, before: undefined, count: undefined }, amount.next)

  // "۹۰ هزار تومان تخفیف"
  for (const part of amount ? readingsAt(tokens, amount.next) : [])
    if (part.as === 'noun' && part.owner === undefined && /^(discount|loan|fine|deposit|profit|loss)$/.test(part.en))
      found.push(
        ...closing(
          tokens,
          part,
          { fa: part.fa, en: part.en, qualities: [], isOne: true, label: { fa: '', en: `of ${amount!.pair.en}` } },
          -0.2,
        ),
      )
  // "زرشک را بفرستید": before «را» stands a thing, whatever it is, unless it is one of ours as people say it.
  const number = tokens[at + 1] && isNumber(tokens[at + 1]!) ? ` ${tokens[at + 1]!.plain}` : ''
  const mark = at + (number ? 2 : 1)
  if (
    tokens[mark]?.plain === 'را' &&
    isUnknown(token) &&
    pronouns[plain] === undefined &&
    readingsAt(tokens, at).length === 0 &&
    !verbFormOf(plain) &&
    !/^خود|(ش|ون)$/.test(plain)
  )
    found.push({ thing: kept(written, written + number), next: mark + 1, cost: 1, isObject: true })
  // "مبلغ ۲۵۰ دلار" is that much.
  const sum = /^(مبلغ|حدود|تقریبا|حداقل|حداکثر)$/.test(plain) ? amountAt(tokens, at + 1, 'fa') : undefined
  if (sum)
    add(
      kept(
        sum.pair.fa,
        `${{ حدود: 'about ', تقریبا: 'about ', حداقل: 'at least ', حداکثر: 'at most ' }[plain] ?? ''}${sum.pair.en}`,
      ),
      sum.next,
    )

  // "۱۷ از ۲۰"
  const all = isNumber(token) && tokens[at + 1]?.plain === 'از' ? tokens[at + 2] : undefined
  if (all && isNumber(all)) add(kept('', `${plain} out of ${all.plain}`), at + 3, -0.3)
  const title = titles[plain]
  if (title)
    for (const name of tokens[at + 1] ? readingsAt(tokens, at + 1) : []) {
      if (name.as === 'name')
        found.push(...namesFrom(tokens, { ...name, en: `${title} ${name.en}`, cost: name.cost - 0.5 }))
      // "خانم دکتر"
      else if (
        /^(آقای|خانم)$/.test(plain) &&
        /^(doctor|engineer|teacher|professor|manager|secretary|nurse|principal|accountant|lawyer|director|supervisor)$/.test(
          name.en,
        )
      )
        found.push(
          ...behind(
            tokens,
            name,
            { fa: name.fa, en: name.en, qualities: [], isCertain: true },
            name.cost - 0.5,
            phrasesAt,
          ),
        )
    }
  found.push(...countedAt(tokens, at, phrasesAt))
  return found
}
