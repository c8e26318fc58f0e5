/*
 * Pins down how server records become chat messages, and what happens to missing, malformed or
 * unknown values. The cases go through the real readers from JSON to record, so they also cover
 * the defaults those readers apply.
 */
import { expect, test } from 'vitest'
import { chatFailureText } from './chat-failure-text.ts'
import { ChatMessage } from './chat-message.ts'
import { ChatServerMessage, ConversationPage } from './conversation-page.ts'
import { ChatAttachment, isImageFile } from './message-records.ts'
import { nonEmptyText } from './reply-progress.ts'

test('a message is read from whatever the server leaves out', () => {
  // A total left out becomes 1, a duration sent as text is not parsed, and neither the source with
  // an empty address nor the bare string survives.
  const message = ChatServerMessage.fromJson({
    version: { index: 2 },
    duration_ms: '1500',
    citations: [{ url: '' }, 'x'],
  })
  expect(message).toMatchObject({ versionIndex: 2, versionTotal: 1, durationMs: null, citations: [], suggestions: [] })
})

// Without a domain the host of the address is used; an address that can't be parsed is itself the
// title. The escapes are the Unicode marks that isolate a left-to-right run, so Latin names keep
// their order within Persian text.
test.each([
  [{ url: 'https://news.example/a' }, 'news.example', '\u2066news.example\u2069'],
  [{ url: 'no address' }, null, '\u2066no address\u2069'],
  [{ url: 'https://a.example', domain: 'خبر' }, 'خبر', 'خبر'],
])('the source %j is known by its domain %s', (citation, domain, title) => {
  const { citations } = ChatServerMessage.fromJson({ citations: [citation] })
  expect(citations).toEqual([{ url: citation.url, index: null, domain, title }])
})

// The type follows from `kind` when the server omits it, yet a "document" with an image MIME type
// still counts as an image.
test.each([
  [{ kind: 'image' }, 'image', true],
  [{ kind: 'document' }, 'file', false],
  [{ kind: 'document', mime_type: 'image/png' }, 'file', true],
])('the attachment %j has the type %s', (json, type, isImage) => {
  const attachment = ChatAttachment.fromJson(json)
  expect([attachment.type, isImageFile(attachment)]).toEqual([type, isImage])
})

// The status doubles as the failure code, but only where there is a failure text; a user's own
// message gets neither, even when it failed.
test.each([
  ['assistant', 'partial', 'partial', 'این پاسخ نیمه‌کاره ماند.'],
  ['assistant', 'failed', 'failed', 'پاسخی برای این پیام ساخته نشد.'],
  ['assistant', 'complete', null, null],
  ['user', 'failed', null, null],
])('a message of the %s that is "%s" fails with %s', (role, status, failureCode, failureText) => {
  const message = ChatMessage.fromServer(ChatServerMessage.fromJson({ id: 'm', role, status }))
  expect(message).toMatchObject({ id: 'm', serverId: 'm', isUser: role === 'user', failureCode, failureText })
})

test('a page whose cursor is no number is refused: older messages would be lost', () => {
  // A fractional cursor is cut to 12, whereas the text '12' throws.
  expect(ConversationPage.fromJson({}, { has_more: true, before: 12.7 })).toMatchObject({ hasMore: true, before: 12 })
  expect(() => ConversationPage.fromJson({}, { before: '12' })).toThrow()
})

test('values of reply events are texts or nothing', () => {
  // Zero-length text becomes null like an absent value, and numbers turn into text.
  expect([12.5, '', null, undefined, 'x'].map(nonEmptyText)).toEqual(['12.5', null, null, null, 'x'])
})

test('a failed picture has words of its own', () => {
  // The set's size tells whether a picture and a text reply read differently: 2 for separate
  // sentences, 1 for a shared one.
  const texts = (code: string | null) => new Set([chatFailureText(code, true), chatFailureText(code, false)]).size
  expect([texts('generation_failed'), texts('stream_failed'), texts(null)]).toEqual([2, 1, 1])
  expect(chatFailureText('new_code', true)).toBe('پاسخ کامل نشد. دوباره تلاش کنید.')
})
