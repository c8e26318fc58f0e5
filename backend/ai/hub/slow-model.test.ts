import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, onTestFinished, test, vi } from 'vitest'
import { ConnectedModel } from '#backend/ai/model/connected-model.ts'
import { openPhone } from '#backend/ai/open-tool.ts'

/** A customer of a back end whose model reads what it is asked, and thinks for ever. */
async function openSlow() {
  const lines: string[] = []
  const server = createServer((request, response) => {
    const line = lines.push('open') - 1
    request.resume()
    response.on('close', () => (lines[line] = 'closed'))
  })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  onTestFinished(() => {
    server.close()
    server.closeAllConnections()
  })
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/v1`
  const phone = openPhone({ model: new ConnectedModel({ url, model: 'slow' }) })
  await phone.signIn()
  return { ...phone, lines }
}

const quiz = { action: 'generate', source_type: 'topic', topic: 'فتوسنتز', count: 5, types: ['true_false'] }

test('a run says at once what the model does, and not how long that takes; called off, it leaves the model free', async () => {
  const { call, lines } = await openSlow()
  const start = { ...quiz, idempotency_key: 'a key for a slow quiz' }
  const { data } = await call('POST', '/ai/tools/quiz_generator/runs', start)
  await vi.waitFor(() => expect(lines).toEqual(['open']))
  const path = `/ai/tools/runs/${data.run.run_id}`
  const { run } = (await call('GET', path)).data
  expect(run).toMatchObject({ status: 'running', stage: 'writing', progress: null })
  await call('DELETE', path)
  await vi.waitFor(() => expect(lines).toEqual(['closed']), 3000)
})
