import { persianDigits } from '#backend/core/digits.ts'
import { readSlashes, timeIn, withoutListNumber, withPowersAndTimes } from './ambiguous-signs.ts'
import { type Expression, hasUnknown } from './expression.ts'
import { withGivenValues } from './given-values.ts'
import { plainSigns } from './plain-signs.ts'
import { withoutWords } from './question-words.ts'
import { readExpression } from './read-expression.ts'
import { spokenFormulas } from './spoken-formulas.ts'
import type { Asked, Solved, Unclear } from './steps.ts'
import type { NumberStyle } from './tex.ts'

interface Reading {
  style: NumberStyle
  /** Where somebody else might read it in another way. */
  notes: string[]
}

export interface Calculation extends Reading, Asked {
  kind: 'calculation'
  expression: Expression
}

export interface Equation extends Reading {
  kind: 'equation'
  left: Expression
  right: Expression
  unknown: string
}

/** A question with a way of its own, solved while it was read. */
interface TopicQuestion {
  kind: 'topic'
  solved: Solved
  notes: string[]
}

export type Problem = Calculation | Equation | TopicQuestion

const severalUnknowns = 'این سؤال بیش از یک مجهول دارد؛ برای دو مجهول دو معادله لازم است، هر کدام در یک خط.'
const solvable = 'سؤال را کوتاه‌تر بنویسید یا آن را به شکل فرمول درآورید، مانند 2x + 3 = 11.'
const noFormula = `در این متن محاسبه یا معادله‌ای پیدا نشد. ${solvable}`
/** It was read, but nobody here can solve it. */
export const beyond = `این سؤال دشوارتر است یا مقدار معینی ندارد. ${solvable}`
const noUnknown =
  'این تساوی مجهول ندارد؛ سؤال را بدون جواب بنویسید و پس از حل، جواب خودتان را با «بررسی راه‌حل من» بسنجید.'
const noEquation = 'این عبارت مجهول دارد، ولی معادله نیست؛ معادلهٔ کامل را با = بنویسید.'
const severalMeanings = 'این سؤال را می‌شود چند جور خواند؛ آن را به شکل فرمول و با پرانتز بنویسید.'
export const severalQuestions = 'این متن بیش از یک محاسبه دارد؛ هر بار یکی را بفرستید.'
/** «پایتخت استرالیا کجاست» */
const onlyCalculates = 'این ابزار فقط حساب می‌کند و مسئلهٔ ریاضی حل می‌کند؛ پرسش‌های دیگر را در گفت‌وگوی هوش مصنوعی بپرسید.'
const untoldAmount = 'در این مسئله یک مقدار نیامده است («چندتا»)؛ به جای آن عدد بنویسید.'
/** Names what was asked, or no reader would know what to write otherwise. */
function unclearStory(text: string): string {
  const sign = String.raw`(?:[^.،؛:؟?!\n]|(?<=\d)\.(?=\d))`
  const [question] = new RegExp(`${sign}*(?<!\\p{L})(?:چند|چقد|چه ?قدر|چه کسر|کدام|کدوم)${sign}*`, 'u').exec(text) ?? []
  return question
    ? `عددها را دیدیم، ولی نفهمیدیم «${persianDigits(question.trim())}» چطور از آن‌ها حساب می‌شود. آن را کوتاه‌تر بپرسید، مانند «۴ دفتر ۳۵ هزار تومانی چقدر می‌شود؟»، یا محاسبه‌اش را بنویسید، مانند 2 × 35000.`
    : 'این محاسبه را با اطمینان نفهمیدیم؛ آن را با علامت‌ها بنویسید، مانند (27 ÷ 3) + 5.'
}

/** Of a formula it quotes the words that are in the way; in a story any word may be harmless. */
function unknownIn(text: string, words: string): string {
  if (/[-+*^=√<>]|(?<!\p{L})[a-z](?!\p{L})/u.test(text)) return unknownWords(words)
  if (/چند ?تا(?:یی)?(?:ش|شو|شون|شان|یش)?(?: ?را| ?رو)? (?:خورد|داد|فروخت|برد|شکست|گم|برداشت)/.test(text))
    return untoldAmount
  const isCalculation =
    /\d|مساحت|محیط|حجم|معادله|جمع|تفریق|ضرب|تقسیم|جذر|توان|درصد|مشتق|انتگرال|کسر|احتمال|زاویه|عدد|رقم|میانگین|لگاریتم|ارتفاع|مستطیل|مربع|مثلث|دایره/.test(
      text,
    )
  return isCalculation ? unclearStory(text) : onlyCalculates
}
const unknownWords = (words: string) => `این بخش را نفهمیدیم: «${words.replace(/^([بک])مم$/, '$1.م.م')}». ${solvable}`

