/*
 * Runs the settings form against a fake server. One test checks that a save keeps what was changed
 * elsewhere, the other that a removed picture can be restored and leaves the draft once it is
 * sent.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { SellerSettings } from './seller-settings.ts'
import { StoreSettingsFormState } from './store-settings-form-state.ts'

test('a vacation that was entered on another phone outlives a new tagline', async () => {
  const call = '/market/seller/settings'
  const settings = { store_name: 'ستاره کارت', tagline: 'تحویل فوری' }
  // The server already has a vacation that the settings loaded by the form don't know of.
  const now = { settings: { ...settings, vacation_until: '1405/12/01' } }
  const server = new FakeServer().on(`GET ${call}`, answerWith(now)).on(`POST ${call}`, answerWith(now))
  const form = new StoreSettingsFormState(testContainer(server))
  form.open()
  form.change({ tagline: 'ارزان و فوری' })
  // Neither these settings nor the edits hold the date, so it can reach the body only through the
  // fresh read before the post.
  await form.submit(SellerSettings.fromJson(settings))
  expect(server.received(`POST ${call}`)[0]?.body).toMatchObject({
    tagline: 'ارزان و فوری',
    vacation_until: '1405/12/01',
  })
})

test('a picture that was taken away can be had back, and is no draft any more once it is sent', async () => {
  const stopWatching = toastQueue.subscribe(() => {})
  const call = '/market/seller/settings'
  const now = { settings: { store_name: 'ستاره کارت' } }
  const server = new FakeServer().on(`GET ${call}`, answerWith(now)).on(`POST ${call}`, answerWith(now))
  const container = testContainer(server)
  const picture = new File(['sign'], 'sign.png')
  const form = new StoreSettingsFormState(container)
  form.open()
  form.change({ tagline: 'ارزان و فوری', picture })
  form.remove('picture')
  // A second state on the same container starts from the draft, so this looks at what was kept,
  // not at what the first form holds.
  expect(new StoreSettingsFormState(container).state.fields.picture).toBeUndefined()
  toastQueue.state.at(-1)!.action!.onPress()
  expect(new StoreSettingsFormState(container).state.fields.picture).toBe(picture)
  await form.submit(SellerSettings.fromJson(now.settings))
  // The tagline has left the draft too, not just the picture.
  expect(new StoreSettingsFormState(container).state.fields).toEqual({})
  stopWatching()
})
