import type { ReactNode } from 'react'
import { FullBleedBuilder } from './FullBleedBuilder.tsx'
import styles from './ScrollStrip.module.css'

/** Items side by side, in a strip that scrolls sideways from one edge of the screen to the other. */
export function ScrollStrip({ gap = 8, children }: { gap?: number; children: ReactNode }) {
  return (
    <FullBleedBuilder>
      {(sidePadding) => (
        <div className={styles.strip} style={{ gap, paddingInline: sidePadding }}>
          {children}
        </div>
      )}
    </FullBleedBuilder>
  )
}
