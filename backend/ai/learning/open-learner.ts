import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openTestClient } from '#backend/test-client.ts'

/** Somebody who uses the studio: a guest until `signIn`. */
export function openLearner() {
  const client = openTestClient()
  const { backend } = client
  let token: string | undefined
  let runs = 0

  const call = (method: string, path: string, body?: Json | FormData) => client.call(method, path, { token, body })

  /** Has a tool work and gives the finished run, or the refusal. */
  async function run(tool: string, input: Json) {
    const idempotency_key = `learner-run-${String(++runs).padStart(8, '0')}`
    const started = await call('POST', `/ai/tools/${tool}/runs`, { ...input, idempotency_key })
    if (!started.success) return { refusal: started }
    const path = `/ai/tools/runs/${started.data.run.run_id}`
    backend.clock.advance(10)
    for (;;) {
      const { data } = await call('GET', path)
      if (!['queued', 'running'].includes(data.run.status)) return data.run
      await new Promise((resolve) => setTimeout(resolve, 20))
    }
  }

  const signIn = async (mobile = sampleMobile) => {
    token = (await client.signIn(mobile)).access_token
    backend.credits.add(backend.accounts.byMobile(mobile)!, 'purchased', 100)
  }
  return { backend, call, run, signIn }
}
