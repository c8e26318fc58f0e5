import Fraction from 'fraction.js'
import { polynomialTex } from '../polynomial.ts'
import { numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import type { Topic } from './topic.ts'

const value = String.raw`-? ?\d+(?:\.\d+)?`
export const point = (x: string, y: string) => String.raw`\( ?(?<${x}>${value}) ?[,،;] ?(?<${y}>${value}) ?\)`
export const points = `${worded('[2] [نقطه|نقاط|نقطه‌های] [ی]')}[a-z]? ?${point('a', 'b')}(?: و |[،,] ?| تا )(?:نقطه ?(?:ی )?)?[a-z]? ?${point('c', 'd')}`

export const pointsIn = (found: Record<string, string | undefined>) =>
  ['a', 'b', 'c', 'd'].map((name) => new Fraction(found[name]!.replace(' ', ''))) as [
    Fraction,
    Fraction,
    Fraction,
    Fraction,
  ]

/** Lines and points of the plane. */
export const pointsAndLines: readonly Topic[] = [
  {
    wordings: [
      `${worded('معادله [ی] خطی? [را|رو] [بنویسید|پیدا کنید|به دست آورید] [که] [از]')} ?${points}(?:${worded(' (می‌گذرد|می‌گذره|بگذرد|عبور می‌کند|عبور کند|گذرنده)')})?`,
      `${worded('معادله [ی] خط گذرنده از')} ${points}`,
    ],
    solve(found) {
      const [a, b, c, d] = pointsIn(found)
      if (a.equals(c)) return undefined
      const slope = d.sub(b).div(c.sub(a))
      const start = b.sub(slope.mul(a))
      if (!slope.mul(c).add(start).equals(d)) return undefined
      const line = polynomialTex([start, slope], 'x')
      const bracketed = (one: Fraction) => (one.lt(0) ? `(${numberTex(one)})` : numberTex(one))
      return {
        label: 'معادلهٔ خط',
        question: `معادلهٔ خطی که از $(${numberTex(a)}, ${numberTex(b)})$ و $(${numberTex(c)}, ${numberTex(d)})$ می‌گذرد`,
        answer: `$y = ${line}$`,
        values: [],
        steps: [
          {
            title: 'شیب خط',
            text: `$m = \\frac{${numberTex(d)} - ${bracketed(b)}}{${numberTex(c)} - ${bracketed(a)}} = ${numberTex(slope)}$`,
            hint: 'تفاوت عرض‌ها را بر تفاوت طول‌ها تقسیم کنید.',
          },
          {
            title: 'عرض از مبدأ',
            text: `$${numberTex(b)} - ${bracketed(slope)} \\times ${bracketed(a)} = ${numberTex(start)}$`,
            hint: 'یکی از نقطه‌ها را در $y = mx + h$ بگذارید.',
          },
        ],
        concept: 'معادلهٔ خط $y = mx + h$ است؛ $m$ شیب و $h$ عرض از مبدأ است.',
        mistakes: ['جابه‌جا نوشتن صورت و مخرج شیب'],
        method: 'جای‌گذاری نقطهٔ دوم',
        check: 'هر دو نقطه روی این خط هستند.',
      }
    },
  },
  {
    wordings: [`${worded('شیب [خط] [خطی که از] [گذرنده از] [بین]')} ?${points}`],
    solve(found) {
      const [a, b, c, d] = pointsIn(found)
      if (a.equals(c)) return undefined
      const slope = d.sub(b).div(c.sub(a))
      return {
        label: 'شیب خط',
        question: `شیب خطی که از $(${numberTex(a)}, ${numberTex(b)})$ و $(${numberTex(c)}, ${numberTex(d)})$ می‌گذرد`,
        answer: `$${numberTex(slope)}$`,
        values: [slope.valueOf()],
        steps: [
          {
            title: 'تفاوت عرض‌ها بر تفاوت طول‌ها',
            text: `$\\frac{${numberTex(d.sub(b))}}{${numberTex(c.sub(a))}} = ${numberTex(slope)}$`,
            hint: 'تفاوت عرض‌ها را بر تفاوت طول‌ها تقسیم کنید.',
          },
        ],
        method: 'رفتن از نقطهٔ اول به دوم',
        check: 'با این شیب از نقطهٔ اول به نقطهٔ دوم می‌رسیم.',
      }
    },
  },
]
