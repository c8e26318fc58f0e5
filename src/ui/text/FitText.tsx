import { useContext } from 'react'
import { BonesContext } from './BonesContext.ts'
import styles from './FitText.module.css'
import { Text, type TextProps } from './Text.tsx'
import { watchFit } from './watch-fit.ts'

function shrinkLine(box: HTMLElement) {
  const line = box.firstElementChild as HTMLElement
  const scale = Math.min(1, box.clientWidth / line.offsetWidth)
  return () => {
    line.style.scale = scale < 1 ? String(scale) : ''
  }
}

const shrinkToFit = (box: HTMLElement | null) => (box ? watchFit(box, shrinkLine) : undefined)

interface FitTextProps extends Omit<TextProps, 'lines' | 'inline' | 'ref'> {
  /** Down to which part of its size the text shrinks, before it is cut with an ellipsis. Without it nothing is cut. */
  smallest?: number
}

/** One line of text, made smaller when it doesn't fit; never larger. */
export function FitText({ children, className = '', smallest, ...props }: FitTextProps) {
  if (useContext(BonesContext)) {
    return (
      <Text {...props} lines={1} className={className}>
        {children}
      </Text>
    )
  }
  return (
    <Text {...props} ref={shrinkToFit} className={`${styles.box} ${className}`}>
      <span
        className={`${styles.line} ${smallest ? styles.cut : ''}`}
        style={smallest ? { maxInlineSize: `${100 / smallest}%` } : undefined}
      >
        {children}
      </span>
    </Text>
  )
}
