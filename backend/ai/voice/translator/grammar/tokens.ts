import { plainPersian } from '../words/read-words.ts'

export interface Token {
  /** As it is looked up. */
  plain: string
  written: string
  /** The same for «میای» and «می‌آیید», where whole phrases are compared. */
  same?: string
}

/** Words, numbers (phone numbers and dates stay whole), signs, and places kept for what has its translation. */
export const splitText = (sentence: string): string[] =>
  sentence.match(
    /⟦\d+⟧|[\p{L}\p{M}\u200c'’]+(?:-[\p{L}]+)*|\d+(?:st|nd|rd|th)(?![\p{L}\d])|[\d۰-۹]+(?:[.,:٫٬/-][\d۰-۹]+)*|\S/gu,
  ) ?? []

export const englishTokens = (sentence: string): Token[] =>
  splitText(sentence).map((written) => ({ written, plain: toEnglishSigns(written.toLowerCase()) }))

export const persianToken = (written: string): Token => ({ written, plain: toEnglishSigns(plainPersian(written)) })

export const isNumber = ({ plain }: Token): boolean => /^\d/.test(plain) && !/^\d+[snrt]/.test(plain)
export const isMark = ({ plain }: Token): boolean => plain.startsWith('⟦')
/** Stands for a clause that is read on its own. */
export const isClause = ({ plain }: Token): boolean => /^⟦90\d⟧$/.test(plain)
export const isSign = ({ plain }: Token): boolean => !/[\p{L}\d⟦]/u.test(plain)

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
    .replace(/[٠-٩]/g, (digit) => String('٠١٢٣٤٥٦٧٨٩'.indexOf(digit)))
    .replace(/(?<=\d)٬(?=\d)/g, ',')
    .replace(/(?<=\d)٫(?=\d)/g, '.')

export const toPersianSigns = (text: string): string =>
  signs
    .reduce(
      (changed, [fa, en]) => changed.replaceAll(en, fa),
      text.replace(/(?<=\d),(?=\d{3})/g, '٬').replace(/(?<=\d)\.(?=\d)/g, '٫'),
    )
    .replace(/(?<!⟦\d*)\d/g, (digit) => digits[Number(digit)]!)

/** Words with spaces between them, but none before what ends a part of a sentence. */
export const joinWords = (words: readonly string[]): string =>
  words
    .filter(Boolean)
    .join(' ')
    .replace(/\s+([،,؛;.!?؟:%٪»”)…])/g, '$1')
    .replace(/([«“(])\s+/g, '$1')
    .replace(/(\.m\.)\./g, '$1')
