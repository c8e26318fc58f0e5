/*
 * Drives the AI tools through the backend's HTTP interface in tests. openPhone holds one client
 * and one token, which its calls, runs and downloads share; openTool builds on it and fixes the
 * tool. A run is started by a POST, then asked for by GET until it has ended.
 */
import { expect, vi } from 'vitest'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import type { BackendOptions, LocalBackend } from '#backend/create-backend.ts'
import { type Answer, openTestClient } from '#backend/test-client.ts'

type Call = (method: string, path: string, body?: Json | FormData) => Promise<Answer>

/**
 * Counts on across all tests of this module, so two runs don't share a key unless the input brings
 * its own.
 */
let lastKey = 0

/** For tests: sees a run through, or gives its refusal. Sound takes real time, whatever the clock says. */
async function runTool(backend: LocalBackend, call: Call, tool: string, input: Json) {
  const answer = await call('POST', `/ai/tools/${tool}/runs`, {
    idempotency_key: `a key for the tool ${++lastKey}`,
    ...input,
  })
  if (!answer.success) return { ...answer, run: undefined }
  backend.clock.advance(10)
  const path = `/ai/tools/runs/${answer.data.run.run_id}`
  // A failed expectation makes waitFor try again, every 20 ms for up to 50 seconds. A failed run
  // is returned like a completed one, so the test has to look at its status.
  const run = await vi.waitFor(
    async () => {
      const { data } = await call('GET', path)
      expect(['completed', 'failed']).toContain(data.run.status)
      return data.run
    },
    { timeout: 50_000, interval: 20 },
  )
  return { ...answer, run }
}

/** For tests: a phone at the AI tools, a guest's until somebody signs in there. */
export function openPhone(options?: BackendOptions) {
  const client = openTestClient(options)
  const { backend } = client
  let token: string | undefined
  // The token is read at the time of each call, so signing in counts for whatever is sent
  // afterwards.
  const call = (method: string, path: string, body?: Json | FormData, key?: string) =>
    client.call(method, path, { token, body, key })
  const run = (tool: string, input: Json) => runTool(backend, call, tool, input)
  const signIn = async (mobile = sampleMobile) => {
    token = (await client.signIn(mobile)).access_token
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
  return { backend, call, run, signIn, download }
}

/** For tests: a customer, or a guest, at one AI tool. */
export async function openTool(tool: string, mobile: string | null = sampleMobile, options?: BackendOptions) {
  const phone = openPhone(options)
  // Null stays a guest; leaving the number out signs in the sample customer.
  if (mobile) await phone.signIn(mobile)
  return { ...phone, run: (input: Json) => phone.run(tool, input) }
}
