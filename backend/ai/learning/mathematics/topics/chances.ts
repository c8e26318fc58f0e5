import Fraction from 'fraction.js'
import { numberTex } from '../tex.ts'
import { worded } from '../word-problems/word-problem.ts'
import type { Topic, TopicAnswer } from './topic.ts'

const sides = [1, 2, 3, 4, 5, 6]
const dice: [wording: string, name: string, fits: (side: number) => boolean][] = [
  ['[عدد] زوج', 'عدد زوج', (side) => side % 2 === 0],
  ['[عدد] فرد', 'عدد فرد', (side) => side % 2 === 1],
  ...[2, 3].map((factor): (typeof dice)[number] => [
    `مضرب ${factor}`,
    `مضرب $${factor}$`,
    (side) => side % factor === 0,
  ]),
  ...sides.flatMap((one) =>
    sides
      .filter((other) => other !== one)
      .map((other): (typeof dice)[number] => [
        `[عدد] ${one} یا ${other}`,
        `$${one}$ یا $${other}$`,
        (side) => side === one || side === other,
      ]),
  ),
  ['[عدد] اول', 'عدد اول', (side) => [2, 3, 5].includes(side)],
  ...sides.slice(0, 5).flatMap((border): typeof dice => [
    [`[عدد] (بزرگ‌تر|بیشتر) از ${border}`, `عدد بزرگ‌تر از $${border}$`, (side) => side > border],
    [`[عدد] (کوچک‌تر|کمتر) از ${border + 1}`, `عدد کوچک‌تر از $${border + 1}$`, (side) => side < border + 1],
  ]),
  ...sides.map((wanted): (typeof dice)[number] => [`[عدد] ${wanted}`, `عدد $${wanted}$`, (side) => side === wanted]),
]
const throwing = '[در] [پرتاب|انداختن] [1]'
const shown = '(بیاید|بیاد|باشد|باشه|شود|بشه|بیفتد|بیفته)'
const throws = '(می‌اندازیم|می‌ندازیم|بیندازیم|بندازیم|پرتاب کنیم|پرتاب می‌کنیم|انداختیم|پرتاب شود|پرتاب می‌شود)'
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

export const chances: readonly Topic[] = [
  ...dice.map(
    ([wording, name, fits]): Topic => ({
      wordings: [
        `احتمال ${coming} ${wording} ${coming} ${throwing} تاس`,
        `${throwing} تاس احتمال ${coming} ${wording} ${coming}`,
        `احتمال (این‌که|اینکه) [در] [عدد] [پرتاب] [1] تاس ${wording} ${shown}`,
        `${throwing} تاس احتمال (این‌که|اینکه) ${wording} ${shown}`,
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
      `[در] [پرتاب] 2 تاس [را|رو] [${throws}] احتمال [این‌که|اینکه] (مجموع|جمع) [عدد‌ها|دو تاس|اعداد|شان|رو شده] [برابر|مساوی] [با] {sum} ${shown}`,
      'احتمال (مجموع|جمع) {sum} [آمدن] در پرتاب 2 تاس',
    ].map(worded),
    solve({ sum }) {
      const wanted = sides.flatMap((one) =>
        sides.filter((other) => one + other === Number(sum)).map((other) => `${one}+${other}`),
      )
      return wanted.length > 0 ? chance(`احتمال مجموع $${sum}$ در پرتاب دو تاس`, wanted, 36) : undefined
    },
  },
  {
    wordings: [
      worded(
        `[در] [پرتاب] {count} [تا] سکه [را|رو] [${throws}] احتمال [این‌که|اینکه] (همه|هر {other}|هر دو|هر سه) [سکه|تا] (شیر|خط|رو|پشت) [بیان|بیایند|بیاید|باشند|باشن|بیاد]`,
      ),
      worded(
        'احتمال (این‌که|اینکه) [در] [پرتاب] {count} سکه (همه|هر {other}) (شیر|خط|رو|پشت) [بیان|بیایند|بیاید|باشند|باشن|بیاد]',
      ),
    ],
    solve({ count, other = count }) {
      const many = Number(count)
      if (!(many >= 2 && many <= 10) || other !== count) return undefined
      return answered(`احتمال این که هر $${many}$ سکه یک روی معین بیایند`, 1, 2 ** many, new Fraction(1, 2 ** many))
    },
  },
]
