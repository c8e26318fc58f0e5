/*
 * Fetches the list of kept translations and downloads one of them as a document. Both calls go
 * through the one `ApiClient` that the provider hands in. The class itself isn't exported, so
 * other code gets at it through `translatorRepositoryProvider`.
 */
import type { ApiClient } from '#core/api/client.ts'
import { downloadExport } from '#core/api/download.ts'
import { asIs, type JsonMap, readMapList, readStringField, readStringOrNull } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'

/** A translation that the user can open again. */
export type TranslationHistoryEntry = ReturnType<typeof TranslationHistoryEntry.fromJson>

/**
 * The run's id is what leads back to the translation; the preview is only part of what
 * `inputPreview` names, so it doesn't replace loading the run.
 */
const TranslationHistoryEntry = {
  fromJson: (json: JsonMap) => ({
    runId: readStringField(json, 'run_id'),
    sourceLanguage: readStringOrNull(json, 'source_language'),
    targetLanguage: readStringOrNull(json, 'target_language'),
    mode: readStringOrNull(json, 'mode'),
    sourcePlatform: readStringOrNull(json, 'source_platform'),
    /** Empty for a file. */
    inputPreview: readStringField(json, 'input_preview'),
    createdAt: readStringOrNull(json, 'created_at'),
  }),
}

export interface TranslationExport {
  readonly format: 'docx' | 'txt'
  /** With each sentence of the text above its translation. */
  readonly isBilingual: boolean
}

/** The calls for kept translations. */
class TranslatorRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchTranslations(): Promise<TranslationHistoryEntry[]> {
    // The answer comes through as it is and is read field by field on the next line, so an entry
    // is shaped in `fromJson` alone.
    const { data } = await this.api.get('/ai/translations', asIs)
    return readMapList(data, 'translations').map(TranslationHistoryEntry.fromJson)
  }

  downloadExport(runId: string, { format, isBilingual }: TranslationExport, signal: AbortSignal): Promise<File> {
    // `bilingual` is sent as 1 or left out altogether, never as false: a plain text file asks with
    // `format` "txt" and nothing more.
    const query = { format, ...(isBilingual && { bilingual: 1 }) }
    return downloadExport(this.api, apiPath`/ai/translations/${runId}/export`, {
      name: 'translation',
      format,
      query,
      signal,
    })
  }
}

export const translatorRepositoryProvider = provider(
  'translatorRepository',
  (ref) => new TranslatorRepository(ref.watch(apiClientProvider)),
)
