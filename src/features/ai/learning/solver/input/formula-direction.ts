import { detectTextDirection } from '#ui/text/text-direction.ts'

const calculation = /^[\s(√−-]*[\d۰-۹][\d۰-۹.,٫\s)²³]*[+\-−×÷*/=^:]/

/** Of a text that is being typed: one that begins with a calculation reads from left to right, also in Persian digits. */
export const formulaDirection = (text: string): 'ltr' | 'rtl' =>
  calculation.test(text) ? 'ltr' : detectTextDirection(text)
