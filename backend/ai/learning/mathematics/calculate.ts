import Fraction from 'fraction.js'
import {
  calculate,
  type Expression,
  exactOf,
  isClose,
  number,
  type Operation,
  rootOf,
  roughValue,
  type Sign,
} from './expression.ts'
import type { Calculation } from './read-problem.ts'
import type { Solved, Step } from './steps.ts'
import { rootsIn, surdOf, surdResult, surdTex, surdValue, takenOut } from './surds.ts'
import { decimalsOf, expressionTex, type NumberStyle, numberTex, resultTex, roughText } from './tex.ts'

const names: Record<Sign, string> = { '+': 'جمع', '-': 'تفریق', '*': 'ضرب', ':': 'تقسیم', '/': 'تقسیم', '^': 'توان' }
const order: Record<Sign, number> = { '+': 1, '-': 1, '*': 2, ':': 2, '/': 2, '^': 3 }

const mostSteps = 14

const orderOfOperations =
  'ترتیب انجام عمل‌ها: اول پرانتز، بعد توان و جذر، بعد ضرب و تقسیم از چپ به راست، و در آخر جمع و تفریق از چپ به راست.'

/** The value of a formula, one operation after the other. */
export function solveCalculation({ expression, style }: Calculation): Solved | undefined {
  const value = exactOf(expression)
  if (!value) return withRoots(expression, style)
  if (!isClose(value.valueOf(), roughValue(expression))) return undefined
  const steps = stepsOf(withFractions(expression), style)
  if (steps.length > mostSteps) return undefined
  if (steps.length === 0) {
    const text = `$${expressionTex(expression, { style })} = ${resultTex(value, style)}$`
    steps.push({ title: 'نوشتن عدد', text, hint: 'صورت را بر مخرج تقسیم کنید.' })
  }
  const has = (names: RegExp) => steps.some(({ title }) => names.test(title))
  const isMixed = has(/جمع|تفریق/) && has(/ضرب|تقسیم/)
  const hasBrackets = steps.some(({ title }) => title.includes('پرانتز'))
  return {
    kind: 'calculation',
    formula: `$${expressionTex(expression, { style })}$`,
    answer: `$${resultTex(value, style)}$`,
    values: [value.valueOf()],
    steps,
    ...(steps.length > 1 && { concept: orderOfOperations }),
    mistakes: [
      isMixed ? 'جمع یا تفریق را پیش از ضرب و تقسیم انجام دادن' : 'جابه‌جا نوشتن رقم‌ها هنگام محاسبه',
      ...(hasBrackets ? ['فراموش کردن پرانتز'] : []),
    ],
    method: 'محاسبهٔ دوباره به روش دیگر',
    check: `حاصل با محاسبهٔ دوم هم ${'$'}${decimalsOf(value) ?? numberTex(value)}$ شد.`,
  }
}

/** Roots that don't come out even stay in the result: √8 = 2√2. */
function withRoots(expression: Expression, style: NumberStyle): Solved | undefined {
  const value = surdOf(expression)
  if (!value || !isClose(surdValue(value), roughValue(expression))) return undefined
  const formula = expressionTex(expression, { style })
  const result = surdTex(value)
  const steps = rootsIn(expression).flatMap((root): Step[] => {
    const [written, plain] = [expressionTex(root, { style }), surdTex(surdOf(root)!)]
    if (written === plain) return []
    const inside = root.of.kind === 'number' && root.of.value.d === 1n ? root.of.value.n : 0n
    const [outside, rest] = takenOut(inside)
    const factors = outside > 1n && rest > 1n ? ` = \\sqrt{${outside * outside} \\times ${rest}}` : ''
    const hint = 'عدد زیر رادیکال را به صورت ضرب یک مربع کامل در عددی دیگر بنویسید.'
    return [{ title: 'ساده کردن رادیکال', text: `$${written}${factors} = ${plain}$`, hint }]
  })
  if (expression.kind !== 'root' && formula !== result) {
    const hint = 'رادیکال‌های ساده‌شده را در عبارت بگذارید و جمله‌های مشابه را با هم جمع کنید.'
    steps.push({ title: 'ساده کردن عبارت', text: `$${formula} = ${result}$`, hint })
  }
  const rough = roughText(surdValue(value))
  if (result.includes('sqrt')) {
    const text = `$${result} \\approx ${rough}$`
    steps.push({ title: 'مقدار تقریبی', text, hint: 'ببینید جواب بین کدام دو عدد صحیح است.' })
  }
  return {
    kind: 'calculation',
    formula: `$${formula}$`,
    answer: `$${surdResult(value)}$`,
    values: [surdValue(value)],
    steps,
    concept: 'از زیر رادیکال هر چه مربع کامل است بیرون می‌آید؛ فقط رادیکال‌هایی با هم جمع می‌شوند که زیرشان یک عدد است.',
    mistakes: ['جمع کردن عددهای زیر دو رادیکال با هم'],
    method: 'محاسبهٔ دوباره به روش دیگر',
    check: `حاصل با محاسبهٔ دوم هم $${rough}$ شد.`,
  }
}

