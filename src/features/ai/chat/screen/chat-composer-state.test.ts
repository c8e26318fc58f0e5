/*
 * Tests when the composer may send, and what becomes of a message whose sending is refused, under
 * way or left without an answer. Real controllers run against a fake server. New controllers on
 * the same container play a second visit to the page, so a text that reappears in them has
 * outlived the first ones. The longer tests depend on the order of their steps, as the server's
 * answers are replaced in between.
 */
import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { TransportFailure } from '#core/api/http/http-transport.ts'
import { ComposerAttachments } from '../composer/composer-attachments.ts'
import { AiChatController } from '../conversation/ai-chat-controller.ts'
import { ChatComposerState, canSendComposer, chatPlace } from './chat-composer-state.ts'

// Code that reads the navigator finds an object without its usual properties.
vi.stubGlobal('navigator', {})

/**
 * The stream holds the accepted event alone: the question is taken and has its ids, but no text of
 * a reply follows.
 */
const reply = {
  status: 200,
  body: 'event: accepted\ndata: {"conversation_id":"c","user_message_id":"q","assistant_message_id":"a"}\n\n',
  headers: { 'Content-Type': 'text/event-stream' },
}

const uploaded = { id: 'f', name: 'a.png', kind: 'image', mimeType: null, sizeBytes: 1 }
const file = { id: 'f0', file: new File([], 'a.png'), failed: false }

// The limit is 10 after trimming. A blank text passes with an uploaded file, while a file that is
// pending or has failed stops even a written question.
test.each([
  ['  ', [], false],
  ['  ', [{ ...file, uploaded }], true],
  ['سؤال', [file], false],
  ['سؤال', [{ ...file, failed: true }], false],
  [` ${'a'.repeat(10)} `, [], true],
  ['a'.repeat(11), [], false],
])('"%s" with the files %j can be sent: %s', (text, files, canSend) => {
  expect(canSendComposer({ text, files, limit: 10 })).toBe(canSend)
})

test('a message that comes back stands before what was typed meanwhile, and only once', async () => {
  const container = testContainer(new FakeServer().on('POST /ai/chat', refuseWith('INSUFFICIENT_BALANCE', 402)))
  const chat = new AiChatController(container, null)
  const composer = new ChatComposerState(container, chat, new ComposerAttachments(container, 'new'), ' سؤال ')
  chat.open()
  composer.open()
  // Not awaited yet, so that the next text is typed while this one is under way. The refusal then
  // puts the first message, trimmed, on a line before it.
  const sending = composer.sendComposerMessage()
  composer.setText('و یک چیز دیگر')
  await sending
  expect(composer.state.text).toBe('سؤال\nو یک چیز دیگر')
  // Emptying the field must not bring the returned message back again.
  composer.setText('')
  expect(composer.state.text).toBe('')
})

test.each([
  ['refused while its page was closing', refuseWith('SESSION_REVOKED', 401), 'سؤال'],
  ['taken', reply, ''],
])('a new chat begins with the message before it, which was %s: "%s"', async (_, answer, found) => {
  const container = testContainer(new FakeServer().on('POST /ai/chat', answer))
  // Each call makes a new pair, and only the container connects it with the one before.
  const open = () => {
    const chat = new AiChatController(container, null)
    return { chat, composer: new ChatComposerState(container, chat, new ComposerAttachments(container, 'new')) }
  }
  const { chat, composer } = open()
  chat.open()
  composer.open()
  composer.setText('سؤال')
  const sending = composer.sendComposerMessage()
  // The question is found by a second chat although no answer has come yet.
  expect(open().composer.state.text).toBe('سؤال')
  // Both close before the answer arrives, so its effect must not depend on an open page: a refused
  // question is there for the next chat, a taken one is gone.
  composer.close()
  chat.close()
  await sending
  expect(open().composer.state.text).toBe(found)
})

test('a question that was typed on another page is there again when nobody has sent it', () => {
  const container = testContainer(new FakeServer())
  const open = (prompt?: string) => {
    const chat = new AiChatController(container, null)
    const composer = new ChatComposerState(container, chat, new ComposerAttachments(container, 'new'), prompt)
    composer.open()
    return composer
  }
  // Closed without a send, so the next visit, which brings no prompt, must find the text.
  open('سؤالی که با زحمت نوشته شد').close()
  expect(open().state.text).toBe('سؤالی که با زحمت نوشته شد')
})

