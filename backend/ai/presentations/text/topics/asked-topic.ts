import { learntWeights, wordsAround, wordsWithGaps } from '#backend/ai/hub/text-tools/learnt-weights.ts'
import { signOf } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { withoutCopula } from '../announced.ts'
import { knownText } from './known-texts.ts'

// «کنفرانس درباره سعدی دارم کمک کنید»: which of these words say what the talk is about? Weights tell for each word by its
// neighbours, which `scripts/learning/asked-topic.ts` has learnt from requests whose topics are known.

interface Word {
  word: string
  sign: string
  /** What stands before it: a mark or a line's end. */
  mark: string
  from: number
  to: number
}

export const wordsOf = (request: string): Word[] =>
  wordsWithGaps(request).map(({ text, gap, from, to }) => ({
    word: plainText(text).replaceAll('\u200c', '').replace(/^\d+$/, '0'),
    sign: signOf(text).slice(0, 2),
    mark: gap.trim().slice(0, 1),
    from,
    to,
  }))

const about = /^(?:درباره|درمورد|راجع|راجب|خصوص|موضوع|موضوعش|موضوعم|عنوان|مورد)$/
const talk = /^(?:پاور|پاورپوینت|پوینت|اسلاید|ارایه|کنفرانس|تحقیق|سمینار|مقاله|پرزنت)/

const views =
  'w,p w,w n,p w n,q p,q p w,n m,w n m,p,n,s,sp s,s sn,at,end,at w,end w,about,about s,about w,about talk,talk,talk w,ahead,ahead w,ahead about,mark,mark w,next w,since about,since w'
    .split(',')
    .map((view) => view.split(' '))

/** What tells whether this word is of the topic. */
export function signsAt(words: readonly Word[], at: number): string[] {
  const one = (index: number) => words[index]?.word ?? (index < 0 ? '^' : '$')
  const sign = (index: number) => words[index]?.sign ?? '-'
  const isBefore = (pattern: RegExp) => words.findLastIndex(({ word }, index) => index < at && pattern.test(word))
  const [named, asked] = [isBefore(about), isBefore(talk)]
  const values: Record<string, string | number> = {
    ...wordsAround(at, one, sign),
    at: Math.min(at, 3),
    end: Math.min(words.length - 1 - at, 3),
    about: named < 0 ? 'n' : Math.min(at - named, 4),
    since: Math.min(at - Math.max(named, asked), 6),
    talk: asked < 0 ? 'n' : Math.min(at - asked, 3),
    ahead: words.some(({ word }, index) => index > at && about.test(word)) ? 1 : 0,
    mark: words[at]!.mark,
    next: words[at + 1]?.mark ?? '',
  }
  return views.map((view, index) => `${index} ${view.map((name) => values[name]).join(' ')}`)
}

/** No topic begins or ends with one of these. */
const joins = /^(?:برای|واسه|برا|جهت|با|به|و|یا|که|ی|درباره|راجع|راجب|خصوص)$/

/** «بچه ها» and «دانش آموزان» are one word for people. */
const goesOn = /^(?:ها|های|هایی|هاش|هاشون|اموز|اموزان|اموزا|اموزای)$/

const subject =
  '(?:علوم|ریاضی|هندسه|حسابان|فیزیک|شیمی|زیست(?: ?شناسی)?|تاریخ|جغرافیا|فارسی|ادبیات|دینی|دین و زندگی|مطالعات(?: اجتماعی)?|هدیه های اسمان|جامعه ?شناسی|منطق|فلسفه|اقتصاد|روان ?شناسی|کار و فناوری|تفکر و سبک زندگی|سلامت و بهداشت|انسان و محیط زیست)'
const grade =
  '(?:پایه )?(?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|یازدهم|دوازدهم|دبستان|دبیرستان)(?: (?:انسانی|تجربی|ریاضی|ابتدایی|دبستان))?'
/** Where a talk is held says nothing of its topic: «فیزیک یازدهم فصل ۲ …», «… ترم یک پرستاری». */
const setting = new RegExp(
  `^(?:(?:درس )?${subject} ${grade}(?: (?:درس|فصل|گفتار)(?: (?:\\d+|اول|دوم|سوم|چهارم|پنجم))?)*|میکروبیولوژی|فیزیولوژی|(?:ترم \\S+ )?(?:پرستاری|مامایی)|(?:مقدماتی )?جلسه \\S+|)$`,
)

const chanceOf = learntWeights(new URL('./asked-topic.txt', import.meta.url))

/** What is known may take words with it that are hardly of the topic: «ماهی قرمز برای بچه ها». */
const mostDoubt = 14

const teaching = /(?:^|\s)(?:به \S+(?: ها)? )(\S.{2,40}?)(?: رو| را)? یاد بد(?:م|یم|هم|هیم)(?=\s|$)/u

/** «یه ارائه کلاسی درباره دیابت برای دخترم» asks for «دیابت»: the stretch whose words are most likely the topic. */
export function askedTopic(asked: string): string {
  // «میخوام به بچه ها مسواک زدن یاد بدم»
  const request = asked.replace(teaching, ' درباره $1 ')
  const words = wordsOf(request)
  const worth = words.map((_, at) => {
    const chance = Math.min(Math.max(chanceOf(signsAt(words, at)), 1e-6), 1 - 1e-6)
    return Math.log(chance / (1 - chance))
  })
  const stretches = words
    .flatMap((first, from) => {
      let sum = 0
      return words.slice(from).map((last, at) => {
        sum += worth[from + at]!
        const isTorn = goesOn.test(first.word) || goesOn.test(words[from + at + 1]?.word ?? '')
        const isOnlyLesson = at === 0 && first.word === 'درس'
        const isWhole = !isTorn && !isOnlyLesson && !joins.test(first.word) && !joins.test(last.word)
        return { from: first.from, to: last.to, sum, isWhole }
      })
    })
    .filter(({ isWhole }) => isWhole)
    .sort((one, other) => other.sum - one.sum)
  const [best] = stretches
  if (!best) return request.trim()
  const textOf = ({ from, to }: typeof best) => request.slice(from, to)
  const toldOf = (stretch: typeof best) => knownText(textOf(stretch))?.replace(/^.*/, '')
  const told = toldOf(best)
  const known = stretches
    .filter(({ from, to, sum }) => from <= best.from && to >= best.to && sum > best.sum - mostDoubt)
    .sort((one, other) => other.to - other.from - (one.to - one.from))
    .find((stretch) => ![told, undefined].includes(toldOf(stretch)))
  if (known || told) return textOf(known ?? best)
  const apart = (from: number, to: number) => plainText(request.slice(from, to).replace(/[؟?،,]/g, ' ')).trim()
  const inside = stretches
    .filter(({ from, to }) => from >= best.from && to <= best.to)
    .filter(({ from, to }) => setting.test(apart(best.from, from)) && setting.test(apart(to, best.to)))
    .map(textOf)
    .find(knownText)
  if (inside) return inside
  // «موضوعمون تغذیه گوسفنده»
  const bare = withoutCopula(textOf(best))
  const spoken = textOf(best).replace(/(?<=\S{3})ه$/, '')
  return request.startsWith('موضوع') ? bare : ([bare, spoken].find(knownText) ?? textOf(best))
}
