import { expect, test } from 'vitest'
import { AppEventBus } from './event-bus.ts'

test.each([
  [{ type: 'order.delivered', order_id: 42 }, ['order 42']],
  [{ type: 'virtual_number.code', vps_id: 'srv' }, ['virtual_number', 'vps srv']],
  [{ type: 'ticket.replied' }, ['support']],
  [{ type: 'code.sale.paid' }, ['sale']],
  [{ type: 'code.sale.paid', sale_id: 's1' }, ['sale s1']],
  [{ type: 'commerce.refund.done' }, ['wallet']],
  [{ type: 'referral.joined' }, ['wallet']],
  [{}, []],
])('the push message %j tells of %j', async (data, changes) => {
  const bus = new AppEventBus()
  const heard: string[] = []
  bus.listen(({ scope, subjectId }) => heard.push(subjectId === null ? scope : `${scope} ${subjectId}`))
  bus.emitForPush(data)
  await Promise.resolve()
  expect(heard).toEqual([...changes, 'notifications'])
})
