import { expect, vi } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import { openTestClient } from '#backend/test-client.ts'

let lastKey = 0

/** For tests: a customer, or a guest, at an AI tool. */
export async function openTool(tool: string, mobile: string | null = sampleMobile) {
  const { backend, call: callAs, signIn } = openTestClient()
  const token = mobile ? (await signIn(mobile)).access_token : undefined
  const call = (method: string, path: string, body?: Json | FormData) => callAs(method, path, { token, body })

  /** Sees a run through. Sound takes real time, whatever the clock says. */
  const run = async (input: Json) => {
    const answer = await call('POST', `/ai/tools/${tool}/runs`, {
      idempotency_key: `a key for the tool ${++lastKey}`,
      ...input,
    })
    if (!answer.success) return { ...answer, run: undefined }
    backend.clock.advance(10)
    const path = `/ai/tools/runs/${answer.data.run.run_id}`
    const ended = await vi.waitFor(
      async () => {
        const { data } = await call('GET', path)
        expect(['completed', 'failed']).toContain(data.run.status)
        return data.run
      },
      { timeout: 50_000, interval: 20 },
    )
    return { ...answer, run: ended }
  }

  const download = async (path: string) => {
    const headers = { ...correctHeaders(), ...(token && { Authorization: `Bearer ${token}` }) }
    const answer = await backend.fetch(new Request(`http://localhost/api/v1${path}`, { headers }))
    return {
      status: answer.status,
      type: answer.headers.get('Content-Type'),
      file: new Uint8Array(await answer.arrayBuffer()),
    }
  }
  return { backend, call, signIn, run, download }
}
