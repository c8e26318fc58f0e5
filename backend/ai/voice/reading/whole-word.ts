/** Finds a word wherever it stands by itself. Vowel signs are part of it: "کِرِم" is another one than "کرم". */
export const wholeWord = (word: string, { caseSensitive = false } = {}): RegExp =>
  new RegExp(
    `(?<![\\p{L}\\p{M}\\p{N}])${word.replace(/[.*+?^$()[\]{}|\\]/g, '\\$&')}(?![\\p{L}\\p{M}\\p{N}])`,
    caseSensitive ? 'gu' : 'giu',
  )
