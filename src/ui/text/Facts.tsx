import { type ReactNode, useContext } from 'react'
import { BonesContext } from './BonesContext.ts'
import styles from './Facts.module.css'

/** Short facts with dots between them; empty ones are left out. Where they don't fit on one line the next begins its own, without a dot. */
export function Facts({ of: facts }: { of: readonly ReactNode[] }) {
  // A bone is drawn behind running text only.
  const isRunning = useContext(BonesContext)
  return (
    <span className={isRunning ? undefined : styles.facts}>
      {facts.filter(Boolean).map((fact, index) => (
        <span key={index}>
          {index > 0 && <span className={styles.dot}> · </span>}
          {fact}
        </span>
      ))}
    </span>
  )
}