test('what a lost answer left in the composer goes once it stands in the chat; what was changed stays, with its photo', async () => {
  const now = new Date().toISOString()
  const asked = { id: 'q', role: 'user', text: 'این چیست؟', created_at: now }
  // Sending ends in a timeout, which leaves open whether the question has arrived; the
  // conversations and their messages can tell.
  const server = new FakeServer()
    .on('POST /ai/files', answerWith({ files: [{ id: 'f' }] }))
    .on('POST /ai/chat', () => Promise.reject(new TransportFailure('TIMEOUT')))
    .on('GET /ai/conversations', answerWith({ conversations: [{ id: 'c', activity_at: now }] }))
  const container = testContainer(server)
  const open = (id: string | null) => {
    const attachments = new ComposerAttachments(container, chatPlace(id))
    const chat = new AiChatController(container, id)
    const composer = new ChatComposerState(container, chat, attachments)
    // Parts are opened from the attachments to the composer and closed in the opposite order.
    for (const part of [attachments, chat, composer]) part.open()
    const close = () => [composer, chat, attachments].forEach((part) => void part.close())
    return { attachments, composer, close, content: () => [composer.state.text, attachments.state.files.length] }
  }
  const first = open(null)
  await first.attachments.addComposerFiles([new File(['x'], 'a.png')])
  first.composer.setText('این چیست؟')
  await first.composer.sendComposerMessage()
  // From now on the first question stands in conversation 'c', as if only its answer had been
  // lost.
  server.on('GET /ai/conversations/c/messages', answerWith({ messages: [asked] }))
  first.composer.setText('این گل چیست؟')
  // Makes no second POST, as the count below shows. The changed text and its photo are found in
  // 'c' afterwards, and a new chat is empty.
  await first.composer.sendComposerMessage()
  expect(server.received('POST /ai/chat')).toHaveLength(1)
  first.close()
  expect(open(null).content()).toEqual(['', 0])
  const second = open('c')
  expect(second.content()).toEqual(['این گل چیست؟', 1])

  // The server's answer to a POST is still a timeout, so text and photo must outlast this attempt
  // too.
  await second.composer.sendComposerMessage()
  expect(second.content()).toEqual(['این گل چیست؟', 1])
  second.close()
  const messages = [asked, { ...asked, id: 'q2', text: 'این گل چیست؟' }]
  server.on('GET /ai/conversations/c/messages', answerWith({ messages }))
  const third = open('c')
  // Now that the changed question stands in 'c' as well, text and photo go. The messages arrive
  // after open has returned, hence the wait.
  await vi.waitFor(() => expect(third.content()).toEqual(['', 0]))
})

test('whoever has found a lost message in its conversation begins a new chat without it, and sends there what they like', async () => {
  const created_at = new Date().toISOString()
  const server = new FakeServer().on('POST /ai/chat', () => Promise.reject(new TransportFailure('TIMEOUT')))
  const container = testContainer(server)
  const open = (id: string | null) => {
    const chat = new AiChatController(container, id)
    const composer = new ChatComposerState(container, chat, new ComposerAttachments(container, chatPlace(id)))
    for (const part of [chat, composer]) part.open()
    return { chat, composer, close: () => [composer, chat].forEach((part) => void part.close()) }
  }
  // Lets the server show one message in a conversation, visits it, and returns what a new chat
  // then begins with. Without the wait the visit would end before the message had loaded.
  const found = async (id: string, text: string) => {
    server.on(
      `GET /ai/conversations/${id}/messages`,
      answerWith({ messages: [{ id, role: 'user', text, created_at }] }),
    )
    const { chat, close } = open(id)
    await vi.waitFor(() => expect(chat.state.messages).toHaveLength(1))
    close()
    const next = open(null)
    next.close()
    return next.composer.state.text
  }
  const { composer, close } = open(null)
  composer.setText('سؤال')
  await composer.sendComposerMessage()
  close()
  // Another question in another conversation proves nothing about the lost one, which stays; the
  // same text in 'c' removes it.
  expect(await found('other', 'سؤال دیگر')).toBe('سؤال')
  expect(await found('c', 'سؤال')).toBe('')

  const second = open(null)
  second.composer.setText('سؤال بعدی')
  await second.composer.sendComposerMessage()
  // Typed after the loss, so it is a message of its own and must stay when the lost one is found.
  second.composer.setText('سؤال تازه')
  second.close()
  expect(await found('c', 'سؤال بعدی')).toBe('سؤال تازه')
  // Counted before the last send, which has to reach the server at the first attempt.
  const sent = server.received('POST /ai/chat').length
  // Nobody has to be told of it once more.
  await open(null).composer.sendComposerMessage()
  expect(server.received('POST /ai/chat').length).toBeGreaterThan(sent)
})
