import { expect, test } from 'vitest'
import { moneyFromTomanJson } from './money.ts'

test('an amount sent as toman text keeps its rial amount; anything but an object is none', () => {
  expect(moneyFromTomanJson({ irr: '2625700', toman: '262,570' })).toEqual({
    amount: '2625700',
    formatted: '262,570',
    unit: 'تومان',
  })
  expect(moneyFromTomanJson('262,570')).toBeNull()
})
