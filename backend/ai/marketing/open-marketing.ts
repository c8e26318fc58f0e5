import { type LanguageModel, sampleModel } from '#backend/ai/model/language-model.ts'
import { openPhone } from '#backend/ai/open-tool.ts'
import type { Json } from '#backend/core/answers.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { BackendOptions } from '#backend/create-backend.ts'

/** For tests of this studio: runs a tool to its end, and edits what it made. */
export async function openMarketing(mobile: string | null = sampleMobile, options?: BackendOptions) {
  const phone = openPhone(options)
  if (mobile) await phone.signIn(mobile)
  const run = async (tool: string, input: Json) => {
    const { data: _, ...answer } = await phone.run(tool, input)
    const result = answer.run?.result
    return { ...answer, result, social: result?.social }
  }
  const edit = ({ id, version }: { id: string; version: number }, change: Json, path = 'social-content') =>
    phone.call('PATCH', `/ai/${path}/${id}`, { base_version: version, ...change })
  return { ...phone, run, edit }
}

/** A model that has these members in each answer that knows them, and else says what samples say. */
export const modelSaying = (said: Json): LanguageModel => ({
  ...sampleModel,
  name: 'reader',
  write: async ({ sample }) => {
    const answer = sample() as Json
    return Object.fromEntries(Object.entries(answer).map(([name, value]) => [name, said[name] ?? value])) as never
  },
})
