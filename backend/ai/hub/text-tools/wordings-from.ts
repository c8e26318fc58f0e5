import { readFileSync } from 'node:fs'
import { isAdjective } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { inPlainVerbs } from './plain-verbs.ts'
import { type Wording, word } from './reworded.ts'

/** Stand by themselves behind a noun. */
const apart =
  /^(?:در|از|به|با|برای|تا|بر|و|را|نیازمند|وابسته|شامل|اقدام|باعث|موجب|سبب|دارای|بدون|آماده|امکان|لازم|کافی)$/

/** «معایب ملک» is «عیب‌های ملک», but «اقساط را» and «اقساط پرداخت شد» have nothing behind them that they are of. */
function isOf(rest: string): boolean {
  const [next = '', after = '', last = ''] = rest.match(/^ ([\p{L}‌]+)(?: ([\p{L}‌]+))?(?: ([\p{L}‌]+))?/u)?.slice(1) ?? []
  if (!next || apart.test(next) || /^(?:شده|گردیده|بوده|کرده|نموده|داده|گرفته)$|[اه]ست$/.test(next)) return false
  // «معابر لغزنده است», but «معابر عمومی باید …»
  if (isAdjective(next) || /\u200c(?:ساز|کننده|آمیز|آور|پذیر|دار|یافته|انگیز|بار|شده|نشده)$/.test(next))
    return !/^(?:است|هست|نیست|ن?بود|ن?شد|ن?می‌ش|ن?باش|ن?می‌گرد|ن?خواه)/.test(after)
  // «سفارشات ثبت شده در …», but «سفارشات ثبت شده است»
  const isDescribed = after === 'شده' && !/^(?:$|است|اند|و|بود|باش)/.test(last)
  return !isVerb(next) && (isDescribed || after === 'باید' || !isVerb(after)) && !/^ن?خواه/.test(after)
}

/** «احداث» is «ساختن», but «احداث کردند» is no «ساختن کردند». */
const isDone = (rest: string): boolean => /^ (?:ن?می‌|ن?خواه|ن?ش|ن?گرد|ن?یا|ن?ک[نر]|نمو|نما|فرما|ن?داد|ده)/.test(rest)

/** «قابل تعویض», «کالا را رؤیت و قبول کرد», «متن قرائت و تأیید شد», but «احداث و تعمیر پل» */
const isPartOfVerb = (before: string, rest: string): boolean =>
  /(?<!\p{L})(?:قابل|را) $/u.test(before) ||
  (/^ و /.test(rest) &&
    !/(?:^|[.،؛:\n] ?|(?<!\p{L})(?:در|از|به|با|برای|بدون|و|ضمن|باعث|موجب|سبب|هنگام|امکان|حق|اجازه) )$/u.test(before))

/** A word of ours, as it goes with what stands behind it. */
const joinedTo = ([pattern, words]: Wording): Wording =>
  typeof words === 'string' && /ها$|[دت]ن(?= |$)/.test(words)
    ? [
        pattern,
        (found, ...more) => {
          const [at, text] = more.slice(-2) as unknown as [number, string]
          const rest = text.slice(at + found.length)
          if (!words.endsWith('ها')) return isDone(rest) || isPartOfVerb(text.slice(0, at), rest) ? found : words
          return isOf(rest) ? `${words}ی` : words
        },
      ]
    : [pattern, words]

/** With or without half-spaces, «ٔ» and the mark on «أ». */
const patternOf = (words: string) =>
  word(
    words
      .replace(/ه(?= |$)/g, 'هٔ?')
      .replaceAll('أ', '[أا]')
      .replaceAll(' ', '[ \u200c]'),
  )

const beside = /\(\?<?[=!](?:[^()]|\((?:[^()]|\([^()]*\))*\))*\)/g
/** Whatever says more counts first, what names its neighbours before the same word alone, and «فسخ شدن» before «فسخ کردن». */
const weight = ([from]: readonly [string, ...unknown[]]) => {
  const words = from.replace(beside, '')
  return words.length + (words === from ? 0 : 0.5) + (words.endsWith('شدن') ? 2 : 0)
}

/** The lines of a file of wordings, without its headings: «اخذ کردن > گرفتن», or a word alone. */
export const linesOf = (file: string): [from: string, to?: string][] =>
  readFileSync(new URL(file, import.meta.url), 'utf8')
    .split('\n')
    .filter((line) => line && !line.startsWith('#'))
    .map((line) => line.split(' > ') as [from: string, to?: string])

/** What a file of wordings has another way for, each with letters without which it can't be meant. */
export const wordingsFrom = (lines: readonly [from: string, to?: string][]): { key: string; wording: Wording }[] =>
  [...lines]
    .sort((one, other) => weight(other) - weight(one))
    .flatMap(([from, to]) => {
      if (to === undefined) return []
      // «موفق به کسب رتبهٔ اول» has its «به».
      const [preposition] = /^(?:به|از|در|با|برای)(?= )/.exec(to) ?? []
      const words = preposition ? `(?<!${preposition} )${from}` : from
      const verbs = inPlainVerbs(words, to, patternOf)
      const [key = ''] = /^[^\P{L}أ]{2,}(?![?|])/u.exec(from) ?? []
      // «کاستن» has no letters that «بکاهد» has, too.
      const isVerbAlone = verbs.length > 0 && !from.includes(' ')
      return (verbs.length > 0 ? verbs : [joinedTo([patternOf(words), to])]).map((wording) => ({
        key: isVerbAlone ? '' : key,
        wording,
      }))
    })
