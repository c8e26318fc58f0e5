import { endingWith, type RunPlan } from '#backend/core/runs.ts'
import type { ToolPlan } from '../ai-tool.ts'
import { misleadingRun } from '../failed-run.ts'
import { whatIsWrong } from './what-is-wrong.ts'

/** Has a plan end free of charge when its output says something else than the text it was made from. */
export function heldToSource({ says, ...plan }: ToolPlan): RunPlan {
  if (!says) return plan
  return endingWith(plan, (end) => {
    if (end.failure || end.credits === 0) return end
    const faults = whatIsWrong(says.relation, says.source, String(end.output ?? ''))
    return faults.length > 0 ? misleadingRun(faults) : end
  })
}
