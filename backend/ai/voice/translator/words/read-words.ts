export type Language = 'fa' | 'en'

/** A word as it is looked up: without what people write one way or the other. */
export const plainPersian = (word: string): string =>
  word
    .replace(/[\u064b-\u0652\u0654\u200c]/g, '')
    .replace(/ي/g, 'ی')
    .replace(/ك/g, 'ک')
    .replace(/[أإ]/g, 'ا')
    .replace(/ؤ/g, 'و')
    .replace(/ئ/g, 'ی')

interface Entry {
  fa: string[]
  en: string[]
}

/** "سفارش order | فروشگاه، مغازه shop, store", each entry with all its words. */
export const readEntries = (text: string): Entry[] =>
  text
    .trim()
    .split(/[|\n]/)
    .map((entry) => /^\s*([^a-z]+?)\s+([a-z].*?)\s*$/i.exec(entry))
    .filter((match) => match !== null)
    .map(([, fa, en]) => ({ fa: fa!.split('، '), en: en!.split(', ') }))

/** As words are looked up: Persian ones are the same with and without a space in them. */
export const keyOf = (word: string, language: Language): string =>
  language === 'fa' ? plainPersian(word).replaceAll(' ', '') : word.toLowerCase()

/** What each word of one language is in the other one, with how it is written itself. */
export function readWords(text: string, from: Language): Map<string, { fa: string; en: string }> {
  const words = new Map<string, { fa: string; en: string }>()
  for (const { fa, en } of readEntries(text)) {
    for (const word of from === 'fa' ? fa : en) {
      const pair = from === 'fa' ? { fa: word, en: en[0]! } : { fa: fa[0]!, en: word }
      const key = keyOf(word, from)
      if (!words.has(key)) words.set(key, pair)
    }
  }
  return words
}
