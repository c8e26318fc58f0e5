import { useLayoutEffect, useRef } from 'react'
import { haptics } from '#platform/haptics.ts'
import { isMotionReduced } from '#platform/reduced-motion.ts'
import { NavBarItem } from './NavBarItem.tsx'
import { NavBubbleIcons } from './NavBubbleIcons.tsx'
import { NotchBarRim } from './NotchBarRim.tsx'
import styles from './NotchNavBar.module.css'
import { notchBarDrawing } from './notch-bar-drawing.ts'
import { barSideInset } from './notch-geometry.ts'
import { NotchNavBarState } from './notch-nav-bar-state.ts'
import type { NavTabItem } from './shell-tabs.ts'

interface NotchNavBarProps {
  tabs: readonly NavTabItem[]
  selectedIndex: number
  isHidden: boolean
  onTouch: (index: number) => void
  onSelect: (index: number) => void
}

/** The floating bar. While its notch glides only a few attributes change: React draws nothing. */
export function NotchNavBar({ tabs, selectedIndex, isHidden, onTouch, onSelect }: NotchNavBarProps) {
  const bar = useRef<HTMLDivElement>(null)
  const notch = useRef<NotchNavBarState>(null)

  useLayoutEffect(() => {
    const element = bar.current!
    const state = new NotchNavBarState({
      itemCount: tabs.length,
      isRightToLeft: document.dir === 'rtl',
      draw: notchBarDrawing(element),
      isMotionReduced,
    })
    notch.current = state
    const measure = () => state.syncGeometry(element.clientWidth)
    const sizes = new ResizeObserver(measure)
    sizes.observe(element)
    return () => {
      sizes.disconnect()
      state.dispose()
    }
  }, [tabs.length])

  useLayoutEffect(() => {
    const state = notch.current!
    if (state.selectedIndex !== selectedIndex) state.moveNotchTo(selectedIndex)
  }, [selectedIndex])

  const selectItem = (index: number) => {
    const state = notch.current!
    if (state.selectedIndex !== index) {
      haptics.lightImpact()
      state.moveNotchTo(index)
    }
    onSelect(index)
  }

  return (
    <nav className={styles.frame} data-hidden={isHidden} inert={isHidden}>
      <div className={styles.bar} ref={bar} data-testid="vl-notch-nav">
        <div className={styles.shadow} data-part="shadow" />
        <div className={styles.body} data-part="body" />
        <NotchBarRim />
        <div className={styles.items} style={{ marginInline: barSideInset(tabs.length) }}>
          {tabs.map((tab, index) => (
            <NavBarItem
              key={tab.label}
              tab={tab}
              isSelected={index === selectedIndex}
              onTouch={() => onTouch(index)}
              onTap={() => selectItem(index)}
            />
          ))}
        </div>
        <div className={styles.circle} data-part="circle">
          <NavBubbleIcons tabs={tabs} selectedIndex={selectedIndex} />
        </div>
      </div>
    </nav>
  )
}
