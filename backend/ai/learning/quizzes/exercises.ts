import Fraction from 'fraction.js'
import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import type { Solved } from '#backend/ai/learning/mathematics/steps.ts'
import { numberTex } from '#backend/ai/learning/mathematics/tex.ts'
import { grades, isAbout, readTopic } from '#backend/ai/learning/texts/is-about.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { graphFigure } from './graph.ts'
import { isHeads, mixed } from './mixed.ts'
import type { Difficulty, QuestionDraft } from './quiz-question.ts'

interface Exercises {
  title: string
  /** Questions whose numbers are changed each time. */
  patterns: [text: string, difficulty: Difficulty][]
  hasGraphs?: boolean
  /** No number of a question is greater. */
  most?: number
  /** «ضرب دو رقمی» */
  isLong?: boolean
  /** «جدول ضرب ۷» */
  factor?: string
}

interface Topic extends Exercises {
  names: readonly string[]
}

const equationNames = ['معادله', 'معادلات', 'معادله خطی', 'یک مجهولی', 'جبر']

const equations: Topic[] = [
  {
    title: 'معادلهٔ درجهٔ دو',
    names: ['درجه دو', 'درجه دوم', 'درجه ۲', 'روش دلتا', 'سهمی'],
    patterns: [
      ['x² = 16', 'easy'],
      ['x² - 5x + 6 = 0', 'medium'],
      ['x² + 3x = 10', 'medium'],
      ['x² = 4x + 5', 'hard'],
    ],
    hasGraphs: true,
  },
  {
    title: 'معادلهٔ درجهٔ یک',
    names: [...equationNames, 'درجه یک', 'درجه اول', 'درجه ۱'],
    patterns: [
      ['x + 5 = 12', 'easy'],
      ['2x + 3 = 11', 'easy'],
      ['5x - 4 = 2x + 8', 'medium'],
      ['3(x - 2) = 12', 'medium'],
      ['x/3 + 2 = 5', 'hard'],
    ],
    hasGraphs: true,
  },
]

const percent: Topic = {
  title: 'درصد',
  names: ['درصد', 'درصدگیری', 'محاسبه درصد'],
  patterns: [
    ['10% 200', 'easy'],
    ['20% 350', 'medium'],
    ['35% 80', 'hard'],
  ],
}

const decimals: Topic = {
  title: 'عددهای اعشاری',
  names: ['عدد اعشاری', 'اعداد اعشاری', 'اعشار', 'اعشاری'],
  patterns: [
    ['2.5 + 1.4', 'easy'],
    ['7.5 - 3.2', 'easy'],
    ['12.75 + 4.5', 'medium'],
    ['2.5 × 4', 'medium'],
    ['1.2 × 0.5', 'hard'],
    ['7.5 ÷ 3', 'medium'],
    ['4.8 ÷ 1.2', 'hard'],
  ],
}

const powers: Topic = {
  title: 'توان',
  names: ['توان', 'عدد توان‌دار', 'اعداد توان‌دار', 'مجذور'],
  patterns: [
    ['5²', 'easy'],
    ['2³ + 7', 'medium'],
    ['3² × 2', 'hard'],
  ],
}

const roots: Topic = {
  title: 'جذر',
  names: ['جذر', 'ریشه', 'ریشه دوم', 'رادیکال'],
  patterns: [
    ['√49', 'easy'],
    ['√36 + √25', 'medium'],
    ['√64 × √9', 'hard'],
  ],
}

const integers: Topic = {
  title: 'عددهای صحیح',
  names: ['عدد صحیح', 'اعداد صحیح', 'عدد منفی', 'اعداد منفی', 'عدد علامت‌دار', 'اعداد علامت‌دار'],
  patterns: [
    ['-5 + 3', 'easy'],
    ['-8 + 12', 'easy'],
    ['-7 - 4', 'medium'],
    ['-6 × 4', 'medium'],
    ['5 - (-9)', 'hard'],
    ['-8 - (-3)', 'hard'],
  ],
}

