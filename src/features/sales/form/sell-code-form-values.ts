import type { Quote } from '#features/orders/quote.ts'
import { normalizeAmount } from '#ui/format/digits.ts'
import type { PayoutMethod } from '../sell-config.ts'
import type { SellErrors } from './sell-checks.ts'

interface Try {
  readonly request: string
  readonly code: string
  readonly amount: number
  /** The sales that were there before the first try to sell this code. */
  readonly known: readonly string[]
}

/** What the sell form holds. */
export interface SellCodeFormValues {
  /** As it stands in the field. */
  readonly amount: string
  readonly code: string
  readonly iban: string
  readonly card: string
  readonly method: PayoutMethod
  /** Besides what `checkPayout` finds. */
  readonly errors: SellErrors
  /** The user has tried to sell: from then on incomplete bank numbers count as wrong. */
  readonly strict: boolean
  /** Raised with every refused attempt. */
  readonly refusals: number
  /** The latest quote, with the normalised amount that it was asked for: it is good for no other. */
  readonly held?: { readonly quote: Quote; readonly amount: string }
  /** How long that quote still holds. */
  readonly secondsLeft: number
  /** What was sent last, until it is known to be sold. */
  readonly tried?: Try
  readonly quoting: boolean
  readonly submitting: boolean
}

export const nothingPersonal = { code: '', iban: '', card: '', errors: {}, strict: false, tried: undefined }

/** The quote that belongs to the amount in the field. */
export const currentQuote = ({ held, amount }: SellCodeFormValues) =>
  held?.amount === normalizeAmount(amount) ? held.quote : undefined

export const hasUsableQuote = (form: SellCodeFormValues) => currentQuote(form) !== undefined && form.secondsLeft > 0
