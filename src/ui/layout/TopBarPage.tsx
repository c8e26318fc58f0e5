import type { ReactNode } from 'react'
import { afterNextFrame } from '#core/after-next-frame.ts'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { BackIcon } from '#ui/icons.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './PageFrame.module.css'

export interface TopBarProps {
  title?: ReactNode
  /** In place of the way back. */
  leading?: ReactNode
  /** Icon buttons at the end of the top bar. */
  actions?: ReactNode
}

/** A title may come later than its page: it is still where one begins, unless something on the page has the focus. */
function beginHere(title: HTMLElement | null) {
  afterNextFrame(() => {
    if (title && document.activeElement?.contains(title)) title.focus({ preventScroll: true })
  })
}

/** A page's top bar with whatever fills the room below it; `PageFrame` is the usual whole. */
export function TopBarPage({ title, leading, actions, children }: TopBarProps & { children: ReactNode }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isTab = usePage().route.tab !== undefined
  const heading = title === undefined ? {} : ({ as: 'h1', ref: beginHere } as const)
  return (
    <div className={styles.page}>
      <header className={styles.bar}>
        {leading ??
          (!isTab && <IconButton icon={BackIcon} label={copyText('بازگشت')} onPress={() => navigator.back()} />)}
        <Text {...heading} type="heading-4" lines={1} className={styles.title}>
          <FitText type="heading-4" smallest={0.8}>
            {title}
          </FitText>
        </Text>
        {actions}
      </header>
      {children}
    </div>
  )
}
