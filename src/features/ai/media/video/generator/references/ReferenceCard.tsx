import { Plus } from 'lucide-react'
import type { ReactNode } from 'react'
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
  onPress: (() => void) | undefined
  'data-testid': string
}

export function AddCard({ label, onPress, 'data-testid': testId }: AddCardProps) {
  return (
    <button type="button" className={styles.add} disabled={!onPress} onClick={onPress} data-testid={testId}>
      <Icon icon={Plus} size={26} color="readable-accent" />
      <Text type="label-2">{label}</Text>
    </button>
  )
}
