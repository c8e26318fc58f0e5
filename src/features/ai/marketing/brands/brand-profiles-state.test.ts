/*
 * Checks that a brand isn't stored twice when the answer to its creation gets lost. A fake server
 * first fails with a timeout and is then given new answers, as if the brand had arrived after all.
 * The tests count the POST and PATCH requests to see whether a retry created a brand or updated
 * the one found.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { BrandProfilesState } from './brand-profiles-state.ts'

const brands = '/ai/brand-profiles'
const lost = () => Promise.reject(new TransportFailure('TIMEOUT'))

test('a new brand whose answer got lost is there once, with what was changed since', async () => {
  // Has the same name as the new brand, so the name alone can't tell them apart; its id, noted
  // before the first attempt, rules it out.
  const old = { id: 'b1', name: 'شمع ماه' }
  const server = new FakeServer().on(`GET ${brands}`, answerWith({ profiles: [old] })).on(`POST ${brands}`, lost)
  const container = testContainer(server)
  await container.read(authStateProvider.notifier).markSignedIn()
  const state = new BrandProfilesState(container)
  state.open()
  // The list fetched after the timeout still holds just b1, so the brand can't be confirmed and
  // the save reports failure.
  expect(await state.save({ name: 'شمع ماه', tone: 'warm' })).toBe(false)
  server
    .on(`GET ${brands}`, answerWith({ profiles: [old, { id: 'b2', name: 'شمع ماه' }] }))
    .on(`PATCH ${brands}/b2`, lost)
  // Now b2 is found as the one unknown id with the name first sent, and the new name goes to it by
  // PATCH, whose answer is lost as well.
  expect(await state.save({ name: 'شمع ماه نو' })).toBe(false)
  server
    .on(`GET ${brands}`, answerWith({ profiles: [old, { id: 'b2', name: 'شمع ماه نو' }] }))
    .on(`PATCH ${brands}/b2`, answerWith({ profile: { id: 'b2' } }))
  // The id b2 is still remembered, so the brand needn't be found by its old name, which the list
  // no longer has.
  expect(await state.save({ name: 'شمع ماه نو' })).toBe(true)
  expect(server.received(`PATCH ${brands}/b2`).at(-1)!.body).toEqual({ name: 'شمع ماه نو' })
  expect(server.received(`POST ${brands}`)).toHaveLength(1)
})

test.each([
  ['the same brand', 'شمع ماه', 1],
  ['another one', 'قهوهٔ صبح', 2],
])('after a lost answer and a new page, %s is stored as what it is', async (_, name, sent) => {
  const server = new FakeServer().on(`GET ${brands}`, answerWith({ profiles: [] })).on(`POST ${brands}`, lost)
  const container = testContainer(server)
  await container.read(authStateProvider.notifier).markSignedIn()
  // A new state remembers nothing itself; what was sent is known only from the draft kept in the
  // container.
  const openPage = () => {
    const state = new BrandProfilesState(container)
    state.open()
    state.startNew()
    return state
  }
  const first = openPage()
  expect(await first.save({ name: 'شمع ماه' })).toBe(false)
  first.close()
  server
    .on(`GET ${brands}`, answerWith({ profiles: [{ id: 'b1', name: 'شمع ماه' }] }))
    .on(`POST ${brands}`, answerWith({ profile: { id: 'b2' } }))
    .on(`PATCH ${brands}/b1`, answerWith({ profile: { id: 'b1' } }))
  // The same name matches the kept draft and updates b1, so one POST stays the total. Another name
  // is a brand of its own and makes it two.
  expect(await openPage().save({ name })).toBe(true)
  expect(server.received(`POST ${brands}`)).toHaveLength(sent)
})
