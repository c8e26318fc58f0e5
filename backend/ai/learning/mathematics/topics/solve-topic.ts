import { plainQuestion } from '../plain-question.ts'
import { withoutCourtesy, withoutWords } from '../question-words.ts'
import type { Solved } from '../steps.ts'
import { Request } from '../word-problems/request.ts'
import { byHeads } from './by-heads.ts'
import { byRatio } from './by-ratio.ts'
import { calculus } from './calculus.ts'
import { chances } from './chances.ts'
import { clock } from './clock.ts'
import { curves } from './curves.ts'
import { weekdays } from './days.ts'
import { derivatives } from './derivatives.ts'
import { elements } from './elements.ts'
import { affordable, enough } from './enough.ts'
import { firstNumbers } from './first-numbers.ts'
import { functions } from './functions.ts'
import { givenFunctions } from './given-functions.ts'
import { inequalities } from './inequalities.ts'
import { integrals } from './integrals.ts'
import { severalLetters } from './letters.ts'
import { limits } from './limits.ts'
import { lines } from './lines.ts'
import { lists } from './lists.ts'
import { loan } from './loans.ts'
import { numberFacts } from './number-facts.ts'
import { parabolas } from './parabolas.ts'
import { patterns } from './patterns.ts'
import { lineThrough } from './points.ts'
import { polynomials } from './polynomials.ts'
import { acidity, balanced } from './reactions.ts'
import { sets } from './sets.ts'
import { severalAnswers } from './several-answers.ts'
import { singleNumbers } from './single-numbers.ts'
import { soughtNumbers } from './sought-numbers.ts'
import type { TopicAnswer } from './topic.ts'
import { triangles } from './triangles.ts'
import { trigonometry } from './trigonometry.ts'
import { twoAges } from './two-ages.ts'
import { twoPrices } from './two-prices.ts'
import { twoShares } from './two-shares.ts'
import { vectors } from './vectors.ts'
import { wholeNumbers } from './whole-numbers.ts'
import { writtenNumbers } from './written-numbers.ts'

const edges = { before: String.raw`[\p{L}\d.^*/+=-]`, after: String.raw`[\p{L}\d^*/+=-]` }
const topics = [
  ...wholeNumbers,
  ...lists,
  ...singleNumbers,
  ...chances,
  ...functions,
  ...lines,
  ...parabolas,
  ...givenFunctions,
  ...calculus,
  ...polynomials,
  ...severalAnswers,
  ...severalLetters,
  ...numberFacts,
  ...writtenNumbers,
  ...patterns,
  ...sets,
  ...weekdays,
  ...curves,
  ...derivatives,
  ...elements,
  ...firstNumbers,
  ...inequalities,
  ...integrals,
  ...limits,
  ...triangles,
  ...trigonometry,
  ...vectors,
].flatMap(({ wordings, solve }) => wordings.map((wording) => ({ request: new Request(wording, edges), solve })))

/** These read a question as a whole, whatever the order it is told in. */
const ways = [
  balanced,
  ...[
    clock,
    loan,
    acidity,
    lineThrough,
    byHeads,
    byRatio,
    soughtNumbers,
    twoAges,
    twoPrices,
    twoShares,
    enough,
    affordable,
  ].map((way) => (text: string) => {
    const plain = plainQuestion(text)
    // «آن دو عدد»
    return plain && way(withoutCourtesy(plain).replace(/(?<=(?:آن|این|اون) )2 /g, ''))
  }),
]

export function solveTopic(text: string): Solved | undefined {
  const solved = findTopic(text) ?? ways.map((way) => way(text)).find(Boolean)
  if (!solved) return undefined
  const { question, mistakes = [], ...answer } = solved
  return { kind: 'topic', formula: question, mistakes, ...answer }
}

/** Nothing unless every word of the question is understood. */
function findTopic(text: string): TopicAnswer | undefined {
  const signs = plainQuestion(text)
    ?.replace(/(?<=از )مبدا(?: مختصات)? و (?=\()/, '(0,0) و ')
    .replace(/∫ ?(.+?) ?d[a-z](?![a-z])/, 'انتگرال $1')
  if (!signs) return undefined
  for (const { request, solve } of topics) {
    const match = request.find(signs)
    if (!match) continue
    const around = `${signs.slice(0, match.start)} ; ${signs.slice(match.end)}`
    if (withoutWords(around).some((part) => /[\p{L}\d]/u.test(part))) continue
    const solved = solve(match.found)
    if (solved) return solved
  }
  return undefined
}
