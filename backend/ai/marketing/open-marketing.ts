import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openTestClient } from '#backend/test-client.ts'

let lastKey = 0

/** For tests of this studio: runs a tool to its end, and edits what it made. */
export async function openMarketing(mobile: string | null = sampleMobile) {
  const client = openTestClient()
  const token = mobile ? (await client.signIn(mobile)).access_token : undefined
  const call = (method: string, path: string, body?: Json, key?: string) =>
    client.call(method, path, { token, body, key })
  const run = async (tool: string, input: Json) => {
    const body = { idempotency_key: `a key for marketing ${++lastKey}`, ...input }
    const { data, ...answer } = await call('POST', `/ai/tools/${tool}/runs`, body)
    client.backend.clock.advance(10)
    const finished = data && (await call('GET', `/ai/tools/runs/${data.run.run_id}`)).data.run
    return { ...answer, run: finished, result: finished?.result, social: finished?.result?.social }
  }
  const edit = ({ id, version }: { id: string; version: number }, change: Json, path = 'social-content') =>
    call('PATCH', `/ai/${path}/${id}`, { base_version: version, ...change })
  return { ...client, call, callAs: client.call, run, edit }
}