/** "1/2" is a number already; "6/4" still has to be reduced. */
function withFractions(expression: Expression): Expression {
  if (expression.kind === 'negative' || expression.kind === 'root')
    return { ...expression, of: withFractions(expression.of) }
  if (expression.kind !== 'operation') return expression
  const { sign, left, right } = expression
  if (sign === '/' && left.kind === 'number' && right.kind === 'number' && right.value.gt(1)) {
    const value = left.value.div(right.value)
    if (value.d === right.value.n && left.value.d === 1n && right.value.d === 1n) return number(value)
  }
  return { ...expression, left: withFractions(left), right: withFractions(right) }
}

function stepsOf(expression: Expression, style: NumberStyle): Step[] {
  const steps: Step[] = []
  let found = ''
  for (let rest = settled(expression); rest.kind !== 'number'; ) {
    const next = nextOperation(rest)
    if (!next || steps.length > mostSteps) return steps
    const { title, tex, detail, value } = describe(next, style)
    rest = settled(replace(rest, next, number(value)))
    found = numberTex(value, style)
    const whole = rest.kind === 'number' ? '' : `\nعبارت می‌شود: $${expressionTex(rest, { style })}$`
    steps.push({
      title,
      text: `$${tex}${detail} = ${found}$${whole}`,
      hint: `${title}: $${tex}$ را حساب کنید.`,
    })
  }
  const last = steps.at(-1)
  const result = resultTex(exactOf(expression)!, style)
  // "-3²" isn't done with 3² = 9.
  if (last && result !== found) last.text += `\nپس جواب $${result}$ است.`
  return steps
}

type Next = Operation | (Expression & { kind: 'root' })

/** What is calculated first: the innermost brackets, then by the kind of operation, then from left to right. */
function nextOperation(expression: Expression): Next | undefined {
  const found: { next: Next; depth: number; rank: number }[] = []
  const visit = (part: Expression, depth: number) => {
    if (part.kind === 'negative') visit(part.of, depth)
    if (part.kind === 'root') {
      if (part.of.kind === 'number') found.push({ next: part, depth, rank: 3 })
      visit(part.of, depth + 1)
    }
    if (part.kind !== 'operation') return
    visit(part.left, part.depth)
    if (part.left.kind === 'number' && part.right.kind === 'number') {
      found.push({ next: part, depth: Math.max(part.depth, depth), rank: order[part.sign] })
    }
    visit(part.right, part.depth)
  }
  visit(expression, 0)
  return found.sort((a, b) => b.depth - a.depth || b.rank - a.rank)[0]?.next
}

function replace(expression: Expression, part: Expression, by: Expression): Expression {
  if (expression === part) return by
  if (expression.kind === 'negative' || expression.kind === 'root') {
    return { ...expression, of: replace(expression.of, part, by) }
  }
  if (expression.kind !== 'operation') return expression
  return { ...expression, left: replace(expression.left, part, by), right: replace(expression.right, part, by) }
}

/** A minus before a number belongs to the number. */
function settled(expression: Expression): Expression {
  if (expression.kind === 'negative') {
    const of = settled(expression.of)
    return of.kind === 'number' ? number(of.value.neg()) : { kind: 'negative', of }
  }
  if (expression.kind === 'root') return { kind: 'root', of: settled(expression.of) }
  if (expression.kind !== 'operation') return expression
  return { ...expression, left: settled(expression.left), right: settled(expression.right) }
}

function describe(next: Next, style: NumberStyle) {
  const tex = expressionTex(next, { style })
  if (next.kind === 'root') {
    return { title: 'جذر', tex, detail: '', value: rootOf(exactOf(next.of)!)! }
  }
  const [left, right] = [exactOf(next.left)!, exactOf(next.right)!]
  const title = names[next.sign] + (next.depth > 0 ? ' داخل پرانتز' : '')
  const value = calculate(next.sign, left, right)!
  const isReduced = next.sign === '/' && left.d === 1n && right.d === 1n
  const detail = style === 'fraction' ? commonBottom(next.sign, left, right) || turned(next.sign, left, right) : ''
  return { title: isReduced ? 'ساده کردن کسر' : title, tex, detail, value }
}

/** Dividing by a fraction is multiplying by what it is upside down. */
function turned(sign: Sign, left: Fraction, right: Fraction): string {
  if (sign !== ':' || right.d === 1n) return ''
  return ` = ${numberTex(left)} \\times ${right.lt(0) ? '(-' : ''}\\frac{${right.d}}{${right.n}}${right.lt(0) ? ')' : ''}`
}

/** Fractions get the same bottom before they are added. */
function commonBottom(sign: Sign, left: Fraction, right: Fraction): string {
  if ((sign !== '+' && sign !== '-') || left.d === right.d) return ''
  const bottom = new Fraction(left.d).lcm(new Fraction(right.d))
  const top = (value: Fraction) => value.mul(bottom).toFraction()
  return ` = \\frac{${top(left)}}{${bottom.toFraction()}} ${sign} \\frac{${top(right)}}{${bottom.toFraction()}}`
}
