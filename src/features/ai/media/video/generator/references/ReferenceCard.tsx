/*
 * Draws the two kinds of tile that make up a strip of references: a card with a picture and
 * optional details below it, and a button that adds one more. Neither holds state; the caller
 * passes in the picture, the words and what a press does.
 */
import { Plus } from 'lucide-react'
import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './ReferenceCard.module.css'

interface ReferenceCardProps {
  /** Fills the upper part. */
  picture: ReactNode
  children?: ReactNode
  'data-testid'?: string
}

export function ReferenceCard({ picture, children, 'data-testid': testId }: ReferenceCardProps) {
  return (
    <div className={styles.card} data-testid={testId}>
      <div className={styles.picture}>{picture}</div>
      {children}
    </div>
  )
}

interface AddCardProps {
  label: string
  /** A file is on its way: how far it is shows beside the price. */
  isSending: boolean
  /** There is nothing yet that it adds to. */
  isAlone: boolean
  /**
   * Undefined disables the button; callers pass that while the project is locked.
   */
  onPress: (() => void) | undefined
  'data-testid': string
}

export function AddCard({ label, isSending, isAlone, onPress, 'data-testid': testId }: AddCardProps) {
  const copyText = useCopyText()
  // A false `isAlone` becomes undefined so that React leaves `data-alone` out; false would be
  // written as the text "false", and a bare `[data-alone]` selector would still match it.
  return (
    <button
      type="button"
      className={styles.add}
      data-alone={isAlone || undefined}
      aria-busy={isSending}
      disabled={!onPress}
      onClick={onPress}
      data-testid={testId}
    >
      {isSending ? <Spinner size={26} stroke={2.4} /> : <Icon icon={Plus} size={26} color="readable-accent" />}
      <Text type="label-2">{isSending ? copyText('در حال بارگذاری…') : label}</Text>
    </button>
  )
}
