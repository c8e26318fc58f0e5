import { readWords, type Word } from '#backend/ai/hub/words/read-words.ts'
import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { isTopic } from './possessions.ts'

const governs = wordSet('برای از به بدون قبل بعد هنگام وقت طرز روش اموزش بابت جهت امکان حق حال اجازه قصد')

/** «نوشابه رو نفرستادن» is spoken for «نفرستادند»; behind «برای» and its like it is "to send". */
const isSpokenPast = (word: string, before: readonly Word[]): boolean =>
  /[دت]ن$/.test(word) &&
  [word, word.replace(/^نی?/, '')].some((verb) => isPastStem(verb.slice(0, -1))) &&
  !before.slice(-2).some(({ text }) => governs.has(text))

/** «کارگرها», «همکارا», «دو نفر», «علی و رضا» */
const areSeveral = (words: readonly Word[]): boolean =>
  words.some(
    (word, index) =>
      !/^ر[وا]$/.test(words[index + 1]?.text ?? '') &&
      (/^(?:همه|مردم|نفر|تیم|گروه|چند)$/.test(word.text) ||
        (isTopic(word) && /(?:ها(?:م|مون|مان|ی)?|ان|.{3}(?<!غذ|کال|دعو|امض|اجر)ا)$/.test(word.text)) ||
        (word.text === 'و' && index > 0 && !isVerb(words[index - 1]!.text) && index < words.length - 1)),
  )

/** «مشتری‌ها ناراضی بودن», «برق رو قطع کردن» as they are written: «بودند», «کردند». */
export const inFullPast = (text: string): string =>
  text.replace(/(?<![\p{L}‌])\p{L}+[دت]ن(?=[.!،\n]|$| و )/gu, (word, at: number) => {
    const { list } = readWords(text.slice(0, at))
    // «ماشینم رو زدن و در رفتن»
    const goesOn = /ند و (?:[^\s،.]+ ){0,3}$/u.test(text.slice(0, at))
    const isDone = goesOn || list.slice(-3).some(({ text: object }) => /^ر[وا]$/.test(object))
    return (isDone || areSeveral(list)) && isSpokenPast(plainText(word), list) ? `${word}د` : word
  })
