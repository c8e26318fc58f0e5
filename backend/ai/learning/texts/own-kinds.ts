import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { type Kind, kindOf } from './kinds.ts'
import type { Passage } from './lines.ts'

/** «وسیله‌ای که …» and «وسیلهٔ اندازه‌گیری …» are devices. */
export const genusOf = (meaning: string) => (meaning.split(' ')[0] ?? '').replace(/(?:ٔ|\u200cای|ی)$/, '')

/** «چای سبز» and «چای بهاره» are no kinds that exclude each other. */
const everyday =
  /^(?:سبز|سیاه|سفید|قرمز|زرد|آبی|خوب|بد|بزرگ|کوچک|تازه|جدید|قدیمی|زیاد|کم|گرم|سرد|داغ|خام|پخته|سالم|طبیعی)$/

/** What a text explains one by one: «بیمهٔ اجباری …» and «بیمهٔ اختیاری …», «با چشم …» and «با گوش …». */
export function ownKinds(sentences: readonly Passage[]): Kind[] {
  const heads = new Map<string, Set<string>>()
  for (const { text } of sentences) {
    const [head = '', own = ''] = text.split(' ')
    // Also «ابر سیروس»: no word of the dictionary.
    const isOwn =
      (isAdjective(own) && !everyday.test(own)) ||
      (/^\p{L}/u.test(own) && !isWritten(own) && !isVerb(own)) ||
      /^(?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم)$/.test(own)
    if (!/^[A-Za-z]/.test(head) && (isOwn || head === 'با'))
      heads.set(head, (heads.get(head) ?? new Set()).add(`${head} ${own}`))
  }
  return [...heads.values()].filter((names) => names.size > 2).map((names) => kindOf('own', [...names]))
}
