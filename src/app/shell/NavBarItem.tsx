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

export function NavBarItem({ tab, isSelected, onTouch, onTap }: NavBarItemProps) {
  const copyText = useCopyText()
  return (
    <button
      type="button"
      className={styles.item}
      data-accent={tab.isAccent ?? false}
      aria-current={isSelected ? 'page' : undefined}
      onPointerDown={onTouch}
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
