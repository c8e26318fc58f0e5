import Fraction from 'fraction.js'
import { persianDigits } from '#backend/core/digits.ts'
import { numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

/** What angles of a schoolbook's table give, with what a formula and what a reader sees. */
const table: Record<string, Record<number, [formula: string, tex: string]>> = {
  sin: {
    0: ['0', '0'],
    30: ['(1/2)', '\\frac{1}{2}'],
    45: ['(√2/2)', '\\frac{\\sqrt{2}}{2}'],
    60: ['(√3/2)', '\\frac{\\sqrt{3}}{2}'],
    90: ['1', '1'],
    120: ['(√3/2)', '\\frac{\\sqrt{3}}{2}'],
    135: ['(√2/2)', '\\frac{\\sqrt{2}}{2}'],
    150: ['(1/2)', '\\frac{1}{2}'],
    180: ['0', '0'],
    270: ['(-1)', '-1'],
    360: ['0', '0'],
  },
  cos: {
    0: ['1', '1'],
    30: ['(√3/2)', '\\frac{\\sqrt{3}}{2}'],
    45: ['(√2/2)', '\\frac{\\sqrt{2}}{2}'],
    60: ['(1/2)', '\\frac{1}{2}'],
    90: ['0', '0'],
    120: ['(-1/2)', '-\\frac{1}{2}'],
    135: ['(-√2/2)', '-\\frac{\\sqrt{2}}{2}'],
    150: ['(-√3/2)', '-\\frac{\\sqrt{3}}{2}'],
    180: ['(-1)', '-1'],
    270: ['0', '0'],
    360: ['1', '1'],
  },
  tan: {
    0: ['0', '0'],
    30: ['(√3/3)', '\\frac{\\sqrt{3}}{3}'],
    45: ['1', '1'],
    60: ['√3', '\\sqrt{3}'],
    120: ['(-√3)', '-\\sqrt{3}'],
    135: ['(-1)', '-1'],
    150: ['(-√3/3)', '-\\frac{\\sqrt{3}}{3}'],
    180: ['0', '0'],
  },
  cot: { 30: ['√3', '\\sqrt{3}'], 45: ['1', '1'], 60: ['(√3/3)', '\\frac{\\sqrt{3}}{3}'], 90: ['0', '0'] },
}
/** What else they are called. */
export const angleFunctions: Record<string, string> = {
  سینوس: 'sin',
  کسینوس: 'cos',
  تانژانت: 'tan',
  کتانژانت: 'cot',
  tg: 'tan',
  cotg: 'cot',
}
export const anyAngleFunction = ['sin', 'cos', 'tan', 'cot', ...Object.keys(angleFunctions)].join('|')
const angle = new RegExp(
  String.raw`(?<![a-z\p{L}])(${anyAngleFunction})(\^\(?2\)?)? ?(?:زاویه ?(?:ی )?)?(?:\((\d+) ?(?:°|درجه)?\)|(\d+) ?(?:°|درجه)?)(?![\d.a-z])`,
  'gu',
)

const angleValue = (name: string, degrees: string) => table[angleFunctions[name] ?? name]?.[Number(degrees)]

/** "sin 30 + cos 60" with the values in their places; other angles stay as they are. */
export function withAngles(signs: string, notes: string[]): string {
  return signs.replace(angle, (written, name: string, power: string | undefined, bracketed: string, bare: string) => {
    const degrees = bracketed ?? bare
    const value = angleValue(name, degrees)
    if (!value) return written
    notes.push(`$\\${angleFunctions[name] ?? name} ${degrees}^{\\circ} = ${value[1]}$`)
    return power ? `(${value[0]})^2` : value[0]
  })
}

/** Logarithms that come out even. */
export const functions: readonly Topic[] = [
  {
    wordings: [
      worded('لگاریتم [عدد] {a} [در|با|بر] [(پایه|مبنای|مبنا) [ی] {base}]'),
      String.raw`log(?:_?\(?(?<base>\d+)\)?(?= ?\(|  ?\d))? ?\(?(?<a>\d+(?:\.\d+)?)\)?`,
    ],
    solve({ a, base = '10' }) {
      const [number, ground] = [Number(a), Number(base)]
      const power = Math.round(Math.log(number) / Math.log(ground))
      if (!(ground > 1) || !(number > 0) || Math.abs(ground ** power - number) > 1e-9 * number) return undefined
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
  {
    wordings: [String.raw`log ?\(?(?<a>\d+)\)? ?(?<sign>[-+]) ?log ?\(?(?<b>\d+)\)?`],
    solve({ a, b, sign }) {
      const value = sign === '+' ? Number(a) * Number(b) : Number(a) / Number(b)
      const power = Math.round(Math.log10(value))
      if (!Number.isInteger(value) || 10 ** power !== value) return undefined
      const joined = sign === '+' ? `${a} \\times ${b}` : `${a} \\div ${b}`
      return shortAnswer(
        'لگاریتم',
        `$\\log ${a} ${sign} \\log ${b}$`,
        `$${power}$`,
        power,
        [
          'یکی کردن لگاریتم‌ها',
          `$\\log(${joined}) = \\log ${value} = ${power}$`,
          'جمع دو لگاریتم، لگاریتم حاصل‌ضرب است و تفاضلشان لگاریتم حاصل تقسیم.',
        ],
        `$10^{${power}} = ${value}$`,
      )
    },
  },
  {
    // Those that are a whole number make no formula.
    wordings: [
      String.raw`(?<name>sin|cos|tan|cot|tg|cotg|سینوس|کسینوس|تانژانت|کتانژانت) ?(?:زاویه ?(?:ی )?)?\(?(?<degrees>\d+) ?(?:°|درجه)?\)?`,
    ],
    solve({ name = '', degrees = '' }) {
      const plain = angleFunctions[name] ?? name
      const value = angleValue(name, degrees)
      if (!value || !/^-?\d$/.test(value[1])) return undefined
      return shortAnswer(
        'مثلثات',
        `$\\${plain} ${degrees}^{\\circ}$`,
        `$${value[1]}$`,
        Number(value[1]),
        ['جدول زاویه‌ها', `$\\${plain} ${degrees}^{\\circ} = ${value[1]}$`, 'مقدار این زاویه در جدول کتاب هست.'],
        'از دایرهٔ مثلثاتی هم همین به دست می‌آید.',
      )
    },
  },
  {
    wordings: [
      String.raw`(?<base>\d+)\^\(?(?<power>\d*x(?: ?[-+] ?\d+)?)\)? ?= ?(?<value>\d+)`,
      String.raw`log(?:_?\(?(?<ground>\d+)\)?)? ?\(?x\)? ?= ?(?<size>\d)`,
    ],
    solve({ base, power: written = '', value, ground = '10', size }) {
      if (size) {
        const result = Number(ground) ** Number(size)
        return shortAnswer(
          'معادلهٔ لگاریتمی',
          `$\\log_{${ground}} x = ${size}$`,
          `$x = ${result}$`,
          result,
          ['نوشتن به شکل توان', `$x = ${ground}^{${size}} = ${result}$`, 'لگاریتم یعنی پایه به چه توانی برسد.'],
          `$${ground}^{${size}} = ${result}$`,
        )
      }
      const [root, wanted] = [Number(base), Number(value)]
      const exponent = Math.round(Math.log(wanted) / Math.log(root))
      if (!(root > 1) || root ** exponent !== wanted) return undefined
      const [, factor = '', sign = '+', rest = '0'] = /^(\d*)x(?: ?([-+]) ?(\d+))?$/.exec(written) ?? []
      const x = new Fraction(exponent).sub(new Fraction(`${sign}${rest}`)).div(Number(factor || 1))
      return shortAnswer(
        'معادلهٔ نمایی',
        `$${base}^{${written}} = ${value}$`,
        `$x = ${numberTex(x)}$`,
        x.valueOf(),
        [
          'یکی کردن پایه‌ها',
          `$${value} = ${base}^{${exponent}} \\Rightarrow ${written} = ${exponent}$`,
          'طرف دیگر را هم به صورت توان همان پایه بنویسید؛ آن وقت توان‌ها برابرند.',
        ],
        `$${base}^{${exponent}} = ${value}$`,
      )
    },
  },
  {
    wordings: [worded('[زاویه] [ی] {a} درجه (چند|به) رادیان')],
    solve({ a = '' }) {
      const part = new Fraction(a).div(180)
      const top = part.n === 1n ? '\\pi' : `${part.n}\\pi`
      const answer = part.d === 1n ? top : `\\frac{${top}}{${part.d}}`
      return shortAnswer(
        'رادیان',
        `${persianDigits(a)} درجه به رادیان`,
        `$${answer}$`,
        part.valueOf() * Math.PI,
        ['ضرب در π بر ۱۸۰', `$${a} \\times \\frac{\\pi}{180} = ${answer}$`, 'هر ۱۸۰ درجه π رادیان است.'],
        `$${answer}$ رادیان دوباره ${persianDigits(a)} درجه است.`,
      )
    },
  },
]
