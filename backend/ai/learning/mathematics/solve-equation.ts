import Fraction from 'fraction.js'
import { type Expression, exactOf, hasUnknown, isClose, roughValue } from './expression.ts'
import { coefficient, minus, type Polynomial, polynomialTex, quotientOf, scaled, times } from './polynomial.ts'
import { exactRoot, or, quadraticWay, type Root, type Way, type Work } from './quadratic-equation.ts'
import type { Equation } from './read-problem.ts'
import type { Solved, Step } from './steps.ts'
import { expressionTex, numberTex, resultTex } from './tex.ts'

/** An equation of the first or second degree. */
export function solveEquation(equation: Equation): Solved | undefined {
  const work = multiplyOut(equation)
  if (!work) return undefined
  const { unknown } = equation
  const difference = minus(work.left, work.right)
  const isBroken = hasUnknownBottom(equation.left) || hasUnknownBottom(equation.right)
  // "x/x = 1" holds for every number but one.
  if (difference.length > 3 || (difference.length < 2 && isBroken)) return undefined

  const formula = `$${expressionTex(equation.left, look(equation))} = ${expressionTex(equation.right, look(equation))}$`
  if (difference.length < 2) return withoutUnknown(work, formula, difference.length === 0)

  const isLinear = difference.length === 2
  const { roots: found, concept, mistakes } = isLinear ? linearWay(work) : quadraticWay(work, difference)
  const roots = found.filter((root) => fits(equation, root))
  if (roots.length < found.length) {
    // Without bottoms it would be this solver's own mistake.
    if (!isBroken) return undefined
    const lost = found.filter((root) => !roots.includes(root)).map(({ tex }) => `$${unknown} = ${tex}$`)
    const text = `${lost.join(' و ')} مخرج را صفر می‌کند و جواب نیست.`
    work.steps.push({ title: 'کنار گذاشتن جواب نادرست', text, hint: 'ببینید کدام مقدار مخرج را صفر می‌کند.' })
  }
  if (roots[0]) work.steps.push(insertion(equation, roots))
  return {
    kind: isLinear ? 'linear' : 'quadratic',
    formula,
    answer: roots.length > 0 ? roots.map(({ tex }) => `$${unknown} = ${tex}$`).join(or) : 'معادله جواب حقیقی ندارد.',
    values: roots.map(({ rough }) => rough),
    steps: work.steps,
    concept,
    mistakes,
    method: roots.length > 0 ? 'جای‌گذاری جواب در معادله' : 'بررسی مقدارهای ممکن',
    check:
      roots.length > 0
        ? 'جواب در معادلهٔ اصلی جای‌گذاری شد و دو طرف برابر شدند.'
        : 'هیچ عدد حقیقی در این معادله صدق نمی‌کند.',
  }
}

const look = ({ unknown, style }: Equation) => ({ unknown, style })

function multiplyOut(equation: Equation): Work | undefined {
  const [first, second] = [quotientOf(equation.left), quotientOf(equation.right)]
  if (!first || !second) return undefined
  const { unknown, style } = equation
  const steps: Step[] = []
  const say = (left: Polynomial, right: Polynomial) =>
    `${polynomialTex(left, unknown, style)} = ${polynomialTex(right, unknown, style)}`
  const before = `${expressionTex(equation.left, look(equation))} = ${expressionTex(equation.right, look(equation))}`

  let [left, right] = [first.top, second.top]
  if (first.bottom.length > 1 || second.bottom.length > 1) {
    const isShared = minus(first.bottom, second.bottom).length === 0
    if (!isShared) [left, right] = [times(first.top, second.bottom), times(second.top, first.bottom)]
    const bottom = sharedBottom([...left, ...right])
    ;[left, right] = [scaled(left, bottom), scaled(right, bottom)]
    const title = 'از بین بردن مخرج‌ها'
    steps.push({ title, text: `$${say(left, right)}$`, hint: 'دو طرف را در مخرج‌ها ضرب کنید.' })
    return { equation, left, right, steps }
  }
  if (!hasSameTerms(say(left, right), before)) {
    const hint = 'پرانتزها را باز کنید و جمله‌های مشابه هر طرف را با هم جمع کنید.'
    steps.push({ title: 'ساده کردن دو طرف', text: `$${say(left, right)}$`, hint })
  }
  const bottom = sharedBottom([...left, ...right])
  if (style === 'fraction' && bottom.gt(1)) {
    ;[left, right] = [scaled(left, bottom), scaled(right, bottom)]
    const title = `ضرب دو طرف در $${bottom.toFraction()}$`
    steps.push({ title, text: `$${say(left, right)}$`, hint: 'دو طرف را در مخرج مشترک ضرب کنید.' })
  }
  return { equation, left, right, steps }
}

