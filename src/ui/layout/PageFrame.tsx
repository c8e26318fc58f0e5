import type { ReactNode } from 'react'
import { useCopyText } from '#app/theme/copy-text.ts'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { IconButton } from '../buttons/IconButton.tsx'
import { BackIcon } from '../icons.tsx'
import { Text } from '../text/Text.tsx'
import { PageBody, type PageBodyProps } from './PageBody.tsx'
import styles from './PageFrame.module.css'

interface PageFrameProps extends PageBodyProps {
  title?: ReactNode
  /** In place of the way back. */
  leading?: ReactNode
  /** Icon buttons at the end of the top bar. */
  actions?: ReactNode
}

/** The frame of a page: top bar with the way back, scrolling content in a readable column, footer. */
export function PageFrame({ title, leading, actions, ...body }: PageFrameProps) {
  return (
    <div className={styles.page}>
      <TopBar title={title} leading={leading} actions={actions} />
      <PageBody {...body} />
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
