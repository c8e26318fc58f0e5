import { normalizeDigits, stripNonAlphanumeric } from './digits.ts'

type BankNumberState = 'empty' | 'incomplete' | 'invalid' | 'valid'

export interface BankNumberCheck {
  readonly state: BankNumberState
  /** "IR" and 24 digits, or the 16 digits of a card; only of a valid one. */
  readonly number?: string
  readonly bank?: string
}

/** Bank names by the code inside the number, as the server sends them. */
export type BankTable = ReadonlyMap<string, string>

export function stripIbanPrefix(text: string): string {
  return stripNonAlphanumeric(text).replace(/^IR/, '')
}

/** "0000 0000 0000 0000" */
export function groupBy4(text: string): string {
  return text.replace(/\s/g, '').replace(/(.{4})(?=.)/g, '$1 ')
}

/** "00 0000 0000 0000 0000 0000 00" */
export function formatIban(text: string): string {
  const digits = text.replace(/\s/g, '')
  return digits.length > 2 ? `${digits.slice(0, 2)} ${groupBy4(digits.slice(2))}` : digits
}

export function validateIban(text: string, banks: BankTable): BankNumberCheck {
  return check(stripIbanPrefix(text), {
    length: 24,
    bankOf: (digits) => (digits.length >= 5 ? banks.get(digits.slice(2, 5)) : undefined),
    number: (digits) => `IR${digits}`,
    isValid: isValidIbanChecksum,
  })
}

export function validateCardNumber(text: string, banks: BankTable): BankNumberCheck {
  return check(stripNonAlphanumeric(text), {
    length: 16,
    bankOf: (digits) => banks.get(digits.slice(0, 6)),
    number: (digits) => digits,
    isValid: isValidLuhn,
  })
}

interface NumberKind {
  readonly length: number
  readonly bankOf: (digits: string) => string | undefined
  readonly number: (digits: string) => string
  readonly isValid: (number: string) => boolean
}

function check(digits: string, kind: NumberKind): BankNumberCheck {
  if (digits === '') return { state: 'empty' }
  if (/\D/.test(digits) || digits.length > kind.length) return { state: 'invalid' }
  const bank = kind.bankOf(digits)
  if (digits.length < kind.length) return { state: 'incomplete', bank }
  const number = kind.number(digits)
  return kind.isValid(number) ? { state: 'valid', number, bank } : { state: 'invalid', bank }
}

/** The check of ISO 13616: letters count as 10 to 35, the remainder by 97 must be 1. */
function isValidIbanChecksum(text: string): boolean {
  const iban = stripNonAlphanumeric(text)
  if (iban.length < 5) return false
  let remainder = 0
  for (const sign of iban.slice(4) + iban.slice(0, 4)) {
    const value = Number.parseInt(sign, 36)
    remainder = (remainder * (value > 9 ? 100 : 10) + value) % 97
  }
  return remainder === 1
}

function isValidLuhn(text: string): boolean {
  const digits = normalizeDigits(text)
  if (!/^\d+$/.test(digits)) return false
  const sum = [...digits].reverse().reduce((total, sign, position) => {
    const value = Number(sign) * (position % 2 ? 2 : 1)
    return total + (value > 9 ? value - 9 : value)
  }, 0)
  return sum % 10 === 0
}
