import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Text } from '#ui/text/Text.tsx'
import { formatServerMemory } from '../server-sizes.ts'
import type { VpsService } from '../vps-service.ts'
import styles from './panel.module.css'

/** What the server consists of, and how long it is paid for. */
export function VpsSpecGrid({ service }: { service: VpsService }) {
  const copyText = useCopyText()
  const { plan, expiresAt, isUsable, daysRemaining } = service
  const { cpuCores, ramMb, diskGb } = plan
  const timeLeft = daysRemaining <= 0 ? copyText('کمتر از یک روز') : daysRemaining + copyText(' روز باقی‌مانده')
  return (
    <EqualColumns columns={() => 2} gap={8}>
      {cpuCores !== null && <VpsSpecCell label={copyText('پردازنده')} value={cpuCores + copyText(' هسته')} />}
      {ramMb !== null && <VpsSpecCell label={copyText('حافظه')} value={formatServerMemory(ramMb)} />}
      {diskGb !== null && <VpsSpecCell label={copyText('فضای ذخیره‌سازی')} value={diskGb + copyText(' گیگابایت')} />}
      {expiresAt && (
        <VpsSpecCell
          label={copyText('تاریخ انقضا')}
          value={formatJalaliLongDate(expiresAt)}
          note={isUsable ? timeLeft : null}
        />
      )}
    </EqualColumns>
  )
}

const VpsSpecCell = ({ label, value, note }: { label: string; value: string; note?: string | null }) => (
  <div className={styles.spec}>
    <Text type="body-3" color="text-muted">
      {label}
    </Text>
    <Text type="heading-6" weight={700} style={{ marginBlockStart: 4 }}>
      {value}
    </Text>
    {note && (
      <Text type="body-3" color="text-muted">
        {note}
      </Text>
    )}
  </div>
)
