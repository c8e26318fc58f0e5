import type { Json } from '#backend/core/answers.ts'
import { spacingRules } from './spacing-rules.ts'
import { type Correction, spellingRules } from './spelling-rules.ts'

type ChangeType = 'spelling' | 'spacing' | 'punctuation'

const latinMarks = new Map([
  [',', '،'],
  [';', '؛'],
  ['?', '؟'],
])

const punctuationRules: Correction[] = [
  {
    pattern: /(?<=[\p{Script=Arabic}\d»)]) *([,;?])(?=(\p{Script=Arabic}{2})?)(?=\s|$|\p{Script=Arabic}{2})/gu,
    correct: (_, mark, next) => latinMarks.get(mark!)! + (next ? ' ' : ''),
  },
  // «گرفتم .لطفاً»
  {
    pattern: /(?<=\p{Script=Arabic}) +([.!])(?=\p{Script=Arabic}{2})/gu,
    correct: (_, mark) => `${mark} `,
  },
  { pattern: /؟{2,}/gu, correct: () => '؟' },
  { pattern: /(?<=\S) +([،؛؟!.:])(?![\p{L}\d)(])/gu, correct: (_, mark) => mark! },
  { pattern: / *([،؛؟])(?=\p{L})/gu, correct: (_, mark) => `${mark} ` },
  {
    // «۱۸:۳۰» and «۱۲.۵» stay.
    pattern: /(?<=\p{Script=Arabic}{2})(?!(?<=[۰-۹]).[۰-۹])([.!:])(?=["«]?\p{Script=Arabic})/gu,
    correct: (_, mark) => `${mark} `,
  },
]

/** Arabic keyboards have other ones. */
const persianLetters = (text: string) => text.replaceAll('ي', 'ی').replaceAll('ك', 'ک')

/** Where two want the same letters, the earlier one has them. */
const rules: [type: ChangeType, corrections: readonly Correction[]][] = [
  ['spelling', spellingRules],
  ['spacing', spacingRules],
  ['punctuation', punctuationRules],
  ['spelling', [{ pattern: /\p{L}*[يك]\p{L}*/gu, correct: persianLetters }]],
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
  const read = persianLetters(text)
  const found = rules
    .filter(([type]) => types.includes(type))
    .flatMap(([type, corrections]) => corrections.map((correction) => ({ type, ...correction })))
    .flatMap(({ type, pattern, correct }) =>
      [...(correct === persianLetters ? text : read).matchAll(pattern)].flatMap((match): Change[] => {
        const [word, ...parts] = match
        const replacement = correct(word, ...parts)
        const end = match.index + word.length
        // «خاهر» in quotation marks is about the mistake.
        const isQuoted = text[match.index - 1] === '«' && text[end] === '»' && type === 'spelling'
        return word === replacement || isQuoted
          ? []
          : [{ type, original: text.slice(match.index, end), replacement, start: match.index, end }]
      }),
    )
    .sort((a, b) => a.start - b.start)

  let output = ''
  let position = 0
  const changes: Json[] = []
  for (const change of found) {
    if (change.start < position) continue
    output += text.slice(position, change.start) + change.replacement
    position = change.end
    changes.push({ ...change, start: codePoints(text, change.start), end: codePoints(text, change.end) })
  }
  return { output: output + text.slice(position), changes }
}

const codePoints = (text: string, index: number) => [...text.slice(0, index)].length
