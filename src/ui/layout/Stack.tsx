import type { ComponentPropsWithRef } from 'react'
import styles from './Stack.module.css'

/** Children on top of one another, the last in front; as large as the largest. */
export function Stack({ className = '', ...props }: ComponentPropsWithRef<'div'>) {
  return <div {...props} className={`${styles.stack} ${className}`} />
}
