import { expect, test } from 'vitest'
import { loadFromEmptyAnswers } from '#core/api/fake-server.ts'
import { AccountSummary } from './account-summary.ts'
import { accountSummaryProvider } from './providers.ts'

test('an account with nothing in it still reads', () => {
  expect(AccountSummary.fromJson({ customer: 'none', notification_preferences: { promotional: null } })).toEqual({
    customer: {
      name: '',
      displayName: null,
      maskedMobile: '',
      avatarUrl: null,
      displayNameLocked: false,
      kyc: expect.objectContaining({ status: 'not_required', isApplicable: false, required: false }),
    },
    serviceUpdates: true,
    promotional: true,
    restrictions: [],
    salesCount: 0,
  })
})

test('an answer without the account is a failure: a switch would store the defaults of the others', async () => {
  await expect(loadFromEmptyAnswers(accountSummaryProvider)).rejects.toThrow()
})

test.each([
  [{ sales_count: '3' }, 3],
  [{ sales_count: 3.7 }, 3],
  [{ sales_count: null, customer: { sales_count: 2 } }, 2],
  [{ sales_count: 'many', customer: { sales_count: 2 } }, 0],
])('%j counts %i sales', (json, count) => {
  expect(AccountSummary.fromJson(json).salesCount).toBe(count)
})

test('a restriction says its message, or else its scope', () => {
  const restrictions = [
    { message: 'خرید Apple بسته است', scope_label: 'خرید' },
    { message: null, scope_label: 'فروش' },
    { message: '', scope_label: 'خرید' },
    {},
    'خرید',
  ]
  expect(AccountSummary.fromJson({ restrictions }).restrictions).toEqual(['خرید \u2066Apple\u2069 بسته است', 'فروش'])
})
