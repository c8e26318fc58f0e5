import { useIsSettled } from '#ui/layout/use-is-settled.ts'
import styles from './NavBubbleIcons.module.css'
import type { NavTabItem } from './shell-tabs.ts'

/** The ball in the bar's notch, with the icon of the selected tab. */
export function NavBubbleIcons({ tabs, selectedIndex }: { tabs: readonly NavTabItem[]; selectedIndex: number }) {
  const isSettled = useIsSettled()
  return (
    <div className={styles.ball} data-testid="vl-notch-circle">
      <div className={styles.halo} />
      <div className={styles.surface} />
      {tabs.map(
        (tab, index) =>
          (isSettled || index === selectedIndex) && (
            <tab.Icon
              key={tab.label}
              className={styles.icon}
              data-selected={index === selectedIndex}
              size={24}
              strokeWidth={1.5}
              aria-hidden
            />
          ),
      )}
    </div>
  )
}
