import { expect, test } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { OrdersPageState } from './orders-page-state.ts'

test('the counts are those of the latest question, and stay when an answer brings none', async () => {
  const answers: ((answer: FakeAnswer) => void)[] = []
  const server = new FakeServer().on('GET /orders', () => new Promise((resolve) => answers.push(resolve)))
  const orders = new OrdersPageState(testContainer(server), 'vps')
  orders.open()
  const ask = async (status: string) => {
    orders.setFilters({ status })
    const asked = answers.length + 1
    const result = orders.fetchPage(1)
    await expect.poll(() => answers.length).toBe(asked)
    return async (meta: JsonMap) => {
      answers[asked - 1]!(answerWith({ orders: [] }, meta))
      await result
    }
  }
  const answerEarly = await ask('all')
  const answerLate = await ask('active')
  await answerLate({ counts: { active: 2 } })
  await answerEarly({ counts: { active: 9 } })
  expect(orders.state).toMatchObject({ family: 'vps', counts: { active: 2, processing: 0 } })

  const answerLast = await ask('completed')
  await answerLast({})
  expect(orders.state.counts).toMatchObject({ active: 2 })
})
