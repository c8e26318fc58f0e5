import type { ReactNode } from 'react'
import { reachByKeyboard } from '#ui/effects/reach-by-keyboard.ts'
import { hideKeyboard } from '#ui/fields/hide-keyboard.ts'
import { PullToRefresh } from '#ui/status/PullToRefresh.tsx'
import styles from './PageFrame.module.css'
import { centeredContentPadding, withBottomNavPadding } from './spacing.ts'

export interface PageBodyProps {
  /** Stays at the lower edge while the content scrolls: the page's main action. */
  footer?: ReactNode
  /** Lets the user pull the page down to load it again. */
  onRefresh?: () => Promise<unknown> | undefined
  maxWidth?: number
  /** `false` when the content scrolls by itself, as lists and conversations do. */
  scrolls?: boolean
  /** Dragging the content closes the phone's keyboard. */
  dragHidesKeyboard?: boolean
  children: ReactNode
}

/** What lies below a page's top bar; on its own for one of several that a page shows in turn. */
export function PageBody(props: PageBodyProps) {
  const { footer, onRefresh, maxWidth = 720, scrolls = true, dragHidesKeyboard, children } = props
  let content = scrolls ? (
    <main ref={reachByKeyboard} className={styles.scroll} onTouchMove={dragHidesKeyboard ? hideKeyboard : undefined}>
      <div
        className={styles.content}
        style={{
          paddingInline: centeredContentPadding(16, maxWidth),
          paddingBlockEnd: footer ? 24 : withBottomNavPadding(24),
        }}
      >
        {children}
      </div>
    </main>
  ) : (
    <main className={styles.fixed}>{children}</main>
  )
  if (onRefresh) content = <PullToRefresh onRefresh={onRefresh}>{content}</PullToRefresh>
  return (
    <>
      {content}
      {footer && (
        <footer className={styles.footer} style={{ paddingInline: centeredContentPadding(16, maxWidth) }}>
          {footer}
        </footer>
      )}
    </>
  )
}
