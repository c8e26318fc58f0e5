import { isClose } from '#backend/ai/learning/mathematics/expression.ts'
import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import type { Solved } from '#backend/ai/learning/mathematics/steps.ts'
import { graphFigure } from './graph.ts'
import type { Difficulty, QuestionDraft } from './quiz-question.ts'

interface Exercises {
  title: string
  words: RegExp
  /** Questions whose numbers are changed each time. */
  patterns: [text: string, difficulty: Difficulty][]
  hasGraphs?: boolean
}

const topics: Exercises[] = [
  {
    title: 'معادلهٔ درجهٔ دو',
    words: /درجه.{0,3}\s?(?:دو|دوم|۲|2)|دلتا|سهمی/,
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
    words: /معادله|مجهول|(?<!\p{L})جبر(?!\p{L})/u,
    patterns: [
      ['x + 5 = 12', 'easy'],
      ['2x + 3 = 11', 'easy'],
      ['5x - 4 = 2x + 8', 'medium'],
      ['3(x - 2) = 12', 'medium'],
      ['x/3 + 2 = 5', 'hard'],
    ],
    hasGraphs: true,
  },
  {
    title: 'کسرها',
    words: /کسر(?!ی)/,
    patterns: [
      ['1/2 + 1/4', 'easy'],
      ['3/4 - 1/8', 'medium'],
      ['2/3 × 3/5', 'medium'],
      ['(1/2 + 1/3) × 6', 'hard'],
    ],
  },
  {
    title: 'درصد',
    words: /درصد/,
    patterns: [
      ['10% 200', 'easy'],
      ['20% 350', 'medium'],
      ['35% 80', 'hard'],
    ],
  },
  {
    title: 'چهار عمل اصلی',
    words: /(?<!\p{L})(?:ریاضی(?:ات)?|حساب|جمع|تفریق|ضرب|تقسیم)(?![\p{L}\u200c])|چهار عمل|ترتیب عمل/u,
    patterns: [
      ['25 + 17', 'easy'],
      ['12 × 7', 'easy'],
      ['4 + 5 × 6', 'medium'],
      ['(12 - 4) ÷ 2 + 3²', 'hard'],
    ],
  },
]

export const findExercises = (topic: string): Exercises | undefined => topics.find(({ words }) => words.test(topic))

const rounds = 3

/** Fresh exercises, each solved and verified before it is asked. */
export function exerciseDrafts({ title, patterns, hasGraphs }: Exercises, hasFigures: boolean): QuestionDraft[] {
  const drafts = Array.from({ length: rounds }, () =>
    patterns.flatMap(([text, difficulty]) => {
      const solved = similarProblem(text)
      return solved ? draftsFrom(solved, { topic: title, difficulty }) : []
    }),
  ).flat()
  return hasGraphs && hasFigures ? [...graphDrafts(title), ...drafts] : drafts
}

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
    prompt: isCalculation ? `حاصل ${formula} چند است؟` : `معادلهٔ ${formula} را حل کنید.`,
    answer,
    values,
    ...common,
  }
  const [value] = values
  if (value === undefined) return [short]
  // Equations have their own letter; a wrong answer must not solve them too.
  const wrong = [1, -1, 2, -2, 3].map((step) => values.map((own) => own + step))
  const fitting = wrong
    .filter((others) => !others.every((other) => values.some((own) => isClose(own, other))))
    .slice(0, 3)
  const unknown = /\$([a-z]) =/.exec(answer)?.[1] ?? 'x'
  const written = (numbers: readonly number[]) =>
    isCalculation ? `$${numbers[0]}$` : numbers.map((own) => `$${unknown} = ${own}$`).join(' یا ')
  if (!values.every(Number.isInteger)) return [short]
  const right = written(values)
  const isTrue = value % 2 === 0
  const options = [right, ...fitting.map(written)].sort((a, b) => a.length - b.length || a.localeCompare(b))
  return [
    { ...short, type: 'single_select', options, answer: [options.indexOf(right)] },
    short,
    {
      ...common,
      type: 'true_false',
      prompt: isCalculation
        ? `${formula.slice(0, -1)} = ${isTrue ? value : value + 1}$`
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
    const options = [0, 1, -1, 2].map((step) => written(graph.points.map((point) => point + step)))
    return {
      type: 'single_select',
      prompt: `نمودار ${graph.formula} محور افقی را کجا قطع می‌کند؟`,
      options: [...options.slice(1, 3), options[0]!, options[3]!],
      answer: [2],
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
