import { useContext } from 'react'
import { BonesContext } from './BonesContext.ts'
import styles from './FirstFittingText.module.css'
import { Text, type TextProps } from './Text.tsx'
import { watchFit } from './watch-fit.ts'

interface FirstFittingTextProps extends Omit<TextProps, 'children' | 'lines' | 'inline' | 'ref'> {
  texts: readonly string[]
}

function showFirstThatFits(box: HTMLElement) {
  const lines = [...box.children] as HTMLElement[]
  const shown = lines.find((line) => line.offsetWidth <= box.clientWidth)
  return () => {
    for (const line of lines) line.style.visibility = line === shown ? 'inherit' : ''
  }
}

const chooseLine = (box: HTMLElement | null) => (box ? watchFit(box, showFirstThatFits) : undefined)

/** The first of several texts that fits on one line; nothing when none does. */
export function FirstFittingText({ texts, className = '', ...props }: FirstFittingTextProps) {
  if (useContext(BonesContext)) {
    return (
      <Text {...props} lines={1}>
        {texts.at(-1)}
      </Text>
    )
  }
  return (
    <Text key={texts.join('\n')} {...props} ref={chooseLine} className={`${styles.box} ${className}`}>
      {texts.map((text) => (
        <span key={text} className={styles.line}>
          {text}
        </span>
      ))}
    </Text>
  )
}
