/*
 * Covers phone numbers, ids and links, while a price stays: its commas leave runs shorter than the
 * eight digits a number needs.
 */
import { expect, test } from 'vitest'
import { coverContacts } from './cover-contacts.ts'

test.each([
  ['به 0912 345 6789 زنگ بزنید', 'به ••• زنگ بزنید'],
  ['شماره‌ام ۰۹۱۲۳۴۵۶۷۸۹ است', 'شماره‌ام ••• است'],
  ['آیدی @arman_card یا t.me/arman', 'آیدی ••• یا •••'],
  ['از https://pay.example/1 بپردازید', 'از ••• بپردازید'],
  ['دو عدد 10 دلاری به قیمت 1,650,000 تومان', 'دو عدد 10 دلاری به قیمت 1,650,000 تومان'],
])('%s', (text, covered) => {
  expect(coverContacts(text)).toBe(covered)
})
