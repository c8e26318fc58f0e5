import { inWords } from './calculate.ts'
import { type Expression, isClose, roughValue } from './expression.ts'
import type { Calculation } from './read-formula.ts'
import type { Solved, Unclear } from './steps.ts'
import { rootsIn } from './surds.ts'
import { agrees, areEqual, isFormula, isNumber, type Line, mended, type Reading, type Side } from './work-lines.ts'
import { mistake, nothingRead, notRead, quoted, type WorkCheck } from './work-verdicts.ts'

interface Result {
  last: Side
  /** The line names a number and nothing else. */
  isAlone: boolean
  numbers: number[]
  isRounded: boolean
  isUnsure?: boolean
}

type Judged = Result | { error: string; correct: string }

/** Whoever goes on with a rounded number comes near the result only. */
const nearEnough = 0.01

export function checkCalculation(
  { expression }: Calculation,
  solved: Solved,
  lines: readonly Line[],
): WorkCheck | Unclear {
  const [whole, ...parts] = partsOf(expression) as [Part, ...Part[]]
  const read: (Result & { line: Line })[] = []
  const unread: Line[] = []
  let right: Line | undefined
  let stray: Line | undefined
  /** Who writes a line for each step goes on with this one. */
  const sums = solved.steps.filter(({ title }) => title !== inWords)
  const next = () => sums[Math.min(right?.number ?? 0, sums.length - 1)]!.text

  for (const line of lines) {
    const judged = judge(line, whole.value)
    if (!judged) unread.push(line)
    else if ('error' in judged) return mistake(line, right, judged.error, judged.correct)
    else {
      read.push({ ...judged, line })
      if (![whole, ...parts].some((part) => comesFrom(part, judged, whole))) stray ??= line
      right = stray ? right : line
    }
  }
  const last = read.at(-1)
  const unreadFormula = unread.find(isFormula)
  if (last && isFinal(last, { whole, parts, isRounded: read.some(({ isRounded }) => isRounded) })) {
    const all = unreadFormula ? notRead(unreadFormula) : 'همهٔ خط‌ها درست‌اند و جواب درست است.'
    return { verdict: 'correct', strengths: unreadFormula ? ['جواب درست است.', all] : [all] }
  }
  const doubtful = unreadFormula ?? read.find(({ isUnsure }) => isUnsure)?.line
  if (doubtful) return { unclear: notRead(doubtful) }
  if (!last) return nothingRead

  const value = roughValue(last.last.expression)
  const before = read.at(-2)
  if (last.isAlone && !(before && isClose(roughValue(before.last.expression), value))) {
    if (last.last.places === 0 && Math.trunc(whole.value) === value) {
      return { unclear: `${quoted(last.line)} جواب دقیق نیست؛ باقی‌مانده یا رقم‌های اعشار را هم بنویسید.` }
    }
    return mistake(
      last.line,
      right === last.line ? before?.line : right,
      `${quoted(last.line)} حاصل این عبارت نیست.`,
      next(),
    )
  }
  if (stray) {
    // Somebody who takes another way hasn't used every number before the end.
    const used = read.flatMap(({ numbers }) => numbers)
    return whole.numbers.every((number) => used.includes(number))
      ? mistake(stray, right, 'این محاسبه به عبارت اصلی نمی‌خورد؛ ترتیب انجام عمل‌ها را ببینید.', next())
      : { unclear: 'از این خط‌ها معلوم نیست به جواب می‌رسید یا نه؛ راه‌حل را تا جواب آخر بنویسید.' }
  }
  return {
    verdict: 'incomplete',
    error: 'راه‌حل تا اینجا درست است، ولی به جواب نرسیده است.',
    correctNextStep: next(),
    strengths: ['هیچ‌یک از خط‌ها اشتباه نیست.'],
  }
}

/** What "8 - 2 × 3" gives can't come out of "8 - 2", even where 2 × 3 is the same. */
function comesFrom(part: Part, { last, numbers }: Result, whole: Part): boolean {
  const used = numbers.slice(0, -1)
  const isFromQuestion = used.every((number) => whole.numbers.includes(number))
  return agrees(part.value, last) && (!isFromQuestion || used.every((number) => part.numbers.includes(number)))
}

/** The result, unless it is only a part's that happens to be the same, as 25 × 2 in 100 - 25 × 2. */
function isFinal(
  result: Result,
  { whole, parts, isRounded }: { whole: Part; parts: readonly Part[]; isRounded: boolean },
): boolean {
  const { last, isAlone, numbers } = result
  const isPart = parts.some((part) => part.numbers.length < whole.numbers.length && comesFrom(part, result, whole))
  const isOnlyPart = isPart && !isAlone && numbers.slice(0, -1).every((number) => whole.numbers.includes(number))
  return isFinished(last.expression) && !isOnlyPart && isResult(last, whole.value, isRounded)
}