const sharedFactors: Topic = {
  title: 'ب.م.م و ک.م.م',
  names: ['ب.م.م', 'ک.م.م', 'ب م م', 'ک م م', 'بمم', 'کمم', 'بزرگترین مقسوم علیه مشترک', 'کوچکترین مضرب مشترک'],
  patterns: [
    ['ب.م.م ۱۲ و ۱۸', 'easy'],
    ['ک.م.م ۴ و ۶', 'easy'],
    ['ب.م.م ۳۶ و ۴۸', 'medium'],
    ['ک.م.م ۱۲ و ۱۸', 'medium'],
    ['ب.م.م ۲۴ و ۳۶ و ۶۰', 'hard'],
  ],
}

const fractions: Topic = {
  title: 'کسرها',
  names: ['کسر', 'عدد کسری', 'اعداد کسری', 'کسر متعارفی'],
  patterns: [
    ['1/2 + 1/4', 'easy'],
    ['2/3 + 3/5', 'medium'],
    ['3/4 - 1/8', 'medium'],
    ['5/6 - 1/4', 'medium'],
    ['2/3 × 3/5', 'medium'],
    ['5/2 × 3/4', 'medium'],
    ['3/4 ÷ 1/2', 'medium'],
    ['2/5 ÷ 3/7', 'hard'],
    ['(1/2 + 1/3) × 6', 'hard'],
  ],
}

const wholeNumbers: Topic = {
  title: 'چهار عمل اصلی',
  names: ['چهار عمل اصلی', 'چهار عمل', 'ترتیب عملیات', 'محاسبه'],
  patterns: [
    ['25 + 17', 'easy'],
    ['148 + 267', 'medium'],
    ['85 - 17', 'easy'],
    ['940 - 125', 'medium'],
    ['12 × 7', 'easy'],
    ['8 × 9', 'easy'],
    ['23 × 14', 'hard'],
    ['56 ÷ 7', 'easy'],
    ['96 ÷ 8', 'medium'],
    ['4 + 5 × 6', 'medium'],
    ['(12 - 4) ÷ 2 + 3²', 'hard'],
  ],
}

const timesTable: Topic = {
  title: 'جدول ضرب',
  names: ['جدول ضرب', 'جدول‌ضرب'],
  patterns: [
    ['3 × 4', 'easy'],
    ['5 × 6', 'easy'],
    ['6 × 7', 'medium'],
    ['8 × 6', 'medium'],
    ['9 × 8', 'hard'],
  ],
  most: 10,
}

/** For those who have just learned to count. */
const firstSums: Exercises['patterns'] = [
  ['3 + 5', 'easy'],
  ['9 - 4', 'easy'],
  ['12 + 6', 'medium'],
  ['17 - 5', 'medium'],
]
/** How far each grade counts. */
const mostOfGrades = [
  { most: 20, names: ['اول', 'اولی', 'کلاس ۱', 'پایه ۱'] },
  { most: 100, names: ['دوم', 'دومی', 'کلاس ۲', 'پایه ۲'] },
  { most: 1000, names: ['سوم', 'سومی', 'کلاس ۳', 'پایه ۳'] },
]

const operations = [
  { sign: '+', name: 'جمع', others: [] },
  { sign: '-', name: 'تفریق', others: ['منها'] },
  { sign: '×', name: 'ضرب', others: [] },
  { sign: '÷', name: 'تقسیم', others: [] },
]
const beside = [
  ...grades,
  'یک رقمی',
  'دو رقمی',
  'سه رقمی',
  'چند رقمی',
  'ریاضی',
  'ریاضیات',
  'حل',
  'حل کردن',
  'عدد',
  'اعداد',
  'مسئله',
  'مسئله‌های',
]