const reasons: [RegExp, string][] = [
  [/[<>≤≥]/, 'از نامعادله‌ها فقط درجهٔ یک حل می‌شود.'],
  [/%/, 'معلوم نیست درصدِ چه عددی خواسته شده است؛ بنویسید، مانند ۲۰٪ از ۳۵۰.'],
  [/\d,\d/, 'عدد اعشاری را با نقطه بنویسید، مانند 3.5.'],
  [/\||!/, 'قدر مطلق و فاکتوریل را فقط تنها حساب می‌کنیم، نه در یک عبارت.'],
]

/** Quotes it with the signs that people write. */
function unsure(formula: string): Unclear {
  const written = formula.replaceAll('*', '×').replaceAll(':', '÷')
  const known = reasons.find(([sign]) => sign.test(formula))?.[1]
  return {
    unclear: known ?? `«${written}» را نتوانستیم با اطمینان بخوانیم؛ اگر می‌شود آن را دو جور خواند، پرانتز بگذارید.`,
  }
}

interface Formula {
  signs: string
  unknown: string | undefined
  notes: string[]
  asked: Asked
}

/** The one formula of a text. Where even one word around it remains unclear, it says so. */
function findFormula(text: string): Formula | Unclear {
  const time = timeIn(text)
  if (time) return { unclear: `«${time}» ساعت است؟ با ساعت‌ها حساب نمی‌کنیم؛ اگر تقسیم است، ÷ بنویسید.` }
  const { text: written, note, unclear } = readSlashes(text)
  if (unclear) return { unclear }
  const notes = note ? [note] : []
  const plain = plainSigns(written)
  const told: Asked = {}
  const parts = withoutWords(spokenFormulas(plain, notes, told))
  const words = parts.map((part) => part.match(/\p{L}{2,}(?: \p{L}+)*/u)?.[0]).find(Boolean)
  if (words) return { unclear: plain.includes(words) ? unknownIn(plain, words) : severalMeanings }

  const asked = new Set(parts.flatMap((part) => part.match(/^([a-z])(?:\s?=)?[\s?]*$/)?.[1] ?? []))
  const formulas = withGivenValues(
    parts.filter((part) => !/^(?:[a-z]?\s?=?[\s?]*)$/.test(part)),
    notes,
  )
  if (formulas.length !== 1) return { unclear: formulas.length > 1 ? severalQuestions : noFormula }
  const unnumbered = withoutListNumber(formulas[0]!, text, notes)
  if (!unnumbered) {
    return { unclear: 'عدد اولِ این متن شمارهٔ سؤال است یا بخشی از محاسبه؟ اگر شماره است، پاکش کنید.' }
  }
  const signs = withPowersAndTimes(unnumbered, notes)
    // "12 = 5 + ?" asks with its last sign, "12 - 5 = ?" only by habit.
    .replace(/(?<![-+*/:^(=\s])[\s=]*\?*$/, '')
    .replace(/\?/, () => {
      notes.push('جای خالی را $x$ نامیدیم.')
      return 'x'
    })

  const letters = new Set([...(signs.match(/[a-z]/g) ?? []), ...asked])
  if (letters.size > 1) return { unclear: severalUnknowns }
  if (/\^(?:[a-z]|\([^)]*[a-z])/.test(signs)) return unsure(signs)
  // Where "x + 2 = 5 x" ends in its question, the letter is no factor.
  return /=.*\d\s+[a-z]$/.test(signs) ? unsure(signs) : { signs, unknown: [...letters][0], notes, asked: told }
}

/** The formula that a text holds, or why it can't be read for sure. */
export function readFormula(text: string): Calculation | Equation | Unclear {
  const found = findFormula(text)
  if ('unclear' in found) return found
  const { signs, unknown = 'x', notes, asked } = found
  const style = /\d\.\d/.test(signs) ? 'decimal' : 'fraction'
  const [left, right, ...more] = signs.split('=').map((side) => readExpression(side, unknown))
  if (!left || more.length > 0 || (signs.includes('=') && !right)) return unsure(signs)
  if (!right && hasUnknown(left)) return { unclear: noEquation }
  const isQuestion = right ? hasUnknown(left) || hasUnknown(right) : left.kind !== 'number'
  if (!isQuestion) return { unclear: right ? noUnknown : noFormula }
  const wording = asked.reason && { wording: text.trim() }
  if (!right) return { kind: 'calculation', expression: left, style, notes, ...asked, ...wording }
  return { kind: 'equation', left, right, unknown, style, notes: [...notes, ...(asked.reason ? [asked.reason] : [])] }
}

/** What a short text is worth: "۵", "جواب: 5/6", "2 × 3 متر". */
export function readValue(text: string): Expression | undefined {
  const found = findFormula(text)
  return 'unclear' in found || found.unknown ? undefined : readExpression(found.signs)
}
