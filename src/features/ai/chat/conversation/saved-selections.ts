/*
 * Remembers the chosen model of each conversation as a list of pairs under one key of the JSON
 * cache. Reading and saving both start from the list as the cache has it now; the class holds no
 * copy.
 */
import { isJsonMap } from '#core/api/json.ts'
import type { JsonCache } from '#core/api/json-cache.ts'
import { jsonCacheProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'

export const automaticSelection = 'mode:auto'

const cacheKey = 'me.ai.selections'
const mostSelections = 60

type SavedSelection = readonly [conversationId: string, selection: string]

/** Which model the user chose, by conversation; null stands for the next new one. */
class SavedSelections {
  constructor(private readonly cache: JsonCache) {}

  readSelection(conversationId: string | null): string | null {
    return this.#read().find(([key]) => key === keyOf(conversationId))?.[1] ?? null
  }

  saveSelection(conversationId: string | null, selection: string) {
    // The old pair is taken out and the new one appended, so an id occurs once and the end of the
    // list is the latest choice. Cutting from the front then drops the oldest: a 61st id removes
    // the first pair.
    const key = keyOf(conversationId)
    const others = this.#read().filter(([other]) => other !== key)
    void this.cache.write(cacheKey, { selections: [...others, [key, selection]].slice(-mostSelections) })
  }

  /** The oldest first. Pairs, since an object would put ids that are numbers before all others. */
  #read(): readonly SavedSelection[] {
    const saved = this.cache.read(cacheKey)
    return isJsonMap(saved) && Array.isArray(saved.selections) ? saved.selections.filter(isSavedSelection) : []
  }
}

/**
 * Null needs a text key, since a pair with anything but two strings is dropped on reading.
 */
const keyOf = (conversationId: string | null) => conversationId ?? 'new'

/**
 * Checks each entry by itself, so a malformed one is left out without losing the rest.
 */
const isSavedSelection = (value: unknown): value is SavedSelection =>
  Array.isArray(value) && value.length === 2 && value.every((part) => typeof part === 'string')

export const savedSelectionsProvider = provider(
  'savedSelections',
  (ref) => new SavedSelections(ref.watch(jsonCacheProvider)),
)
