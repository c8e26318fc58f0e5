import { expect, test } from 'vitest'
import { orderJson } from '#backend/core/order-json.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { correctHeaders } from '#backend/correct-headers.ts'
import { openTestClient } from '#backend/test-client.ts'

const mobile = '09351112233'

test('support answers, the answer is news until it is read, and only its owner reads a ticket', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn(mobile)
  const { access_token: stranger } = await signIn('09351112244')

  const send = (path: string, fields: Record<string, string>, file?: File) => {
    const body = new FormData()
    for (const [name, value] of Object.entries(fields)) body.append(name, value)
    if (file) body.append('attachments[]', file)
    return call('POST', path, { body, token })
  }

  const ticket = { subject: 'کد فعال نمی‌شود', body: 'سلام، کد خطا می‌دهد.', category_id: '1' }
  const { data } = await send('/support/tickets', ticket, new File(['x'], 'shot.png', { type: 'image/png' }))
  const { id, messages } = data.ticket
  const [{ id: file }] = messages[0].attachments
  const statusFor = async (asker: string) => {
    const headers = { ...correctHeaders(), Authorization: `Bearer ${asker}` }
    const request = new Request(`http://localhost/api/v1/support/attachments/${file}`, { headers })
    return (await backend.fetch(request)).status
  }
  expect([await statusFor(token), await statusFor(stranger)]).toEqual([200, 404])
  expect((await call('GET', `/support/tickets/${id}`, { token: stranger })).code).toBe('NOT_FOUND')

  backend.clock.advance(10)
  const unread = async () => (await call('GET', '/support/tickets', { token })).data.tickets[0].unread
  expect(await unread()).toBe(1)
  expect((await call('GET', `/support/tickets/${id}`, { token })).data.ticket.messages).toHaveLength(2)
  expect(await unread()).toBe(0)

  expect((await send('/support/tickets', ticket, new File(['x'], 'a.exe'))).errors).toHaveProperty(['attachments.0'])
  await send('/support/tickets', ticket)
  await send('/support/tickets', ticket)
  expect((await call('GET', '/support/overview', { token })).data.limit_reached).toBe(true)
  expect((await send('/support/tickets', ticket)).code).toBe('ACTION_NOT_ALLOWED')
  await call('POST', `/support/tickets/${id}/close`, { token })
  expect((await send('/support/tickets', ticket)).success).toBe(true)
  expect(backend.faults).toEqual([])
})

test('whatever was ordered, its way to support names the order', () => {
  const { accounts, orders } = openTestClient().backend
  const routes = orders.of(accounts.byMobile(sampleMobile)!).map((order) => {
    const actions = orderJson(order).actions as { key: string; route: string }[]
    return [order.id, actions.find(({ key }) => key === 'contact_support')?.route]
  })
  expect(routes).toEqual(routes.map(([id]) => [id, `/support/new?order=${id}`]))
})
