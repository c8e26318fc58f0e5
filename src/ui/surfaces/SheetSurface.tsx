import type { ComponentPropsWithRef } from 'react'
import type { Length } from '#ui/layout/spacing.ts'
import styles from './SheetSurface.module.css'

interface SheetSurfaceProps extends ComponentPropsWithRef<'div'> {
  /** One for all corners, or as CSS writes them. */
  radius?: Length
}

/** The panel of sheets and popovers. */
export function SheetSurface({ radius = 'var(--radius-xl)', className = '', style, ...props }: SheetSurfaceProps) {
  return <div {...props} className={`${styles.surface} ${className}`} style={{ borderRadius: radius, ...style }} />
}
