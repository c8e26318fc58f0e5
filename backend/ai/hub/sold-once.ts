import { isDeepStrictEqual } from 'node:util'
import { endingWith, type Run, type RunPlan } from '#backend/core/runs.ts'

/**
 * The same text for the same request is sold once. Whoever signed out before it came, or lost it, asks for it again and
 * gets it for nothing.
 */
export const soldOnce = (plan: RunPlan, input: Run['input'], earlierRuns: () => readonly Run[]): RunPlan =>
  endingWith(plan, (end) => {
    const isSold = earlierRuns().some(
      ({ members, ...run }) =>
        members.charged_credits && members.output === end.output && isDeepStrictEqual(run.input, input),
    )
    if (!isSold || end.failure || !end.output) return end
    const result = end.result as { notes?: string[] } | undefined
    const notes = [...(result?.notes ?? []), 'همین متن را پیش‌تر خریده‌اید؛ اعتباری کسر نشد.']
    return { ...end, credits: 0, result: { ...result, notes } }
  })
