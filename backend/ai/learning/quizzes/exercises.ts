import Fraction from 'fraction.js'
import { similarProblem } from '#backend/ai/learning/mathematics/similar.ts'
import type { Solved } from '#backend/ai/learning/mathematics/steps.ts'
import { numberTex } from '#backend/ai/learning/mathematics/tex.ts'
import type { Exercises } from './exercise-topics.ts'
import { graphFigure } from './graph.ts'
import { isHeads, mixed } from './mixed.ts'
import type { Difficulty, QuestionDraft } from './quiz-question.ts'

const mostQuestions = 20

export function exercisesOf({ patterns, most }: Exercises): { solved: Solved; difficulty: Difficulty }[] {
  const rounds = Math.ceil(mostQuestions / patterns.length)
  const all = Array.from({ length: rounds }, () =>
    patterns.flatMap(([text, difficulty]) => {
      const solved = exerciseLike(text, most)
      return solved ? [{ solved, difficulty }] : []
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
function exerciseLike(text: string, most = Number.POSITIVE_INFINITY): Solved | undefined {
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
    if (solved && fits(solved) && isSmall(solved)) return solved
  }
  return undefined
}

/** «۲۰ درصد از ۳۵۰» for its fraction. */
export const promptFor = ({ kind, formula }: Solved): string =>
  kind === 'calculation' ? `حاصل ${inWords(formula)} چند است؟` : `معادلهٔ ${formula} را حل کنید.`

const inWords = (formula: string) =>
  formula.replace(/^\$\\frac\{(\d+)\}\{100\} \\times (\d+)\$$/, '$$$1$$ درصد از $$$2$$')

/** Questions that ask what a solved one has come to. */
export function draftsFrom(
  solved: Solved,
  { topic, difficulty = 'medium' }: { topic?: string; difficulty?: Difficulty } = {},
): QuestionDraft[] {
  const { formula, kind, answer, steps, values } = solved
  const isNumber = kind === 'calculation'
  const common = {
    isVerified: true,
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
  if (values.length === 0) return [short]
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
      isVerified: true,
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
