import { splitText } from './grammar/tokens.ts'
import { type Translation, translate } from './translate.ts'
import type { Language } from './words/read-words.ts'

const longest = 10

/** What the words of a phrase mean, one by one, and the sentence that it comes from. */
export function explain(
  { to, from }: { from: Language; to: Language },
  { text, segments }: Translation,
  phrase?: string,
): string {
  const about = phrase?.trim() || text
  // Of a whole text nobody asks what "to" and "my" mean.
  const shortest = phrase ? 2 : to === 'en' ? 4 : 3
  const words = [...new Set(splitText(about).filter((word) => /\p{L}/u.test(word) && word.length >= shortest))]
  const meanings = words.flatMap((word) => {
    // "The order", not "order!"
    const { text: meaning, segments } = translate(to === 'en' ? `the ${word}` : word, {
      to: from,
      manner: 'literal',
      terms: [],
    })
    return segments.some(({ isLeft }) => isLeft) || !meaning || meaning === word
      ? []
      : [`• ${word}: ${meaning.toLowerCase()}`]
  })
  const origin = segments.find(({ target }) => phrase && target.includes(phrase.trim()))
  const list = meanings.slice(0, longest).join('\n')
  return [
    phrase ? `«${phrase.trim()}» این‌طور ترجمه شده است:` : 'واژه‌های مهم این ترجمه:',
    list || (to === 'en' ? 'این یک عبارت آماده است و واژه‌به‌واژه معنی نمی‌شود.' : 'این عبارت همان‌طور گفته می‌شود.'),
    origin && `در متن اصلی: «${origin.source}»`,
  ]
    .filter(Boolean)
    .join('\n')
}
