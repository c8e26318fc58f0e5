export function splitNonEmptyLines(text: string): string[] {
  return text
    .split(/[\r\n]+/)
    .map((line) => line.trim())
    .filter((line) => line !== '')
}

export function nonEmptyOrNull(text: string | null | undefined): string | null {
  return text?.trim() ? text : null
}

/** An opaque colour for a style sheet from six hexadecimal digits, with or without "#". */
export function parseHexColor(text: string): string | null {
  const digits = text.replace('#', '')
  return /^[0-9a-f]{6}$/i.test(digits) ? `#${digits.toLowerCase()}` : null
}

/** What stands between commas, Persian or Latin, and line breaks. */
export const splitWordList = (text: string): string[] =>
  text
    .split(/[،,\n]/)
    .map((word) => word.trim())
    .filter((word) => word !== '')
