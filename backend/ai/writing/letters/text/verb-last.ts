import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { plainText } from '#backend/core/plain-text.ts'

const joins = /^(?:که|و|یا|چون|اگر|تا|ولی|اما|وگرنه|نه|هم|آیا)$/
const begins = /^(?:تا|برای|بابت|با|به|از|در|کنار|قبل)$/
const first = /^(?:لطفاً|خواهش|می‌کنم|سلام)$/

/** «لباستان را قرض می‌خواهم برای عروسی» is written «لباستان را برای عروسی قرض می‌خواهم». */
function inOrder(clause: string): string {
  const words = clause.split(' ')
  const verb = words.findLastIndex((word) => isVerb(plainText(word)))
  const tail = words.slice(verb + 1)
  if (
    verb < 1 ||
    tail.length < 2 ||
    tail.length > 5 ||
    !begins.test(tail[0]!) ||
    words.some((word, at) => at !== verb + 1 && joins.test(word))
  )
    return clause
  const before = words.slice(0, verb + 1)
  const object = before.lastIndexOf('را')
  const place = object > 0 ? object + 1 : before.findIndex((word) => !first.test(word))
  return [...before.slice(0, place), ...tail, ...before.slice(place)].join(' ')
}

/** Who speaks goes on behind the verb; in a letter it stands last. */
export const verbLast = (text: string): string => text.replace(/[^\s.،؛:!؟\n][^.،؛:!؟\n]*/gu, inOrder)
