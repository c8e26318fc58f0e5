/** Kinds of files in a sentence, each in one line. */
export const kindList = (labels: readonly string[]): string =>
  labels.map((label) => label.replaceAll(' ', '\u00a0')).join('، ')
