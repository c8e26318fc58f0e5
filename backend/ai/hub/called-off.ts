import { AsyncLocalStorage } from 'node:async_hooks'
import { createMiddleware } from 'hono/factory'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { fail } from '#backend/core/answers.ts'
import type { ApiEnv } from '#backend/core/api.ts'
import type { Run, RunPlan } from '#backend/core/runs.ts'

/** Whether the work that is done here is still wanted. */
const working = new AsyncLocalStorage<() => boolean>()

/** The same work, for which a model knows the run that it is done for. */
export const followed = <Plan extends Pick<RunPlan, 'finish'>>(plan: Plan): Plan => ({
  ...plan,
  finish: (run: Run) =>
    working.run(
      () => run.work !== undefined,
      () => plan.finish(run),
    ),
})

/** For a call that waits for a model itself: whoever hangs up has called it off. */
export const whileAwaited = createMiddleware<ApiEnv>((c, next) => working.run(c.var.isAwaited, next))

/** The same model, whose answer ends the work if that was called off meanwhile: no text changes long after that. */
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
    if (working.getStore()?.() === false) fail('CONFLICT', 409, 'این کار لغو شده است.')
    return answer
  },
})
