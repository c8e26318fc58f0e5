import { wordsAround, wordsWithGaps } from '#backend/ai/hub/text-tools/learnt-weights.ts'
import { signOf } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { plainText } from '#backend/core/plain-text.ts'

// «سلام یه نامه برای شهرداری میخوام کوچه ما چراغ نداره ممنون»: which words are said to the writer, which name the reader, and which
// is that one to read? Each word has signs that speak for one of them, and so has each step from a word to the next.

export const partNames = ['told', 'order', 'reader'] as const
export type Part = (typeof partNames)[number]

export interface Word {
  text: string
  word: string
  /** Behind a mark. */
  isFirst: boolean
  end: number
}

export const wordsOf = (request: string): Word[] =>
  wordsWithGaps(request).map(({ text, gap, to }) => ({
    text,
    word: plainText(text).replaceAll('\u200c', ''),
    // «14:30» and «JPS-118» are one thing.
    isFirst: /\S/.test(gap) && !/^[-:/.]$/.test(gap),
    end: to,
  }))

export const tasks =
  /^(?:ب(?:گو|گم|گی|گید|گین|نویس|نویسم|نویسی|نویسید|نویسین|پرس|پرسم|ده|دم|دید|دین|زن|زنم|زنید|فرست|فرستم|ذارم|خوام)|کن|کنم|کنید|ن?میخوام|میخواستم|خبر|نامه|پیام|متن|ایمیل|یادداشت)$/

const views =
  'w,p w,w n,q p w,w n m,s sp sn,f,f mark,p,n,q,m,s sn sm,sq sp s,w a,w b,a task,b done,task b,done a,v verb,verb,w verb,last,l last,kind v,pos w,rest w,pos s,rest s,first,final,first has,final has,has front end,has any long,any pos,a b any,front s has,end has w,verb task,verb done'
    .split(',')
    .map((view) => view.split(' '))

/** What tells of each word whether it is told to the reader, and if it isn't, whether it names them. */
export function signsOf(words: readonly Word[]): string[][] {
  const one = (at: number) => words[at]?.word ?? (at < 0 ? '^' : '$')
  const kinds = words.map(({ text }) => signOf(text))
  const kind = (at: number) => kinds[at]?.slice(0, 2) ?? '-'
  const isTask = words.map(({ word }) => tasks.test(word))
  const isVerb = kinds.map((sign) => sign.startsWith('V'))
  const away = (to: number, at: number, most: number) => (to < 0 ? 'n' : Math.min(most, Math.abs(to - at)))
  return words.map((word, at) => {
    const from = words.findLastIndex(({ isFirst }, index) => index <= at && (isFirst || index === 0))
    const next = words.findIndex(({ isFirst }, index) => index > at && isFirst)
    const to = next < 0 ? words.length - 1 : next - 1
    const ahead = isTask.findIndex((is, index) => is && index >= at)
    const behind = isTask.findLastIndex((is, index) => is && index < at)
    const verb = isVerb.findIndex((is, index) => is && index >= at)
    const last = isVerb.findLastIndex((is, index) => is && index < at)
    const values: Record<string, string | number> = {
      ...wordsAround(at, one, kind),
      sq: kind(at - 2),
      sm: kind(at + 2),
      f: kinds[at]!,
      mark: word.isFirst ? 1 : 0,
      a: away(ahead, at, 6),
      task: ahead < 0 ? '-' : one(ahead),
      b: away(behind, at, 6),
      done: behind < 0 ? '-' : one(behind),
      v: away(verb, at, 5),
      verb: verb < 0 ? '-' : one(verb),
      kind: kinds[verb] ?? '-',
      l: away(last, at, 4),
      last: last < 0 ? '-' : one(last),
      pos: Math.min(4, at),
      rest: Math.min(5, words.length - at),
      first: one(from),
      final: one(to),
      front: from === 0 ? 1 : 0,
      end: to === words.length - 1 ? 1 : 0,
      long: Math.min(6, to - from),
      has: isTask.slice(from, to + 1).includes(true) ? 1 : 0,
      any: isTask.includes(true) ? 1 : 0,
    }
    return views.map((view, index) => `${index} ${view.map((name) => values[name]).join(' ')}`)
  })
}

/** What tells how the part of the word before goes on here. */
export const stepSigns = (words: readonly Word[], at: number): string[] => {
  const [before, word] = [words[at - 1]!, words[at]!]
  const mark = word.isFirst ? 1 : 0
  const kinds = [before, word].map(({ text }) => signOf(text).slice(0, 2)).join(' ')
  return ['-', `- ${mark}`, `-w ${word.word}`, `-p ${before.word}`, `-s ${kinds} ${mark}`]
}

export const many = partNames.length
const parts = [...partNames.keys()]

const sumOf = (logs: readonly number[]): number => {
  const most = Math.max(...logs)
  return most + Math.log(logs.reduce((sum, log) => sum + Math.exp(log - most), 0))
}

/**
 * How likely each word is of each part, and each step from one to another, over all ways to part the request. `own` says what
 * speaks for the parts of each word, `steps` what for the ways from the one before.
 */
export function chancesOf(own: readonly number[][], steps: readonly number[][]) {
  const to: number[][] = []
  for (const [at, weights] of own.entries())
    to.push(
      parts.map((part) =>
        at === 0
          ? weights[part]!
          : weights[part]! + sumOf(parts.map((from) => to[at - 1]![from]! + steps[at]![from * many + part]!)),
      ),
    )
  const onwards: number[][] = own.map(() => parts.map(() => 0))
  for (let at = own.length - 2; at >= 0; at--)
    onwards[at] = parts.map((from) =>
      sumOf(parts.map((part) => steps[at + 1]![from * many + part]! + own[at + 1]![part]! + onwards[at + 1]![part]!)),
    )
  const all = sumOf(to.at(-1)!)
  return {
    words: to.map((logs, at) => logs.map((log, part) => Math.exp(log + onwards[at]![part]! - all))),
    steps: own.map((weights, at) =>
      at === 0
        ? []
        : parts.flatMap((from) =>
            parts.map((part) =>
              Math.exp(
                to[at - 1]![from]! + steps[at]![from * many + part]! + weights[part]! + onwards[at]![part]! - all,
              ),
            ),
          ),
    ),
  }
}
