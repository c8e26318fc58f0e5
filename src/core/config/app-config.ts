import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readMapField,
  readStringField,
  wrapLtrRuns,
} from '#core/api/json.ts'
import { requireInt, requireMapList, requireMapOrNull, requireStringOrNull } from '#core/api/json-strict.ts'
import type { AppearanceConfig } from '#core/theme/appearance.ts'
import { readAppearance } from './appearance-json.ts'

/** What the server decides at start-up. */
export interface AppConfig {
  readonly maintenanceActive: boolean
  readonly maintenanceMessage: string
  readonly update: UpdatePolicy
  readonly tiles: readonly ServiceTileConfig[]
  readonly announcements: readonly Announcement[]
  /** Addresses by name, "terms" and "privacy" among them. */
  readonly links: ReadonlyMap<string, string>
  readonly appearance: AppearanceConfig
}

export interface UpdatePolicy {
  readonly forceUpdate: boolean
  readonly softUpdate: boolean
  readonly updateUrl: string | null
  readonly message: string
  readonly latestVersion: string
}

export interface Announcement {
  readonly id: number
  readonly priority: string
  readonly title: string
  readonly message: string
  readonly imageUrl: string | null
  readonly ctaRoute: string | null
  readonly ctaUrl: string | null
}

export interface ServiceTileConfig {
  readonly key: string
  readonly title: string
  readonly subtitle: string | null
  readonly icon: string | null
  readonly route: string | null
  readonly badge: string | null
  readonly state: string
  readonly maintenanceMessage: string | null
}

export const isServiceAvailable = (config: AppConfig | undefined, key: string): boolean =>
  config?.tiles.find((tile) => tile.key === key)?.state === 'available'

/** Fails on members of another kind: a configuration is taken whole or not at all. */
export function readAppConfig(json: JsonMap): AppConfig {
  const maintenance = requireMapOrNull(json, 'maintenance') ?? {}
  const config = {
    maintenanceActive: readBoolField(maintenance, 'active'),
    maintenanceMessage: readStringField(maintenance, 'message'),
    update: readUpdatePolicy(requireMapOrNull(json, 'update') ?? {}),
    tiles: requireMapList(json, 'features').map(readServiceTile),
    announcements: requireMapList(json, 'announcements').map(readAnnouncement),
    links: readLinks(readMapField(json, 'links')),
    appearance: readAppearance(requireMapOrNull(json, 'appearance')),
  }
  checkUnusedMembers(json)
  return config
}

const readLinks = (json: JsonMap) => new Map(Object.keys(json).map((name) => [name, readStringField(json, name)]))

/** Nothing here reads these yet, but a server that sends them in another shape sends a broken configuration. */
function checkUnusedMembers(json: JsonMap) {
  requireMapOrNull(json, 'support')
  requireMapOrNull(json, 'push')
  const polling = requireMapOrNull(json, 'polling') ?? {}
  for (const name of Object.keys(polling)) requireInt(polling, name)
}

function readUpdatePolicy(json: JsonMap): UpdatePolicy {
  return {
    forceUpdate: readBoolField(json, 'force_update'),
    softUpdate: readBoolField(json, 'soft_update'),
    updateUrl: requireStringOrNull(json, 'update_url'),
    message: readLtrStringField(json, 'message'),
    latestVersion: readStringField(json, 'latest_version'),
  }
}

function readAnnouncement(json: JsonMap): Announcement {
  const cta = requireMapOrNull(json, 'cta') ?? {}
  return {
    id: requireInt(json, 'id'),
    priority: readStringField(json, 'priority', 'info'),
    title: readLtrStringField(json, 'title'),
    message: readLtrStringField(json, 'message'),
    imageUrl: requireStringOrNull(json, 'image_url'),
    ctaRoute: requireStringOrNull(cta, 'route'),
    ctaUrl: requireStringOrNull(cta, 'url'),
  }
}

export function readServiceTile(json: JsonMap): ServiceTileConfig {
  return {
    key: readStringField(json, 'key'),
    title: readLtrStringField(json, 'title'),
    subtitle: requireLtrOrNull(json, 'subtitle'),
    icon: requireStringOrNull(json, 'icon'),
    route: requireStringOrNull(json, 'route'),
    badge: requireLtrOrNull(json, 'badge'),
    state: readStringField(json, 'state', 'unavailable'),
    maintenanceMessage: requireLtrOrNull(json, 'maintenance_message'),
  }
}

function requireLtrOrNull(json: JsonMap, key: string): string | null {
  const text = requireStringOrNull(json, key)
  return text === null ? null : wrapLtrRuns(text)
}
