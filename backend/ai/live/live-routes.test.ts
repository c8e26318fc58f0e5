/*
 * Tests live calls in two ways. The first test goes through the HTTP routes with a signed-in
 * client and reads the saved conversation back, so it covers the whole path from a reported
 * transcript to stored messages. The second works on LiveCalls directly with a clock that it moves
 * by hand, as silence and used-up time need minutes to pass.
 */
import { expect, test } from 'vitest'
import { Conversations } from '#backend/ai/chat/conversations.ts'
import { Clock } from '#backend/core/clock.ts'
import { Files } from '#backend/core/files.ts'
import { Owner } from '#backend/core/owner.ts'
import { openTestClient } from '#backend/test-client.ts'
import { LiveCalls } from './live-calls.ts'

const sessions = '/ai/live-voice/sessions'
const line = (text: string, role = 'user') => ({ role, text })

async function openCalls() {
  const { call, signIn } = openTestClient()
  const { access_token: token } = await signIn('09351112255')
  // A new key goes with each post, so that no two posts of a test count as repeats of one another
  // on the idempotent routes.
  const post = async (path: string, body: object) =>
    (await call('POST', path, { token, key: crypto.randomUUID(), body: { ...body } })).data
  const start = async (body = {}) => (await post(sessions, { voice: 'female', ...body })).session.id as string
  const texts = async (id: string) =>
    (await call('GET', `/ai/conversations/${id}/messages`, { token })).data.messages.map(
      ({ text }: { text: string }) => text,
    )
  return { post, start, texts }
}

test('what was said becomes a conversation, with which the next call can go on', async () => {
  const { post, start, texts } = await openCalls()
  const first = await start()
  await post(`${sessions}/${first}/usage`, { usage: {}, transcript: [line('سلام')] })
  const ended = await post(`${sessions}/${first}/end`, {
    reason: 'customer_ended',
    transcript: [line('بله؟', 'assistant')],
  })
  expect(await texts(ended.conversation_id)).toEqual(['سلام', 'بله؟'])

  const second = await start({ conversation: ended.conversation_id })
  const again = { reason: 'customer_ended', transcript: [line('دوباره سلام')] }
  expect((await post(`${sessions}/${second}/end`, again)).conversation_id).toBe(ended.conversation_id)
  // Two lines from the first call and one from the second, all in the same conversation.
  expect(await texts(ended.conversation_id)).toHaveLength(3)
})

test('a call that falls silent ends by itself and costs no time after that; the day’s time runs out', () => {
  const clock = new Clock()
  const calls = new LiveCalls(clock, new Conversations(clock, new Files()))
  const owner = new Owner()
  const silent = calls.open(owner, undefined)
  clock.advance(100)
  // The call was last heard of at its start and ends 60 seconds later, but its end is set back to
  // that last moment. So it took 0 of the 1200 seconds.
  expect([calls.isCalling(owner), calls.remainingOf(owner)]).toEqual([false, 1200])
  expect(calls.statusJson(silent)).toMatchObject({ terminate: 'ended_elsewhere' })

  const call = calls.open(owner, undefined)
  // Steps of 59 seconds stay just under the 60 after which a silent call ends. The 21 steps make
  // 1239 seconds, more than the 1200 of a day, so it is the limit that stops this call and not
  // silence.
  for (let minute = 0; minute < 21; minute++) {
    clock.advance(59)
    calls.hearOf(call)
  }
  expect(calls.statusJson(call)).toMatchObject({ terminate: 'limit_reached', remaining_seconds: 0 })
  expect(calls.remainingOf(owner)).toBe(0)
  clock.stop()
})
