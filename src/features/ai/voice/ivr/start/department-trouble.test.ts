/*
 * Checks in a table which departments and operator keys bring a warning, and which names it
 * mentions.
 */
import { expect, test } from 'vitest'
import { departmentTrouble } from './department-trouble.ts'

// The digit ۱ clashes with 1, the space in '1 ' is ignored, and a row without a name can't clash.
test.each([
  [
    [
      ['فروش', '1'],
      ['مالی', '2'],
    ],
    '0',
    undefined,
  ],
  [
    [
      ['فروش', '1'],
      ['مالی', '۱'],
    ],
    '',
    /«فروش».*«مالی»/,
  ],
  [[['فروش', '1']], '1 ', /«فروش».*«اپراتور»/],
  [
    [
      ['فروش', ''],
      ['مالی', ''],
    ],
    '',
    /«فروش» عددی ندارد/,
  ],
  [
    [
      ['', '1'],
      ['مالی', '1'],
    ],
    '',
    undefined,
  ],
])('%j and the operator on "%s": %s', (rows, operatorKey, trouble) => {
  const told = departmentTrouble(
    rows.map(([name = '', key = '']) => ({ name, key })),
    operatorKey,
  )
  // A row without a pattern expects no warning at all.
  if (trouble) expect(told).toMatch(trouble)
  else expect(told).toBeUndefined()
})
