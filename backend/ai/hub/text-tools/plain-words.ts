import { readFileSync } from 'node:fs'
import { isAdjective, isNoun } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { renamed, type Wording } from './reworded.ts'

/** «معایب ملک» is «عیب‌های ملک», but «اقساط را» and «اقساط پرداخت شد» have nothing behind them that they are of. */
const isOf = (rest: string): boolean => {
  const [next = '', after = ''] = rest.match(/^ ([\p{L}‌]+)(?: ([\p{L}‌]+))?/u)?.slice(1) ?? []
  const saysWhat = /^(?:نیازمند|وابسته|شامل|باعث|دارای|بدون|آماده|لازم|کافی)$/
  return (isNoun(next) || isAdjective(next)) && !saysWhat.test(next) && !isVerb(after) && !/^ن?خواه/.test(after)
}

/** «احداث» is «ساختن», but «احداث کردند» is no «ساختن کردند». */
const isDone = (rest: string): boolean => /^ (?:ن?می‌|ن?خواه|ن?ش|ن?گرد|ن?یا|ن?ک[نر]|نمو|نما|فرما|ن?داد|ده)/.test(rest)

/** A word of ours, as it goes with what stands behind it. */
const joinedTo = ([pattern, words]: Wording): Wording =>
  typeof words === 'string' && /ها$|[دت]ن$/.test(words)
    ? [
        pattern,
        (found, ...more) => {
          const [at, text] = more.slice(-2) as unknown as [number, string]
          const rest = text.slice(at + found.length)
          if (!words.endsWith('ها')) return isDone(rest) ? found : words
          return isOf(rest) ? `${words}ی` : words
        },
      ]
    : [pattern, words]

/** Official wordings and everyday ones, from `plain-words.txt`; whatever says more counts first. */
export const plainWords: readonly Wording[] = readFileSync(new URL('./plain-words.txt', import.meta.url), 'utf8')
  .split('\n')
  .filter((line) => line && !line.startsWith('#'))
  .sort((one, other) => other.indexOf(' > ') - one.indexOf(' > '))
  .flatMap(renamed)
  .map(joinedTo)
