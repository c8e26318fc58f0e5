/*
 * Counts down to endsAt and shows the time left as a clock. In the last two minutes the icon and
 * the digits take the warning colour, and at zero the clock gives way to a line saying that the
 * status is being checked. The card does no checking itself.
 */
import { useCountdown } from '#core/api/use-countdown.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatCountdown } from '#ui/format/clock.ts'
import { Icon, TimerIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'

const hurrySeconds = 120

/** How long the number can still be used. Alone it is drawn anew each second. */
export function ExpiryCountdownCard({ endsAt }: { endsAt: Date }) {
  const copyText = useCopyText()
  const seconds = useCountdown({ until: endsAt })
  // The comparison is strict: 120 seconds left still look normal, 119 don't.
  const isShort = seconds < hurrySeconds
  // Read aloud in place of the digits: 125 seconds become 2 minutes and 5 seconds.
  const spoken = `${Math.floor(seconds / 60)}${copyText(' دقیقه و ')}${seconds % 60}${copyText(' ثانیه باقی مانده')}`
  return (
    <AppCard padding={{ x: 16, y: 12 }}>
      <Row gap={10}>
        <Icon icon={TimerIcon} size={20} color={isShort ? 'warning' : 'text-secondary'} />
        {seconds === 0 ? (
          <Text color="text-muted">{copyText('مهلت تمام شد؛ در حال بررسی وضعیت…')}</Text>
        ) : (
          <>
            <Text color="text-secondary" style={{ flex: 1 }}>
              {copyText('زمان باقی‌مانده')}
            </Text>
            <Text
              role="timer"
              aria-label={spoken}
              type="heading-2"
              tabular
              dir="ltr"
              color={isShort ? 'warning' : 'text'}
            >
              {formatCountdown(seconds * 1000)}
            </Text>
          </>
        )}
      </Row>
    </AppCard>
  )
}
