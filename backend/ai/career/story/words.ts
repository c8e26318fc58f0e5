import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { mayHideVerb } from '../text/spoken-being.ts'
import { type Kind, kindOf, squeezed } from './lexicon.ts'

export interface Word {
  text: string
  key: string
  from: number
  to: number
  /** What parts it from the word before: a full stop or a new line, a comma, a dash, or nothing. */
  mark: '' | '-' | ',' | '.'
}

export const word = /[A-Za-z][\w+#.&/]*[\w+#]|[A-Za-z]|[\d۰-۹]+(?:[./][\d۰-۹]+)*|[\p{L}\p{M}‌]+/gu

const letter = /^(?:ای|بی|سی|دی|اف|جی|اچ|آی|کی|ال|ام|ان|او|پی|کیو|آر|اس|تی|یو|وی|ایکس)$/

/** «سی ام ای», «پی ال سی» are one word each; in «علی ام پی ال سی …» the first of them says who somebody is. */
function withLetters(words: readonly Word[]): Word[] {
  const joined: Word[] = []
  for (let at = 0; at < words.length; ) {
    let end = at
    while (words[end] && letter.test(words[end]!.text) && (end === at || !words[end]!.mark)) end += 1
    // «مهندس آی تی ام»
    if (words[end - 1]?.text === 'ام' && /^(?:آی تی|اچ آر|یو آی|کیو سی)$/.test(textOf(words.slice(at, end - 1))))
      end -= 1
    const isName = end - at > 2 && !(words[at]!.text === 'ام' && end - at > 3)
    const said = words.slice(at, isName ? end : at + 1)
    const [first, last] = [said[0]!, said.at(-1)!]
    joined.push({ ...first, text: textOf(said), key: keyOf(said), to: last.to })
    at += said.length
  }
  return joined
}

const markIn = (gap: string): Word['mark'] =>
  /[.!?؟;؛\n]/.test(gap) ? '.' : /[،,:()|•*«»"/+]/.test(gap) ? ',' : /[-–—_]/.test(gap) ? '-' : ''

export function wordsOf(story: string): Word[] {
  const words: Word[] = []
  for (const { 0: text, index: from } of story.matchAll(word)) {
    const last = words.at(-1)
    const mark = last ? markIn(story.slice(last.to, from)) : '.'
    const to = from + text.length
    // «می کنم»
    if (last && !mark && /^ن?می$/.test(last.text) && !/\d/.test(text)) {
      Object.assign(last, { text: `${last.text}‌${text}`, key: last.key + squeezed(text), to })
    } else words.push({ text, key: squeezed(text), from, to, mark })
  }
  return withLetters(words)
}

/** The longest phrase of the lexicon that begins there. */
export function phraseAt(words: readonly Word[], at: number): { kind: Kind; length: number } | undefined {
  let [key, found] = ['', undefined as { kind: Kind; length: number } | undefined]
  for (let length = 1; length < 6; length += 1) {
    const next = words[at + length - 1]
    if (!next || (length > 1 && next.mark)) break
    key += next.key
    // «باسلام» sells things.
    const kind = next.text === 'باسلام' ? undefined : kindOf(key)
    if (kind) found = { kind, length }
  }
  return found
}

export const keyOf = (words: readonly Word[]): string => words.map(({ key }) => key).join('')

const spoken = new Map([
  ['رییس', 'رئیس'],
  ['تکنیسین', 'تکنسین'],
  ['نونوا', 'نانوا'],
  ['نونوایی', 'نانوایی'],
])

/** «ساختمونی» */
export const written = (text: string): string => {
  const known = spoken.get(text)
  if (known) return known
  const formal = text.replace('ون', 'ان')
  return formal !== text && !isWritten(text) && isWritten(formal) ? formal : text
}

export const textOf = (words: readonly Word[]): string => words.map(({ text }) => text).join(' ')

/** «می‌سازم», «بود»; «نیاوران» and «بک اند» are none. */
export const isFiniteVerb = ({ text }: Word): boolean =>
  !givenNames.has(text) &&
  (/^(?:است|هست|بود|شد|شده|کرد|داشت|گفت|میشه|میشد|(?:وا|بر|در)?ن?می(?:‌|(?=\S{2}))\S*م)$/.test(text) ||
    (text.endsWith('م') && isVerb(text)))

export const own =
  /^(?:خودم|داداشم|برادرم|پدرم|بابام|مادرم|عموم|داییم|دوستم|رفیقم|شوهرم|همسرم|خانمم|پسرم|دخترم|بچه‌?م|خواهرم|دامادم|داماد|رفیقام)$/

export const isKin = (text: string): boolean => own.test(text)

/** Whether somebody says with the end of this word that they are it: «وکالتم». */
export const hidesBeing = (word: Word): boolean =>
  mayHideVerb(word.text) && !isFiniteVerb(word) && !own.test(word.text) && word.text !== 'باسلام'

export const stemOf = (text: string): string => text.replace(/(?:‌ا)?م$/, '')

export const isBound = (words: readonly Word[], from: number, to: number): boolean =>
  to <= words.length && !words.slice(from + 1, to).some(({ mark }) => mark)

/** «نسخه پیچ» as «نسخه‌پیچ» */
export const spaced = (text: string): string => correctPersian(text, ['spacing']).output.trim()

export const isBeingAt = (words: readonly Word[], at: number): boolean =>
  words[at] !== undefined && !words[at].mark && /^(?:was|am|became)$/.test(phraseAt(words, at)?.kind ?? '')
