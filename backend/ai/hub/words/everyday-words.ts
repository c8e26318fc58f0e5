import { readFileSync } from 'node:fs'
import { wordList } from './word-table.ts'

let ranks: ReadonlyMap<string, number> | undefined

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
  ranks ??= new Map(
    wordList(readFileSync(new URL('./everyday-words.txt', import.meta.url), 'utf8')).map((word, at) => [word, at]),
  )
  return ranks.get(word)
}
