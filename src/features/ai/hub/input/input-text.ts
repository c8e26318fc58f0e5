/** How long a text counts for a tool's limits: code points, without the blanks around it. */
export const trimmedCharCount = (text: string): number => [...text.trim()].length

const firstLetter = /[A-Za-z]|[\u0600-\u06ff\u0750-\u077f\ufb50-\ufdff\ufe70-\ufeff]/

/** By the first letter, so that it doesn't change while one types on. */
export const detectInputDirection = (text: string): 'ltr' | 'rtl' =>
  /[A-Za-z]/.test(firstLetter.exec(text)?.[0] ?? '') ? 'ltr' : 'rtl'
