import { latinDigits } from './digits.ts'

/** The same for all ways to write one code: separators, marks that nobody sees and small letters don't count. */
export const plainCode = (code: string) =>
  latinDigits(code.normalize('NFKC'))
    .replace(/[\p{Pd}\p{Pc}\p{Cf}\s\u2212]/gu, '')
    .toUpperCase()
