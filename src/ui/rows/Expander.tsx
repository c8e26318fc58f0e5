import type { ReactNode } from 'react'
import { ExpandIcon, Icon } from '#ui/icons.tsx'
import styles from './Expander.module.css'

interface ExpanderProps {
  /** Always shown; a press opens and closes what lies below. */
  title: ReactNode
  children: ReactNode
  /** Open from the beginning. */
  open?: boolean
  'data-testid'?: string
}

export function Expander({ title, children, open, 'data-testid': testId }: ExpanderProps) {
  return (
    <details open={open} className={styles.expander} data-testid={testId}>
      <summary className={styles.title}>
        {title}
        <Icon icon={ExpandIcon} size={20} color="text-muted" />
      </summary>
      {children}
    </details>
  )
}
