/*
 * Pins down how the server's rules are read and worded, where the size limit lies and how a file
 * ending leads to a type.
 */
import { expect, test } from 'vitest'
import {
  attachmentRulesText,
  defaultAttachmentRules,
  mimeTypeForFileName,
  readAttachmentRules,
  validateAttachment,
} from './attachment-rules.ts'

// Missing or unusable fields fall back to the defaults: 'many' gives 10240 KB, shown as 10 MB. A
// number may come as text, such as '1', and 'jpeg' is not listed beside 'jpg'.
test.each([
  [{}, 'حداکثر 5 فایل JPG، PNG، WEBP یا PDF، هر کدام تا \u206610 MB\u2069'],
  [{ types: ['PDF'], max_kb: 512, max_files: '1' }, 'حداکثر 1 فایل PDF، هر کدام تا \u2066512 KB\u2069'],
  [{ types: ['png', 'pdf'], max_kb: 1536 }, 'حداکثر 5 فایل PNG یا PDF، هر کدام تا \u20661.5 MB\u2069'],
  [{ types: ['jpg', 'jpeg'], max_kb: 'many' }, 'حداکثر 5 فایل JPG، هر کدام تا \u206610 MB\u2069'],
])('the rules %j read as one line', (json, text) => {
  expect(attachmentRulesText(readAttachmentRules(json))).toBe(text)
})

// 10240 × 1024 is 10485760 bytes, which is still taken; one more is refused. The first word of the
// message tells which rule spoke.
test.each([
  ['Scan.PDF', 10485760, undefined],
  ['Scan.PDF', 10485761, 'حجم'],
  ['archive.tar.gz', 1, 'فرمت'],
  ['scan', 1, 'فرمت'],
])('%s of %d bytes is taken, or refused by name', (name, size, problem) => {
  const text = validateAttachment(defaultAttachmentRules, { name, size })
  expect(text?.split(' ')[0]).toBe(problem)
  if (text) expect(text).toContain(name)
})

test('an ending decides the type, "constructor" is none', () => {
  expect(['a.b.JPEG', 'a.constructor', 'pdf'].map(mimeTypeForFileName)).toEqual([
    'image/jpeg',
    'application/octet-stream',
    'application/octet-stream',
  ])
})
