import { solveCalculation } from './calculate.ts'
import { solveHigherEquation } from './higher-equation.ts'
import type { Problem } from './read-formula.ts'
import { solveEquation } from './solve-equation.ts'
import type { Solved } from './steps.ts'

export function solveProblem(problem: Problem): Solved | undefined {
  if (problem.kind === 'topic') return problem.solved
  return problem.kind === 'equation'
    ? (solveEquation(problem) ?? solveHigherEquation(problem))
    : solveCalculation(problem)
}
