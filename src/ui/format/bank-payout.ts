import { copyText } from '#core/theme/copy-text.ts'
import { type BankNumberCheck, type BankTable, validateCardNumber, validateIban } from './bank-numbers.ts'

/** What a payout form shows and sends; all absent when the payout goes elsewhere than to a bank. */
interface PayoutDestinationCheck {
  readonly ibanError?: string
  readonly cardError?: string
  /** Neither number was given. */
  readonly missingError?: string
  readonly iban?: string
  readonly card?: string
}

interface BankPayout {
  readonly method: string
  readonly card: string
  readonly cardBanks: BankTable
  readonly iban: string
  readonly ibanBanks: BankTable
  /** Off while the user still types: then only what can't become right is an error. */
  readonly strict?: boolean
}

export function validateBankPayout(payout: BankPayout): PayoutDestinationCheck {
  if (payout.method !== 'bank') return {}
  const { strict = true } = payout
  const iban = validateIban(payout.iban, payout.ibanBanks)
  const card = validateCardNumber(payout.card, payout.cardBanks)
  const isWrong = ({ state }: BankNumberCheck) => state === 'invalid' || (strict && state === 'incomplete')
  return {
    ibanError: isWrong(iban) ? copyText('شماره شبا معتبر نیست؛ ۲۴ رقم بعد از IR را کامل و درست وارد کنید.') : undefined,
    cardError: isWrong(card) ? copyText('شماره کارت معتبر نیست؛ ۱۶ رقم کارت بانکی را درست وارد کنید.') : undefined,
    missingError:
      strict && iban.state === 'empty' && card.state === 'empty'
        ? copyText('شماره شبا یا شماره کارت را وارد کنید.')
        : undefined,
    iban: iban.number,
    card: card.number,
  }
}
