const persianDigits = '۰۱۲۳۴۵۶۷۸۹'
const arabicDigits = '٠١٢٣٤٥٦٧٨٩'

/** Persian and Arabic-Indic digits become ASCII digits, the Arabic decimal separator a point. */
export function normalizeDigits(text: string): string {
  return text.replace(/[۰-۹٠-٩٫]/g, (sign) => {
    if (sign === '٫') return '.'
    const digit = persianDigits.indexOf(sign)
    return String(digit >= 0 ? digit : arabicDigits.indexOf(sign))
  })
}

/**
 * An amount as it was typed, ready to be sent. Many write a comma or a slash for the decimal point: a single one before
 * the last one or two digits is that. Other commas part thousands; what else stands there is left for checks to refuse.
 */
export function normalizeAmount(text: string): string {
  const amount = normalizeDigits(text.trim())
  const [, whole, decimals] = /^(\d+)[,،٬/](\d{1,2})$/.exec(amount) ?? []
  return decimals ? `${whole}.${decimals}` : amount.replace(/(?<=\d)[,،٬](?=\d{3}(?!\d))/g, '')
}

export function twoDigits(value: number): string {
  return String(value).padStart(2, '0')
}

const invisibleSigns = /[\u200b-\u200f\u202a-\u202e\u2066-\u2069\ufeff]/g
const separators = /[\s\-_:]+/g

/** The form in which gift codes and keys are sent: upper case, without separators and invisible marks. */
export function normalizeCodeInput(text: string): string {
  return normalizeDigits(text).replace(invisibleSigns, '').replace(separators, '').toUpperCase()
}

export function stripNonAlphanumeric(text: string): string {
  return normalizeDigits(text)
    .replace(/[^A-Za-z0-9]/g, '')
    .toUpperCase()
}
