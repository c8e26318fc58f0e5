import { readSlashes } from '../ambiguous-signs.ts'
import { withoutNumberWords } from '../number-words.ts'
import { plainSigns } from '../plain-signs.ts'
import { withoutWords } from '../question-words.ts'
import type { Solved } from '../steps.ts'
import { Request } from '../word-problems/request.ts'
import { chances } from './chances.ts'
import { functions } from './functions.ts'
import { lists } from './lists.ts'
import { pointsAndLines } from './points.ts'
import { polynomials } from './polynomials.ts'
import { severalAnswers } from './several-answers.ts'
import { singleNumbers } from './single-numbers.ts'
import { unknownAmounts } from './unknown-amounts.ts'
import { wholeNumbers } from './whole-numbers.ts'

const edges = { before: String.raw`[\p{L}\d.^*/+=-]`, after: String.raw`[\p{L}\d^*/+=]` }
const topics = [
  ...wholeNumbers,
  ...lists,
  ...singleNumbers,
  ...unknownAmounts,
  ...chances,
  ...functions,
  ...pointsAndLines,
  ...polynomials,
  ...severalAnswers,
].flatMap(({ wordings, solve }) => wordings.map((wording) => ({ request: new Request(wording, edges), solve })))

/** Nothing unless every word of the question is understood. */
export function solveTopic(text: string): Solved | undefined {
  const { text: written, unclear } = readSlashes(text)
  if (unclear) return undefined
  const signs = withoutNumberWords(plainSigns(written))
    .replaceAll('درصد', '%')
    .replace(/^\(?\d{1,3}(?:-|\s?[.):])+\s+(?=\p{L}{2})/u, '')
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
