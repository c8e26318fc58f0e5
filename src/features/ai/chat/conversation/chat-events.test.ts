/*
 * Checks how streamed events become a reply. The table pins down which normalized name each raw
 * event gets, and the other tests fold whole event sequences into one progress object and look at
 * the fields that result.
 */
import { expect, test } from 'vitest'
import { newReply } from '../records/reply-progress.ts'
import { applyChatEvent, normalizeChatEventName } from './chat-events.ts'

// Each row holds the event's name, its data and the normalized name. The 'toString' row guards
// against names inherited from Object.prototype.
test.each([
  ['delta', {}, 'delta'],
  ['text.delta', {}, 'delta'],
  ['message', { contract: { event: 'message.completed' } }, 'done'],
  ['block.started', { kind: 'reasoning' }, 'analyzing'],
  ['block.started', {}, 'researching'],
  ['block.delta', { name: 'Luna', sources: 3 }, 'model'],
  ['block.delta', { sources: 3 }, 'researched'],
  ['block.delta', { sources: 0 }, 'researched'],
  ['block.delta', { sources: null, code: 'no_sources' }, 'research_failed'],
  ['block.delta', {}, 'unknown'],
  ['toString', {}, 'unknown'],
])('the event %s with %j is "%s"', (name, data, normalized) => {
  expect(normalizeChatEventName({ name, data })).toBe(normalized)
})

/**
 * Folds the events from left to right, starting from newReply, so their order matters; an event
 * without data gets an empty map.
 */
const replyAfter = (...events: [name: string, data?: Record<string, unknown>][]) =>
  events.reduce((progress, [name, data = {}]) => applyChatEvent(progress, { name, data }), newReply)

test('a later event without an id or a title leaves those that came before', () => {
  const reply = replyAfter(
    ['accepted', { conversation_id: 'c', conversation: { title: 'سفر' }, assistant_message_id: 'a' }],
    ['delta', { text: 'یک ' }],
    ['delta', { text: 5 }],
    ['delta', { text: 'دو' }],
    ['analyzing'],
    ['done', { duration_ms: '1500', charged_credits: 2.5, conversation: { title: '' } }],
  )
  // The numeric delta adds nothing. The duration '1500' is a string, not an integer, so it stays
  // null, while the number 2.5 becomes text.
  expect(reply).toMatchObject({
    conversationId: 'c',
    title: 'سفر',
    text: 'یک دو',
    durationMs: null,
    chargedCredits: '2.5',
  })
})

test('preparations show until the first word, and a picture ends its own waiting', () => {
  expect(replyAfter(['accepted'], ['researching', { found: 4 }])).toMatchObject({ phase: 'researching', found: 4 })
  expect(replyAfter(['delta', { text: 'متن' }], ['researching']).phase).toBe('writing')
  // The second image has no id and is dropped.
  const picture = replyAfter(['generating'], ['image', { images: [{ id: 'p', width: 4, height: 3 }, {}] }])
  expect(picture).toMatchObject({ phase: 'writing', imageReply: true, images: [{ id: 'p', width: 4, height: 3 }] })
})
