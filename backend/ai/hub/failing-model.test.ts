import { expect, test, vi } from 'vitest'
import { sampleModel } from '#backend/ai/model/language-model.ts'
import { ModelFault } from '#backend/ai/model/model-fault.ts'
import { openPhone } from '#backend/ai/open-tool.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'

test('whoever asks a model that fails reads why and pays nothing; the developer reads a line', async () => {
  const told: unknown[] = []
  vi.spyOn(console, 'error').mockImplementation((line) => told.push(line))
  const write = () => Promise.reject(new ModelFault('It is gone.', 'مدل نیست.'))
  const { backend, call, run, signIn } = openPhone({
    model: { ...sampleModel, name: 'any', write },
    print: (line) => told.push(line),
  })
  await signIn()
  told.length = 0
  const credits = () => backend.credits.available(backend.accounts.byMobile(sampleMobile)!)
  const before = credits()
  const { run: failed } = await run('instagram_caption_generator', { action: 'generate', text: 'کیف چرم' })
  expect(failed).toMatchObject({ status: 'failed', failure_message: 'مدل نیست. اعتباری کسر نشد.' })
  const improved = await call('POST', '/ai/video/improve-prompt', { tool: 'generator', text: 'گربه' })
  expect(improved).toMatchObject({ success: false, message: 'مدل نیست.' })
  expect([told, backend.faults, credits()]).toEqual([['It is gone.', 'It is gone.'], [], before])
})
