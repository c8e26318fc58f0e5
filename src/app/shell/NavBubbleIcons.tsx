import { useSteps } from '#ui/layout/InSteps.tsx'
import styles from './NavBubbleIcons.module.css'
import type { NavTabItem } from './shell-tabs.ts'

/** The ball in the bar's notch, with the icon of the selected tab. */
export function NavBubbleIcons({ tabs, selectedIndex }: { tabs: readonly NavTabItem[]; selectedIndex: number }) {
  const areOthersDrawn = useSteps(2) === 2
  return (
    <div className={styles.ball} data-testid="vl-notch-circle">
      <div className={styles.halo} />
      <div className={styles.surface} />
      {tabs.map(
        (tab, index) =>
          (areOthersDrawn || index === selectedIndex) && (
            <BubbleIcon key={tab.label} Icon={tab.Icon} isSelected={index === selectedIndex} />
          ),
      )}
    </div>
  )
}

/** A component of its own, so that a press draws only the two that change. */
function BubbleIcon({ Icon, isSelected }: { Icon: NavTabItem['Icon']; isSelected: boolean }) {
  return <Icon className={styles.icon} data-selected={isSelected} size={24} strokeWidth={1.5} aria-hidden />
}
