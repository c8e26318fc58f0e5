import type { PointerEvent } from 'react'
import { afterNextFrame } from '#core/after-next-frame.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { FitText } from '#ui/text/FitText.tsx'
import styles from './NavBarItem.module.css'
import type { NavTabItem } from './shell-tabs.ts'

interface NavBarItemProps {
  tab: NavTabItem
  isSelected: boolean
  onTouch: () => void
  onTap: () => void
}

/** `:active` would show a tap only once it is over, when the next page needs the time. */
const showPress = ({ currentTarget }: PointerEvent) => currentTarget.setAttribute('data-pressed', '')
const endPress = ({ currentTarget }: PointerEvent) =>
  afterNextFrame(() => currentTarget.removeAttribute('data-pressed'))

export function NavBarItem({ tab, isSelected, onTouch, onTap }: NavBarItemProps) {
  const copyText = useCopyText()
  return (
    <button
      type="button"
      className={styles.item}
      data-accent={tab.isAccent ?? false}
      aria-current={isSelected ? 'page' : undefined}
      onPointerDown={(event) => {
        showPress(event)
        onTouch()
      }}
      onPointerUp={endPress}
      onPointerLeave={endPress}
      onClick={onTap}
    >
      <tab.Icon className={styles.icon} size={24} strokeWidth={1.5} aria-hidden />
      <span className={styles.label}>
        <FitText color="inherit" style={{ font: 'inherit' }}>
          {copyText(tab.label)}
        </FitText>
      </span>
    </button>
  )
}
