import type Fraction from 'fraction.js'
import { exactOf } from './expression.ts'
import { plainSigns } from './plain-signs.ts'
import { readExpression } from './read-expression.ts'
import type { Solved, Step } from './steps.ts'
import { numberTex, resultTex } from './tex.ts'

/** "2x + y = 7" as a·x + b·y = c. */
interface Line {
  text: string
  a: Fraction
  b: Fraction
  c: Fraction
}

const words =
  /(?<!\p{L})(?:جواب|دستگاه|معادله(?:‌?(?:ی|های))?|معادلات|زیر|لطفا|را|رو|حل کن(?:ید)?)(?!\p{L})|[:.?]+(?=\s|$)/gu

/** Two equations of the first degree, such as "2x + y = 7 و x - y = 2"; nothing where they have no single solution. */
export function solveSystem(text: string): Solved | undefined {
  const parts = plainSigns(text, [])
    .replace(words, ' ')
    .split(/[;،,]|\sو\s/)
    .map((part) => part.trim())
    .filter(Boolean)
  const letters = [...new Set(parts.join('').match(/[a-z]/g))].sort()
  const [one, other] = parts.map((part) => lineOf(part, letters))
  const [x, y] = letters
  if (parts.length !== 2 || letters.length !== 2 || !x || !y || !one || !other) return undefined
  const divisor = one.a.mul(other.b).sub(other.a.mul(one.b))
  if (divisor.n === 0n) return undefined
  const values = [
    one.c.mul(other.b).sub(other.c.mul(one.b)).div(divisor),
    one.a.mul(other.c).sub(other.a.mul(one.c)).div(divisor),
  ] as const
  const [first, second] = values.map((value, index) => `$${letters[index]} = ${resultTex(value)}$`)
  return {
    kind: 'system',
    formula: `$${one.text}$ و $${other.text}$`,
    answer: `${first} و ${second}`,
    values: values.map((value) => value.valueOf()),
    steps: [
      ...withoutFirst(one, other, letters),
      {
        title: `پیدا کردن $${y}$`,
        text: `${second}`,
        hint: `معادله‌ای را که فقط $${y}$ دارد حل کنید.`,
      },
      {
        title: `پیدا کردن $${x}$`,
        text: `$${y}$ را در یکی از معادله‌ها می‌گذاریم: ${first}`,
        hint: `مقدار $${y}$ را در یکی از معادله‌ها بگذارید.`,
      },
    ],
    concept: 'جواب دستگاه در هر دو معادله صدق می‌کند.',
    mistakes: ['ضرب نکردن همهٔ جمله‌های یک معادله'],
    method: 'جای‌گذاری جواب در هر دو معادله',
    check: 'جواب در هر دو معادله جای‌گذاری شد و هر دو برقرار بودند.',
  }
}

/** Nothing where a letter has a power or stands below a line. */
function lineOf(signs: string, letters: readonly string[]): Line | undefined {
  const sides = signs.split('=')
  const at = (...values: number[]) => {
    const inserted = sides.map((side) => side.replace(/[a-z]/g, (letter) => `(${values[letters.indexOf(letter)]})`))
    const [left, right] = inserted.map((side) => readExpression(side)).map((side) => side && exactOf(side))
    return sides.length === 2 && left && right ? left.sub(right) : undefined
  }
  const [origin, alongX, alongY, far] = [at(0, 0), at(1, 0), at(0, 1), at(3, -2)]
  if (!origin || !alongX || !alongY || !far) return undefined
  const [a, b] = [alongX.sub(origin), alongY.sub(origin)]
  const isStraight = far.equals(origin.add(a.mul(3)).sub(b.mul(2)))
  return isStraight ? { text: signs.replaceAll('*', ' \\times '), a, b, c: origin.neg() } : undefined
}

/** Both are multiplied until the first letter has the same factor in each. */
function withoutFirst(one: Line, other: Line, [x, y]: readonly string[]): Step[] {
  if (one.a.n === 0n || other.a.n === 0n) return []
  const b = one.b.mul(other.a).sub(other.b.mul(one.a))
  const c = one.c.mul(other.a).sub(other.c.mul(one.a))
  const rest = `${b.equals(1) ? '' : b.equals(-1) ? '-' : numberTex(b)}${y} = ${numberTex(c)}`
  const text = `معادلهٔ اول را در $${numberTex(other.a)}$ و دومی را در $${numberTex(one.a)}$ ضرب و از هم کم می‌کنیم: $${rest}$`
  const hint = `دو معادله را در عددهایی ضرب کنید که ضریب $${x}$ در هر دو یکی شود، بعد از هم کمشان کنید.`
  return [{ title: `حذف $${x}$`, text, hint }]
}
