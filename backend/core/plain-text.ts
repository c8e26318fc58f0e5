import { latinDigits } from './digits.ts'

/** Letters as most people type them: no accents, Persian ones for Arabic ones, one kind of digits. */
export const plainText = (text: string): string =>
  latinDigits(text)
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\p{M}'’]/gu, '')
    .replaceAll('ي', 'ی')
    .replaceAll('ى', 'ی')
    .replaceAll('ك', 'ک')

export const isPersian = (text: string): boolean => /\p{Script=Arabic}/u.test(text)

/** What is left where marks and spaces don't count. */
export const lettersOf = (text: string): string => plainText(text).replace(/[^\p{L}\p{N}]+/gu, '')
