import type { Answerer } from './answer.ts'
import { inPhraseBook, translated } from './text-work.ts'

const englishWords = [
  /^(?:سلام[\s،]+)?(?:معنی|معنای)\s+(?:(?:کلمهٔ?|لغت|واژهٔ?|جملهٔ?)\s+)?["«“]?([a-z][a-z' -]*[a-z])/i,
  /^(?:سلام[\s،]+)?(?:what (?:does|is) )?["«“]?([a-z][a-z' -]*?)[.!?]?["»”]?\s+(?:یعنی|به فارسی|معنی|means?\??$)/i,
]
const persianWords = [
  /^(?:سلام[\s،]+)?(?:به )?انگلیسیِ? (?:کلمهٔ? )?([\p{Script=Arabic}\u200c]+) (?:چیه|چیست|(?:چی|چه) ?می ?\u200c?(?:شه|شود))[\s؟?]*$/u,
  /^(?:سلام[\s،]+)?(?!ترجمه|متن|این|همین|جمله|نامه|پیام|ایمیل|حالا|لطفا)([\p{Script=Arabic}\u200c]+) به انگلیسی[\s؟?]*$/u,
]

/** «deadline یعنی چی؟», «به انگلیسی سیب چی میشه» */
export const meaningOfWord: Answerer = ({ text }) => {
  const askedFor = (ways: readonly RegExp[]) => ways.map((way) => way.exec(text.trim())?.[1]).find(Boolean)
  const persian = askedFor(persianWords)
  if (persian) return translated(persian, '')
  const english = askedFor(englishWords)
  if (!english) return undefined
  const known = inPhraseBook(english)
  if (known) return known
  // "Book" alone may be an order; what is asked for is mostly a thing.
  const thing = translated(`the ${english}`, '')
  return thing.isFree ? translated(english, '') : thing
}
