/*
 * Loads the model catalog for the signed-in user's data scope and loads it anew when the account's
 * plan changes. The account is listened to rather than watched, so a refreshed summary with the
 * same plan doesn't cost another request.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { AsyncValue, Provider } from '#core/state/container.ts'
import type { AiAccountSummary } from '#features/ai/hub/account/ai-account-summary.ts'
import { aiAccountSummaryProvider } from '#features/ai/hub/account/providers.ts'
import { resolveLogoUrl } from '../resolve-logo-url.ts'
import { AiModelCatalog } from './ai-model-catalog.ts'

async function fetchModelCatalog(api: ApiClient): Promise<AiModelCatalog> {
  const { data } = await api.get('/ai/models', asIs)
  const catalog = AiModelCatalog.fromJson(requireMap(data, 'catalog'))
  // Logos are resolved against the API client here, so readers of the provider need not do it.
  return { ...catalog, models: catalog.models.map((model) => ({ ...model, logo: resolveLogoUrl(api, model.logo) })) }
}

/**
 * Undefined means that no summary is loaded. A loaded account without a subscription still gives a
 * string, so gaining or losing a plan counts as a change.
 */
const planOf = ({ value }: AsyncValue<AiAccountSummary>) =>
  value && `${value.subscription?.planKey} ${value.subscription?.entitled}`

export const modelCatalogProvider: Provider<AsyncValue<AiModelCatalog>> = userDataProvider(
  'aiModelCatalog',
  (ref) => {
    // Another plan opens other models.
    let plan = planOf(ref.read(aiAccountSummaryProvider))
    // Reloads only when both plans are known and differ. `next ?? plan` keeps the last known plan
    // through a spell without a value, so a change across that spell is still noticed.
    const compare = (account: AsyncValue<AiAccountSummary>) => {
      const next = planOf(account)
      if (plan !== undefined && next !== undefined && next !== plan) ref.container.invalidate(modelCatalogProvider)
      plan = next ?? plan
    }
    // The subscription ends with this run of the provider; otherwise each reload would leave
    // another listener behind.
    ref.onDispose(ref.container.listen(aiAccountSummaryProvider, compare))
    return fetchModelCatalog(ref.watch(apiClientProvider))
  },
  { keepFor: 300_000 },
)
