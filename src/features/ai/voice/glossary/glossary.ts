/*
 * Reads, stores and deletes the user's glossary, and translates its terms between the server's
 * field names and those of the app. Pages read the list from `glossaryProvider`, whereas changes
 * go through the `TermListState` that `glossaryState` makes. That state reaches the server by the
 * repository and has the provider reload, so the list on the page follows.
 */
import type { ApiClient } from '#core/api/client.ts'
import {
  asIs,
  type JsonMap,
  readBoolField,
  readIntField,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import type { Container } from '#core/state/container.ts'
import { provider } from '#core/state/providers.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { isSame } from '#features/ai/hub/texts/keep-typed.ts'
import { type TermList, TermListState } from '../term-list-state.ts'

/** How the user wants a word to be translated. */
export type GlossaryTerm = ReturnType<typeof GlossaryTerm.fromJson>

/**
 * The type of the same name is derived from what `fromJson` returns. A field added here is
 * therefore part of the type at once, but is only sent if `termFields` has it too.
 */
export const GlossaryTerm = {
  // A word counts as switched on unless the server says `false`, so a missing `enabled` means on.
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** The only brand that it counts for. */
    brandProfileName: readStringOrNull(readMapField(json, 'brand_profile'), 'name'),
    sourceTerm: readStringField(json, 'source_term'),
    targetTerm: readStringOrNull(json, 'target_term'),
    sourceLanguage: readStringField(json, 'source_language'),
    targetLanguage: readStringField(json, 'target_language'),
    /** It stays as it is. */
    isKept: readBoolField(json, 'do_not_translate'),
    isCaseSensitive: readBoolField(json, 'case_sensitive'),
    isEnabled: json.enabled !== false,
    notes: readStringOrNull(json, 'notes'),
  }),
}

/** The whole term, as the server wants it for each change. */
export const termFields = (term: Omit<GlossaryTerm, 'id' | 'brandProfileName'>): JsonMap => ({
  source_term: term.sourceTerm,
  target_term: term.targetTerm,
  source_language: term.sourceLanguage,
  target_language: term.targetLanguage,
  do_not_translate: term.isKept,
  case_sensitive: term.isCaseSensitive,
  enabled: term.isEnabled,
  notes: term.notes,
})

/**
 * Changes return nothing of the server's answer; to see their result the list has to be read
 * again.
 */
class GlossaryRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchGlossary(): Promise<TermList<GlossaryTerm>> {
    const { data } = await this.api.get('/ai/glossary', asIs)
    return { terms: readMapList(data, 'terms').map(GlossaryTerm.fromJson), maxTerms: readIntField(data, 'max_terms') }
  }

  /** Without an id it is a new one. */
  async saveGlossaryTerm(fields: JsonMap, id?: string): Promise<void> {
    // The fields are the same for both requests, but `post` takes them as an option and `patch` as
    // its second argument.
    if (id === undefined) await this.api.post('/ai/glossary', asIs, { body: fields })
    else await this.api.patch(apiPath`/ai/glossary/${id}`, fields, asIs)
  }

  async deleteGlossaryTerm(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/glossary/${id}`, asIs)
  }
}

const glossaryRepositoryProvider = provider(
  'glossaryRepository',
  (ref) => new GlossaryRepository(ref.watch(apiClientProvider)),
)

export const glossaryProvider = userDataProvider('glossary', (ref) =>
  ref.watch(glossaryRepositoryProvider).fetchGlossary(),
)

/** Changes the glossary, for whichever page offers that. */
export function glossaryState(container: Container): TermListState {
  // Looked up for each call instead of once, so that the state doesn't hold on to a repository the
  // container has replaced.
  const repository = () => container.read(glossaryRepositoryProvider)
  return new TermListState(container, {
    reload: () => container.reload(glossaryProvider),
    // Reads the whole list and picks the one term from it. It asks the repository rather than the
    // provider, which gives the server's present answer without touching the list on the page. A
    // term that is no longer there gives `undefined`.
    read: async (id) => (await repository().fetchGlossary()).terms.filter((term) => term.id === id).map(termFields)[0],
    save: (fields, id) => repository().saveGlossaryTerm(fields, id),
    // Terms come back with the name of their brand, not its id, so the id is taken out before the
    // other fields are compared, and only whether there is a brand has to agree. A word sent with
    // a brand doesn't match the same word without one: `false === true` fails before `isSame` is
    // asked.
    isStored: async ({ brand_profile_id, ...fields }) => {
      // Reloads through the provider, so the page shows the list that was searched here.
      const { terms } = await container.reload(glossaryProvider)
      return terms.some(
        (term) => (term.brandProfileName !== null) === Boolean(brand_profile_id) && isSame(termFields(term), fields),
      )
    },
    remove: (id) => repository().deleteGlossaryTerm(id),
    addedText: copyText('به واژه‌نامه اضافه شد.'),
  })
}
