import type { ComponentPropsWithRef } from 'react'
import styles from './decorations.module.css'

/** The ground behind pictures that are see-through in places. */
export function Checkerboard({ className = '', ...props }: ComponentPropsWithRef<'div'>) {
  return <div {...props} className={`${styles.checkerboard} ${className}`} />
}
