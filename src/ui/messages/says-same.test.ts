/*
 * Runs saysSame over pairs of a sent and a shown text, with the answer expected for each.
 */
import { expect, test } from 'vitest'
import { saysSame } from './says-same.ts'

test.each([
  ['with other line breaks', 'سلام\r\n\r\nکد خطا می‌دهد ', 'سلام\nکد خطا می‌دهد', true],
  [
    'with its contacts covered',
    'به 0912 123 4567 زنگ بزنید یا @ali_shop (شب‌ها).',
    'به ••• زنگ بزنید یا ••• (شب‌ها).',
    true,
  ],
  ['with more in it', 'کد دوم', 'کد دوم هم', false],
  ['of other words between what is covered', 'به 09121234567 پیام بدهید', 'به ••• زنگ بزنید', false],
  ['without words', 'کد دوم', null, false],
])('a message %s is recognised or not', (_, sent, shown, expected) => {
  // A null body is compared as an empty text, so it matches no message that has words.
  expect(saysSame(sent, shown)).toBe(expected)
})