const isResult = (side: Side, result: number, isRounded: boolean) =>
  agrees(result, side) || (isRounded && Math.abs(roughValue(side.expression) - result) <= Math.abs(result) * nearEnough)

/** By the reading that makes it right, where there is one. Nothing where it can't be read for sure. */
function judge({ readings, ...line }: Line, value: number): Judged | undefined {
  const judged = readings.map((reading) => ({ reading, result: judgeReading({ readings, ...line }, reading) }))
  const right = judged.flatMap(({ reading, result }) =>
    result && !('error' in result) ? [{ ...result, isUnsure: reading.isUnsure }] : [],
  )
  // «۴/۵۵» alone is no mistake as a fraction either, but only 4.55 is the result.
  if (right.length > 0) return right.find(({ last }) => agrees(value, last)) ?? right[0]
  return judged.some(({ reading }) => reading.isUnsure) ? undefined : judged[0]?.result
}

function judgeReading(line: Line, { statements }: Reading): Judged | undefined {
  let isRounded = false
  for (const { sides } of statements) {
    for (const [index, side] of sides.slice(1).entries()) {
      const before = sides[index]!
      // "2 + 3 = 5 × 4 = 20" is bad style, but the sums are right.
      const goesOn = isClose(roughValue(before.expression), roughValue(firstOf(side.expression)))
      // "10 ÷ 3 = 3" leaves out the rest.
      const isWholePart = side.places === 0 && Math.trunc(roughValue(before.expression)) === roughValue(side.expression)
      if (!areEqual(before, side) && !goesOn) {
        if (isWholePart) return undefined
        return { error: `دو طرف ${quoted(line)} برابر نیستند.`, correct: mended(before, side) }
      }
      isRounded ||= !isClose(roughValue(before.expression), roughValue(side.expression)) && !goesOn
    }
  }
  const sides = statements.flatMap((statement) => statement.sides)
  const last = sides.at(-1)
  const isAlone = sides.length === 1 && isNumber(sides[0]!.expression)
  return last && { last, isAlone, isRounded, numbers: sides.flatMap(({ expression }) => numbersIn(expression)) }
}

const firstOf = (part: Expression): Expression => (part.kind === 'operation' ? firstOf(part.left) : part)

/** "2√3" is a result, "2 + 12" isn't. */
const isFinished = (part: Expression): boolean =>
  isNumber(part) || part.kind === 'root' || (part.kind === 'operation' && rootsIn(part).length > 0)

function numbersIn(part: Expression): number[] {
  if (part.kind === 'number') return [Math.abs(roughValue(part))]
  if (part.kind === 'operation') return [...numbersIn(part.left), ...numbersIn(part.right)]
  return part.kind === 'unknown' ? [] : numbersIn(part.of)
}

const mostTerms = 8

interface Part {
  value: number
  numbers: number[]
}

/** All that may come out on the way: each part, and some terms of a sum or factors of a product before the others. */
function partsOf(part: Expression): Part[] {
  const own = { value: roughValue(part), numbers: numbersIn(part) }
  if (part.kind === 'negative' || part.kind === 'root') return [own, ...partsOf(part.of)]
  if (part.kind !== 'operation') return [own]
  const isSum = part.sign === '+' || part.sign === '-'
  const terms = part.sign === '^' ? [] : termsOf(part, isSum).slice(0, mostTerms)
  const none: Part = { value: isSum ? 0 : 1, numbers: [] }
  const some = terms.reduce(
    (sets, term) =>
      sets.concat(
        sets.map(({ value, numbers }) => ({
          value: isSum ? value + term.value : value * term.value,
          numbers: [...numbers, ...term.numbers],
        })),
      ),
    [none],
  )
  return [own, ...some.slice(1), ...partsOf(part.left), ...partsOf(part.right)]
}

/** 20 / 100 × 350 has the factors 20, 1/100 and 350; 5 - 3 the terms 5 and -3. */
function termsOf(part: Expression, isSum: boolean): Part[] {
  const signs = isSum ? ['+', '-'] : ['*', '/', ':']
  if (part.kind !== 'operation' || !signs.includes(part.sign)) {
    return [{ value: roughValue(part), numbers: numbersIn(part) }]
  }
  const isTurned = ['-', '/', ':'].includes(part.sign)
  const turned = (value: number) => (isSum ? -value : 1 / value)
  const right = termsOf(part.right, isSum)
  return [
    ...termsOf(part.left, isSum),
    ...right.map((term) => (isTurned ? { ...term, value: turned(term.value) } : term)),
  ]
}
