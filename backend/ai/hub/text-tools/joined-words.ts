import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { isVerb } from '../words/verbs.ts'
import { writtenWord } from './spoken-endings.ts'
import { isWordForm } from './word-forms.ts'

/** «جانداران» */
const isWord = (word: string) =>
  isWritten(word) ||
  isWritten(word.replace(/ان$/, '')) ||
  isVerb(word) ||
  givenNames.has(word) ||
  everydayRank(word) !== undefined

const isThing = (word: string) => isNoun(word) || isAdjective(word) || (everydayRank(word) ?? Infinity) < 1500

/** «خونگیری» is no «خو نگیری». */
const isWork = (word: string) => {
  const [, thing] = /^(.{2,})(?:گیری|سازی|کاری|دوزی|پزی|شویی|زنی|کشی|نویسی|بندی|فروشی|خوانی|رسانی)$/u.exec(word) ?? []
  return thing !== undefined && isNoun(thing)
}

/** Two words without a space between them: «غذاخوردم», «کتابرا», «پرکنید». */
export function apart(word: string): string | undefined {
  // «پرکنید»
  const [, done = '', does] = /^(.{2,}?)(ن?ک(?:رد|ن(?=.))(?:م|ه|یم|ید|ین|ند)?)$/.exec(word) ?? []
  if (isThing(done) && !isWord(word)) return `${done} ${does}`
  if (
    // «برمیگشتم»
    /^(?:بر|در|باز)?ن?می/.test(word) ||
    word.length < 5 ||
    isWord(word) ||
    isWord(word.replace(/ه$/, '')) ||
    isWork(word) ||
    writtenWord(word) !== word ||
    isWordForm(word)
  )
    return undefined
  for (let at = 2; at < word.length - 1; at++) {
    const [thing, verb] = [word.slice(0, at), word.slice(at)]
    const isDone =
      /^(?:رفته|کرده|نکرده|گرفته|نگرفته|آمده|اومده|مونده|مانده|زده|داده|را|بود|شد|شده|کن|نکن|ن?(?:کن|کرد|داد|شد)(?:م|(?<!کن)ی|د|ه|یم|ید|ین|ند|ن))$/.test(
        verb,
      ) ||
      // «پستاندارند» is one word.
      (!isWordForm(word) &&
        verb.length > 3 &&
        !/^ن?می/.test(verb) &&
        isVerb(verb) &&
        !isNoun(verb) &&
        !verb.startsWith('باش'))
    // «مصافرا» is about «مسافر».
    if (isDone && isThing(thing) && (verb !== 'را' || everydayRank(thing) !== undefined)) return `${thing} ${verb}`
  }
  return undefined
}
