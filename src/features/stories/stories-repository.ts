/*
 * Carries what the stories exchange with the server and keeps on the phone which ones were seen.
 * Events go through a queue as pairs of id and type, while a press on a story's button is sent by
 * itself. The seen ids lie under one preference key as a map from id to expiry in whole seconds.
 * Reading skips expired entries, and writing starts from such a read, so each write also clears
 * them from the store.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, decodeJsonMap } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import { EventQueue } from '#core/api/telemetry/event-queue.ts'
import type { Preferences } from '#platform/preferences.ts'
import { StoriesFeed, type StoryItem } from './story.ts'

const seenKey = 'vl.stories.seen'

type StoryEventType = 'impression' | 'view' | 'click'

class StoryEventQueue extends EventQueue {
  constructor(api: ApiClient) {
    super(api, '/stories/events', 4000)
  }

  note({ id }: StoryItem, type: StoryEventType) {
    this.add({ id, type })
  }
}

/** The calls about stories, and what this phone remembers of them. */
export class StoriesRepository {
  readonly events: StoryEventQueue

  constructor(
    private readonly api: ApiClient,
    private readonly preferences: Preferences,
  ) {
    this.events = new StoryEventQueue(api)
  }

  async fetchFeed(): Promise<StoriesFeed> {
    const { data, meta } = await this.api.get('/stories', asIs)
    return StoriesFeed.fromJson(data, meta)
  }

  async postCtaClick({ id }: StoryItem) {
    // With keepalive the request may outlive the page that the press leaves. A failure is
    // swallowed, so callers need not handle one.
    await this.api.send('POST', apiPath`/stories/${id}/cta-click`, asIs, { body: {}, keepalive: true }).catch(() => {})
  }

  /** Ids of the stories that were seen here, with the second in which each expires. */
  readSeen(): Record<string, number> {
    const now = Date.now() / 1000
    const stored = Object.entries(decodeJsonMap(this.preferences.get(seenKey)))
    // Entries whose expiry is not a number are dropped as well.
    const valid = stored.filter((entry): entry is [string, number] => typeof entry[1] === 'number' && entry[1] > now)
    return Object.fromEntries(valid.map(([id, expiry]) => [id, Math.trunc(expiry)]))
  }

  writeSeen({ id, expiresAt }: StoryItem): Promise<void> {
    // Story times are in milliseconds and stored ones in seconds, so 1,700,000,000,900 is kept as
    // 1,700,000,000.
    const seen = { ...this.readSeen(), [id]: Math.floor(expiresAt / 1000) }
    return this.preferences.set(seenKey, JSON.stringify(seen))
  }
}
