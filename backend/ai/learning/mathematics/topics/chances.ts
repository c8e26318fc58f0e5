import Fraction from 'fraction.js'
import { numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import type { Topic, TopicAnswer } from './topic.ts'

const sides = [1, 2, 3, 4, 5, 6]
const dice: [wording: string, name: string, fits: (side: number) => boolean][] = [
  ['[عدد] زوج', 'عدد زوج', (side) => side % 2 === 0],
  ['[عدد] فرد', 'عدد فرد', (side) => side % 2 === 1],
  ['[عدد] اول', 'عدد اول', (side) => [2, 3, 5].includes(side)],
  ...sides.map((wanted): (typeof dice)[number] => [`[عدد] ${wanted}`, `عدد $${wanted}$`, (side) => side === wanted]),
]
const throwing = '[در] [پرتاب|انداختن] [1]'
const coming = '[آمدن|اومدن|ظاهر شدن|رو شدن]'

function chance(question: string, wanted: readonly (number | string)[], all: number): TopicAnswer {
  const value = new Fraction(wanted.length, all)
  return answered(question, wanted.length, all, value)
}

const answered = (question: string, wanted: number, all: number, value: Fraction): TopicAnswer => ({
  label: 'احتمال',
  question,
  answer: `$${numberTex(value)}$`,
  values: [value.valueOf()],
  steps: [
    {
      title: 'حالت‌های دلخواه بر همهٔ حالت‌ها',
      text: `$\\frac{${wanted}}{${all}}${value.d === BigInt(all) ? '' : ` = ${numberTex(value)}`}$`,
      hint: 'حالت‌های دلخواه و همهٔ حالت‌ها را بشمارید.',
    },
  ],
  concept: 'احتمال = تعداد حالت‌های دلخواه ÷ تعداد همهٔ حالت‌ها.',
  method: 'شمردن حالت‌ها',
  check: `از $${all}$ حالت، $${wanted}$ حالت دلخواه است.`,
})

const colours = 'قرمز|آبی|سبز|زرد|سفید|سیاه|مشکی|نارنجی|بنفش'
const thing = '(?<thing>توپ|مهره|گوی|تیله|کارت|مداد)'

export const chances: readonly Topic[] = [
  ...dice.map(
    ([wording, name, fits]): Topic => ({
      wordings: [
        `احتمال ${coming} ${wording} ${coming} ${throwing} تاس`,
        `${throwing} تاس احتمال ${coming} ${wording} ${coming}`,
      ].map(worded),
      solve: () => chance(`احتمال آمدن ${name} در پرتاب یک تاس`, sides.filter(fits), 6),
    }),
  ),
  {
    wordings: [
      `احتمال ${coming} (رو|پشت|شیر|خط) ${coming} ${throwing} سکه`,
      `${throwing} سکه احتمال ${coming} (رو|پشت|شیر|خط) ${coming}`,
    ].map(worded),
    solve: () => answered('احتمال آمدن یک روی سکه', 1, 2, new Fraction(1, 2)),
  },
  {
    wordings: [
      worded(
        `[در|توی|تو|از] [1] [کیسه‌ای|کیسه|جعبه‌ای|جعبه|ظرفی] {a} [تا] ${thing} (?<first>${colours}) و {b} [تا] [\\k<thing>] (?<second>${colours}) [داریم|دارد|داره|هست|است|وجود دارد] ~ احتمال [این‌که|اینکه|آن‌که] [\\k<thing>] ~ (?<asked>${colours}) [باشد|باشه|بودن|بیاید|بیاد]`,
      ),
    ],
    solve({ a, b, first, second, asked, thing }) {
      const counts = new Map([
        [first, Number(a)],
        [second, Number(b)],
      ])
      const wanted = counts.get(asked)
      const all = Number(a) + Number(b)
      if (wanted === undefined || counts.size < 2 || !Number.isInteger(all)) return undefined
      const question = `از $${a}$ ${thing} ${first} و $${b}$ ${thing} ${second} یکی برداشته می‌شود؛ احتمال ${asked} بودنش چقدر است؟`
      return answered(question, wanted, all, new Fraction(wanted, all))
    },
  },
]
