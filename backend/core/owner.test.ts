import { expect, test } from 'vitest'
import { Accounts } from './accounts.ts'
import { Clock } from './clock.ts'
import { OwnedThings, Owners } from './owner.ts'

const phone = 'phone-a'

test('what a guest made goes over to whoever signs in on that phone, and the next guest starts afresh', () => {
  const owners = new Owners()
  const things = new OwnedThings('این متن پیدا نشد.')
  const sara = new Accounts(new Clock()).create('09350000001')
  const guest = owners.of(undefined, phone)
  const text = things.add({ id: 'text', owner: guest })
  things.add({ id: 'other', owner: owners.of(undefined, 'phone-b') })
  expect(things.of(owners.of(undefined, phone))).toEqual([text])

  owners.signIn(sara, phone)
  expect(things.find(owners.of(sara, 'phone-c'), 'text')).toBe(text)
  expect(guest.customer).toBe(sara)
  expect(things.of(owners.of(undefined, phone))).toEqual([])
  expect(() => things.find(owners.of(undefined, phone), 'text')).toThrow('این متن پیدا نشد.')
})
