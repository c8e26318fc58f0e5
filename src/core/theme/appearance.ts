import { clamp } from '#core/clamp.ts'
import type { Color } from './color.ts'

/** What the server changes of the application's looks and texts. */
export interface AppearanceConfig {
  readonly version: string
  readonly dark: ReadonlyMap<string, Color>
  readonly light: ReadonlyMap<string, Color>
  readonly radii: ReadonlyMap<string, number>
  readonly knobs: ReadonlyMap<string, number | boolean | string>
  /** Replacement texts, by the text in the code without its joiners. */
  readonly copy: ReadonlyMap<string, string>
  readonly hidden: ReadonlySet<string>
}

export const emptyAppearance: AppearanceConfig = {
  version: '',
  dark: new Map(),
  light: new Map(),
  radii: new Map(),
  knobs: new Map(),
  copy: new Map(),
  hidden: new Set(),
}

let current = emptyAppearance

/** The appearance in force, for code outside views; a view watches `appearanceProvider`. */
export const currentAppearance = () => current

export function setCurrentAppearance(appearance: AppearanceConfig) {
  current = appearance
}

export function knobNumber(from: AppearanceConfig, name: string, byDefault: number, lowest: number, highest: number) {
  const knob = from.knobs.get(name)
  return typeof knob === 'number' ? clamp(knob, lowest, highest) : byDefault
}

/** On unless the server switched it off. */
export function knobSwitch(from: AppearanceConfig, name: string): boolean {
  const knob = from.knobs.get(name)
  return typeof knob === 'boolean' ? knob : true
}

export const homeSectionVisible = (from: AppearanceConfig, key: string) => !from.hidden.has(key)
