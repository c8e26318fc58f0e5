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
