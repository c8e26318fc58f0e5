import type { ApiClient } from '#core/api/client.ts'
import {
  asIs,
  type JsonMap,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import type { TermList } from '../term-list-state.ts'

/** How a word is read in everything that the user has read aloud. */
export type PronunciationTerm = ReturnType<typeof PronunciationTerm.fromJson>

export const PronunciationTerm = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    term: readStringField(json, 'term'),
    pronunciation: readStringField(json, 'pronunciation'),
    /** It holds only where something is made for this brand. */
    brandProfileName: readStringOrNull(readMapField(json, 'brand_profile'), 'name'),
    isEnabled: json.enabled !== false,
  }),
}

/** A word as the server takes it. */
export const termFields = ({ term, pronunciation, isEnabled }: Omit<PronunciationTerm, 'id' | 'brandProfileName'>) => ({
  term,
  pronunciation,
  enabled: isEnabled,
})

/** The calls for the dictionary, which lies where the tool's definition says. */
class PronunciationsRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly path: string,
  ) {}

  async fetchPronunciations(): Promise<TermList<PronunciationTerm>> {
    const { data } = await this.api.get(this.path, asIs)
    return {
      terms: readMapList(data, 'terms').map(PronunciationTerm.fromJson),
      maxTerms: readIntField(data, 'max_terms'),
    }
  }

  /** A new one without an id; else only the given members change. */
  async savePronunciation(fields: JsonMap, id?: string): Promise<void> {
    if (id === undefined) await this.api.post(this.path, asIs, { body: fields })
    else await this.api.patch(this.path + apiPath`/${id}`, fields, asIs)
  }

  async deletePronunciation(id: string): Promise<void> {
    await this.api.delete(this.path + apiPath`/${id}`, asIs)
  }
}

export const pronunciationsRepositoryProvider = family((path: string) =>
  provider('pronunciationsRepository', (ref) => new PronunciationsRepository(ref.watch(apiClientProvider), path)),
)

export const pronunciationTermsProvider = family((path: string) =>
  userDataProvider('pronunciationTerms', (ref) =>
    ref.watch(pronunciationsRepositoryProvider(path)).fetchPronunciations(),
  ),
)
