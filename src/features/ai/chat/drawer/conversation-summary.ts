/*
 * Reads conversations from the server's JSON and fetches them page by page. Each row is first read
 * as it stands, then its logo is resolved against the API client, which the plain reader doesn't
 * have.
 */
import type { ApiClient } from '#core/api/client.ts'
import {
  asIs,
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { requireStringOrNull } from '#core/api/json-strict.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { resolveLogoUrl } from '../resolve-logo-url.ts'

/** A conversation as the list shows it. */
export type ConversationSummary = ReturnType<typeof ConversationSummary.fromJson>

/**
 * The type above is derived from this reader, so a field added here appears there too. Placeholder
 * rows are built with it as well and give no logo or unread mark, so these must stay optional in
 * the JSON.
 */
export const ConversationSummary = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** May be empty. */
    title: readLtrStringField(json, 'title').trim(),
    activityAt: readStringOrNull(json, 'activity_at'),
    /** Of the model that answered last. */
    logo: readStringOrNull(json, 'logo'),
    modelLabel: readLtrStringOrNull(json, 'model_label'),
    unread: readBoolField(json, 'unread'),
  }),
}

/** The conversations that hold the text, the latest first. */
export async function fetchConversations(
  api: ApiClient,
  search: string,
  { page, cursor }: { page: number; cursor?: string },
): Promise<PagedResult<ConversationSummary>> {
  // An empty search becomes undefined, so it isn't passed on as an empty filter.
  const { data, meta, hasMore } = await api.get('/ai/conversations', asIs, {
    query: { q: search || undefined, cursor },
  })
  const conversations = readMapList(data, 'conversations').map(ConversationSummary.fromJson)
  // The page number is just handed back for the list. The cursor is read strictly: one of the
  // wrong type throws, as otherwise the list would end early without a word.
  return {
    items: conversations.map((conversation) => ({ ...conversation, logo: resolveLogoUrl(api, conversation.logo) })),
    page,
    hasMore,
    cursor: requireStringOrNull(meta, 'next_cursor'),
  }
}
