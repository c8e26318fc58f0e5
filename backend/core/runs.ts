import { setTimeout as wait } from 'node:timers/promises'
import { isDeepStrictEqual } from 'node:util'
import type { Context } from 'hono'
import { ApiFailure, ClientFault, fail, type Json } from './answers.ts'
import type { Clock } from './clock.ts'
import { type CreditHold, type Credits, creditText } from './credits.ts'
import { answerEvents, growingText } from './events.ts'
import { newId } from './ids.ts'
import { OwnedThings, type Owner } from './owner.ts'

interface RunStage {
  /** While it is "queued" the run waits for its turn. */
  key: string
  label: string
  seconds: number
}

/** Members of the run's JSON such as "output" and "result", and how it ended. */
export type RunEnd = Json & {
  /** It failed, so nothing is charged: "synthesis_failed". */
  failure?: string
  /** What it cost if that is less than was set aside. */
  credits?: number
}

export interface RunPlan {
  /** One after the other, on the clock. Without any the run is finished at once. */
  stages?: readonly RunStage[]
  /** Also tell how far it is and how long it still takes. */
  hasProgress?: boolean
  /** Set aside while it runs; guests pay nothing. */
  credits?: number
  /** Members of the run's JSON from the beginning on, such as "input". */
  members?: Json
  /** Called once the job is taken on, for what shows before it is finished. */
  begin?: (run: Run) => void
  /** Called when the job is called off, to take away what `begin` has shown. */
  undo?: () => void
  /** Has the last word about how it ended, also if it failed. */
  atEnd?: (end: RunEnd) => RunEnd
  /** Does the work when all stages are through. What takes real time, such as sound, keeps the last stage until then. */
  finish: (run: Run) => RunEnd | Promise<RunEnd>
}

interface RunRequest {
  owner: Owner
  /** Made by the application for each job: the same one again is the same job. */
  key: string
  tool: string
  input: Json
}

export interface Run extends RunRequest {
  id: string
  status: 'queued' | 'running' | 'completed' | 'failed'
  /** Members of its JSON besides those that every run has. */
  members: Json
  /** Settles when it is completed, failed or deleted. */
  ended: Promise<void>
  /** Somebody has been told how it ended. */
  isTold: boolean
  /** Only until then. */
  work: RunWork | undefined
  /** Ends it if it still runs. Nothing is charged for it. */
  giveUp: () => void
}

interface RunWork {
  plan: RunPlan
  stage: RunStage | undefined
  endsAt: number
  hold: CreditHold | undefined
  stopClock: () => void
  settle: () => void
}

/** Jobs that take a while: each goes through its stages to a result or a failure. */
export class Runs {
  readonly #runs = new OwnedThings<Run>('این نتیجه دیگر در دسترس نیست؛ شاید لغو یا حذف شده باشد.')
  /** They outlive their runs: a request that comes late must not start a deleted one again, nor one that was called off. */
  readonly #keys = new OwnedThings<{ id: string; owner: Owner; run?: Run }>()
  #nextEnd: RunPlan['finish'] | undefined

  constructor(
    private readonly clock: Clock,
    private readonly credits: Credits,
  ) {}

  /** Starts a job, or gives it as it stands now if its key has come before. `makePlan` may refuse it. */
  start(request: RunRequest, makePlan: () => RunPlan): Run {
    const sent = this.#keys.get(request.owner, request.key)
    if (!sent) {
      const untold = this.#untold(request)
      if (untold) this.#keys.add({ id: request.key, owner: request.owner, run: untold })
      return untold ?? this.#begin(request, makePlan())
    }
    const known = sent.run ?? fail('CONFLICT', 409, 'این درخواست لغو شده است.')
    if (known.tool !== request.tool || !isDeepStrictEqual(known.input, request.input)) {
      throw new ClientFault('the idempotency_key belongs to another job')
    }
    return this.find(request.owner, known.id)
  }

  find(owner: Owner, id: string): Run {
    return this.#runs.find(owner, id)
  }

  /**
   * Ends the job of a request whose sender never heard of it, also where that has yet to arrive. Gives it if it has ended
   * before.
   */
  callOff(owner: Owner, key: string): Run | undefined {
    const sent = this.#keys.get(owner, key) ?? this.#keys.add({ id: key, owner })
    const run = sent.run && this.#runs.get(owner, sent.run.id)
    if (!run?.work) return run
    sent.run = undefined
    // A second phone may have asked for the same, and waits for it.
    const isShared = this.#keys.of(owner).some((other) => other.run === run)
    if (!isShared) this.delete(run)
    return undefined
  }

  /** For the answer to a start: what takes a moment comes with it. */
  async soon(run: Run): Promise<Run> {
    if (run.work && !run.work.stage) await Promise.race([run.ended, wait(300)])
    return run
  }

