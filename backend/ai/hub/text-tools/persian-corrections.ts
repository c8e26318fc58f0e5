import type { Json } from '#backend/core/answers.ts'

type ChangeType = 'spelling' | 'spacing' | 'punctuation'

interface Rule {
  type: ChangeType
  pattern: RegExp
  correct: (match: string, ...parts: string[]) => string
}

const spellings = new Map([
  ['حاظر', 'حاضر'],
  ['راجب', 'راجع به'],
  ['راجبه', 'راجع به'],
  ['انشالله', 'ان‌شاءالله'],
  ['بلاخره', 'بالاخره'],
  ['لطفن', 'لطفاً'],
  ['حتمن', 'حتماً'],
  ['اصلن', 'اصلاً'],
  ['واقعن', 'واقعاً'],
  ['معمولن', 'معمولاً'],
  ['مسول', 'مسئول'],
  ['مسولیت', 'مسئولیت'],
  ['خاهش', 'خواهش'],
  ['ترجیه', 'ترجیح'],
  ['سپاسگذار', 'سپاسگزار'],
  ['سپاسگذارم', 'سپاسگزارم'],
  ['خدمتگذار', 'خدمتگزار'],
  ['گزاشتم', 'گذاشتم'],
  ['گزاشتن', 'گذاشتن'],
  ['اظطراری', 'اضطراری'],
  ['گزارشات', 'گزارش‌ها'],
  ['پیشنهادات', 'پیشنهادها'],
  ['درخاست', 'درخواست'],
  ['نیستن', 'نیستند'],
  ['هستن', 'هستند'],
])

const latinMarks = new Map([
  [',', '،'],
  [';', '؛'],
  ['?', '؟'],
])

const rules: Rule[] = [
  { type: 'spelling', pattern: /\p{L}+/gu, correct: (word) => spellings.get(word) ?? word },
  // می روم
  { type: 'spacing', pattern: /(?<!\p{L})(ن?می) (\p{L}{2,})/gu, correct: (_, prefix, verb) => `${prefix}‌${verb}` },
  // میخواهم
  {
    type: 'spacing',
    pattern:
      /(?<!\p{L})(ن?می)((?:خواه|توان|کن|شو|رو|گو|ده|رس|گیر)(?:م|ی|د|یم|ید|ند)|خواست\p{L}*|کرد\p{L}*|شد\p{L}*|خوا(?:م|د|ی|یم|ید|ن))(?!\p{L})/gu,
    correct: (_, prefix, verb) => `${prefix}‌${verb}`,
  },
  // کتاب ها
  {
    type: 'spacing',
    pattern: /(\p{L}{2,}) (ها|های|هایی|هایم|هایش|تر|ترین)(?![\p{L}‌])/gu,
    correct: (_, word, ending) => (/[ادذرزژو]$/.test(word!) ? `${word}${ending}` : `${word}‌${ending}`),
  },
  // درباره ی
  { type: 'spacing', pattern: /(\p{L}ه) ی(?!\p{L})/gu, correct: (_, word) => `${word}ٔ` },
  { type: 'spacing', pattern: / {2,}/g, correct: () => ' ' },
  { type: 'punctuation', pattern: /\s*([,;?])(?=\s|$)/g, correct: (_, mark) => latinMarks.get(mark!)! },
  { type: 'punctuation', pattern: /\s+([،؛؟!.:])/g, correct: (_, mark) => mark! },
  { type: 'punctuation', pattern: /([،؛؟])(?=\p{L})/gu, correct: (_, mark) => `${mark} ` },
]

interface Change {
  type: ChangeType
  original: string
  replacement: string
  start: number
  end: number
}

/** Mends a Persian text and tells what it changed; positions count code points. */
export function correctPersian(
  text: string,
  types: readonly ChangeType[] = ['spelling', 'spacing', 'punctuation'],
): { output: string; changes: Json[] } {
  const found = rules
    .filter(({ type }) => types.includes(type))
    .flatMap(({ type, pattern, correct }) =>
      [...text.matchAll(pattern)].map((match): Change => {
        const [original, ...parts] = match
        const replacement = correct(original, ...parts)
        return { type, original, replacement, start: match.index, end: match.index + original.length }
      }),
    )
    .filter(({ original, replacement }) => original !== replacement)
    .sort((a, b) => a.start - b.start)

  let output = ''
  let position = 0
  const changes: Json[] = []
  for (const change of found) {
    // Where two rules want the same letters, the first one has them.
    if (change.start < position) continue
    output += text.slice(position, change.start) + change.replacement
    position = change.end
    changes.push({ ...change, start: codePoints(text, change.start), end: codePoints(text, change.end) })
  }
  return { output: output + text.slice(position), changes }
}

const codePoints = (text: string, index: number) => [...text.slice(0, index)].length
