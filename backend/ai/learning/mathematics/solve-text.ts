import { readProblem } from './read-question.ts'
import { solveProblem } from './solve.ts'
import type { Solved } from './steps.ts'

export function solveText(text: string): Solved | undefined {
  const problem = readProblem(text)
  return problem && solveProblem(problem)
}
