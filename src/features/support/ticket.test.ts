import { expect, test } from 'vitest'
import { loadFromEmptyAnswers } from '#core/api/fake-server.ts'
import { supportOverviewProvider } from './providers.ts'
import { SupportTicket, TicketMessage } from './ticket.ts'
import { TicketAttachment } from './ticket-attachment.ts'

test.each([
  [{}, 'file'],
  [{ mime_type: 'image/png' }, 'image'],
  [{ mime_type: 'audio/mp4' }, 'voice'],
  [{ mime_type: 'audio/mpeg', kind: 'file' }, 'file'],
  [{ mime_type: 'application/ogg', kind: 'voice' }, 'voice'],
  [{ mime_type: 'image/png', kind: 'scan' }, 'file'],
])('an attachment with %j is shown as %s', (json, kind) => {
  expect(TicketAttachment.fromJson(json).kind).toBe(kind)
})

test('a voice message without readable levels still plays', () => {
  const recording = (levels: unknown) => TicketAttachment.fromJson({ kind: 'voice', levels }).recording
  expect([...Array.from(recording('AH//').levels)]).toEqual([0, 127, 255])
  for (const unreadable of [undefined, '', '?']) expect(recording(unreadable).levels).toHaveLength(0)
})

test('a server that says nothing lets one reply, but neither close nor reopen', () => {
  const allowed = (json: object) => {
    const { canReply, canClose, canReopen } = SupportTicket.fromJson({ ...json })
    return [canReply, canClose, canReopen]
  }
  expect([allowed({}), allowed({ can_reply: null }), allowed({ can_reply: false })]).toEqual([
    [true, false, false],
    [true, false, false],
    [false, false, false],
  ])
  expect(
    ['customer', 'system', 'Customer', undefined].map((author) => TicketMessage.fromJson({ author }).author),
  ).toEqual(['customer', 'system', 'support', 'support'])
})

test('an answer without the topics and rules of new tickets is a failure, not a form without them', async () => {
  await expect(loadFromEmptyAnswers(supportOverviewProvider)).rejects.toThrow()
})
