import Fraction from 'fraction.js'
import { rootOf } from '../expression.ts'
import { numberTex } from '../tex.ts'
import { angleFunctions, anyAngleFunction } from './functions.ts'
import { shortAnswer, type Topic } from './topic.ts'

const letter = String.raw`\(?(?:[a-zαβθ]|زاویه|آلفا|تتا)?\)?`
const value = String.raw`(?<value>-? ?\d+(?:[./]\d+)?)`
const where = String.raw`(?:[،, ]*(?:و|که)? ?(?:زاویه ?)?${letter} ?(?:(?:در|توی|تو) )?(?:(?:ربع|1\/4|ناحیه)(?: ی)? (?<quarter>اول|دوم|سوم|چهارم|[1-4])|(?<acute>(?:زاویه ?(?:ی|ای)? ?)?(?:حاده|تند)))(?: ?(?:باشد|باشه|است|ه|قرار دارد))?)?`
const quarters = ['اول', 'دوم', 'سوم', 'چهارم']

/** The root of a square, as a fraction where it comes out even. */
function rootTex(square: Fraction): string {
  const root = rootOf(square)
  if (root) return numberTex(root)
  const top = square.n === 1n ? '1' : `\\sqrt{${square.n}}`
  const bottom = rootOf(new Fraction(square.d))
  return square.d === 1n ? top : `\\frac{${top}}{${bottom ? numberTex(bottom) : `\\sqrt{${square.d}}`}}`
}

/** Angles between 0 and 360 with these values. */
const angles: Record<string, Record<string, number[]>> = {
  sin: { '0': [0, 180], '1/2': [30, 150], '-1/2': [210, 330], '1': [90], '-1': [270] },
  cos: { '0': [90, 270], '1/2': [60, 300], '-1/2': [120, 240], '1': [0], '-1': [180] },
  tan: { '0': [0], '1': [45], '-1': [135] },
}

export const trigonometry: readonly Topic[] = [
  {
    wordings: [
      `(?:(?:اگر|اگه) )?(?<known>${anyAngleFunction}) ?${letter} ?(?:=|برابر(?: با)?|مساوی) ?${value}(?: ?(?:باشد|باشه|است))?${where}[،,؛; ]*(?:(?:آنگاه|مقدار|و) )*(?<asked>${anyAngleFunction}) ?${letter}`,
    ],
    solve({ known = '', value: written = '', quarter, acute, asked = '' }) {
      const [one, other] = [angleFunctions[known] ?? known, angleFunctions[asked] ?? asked]
      const given = new Fraction(written.replace(' ', ''))
      const square = given.mul(given)
      const rest = new Fraction(1).sub(square)
      const inverse = new Fraction(1).div(square.add(1))
      const sine = { sin: square, cos: rest, tan: square.mul(inverse), cot: inverse }[one]!
      const cosine = new Fraction(1).sub(sine)
      if (given.n === 0n || sine.lte(0) || cosine.lte(0) || one === other) return undefined
      const result = { sin: sine, cos: cosine, tan: sine.div(cosine), cot: cosine.div(sine) }[other]!
      const place = quarter ? quarters.indexOf(quarter) + 1 || Number(quarter) : acute ? 1 : undefined
      const signIn = (name: string, at: number) =>
        at === 1 || { sin: 2, cos: 4, tan: 3, cot: 3 }[name] === at ? 1 : -1
      if (place && signIn(one, place) !== Number(given.s)) return undefined
      const isTurned = { tan: 'cot', cot: 'tan' }[one] === other
      const sign = isTurned ? Number(given.s) : place && signIn(other, place)
      const size = rootTex(result)
      const answer = `\\${other} x = ${sign === undefined ? '\\pm' : sign < 0 ? '-' : ''}${size}`
      return shortAnswer(
        'نسبت‌های مثلثاتی',
        `اگر $\\${one} x = ${numberTex(given)}$ باشد، $\\${other} x$ چند است؟`,
        `$${answer}$`,
        sign === undefined ? [] : sign * Math.sqrt(result.valueOf()),
        [
          'رابطهٔ نسبت‌ها',
          `$\\sin^{2} x = ${numberTex(sine)}$ و $\\cos^{2} x = ${numberTex(cosine)}$\n$${answer}$${sign === undefined ? '؛ علامتش را ربعی که زاویه در آن است معلوم می‌کند.' : ''}`,
          'از $\\sin^{2} x + \\cos^{2} x = 1$ و $\\tan x = \\frac{\\sin x}{\\cos x}$ استفاده کنید.',
        ],
        'مجموع مربع سینوس و کسینوس ۱ شد.',
      )
    },
  },
  {
    wordings: [String.raw`(?:معادله(?: ی)? ?(?:مثلثاتی)? ?)?(?<name>sin|cos|tan) ?\(?x\)? ?= ?${value}`],
    solve({ name = '', value: written = '' }) {
      const given = new Fraction(written.replace(' ', ''))
      const found = angles[name]?.[given.toFraction()]
      if (!found) return undefined
      const turn = name === 'tan' ? 180 : 360
      const answer = found.map((angle) => `$x = ${angle}^{\\circ} + ${turn}^{\\circ}k$`).join(' یا ')
      return shortAnswer(
        'معادلهٔ مثلثاتی',
        `$\\${name} x = ${numberTex(given)}$`,
        answer,
        [],
        [
          'زاویه‌هایی با این مقدار',
          `${found.map((angle) => `$\\${name} ${angle}^{\\circ} = ${numberTex(given)}$`).join(' و ')}؛ هر $${turn}^{\\circ}$ دوباره همین می‌شود ($k$ عدد صحیح است).`,
          'در دایرهٔ مثلثاتی ببینید کدام زاویه‌ها این مقدار را دارند.',
        ],
        'هر زاویه در معادله گذاشته شد.',
      )
    },
  },
  {
    wordings: [
      String.raw`(?:(?:وارون|معکوس)(?: ?(?:تابع|ی))*)[: ]*(?:(?:f ?\(x\)|y) ?= ?)(?<factor>-? ?\d*) ?x(?: ?(?<sign>[-+]) ?(?<rest>\d+))?`,
    ],
    solve({ factor = '', sign = '+', rest = '0' }) {
      const written = factor.replace(' ', '')
      const slope = new Fraction(/\d/.test(written) ? written : `${written}1`)
      const start = new Fraction(`${sign}${rest}`)
      if (slope.n === 0n) return undefined
      const moved = start.n === 0n ? 'x' : `x ${start.lt(0) ? '+' : '-'} ${numberTex(start.abs())}`
      const answer = `f^{-1}(x) = ${slope.equals(1) ? moved : `\\frac{${moved}}{${numberTex(slope)}}`}`
      const line = `${slope.equals(1) ? '' : slope.equals(-1) ? '-' : numberTex(slope)}x${start.n === 0n ? '' : ` ${start.lt(0) ? '-' : '+'} ${numberTex(start.abs())}`}`
      return shortAnswer(
        'وارون تابع',
        `وارون تابع $f(x) = ${line}$`,
        `$${answer}$`,
        [],
        [
          'تنها کردن x',
          `$y = ${line} \\Rightarrow x = ${answer.split(' = ')[1]!.replace('x', 'y')}$\n$${answer}$`,
          '$x$ را تنها کنید و بعد جای $x$ و $y$ را عوض کنید.',
        ],
        'تابع و وارونش پشت سر هم همان $x$ را می‌دهند.',
      )
    },
  },
]
