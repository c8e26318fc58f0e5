import type { ReactNode } from 'react'
import { useCopyText } from '#app/theme/copy-text.ts'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { IconButton } from '../buttons/IconButton.tsx'
import { BackIcon } from '../icons.tsx'
import { PullToRefresh } from '../status/PullToRefresh.tsx'
import { Text } from '../text/Text.tsx'
import styles from './PageFrame.module.css'
import { centeredContentPadding, withBottomNavPadding } from './spacing.ts'

interface PageFrameProps {
  title?: ReactNode
  /** In place of the way back. */
  leading?: ReactNode
  /** Icon buttons at the end of the top bar. */
  actions?: ReactNode
  /** Stays at the lower edge while the content scrolls: the page's main action. */
  footer?: ReactNode
  /** Lets the user pull the page down to load it again. */
  onRefresh?: (() => Promise<unknown> | undefined) | undefined
  maxWidth?: number
  /** Without it the content reaches both edges. */
  sidePadding?: number
  /** `false` when the content scrolls by itself, as lists and conversations do. */
  scrolls?: boolean
  children: ReactNode
}

/** The frame of a page: top bar with the way back, scrolling content in a readable column, footer. */
export function PageFrame(props: PageFrameProps) {
  const {
    title,
    leading,
    actions,
    footer,
    onRefresh,
    maxWidth = 720,
    sidePadding = 16,
    scrolls = true,
    children,
  } = props
  let content = scrolls ? (
    <main className={styles.scroll}>
      <div
        className={styles.content}
        style={{
          paddingInline: centeredContentPadding(sidePadding, maxWidth),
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
    <div className={styles.page}>
      <TopBar title={title} leading={leading} actions={actions} />
      {content}
      {footer && (
        <footer className={styles.footer} style={{ paddingInline: centeredContentPadding(16, maxWidth) }}>
          {footer}
        </footer>
      )}
    </div>
  )
}

export function TopBar({ title, leading, actions }: Pick<PageFrameProps, 'title' | 'leading' | 'actions'>) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isTab = usePage().route.tab !== undefined
  return (
    <header className={styles.bar}>
      {leading ??
        (!isTab && <IconButton icon={BackIcon} label={copyText('بازگشت')} onPress={() => navigator.back()} />)}
      <Text as="h1" type="heading-4" lines={1} className={styles.title}>
        {title}
      </Text>
      {actions}
    </header>
  )
}
