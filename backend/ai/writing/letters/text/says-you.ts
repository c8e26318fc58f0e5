import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { speaksToYou } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { isAsked } from './unfit.ts'

/** Whoever writes «خوشحالم کردی», «حقوقت» or «فایل رو چک کن» writes to a friend; «دخترم هستی» is a name. */
export const saysYou = (text: string): boolean =>
  speaksToYou(text.replace(/(?<=(?:دختر|خواهر|خانم|همسر)\S* )هستی/gu, '')) ||
  /(?<![\p{L}\u200c])(?:کن|نکن|باش|نباش|بیا|برو|بیار|بگیر|ببین|بفرست|بردار|بذار|وایسا|ن?میای|بهت|ازت|باهات|برات|جات|جایت|خودت|حقوقت)(?=[\s.،!؟]|$)/u.test(
    text,
  ) ||
  // «ببینمت»
  text
    .split(/[\s.،؛:!؟]+/)
    .some((word) => isAsked(word) || (/..مت$/.test(word) && isVerb(word.slice(0, -1))) || isYourDeed(word)) ||
  (text.match(/(?<![\p{L}\u200c])\p{L}{3,}ت(?![\p{L}\u200c])/gu) ?? []).some(isYours)

/** «خوش آمدی», but «آبادی» */
export const isYourDeed = (word: string) => {
  const plain = plainText(word)
  return /[دت]ی$/.test(plain) && isPastStem(plain.slice(0, -1)) && !isEntry(plain) && !isNoun(plain)
}

/** «حقوقت», but «خدمت» */
export const isYours = (word: string) =>
  word !== 'سانت' && !isEntry(word) && !isVerb(word) && !isName(word) && isNoun(word.slice(0, -1))
