import type { OfferCodeEntry } from '../seller-offer.ts'

const quarantined = ['قرنطینه', 'warning'] as const
const voided = ['خارج از فروش', 'danger'] as const

const statuses = new Map<string, readonly [label: string, tone: string]>([
  ['available', ['موجود', 'success']],
  ['reserved', ['رزرو', 'info']],
  ['delivered', ['تحویل‌شده', 'accent']],
  ['quarantined', quarantined],
  ['quarantine', quarantined],
  ['void', voided],
  ['voided', voided],
])

/** The label passes through `copyText`. */
export const codeStatus = ({ status }: OfferCodeEntry) => statuses.get(status) ?? ([status, 'neutral'] as const)

/** It can still be taken out of the sale. */
export const canVoid = ({ status }: OfferCodeEntry) => status === 'available' || status === 'quarantined'

export const isVoided = ({ status }: OfferCodeEntry) => statuses.get(status) === voided

const lettersOf = (text: string) => text.toUpperCase().match(/[A-Z0-9]+/g) ?? []

/** Whether a code looks like that with its middle or beginning covered. */
export function isHintOf(code: string, hint: string): boolean {
  const plain = lettersOf(code).join('')
  const [first, last] = [lettersOf(hint).at(0), lettersOf(hint).at(-1)]
  return first !== undefined && (plain.endsWith(last!) || plain.startsWith(first))
}