/** Exercises on a topic that is known as a whole; where it names operations, on these alone. */
export function findExercises(topic: string): Exercises | undefined {
  const words = readTopic(topic)
  const found = [timesTable, ...equations, percent, decimals, powers, roots, integers, sharedFactors].find(
    ({ names }) => isAbout(words, names, [...beside, ...equationNames]),
  )
  const [, factor] = /جدول[ \u200c]?ضرب (?:عدد )?([2-9])(?!\d)/.exec(latinDigits(topic)) ?? []
  if (found === timesTable && factor) return { ...found, title: `جدول ضرب ${persianDigits(factor)}`, factor }
  // Graphs come later.
  if (found) return { ...found, hasGraphs: found.hasGraphs && !words.has('هفتم', 'هشتم') }
  const named = operations.filter(({ name, others }) => words.has(name, ...others))
  const names = named.flatMap(({ name, others }) => [name, ...others])
  const special = [fractions, decimals, integers].find((one) => isAbout(words, one.names, [...beside, ...names]))
  if (!special && !isAbout(words, [...wholeNumbers.names, ...names], beside)) return undefined
  const all = special ?? wholeNumbers
  if (named.length === 0) return all
  const most = mostOfGrades.find(({ names }) => words.has(...names))?.most
  const others = operations.filter((operation) => !named.includes(operation))
  const isLong = words.has('دو رقمی', 'سه رقمی', 'چند رقمی')
  const patterns = (most === 20 ? firstSums : all.patterns).filter(
    ([text, difficulty]) =>
      !others.some(({ sign }) => text.includes(` ${sign} `)) &&
      (!isLong || /\d\d/.test(text)) &&
      !(most && difficulty === 'hard'),
  )
  if (patterns.length === 0) return undefined
  return {
    title: `${named.map(({ name }) => name).join(' و ')}${special ? ` ${special.title}` : ''}`,
    patterns,
    most,
    isLong,
  }
}

const mostQuestions = 20

export function exercisesOf({
  patterns,
  most,
  isLong,
  factor = '',
}: Exercises): { solved: Solved; difficulty: Difficulty }[] {
  const rounds = Math.ceil(mostQuestions / patterns.length)
  const all = Array.from({ length: rounds }, () =>
    patterns.flatMap(([text, difficulty]) => {
      const solved = exerciseLike(text, most, factor)
      return solved && (!isLong || /\d\d.*[^\d\s].*\d/.test(solved.formula)) ? [{ solved, difficulty }] : []
    }),
  ).flat()
  return [...new Map(all.map((one) => [one.solved.formula, one])).values()]
}

/** Fresh exercises, each solved and verified before it is asked. */
export function exerciseDrafts(exercises: Exercises, hasFigures: boolean): QuestionDraft[] {
  const { title, hasGraphs } = exercises
  const drafts = exercisesOf(exercises).flatMap(({ solved, difficulty }) =>
    draftsFrom(solved, { topic: title, difficulty }),
  )
  return hasGraphs && hasFigures ? [...graphDrafts(title), ...drafts] : drafts
}

/** As its pattern: no result below zero, no fraction such as 3/3, and decimals where it has some. */
function exerciseLike(text: string, most = Number.POSITIVE_INFINITY, factor = ''): Solved | undefined {
  const decimals = (formula: string) => formula.match(/\d\.\d/g)?.length
  const fits = ({ kind, values, formula }: Solved) =>
    kind !== 'calculation' ||
    ((values[0]! > 0 || text.startsWith('-')) &&
      decimals(formula) === decimals(text) &&
      (!decimals(text) || /^-?\d+(\.\d{1,3})?$/.test(String(values[0]))) &&
      [...formula.matchAll(/frac\{(\d+)\}\{(\d+)\}/g)].every(([, top, bottom]) => Number(top) % Number(bottom) !== 0))
  const isSmall = ({ formula }: Solved) => (formula.match(/\d+/g) ?? []).every((number) => Number(number) <= most)
  for (let tries = 0; tries < 20; tries += 1) {
    const solved = similarProblem(text)
    if (solved && fits(solved) && isSmall(solved) && solved.formula.includes(factor)) return solved
  }
  return undefined
}

