import type { Customer } from '#backend/core/accounts.ts'
import type { Clock } from '#backend/core/clock.ts'

/** Only "active" ones sell; a "suspended" one still has its panel. */
export type StoreStatus = 'draft' | 'pending_review' | 'rejected' | 'active' | 'suspended'

export interface Store {
  slug: string
  name: string
  /** Nothing for a pretend seller, who delivers, answers and decides by the clock. */
  owner?: Customer
  /** A pretend seller who delivers nothing by hand. */
  isLate?: boolean
  status: StoreStatus
  isBusiness: boolean
  level: SellerLevel
  tagline?: string
  about?: string
  /** The picture's address. */
  avatar?: string
  joinedAt: string
  /** Times such as "09:00" by "sat", "sun" …; a missing day is closed. */
  workingHours: Partial<Record<string, { from: string; to: string }>>
  /** Its last day, as the solar calendar writes it: "1405/08/01". */
  vacationUntil?: string
  completedSales: number
  averageDeliveryMinutes?: number
  /** What buyers said, those of old times included. */
  ratings: { positive: number; all: number }
  /** Followers that have no account here. */
  otherFollowers: number
  followers: Set<Customer>
  coupons: { code: string; percent: number }[]
}

interface SellerLevel {
  value: number
  name: string
  /** What the marketplace keeps of each sale. */
  commissionPercent: number
}

export const sellerLevels = [
  { value: 1, name: 'تازه‌کار', commissionPercent: 9 },
  { value: 2, name: 'برنزی', commissionPercent: 8 },
  { value: 3, name: 'نقره‌ای', commissionPercent: 6 },
  { value: 4, name: 'طلایی', commissionPercent: 4 },
] as const satisfies SellerLevel[]

const solarDay = new Intl.DateTimeFormat('en-u-ca-persian-nu-latn', {
  year: 'numeric',
  month: '2-digit',
  day: '2-digit',
  timeZone: 'Asia/Tehran',
})

/** A day such as "1405/08/01", `days` from today. */
export function solarDate(clock: Clock, days = 0): string {
  const parts = solarDay.formatToParts(clock.now() + days * 86_400_000)
  const part = (type: string) => parts.find((candidate) => candidate.type === type)!.value
  return [part('year'), part('month'), part('day')].join('/')
}

export const isOnVacation = ({ vacationUntil }: Store, clock: Clock) =>
  vacationUntil !== undefined && solarDate(clock) <= vacationUntil
