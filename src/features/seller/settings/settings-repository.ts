/*
 * Loads the store settings and saves them, as JSON or, when a picture goes along, as form data.
 * For a form the nested settings are flattened into bracketed names and the file is appended last.
 * Saving leaves the provider as it is, so the caller has to invalidate it.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, isJsonMap, type JsonMap } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { provider } from '#core/state/providers.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import { SellerSettings } from './seller-settings.ts'

class SettingsRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchSellerSettings(): Promise<SellerSettings> {
    const { data } = await this.api.get('/market/seller/settings', asIs)
    return SellerSettings.fromJson(requireMap(data, 'settings'))
  }

  /** Gives the server's words, if any. A picture makes it a form, which leaves out what is empty. */
  async saveSellerSettings(settings: JsonMap, picture?: File): Promise<string | null> {
    const body = picture ? await formOf(settings, picture) : settings
    return (await this.api.post('/market/seller/settings', asIs, { body })).message
  }
}

export const settingsRepositoryProvider = provider(
  'settingsRepository',
  (ref) => new SettingsRepository(ref.watch(apiClientProvider)),
)

export const sellerSettingsProvider = userDataProvider(
  'sellerSettings',
  (ref) => ref.watch(settingsRepositoryProvider).fetchSellerSettings(),
  { reloadOn: ['all'] },
)

async function formOf(settings: JsonMap, picture: File): Promise<FormData> {
  const form = new FormData()
  for (const [name, value] of flatten(settings)) form.append(name, value)
  await appendFilesField(form, 'avatar', [picture])
  return form
}

/** `{ hours: { sat: { from: "09:00" } } }` as "hours[sat][from]". */
const flatten = (json: JsonMap, nameOf = (key: string) => key): [name: string, value: string][] =>
  Object.entries(json).flatMap(([key, value]) => {
    const name = nameOf(key)
    // A form has no value for null, so the field is dropped; an empty map yields no entries
    // either. An empty string does go out, so a tagline can still be cleared along with a picture.
    if (value === null || value === undefined) return []
    if (isJsonMap(value)) return flatten(value, (inner) => `${name}[${inner}]`)
    // Booleans go out as digits: `{ notify: { news: true } }` becomes "notify[news]" with "1", and
    // false becomes "0".
    return [[name, typeof value === 'boolean' ? String(Number(value)) : String(value)]]
  })
