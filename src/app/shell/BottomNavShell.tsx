import { type ReactNode, useSyncExternalStore } from 'react'
import { keyboard } from '#platform/keyboard.ts'
import { OfflineBanner } from '#ui/status/OfflineBanner.tsx'
import styles from './BottomNavShell.module.css'
import { NotchNavBar } from './NotchNavBar.tsx'
import { shellTabs } from './shell-tabs.ts'
import { TopBanner } from './TopBanner.tsx'

interface BottomNavShellProps {
  selectedIndex: number
  isOnline: boolean
  /** A finger goes down on a tab. */
  onTouch: (index: number) => void
  onSelect: (index: number) => void
  /** The page of the selected tab; its lower end runs on beneath the bar. */
  children: ReactNode
}

export function BottomNavShell({ selectedIndex, isOnline, onTouch, onSelect, children }: BottomNavShellProps) {
  const isKeyboardOpen = useSyncExternalStore(keyboard.listen, keyboard.isOpen)
  return (
    <div className={styles.shell} data-keyboard={isKeyboardOpen}>
      <TopBanner isOpen={!isOnline} banner={<OfflineBanner />}>
        {children}
      </TopBanner>
      <NotchNavBar
        tabs={shellTabs}
        selectedIndex={selectedIndex}
        isHidden={isKeyboardOpen}
        onTouch={onTouch}
        onSelect={onSelect}
      />
    </div>
  )
}
