import type { ReasoningModeOption, ReasoningModeSettings } from '#features/ai/hub/account/reasoning-mode-settings.ts'

// What the account's settings say about the model that is chosen.

const usualModes: readonly string[] = ['auto', 'instant']

export const modesFor = ({ modesBySelection }: ReasoningModeSettings, selection: string): readonly string[] =>
  modesBySelection.get(selection) ?? usualModes

/** Modes that the user's plan lacks. */
export const lockedModesFor = ({ lockedBySelection }: ReasoningModeSettings, selection: string): readonly string[] =>
  lockedBySelection.get(selection) ?? []

/** Whether there is anything to choose. */
export const isAdjustable = (settings: ReasoningModeSettings, selection: string): boolean =>
  settings.adjustableBySelection.get(selection) ?? modesFor(settings, selection).length >= 2

export const findOption = ({ options }: ReasoningModeSettings, mode: string): ReasoningModeOption | undefined =>
  options.find(({ value }) => value === mode)

/** The wanted mode where the model has it, else the nearest to it. */
export function resolveMode(settings: ReasoningModeSettings, selection: string, mode: string | null): string {
  const allowed = modesFor(settings, selection)
  if (mode !== null && allowed.includes(mode)) return mode
  return allowed.includes('auto') ? 'auto' : (allowed[0] ?? 'auto')
}
