import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { type Kind, kindOf } from './kinds.ts'
import type { Passage } from './lines.ts'

/** What a text explains one by one, in sentences that begin with it: «کالای جانشین …», «کالای مکمل …». */
export function ownKinds(
  sentences: readonly Passage[],
  definitions: readonly { term: string; meaning: string }[],
): Kind[] {
  const texts = sentences.map(({ text }) => text)
  const begins = (words: string, list = '') =>
    words.length > 2 &&
    !/(?:^| )(?:از|به|در|با|بر|برای|که|را) /.test(words) &&
    texts.some((text) => text !== list && text.startsWith(words) && /^(?:\u200c?ها)? /.test(text.slice(words.length)))
  const named = definitions.filter(({ term }) => begins(term))
  const lists = [
    ...texts.map((text) => listIn(text).flatMap((choices) => choices.find((words) => begins(words, text)) ?? [])),
    ...sameHeads(texts),
    // «قیمت تعادلی قیمتی است که …» stands for no «کالای جانشین».
    ...named.map((one) =>
      named.filter((other) => genusOf(other.meaning) === genusOf(one.meaning)).map(({ term }) => term),
    ),
  ]
  return lists
    .map((members) => [...new Set(members)])
    .filter((members) => members.length > 1)
    .map((members) => kindOf('own', members))
}

/** «وسیله‌ای که …» and «وسیلهٔ اندازه‌گیری …» are devices. */
export const genusOf = (meaning: string) => (meaning.split(' ')[0] ?? '').replace(/(?:ٔ|\u200cای|ی)$/, '')

/** The things of a list; where the first one begins and the last one ends only the rest of the text can tell. */
function listIn(text: string): string[][] {
  // What there is of something differs; «گاو، گوسفند و مرغ اهلی هستند» says what they have in common.
  if (!/تشکیل|تقسیم|شامل|عبارت|نوع|دسته|بخش|لایه|گروه|مرحله|قسمت|عامل|دار(?:د|ند|ه|ن)$/.test(text)) return []
  const parts = text.split(/، | و /)
  // «چوب و چسب» may be two things that have nothing in common.
  if (parts.length < 3) return []
  const isListed = (part: string) => part.split(' ').length < 4 && !part.split(' ').some(isVerb)
  return parts.flatMap((part, index) => {
    const words = part.replace(/^.*: /, '').split(' ')
    const beginnings = [3, 2, 1].map((count) => words.slice(0, count).join(' '))
    const ends = [3, 2, 1].map((count) => words.slice(-count).join(' '))
    if (index > 0 && index < parts.length - 1) return isListed(part) ? [[part, ...ends]] : []
    return [index === 0 ? ends : beginnings]
  })
}

/** «چای سبز» and «چای بهاره» are no kinds that exclude each other. */
const everyday =
  /^(?:سبز|سیاه|سفید|قرمز|زرد|آبی|خوب|بد|بزرگ|کوچک|تازه|جدید|قدیمی|زیاد|کم|گرم|سرد|داغ|خام|پخته|سالم|طبیعی)$/

/** «بیمهٔ اجباری …» and «بیمهٔ اختیاری …», «با چشم …» and «با گوش …» */
function sameHeads(texts: readonly string[]): string[][] {
  const heads = new Map<string, Set<string>>()
  for (const text of texts) {
    const [head = '', own = ''] = text.split(' ')
    // Also «ابر سیروس»: no word of the dictionary.
    const isOwn =
      (isAdjective(own) && !everyday.test(own)) ||
      (/^\p{L}/u.test(own) && !isWritten(own) && !isVerb(own)) ||
      /^(?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم)$/.test(own)
    if (!/^[A-Za-z]/.test(head) && (isOwn || head === 'با'))
      heads.set(head, (heads.get(head) ?? new Set()).add(`${head} ${own}`))
  }
  return [...heads].filter(([, names]) => names.size > 2).map(([, names]) => [...names])
}
