import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ProgressBar } from '#ui/status/ProgressBar.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { VpsMachine, VpsServiceAction } from '../vps-service.ts'
import styles from './panel.module.css'
import { isPossible } from './power-actions.ts'
import { VpsPowerButton } from './VpsPowerButton.tsx'

interface VpsPowerCardProps {
  machine: VpsMachine
  actions: readonly VpsServiceAction[]
  hasOpenOperation: boolean
  /** Keys of the actions whose request is under way. */
  sending: ReadonlySet<string>
  onAction: (action: VpsServiceAction) => void
}

/** Whether the machine runs, and its switches. */
export function VpsPowerCard({ machine, actions, hasOpenOperation, sending, onAction }: VpsPowerCardProps) {
  const copyText = useCopyText()
  const isBusy = hasOpenOperation || sending.size > 0
  const work = hasOpenOperation
    ? copyText('یک عملیات روی این سرور در حال انجام است.')
    : copyText('در حال ارسال درخواست…')
  return (
    <AppCard>
      <Row gap={8} wrap data-testid="server-power">
        <span className={styles.lamp} data-on={machine.state === 'running'} />
        <Text color="text-secondary">{machine.stateLabel}</Text>
        {!machine.stateIsCurrent && (
          <Text type="body-3" color="text-muted">
            {copyText('(آخرین وضعیت گزارش‌شده)')}
          </Text>
        )}
      </Row>
      {isBusy && (
        <Column gap={8} padding={{ top: 8 }}>
          <Text color="info">{work}</Text>
          <ProgressBar height={3} label={work} />
        </Column>
      )}
      <div className={styles.switches}>
        {actions.map((action) => (
          <VpsPowerButton
            key={action.key}
            action={action}
            isBusy={sending.has(action.key)}
            onPress={isBusy || !isPossible(action.key, machine) ? undefined : () => onAction(action)}
          />
        ))}
      </div>
    </AppCard>
  )
}
