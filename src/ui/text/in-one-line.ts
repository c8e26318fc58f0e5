/** For short facts that are hard to read in two pieces: no line ends within one. */
export const inOneLine = (fact: string): string => fact.replaceAll(' ', '\u00a0')
