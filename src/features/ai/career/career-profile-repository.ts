import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import { CareerProfile } from './career-profile.ts'

/** The calls for the career profile, of which everybody has one. */
class CareerProfileRepository {
  constructor(
    private readonly api: ApiClient,
    /** Where the tool's definition says that it is. */
    private readonly path: string,
  ) {}

  async fetchCareerProfile(): Promise<CareerProfile> {
    const { data } = await this.api.get(this.path, asIs)
    return readCareerProfile(data)
  }

  /** The profile as it is after the edit. Refused with the code "conflict" when it has another version by now. */
  async patchCareerProfile({ version }: Pick<CareerProfile, 'version'>, edit: JsonMap): Promise<CareerProfile> {
    const { data } = await this.api.patch(this.path, { base_version: version, ...edit }, asIs)
    return readCareerProfile(data)
  }
}

/** From an answer that has to hold one. */
const readCareerProfile = (data: JsonMap): CareerProfile =>
  CareerProfile.fromJson(readMadeRecord(data, 'profile', 'version'))

// Each takes the address from the `paths` of the `CareerToolConfig`.

export const careerProfileRepositoryProvider = family((path: string) =>
  provider('careerProfileRepository', (ref) => new CareerProfileRepository(ref.watch(apiClientProvider), path)),
)

/** The user's career profile. */
export const careerProfileProvider = family((path: string) =>
  userDataProvider('careerProfile', (ref) => ref.watch(careerProfileRepositoryProvider(path)).fetchCareerProfile(), {
    reloadOn: ['all'],
  }),
)
