/*
 * Runs a whole in-memory back end through one thread with two readers, moving its clock by hand to
 * see when the pretend answer arrives and what each reader then has unread.
 */
import { expect, test } from 'vitest'
import { createBackend } from '#backend/create-backend.ts'
import { Owner } from './owner.ts'

test('pretend people answer in their time, and each reader has their own unread messages', () => {
  const { accounts, clock, threads } = createBackend()
  const [buyer, seller, stranger] = ['1', '2', '3'].map((digit) => accounts.create(`0935000000${digit}`))
  let isOpen = true
  const thread = threads.open({
    readers: [buyer!, seller!],
    answer: ({ body }) => (isOpen ? { author: 'staff', body: `دربارهٔ «${body}»` } : undefined),
  })
  const file = { name: 'a.txt', type: 'text/plain', content: new Uint8Array([1]) }
  const { files } = thread.write({ author: 'customer', from: buyer, body: 'کد', files: [file] })
  const unread = () => [thread.unread(buyer!), thread.unread(seller!)]
  // Buyer first, then seller: nobody's own message counts as unread to them.
  expect(unread()).toEqual([0, 1])
  expect([buyer, seller, stranger, undefined].map((one) => files[0]!.isFor(new Owner(one)))).toEqual([
    true,
    true,
    false,
    false,
  ])

  // One second short of the ten that an answer takes.
  clock.advance(9)
  expect(thread.messages).toHaveLength(1)
  clock.advance(60)
  expect(thread.messages.map(({ body }) => body)).toEqual(['کد', 'دربارهٔ «کد»'])
  expect(unread()).toEqual([1, 2])
  thread.markRead(buyer!)
  expect(unread()).toEqual([0, 2])

  // Read only when the answer falls due, so this write brings one message, not two.
  isOpen = false
  thread.write({ author: 'seller', from: seller, body: 'سلام' })
  clock.advance(60)
  expect(thread.messages).toHaveLength(3)
  expect(unread()).toEqual([1, 2])
})
