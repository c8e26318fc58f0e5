/*
 * Checks that saving a profile keeps a value that appeared on the server after the form was
 * filled. The form begins without an about, the GET answers with one, and only the name is edited;
 * the POST must carry the new name together with the server's about.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { OnboardingSeller } from './seller-onboarding.ts'
import { StoreProfileFormState } from './store-profile-form-state.ts'

test('a description that was written on another phone outlives a new name', async () => {
  const call = '/market/seller/onboarding'
  const seller = { store_name: 'ستاره', slug: 'setareh' }
  const server = new FakeServer()
    .on(`GET ${call}`, answerWith({ seller: { ...seller, about: 'کارت هدیه' } }))
    .on(`POST ${call}/profile`, answerWith({ seller }))
  const form = new StoreProfileFormState(testContainer(server), OnboardingSeller.fromJson(seller), () => {})
  form.open()
  form.change({ storeName: 'ستاره کارت' })
  await form.submit()
  const sent = server.received(`POST ${call}/profile`)[0]?.body
  expect(sent).toMatchObject({ store_name: 'ستاره کارت', slug: 'setareh', about: 'کارت هدیه' })
})
