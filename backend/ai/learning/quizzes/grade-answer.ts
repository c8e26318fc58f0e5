import { figuresIn } from '#backend/ai/hub/guard/figures.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isClose } from '#backend/ai/learning/mathematics/expression.ts'
import { valuesIn } from '#backend/ai/learning/mathematics/options.ts'
import { turned } from '#backend/ai/learning/texts/turn-sentence.ts'
import { persianDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { optionKey, pointsOf, type QuizQuestion } from './quiz-question.ts'
import { hasFullName, meansSame, namedItems } from './same-meaning.ts'

export type Answer = string | boolean | string[]

export interface Grade {
  /** Nothing for a written answer that waits, or that can't be judged, as its feedback then says. */
  correct: boolean | null
  points: number | null
  feedback?: string
}

export const isAnswered = (answer: Answer | undefined): answer is Answer =>
  answer !== undefined && (typeof answer === 'boolean' || answer.length > 0)

/** What a right answer is worth, and what a wrong one costs. */
export type ScoringPolicy = 'plain' | 'negative'

/** Whether an answer is right, as far as that needs no reading. */
export function gradeAnswer(question: QuizQuestion, answer: Answer, policy: ScoringPolicy): Grade {
  const points = pointsOf(question)
  if (question.type === 'open_ended') return { correct: null, points: null }
  if (question.type === 'multi_select' && Array.isArray(answer)) {
    const right = (question.answer as readonly number[]).map(optionKey)
    const hits = answer.filter((key) => right.includes(key)).length
    const misses = answer.length - hits
    const isRight = hits === right.length && misses === 0
    return { correct: isRight, points: isRight ? points : round((Math.max(0, hits - misses) / right.length) * points) }
  }
  const isRight = isSame(question, answer)
  if (isRight === undefined) return { correct: null, points: null, feedback: unsure }
  const lost = policy === 'negative' && question.type === 'single_select' ? -round(points / 3) : 0
  return { correct: isRight, points: isRight ? points : lost }
}

/** What a right answer may be wrapped in. */
const fillers =
  /^(?:با|از|در|جواب|پاسخ|فکر کنم|به نظرم|همان|میشه|می‌شود|شهر|کشور|رود|کوه|دریای|سیارهٔ?|the|to|an?)\s*:?\s+|\s+(?:است|هست|بود|میشه|می‌شود|می‌باشد)$/gi
const unsure = 'نمی‌توانیم با اطمینان بگوییم که درست است؛ آن را با پاسخ نمونه مقایسه کنید.'

/** The same however it is spaced and spelled: «نادر شاه», «نادرشاه»; «روده ی باریک», «رودهٔ باریک». */
const plain = (text: string) =>
  plainText(text.trim().replace(/[.!]$/, '').replace(fillers, ''))
    .replace(/(?<=ه)[\s\u200c]ی(?!\p{L})|(?<=\p{L}{3})[\s\u200c]?ها$/gu, '')
    .replace(/[^\p{L}\p{N}]/gu, '')

const isUnknown = (answer: string) =>
  plain(answer) === '' ||
  readWords(answer).isAllOf(
    'نمی‌دانم، نمیدونم، نمی‌دونم، بلد نیستم، بلد نبودم، یادم نیست، یادم رفته، یادم نمیاد، هیچی، متأسفانه، ببخشید، راستش، این، رو، را، آقا، خانم، خانوم، استاد، هیچ، I do not know, I dont know, no idea'.split(
      /[،,] /,
    ),
  )

/** Nothing where only a teacher could say. */
function isSame(
  { type, prompt, answer: right, values, others = [] }: QuizQuestion,
  answer: Answer,
): boolean | undefined {
  if (type === 'true_false') return right === answer
  if (type === 'single_select') return optionKey((right as readonly number[])[0]!) === answer
  const given = String(answer)
  if (values) {
    if (hasValues(given, values)) return true
    return isUnknown(given) || hasOtherNumber(given, values) ? false : undefined
  }
  const models = [String(right), String(right).replace(/\([^)]*\)/g, '')]
  if (models.some((model) => plain(given) === plain(model) || meansSame(given, model) || hasFullName(model, given)))
    return true
  // «اجاره» for «عقد اجاره», where the question lists what it may be.
  const isListed = others.length > 0 && [String(right), ...others].every((name) => prompt.includes(name))
  const isIn = (name: string) => plain(name).includes(plain(given))
  if (isListed && plain(given).length > 2 && isIn(String(right)) && !others.some(isIn)) return true
  return hasAmount(prompt, given, String(right)) ? true : isWrong(given, [...others, turned(String(right)) ?? ''])
}

