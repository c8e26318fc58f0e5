/*
 * Pins down how a draft becomes the subject that is sent, and which fields validation refuses. One
 * overview has a single topic and the other none, which switches between the composed and the
 * typed subject.
 */
import { expect, test } from 'vitest'
import { SupportOverview } from '../support-overview.ts'
import { composeSubject, type TicketDraft, validate } from './ticket-draft.ts'

const topics = SupportOverview.fromJson({ categories: [{ id: 7, name: 'کد PlayStation' }] })
const noTopics = SupportOverview.fromJson({})

const draft = (change: Partial<TicketDraft>): TicketDraft => ({
  orderId: undefined,
  subject: '',
  body: 'کد کار نمی‌کند',
  categoryId: undefined,
  ...change,
})

// In the last row 69 letters and two emoji have a length of 73. The cut at 70 falls inside the
// first emoji, and its lone half is dropped.
test.each<[string, Partial<TicketDraft>, string]>([
  ['the topic', { categoryId: 7, body: ' خطا\n\nمی‌دهد ' }, 'کد PlayStation — خطا می‌دهد'],
  ['the order before the topic', { categoryId: 7, orderId: 'VL-1', body: 'سلام' }, 'پیگیری سفارش VL-1 — سلام'],
  ['the first 70 letters', { body: 'a'.repeat(71) }, `درخواست پشتیبانی — ${'a'.repeat(70)}…`],
  ['no half emoji', { body: `${'a'.repeat(69)}😀😀` }, `درخواست پشتیبانی — ${'a'.repeat(69)}…`],
])('the subject is made of %s', (_, change, subject) => {
  expect(composeSubject(draft(change), topics)).toBe(subject)
})

test('without topics the typed subject goes out, without marks that were pasted with it', () => {
  expect(composeSubject(draft({ subject: ' کد \u2066Xbox\u2069 ' }), noTopics)).toBe('کد Xbox')
})

// Refused for length are a subject of 2 letters (at least 5), ' 12 ', which trims to 2 (at least
// 3), and a body one letter over 10,000.
test.each<[Partial<TicketDraft>, SupportOverview, string[]]>([
  [{}, topics, ['category_id']],
  [{ orderId: 'VL-1' }, topics, []],
  [{ subject: 'کد' }, noTopics, ['subject']],
  [{ categoryId: 7, body: ' 12 ' }, topics, ['body']],
  [{ categoryId: 7, body: 'a'.repeat(10_001) }, topics, ['body']],
])('%j', (change, overview, refused) => {
  expect([...validate(draft(change), overview).keys()]).toEqual(refused)
})
