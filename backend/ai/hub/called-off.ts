import { AsyncLocalStorage } from 'node:async_hooks'
import { createMiddleware } from 'hono/factory'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { ModelFault, tellFault } from '#backend/ai/model/model-fault.ts'
import { fail } from '#backend/core/answers.ts'
import type { ApiEnv } from '#backend/core/api.ts'
import type { Run, RunEnd, RunPlan } from '#backend/core/runs.ts'
import { freeOfCharge } from './failed-run.ts'

/** Whether the work that is done here is still wanted. */
const working = new AsyncLocalStorage<() => boolean>()

/** Does work for which a model is asked only as long as it is wanted. */
export const workingWhile = <Result>(isWanted: () => boolean, work: () => Result): Result => working.run(isWanted, work)

/** The same work, for which a model knows the run that it is done for. */
export const followed = <Plan extends Pick<RunPlan, 'finish'>>(plan: Plan): Plan => ({
  ...plan,
  finish(run: Run) {
    const end = workingWhile(
      () => run.work !== undefined,
      () => plan.finish(run),
    )
    return end instanceof Promise ? end.catch(endOfFault) : end
  },
})

/** Whoever asked reads why the model has brought nothing. */
function endOfFault(fault: unknown): RunEnd {
  if (!(fault instanceof ModelFault)) throw fault
  tellFault(fault)
  return { failure: 'failed', failure_message: freeOfCharge(fault.message) }
}

/** For a call that waits for a model itself: whoever hangs up has called it off. */
export const whileAwaited = createMiddleware<ApiEnv>((c, next) => working.run(c.var.isAwaited, next))

/** How soon a model stops that nobody waits for any more, in milliseconds. */
const lookEvery = 500

/**
 * Asks a model as long as that is wanted: a small computer does one thing after the other, and whatever is asked next would
 * wait for an answer to nobody. No text changes after its work was called off.
 */
async function whileWanted<Answer>(ask: (signal?: AbortSignal) => Promise<Answer>): Promise<Answer> {
  const isWanted = working.getStore()
  if (!isWanted) return ask()
  const stop = new AbortController()
  const look = setInterval(() => isWanted() || stop.abort(), lookEvery)
  const answer = await ask(stop.signal)
    .catch((fault) => {
      if (isWanted()) throw fault
    })
    .finally(() => clearInterval(look))
  return isWanted() ? (answer as Answer) : fail('CONFLICT', 409, 'این کار لغو شده است.')
}

/** The same model, which works only on what is still wanted. */
export const heedful = (model: LanguageModel): LanguageModel => ({
  get name() {
    return model.name
  },
  get canHear() {
    return model.canHear
  },
  reply: (talk) => model.reply(talk),
  hear: (recording) => whileWanted((signal) => model.hear({ ...recording, signal })),
  write: (task) => whileWanted((signal) => model.write({ ...task, signal })),
})
