import { useState } from 'react'
import { remainingSeconds } from '#core/api/countdown.ts'
import { useCountdown } from '#core/api/use-countdown.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatClockDuration, formatCountdown } from '#ui/format/clock.ts'
import { Icon, TimerIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { payableUntil } from '../awaited-order.ts'
import type { OrderSummary } from '../order-summary.ts'

/** How long an order can still be paid. */
export function PaymentDeadline({ order }: { order: OrderSummary }) {
  const until = payableUntil(order)
  return until && <RemainingTime key={order.payableUntil} until={until} />
}

function RemainingTime({ until }: { until: Date }) {
  const copyText = useCopyText()
  const seconds = useCountdown({ until })
  // What can be paid is not over: the phone's clock is wrong, and the server hasn't told its time.
  const [seemsWrong] = useState(() => remainingSeconds({ until }) === 0)
  if (seemsWrong) return null
  return (
    <Row gap={8} padding={{ top: 8 }}>
      <Icon icon={TimerIcon} size={18} color="warning" />
      <Text weight={700} color="warning" tabular>
        {copyText('مهلت پرداخت: ')}
        {(seconds < 3600 ? formatCountdown : formatClockDuration)(seconds * 1000)}
      </Text>
    </Row>
  )
}
