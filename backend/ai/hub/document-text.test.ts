import { expect, test } from 'vitest'
import type { DocumentContent } from '#backend/documents/document-blocks.ts'
import { pdfFile } from '#backend/documents/pdf/pdf-file.ts'
import { wordFile } from '#backend/documents/word/word-file.ts'
import { openTestClient } from '#backend/test-client.ts'
import { documentText } from './document-text.ts'

/** Its first line is squeezed to fit. */
const long =
  'در این گزارش کار شش ماه گذشتهٔ کتابخانهٔ محله را مرور می‌کنیم و می‌گوییم برای نیم‌سال بعد چه برنامه‌ای داریم. بیشتر عددها از دفتر امانت است.'

const report: DocumentContent = {
  title: 'گزارش بازار کار (۱۴۰۴) و React',
  blocks: [
    { paragraph: ['زبان C++ و Node.js 22 را در ', { text: 'گزارش رسمی', link: 'https://example.com' }, ' می‌بینید.'] },
    { list: ['رشد ۱۲٪', [{ text: 'نام: ', bold: true }, 'علی (مدیر)']] },
    {
      table: [
        ['کشور', 'سهم'],
        ['ایران', 'نیمی از بازار'],
      ],
    },
    { paragraph: 'In English, from left to right (as it should be).', direction: 'ltr' },
    { paragraph: '0912 345 67 89', direction: 'ltr' },
    { newPage: true },
    { heading: 'صفحهٔ دوم' },
    { paragraph: long },
  ],
}

const pages = [
  [
    '# گزارش بازار کار (۱۴۰۴) و React',
    'زبان C++ و Node.js 22 را در گزارش رسمی می‌بینید.',
    '• رشد ۱۲٪',
    '• نام: علی (مدیر)',
    '| کشور | سهم |',
    '| ایران | نیمی از بازار |',
    'In English, from left to right (as it should be).',
    '0912 345 67 89',
  ],
  ['# صفحهٔ دوم', long],
]

test.each([
  ['docx', wordFile],
  ['pdf', pdfFile],
])('a %s says the same when it is read as when it was written', async (ending, write) => {
  const file = { name: `گزارش.${ending}`, type: '', content: await write(report) }
  expect((await documentText(file))?.map((page) => page.split('\n'))).toEqual(pages)
})

test('a pdf has the signs of formulas and of other scripts too', async () => {
  const text = 'CO₂ + H₂O, π ≈ 3.14, α → β, спасибо'
  const content = await pdfFile({ title: 'Signs', blocks: [{ paragraph: text, direction: 'ltr' }] })
  expect(await documentText({ name: 'a.pdf', type: '', content })).toEqual([`# Signs\n${text}`])
})

test('damaged, empty and foreign files have no text', async () => {
  const whole = wordFile(report)
  const files = [
    ['a.pdf', new TextEncoder().encode('%PDF-1.7 and nothing more')],
    ['a.docx', whole.slice(0, 900)],
    ['a.docx', whole.slice(0, -8)],
    ['a.txt', new TextEncoder().encode(' \n')],
    ['a.xlsx', whole],
  ] as const
  for (const [name, content] of files) expect(await documentText({ name, type: '', content })).toBeUndefined()
})

test('tools read what was sent to them, and see the photos that were sent to the chat', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn('09120000001')
  const send = (path: string, field: string, file: File, fields: Record<string, string> = {}) => {
    const body = new FormData()
    for (const [name, value] of Object.entries(fields)) body.append(name, value)
    body.append(field, file)
    return call('POST', path, { token, body })
  }
  const fields = { idempotency_key: 'a key for a document' }
  const { data } = await send('/ai/documents', 'file', new File([wordFile(report)], 'گزارش.docx'), fields)
  backend.clock.advance(10)
  const owner = backend.owners.of(backend.accounts.byMobile('09120000001'), '')
  expect(backend.uploads.readDocument(owner, data.document.id)).toMatchObject({
    pages: 2,
    pageTexts: pages.map((lines) => lines.join('\n')),
  })

  const photo = new File([new Uint8Array([1, 2, 3])], 'سؤال.jpg', { type: 'image/jpeg' })
  const { data: sent } = await send('/ai/files', 'files[]', photo)
  expect([...backend.chatFiles.find(owner, sent.files[0].id).content]).toEqual([1, 2, 3])
})
