import { runTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { BackendOptions } from '#backend/create-backend.ts'
import { openTestClient } from '#backend/test-client.ts'

/** For tests of this studio: runs a tool to its end, and edits what it made. */
export async function openMarketing(mobile: string | null = sampleMobile, options?: BackendOptions) {
  const client = openTestClient(options)
  const token = mobile ? (await client.signIn(mobile)).access_token : undefined
  const call = (method: string, path: string, body?: Json | FormData, key?: string) =>
    client.call(method, path, { token, body, key })
  const run = async (tool: string, input: Json) => {
    const { data: _, ...answer } = await runTool(client.backend, call, tool, input)
    const result = answer.run?.result
    return { ...answer, result, social: result?.social }
  }
  const edit = ({ id, version }: { id: string; version: number }, change: Json, path = 'social-content') =>
    call('PATCH', `/ai/${path}/${id}`, { base_version: version, ...change })
  return { ...client, call, callAs: client.call, run, edit }
}
