import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { WritingPreferences } from './writing-preferences.ts'
import { WritingPreferencesState } from './writing-preferences-state.ts'

const config = { languages: [], features: new Set<string>(), preferencesPath: '/ai/writing-preferences' }

const call = '/ai/writing-preferences'
const serverWith = (preferences: JsonMap) =>
  new FakeServer().on(`GET ${call}`, answerWith({ preferences })).on(`PATCH ${call}`, answerWith({}))

test('saving tells the server of every field, and takes away nothing that has none', async () => {
  const preferences = { signature: { ar: 'سارا' }, business_signature: { ar: 'قهوه' } }
  const server = serverWith(preferences)
  const stored = WritingPreferences.fromJson(preferences)
  const state = new WritingPreferencesState(testContainer(server), stored, config)
  state.open()
  state.setText('signature', 'fa', ' سارا ')
  await state.save()
  expect(server.received(`PATCH ${call}`)[0]?.body).toEqual({
    default_language: null,
    default_tone: null,
    default_length: null,
    signature: { fa: 'سارا', en: null, ar: 'سارا' },
    business_signature: { ar: 'قهوه' },
    preferred_greeting: { fa: null, en: null },
    preferred_closing: { fa: null, en: null },
  })
})

test('a text that was typed and not saved is there again, above what was changed elsewhere', async () => {
  const container = testContainer(serverWith({}))
  const open = (json: JsonMap) => new WritingPreferencesState(container, WritingPreferences.fromJson(json), config)
  open({}).setText('signature', 'fa', 'سارا')
  const state = open({ preferred_closing: { fa: 'با احترام' } })
  expect(state.state.texts).toMatchObject({ signature: { fa: 'سارا' }, preferred_closing: { fa: 'با احترام' } })
  state.open()
  await state.save()
  expect(open({ signature: { fa: 'نیلوفر' } }).state.texts.signature.fa).toBe('نیلوفر')
})

test('what another phone has stored meanwhile stays, and shows', async () => {
  const server = serverWith({ default_tone: 'formal', signature: { fa: 'نیلوفر رستمی', en: 'N. Rostami' } })
  const stored = WritingPreferences.fromJson({ signature: { fa: 'نیلوفر', en: 'Niloufar' } })
  const state = new WritingPreferencesState(testContainer(server), stored, config)
  state.open()
  state.setText('signature', 'en', 'Niloufar R.')
  await state.save()
  const signature = { fa: 'نیلوفر رستمی', en: 'Niloufar R.' }
  expect(server.received(`PATCH ${call}`)[0]?.body).toMatchObject({ default_tone: 'formal', signature })
  expect(state.state).toMatchObject({ defaultTone: 'formal', texts: { signature } })
})
