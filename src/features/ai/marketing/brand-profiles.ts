import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList, readStringField } from '#core/api/json.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { provider } from '#core/state/providers.ts'

/** What a user has written once about their brand, for tools that write in its manner. */
export type BrandProfile = ReturnType<typeof BrandProfile.fromJson>

export const BrandProfile = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    name: readStringField(json, 'name'),
  }),
}

class BrandProfileRepository {
  constructor(private readonly api: ApiClient) {}

  async list(): Promise<BrandProfile[]> {
    const { data } = await this.api.get('/ai/brand-profiles', asIs)
    return readMapList(data, 'profiles').map(BrandProfile.fromJson)
  }
}

const brandProfileRepositoryProvider = provider(
  'brandProfileRepository',
  (ref) => new BrandProfileRepository(ref.watch(apiClientProvider)),
)

export const brandProfilesProvider = userDataProvider('brandProfiles', (ref) =>
  ref.watch(brandProfileRepositoryProvider).list(),
)
