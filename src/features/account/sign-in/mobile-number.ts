import { normalizeDigits } from '#ui/format/digits.ts'

/** A typed number as others are compared with it. */
export const normalizedMobileInput = (text: string) => normalizeDigits(text).replace(/[\s-]/g, '')

/** The same for all ways to write a number, such as 0912… and +98912… */
export const subscriberNumber = (mobile: string) => normalizedMobileInput(mobile).slice(-10)

export const isValidIranianMobile = (text: string) => /^(\+98|0098|98|0)?9\d{9}$/.test(normalizedMobileInput(text))
