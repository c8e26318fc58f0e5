import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapField, readStringField, readStringOrNull } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'

/** What is kept for each language, by the names that the server gives it. */
export type PreferenceKey = 'signature' | 'business_signature' | 'preferred_greeting' | 'preferred_closing'

/** By language. Those that this tool doesn't offer are kept too, for the others. */
type TextsByLanguage = Readonly<Record<string, string>>

/** How letters and e-mails are written and signed for a user, wherever they ask for them. */
export type WritingPreferences = ReturnType<typeof WritingPreferences.fromJson>

export const WritingPreferences = {
  fromJson: (json: JsonMap) => ({
    defaultLanguage: readStringOrNull(json, 'default_language'),
    defaultTone: readStringOrNull(json, 'default_tone'),
    defaultLength: readStringOrNull(json, 'default_length'),
    texts: {
      signature: readTexts(json, 'signature'),
      business_signature: readTexts(json, 'business_signature'),
      preferred_greeting: readTexts(json, 'preferred_greeting'),
      preferred_closing: readTexts(json, 'preferred_closing'),
    } satisfies Record<PreferenceKey, TextsByLanguage>,
  }),
}

/** All of them: the server replaces what it has. */
const bodyOf = ({ defaultLanguage, defaultTone, defaultLength, texts }: WritingPreferences): JsonMap => ({
  default_language: defaultLanguage,
  default_tone: defaultTone,
  default_length: defaultLength,
  signature: trimmed(texts.signature),
  business_signature: trimmed(texts.business_signature),
  preferred_greeting: trimmed(texts.preferred_greeting),
  preferred_closing: trimmed(texts.preferred_closing),
})

function readTexts(json: JsonMap, key: PreferenceKey): TextsByLanguage {
  const texts = readMapField(json, key)
  return Object.fromEntries(Object.keys(texts).map((language) => [language, readStringField(texts, language)]))
}

const trimmed = (texts: TextsByLanguage): JsonMap =>
  Object.fromEntries(Object.entries(texts).map(([language, text]) => [language, text.trim() || null]))

class WritingPreferencesRepository {
  constructor(
    private readonly api: ApiClient,
    /** Where the tool's definition says that they are. */
    private readonly path: string,
  ) {}

  async fetchWritingPreferences(): Promise<WritingPreferences> {
    const { data } = await this.api.get(this.path, asIs)
    return WritingPreferences.fromJson(requireMap(data, 'preferences'))
  }

  async updateWritingPreferences(preferences: WritingPreferences): Promise<void> {
    await this.api.patch(this.path, bodyOf(preferences), asIs)
  }
}

export const writingPreferencesRepositoryProvider = family((path: string) =>
  provider(
    'writingPreferencesRepository',
    (ref) => new WritingPreferencesRepository(ref.watch(apiClientProvider), path),
  ),
)

export const writingPreferencesProvider = family((path: string) =>
  userDataProvider('writingPreferences', (ref) =>
    ref.watch(writingPreferencesRepositoryProvider(path)).fetchWritingPreferences(),
  ),
)
