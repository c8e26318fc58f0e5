import { learntWeights, wordsAround } from '#backend/ai/hub/text-tools/learnt-weights.ts'
import { signOf } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { matters } from '#backend/ai/hub/words/orders.ts'
import { lettersOf, plainText } from '#backend/core/plain-text.ts'

// «سلام یه نامه برای شهرداری میخوام کوچه ما چراغ نداره ممنون»: which words are said to the writer, which name the reader, and which
// is that one to read? Weights tell, which `scripts/learning/parts-of-request.ts` has learnt from requests whose parts are known.

export type Part = 'told' | 'order' | 'reader'

interface Word {
  text: string
  word: string
  /** Behind a mark. */
  isFirst: boolean
  end: number
}

export const wordsOf = (request: string): Word[] =>
  [...request.matchAll(/([^\p{L}\p{M}\p{N}\u200c]*)([\p{L}\p{M}\p{N}\u200c]+)/gu)].map(
    ({ 1: gap = '', 2: text = '', index }) => ({
      text,
      word: plainText(text).replaceAll('\u200c', ''),
      isFirst: /\S/.test(gap),
      end: index + gap.length + text.length,
    }),
  )

const tasks =
  /^(?:ب(?:گو|گم|گی|گید|گین|نویس|نویسم|نویسی|نویسید|نویسین|پرس|پرسم|ده|دم|دید|دین|زن|زنم|زنید|فرست|فرستم)|کن|کنم|کنید|میخوام|میخواستم|خبر|نامه|پیام|متن|ایمیل)$/

/** What tells whether this word is told to the reader, and if it isn't, whether it names them. */
export function signsAt(
  words: readonly Word[],
  at: number,
  parts: readonly Part[],
  question: 'told' | 'reader',
): string[] {
  const one = (index: number) => words[index]?.word ?? (index < 0 ? '^' : '$')
  const sign = (index: number) => (words[index] ? signOf(words[index].text).slice(0, 2) : '-')
  const part = (index: number) => parts[index]?.[0] ?? '^'
  const ahead = words.findIndex(({ word }, index) => index >= at && tasks.test(word))
  const verb = words.findIndex((_, index) => index >= at && sign(index).startsWith('V'))
  const values: Record<string, string | number> = {
    ...wordsAround(at, one, sign),
    l: part(at - 1),
    k: part(at - 1) + part(at - 2),
    mark: words[at]!.isFirst ? 1 : 0,
    seen: parts.includes('reader') ? 1 : 0,
    told: parts.includes('told') ? 1 : 0,
    named: parts.slice(-4).filter((one) => one === 'reader').length,
    ahead: ahead < 0 ? 'n' : Math.min(6, ahead - at),
    task: ahead < 0 ? '-' : one(ahead),
    last: parts.includes('order') ? one(parts.lastIndexOf('order')) : '-',
    verb: verb < 0 ? 'n' : Math.min(5, verb - at),
    rest: Math.min(5, words.length - at),
  }
  return views.map(
    (view, index) => `${question === 'told' ? index : index + 100} ${view.map((name) => values[name]).join(' ')}`,
  )
}
const views =
  'l,k,w,w l,w p,w n,w l n,p l,n l,q p l,n m l,s l,s sn l,sp s l,mark l,mark w l,seen l,seen told l,ahead l,ahead seen l,task l,task ahead l,last l,last w,last seen l,named l,named w,named n,named s,named sn,verb l,verb seen l,rest l,rest w,rest told l,last named s,last named verb,w seen told,named mark'
    .split(',')
    .map((view) => view.split(' '))

const chanceOf = learntWeights(new URL('./parts-of-request.txt', import.meta.url))

/** Nothing where one of the words isn't sure. */
export function partsOf(words: readonly Word[], doubt = 0.2): Part[] | undefined {
  const parts: Part[] = []
  for (const at of words.keys()) {
    const told = chanceOf(signsAt(words, at, parts, 'told'))
    const reader = told > 0.5 ? 0 : chanceOf(signsAt(words, at, parts, 'reader'))
    if ([told, reader].some((chance) => Math.min(chance, 1 - chance) > doubt)) return undefined
    parts.push(told > 0.5 ? 'told' : reader > 0.5 ? 'reader' : 'order')
  }
  return parts
}

/** The same request as the other rules know it: «به شهرداری بگو کوچه ما چراغ نداره». */
export function inPlainOrder(request: string): string | undefined {
  const words = wordsOf(request)
  const parts = partsOf(words)
  const orders = words.filter((_, at) => parts?.[at] === 'order')
  // «به نظر من، …» orders nothing.
  if (!parts || !orders.some(({ word }) => tasks.test(word)) || orders.some(({ word }) => matters.has(word)))
    return undefined
  const textOf = (part: Part) =>
    words
      .flatMap(({ text, isFirst }, at) =>
        parts[at] === part ? [at > 0 && (isFirst || parts[at - 1] !== part) ? `، ${text}` : ` ${text}`] : [],
      )
      .join('')
      .replace(/^[،\s]+/u, '')
  // «شهرداری منطقه ۳»
  for (const [at, { word }] of words.entries())
    if (/^\d+$/.test(word) && numbered.test(words[at - 1]?.word ?? '') && parts[at - 1] === 'reader')
      parts[at] = 'reader'
  const [reader, told] = [textOf('reader'), `${textOf('told')}${/[؟?]\s*$/.test(request) ? '؟' : ''}`]
  const isNamed = matters.has(plainText(told.split(' ')[0]!)) || stillOrders.test(told)
  const plain = `به ${reader} بگو ${told}`
  const isSame = lettersOf(plain) === lettersOf(request)
  return reader && told && !reader.includes('،') && !isNamed && !isSame ? plain : undefined
}

const numbered = /^(?:منطقه|ناحیه|شعبه|واحد|طبقه|کلانتری|بلوک|کلاس)$/

/** «برای افزایش حقوق …» is no sentence, and in «عذرخواهی کن بگو …» something is still said to the writer. */
const stillOrders =
  /^(?:برای|بابت|درباره|راجع|از طرف) |(?<!\p{L})(?:بگو|بنویس|بپرس|(?:عذرخواهی|تشکر|معذرت|آرزو|دعوت) (?:هم )?(?:کن|بخواه))(?!\p{L})/u
