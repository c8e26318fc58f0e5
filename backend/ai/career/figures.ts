import { latinDigits } from '#backend/core/digits.ts'

/** "3,000" and «۳۰۰۰» are the same one, "0.4" and «۰٫۴» too. */
const figuresIn = (text: string): string[] =>
  latinDigits(text)
    .replace(/(?<=\d)[,٬](?=\d{3})/g, '')
    .replace(/(?<=\d)٫(?=\d)/g, '.')
    .match(/\d+(?:\.\d+)?/g) ?? []

const without = (figures: readonly string[], known: readonly string[]) =>
  [...new Set(figures)].filter((figure) => !known.includes(figure))

export const figuresLost = (before: string, after: string): string[] => without(figuresIn(before), figuresIn(after))

/** Figures of a text that stand nowhere in what a model was given. */
export const figuresMadeUp = (text: string, given: object): string[] =>
  without(figuresIn(text), figuresIn(JSON.stringify(given)))
