/*
 * Checks how the model catalog is read, searched and reloaded. The first two tables run on plain
 * JSON; the last test drives the real provider against a fake server and counts the requests for
 * models.
 */
import { expect, test } from 'vitest'
import { answerWith, FakeServer, testContainer } from '#core/api/fake-server.ts'
import { aiAccountSummaryProvider } from '#features/ai/hub/account/providers.ts'
import { AiModel, AiModelCatalog } from './ai-model-catalog.ts'
import { modelCatalogProvider } from './providers.ts'
import { searchModels } from './search-models.ts'

// Each row names just the fields it is about, since `toMatchObject` ignores the others. The empty
// object shows that a model is allowed and available unless the server says `false`, and an
// estimate label counts only when `available` is set beside it.
test.each([
  [{}, { allowed: true, available: true, estimateLabel: null }],
  [
    { access: { allowed: false, message: 'فقط در پلن حرفه‌ای' } },
    { allowed: false, accessMessage: 'فقط در پلن حرفه‌ای' },
  ],
  [{ available: false }, { available: false }],
  [{ estimate: { label: 'دو اعتبار' } }, { estimateLabel: null }],
  [{ estimate: { label: 'دو اعتبار', available: true } }, { estimateLabel: 'دو اعتبار' }],
  [{ capabilities: [{ key: 'reasoning' }] }, { supportsReasoning: true }],
])('the model %j', (json, model) => {
  expect(AiModel.fromJson(json)).toMatchObject(model)
})

/**
 * The first category stands for all models, so index 0 in the searches below applies no category
 * filter; index 1 is "coding", which only model "b" has.
 */
const catalog = AiModelCatalog.fromJson({
  categories: [{ key: 'all' }, { key: 'coding' }],
  models: [
    { value: 'a', name: 'luna', categories: ['all'] },
    { value: 'b', name: 'Long Fable', search: 'کدنویسی', categories: ['all', 'coding'] },
  ],
})

// The rows cover surrounding spaces and letter case, a query across two words, a hit in the search
// text alone, and a name match that the category rules out.
test.each([
  ['', 0, 'a b'],
  [' LUNA ', 0, 'a'],
  ['long f', 0, 'b'],
  ['کد', 0, 'b'],
  ['', 1, 'b'],
  ['luna', 1, ''],
])('searching "%s" in category %i finds: %s', (query, category, found) => {
  const models = searchModels(catalog, query, category)
  expect(models.map(({ value }) => value).join(' ')).toBe(found)
})

test('the models load again once another plan is in force', async () => {
  // A null key spreads nothing, so the account comes without a subscription.
  const plan = (key: string | null) =>
    answerWith({ credits: {}, ...(key && { subscription: { plan_key: key, entitled: true } }) })
  const server = new FakeServer()
    .on('GET /ai/overview', plan(null))
    .on('GET /ai/models', answerWith({ catalog: { models: [{ value: 'a', logo: '/media/a.png' }] } }))
  const container = testContainer(server)
  // Subscribed before the first load, so the provider has a listener throughout the test.
  container.listen(modelCatalogProvider, () => {})
  await container.load(modelCatalogProvider)
  expect(container.read(modelCatalogProvider).value?.models[0]?.logo).toBe('https://api.test/media/a.png')
  const loads = () => server.received('GET /ai/models').length
  // The same plan is loaded again: the comparison finds no difference and the count stays at 1.
  await container.reload(aiAccountSummaryProvider)
  await container.load(modelCatalogProvider)
  expect(loads()).toBe(1)
  server.on('GET /ai/overview', plan('pro'))
  await container.reload(aiAccountSummaryProvider)
  // Polled, because the second request follows from the account listener and not from a promise
  // that the test could await.
  await expect.poll(loads).toBe(2)
})
