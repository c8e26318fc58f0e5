/** What a good description of a video tells, and the words by which it is known to be there. */
const additions = [
  {
    words: ['نور', 'صبح', 'شب', 'غروب', 'آفتاب', 'light', 'morning', 'night', 'sun'],
    persian: 'نور نرم و طبیعی',
    english: 'soft light',
  },
  {
    words: ['دوربین', 'نما', 'زوم', 'camera', 'shot', 'zoom'],
    persian: 'دوربین آهسته نزدیک می‌شود',
    english: 'the camera slowly zooms in',
  },
  {
    words: ['جزئیات', 'واقعی', 'کیفیت', 'cinematic', 'realistic', '4k'],
    persian: 'جزئیات دقیق و رنگ‌های زنده',
    english: 'cinematic',
  },
]

/** The user's own words, with what they left open, in their language. */
export function improvePrompt(text: string): string {
  const isPersian = /\p{Script=Arabic}/u.test(text)
  const missing = additions.filter(({ words }) => !words.some((word) => text.toLowerCase().includes(word)))
  const parts = [
    text.trim().replace(/[.،,\s]+$/, ''),
    ...missing.map(({ persian, english }) => (isPersian ? persian : english)),
  ]
  return parts.join(isPersian ? '، ' : ', ')
}
