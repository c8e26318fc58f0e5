import type { ComponentPropsWithRef } from 'react'
import styles from './PhotoArea.module.css'

interface PhotoAreaProps extends ComponentPropsWithRef<'div'> {
  /** Width by height; a square where that is not known. */
  aspect: number | undefined
  /** A style sheet's length. */
  maxHeight: string
}

/** As large as a photo can be here, in its shape. Within it left is left, whichever way texts run. */
export function PhotoArea({ aspect = 1, maxHeight, className = '', style, ...area }: PhotoAreaProps) {
  return (
    <div
      {...area}
      dir="ltr"
      className={`${styles.area} ${className}`}
      style={{ '--aspect': aspect, '--max-height': maxHeight, ...style }}
    />
  )
}
