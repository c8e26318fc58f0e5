/**
 * Converts digits between scripts; a digit's index in these strings is its value.
 */
const persian = '۰۱۲۳۴۵۶۷۸۹'
const arabic = '٠١٢٣٤٥٦٧٨٩'

/**
 * The alphabet without the digit gives -1, so the maximum picks the other: «٣» gives max(-1, 3) =
 * 3.
 */
export const latinDigits = (text: string): string =>
  text.replace(/[۰-۹٠-٩]/g, (digit) => String(Math.max(persian.indexOf(digit), arabic.indexOf(digit))))

export const persianDigits = (text: string | number): string =>
  String(text).replace(/\d/g, (digit) => persian[Number(digit)]!)
