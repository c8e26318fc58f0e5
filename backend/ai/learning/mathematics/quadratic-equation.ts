import Fraction from 'fraction.js'
import { type Expression, exactOf, rootOf, wholeRoot } from './expression.ts'
import { coefficient, type Polynomial, polynomialTex, quotientOf, wholeCoefficients } from './polynomial.ts'
import type { Equation } from './read-problem.ts'
import type { Step } from './steps.ts'
import { takenOut } from './surds.ts'
import { type NumberStyle, numberTex, resultTex, roughText } from './tex.ts'

/** A solution of an equation; without an exact value it is a root such as 1 + √2. */
export interface Root {
  tex: string
  rough: number
  exact?: Fraction
}

export interface Work {
  equation: Equation
  /** Both sides, multiplied out and without bottoms. */
  left: Polynomial
  right: Polynomial
  steps: Step[]
}

/** How an equation was solved, and what is to be learnt from that. */
export interface Way {
  roots: Root[]
  concept: string
  mistakes: string[]
}

export const or = ' یا '

export const exactRoot = (value: Fraction, style: NumberStyle): Root => ({
  tex: resultTex(value, style),
  rough: value.valueOf(),
  exact: value,
})

const zero = new Fraction(0)

const ways = {
  factors: {
    concept: 'ضرب دو عدد فقط وقتی صفر است که یکی از آن‌ها صفر باشد.',
    mistakes: ['جا انداختن یکی از دو جواب', 'تقسیم دو طرف بر مجهول، که جواب صفر را از بین می‌برد'],
  },
  square: {
    concept: 'هر عدد مثبت دو ریشهٔ دوم دارد: یکی مثبت و یکی منفی.',
    mistakes: ['جا انداختن جواب منفی'],
  },
  noSquare: { concept: 'مربع یک عدد حقیقی هیچ‌وقت منفی نیست.', mistakes: ['جذر گرفتن از عدد منفی'] },
  delta: {
    concept: 'در معادلهٔ درجهٔ دو $ax^2 + bx + c = 0$ علامت $\\Delta = b^2 - 4ac$ می‌گوید چند جواب هست.',
    mistakes: ['جا انداختن یکی از دو جواب', 'اشتباه در علامت $b$ یا $c$ هنگام حساب کردن $\\Delta$'],
  },
}

