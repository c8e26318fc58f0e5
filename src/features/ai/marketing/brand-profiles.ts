/*
 * Loads, saves and deletes brand profiles over the API and turns the JSON into typed objects. Each
 * type is derived from the fromJson of the object that shares its name, so a field added to the
 * reader is in the type as well. One list request brings both the profiles and the schema for the
 * form. The providers at the end supply the repository and the list loaded through it.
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
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { apiClientProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { provider } from '#core/state/providers.ts'
import { readLimits } from '#features/ai/hub/tools/tool-config.ts'
import { readToolOptions } from '#features/ai/hub/tools/tool-option.ts'

/** What a user has written once about their brand, for tools that write in its manner. */
export type BrandProfile = ReturnType<typeof BrandProfile.fromJson>

/**
 * The type and the constant can share a name because TypeScript keeps types and values apart. An
 * import of BrandProfile brings both.
 */
export const BrandProfile = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    name: readStringField(json, 'name'),
    /** The key of one of the schema's voices; so are the styles below. */
    brandVoice: readStringOrNull(json, 'brand_voice'),
    brandVoiceLabel: readStringOrNull(json, 'brand_voice_label'),
    ctaStyle: readStringOrNull(json, 'cta_style'),
    emojiStyle: readStringOrNull(json, 'emoji_style'),
    hashtagStyle: readStringOrNull(json, 'hashtag_style'),
    description: readStringOrNull(json, 'description'),
    industry: readStringOrNull(json, 'industry'),
    targetAudience: readStringOrNull(json, 'target_audience'),
    preferredWords: readStringList(json, 'preferred_words'),
    forbiddenWords: readStringList(json, 'forbidden_words'),
    website: readStringOrNull(json, 'website'),
    isDefault: readBoolField(json, 'is_default'),
  }),
}

/** What the form offers, and how much fits into it. */
export type BrandProfileSchema = ReturnType<typeof BrandProfileSchema.fromJson>

export const BrandProfileSchema = {
  fromJson: (json: JsonMap) => ({
    voices: readToolOptions(json, 'voices'),
    ctaStyles: readToolOptions(json, 'cta_styles'),
    emojiStyles: readToolOptions(json, 'emoji_styles'),
    hashtagStyles: readToolOptions(json, 'hashtag_styles'),
    /** 0 is no limit. */
    maxProfiles: readIntField(json, 'max_profiles'),
    /** The longest "name" and "description", and how many "words" a list takes. */
    limits: readLimits(readMapField(json, 'limits')),
  }),
}

export type BrandProfileList = ReturnType<typeof BrandProfileList.fromJson>

/**
 * fromJson can be handed to map as it is: it doesn't use this and ignores the index that map
 * passes along.
 */
export const BrandProfileList = {
  fromJson: (json: JsonMap) => ({
    profiles: readMapList(json, 'profiles').map(BrandProfile.fromJson),
    schema: BrandProfileSchema.fromJson(readMapField(json, 'schema')),
  }),
}

/**
 * Not exported as a class, so other modules get it through brandProfileRepositoryProvider.
 */
class BrandProfileRepository {
  constructor(private readonly api: ApiClient) {}

  async list(): Promise<BrandProfileList> {
    const { data } = await this.api.get('/ai/brand-profiles', asIs)
    return BrandProfileList.fromJson(data)
  }

  /** A new one without an id; else only the given members change. */
  async save(fields: JsonMap, id?: string): Promise<BrandProfile> {
    // Only undefined means a new profile; an empty string would still take the patch branch. Both
    // branches answer in a form from which the record is read under 'profile'. The result goes to
    // the caller, and the list in brandProfilesProvider isn't updated here.
    const { data } =
      id === undefined
        ? await this.api.post('/ai/brand-profiles', asIs, { body: fields })
        : await this.api.patch(apiPath`/ai/brand-profiles/${id}`, fields, asIs)
    return BrandProfile.fromJson(readMadeRecord(data, 'profile'))
  }

  /**
   * The answer is dropped, but the await still makes a rejected request reach the caller.
   */
  async delete(id: string): Promise<void> {
    await this.api.delete(apiPath`/ai/brand-profiles/${id}`, asIs)
  }
}

export const brandProfileRepositoryProvider = provider(
  'brandProfileRepository',
  (ref) => new BrandProfileRepository(ref.watch(apiClientProvider)),
)

/**
 * Holds the outcome of list(), so profiles and schema arrive together. As it watches the
 * repository, which in turn watches the API client, a new client leads to a new load.
 */
export const brandProfilesProvider = userDataProvider('brandProfiles', (ref) =>
  ref.watch(brandProfileRepositoryProvider).list(),
)
