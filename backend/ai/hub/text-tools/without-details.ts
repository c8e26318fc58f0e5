import { readWords } from '../words/read-words.ts'
import { isDenial } from '../words/verbs.ts'
import { clausesOf } from './clauses.ts'
import { neededFor } from './refers-back.ts'
import { idle, weigh } from './what-matters.ts'

/** How much may be missing of all that is left out. */
const mostRisk = 1.1
/** How much of each: less where enough is gone, and of what somebody has to act on or learn. */
const mostOfEach = (share: number, isReport: boolean, isLesson: boolean) => {
  if (share < 0.7) return idle
  if (isLesson) return 0.22
  if (share < 0.84) return 0.36
  return isReport ? 0.66 : 0.55
}

interface Part {
  clause: string
  chance: number
}

/** Whoever is told to do something, and when, where, how many, or what he may not, needs all of it. */
const toKeep =
  /[\d۰-۹؟?]|(?<!\p{L})(?:ی[هک]ی?|دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند|نصف)(?!\p{L})|شنبه|جمعه|فردا|امشب|ساعت|شماره|کارت|آدرس|نشانی|(?<!\p{L})(?:ن?باید|لازم\p{L}*|نیاز\p{L}*|آزاد\p{L}*|مجاز\p{L}*|ممنوع\p{L}*|رایگان\p{L}*|مجانی\p{L}*|مونده|مانده|یاد(?:ت|تون) نره|بذار|نذار|بردار|(?:رو|را|\p{L}+ش) کن(?:ه|ن)|بگو|نگو|(?<!\u200c)(?:بیان|بیارن|ببرن|بدن|بگیرن|باشن)|(?:[بن](?!ود|یست|رد|رگ)\p{L}{2,}|ن?کن|ن?باش|ن?زن|ن?شو|ن?گیر)(?:ید|ین))(?!\p{L})/u
/** What nobody may miss: «از مردم خواست …», «پیشنهاد این است که …», «ولی نه برای …», «عامل سوم …», «اگر …», «در حالی که …», «کارشناس، ر. جعفری» */
const asked =
  /(?<!\p{L})(?:(?:یک|دو|سو|چهار|پنج|شش|هفت|هشت|نه|ده)می?ن?|اول(?:ین)?|آخرین|اگ[هر]|چنانچه|هر ?ک[سیه]|کسانی که|کسی که|کسایی که|هرچی|خواست(?:ند|ه)?(?! به)|خواستار|خواهشمند|لطفاً?|توصیه|پیشنهاد|درخواست|تقاضا|مقرر|قرار شد|جلسه|تصویب|مهلت|تعطیل|افتضاح\p{L}*|ضعیف\p{L}*|معطل|خراب|غیرفعال|نقص|ایراد|مسدود|قطع|باید|نباید|فقط|نتیجه|سرانجام|معاف|استثنا\p{L}*|کنار گذاشته|قبض|تعرفه|پیوست|ضمیمه|به شماره|نگه دارید|دیگران|بقیه|سایر)(?!\p{L})|(?<!\p{L})\p{L}\.?$|^(?:ولی|اما|در حالی که|در مقابل|مگر|مگه|به جز|جز)(?!\p{L})/u

const chanceOfAll = (parts: readonly Part[]) => 1 - parts.reduce((none, { chance }) => none * (1 - chance), 1)

/** Sentences without what a reader misses least: whole ones, or what stands behind one's verb; and what that was. */
export function withoutDetails(
  sentences: readonly string[],
  stays: (sentence: string) => boolean,
  briefly: (sentence: string) => string,
  length: number,
): { sentences: string[]; leftOut: string[] } {
  const clauses = sentences.map(clausesOf)
  const said = clauses.flat().map((clause) => clause.replace(/^[،؛]? /, ''))
  const { chances, isToSomebody, isLesson } = weigh(said, stays)
  const isKept = (clause: string, sentence: string) =>
    asked.test(clause) ||
    readWords(clause).list.some(({ text }) => isDenial(text)) ||
    (isToSomebody ? toKeep.test(clause) : asked.test(sentence))
  let at = 0
  const parts = clauses.map((some, one) =>
    some.map((clause): Part => {
      const chance = chances[at]!
      return { clause, chance: isKept(said[at++]!, sentences[one]!) ? 1 : chance }
    }),
  )
  const needed = sentences.map((_, one) => neededFor(sentences, one))
  const kept = parts.map(({ length }) => length)
  const sentenceAt = (one: number) =>
    kept[one]! > 0
      ? briefly(
          parts[one]!.slice(0, kept[one])
            .map(({ clause }) => clause)
            .join(''),
        )
      : ''
  const share = () =>
    kept
      .map((_, one) => sentenceAt(one))
      .filter(Boolean)
      .join(' ').length / length
  let risk = 0
  for (;;) {
    const [next] = parts
      .flatMap((some, one) => {
        const rest = some.slice(0, kept[one])
        const isNeeded =
          one === 0 || needed.some((others, other) => other !== one && kept[other]! > 0 && others.includes(one))
        return [
          ...(rest.length > 1 ? [{ one, count: 1, chance: rest.at(-1)!.chance }] : []),
          ...(rest.length > 0 && !isNeeded ? [{ one, count: rest.length, chance: chanceOfAll(rest) }] : []),
        ]
      })
      .sort((a, b) => a.chance - b.chance)
    if (!next || next.chance > mostOfEach(share(), !isToSomebody, isLesson) || risk + next.chance > mostRisk) break
    kept[next.one]! -= next.count
    risk += next.chance
  }
  return {
    sentences: kept.map((_, one) => sentenceAt(one)).filter(Boolean),
    leftOut: parts.flatMap((some, one) => {
      const gone = some.slice(kept[one]).map(({ clause }) => clause)
      return gone.length > 0 ? [gone.join('').replace(/^[،؛ ]*(?:و )?/, '')] : []
    }),
  }
}
