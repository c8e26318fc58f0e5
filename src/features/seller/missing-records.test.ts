/*
 * Loads each of the listed seller records from empty answers and expects the load to reject, so
 * that a page shows an error instead of a record made of default values.
 */
import { expect, test } from 'vitest'
import { loadFromEmptyAnswers } from '#core/api/fake-server.ts'
import { sellerOnboardingProvider } from './application/onboarding-repository.ts'
import { offerFormProvider } from './editor/offer-form-repository.ts'
import { sellerFinanceProvider, sellerPayoutsProvider } from './finance/finance-repository.ts'
import { sellerOrderProvider } from './orders/seller-orders-repository.ts'
import { sellerHubProvider, sellerLevelProvider } from './panel/hub-repository.ts'
import { sellerOfferProvider } from './seller-offers-repository.ts'
import { sellerSettingsProvider } from './settings/settings-repository.ts'

// Each load is wrapped in a function so that it starts inside its own test, not while the table is
// built. The first column only fills the test's name.
test.each([
  ['order', () => loadFromEmptyAnswers(sellerOrderProvider('1'))],
  ['offer', () => loadFromEmptyAnswers(sellerOfferProvider('1'))],
  ['settings', () => loadFromEmptyAnswers(sellerSettingsProvider)],
  ['panel', () => loadFromEmptyAnswers(sellerHubProvider)],
  ['application', () => loadFromEmptyAnswers(sellerOnboardingProvider)],
  ['offer form', () => loadFromEmptyAnswers(offerFormProvider)],
  ['finance', () => loadFromEmptyAnswers(sellerFinanceProvider)],
  ['payouts', () => loadFromEmptyAnswers(sellerPayoutsProvider)],
  ['level', () => loadFromEmptyAnswers(sellerLevelProvider)],
])('an answer without the %s is a failure, not an empty one', async (_, load) => {
  // The assertion is awaited, as the rejection comes later than the call.
  await expect(load()).rejects.toThrow()
})
