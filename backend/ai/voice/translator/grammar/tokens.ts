/** Words, numbers, signs, and places that are kept for words the user has a translation for. */
export const tokensOf = (sentence: string): string[] =>
  sentence.match(/⟦\d+⟧|[\p{L}\p{M}\u200c'’]+(?:-[\p{L}]+)*|[\d۰-۹]+(?:[.,:٫٬/][\d۰-۹]+)*|\S/gu) ?? []

export const isWord = (token: string): boolean => /[\p{L}\d۰-۹⟦]/u.test(token)

const signs: [fa: string, en: string][] = [
  ['،', ','],
  ['؛', ';'],
  ['؟', '?'],
  ['٪', '%'],
  ['«', '“'],
  ['»', '”'],
]
const digits = '۰۱۲۳۴۵۶۷۸۹'

export const toEnglishSigns = (text: string): string =>
  signs
    .reduce((changed, [fa, en]) => changed.replaceAll(fa, en), text)
    .replace(/[۰-۹]/g, (digit) => String(digits.indexOf(digit)))
    .replace(/(?<=\d)٬(?=\d)/g, ',')
    .replace(/(?<=\d)٫(?=\d)/g, '.')

export const toPersianSigns = (text: string): string =>
  signs
    .reduce(
      (changed, [fa, en]) => changed.replaceAll(en, fa),
      text.replace(/(?<=\d),(?=\d{3})/g, '٬').replace(/(?<=\d)\.(?=\d)/g, '٫'),
    )
    .replace(/\d/g, (digit) => digits[Number(digit)]!)

/** Words with spaces between them, but none before what ends a part of a sentence. */
export const joinWords = (words: readonly string[]): string =>
  words
    .filter(Boolean)
    .join(' ')
    .replace(/\s+([،,؛;.!?؟:%٪»”)…])/g, '$1')
    .replace(/([«“(])\s+/g, '$1')
