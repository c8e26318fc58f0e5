/*
 * Drives the jobs of `Runs` through a whole backend on a clock that moves when a test advances it,
 * so fifteen seconds of stages pass at once. Each test opens a backend of its own with a customer
 * who has 10 credits, starts jobs that cost 4 unless told otherwise, and then compares the job's
 * state with the credits available and reserved. Two things are watched throughout: that a key or
 * an equal input leads back to the same job, and that credits set aside are charged once or given
 * back.
 */
import { Hono } from 'hono'
import { expect, test, vi } from 'vitest'
import { createBackend } from '#backend/create-backend.ts'
import { Owner, Owners } from './owner.ts'
import type { RunPlan } from './runs.ts'

/**
 * Together 15 seconds, which is why `advance(15)` finishes a job. Progress counts the 10 of
 * "writing" alone.
 */
const stages = [
  { key: 'queued', label: 'در صف', seconds: 5 },
  { key: 'writing', label: 'در حال نوشتن', seconds: 10 },
]

/**
 * Starts without a `request` share the key "key" and the same text, so for one owner they are
 * repetitions of one job.
 */
function openTools() {
  const backend = createBackend()
  const customer = backend.accounts.create('09351112233')
  backend.credits.add(customer, 'purchased', 10)
  let begun = 0
  const start = (owner: Owner, plan: Partial<RunPlan> = {}, request: { key?: string; text?: string } = {}) =>
    backend.runs.start(
      { owner, key: request.key ?? 'key', tool: 'summarizer', input: { text: request.text ?? 'متن' } },
      () => {
        // Counts plans made, not calls to `start`: a repeated, refused or called-off key never
        // gets this far.
        begun += 1
        return { stages, credits: 4, finish: () => ({ output: 'چکیده' }), ...plan }
      },
    )
  // `begun` is a function because a number would be copied here and stay 0.
  return { ...backend, customer, owner: new Owner(customer), start, begun: () => begun }
}

test('a job goes through its stages and is charged at its end', () => {
  const { clock, credits, customer, owner, runs, start } = openTools()
  const run = start(owner, { hasProgress: true })
  expect(runs.json(run)).toMatchObject({ status: 'queued', stage_label: 'در صف', progress: null })
  expect(credits.reserved(customer)).toBe(4)

  // 9 seconds in, 5 of them queued: 4 of the 10 writing seconds are over and 6 are left, hence 40
  // percent.
  clock.advance(9)
  expect(runs.json(run)).toMatchObject({
    status: 'running',
    stage: 'writing',
    progress: { percent: 40, eta_seconds: 6, estimate_seconds: 10 },
  })
  // 9 + 6 reaches the 15 seconds: the 4 set aside are charged, 6 of 10 remain and nothing is left
  // reserved.
  clock.advance(6)
  expect(runs.json(run)).toMatchObject({ status: 'completed', output: 'چکیده', charged_credits: '4.0000' })
  expect([credits.available(customer), credits.reserved(customer)]).toEqual([6, 0])
})

test('the same key gives the job as it stands now, but only to its owner', () => {
  const { accounts, begun, clock, owner, runs, start } = openTools()
  const run = start(owner)
  clock.advance(15)
  // Another `Owner` object for the same customer counts as the same owner.
  expect(start(new Owner(owner.customer))).toBe(run)
  expect(run.status).toBe('completed')
  expect(() => start(owner, {}, { text: 'متن دیگر' })).toThrow('another job')

  // Keys are kept for each owner, so the same key and text begin a second job here. At 0 credits
  // nothing has to be set aside for it.
  const stranger = new Owner(accounts.create('09351112244'))
  expect(start(stranger, { credits: 0 })).not.toBe(run)
  expect(() => runs.find(stranger, run.id)).toThrow('دیگر در دسترس نیست')
  expect(begun()).toBe(2)
})

test('nothing is charged for a job that fails, is cancelled or is deleted', () => {
  const { begun, clock, credits, customer, owner, runs, start } = openTools()
  // Holds for one job: the next start takes this ending and clears it.
  runs.endNextWith(() => ({ failure: 'invalid_model_output' }))
  const failed = start(owner, {}, { key: 'failed' })
  clock.advance(15)
  expect(runs.json(failed)).toMatchObject({ status: 'failed', failure_code: 'invalid_model_output' })

  const cancelled = start(owner, {}, { key: 'cancelled' })
  // Must come before the next start. All three jobs have the same input, and while this one was
  // neither failed nor told, the start with the key "deleted" would have been given it instead of
  // a new job.
  cancelled.giveUp()
  runs.delete(start(owner, {}, { key: 'deleted' }))
  clock.advance(15)
  expect(runs.json(cancelled)).toMatchObject({ status: 'failed', failure_code: 'cancelled' })
  expect([credits.available(customer), credits.reserved(customer)]).toEqual([10, 0])

  // A late repetition of the request does not start the deleted job again.
  expect(() => start(owner, {}, { key: 'deleted' })).toThrow('دیگر در دسترس نیست')
  expect(begun()).toBe(3)
})