/** «۲۰ درصد از ۳۵۰» for its fraction. */
export function promptFor({ kind, formula, answer, values }: Solved): string {
  if (kind === 'topic') return /[.؟]$/.test(formula) || answer !== `$${values[0]}$` ? formula : `${formula} چند است؟`
  return kind === 'calculation' ? `حاصل ${inWords(formula)} چند است؟` : `معادلهٔ ${formula} را حل کنید.`
}

const inWords = (formula: string) =>
  formula.replace(/^\$\\frac\{(\d+)\}\{100\} \\times (\d+)\$$/, '$$$1$$ درصد از $$$2$$')

/** Questions that ask what a solved one has come to. */
export function draftsFrom(
  solved: Solved,
  { topic, difficulty = 'medium' }: { topic?: string; difficulty?: Difficulty } = {},
): QuestionDraft[] {
  const { formula, kind, answer, steps, values } = solved
  const isCalculation = kind === 'calculation'
  const common = {
    about: formula,
    topic,
    difficulty,
    explanation: steps.map((step) => `${step.title}: ${step.text}`).join('\n'),
    hint: steps[0]?.hint,
  }
  const short: QuestionDraft = {
    type: 'short_answer',
    prompt: promptFor(solved),
    answer,
    values,
    ...common,
  }
  const isNumber = isCalculation || answer === `$${values[0]}$`
  if (values.length === 0 || (kind === 'topic' && !isNumber)) return [short]
  const fractions = values.map((own) => new Fraction(own))
  // Roots have no neighbours.
  if (fractions.some(({ d }) => d > 1000n)) return [short]
  // A wrong answer must not solve the equation too; the right one may be the least, the greatest or any other.
  const wrong = [-3, -2, -1, 1, 2, 3]
    .map((step) => fractions.map((own) => own.add(step, own.d)))
    .filter((others) => !others.every((other) => fractions.some((own) => own.equals(other))))
    .filter((others) => !isNumber || values[0]! < 0 || others[0]!.gt(0))
  const fitting = wrong.slice(Math.floor(Math.random() * (wrong.length - 2))).slice(0, 3)
  const unknown = /\$([a-z]) =/.exec(answer)?.[1] ?? 'x'
  const style = formula.includes('.') ? 'decimal' : 'fraction'
  const written = (numbers: readonly Fraction[]) =>
    numbers.map((own) => `$${isNumber ? '' : `${unknown} = `}${numberTex(own, style)}$`).join(' یا ')
  const right = written(fractions)
  const isTrue = isHeads()
  return [
    { ...short, type: 'single_select', ...mixed([right], fitting.map(written)) },
    short,
    {
      ...common,
      type: 'true_false',
      prompt: isNumber
        ? `${inWords(formula)} برابر است با ${isTrue ? right : written(fitting[0]!)}.`
        : `جواب معادلهٔ ${formula} برابر است با ${isTrue ? right : written(fitting[0]!)}.`,
      answer: isTrue,
    },
  ]
}

/** Where graphs cross the axis. */
export function graphDrafts(topic: string): QuestionDraft[] {
  const isParabola = topic.includes('دو')
  return [2, 3].map((root): QuestionDraft => {
    const graph = isParabola
      ? { formula: `$y = x^2 - ${root * root}$`, at: (x: number) => x * x - root * root, points: [-root, root] }
      : { formula: `$y = 2x - ${2 * root}$`, at: (x: number) => 2 * x - 2 * root, points: [root] }
    const written = (points: readonly number[]) => points.map((point) => `$x = ${point}$`).join(' و ')
    const wrong = [1, -1, 2].map((step) => written(graph.points.map((point) => point + step)))
    return {
      type: 'single_select',
      prompt: `نمودار ${graph.formula} محور افقی را کجا قطع می‌کند؟`,
      ...mixed([written(graph.points)], wrong),
      explanation: `جایی که $y = 0$ است: ${written(graph.points)}.`,
      hint: 'ببینید نمودار در کجا به محور افقی می‌رسد.',
      difficulty: 'medium',
      topic,
      about: graph.formula,
      // With its lowest point.
      figure: graphFigure(graph.at, graph.formula, isParabola ? Math.min(-6, -1 - root * root) : undefined),
    }
  })
}
