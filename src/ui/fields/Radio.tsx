import type { ComponentPropsWithRef } from 'react'
import styles from './choices.module.css'

/** One choice of several. Inside a `label`, so that a press anywhere on the row chooses it; its group shares `name`. */
export function Radio({ className = '', ...props }: Omit<ComponentPropsWithRef<'input'>, 'type'>) {
  return <input {...props} type="radio" className={`${styles.radio} ${className}`} />
}
