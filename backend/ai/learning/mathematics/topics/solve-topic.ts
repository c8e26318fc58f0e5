import { plainQuestion } from '../plain-question.ts'
import { withoutWords } from '../question-words.ts'
import type { Solved } from '../steps.ts'
import { Request } from '../word-problems/request.ts'
import { calculus } from './calculus.ts'
import { chances } from './chances.ts'
import { daysAndHours } from './days.ts'
import { functions } from './functions.ts'
import { givenFunctions } from './given-functions.ts'
import { severalLetters } from './letters.ts'
import { lines } from './lines.ts'
import { lists } from './lists.ts'
import { loans } from './loans.ts'
import { numberFacts } from './number-facts.ts'
import { parabolas } from './parabolas.ts'
import { patterns } from './patterns.ts'
import { pointsAndLines } from './points.ts'
import { polynomials } from './polynomials.ts'
import { sets } from './sets.ts'
import { severalAnswers } from './several-answers.ts'
import { singleNumbers } from './single-numbers.ts'
import { unknownAmounts } from './unknown-amounts.ts'
import { wholeNumbers } from './whole-numbers.ts'
import { writtenNumbers } from './written-numbers.ts'

const edges = { before: String.raw`[\p{L}\d.^*/+=-]`, after: String.raw`[\p{L}\d^*/+=-]` }
const topics = [
  ...wholeNumbers,
  ...lists,
  ...singleNumbers,
  ...unknownAmounts,
  ...loans,
  ...chances,
  ...functions,
  ...pointsAndLines,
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
  ...daysAndHours,
].flatMap(({ wordings, solve }) => wordings.map((wording) => ({ request: new Request(wording, edges), solve })))

/** Nothing unless every word of the question is understood. */
export function solveTopic(text: string): Solved | undefined {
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
    if (!solved) continue
    const { question, mistakes = [], ...answer } = solved
    return { kind: 'topic', formula: question, mistakes, ...answer }
  }
  return undefined
}
