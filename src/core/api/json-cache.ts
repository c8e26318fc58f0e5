import type { Preferences } from '#platform/preferences.ts'
import { apiErrorFromReading } from './api-errors.ts'
import { ApiResponse } from './api-response.ts'
import { asIs, decodeJsonMap, type JsonMap, readMapOrNull, readStringField, tryParseDateTime } from './json.ts'

/** How long a first load may take before the last copy shows meanwhile. */
export const copyAfter = 3000

const prefix = 'vl.cache.'
/** Entries under these keys belong to the signed-in user. */
const userPrefix = 'me.'
const isUserCacheKey = (key: string) => key.startsWith(prefix + userPrefix)

interface CachedLoad<T> {
  readonly fetch: () => Promise<ApiResponse<JsonMap>>
  /** Reads the answer, or the copy, which has no meta and no message. */
  readonly read: (answer: ApiResponse<JsonMap>) => T
  /** What of the answer is kept; all of it unless given. */
  readonly keeps?: (data: JsonMap) => JsonMap
  /** The oldest copy to take, in milliseconds. */
  readonly maxAge?: number
  /** The failures that a copy stands in for; all of them unless given. */
  readonly coversFailure?: (failure: unknown) => boolean
}

/** Keeps the last answers of some calls, for times without a connection. */
export class JsonCache {
  #userGeneration = 0

  constructor(readonly preferences: Preferences) {}

  read(key: string, maxAge = Number.POSITIVE_INFINITY): JsonMap | null {
    const entry = decodeJsonMap(this.preferences.get(prefix + key))
    const value = readMapOrNull(entry, 'v')
    if (maxAge === Number.POSITIVE_INFINITY) return value
    const writtenAt = tryParseDateTime(readStringField(entry, 'at'))
    return writtenAt && Date.now() - writtenAt.getTime() <= maxAge ? value : null
  }

  async write(key: string, value: JsonMap) {
    await this.preferences.set(prefix + key, JSON.stringify({ at: new Date().toISOString(), v: value }))
  }

  /** Fetches anew and keeps a copy; when that fails, the last good copy stands in. */
  async load<T>(
    key: string,
    { fetch, read, keeps = asIs, maxAge, coversFailure = () => true }: CachedLoad<T>,
  ): Promise<T> {
    const generation = this.#userGeneration
    // Late answers of a user who has signed out are neither kept nor covered for.
    const isCurrent = () => !isUserCacheKey(prefix + key) || generation === this.#userGeneration
    try {
      const answer = await fetch()
      const value = readAnswer(read, answer)
      // An answer without any data says nothing; the copy may still be right.
      if (isCurrent() && Object.keys(answer.data).length > 0) void this.write(key, keeps(answer.data))
      return value
    } catch (failure) {
      const copy = isCurrent() && coversFailure(failure) ? this.read(key, maxAge) : null
      if (!copy) throw failure
      return read(new ApiResponse(copy))
    }
  }

  async clearUserCache() {
    this.#userGeneration++
    const keys = this.preferences.keys().filter(isUserCacheKey)
    await Promise.all(keys.map((key) => this.preferences.remove(key)))
  }
}

function readAnswer<T>(read: CachedLoad<T>['read'], answer: ApiResponse<JsonMap>): T {
  try {
    return read(answer)
  } catch (failure) {
    throw apiErrorFromReading(failure)
  }
}
