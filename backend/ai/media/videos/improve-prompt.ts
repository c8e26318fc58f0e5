/** What a good description of a video tells, and the words by which it is known to be there. */
const additions = [
  { words: ['نور', 'صبح', 'شب', 'غروب', 'آفتاب'], text: 'نور نرم و طبیعی' },
  { words: ['دوربین', 'نما', 'زوم'], text: 'دوربین آهسته نزدیک می‌شود' },
  { words: ['جزئیات', 'واقعی', 'کیفیت'], text: 'جزئیات دقیق و رنگ‌های زنده' },
]

/** The user's own words, with what they left open. */
export function improvePrompt(text: string): string {
  const missing = additions.filter(({ words }) => !words.some((word) => text.includes(word)))
  return [text.trim().replace(/[.،\s]+$/, ''), ...missing.map((addition) => addition.text)].join('، ')
}
