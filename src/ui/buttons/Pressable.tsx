import {
  type ComponentPropsWithoutRef,
  type KeyboardEvent,
  type MouseEvent,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { prepareOpening } from '#core/navigation/opening.ts'
import styles from './Pressable.module.css'

export const controls =
  'button, a, input, textarea, select, [role="button"], [role="switch"], [role="checkbox"], [role="radio"]'

interface PressableProps extends Omit<ComponentPropsWithoutRef<'div'>, 'onClick'> {
  /** Without it this is a plain box. */
  onPress?: () => void
  label?: string
  disabled?: boolean
}

/** A whole card or row to press. Controls inside it keep their own presses. */
export function Pressable({ onPress, label, disabled = false, ...box }: PressableProps) {
  if (!onPress && !disabled) return <div {...box} />
  return <PressableBox {...box} onPress={onPress} label={label} disabled={disabled} />
}

/**
 * A button itself, which a screen reader reads as a whole. It would lose controls inside it, so a box that holds some
 * has its button beside them, as a cover.
 */
function PressableBox({ onPress, label, disabled, 'aria-pressed': pressed, children, ...box }: PressableProps) {
  const element = useRef<HTMLDivElement>(null)
  const id = useId()
  const [isCovered, setCovered] = useState(false)
  useLayoutEffect(() => {
    setCovered(element.current!.querySelector(`:is(${controls}):not([data-cover])`) !== null)
  })

  const press = (event: MouseEvent<HTMLDivElement> | KeyboardEvent<HTMLDivElement>) => {
    if (disabled || (event.target as Element).closest(controls) !== event.currentTarget) return
    event.preventDefault()
    onPress?.()
  }
  const prepare = () => prepareOpening(onPress)
  const asButton = {
    role: 'button',
    tabIndex: disabled ? -1 : 0,
    'aria-label': label,
    'aria-pressed': pressed,
    onPointerDown: disabled ? undefined : prepare,
    onClick: press,
    onKeyDown: (event: KeyboardEvent<HTMLDivElement>) => {
      if (event.key === 'Enter' || event.key === ' ') press(event)
    },
  }
  const covered = { id, className: `${styles.covered} ${box.className ?? ''}` }
  return (
    <div {...box} {...(isCovered ? covered : asButton)} ref={element} aria-disabled={disabled || undefined}>
      {isCovered && (
        <button
          type="button"
          data-cover
          className={styles.cover}
          aria-label={label}
          aria-labelledby={label === undefined ? id : undefined}
          aria-pressed={pressed}
          disabled={disabled}
          onPointerDown={prepare}
          onClick={onPress}
        />
      )}
      {children}
    </div>
  )
}
