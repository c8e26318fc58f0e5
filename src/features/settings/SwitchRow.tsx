/*
 * Draws a settings row with a switch at its end, the whole of it being the switch's label.
 */
import { useId } from 'react'
import { Switch } from '#ui/fields/Switch.tsx'
import type { IconDrawing } from '#ui/icons.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'

interface SwitchRowProps {
  title: string
  subtitle?: string
  icon: IconDrawing
  checked: boolean
  /** The last change is still on its way. */
  busy: boolean
  onChange: (checked: boolean) => void
}

export function SwitchRow({ checked, busy, onChange, ...row }: SwitchRowProps) {
  // Unique to each row, so several rows on one page don't toggle each other's switch.
  const id = useId()
  const toggle = (
    <Switch id={id} checked={checked} aria-busy={busy} onChange={(event) => onChange(event.target.checked)} />
  )
  return (
    <label htmlFor={id}>
      <ActionRow {...row} trailing={toggle} />
    </label>
  )
}
