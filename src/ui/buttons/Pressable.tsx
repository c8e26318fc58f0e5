import type { ComponentPropsWithRef, KeyboardEvent, MouseEvent } from 'react'

export const controls =
  'button, a, input, textarea, select, [role="button"], [role="switch"], [role="checkbox"], [role="radio"]'

interface PressableProps extends Omit<ComponentPropsWithRef<'div'>, 'onClick'> {
  /** Without it this is a plain box. */
  onPress?: () => void
  label?: string
  disabled?: boolean
}

/** A whole card or row to press. Controls inside it keep their own presses, which a real button would forbid. */
export function Pressable({ onPress, label, disabled = false, ...rest }: PressableProps) {
  if (!onPress && !disabled) return <div {...rest} />
  const press = (event: MouseEvent<HTMLDivElement> | KeyboardEvent<HTMLDivElement>) => {
    if (disabled || (event.target as Element).closest(controls) !== event.currentTarget) return
    event.preventDefault()
    onPress?.()
  }
  return (
    // biome-ignore lint/a11y/useSemanticElements: a button can hold no other controls
    <div
      {...rest}
      role="button"
      tabIndex={disabled ? -1 : 0}
      aria-label={label}
      aria-disabled={disabled || undefined}
      onClick={press}
      onKeyDown={(event) => {
        if (event.key === 'Enter' || event.key === ' ') press(event)
      }}
    />
  )
}
