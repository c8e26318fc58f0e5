import { checkCalculation } from './check-calculation.ts'
import { checkEquation } from './check-equation.ts'
import type { Problem } from './read-question.ts'
import type { Solved, Unclear } from './steps.ts'
import { linesOf } from './work-lines.ts'
import type { WorkCheck } from './work-verdicts.ts'

/** What a student has written, line by line, against the question; or why nothing can be said for sure. */
export const checkWork = (problem: Problem, solved: Solved, work: string): WorkCheck | Unclear =>
  problem.kind === 'equation'
    ? checkEquation(problem, solved, linesOf(work, problem.unknown))
    : checkCalculation(problem, solved, linesOf(work, undefined))
