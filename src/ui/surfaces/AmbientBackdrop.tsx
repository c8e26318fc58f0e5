import { createContext, type ReactNode, useContext } from 'react'
import styles from './AmbientBackdrop.module.css'
import { BackdropArcs } from './BackdropArcs.tsx'

const BackdropContext = createContext(false)

interface AmbientBackdropProps {
  children: ReactNode
  /** Also draws the arc along the lower part. */
  glow?: boolean
}

/** The faint light behind a screen; painted once, however deep screens are nested. */
export function AmbientBackdrop({ children, glow = true }: AmbientBackdropProps) {
  if (useContext(BackdropContext)) return children
  return (
    <BackdropContext value={true}>
      <div className={styles.backdrop}>
        <div className={styles.light}>
          <BackdropArcs lower={glow} />
        </div>
        {children}
      </div>
    </BackdropContext>
  )
}
