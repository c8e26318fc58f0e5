import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { BonesContext } from '#ui/text/BonesContext.ts'
import styles from './LoadingSkeleton.module.css'

/** Draws a view of sample data as its bare bones while the real data is on its way. */
export function LoadingSkeleton({ children }: { children: ReactNode }) {
  const copyText = useCopyText()
  return (
    <div role="status" aria-label={copyText('در حال بارگذاری')} className={styles.skeleton} data-awaited>
      <div inert className={styles.view}>
        <BonesContext value={true}>{children}</BonesContext>
      </div>
    </div>
  )
}
