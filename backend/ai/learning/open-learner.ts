import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { openPhone } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'

/** For tests of this studio: a guest until `signIn`, which brings credits along. */
export function openLearner(model?: LanguageModel) {
  const phone = openPhone({ model })
  const { backend } = phone

  /** Has a tool work and gives the finished run, or the refusal. */
  async function run(tool: string, input: Json) {
    const { run, ...answer } = await phone.run(tool, input)
    return run ?? { refusal: answer }
  }

  const signIn = async (mobile = sampleMobile) => {
    await phone.signIn(mobile)
    backend.credits.add(backend.accounts.byMobile(mobile)!, 'purchased', 100)
  }
  return { ...phone, run, signIn }
}
