import type { ComponentPropsWithRef } from 'react'
import styles from './choices.module.css'

/** Agrees to one thing. Inside a `label`, so that a press anywhere on the row counts. */
export function Checkbox({ className = '', ...props }: Omit<ComponentPropsWithRef<'input'>, 'type'>) {
  return <input {...props} type="checkbox" className={`${styles.checkbox} ${className}`} />
}
