import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CheckIcon, Icon } from '#ui/icons.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './application.module.css'

interface ApplicationStepTileProps {
  number: number
  title: string
  subtitle: ReactNode
  done: boolean
  onPress: () => void
  'data-testid'?: string
}

/** One step of the application and whether it is done. */
export function ApplicationStepTile({ number, done, ...row }: ApplicationStepTileProps) {
  const copyText = useCopyText()
  return (
    <AppCard padding={0}>
      <ActionRow
        {...row}
        leading={<StepNumberBadge number={number} done={done} />}
        trailing={
          <ToneChip
            compact
            label={done ? copyText('انجام شد') : copyText('مانده')}
            tone={done ? 'success' : 'warning'}
          />
        }
      />
    </AppCard>
  )
}

export function StepNumberBadge({ number, done = false }: { number: number; done?: boolean }) {
  return (
    <span className={styles.step} data-done={done}>
      {done ? (
        <Icon icon={CheckIcon} size={18} color="success" />
      ) : (
        <Text type="body-3" color="text-secondary">
          {number}
        </Text>
      )}
    </span>
  )
}
