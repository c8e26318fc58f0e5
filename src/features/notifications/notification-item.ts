import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { appLinkPath } from '#core/navigation/app-link-path.ts'

/** Something that the server wants the user to know. */
export type NotificationItem = ReturnType<typeof NotificationItem.fromJson>

export const NotificationItem = {
  fromJson(json: JsonMap, siteUrl: string) {
    const action = readMapField(json, 'action')
    const url = readStringOrNull(action, 'url')
    return {
      id: readStringField(json, 'id'),
      title: readLtrStringField(json, 'title'),
      message: readLtrStringField(json, 'message'),
      priority: readStringField(json, 'priority', 'info'),
      actionLabel: readLtrStringOrNull(json, 'action_label'),
      route: routeOf(readStringOrNull(action, 'route'), url, siteUrl),
      url,
      read: readBoolField(json, 'read'),
      createdAt: readStringOrNull(json, 'created_at'),
    }
  },
}

/** The address may name the same page more closely: with its query. */
function routeOf(route: string | null, url: string | null, siteUrl: string): string | null {
  const path = route && url && appLinkPath(url, siteUrl)
  return path?.startsWith(`${route}?`) ? path : route
}

export const hasAction = ({ route, url }: NotificationItem) => Boolean(route || url)

const tones = new Map([
  ['success', 'success'],
  ['warning', 'warning'],
  ['critical', 'danger'],
])

export const notificationTone = ({ priority }: NotificationItem) => tones.get(priority) ?? 'info'
