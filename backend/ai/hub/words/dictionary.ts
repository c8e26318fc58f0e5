import { readFileSync } from 'node:fs'
import dictionary from 'dictionary-fa'
import { wordList } from './word-table.ts'

/** What each written word may be joined to, in two letters each. */
let joints: Map<string, string> | undefined
/** Right words that look like slips of others, most of them names. Nothing is mended towards them. */
const lookalikes = new Set(wordList(readFileSync(new URL('./lookalikes.txt', import.meta.url), 'utf8')))

function allJoints(): ReadonlyMap<string, string> {
  if (!joints) {
    joints = new Map()
    for (const line of new TextDecoder().decode(dictionary.dic).split('\n')) {
      const [word = '', its = ''] = line.split('/')
      joints.set(word, (joints.get(word) ?? '') + its)
    }
    for (const word of lookalikes) if (!joints.has(word)) joints.set(word, '')
  }
  return joints
}

const jointsOf = (word: string) => allJoints().get(word)

/** All nouns and adjectives of the dictionary that are written as one. */
export const allThings = (): string[] =>
  [...allJoints()].flatMap(([word, its]) => (its && !word.includes('\u200c') ? word : []))

/** Whether a word stands in the dictionary as it is, without an ending. */
export const isEntry = (word: string): boolean => jointsOf(word) !== undefined

/** «بی‌» stands before nouns only. */
export const isNoun = (word: string): boolean => jointsOf(word)?.startsWith('pa') === true

export const isAdjective = (word: string): boolean => /^(?:..)*(?:st|su)/.test(jointsOf(word) ?? '')

const endings =
  /‌?(?:ها(?:ی(?:ی|م|ت|ش|مان|تان|شان)?)?|تر(?:ین)?|مان|تان|شان)$|‌(?:ا[متش]|ای|اند|ایم|اید)$|(?<=[^اوه‌]|[اوی]ه)(?:ی?[متش]|ی)$|(?<=[او])ی(?:[یمتش]|مان|تان|شان)?$/

/** Whether a word is written Persian, by itself or with the usual endings. */
export function isWritten(word: string): boolean {
  const stem = word.replace(endings, '')
  return jointsOf(word) !== undefined || (stem !== word && Boolean(jointsOf(stem) || jointsOf(`${stem}ی`)))
}

/** Whether a word stays as it is, however much it looks like another. */
export const isLookalike = (word: string): boolean => lookalikes.has(word) || lookalikes.has(word.replace(endings, ''))
