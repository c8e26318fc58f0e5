import { readFileSync } from 'node:fs'
import { wordList } from './word-table.ts'

const wordsOf = (file: string) => wordList(readFileSync(new URL(file, import.meta.url), 'utf8'))

let ranks: ReadonlyMap<string, number> | undefined
let common: ReadonlySet<string> | undefined

const endings =
  /‌?(?:ها(?:یی|ی?[متش]|ی(?:مان|تان|شان)?|[متش]ون)?|تر(?:ین)?|[متش][او]ن)$|(?<=ه)‌ا?[یمتش]$|(?<=..[^اوه‌]|[اوی]ه)(?:ی?[متش]|ی)$|(?<=[او])ی[متش]?$/

/** «کتاب» and «هایم» */
export function withoutEnding(word: string): [stem: string, ending: string] {
  const stem = word.replace(endings, '')
  return [stem, word.slice(stem.length)]
}

/**
 * The place of a word among those that people use every day, the most usual ones first. Of what else the dictionary has
 * hardly anybody knows a word.
 */
export function everydayRank(word: string): number | undefined {
  ranks ??= new Map(wordsOf('./everyday-words.txt').map((word, at) => [word, at]))
  return ranks.get(word)
}

/** Whether newspapers, shops and sites use a word, though not everybody does every day. */
export function isCommon(word: string): boolean {
  common ??= new Set(wordsOf('./common-words.txt'))
  return common.has(word)
}

/** Whether most people know a word, as it is or without its ending. */
export const isUsual = (word: string): boolean =>
  [word, withoutEnding(word)[0]].some((one) => everydayRank(one) !== undefined || isCommon(one))

/** All words that most people know, the most usual ones first. */
export const knownWords = (): string[] => [...wordsOf('./everyday-words.txt'), ...wordsOf('./common-words.txt')]
