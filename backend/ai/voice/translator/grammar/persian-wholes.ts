import { amountAt } from './amounts.ts'
import type { Found, Thing } from './meaning.ts'
import { adjectiveOf, isUnknown, nameOf, nounOf } from './persian-words.ts'
import type { Token } from './tokens.ts'
import type { Person } from './verb-form.ts'

const pronouns = ['من', 'تو', 'او', 'ما', 'شما', 'آنها']
const titles: Record<string, string> = {
  خاله: 'Aunt',
  عمه: 'Aunt',
  عمو: 'Uncle',
  دایی: 'Uncle',
  آقای: 'Mr.',
  خانم: 'Ms.',
  دکتر: 'Dr.',
  استاد: 'Professor',
  مهندس: 'Mr.',
}

/** "ماهی ۱۵ میلیون تومان" */
const periods: Record<string, string> = {
  ماهی: 'month',
  هفتهای: 'week',
  روزی: 'day',
  سالی: 'year',
  شبی: 'night',
  ساعتی: 'hour',
  ماهانه: 'month',
}
const sums = /^(discount|deposit|profit|credit|debt|tax|fine|commission|loss|loan)$/

export const person = (index: number): Thing => ({
  fa: pronouns[index]!,
  en: '',
  person: Math.min(index, 5) as Person,
  qualities: [],
  isCertain: true,
})

export const kept = (fa: string, en: string): Thing => ({ fa, en, isKept: true, qualities: [], isCertain: true })

/** You, Mr. Rezaei, 50,000 tomans: nothing else belongs to them. */
export function wholeAt(tokens: readonly Token[], at: number): Found | undefined {
  const { plain, written } = tokens[at]!
  const next = tokens[at + 1]
  // «او» is somebody, while «ـش» may be a thing's.
  if (plain === 'او') return { thing: { ...person(2), en: 'their' }, next: at + 1 }
  if (pronouns.includes(plain)) return { thing: person(pronouns.indexOf(plain)), next: at + 1 }
  const title = titles[plain]
  const name = next && nameOf(next.plain)
  if (
    title &&
    next &&
    (name || (/^(آقای|خانم)$/.test(plain) && isUnknown(next) && !adjectiveOf(next.plain.replace(/ی$/, ''))))
  ) {
    const last = tokens[at + 2] && nameOf(tokens[at + 2]!.plain)
    const en = [title, name?.en ?? next.written, last?.en].filter(Boolean).join(' ')
    return { thing: kept(written, en), next: at + (last ? 3 : 2) }
  }
  if (plain === 'چه' && next?.plain === 'کسی') return { thing: kept('چه کسی', 'who'), next: at + 2 }
  // "مبلغ ۵۰ هزار تومان"
  if (plain === 'مبلغ' && amountAt(tokens, at + 1, 'fa')) return wholeAt(tokens, at + 1)
  const per = periods[plain]
  const amount = amountAt(tokens, per ? at + 1 : at, 'fa')
  if (amount && per) return { thing: kept(amount.pair.fa, `${amount.pair.en} per ${per}`), next: amount.next }
  const worth = amount && tokens[amount.next] && nounOf(tokens[amount.next]!.plain)
  if (amount && worth && sums.test(worth.en)) {
    // "۹۰ هزار تومان تخفیف"
    const size = amount.isMoney ? { label: { fa: '', en: `of ${amount.pair.en}` } } : { qualities: [amount.pair] }
    return { thing: { fa: worth.fa, en: worth.en, isOne: true, qualities: [], ...size }, next: amount.next + 1 }
  }
  if (amount) return { thing: kept(amount.pair.fa, amount.pair.en), next: amount.next }
  return undefined
}
