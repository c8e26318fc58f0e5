/*
 * Draws a compact chip in the accent tone, with or without an icon.
 */
import type { IconDrawing } from '#ui/icons.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'

export const IconPill = ({ label, icon = null }: { label: string; icon?: IconDrawing | null }) => (
  <ToneChip compact tone="accent" label={label} icon={icon} />
)
