/*
 * Turns the server's JSON into an `AppConfig` and answers simple questions about the result.
 * `AppConfig.fromJson` hands the sections to a reader each and returns only after the last check,
 * so a throw in one of them leaves the caller with no configuration at all. The types are derived
 * from what the readers return: a member added to a reader appears in its type without further
 * work.
 */
import { type JsonMap, readBoolField, readLtrStringField, readMapField, readStringField } from '#core/api/json.ts'
import { requireInt, requireMapList, requireMapOrNull, requireStringOrNull } from '#core/api/json-strict.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { AsyncValue } from '#core/state/container.ts'
import { readAppearance } from './appearance-json.ts'

/** What the server decides at start-up. */
export type AppConfig = ReturnType<typeof AppConfig.fromJson>

/**
 * Type and value share one name, which TypeScript keeps apart, so a single import brings both.
 * `UpdatePolicy`, `Announcement` and `ServiceTileConfig` are constants declared further down:
 * `fromJson` can use them because it runs only when called, but a call while this module is still
 * loading would fail.
 */
export const AppConfig = {
  /** Fails on members of another kind: a configuration is taken whole or not at all. */
  fromJson(json: JsonMap) {
    // An absent section counts as an empty one, so its members take their defaults; a section of
    // another kind throws.
    const maintenance = requireMapOrNull(json, 'maintenance') ?? {}
    // Read more mildly than the sections around it: links that are no map give an empty one.
    const links = readMapField(json, 'links')
    const config = {
      maintenanceActive: readBoolField(maintenance, 'active'),
      maintenanceMessage: readStringField(maintenance, 'message'),
      update: UpdatePolicy.fromJson(requireMapOrNull(json, 'update') ?? {}),
      tiles: requireMapList(json, 'features').map(ServiceTileConfig.fromJson),
      announcements: requireMapList(json, 'announcements').map(Announcement.fromJson),
      /** Addresses by name, "terms" and "privacy" among them. */
      links: new Map(Object.keys(links).map((name) => [name, readStringField(links, name)])),
      appearance: readAppearance(requireMapOrNull(json, 'appearance')),
    }
    // Stands before the return, so that a fault in a member nobody reads still discards the
    // configuration just built.
    checkUnusedMembers(json)
    return config
  },
}

/**
 * Gives false without a configuration and for an unknown key. A tile must say 'available' itself,
 * as one without a state is read as 'unavailable'. Of two tiles with the same key the first
 * decides.
 */
export const isServiceAvailable = (config: AppConfig | undefined, key: string): boolean =>
  config?.tiles.find((tile) => tile.key === key)?.state === 'available'

/** Nothing here reads these yet, but a server that sends them in another shape sends a broken configuration. */
function checkUnusedMembers(json: JsonMap) {
  requireMapOrNull(json, 'support')
  requireMapOrNull(json, 'push')
  const polling = requireMapOrNull(json, 'polling') ?? {}
  // Goes by the names that were sent, not by a fixed list, so an interval with a new name is
  // checked as well: `{ orders: 'often' }` throws.
  for (const name of Object.keys(polling)) requireInt(polling, name)
}

export type UpdatePolicy = ReturnType<typeof UpdatePolicy.fromJson>

const UpdatePolicy = {
  fromJson: (json: JsonMap) => ({
    forceUpdate: readBoolField(json, 'force_update'),
    softUpdate: readBoolField(json, 'soft_update'),
    updateUrl: requireStringOrNull(json, 'update_url'),
    message: readLtrStringField(json, 'message'),
    latestVersion: readStringField(json, 'latest_version'),
  }),
}

/** Whether a notice stands in place of the whole application. */
export const isCovered = ({ value, error }: AsyncValue<AppConfig>): boolean =>
  error !== undefined || value?.update.forceUpdate === true || value?.maintenanceActive === true

export type Announcement = ReturnType<typeof Announcement.fromJson>

/**
 * The id has no default: one announcement without it refuses the whole configuration. Without a
 * `cta` both of its addresses are null.
 */
const Announcement = {
  fromJson(json: JsonMap) {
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
  },
}

export type ServiceTileConfig = ReturnType<typeof ServiceTileConfig.fromJson>

/**
 * Texts for the user get marks around their Latin runs; `key`, `icon`, `route` and `state` stay
 * exactly as sent, since such marks would break comparisons like that in `isServiceAvailable`.
 */
export const ServiceTileConfig = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    title: readLtrStringField(json, 'title'),
    subtitle: requireLtrOrNull(json, 'subtitle'),
    icon: requireStringOrNull(json, 'icon'),
    route: requireStringOrNull(json, 'route'),
    badge: requireLtrOrNull(json, 'badge'),
    state: readStringField(json, 'state', 'unavailable'),
    maintenanceMessage: requireLtrOrNull(json, 'maintenance_message'),
  }),
}

/**
 * Null stays null, so that a tile without a badge can be told from one with an empty text.
 */
function requireLtrOrNull(json: JsonMap, key: string): string | null {
  const text = requireStringOrNull(json, key)
  return text === null ? null : wrapLtrRuns(text)
}