test('a job may take real time after its stages; one that breaks then costs nothing', async () => {
  const { clock, credits, customer, owner, runs, start } = openTools()
  let settle = (_: { output: string }) => {}
  const sound = new Promise<{ output: string }>((resolve) => (settle = resolve))
  const run = start(owner, { hasProgress: true, finish: () => sound })
  // Far beyond the 15 seconds, but the promise is open: the last stage stays, and with no time
  // left to count down progress is null.
  clock.advance(60)
  expect(runs.json(run)).toMatchObject({ status: 'running', stage: 'writing', progress: null })
  settle({ output: 'صدا' })
  // The end is written in a promise callback, so it isn't there yet right after `settle`.
  await run.ended
  expect(runs.json(run)).toMatchObject({ status: 'completed', output: 'صدا', charged_credits: '4.0000' })

  // A plain `Error`, unlike an `ApiFailure`, is logged. The spy keeps it off the console and
  // counts it. The new job starts at all because `runs.json` above has told how the first one
  // ended; otherwise that one would be given again.
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const broken = start(owner, { finish: () => Promise.reject(new Error('no voice')) }, { key: 'broken' })
  clock.advance(60)
  await broken.ended
  expect([broken.status, log.mock.calls.length, credits.available(customer)]).toEqual(['failed', 1, 6])
  log.mockRestore()
})

test('a job that the credits do not cover is refused and leaves its key free', () => {
  const { credits, customer, owner, start } = openTools()
  const refusal = { status: 402, details: { meta: { tool_code: 'insufficient_credits' } } }
  // Setting credits aside throws before the key is stored, so the same key can start the job once
  // 11 are there.
  expect(() => start(owner, { credits: 11 })).toThrow(expect.objectContaining(refusal))
  credits.add(customer, 'purchased', 1)
  expect(start(owner, { credits: 11 }).status).toBe('queued')
})

test("a guest's job is free and goes over to whoever signs in on the phone", () => {
  const { clock, customer, owner, runs, start } = openTools()
  const owners = new Owners()
  const run = start(owners.of(undefined, 'phone'))
  // Signing in while the job runs brings no charge: whether credits are set aside was decided at
  // its start, when there was no customer.
  owners.signIn(customer, 'phone')
  clock.advance(15)
  expect(runs.find(owner, run.id)).toBe(run)
  expect(run.members).toMatchObject({ output: 'چکیده', charged_credits: null })
  expect(() => runs.find(owners.of(undefined, 'phone'), run.id)).toThrow('دیگر در دسترس نیست')
})

// Without stages the job has ended before it is streamed. With them it is still "queued", which is
// announced without waiting.
test.each([
  ['a text grows to its end', [], { output: 'یک دو\nسه' }, ['delta', 'delta', 'delta', 'done'], 'یک دو\nسه'],
  ['a failure ends the stream', [], { failure: 'failed' }, ['error'], ''],
  ['a job that waits is announced', stages, {}, ['queued'], ''],
])('as events: %s', async (_, jobStages, end, names, text) => {
  const { owner, runs, start } = openTools()
  const run = start(owner, { stages: jobStages, finish: () => end })
  const app = new Hono().post('/', (c) => runs.stream(c, run))
  const events = (await (await app.request('/', { method: 'POST' })).text())
    .trim()
    .split('\n\n')
    .map((event) => /^event: (?<name>.*)\ndata: (?<data>.*)$/.exec(event)!.groups!)
  expect(events.map(({ name }) => name)).toEqual(names)
  // Only the deltas have a `text`, and each brings just what is new, so joined they give the whole
  // output once.
  expect(events.map(({ data }) => JSON.parse(data!).text ?? '').join('')).toBe(text)
})

test('a request that nobody heard of is called off, also before it arrives; what had ended by then is given', () => {
  const { begun, clock, credits, customer, owner, runs, start } = openTools()
  // Nothing has this key yet. It is stored without a job, and a start that finds it so is refused.
  expect(runs.callOff(owner, 'late')).toBeUndefined()
  expect(() => start(owner, {}, { key: 'late' })).toThrow('لغو شده')
  start(owner)
  expect(runs.callOff(owner, 'key')).toBeUndefined()
  expect([begun(), credits.reserved(customer)]).toEqual([1, 0])

  const finished = start(owner, {}, { key: 'next' })
  clock.advance(15)
  // Too late to call off: the ended job is given and its 4 credits stay charged.
  expect(runs.callOff(owner, 'next')).toBe(finished)
  expect(credits.available(customer)).toBe(6)
})

test.each([
  ['one', ['key'], 'completed', 6],
  ['both', ['key', 'second phone'], 'failed', 10],
])('of a job that two phones have asked for, %s may call it off', (_, calledOff, status, left) => {
  const { clock, credits, customer, owner, runs, start } = openTools()
  const run = start(owner)
  // A new key, but equal input and an end that nobody was told: the second phone gets the running
  // job. Calling off one key only detaches that key; the job is deleted with the last.
  start(owner, {}, { key: 'second phone' })
  for (const key of calledOff) runs.callOff(owner, key)
  clock.advance(15)
  expect([run.status, credits.available(customer)]).toEqual([status, left])
})
