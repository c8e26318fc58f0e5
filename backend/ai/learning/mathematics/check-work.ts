import { checkCalculation } from './check-calculation.ts'
import { checkEquation } from './check-equation.ts'
import { isClose } from './expression.ts'
import { valuesIn } from './options.ts'
import type { Problem } from './read-formula.ts'
import type { Solved, Unclear } from './steps.ts'
import { linesOf } from './work-lines.ts'
import type { WorkCheck } from './work-verdicts.ts'

/** What a student has written, line by line, against the question; or why nothing can be said for sure. */
export function checkWork(problem: Problem, solved: Solved, work: string): WorkCheck | Unclear {
  if (problem.kind === 'topic') return checkAnswer(solved, work)
  return problem.kind === 'equation'
    ? checkEquation(problem, solved, linesOf(work, problem.unknown))
    : checkCalculation(problem, solved, linesOf(work, undefined))
}

/** Of a question with a way of its own only the answer can be told right; a wrong one may still be on its way. */
function checkAnswer({ values }: Solved, work: string): WorkCheck | Unclear {
  const found = valuesIn(work.trim().split('\n').at(-1)!)
  const isRight =
    values.length > 0 &&
    found.length === values.length &&
    values.every((value) => found.some((other) => isClose(value, other)))
  return isRight
    ? { verdict: 'correct', strengths: ['جواب آخر درست است.'] }
    : { unclear: 'راه‌حل این نوع سؤال را خط به خط نمی‌سنجیم و جواب آخر هم با جواب ما یکی نیست.' }
}
