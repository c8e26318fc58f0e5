import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { SellerSettings } from './seller-settings.ts'
import { StoreSettingsFormState } from './store-settings-form-state.ts'

test('a vacation that was entered on another phone outlives a new tagline', async () => {
  const call = '/market/seller/settings'
  const settings = { store_name: 'ستاره کارت', tagline: 'تحویل فوری' }
  const now = { settings: { ...settings, vacation_until: '1405/12/01' } }
  const server = new FakeServer().on(`GET ${call}`, answerWith(now)).on(`POST ${call}`, answerWith(now))
  const form = new StoreSettingsFormState(testContainer(server))
  form.open()
  form.change({ tagline: 'ارزان و فوری' })
  await form.submit(SellerSettings.fromJson(settings))
  expect(server.received(`POST ${call}`)[0]?.body).toMatchObject({
    tagline: 'ارزان و فوری',
    vacation_until: '1405/12/01',
  })
})
