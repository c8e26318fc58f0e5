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
