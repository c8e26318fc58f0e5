import type { ReactNode } from 'react'
import styles from './ComposerBar.module.css'

/** The lower edge of a conversation: its composer, or why nothing can be written. */
export function ComposerBar({ children }: { children: ReactNode }) {
  return (
    <footer className={styles.bar} data-composer>
      {children}
    </footer>
  )
}
