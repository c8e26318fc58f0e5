import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openTestClient } from '#backend/test-client.ts'

test('a server is built once its order is paid, and does one thing at a time', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn('09351112233')
  const order = async (body: Record<string, string>) =>
    call('POST', '/vps/orders', { token, key: crypto.randomUUID(), body })
  const servers = async () => (await call('GET', '/vps/services', { token })).data.services
  expect((await order({ plan: 'de-1' })).errors).toHaveProperty('os')
  expect((await order({ plan: 'tr-2', os: 'debian-12' })).meta).toEqual({ reason: 'out_of_stock' })

  const { data } = await order({ plan: 'de-1', os: 'debian-12' })
  backend.orders.markPaid(backend.orders.all.find(({ id }) => id === data.order.id)!)
  expect(await servers()).toMatchObject([{ status: 'provisioning', machine: null }])
  backend.clock.advance(25)
  const [{ id, machine }] = await servers()
  expect(machine).toMatchObject({ state: 'running', has_password: true })

  const act = (action: string) => call('POST', `/vps/services/${id}/actions`, { token, body: { action } })
  expect((await act('reinstall')).errors).toHaveProperty('confirm')
  expect([(await act('stop')).status, (await act('start')).status]).toEqual([200, 409])
  backend.clock.advance(12)
  expect(await servers()).toMatchObject([{ has_open_operation: false, machine: { state: 'stopped' } }])
})

test('the server of an order that nobody pays is gone with it', async () => {
  const { backend, call, signIn } = openTestClient()
  const signedIn = async () => ({ token: (await signIn('09351112233')).access_token })
  const servers = async () => (await call('GET', '/vps/services', await signedIn())).data.services
  await call('POST', '/vps/orders', { ...(await signedIn()), key: crypto.randomUUID(), body: { plan: 'fi-1' } })
  expect(await servers()).toMatchObject([{ status: 'pending' }])
  backend.clock.advance(30 * 60)
  expect(await servers()).toEqual([])
})

test('the sample customer has a server in each state', async () => {
  const { call, signIn } = openTestClient()
  const { access_token: token } = await signIn(sampleMobile)
  const { data } = await call('GET', '/vps/services?per_page=50', { token })
  const states = new Set(data.services.map(({ status }: { status: string }) => status))
  expect([...states].sort()).toEqual(
    [
      'active',
      'archived',
      'failed',
      'grace',
      'pending',
      'provisioning',
      'suspended',
      'terminated',
      'terminating',
    ].sort(),
  )
})
