import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { runTool } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openTestClient } from '#backend/test-client.ts'

/** Somebody who uses the studio: a guest until `signIn`. */
export function openLearner(model?: LanguageModel) {
  const client = openTestClient({ model })
  const { backend } = client
  let token: string | undefined

  const call = (method: string, path: string, body?: Json | FormData) => client.call(method, path, { token, body })

  /** Has a tool work and gives the finished run, or the refusal. */
  async function run(tool: string, input: Json) {
    const { run, ...answer } = await runTool(backend, call, tool, input)
    return run ?? { refusal: answer }
  }

  const signIn = async (mobile = sampleMobile) => {
    token = (await client.signIn(mobile)).access_token
    backend.credits.add(backend.accounts.byMobile(mobile)!, 'purchased', 100)
  }
  return { backend, call, run, signIn }
}