/** By its factors, by a root or by Δ: the shortest way that a student would take. */
export function quadraticWay(work: Work, difference: Polynomial): Way {
  const { equation, left, right, steps } = work
  const { unknown, style } = equation
  const factors = factorsIn(equation)
  if (factors) {
    // What is a product already isn't multiplied out.
    steps.length = 0
    return { roots: rootsOfEach(factors, zeroFactors, work), ...ways.factors }
  }
  const square = squareIn(equation)
  if (square) {
    steps.length = 0
    return { roots: rootsOfEach(square, takingRoots, work), ...ways.square }
  }
  const whole = wholeCoefficients(difference)
  const [c, b, a] = [coefficient(whole, 0), coefficient(whole, 1), coefficient(whole, 2)]
  const delta = b.mul(b).sub(a.mul(c).mul(4))
  if (b.n === 0n) {
    const roots = squareRoots({ a, c, delta }, work)
    return { roots, ...(roots.length > 0 ? ways.square : ways.noSquare) }
  }
  const standard = `${polynomialTex(whole, unknown)} = 0`
  if (standard !== `${polynomialTex(left, unknown, style)} = ${polynomialTex(right, unknown, style)}`) {
    const hint = 'همهٔ جمله‌ها را به یک طرف ببرید تا طرف دیگر صفر شود.'
    steps.push({ title: 'بردن همه‌چیز به یک طرف', text: `$${standard}$`, hint })
  }
  if (c.n === 0n) {
    const product = `${unknown}(${polynomialTex([b, a], unknown)})`
    const hint = `$${unknown}$ در هر دو جمله هست؛ از آن فاکتور بگیرید.`
    steps.push({ title: `فاکتور گرفتن از $${unknown}$`, text: `$${product} = 0$`, hint })
    const factors: Linear[] = [
      [[zero, new Fraction(1)], zero],
      [[b, a], zero],
    ]
    return { roots: rootsOfEach(factors, zeroFactors, work), ...ways.factors }
  }
  const inserted = (value: Fraction) => (value.lt(0) ? `(${value.toFraction()})` : value.toFraction())
  steps.push({
    title: 'محاسبهٔ دلتا',
    text: `$a = ${a.toFraction()}$، $b = ${b.toFraction()}$، $c = ${c.toFraction()}$\n$\\Delta = b^2 - 4ac = ${inserted(b)}^2 - 4 \\times ${inserted(a)} \\times ${inserted(c)} = ${delta.toFraction()}$`,
    hint: '$a$، $b$ و $c$ را پیدا کنید و $\\Delta = b^2 - 4ac$ را حساب کنید.',
  })
  if (delta.lt(0)) {
    steps.push({
      title: 'علامت دلتا',
      text: '$\\Delta < 0$ است، پس معادله جواب حقیقی ندارد.',
      hint: 'به علامت دلتا نگاه کنید.',
    })
    return { roots: [], ...ways.delta }
  }
  const roots = rootsFrom(a, b, delta, style)
  const formula = `${unknown} = \\frac{-b \\pm \\sqrt{\\Delta}}{2a}`
  const text = roots.map(({ tex }) => `$${unknown} = ${tex}$`).join(or)
  steps.push({
    title: 'پیدا کردن جواب‌ها',
    text: `$${formula} = \\frac{${b.neg().toFraction()} \\pm \\sqrt{${delta.toFraction()}}}{${a.mul(2).toFraction()}}$\n${text}`,
    hint: `جواب‌ها را با $${formula}$ حساب کنید.`,
  })
  return { roots, ...ways.delta }
}

/** Of "(x + 2)(x - 3) = 0", where each holds the unknown once. */
function factorsIn({ left, right }: Equation): Linear[] | undefined {
  const isZero = (side: Expression) => side.kind === 'number' && side.value.n === 0n
  const product = isZero(right) ? left : isZero(left) ? right : undefined
  const found = product && factorsOf(product).map(quotientOf)
  const factors = found?.flatMap((factor) => (factor && factor.bottom.length === 1 ? [factor.top] : []))
  const withUnknown = factors?.filter((factor) => factor.length > 1)
  const isWhole = factors?.length === found?.length && withUnknown?.every((factor) => factor.length === 2)
  return isWhole && withUnknown?.length === 2 ? withUnknown.map((factor) => [factor, zero]) : undefined
}

/** "x + 1 = 3" and "x + 1 = -3" for "(x + 1)² = 9". */
function squareIn({ left, right }: Equation): Linear[] | undefined {
  const [part, value] = left.kind === 'operation' ? [left, exactOf(right)] : [right, exactOf(left)]
  const root = value && rootOf(value)
  const isSquare = part.kind === 'operation' && part.sign === '^' && exactOf(part.right)?.equals(2)
  const base = isSquare && part.left.kind === 'operation' ? quotientOf(part.left) : undefined
  if (!root || base?.top.length !== 2 || base.bottom.length > 1) return undefined
  return [
    [base.top, root],
    [base.top, root.neg()],
  ]
}

function factorsOf(part: Expression): Expression[] {
  if (part.kind !== 'operation') return [part]
  if (part.sign === '*') return [...factorsOf(part.left), ...factorsOf(part.right)]
  const isSquare = part.sign === '^' && part.left.kind === 'operation' && exactOf(part.right)?.equals(2)
  return isSquare ? [part.left, part.left] : [part]
}

