export type Language = 'fa' | 'en'

/** A word as it is looked up: without what people write one way or the other. */
export const plainPersian = (word: string): string =>
  word
    .replace(/[\u064b-\u0652\u0654\u200c]/g, '')
    .replace(/ي/g, 'ی')
    .replace(/ك/g, 'ک')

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

/** What each word of one language is in the other one. */
export function readWords(text: string, from: Language): Map<string, string> {
  const words = new Map<string, string>()
  for (const entry of readEntries(text)) {
    const translation = entry[from === 'fa' ? 'en' : 'fa'][0]!
    for (const word of entry[from]) {
      const key = from === 'fa' ? plainPersian(word) : word.toLowerCase()
      if (!words.has(key)) words.set(key, translation)
    }
  }
  return words
}
