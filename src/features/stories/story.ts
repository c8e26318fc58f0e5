import {
  type JsonMap,
  looseIntOrNull,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
  tryParseDateTime,
} from '#core/api/json.ts'
import { onPhoneClock } from '#core/api/server-clock.ts'
import { clamp } from '#core/clamp.ts'

/** A picture or video that fills the screen for a few seconds. */
export type StoryItem = ReturnType<typeof StoryItem.fromJson>

export const StoryItem = {
  fromJson(json: JsonMap) {
    const cta = readMapField(json, 'cta')
    const label = readLtrStringOrNull(cta, 'label')
    const url = readStringOrNull(cta, 'url')
    const timeOf = (key: string) => timeFrom(readStringField(json, key))
    return {
      id: readStringField(json, 'id'),
      imageUrl: readStringField(json, 'image_url'),
      /** None for a picture. */
      videoUrl: (readStringField(json, 'type', 'image') === 'video' && readStringOrNull(json, 'video_url')) || null,
      title: readLtrStringField(json, 'title'),
      alt: readLtrStringOrNull(json, 'alt'),
      /** The button that leads on. */
      cta: label !== null && url ? { label, url } : null,
      publishedAt: timeOf('published_at'),
      publishedLabel: readStringOrNull(json, 'published_at_label'),
      expiresAt: timeOf('expires_at'),
      /** Milliseconds that a picture stays. */
      displayDuration: clamp(looseIntOrNull(json.display_duration) ?? 5000, 1000, 60_000),
      isSeen: readBoolField(json, 'is_seen'),
    }
  },
}

/** By the phone's clock. */
function timeFrom(text: string): number {
  const time = tryParseDateTime(text)
  return time ? onPhoneClock(time).getTime() : Date.now()
}

export type StoriesFeed = ReturnType<typeof StoriesFeed.fromJson>

export const StoriesFeed = {
  fromJson: (json: JsonMap, meta: JsonMap) => ({
    stories: readMapList(json, 'stories')
      .map(StoryItem.fromJson)
      .filter(({ id }) => id !== ''),
    startsWithFirstUnseen: readStringField(meta, 'start_with', 'first_unseen') === 'first_unseen',
    /** Milliseconds after which a story counts as viewed. */
    minViewTime: readIntField(meta, 'min_view_ms', 1500),
  }),
}

export const emptyStoriesFeed = StoriesFeed.fromJson({}, {})

export const isActive = ({ expiresAt }: StoryItem, now = Date.now()) => expiresAt > now

/** How long ago a story was published, as its header says it. */
export function storyRelativeTime(publishedAt: number, now: number): string {
  const minutes = Math.floor((now - publishedAt) / 60_000)
  if (minutes < 1) return 'همین الان'
  return minutes < 60 ? `${minutes} دقیقه پیش` : `${Math.floor(minutes / 60)} ساعت پیش`
}
