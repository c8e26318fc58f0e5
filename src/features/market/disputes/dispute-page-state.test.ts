import { expect, test, vi } from 'vitest'
import { attachmentFilesProvider } from '#core/api/attachment-files.ts'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { DisputePageState } from './dispute-page-state.ts'
import { marketDisputeProvider } from './disputes-repository.ts'
import { explainFailedDownload } from './explain-failed-download.ts'

const disputeWith = (...bodies: string[]) =>
  answerWith({ dispute: { id: 'D1', messages: bodies.map((body, index) => ({ id: index + 1, mine: true, body })) } })

function openDispute() {
  const server = new FakeServer().on('GET /market/disputes/D1', disputeWith('کد خطا می‌دهد'))
  const container = testContainer(server)
  const dispute = marketDisputeProvider('D1')
  container.listen(dispute, () => {})
  const page = new DisputePageState(container, 'D1')
  page.open()
  return { server, container, page, shown: () => container.read(dispute).value?.messages.map(({ body }) => body) }
}

test('what is typed and attached while a message is on its way stays for the next one', async () => {
  const { server, page, shown } = openDispute()
  let answer = (_: FakeAnswer) => {}
  server.on('POST /market/disputes/D1/messages', () => new Promise((resolve) => (answer = resolve)))
  const [first, second] = [new File(['1'], '1.png'), new File(['2'], '2.png')]
  Object.assign(page.state, { files: [first] })
  page.setText('عکس اول')
  const sending = page.sendMessage()
  await vi.waitFor(() => expect(server.received('POST /market/disputes/D1/messages')).toHaveLength(1))
  page.setText('عکس اول و دوم')
  Object.assign(page.state, { files: [first, second] })
  server.on('GET /market/disputes/D1', disputeWith('کد خطا می‌دهد', 'عکس اول'))
  answer(answerWith({}))
  await sending
  expect(page.state).toMatchObject({ text: 'و دوم', files: [second], sending: false })
  expect(shown()).toEqual(['کد خطا می‌دهد', 'عکس اول'])
})

const noAnswer = refuseWith('SERVER_ERROR', 500)

test('a message that the server has taken is gone from its field, though the dispute does not load again', async () => {
  const { server, page, shown } = openDispute()
  await vi.waitFor(() => expect(shown()).toHaveLength(1))
  server.on('POST /market/disputes/D1/messages', answerWith({})).on('GET /market/disputes/D1', noAnswer)
  page.setText('منتظرم')
  await page.sendMessage()
  expect(page.state).toMatchObject({ text: '', tried: null })
})

test.each([
  ['without an answer counts as sent once the dispute shows it', noAnswer, ['کد خطا می‌دهد', 'منتظرم'], ''],
  ['without an answer stays in its field when the dispute lacks it', noAnswer, ['کد خطا می‌دهد'], 'منتظرم'],
  [
    'without an answer stays when only another one has come, from a second phone',
    noAnswer,
    ['کد خطا می‌دهد', 'عکس هم دارم'],
    'منتظرم',
  ],
  [
    'that was refused stays, whatever was written from another phone',
    refuseWith('ACTION_NOT_ALLOWED', 409),
    ['کد خطا می‌دهد', 'عکس هم دارم'],
    'منتظرم',
  ],
])('a message %s', async (_, refusal, messages, left) => {
  const { server, page, shown } = openDispute()
  await vi.waitFor(() => expect(shown()).toHaveLength(1))
  server.on('POST /market/disputes/D1/messages', refusal)
  server.on('GET /market/disputes/D1', disputeWith(...messages))
  page.setText('منتظرم')
  await page.sendMessage()
  await vi.waitFor(() => expect(shown()).toEqual(messages))
  expect(page.state.text).toBe(left)
})

test('a message is sent once, though its answer and the dispute got lost and the page was left', async () => {
  const { server, container, page, shown } = openDispute()
  await vi.waitFor(() => expect(shown()).toHaveLength(1))
  server.on('POST /market/disputes/D1/messages', noAnswer).on('GET /market/disputes/D1', noAnswer)
  page.setText('منتظرم')
  await page.sendMessage()
  expect(page.state.text).toBe('منتظرم')
  page.close()

  server.on('GET /market/disputes/D1', disputeWith('کد خطا می‌دهد', 'منتظرم'))
  const again = new DisputePageState(container, 'D1')
  again.open()
  await again.sendMessage()
  expect(again.state.text).toBe('')
  expect(server.received('POST /market/disputes/D1/messages')).toHaveLength(1)
})

test.each([
  ['the same is not sent twice', 'منتظرم', refuseWith('MAINTENANCE', 503), 1],
  ['another one is sent, too', 'منتظرم، لطفاً', noAnswer, 2],
])(
  'after a message that arrived without an answer %s, also when the next try comes to nothing',
  async (_, next, refusal, sent) => {
    const { server, page, shown } = openDispute()
    await vi.waitFor(() => expect(shown()).toHaveLength(1))
    server.on('POST /market/disputes/D1/messages', noAnswer).on('GET /market/disputes/D1', noAnswer)
    page.setText('منتظرم')
    await page.sendMessage()
    server.on('GET /market/disputes/D1', refusal)
    page.setText(next)
    await page.sendMessage()
    expect(page.state.text).toBe(next)

    server.on('POST /market/disputes/D1/messages', answerWith({}))
    server.on('GET /market/disputes/D1', disputeWith('کد خطا می‌دهد', 'منتظرم'))
    await page.sendMessage()
    expect(page.state.text).toBe('')
    expect(server.received('POST /market/disputes/D1/messages')).toHaveLength(sent)
  },
)

test('whoever has emptied the field after a lost answer can say the same once more', async () => {
  const { server, page, shown } = openDispute()
  await vi.waitFor(() => expect(shown()).toHaveLength(1))
  server.on('POST /market/disputes/D1/messages', noAnswer).on('GET /market/disputes/D1', noAnswer)
  page.setText('سلام')
  await page.sendMessage()
  server.on('GET /market/disputes/D1', disputeWith('کد خطا می‌دهد', 'سلام'))
  page.setText('')
  page.setText('سلام')
  await page.sendMessage()
  expect(server.received('POST /market/disputes/D1/messages')).toHaveLength(2)
})

test.each([
  [404, 'این فایل در دسترس نیست.'],
  [429, 'این فایل در دسترس نیست.'],
  [500, 'دریافت فایل انجام نشد. اتصال اینترنت را بررسی کنید.'],
])('a file that the server answers with %i is explained', async (status, message) => {
  const server = new FakeServer().on('GET /market/files/F1', refuseWith('UNKNOWN', status))
  const files = testContainer(server).read(attachmentFilesProvider)
  const file = { path: '/market/files/F1', name: 'F1.pdf', size: 0, mimeType: 'application/pdf' }
  await expect(files.cachedAttachmentFile(file).catch(explainFailedDownload)).rejects.toMatchObject({ message })
})
