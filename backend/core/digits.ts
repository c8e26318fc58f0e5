const persian = '۰۱۲۳۴۵۶۷۸۹'

/** Persian and Arabic digits become Latin ones. */
export const latinDigits = (text: string): string =>
  text.replace(/[۰-۹٠-٩]/g, (digit) => String(digit.charCodeAt(0) & 15))

export const persianDigits = (text: string | number): string =>
  String(text).replace(/\d/g, (digit) => persian[Number(digit)]!)
