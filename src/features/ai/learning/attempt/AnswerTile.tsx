import { CircleX } from 'lucide-react'
import type { ReactNode } from 'react'
import { Checkbox } from '#ui/fields/Checkbox.tsx'
import { Radio } from '#ui/fields/Radio.tsx'
import { Icon, SuccessIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import styles from './AnswerTile.module.css'

interface AnswerTileProps {
  /** Shared by the tiles of a question. */
  name: string
  isMultiple?: boolean
  isSelected: boolean
  /** Whether this one would have been right (true), or was chosen wrongly (false). */
  verdict?: boolean
  /** Without it nothing can be chosen any more. */
  onSelect?: () => void
  dir?: 'ltr'
  children: ReactNode
  'data-testid'?: string
}

/** One of the answers to choose from. */
export function AnswerTile(props: AnswerTileProps) {
  const { name, isMultiple = false, isSelected, verdict, onSelect, dir, children, 'data-testid': testId } = props
  const Mark = isMultiple ? Checkbox : Radio
  return (
    <Row
      as="label"
      gap={12}
      dir={dir}
      className={styles.tile}
      data-verdict={verdict}
      data-selected={isSelected || undefined}
      data-testid={testId}
    >
      {verdict === undefined ? (
        <Mark name={name} checked={isSelected} disabled={!onSelect} onChange={() => onSelect?.()} />
      ) : (
        <Icon icon={verdict ? SuccessIcon : CircleX} size={22} color={verdict ? 'success' : 'danger'} />
      )}
      {children}
    </Row>
  )
}
