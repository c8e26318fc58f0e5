/*
 * Encodes a form and reads it back with the platform's own multipart parser.
 */
import { expect, test } from 'vitest'
import { encodeBody } from './request-body.ts'

test('a form arrives as it was filled in, each line break as one character', async () => {
  const form = new FormData()
  form.append('text', 'سلام\nدو\n')
  form.append('text', '')
  // Quotes and line breaks would end the part's header early; this name travels as a
  // %22b%22%0D%0A, while the file's bytes go unchanged.
  form.append('a "b"\r\n', new File(['\n\r\0'], 'فاکتور "۱".pdf', { type: 'application/pdf' }))
  const { type, content } = encodeBody(form)
  const read = await new Response(content, { headers: { 'Content-Type': type } }).formData()
  expect(read.getAll('text')).toEqual(['سلام\nدو\n', ''])
  const file = read.get('a "b"\r\n') as File
  expect([file.name, file.type, await file.text()]).toEqual(['فاکتور "۱".pdf', 'application/pdf', '\n\r\0'])
})