  /** Whoever signed out before a result came, or lost it, asks for it again and doesn't pay twice. */
  #untold({ owner, tool, input }: RunRequest): Run | undefined {
    return this.of(owner, tool).find(
      (run) => !run.isTold && run.status !== 'failed' && isDeepStrictEqual(run.input, input),
    )
  }

  /** All of one tool that weren't deleted, the latest first. */
  of(owner: Owner, tool: string): Run[] {
    return this.#runs.of(owner).filter((run) => run.tool === tool)
  }

  delete(run: Run): void {
    const { work } = run
    run.giveUp()
    this.#runs.remove(run)
    work?.plan.undo?.()
  }

  /** For journeys: the next job that starts ends this way instead of its own. */
  endNextWith(finish: RunPlan['finish']): void {
    this.#nextEnd = finish
  }

  json(run: Run): Json {
    const { id, status, members, work } = run
    run.isTold ||= !work
    const { key = null, label = null } = work?.stage ?? {}
    const progress = work?.plan.hasProgress && status === 'running' ? this.#progressJson(work) : null
    return { run_id: id, status, stage: key, stage_label: label, progress, ...members }
  }

  /** Answers with the text as it grows. What takes longer is only announced and read again later: no line lasts so long. */
  stream(c: Context, run: Run): Response {
    return answerEvents(c, async (send) => {
      if (run.status !== 'queued') await Promise.race([run.ended, wait(1000)])
      if (run.work) return send('queued', this.json(run))
      if (run.status === 'failed') {
        const { failure_code: code, failure_message: message = 'انجام نشد؛ اعتباری کسر نشد. دوباره تلاش کنید.' } =
          run.members
        return send('error', { code, message })
      }
      for await (const text of growingText(this.clock, String(run.members.output ?? ''))) await send('delta', { text })
      await send('done', this.json(run))
    })
  }

  #begin(request: RunRequest, plan: RunPlan): Run {
    const { stages = [], credits = 0, members = {} } = plan
    const { customer } = request.owner
    const hold = customer && credits > 0 ? this.credits.reserve(customer, credits) : undefined
    const finish = this.#nextEnd ?? plan.finish
    this.#nextEnd = undefined

    let settle = () => {}
    const ended = new Promise<void>((resolve) => (settle = resolve))
    const endsAt = this.clock.now() + secondsOf(stages) * 1000
    const work = { plan: { ...plan, finish }, stage: undefined, endsAt, hold, stopClock: () => {}, settle }
    const giveUp = () => this.#end(run, { failure: 'cancelled' })
    const run: Run = { ...request, id: newId('run'), status: 'running', members, ended, isTold: false, work, giveUp }
    this.#keys.add({ id: request.key, owner: request.owner, run })
    this.#runs.add(run)
    plan.begin?.(run)
    this.#enter(run, stages)
    return run
  }

  #enter(run: Run, [stage, ...later]: readonly RunStage[]): void {
    const { work } = run
    if (!work) return
    if (!stage) {
      this.#finish(run, work.plan)
      return
    }
    run.status = stage.key === 'queued' ? 'queued' : 'running'
    work.stage = stage
    work.stopClock = this.clock.after(stage.seconds, () => this.#enter(run, later))
  }

  #finish(run: Run, plan: RunPlan): void {
    const fail = (fault: unknown) => {
      // Such as for a text that was deleted meanwhile.
      if (!(fault instanceof ApiFailure)) console.error(fault)
      this.#end(run, { failure: 'failed' })
    }
    try {
      const end = plan.finish(run)
      if (end instanceof Promise) end.then((later) => this.#end(run, later)).catch(fail)
      else this.#end(run, end)
    } catch (fault) {
      fail(fault)
    }
  }

  #end(run: Run, end: RunEnd): void {
    if (!run.work) return
    const { plan, hold, stopClock, settle } = run.work
    const { failure, credits, ...members } = plan.atEnd?.(end) ?? end
    stopClock()
    const charged = hold ? this.credits.charge(hold, failure ? 0 : credits) : 0
    run.work = undefined
    run.status = failure ? 'failed' : 'completed'
    run.members = {
      ...run.members,
      ...members,
      failure_code: failure ?? null,
      charged_credits: charged > 0 ? creditText(charged) : null,
    }
    settle()
  }

  #progressJson({ plan, endsAt }: RunWork): Json | null {
    const all = secondsOf(plan.stages!.filter((stage) => stage.key !== 'queued'))
    const left = (endsAt - this.clock.now()) / 1000
    // What takes real time takes as long as it takes.
    if (left <= 0) return null
    return { percent: Math.round((1 - left / all) * 100), eta_seconds: Math.ceil(left), estimate_seconds: all }
  }
}

const secondsOf = (stages: readonly RunStage[]) => stages.reduce((sum, stage) => sum + stage.seconds, 0)
