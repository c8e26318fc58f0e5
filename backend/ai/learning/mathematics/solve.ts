import { solveCalculation } from './calculate.ts'
import { type Problem, readProblem } from './read-problem.ts'
import { solveEquation } from './solve-equation.ts'
import type { Solved } from './steps.ts'

export const solveProblem = (problem: Problem): Solved | undefined =>
  problem.kind === 'equation' ? solveEquation(problem) : solveCalculation(problem)

export function solveText(text: string): Solved | undefined {
  const problem = readProblem(text)
  return problem && solveProblem(problem)
}
