import { expect, test } from 'vitest'
import { apiPath } from './paths.ts'

test('a path takes each value as one segment', () => {
  expect(apiPath`/orders/${'a/b?c'}/items/${3}`).toBe('/orders/a%2Fb%3Fc/items/3')
  for (const climb of ['..', '.', '']) expect(() => apiPath`/me/sessions/${climb}`).toThrow('no path segment')
})
