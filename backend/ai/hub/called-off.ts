import { AsyncLocalStorage } from 'node:async_hooks'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { fail } from '#backend/core/answers.ts'
import type { Run, RunPlan } from '#backend/core/runs.ts'

const working = new AsyncLocalStorage<Run>()

/** The same work, for which a model knows the run that it is done for. */
export const followed = <Plan extends Pick<RunPlan, 'finish'>>(plan: Plan): Plan => ({
  ...plan,
  finish: (run: Run) => working.run(run, () => plan.finish(run)),
})

/** The same model, whose answer ends the work if its run was called off meanwhile: no text changes long after that. */
export const heedful = (model: LanguageModel): LanguageModel => ({
  get name() {
    return model.name
  },
  get canHear() {
    return model.canHear
  },
  reply: (talk) => model.reply(talk),
  hear: (recording) => model.hear(recording),
  async write(task) {
    const answer = await model.write(task)
    const run = working.getStore()
    if (run && !run.work) fail('CONFLICT', 409, 'این کار لغو شده است.')
    return answer
  },
})
