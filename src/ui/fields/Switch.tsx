import type { ComponentPropsWithRef } from 'react'
import styles from './choices.module.css'

/** Turns one thing on or off. Inside a `label`, so that a press anywhere on the row counts. */
export function Switch({ className = '', ...props }: Omit<ComponentPropsWithRef<'input'>, 'type' | 'role'>) {
  return (
    <input
      {...props}
      type="checkbox"
      role="switch"
      aria-checked={props.checked}
      className={`${styles.switch} ${className}`}
    />
  )
}
