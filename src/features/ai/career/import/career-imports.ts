import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap } from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { family, provider } from '#core/state/providers.ts'
import { CareerImport } from '../career-profile.ts'

/** The calls for what was read from texts and files. */
class CareerImportsRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly path: string,
  ) {}

  async fetchCareerImport(id: string): Promise<CareerImport> {
    const { data } = await this.api.get(this.#pathOf(id), asIs)
    return CareerImport.fromJson(readMadeRecord(data, 'import'))
  }

  /** Adds the accepted entries to the profile, by section; the basics fill only what is blank there. Once more adds nothing. */
  async mergeCareerImport({ id, basics }: CareerImport, accepted: JsonMap): Promise<void> {
    await this.api.post(`${this.#pathOf(id)}/merge`, asIs, { body: { accepted, basics } })
  }

  async deleteCareerImport(id: string): Promise<void> {
    await this.api.delete(this.#pathOf(id), asIs)
  }

  #pathOf(id: string): string {
    return this.path + apiPath`/${id}`
  }
}

export const careerImportsRepositoryProvider = family((path: string) =>
  provider('careerImportsRepository', (ref) => new CareerImportsRepository(ref.watch(apiClientProvider), path)),
)
