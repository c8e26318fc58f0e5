import { persianDigits } from '#backend/core/digits.ts'
import { worded } from '../word-problems/word-problem.ts'
import type { Topic } from './topic.ts'

/** What angles of a schoolbook's table give, with what a formula and what a reader sees. */
const table: Record<string, Record<number, [formula: string, tex: string]>> = {
  sin: {
    0: ['0', '0'],
    30: ['(1/2)', '\\frac{1}{2}'],
    45: ['(√2/2)', '\\frac{\\sqrt{2}}{2}'],
    60: ['(√3/2)', '\\frac{\\sqrt{3}}{2}'],
    90: ['1', '1'],
    180: ['0', '0'],
  },
  cos: {
    0: ['1', '1'],
    30: ['(√3/2)', '\\frac{\\sqrt{3}}{2}'],
    45: ['(√2/2)', '\\frac{\\sqrt{2}}{2}'],
    60: ['(1/2)', '\\frac{1}{2}'],
    90: ['0', '0'],
    180: ['(-1)', '-1'],
  },
  tan: {
    0: ['0', '0'],
    30: ['(√3/3)', '\\frac{\\sqrt{3}}{3}'],
    45: ['1', '1'],
    60: ['√3', '\\sqrt{3}'],
    180: ['0', '0'],
  },
  cot: { 30: ['√3', '\\sqrt{3}'], 45: ['1', '1'], 60: ['(√3/3)', '\\frac{\\sqrt{3}}{3}'], 90: ['0', '0'] },
}
const names: Record<string, string> = {
  سینوس: 'sin',
  کسینوس: 'cos',
  تانژانت: 'tan',
  کتانژانت: 'cot',
  tg: 'tan',
  cotg: 'cot',
}
const angle =
  /(?<![a-z\p{L}])(sin|cos|tan|cot|tg|cotg|سینوس|کسینوس|تانژانت|کتانژانت)(\^\(?2\)?)? ?(?:زاویه ?(?:ی )?)?(?:\((\d+) ?(?:°|درجه)?\)|(\d+) ?(?:°|درجه)?)(?![\d.a-z])/gu

const angleValue = (name: string, degrees: string) => table[names[name] ?? name]?.[Number(degrees)]

/** "sin 30 + cos 60" with the values in their places; other angles stay as they are. */
export function withAngles(signs: string, notes: string[]): string {
  return signs.replace(angle, (written, name: string, power: string | undefined, bracketed: string, bare: string) => {
    const degrees = bracketed ?? bare
    const value = angleValue(name, degrees)
    if (!value) return written
    notes.push(`$\\${names[name] ?? name} ${degrees}^{\\circ} = ${value[1]}$`)
    return power ? `(${value[0]})^2` : value[0]
  })
}

/** Logarithms that come out even. */
export const functions: readonly Topic[] = [
  {
    wordings: [
      worded('لگاریتم [عدد] {a} [در|با|بر] [(پایه|مبنای|مبنا) [ی] {base}]'),
      String.raw`log(?:_?\(?(?<base>\d+)\)?(?= ?\(|  ?\d))? ?\(?(?<a>\d+)\)?`,
    ],
    solve({ a, base = '10' }) {
      const [number, ground] = [Number(a), Number(base)]
      const power = Math.round(Math.log(number) / Math.log(ground))
      if (!(ground > 1) || !(number > 0) || ground ** power !== number) return undefined
      return {
        label: 'لگاریتم',
        question: `لگاریتم ${persianDigits(number)} در پایهٔ ${persianDigits(ground)}`,
        answer: `$${power}$`,
        values: [power],
        steps: [
          {
            title: 'نوشتن به شکل توان',
            text: `$${ground}^{${power}} = ${number}$`,
            hint: `ببینید ${persianDigits(ground)} به چه توانی ${persianDigits(number)} می‌شود.`,
          },
        ],
        concept: 'لگاریتم می‌پرسد پایه به چه توانی برسد تا عدد به دست آید.',
        method: 'حساب کردن توان',
        check: `${persianDigits(ground)} به توان ${persianDigits(power)} همان ${persianDigits(number)} است.`,
      }
    },
  },
]