const isWrong = (given: string, others: readonly string[]) =>
  isUnknown(given) || others.some((other) => plain(other) === plain(given)) ? false : undefined

/** "How many days" has named the unit already. */
function hasAmount(prompt: string, given: string, right: string): boolean {
  const [[amount, ...more], [wanted]] = [figuresIn(given), figuresIn(right)]
  if (!amount || amount.value !== wanted?.value || more.length > 0) return false
  const isAlone = amount.written === plainText(given).trim()
  const hasUnit = amount.unit === undefined || amount.unit === wanted.unit
  // «صد درجه» for «۱۰۰ درجهٔ سانتی‌گراد»
  const [rest, wantedRest] = [given, right].map((text) => text.trim().split(/\s+/).slice(1).join(' '))
  return (readWords(prompt).has('چند') && isAlone && hasUnit) || (rest !== '' && wantedRest!.startsWith(rest!))
}

/** «چهارتا», "±2", "x1 = 2 x2 = 3", and a minus that the keyboard has put behind its number. */
const withPlainNumbers = (text: string) =>
  text
    .replace(/(?<=\p{L})تا(?!\p{L})/gu, ' تا')
    .replace(/(?<!\p{L})هش تا(?!\p{L})/gu, 'هشت')
    .replace(/(?:±|مثبت و منفی|مثبت منفی)\s*([\d۰-۹]+)/g, '$1 و -$1')
    .replace(/\s*x_?[12۱۲]\s*=/gi, '،')
    .replace(/^([\d۰-۹./]+)\s*[-−]$/, '-$1')

function hasValues(answer: string, values: readonly number[]): boolean {
  const given = withPlainNumbers(answer)
  if (values.length === 0) return readWords(given).has('ندارد', 'نداره', 'تهی', 'no solution', 'none')
  const isFound = (found: readonly number[]) =>
    found.length === values.length && values.every((value) => found.some((other) => isClose(value, other)))
  // On Persian keyboards the slash is the decimal point as well.
  const decimal = given.replace(/(?<=[۰-۹])\/(?=[۰-۹])/g, '.')
  if (isFound(valuesIn(given)) || isFound(valuesIn(decimal))) return true
  // "206 bones", «در سال هزار و سیصد»: the only number in it, where that has neither sign nor fraction.
  return !/منفی|[-−/]/.test(given) && isFound(figuresIn(given).map(({ value }) => value))
}

/** «شیش» and «۲۹ اسفند ۱۳۲۹» may be right, though the one has no number that we can read, and the other one too many. */
function hasOtherNumber(answer: string, values: readonly number[]): boolean {
  const found = figuresIn(withPlainNumbers(answer))
  // «سال ۵۷»
  const isShortYear = found.some(({ value }) => value > 0 && values.some((year) => year > 1000 && year % 100 === value))
  return found.length > 0 && found.length <= Math.max(1, values.length) && !isShortYear
}

/** Reads a written answer: right and wrong are only those that surely are. */
export function gradeWritten(question: QuizQuestion, answer: string): Grade {
  const points = pointsOf(question)
  // «هسته بخشی از یاخته است که …» for "بخشی از یاخته که …".
  const said = (text: string) => plain(text.replace(/(?<=\s)(?:است|یعنی|شدن)(?=\s|$)/g, ''))
  const models = [String(question.answer), question.explanation]
  // «تبخیر یعنی …» where that is what was asked.
  const meant = answer.replace(/^(.{2,40}?) یعنی /, (all, term: string) => (question.prompt.includes(term) ? '' : all))
  // «رو», «میکنه»
  const given = [answer, meant, inWrittenPersian(answer, true)].map(said)
  const isLike = (model: string) => given.includes(said(model)) || meansSame(meant, model)
  const { named = 0, all = 1 } = namedItems(String(question.answer), answer) ?? {}
  if (models.some(isLike) || named === all) return { correct: true, points, feedback: 'کامل و درست است.' }
  if (named > 0) {
    const feedback = `${persianDigits(named)} مورد از ${persianDigits(all)} مورد را درست نوشته‌اید؛ بقیه در پاسخ نمونه هست.`
    return { correct: false, points: round((named / all) * points), feedback }
  }
  const isTurned = models.map(turned).some((model) => model && isLike(model))
  if (isTurned || isUnknown(answer)) return { correct: false, points: 0, feedback: 'جواب با پاسخ نمونه نمی‌خواند.' }
  return { correct: null, points: null, feedback: unsure }
}

const round = (value: number) => Math.round(value * 100) / 100
