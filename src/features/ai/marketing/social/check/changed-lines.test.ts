/*
 * Pins down how two texts are trimmed to their differing middle.
 */
import { expect, test } from 'vitest'
import { changedLines } from './changed-lines.ts'

// In the second case the shared start uses up both old lines, so the repeated line isn't counted
// again from the end.
test.each([
  ['a line went', 'یک\nدو\nسه', 'یک\nسه', 'دو', ''],
  ['a line came, like the one before it', 'یک\nیک', 'یک\nیک\nیک', '', 'یک'],
  ['two lines changed, and one between them did not', 'الف\nب\nپ\nت', 'الف\nب۲\nپ\nت۲', 'ب\nپ\nت', 'ب۲\nپ\nت۲'],
  ['nothing changed', 'یک\nدو', 'یک\nدو', 'یک\nدو', 'یک\nدو'],
])('only what differs is shown: %s', (_, before, after, old, present) => {
  expect(changedLines(before, after)).toEqual([old, present])
})