const termsOf = (text: string) => [...text.replace(/[+\s]/g, '')].sort().join('')

/** Another order alone is no step. */
const hasSameTerms = (one: string, other: string) => termsOf(one) === termsOf(other)

const sharedBottom = (items: readonly Fraction[]) =>
  items.reduce((all, item) => all.lcm(new Fraction(item.d)), new Fraction(1))

function linearWay({ equation: { unknown, style }, left, right, steps }: Work): Way {
  // "12 = 5 + x" is read from its other side.
  const [one, other] = left.length < 2 ? [right, left] : [left, right]
  const factor = coefficient(one, 1).sub(coefficient(other, 1))
  const constant = coefficient(other, 0).sub(coefficient(one, 0))
  const value = constant.div(factor)
  const moved = `${polynomialTex([new Fraction(0), factor], unknown, style)} = ${numberTex(constant, style)}`
  const isCollected = left.length === 2 && right.length < 2 && coefficient(left, 0).n === 0n
  if (!isCollected) {
    steps.push({
      title: 'بردن مجهول‌ها به یک طرف و عددها به طرف دیگر',
      text: `$${moved}$`,
      hint: `جمله‌هایی را که $${unknown}$ دارند به یک طرف و عددها را به طرف دیگر ببرید.`,
    })
  }
  if (!factor.equals(1)) {
    const division = `\\frac{${numberTex(constant, style)}}{${numberTex(factor, style)}}`
    const result = resultTex(value, style)
    steps.push({
      title: `تقسیم دو طرف بر ضریب $${unknown}$`,
      text: `$${unknown} = ${result.startsWith(division) ? result : `${division} = ${result}`}$`,
      hint: `دو طرف را بر ضریب $${unknown}$ تقسیم کنید.`,
    })
  }
  return {
    roots: [exactRoot(value, style)],
    concept: 'هر کاری با یک طرف معادله می‌کنید، با طرف دیگر هم بکنید تا مجهول تنها بماند.',
    mistakes: ['عوض نکردن علامت عددی که به طرف دیگر می‌رود', 'ضرب نکردن عدد پشت پرانتز در همهٔ جمله‌های داخل آن'],
  }
}

function fits({ left, right }: Equation, { exact, rough }: Root): boolean {
  if (!exact) return isClose(roughValue(left, rough), roughValue(right, rough))
  const [one, other] = [exactOf(left, exact), exactOf(right, exact)]
  return one !== undefined && other !== undefined && one.equals(other)
}

function hasUnknownBottom(part: Expression): boolean {
  if (part.kind === 'negative' || part.kind === 'root') return hasUnknownBottom(part.of)
  if (part.kind !== 'operation') return false
  const isBottom = (part.sign === '/' || part.sign === ':') && hasUnknown(part.right)
  return isBottom || hasUnknownBottom(part.left) || hasUnknownBottom(part.right)
}

function insertion(equation: Equation, roots: readonly Root[]): Step {
  const { unknown, style, left, right } = equation
  const lines = roots.map(({ exact, tex }) => {
    if (!exact) return `با $${unknown} = ${tex}$ هر دو طرف یک عدد می‌شوند.`
    const inserted = numberTex(exact, style)
    const value = numberTex(exactOf(left, exact)!, style)
    const side = (part: Expression) => {
      const text = expressionTex(part, { style, inserted })
      return text === value ? value : `${text} = ${value}`
    }
    return `طرف چپ: $${side(left)}$، طرف راست: $${side(right)}$`
  })
  return {
    title: 'امتحان کردن جواب',
    text: lines.join('\n'),
    hint: 'جوابتان را در معادلهٔ اصلی بگذارید و دو طرف را مقایسه کنید.',
  }
}

function withoutUnknown({ steps, equation }: Work, formula: string, isAlways: boolean): Solved {
  const { unknown } = equation
  const text = isAlways
    ? `همهٔ جمله‌های $${unknown}$ از بین می‌روند و دو طرف همیشه برابرند.`
    : `همهٔ جمله‌های $${unknown}$ از بین می‌روند و دو عدد نابرابر می‌ماند.`
  return {
    kind: 'linear',
    formula,
    answer: isAlways ? `هر عددی جواب است.` : 'معادله جواب ندارد.',
    values: [],
    steps: [...steps, { title: 'مقایسهٔ دو طرف', text, hint: 'ببینید پس از ساده کردن چه می‌ماند.' }],
    concept: 'معادله‌ای که مجهولش از بین می‌رود، یا همیشه درست است یا هیچ‌وقت.',
    mistakes: [`گفتن اینکه $${unknown} = 0$ جواب است`],
    method: 'مقایسهٔ دو طرف پس از ساده کردن',
    check: text,
  }
}
