import type { Store } from '#backend/market/store.ts'

/** The papers of a company, by key. */
export const documentKinds = {
  registration: { label: 'آگهی تأسیس شرکت', required: true },
  changes: { label: 'آخرین آگهی تغییرات', required: true },
  letter: { label: 'معرفی‌نامهٔ نماینده', required: false },
} as const

export type DocumentKey = keyof typeof documentKinds

/** What a seller can be told of, by key. */
export const notifyLabels = {
  orders: 'سفارش تازه',
  messages: 'پیام خریداران',
  price_offers: 'پیشنهاد قیمت',
  reviews: 'نظر تازه',
  payouts: 'واریز درآمد',
} as const

export type NotifyKey = keyof typeof notifyLabels

/** What only the marketplace and the seller know of a store. */
export interface SellerRecord {
  termsAccepted: boolean
  /** Why the application was sent back. */
  reason?: string
  company: { name?: string; registrationNo?: string; representative?: string; role?: string; nationalId?: string }
  documents: DocumentKey[]
  payout?: PayoutAccount
  notify: Record<NotifyKey, boolean>
}

interface PayoutAccount {
  iban: string
  holder: string
  isVerified: boolean
}

export class SellerRecords {
  readonly #records = new Map<Store, SellerRecord>()

  of(store: Store): SellerRecord {
    const record = this.#records.get(store) ?? newRecord(store)
    this.#records.set(store, record)
    return record
  }
}

/** A store that was there before has been through its application. */
function newRecord({ status, owner }: Store): SellerRecord {
  const isApplied = status === 'active'
  const holder = owner?.displayName ?? 'صاحب فروشگاه'
  return {
    termsAccepted: isApplied,
    company: {},
    documents: [],
    ...(isApplied && { payout: { iban: 'IR062960000000100324200001', holder, isVerified: true } }),
    notify: { orders: true, messages: true, price_offers: true, reviews: false, payouts: true },
  }
}

/** Enough of an account's number to recognise it. */
export const ibanHint = ({ iban }: PayoutAccount) => `IR•• •••• ${iban.slice(-4)}`
