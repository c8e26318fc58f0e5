/*
 * Turns the `appearance` section of a configuration into maps and a set for the theme. Each kind
 * of entry has its own small reader, which drops what it can't use and keeps the rest.
 * `readAppearance` serves a fresh answer and lets the error about `hidden` through, which refuses
 * that answer; `readCachedAppearance` wraps it for stored data and falls back to the empty
 * appearance.
 */
import { isJsonMap, type JsonMap, readMapField, readStringField } from '#core/api/json.ts'
import { JsonShapeError } from '#core/api/json-strict.ts'
import { clamp } from '#core/clamp.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { type AppearanceConfig, emptyAppearance } from '#core/theme/appearance.ts'
import { type Color, parseAppearanceColor } from '#core/theme/color.ts'
import { withoutJoiners } from '#core/theme/without-joiners.ts'

/** Bad colours, radii, knobs and texts are left out one by one; only "hidden" of another kind fails. */
export function readAppearance(json: JsonMap | null): AppearanceConfig {
  // Hands out the shared empty appearance, not a new one, so callers must not change what they
  // get.
  if (!json) return emptyAppearance
  const colors = readMapField(json, 'colors')
  return {
    version: readStringField(json, 'version'),
    dark: parseColorMap(readMapField(colors, 'dark')),
    light: parseColorMap(readMapField(colors, 'light')),
    radii: readRadii(readMapField(json, 'radii')),
    knobs: readKnobs(readMapField(json, 'knobs')),
    copy: readCopy(readMapField(json, 'copy')),
    hidden: readHidden(json.hidden),
  }
}

function parseColorMap(json: JsonMap): Map<string, Color> {
  const colors = new Map<string, Color>()
  for (const [name, text] of Object.entries(json)) {
    const color = typeof text === 'string' ? parseAppearanceColor(text) : undefined
    // Compared with undefined, not tested for truth: a colour is a number, and 0 would count as
    // false.
    if (color !== undefined) colors.set(name, color)
  }
  return colors
}

function readRadii(json: JsonMap): Map<string, number> {
  const radii = new Map<string, number>()
  for (const [name, radius] of Object.entries(json)) {
    if (typeof radius === 'number') radii.set(name, clamp(radius, 0, 999))
  }
  return radii
}

function readKnobs(json: JsonMap): AppearanceConfig['knobs'] {
  const knobs = new Map<string, number | boolean | string>()
  for (const [name, knob] of Object.entries(json)) {
    // Kept in the kind that was sent; whether it suits the knob is settled by whoever reads it, as
    // `knobNumber` does with its limits.
    if (typeof knob === 'number' || typeof knob === 'boolean' || typeof knob === 'string') knobs.set(name, knob)
  }
  return knobs
}

function readCopy(json: JsonMap): Map<string, string> {
  const copy = new Map<string, string>()
  for (const [text, replacement] of Object.entries(json)) {
    // The key loses its joiners, so a lookup must strip them from its text too. Of two keys that
    // differ only in joiners the later one wins. An empty replacement is kept, as it blanks a text
    // on purpose, while an empty key is skipped.
    if (text !== '' && typeof replacement === 'string') copy.set(withoutJoiners(text), isolateLtrRuns(replacement))
  }
  return copy
}

/** Placeholders such as "{n}" stay as they are: marks inside them would show them to the user. */
function isolateLtrRuns(text: string): string {
  // A text that brings its own isolates is left alone, or marks would be nested in marks.
  if (text.includes('\u2066')) return text
  // The capturing group makes `split` keep the placeholders, which then fall on the odd places:
  // 'up to {n} GB' gives 'up to ', '{n}' and ' GB', and only the first and the last are wrapped.
  return text
    .split(/(\{\w+\})/)
    .map((part, index) => (index % 2 === 0 ? wrapLtrRuns(part) : part))
    .join('')
}

function readHidden(list: unknown): Set<string> {
  if (list === undefined || list === null) return new Set()
  if (!Array.isArray(list)) throw new JsonShapeError('hidden', 'a list')
  // Entries of another kind are dropped one by one, and duplicates fall together in the set.
  return new Set(list.filter((key) => typeof key === 'string'))
}

/** The appearance in a cached configuration, whatever state that is in. */
export function readCachedAppearance(config: JsonMap | null): AppearanceConfig {
  try {
    // A missing configuration and an `appearance` that is no map end here without a throw; the
    // `catch` is for a bad `hidden`.
    return isJsonMap(config?.appearance) ? readAppearance(config.appearance) : emptyAppearance
  } catch {
    return emptyAppearance
  }
}
