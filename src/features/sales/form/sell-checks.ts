/*
 * Gathers the form's checks and sorts a server's refusal under the fields of the form. Messages
 * share one shape, SellErrors, where undefined means that nothing is wrong. Server field names
 * differ from the form's: 'voucher' becomes code, and 'variant' or else 'direction' becomes quote.
 */
import type { ApiException } from '#core/api/api-exception.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { validateBankPayout } from '#ui/format/bank-payout.ts'
import type { PayoutMethod, SellConfig } from '../sell-config.ts'

/** What is wrong, by what it is about. */
export type SellErrors = Readonly<Partial<Record<'amount' | 'quote' | 'code' | 'iban' | 'card', string | undefined>>>

/**
 * Looks at the values, not the keys: quoteErrorsOf returns both its keys even when each is
 * undefined.
 */
export const hasErrors = (errors: SellErrors) => Object.values(errors).some((message) => message !== undefined)

/**
 * Does not trim, so the caller has to: 'AB 12' fails for its space as well as for having 5
 * characters.
 */
export function codeErrorOf(code: string): string | undefined {
  if (/^[A-Za-z0-9_-]{6,128}$/.test(code)) return undefined
  return copyText('کد را کامل وارد کنید؛ دست‌کم ۶ نویسه، فقط حروف انگلیسی، عدد، خط تیره و زیرخط.')
}

interface Payout {
  readonly method: PayoutMethod
  readonly iban: string
  readonly card: string
  /** Incomplete numbers count as wrong. */
  readonly strict: boolean
}

export const checkPayout = ({ method, iban, card, strict }: Payout, { ibanBanks, cardBanks }: SellConfig) =>
  validateBankPayout({ method, iban, ibanBanks, card, cardBanks, strict })

/** The server's words on a quote that it refused. */
export const quoteErrorsOf = (refusal: ApiException): SellErrors => ({
  amount: messageOf(refusal, 'amount'),
  quote: messageOf(refusal, 'variant') ?? messageOf(refusal, 'direction'),
})

/** The server's words on a sale that it refused. */
export const saleErrorsOf = (refusal: ApiException): SellErrors => ({
  amount: messageOf(refusal, 'amount'),
  quote: messageOf(refusal, 'quote'),
  code: messageOf(refusal, 'voucher'),
  iban: messageOf(refusal, 'iban'),
  card: messageOf(refusal, 'card'),
})

/**
 * fieldMessage gives null for a field without words; undefined is what hasErrors takes for none.
 */
export function messageOf(refusal: ApiException, field: string): string | undefined {
  const message = refusal.fieldMessage(field)
  return message === null ? undefined : copyText(message)
}
