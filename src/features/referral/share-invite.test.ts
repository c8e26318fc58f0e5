/*
 * Checks what the messengers receive and when a native share is counted. The addresses are parsed
 * back with URL, so the comparison is with the decoded values and not with the escaping. For the
 * share sheet a fixed outcome is mocked, and the posted events are read from a fake server.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { type ShareOutcome, shareSheet } from '#platform/share-sheet.ts'
import { shareInviteNatively, telegramShareAddress, whatsappShareAddress } from './share-invite.ts'

afterEach(() => void vi.restoreAllMocks())

/**
 * The link has a query and a space of its own; unescaped, its & would cut the outer parameter
 * short.
 */
const link = 'https://shop.test/invite/AB12?from=a&to=b c'

test('what the messengers get is exactly the invitation', () => {
  const invitation = { link, shareText: 'با \u2066Varnelo\u2069 & دوستان' }
  const telegram = new URL(telegramShareAddress(invitation))
  const whatsapp = new URL(whatsappShareAddress(invitation))
  expect([...telegram.searchParams]).toEqual([
    ['url', link],
    ['text', 'با Varnelo & دوستان'],
  ])
  expect([...whatsapp.searchParams]).toEqual([['text', `با Varnelo & دوستان ${link}`]])
  // Without a share text the message is the bare link, with no space before it.
  expect(new URL(whatsappShareAddress({ link, shareText: '' })).searchParams.get('text')).toBe(link)
})

test.each<[ShareOutcome, object[]]>([
  ['shared', [{ event: 'invite_shared', channel: 'native' }]],
  ['dismissed', []],
])('a share sheet that was %s counts %j', async (outcome, events) => {
  const server = new FakeServer().on('POST /referral/events', answerWith({}))
  vi.spyOn(shareSheet, 'share').mockResolvedValue(outcome)
  await shareInviteNatively(testContainer(server), { link, shareText: '' })
  // The event is posted without being awaited, so one timer turn lets it arrive before the server
  // is asked.
  await new Promise((resolve) => setTimeout(resolve))
  expect(server.received('POST /referral/events').map(({ body }) => body)).toEqual(events)
})