const zeroFactors = {
  title: 'برابر صفر گذاشتن هر عامل',
  hint: 'ضرب دو عدد فقط وقتی صفر است که یکی از آن‌ها صفر باشد.',
}
const takingRoots = { title: 'جذر گرفتن', hint: 'از دو طرف جذر بگیرید؛ هم مثبت و هم منفی.' }

type Linear = [side: Polynomial, value: Fraction]

/** The roots of two equations of the first degree, of which one has to hold. */
function rootsOfEach(
  equations: readonly Linear[],
  reason: Pick<Step, 'title' | 'hint'>,
  { equation: { unknown, style }, steps }: Work,
): Root[] {
  const texts = equations.map(
    ([side, value]) => `$${polynomialTex(side, unknown, style)} = ${numberTex(value, style)}$`,
  )
  const values = equations
    .map(([side, value]) => value.sub(coefficient(side, 0)).div(coefficient(side, 1)))
    .sort((one, other) => one.compare(other))
  const roots = (values[0]!.equals(values[1]!) ? values.slice(1) : values).map((value) => exactRoot(value, style))
  steps.push(
    { ...reason, text: [...new Set(texts)].join(or) },
    {
      title: 'پیدا کردن جواب‌ها',
      text: roots.map(({ tex }) => `$${unknown} = ${tex}$`).join(or),
      hint: 'هر کدام از این معادله‌های درجهٔ یک را حل کنید.',
    },
  )
  return roots
}

/** Without a term of the first degree nobody needs Δ. */
function squareRoots(
  { a, c, delta }: Record<'a' | 'c' | 'delta', Fraction>,
  { equation: { unknown, style }, left, right, steps }: Work,
): Root[] {
  const square = c.neg().div(a)
  if (polynomialTex(left, unknown) !== `${unknown}^{2}` || right.length > 1) {
    const hint = `$${unknown}^2$ را تنها کنید.`
    steps.push({ title: `تنها کردن $${unknown}^2$`, text: `$${unknown}^2 = ${numberTex(square, style)}$`, hint })
  }
  if (square.lt(0)) {
    const text = 'مربع هیچ عدد حقیقی منفی نیست، پس معادله جواب حقیقی ندارد.'
    steps.push({ title: 'علامت طرف راست', text, hint: 'ببینید مربع یک عدد می‌تواند این باشد یا نه.' })
    return []
  }
  const roots = rootsFrom(a, zero, delta, style)
  const text = roots.map(({ tex }) => `$${unknown} = ${tex}$`).join(or)
  steps.push({ ...takingRoots, text })
  return roots
}

function rootsFrom(a: Fraction, b: Fraction, delta: Fraction, style: NumberStyle): Root[] {
  const bottom = a.mul(2)
  const root = wholeRoot(delta.n)
  if (root !== undefined) {
    const values = [b.neg().sub(new Fraction(root)).div(bottom), b.neg().add(new Fraction(root)).div(bottom)]
    return (root === 0n ? values.slice(1) : values).map((value) => exactRoot(value, style))
  }
  const [outside, inside] = takenOut(delta.n)
  const shared = new Fraction(outside).gcd(bottom).gcd(b.n === 0n ? bottom : b.abs())
  const [first, factor, below] = [b.neg(), new Fraction(outside), bottom].map((value) => value.div(shared)) as [
    Fraction,
    Fraction,
    Fraction,
  ]
  const radical = `${factor.equals(1) ? '' : factor.toFraction()}\\sqrt{${inside}}`
  return ['-', '+'].map((sign) => {
    const lead = first.n === 0n ? (sign === '-' ? '-' : '') : `${first.toFraction()} ${sign} `
    const tex = below.equals(1) ? lead + radical : `\\frac{${lead}${radical}}{${below.toFraction()}}`
    const rough = (-b.valueOf() + (sign === '+' ? 1 : -1) * Math.sqrt(delta.valueOf())) / bottom.valueOf()
    return { tex: `${tex} \\approx ${roughText(rough)}`, rough }
  })
}
