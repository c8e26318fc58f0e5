import type { ReactNode } from 'react'
import type { Money } from '#core/api/money.ts'
import { AmountWithStatus } from '#features/orders/AmountWithStatus.tsx'
import type { IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'

interface ReferralRowProps {
  icon: IconDrawing
  /** Money that came in, rather than a person. */
  isEarning?: boolean
  title: ReactNode
  details: ReactNode
  amount: Money | null
  status: { label: string | null; tone: string }
}

/** One friend or one commission. */
export function ReferralRow({ icon, isEarning = false, title, details, amount, status }: ReferralRowProps) {
  return (
    <AppCard padding={12}>
      <Row gap={8}>
        <IconBadge
          icon={icon}
          size={40}
          {...(isEarning ? { background: 'accent-soft' } : { color: 'text-muted', background: 'sunken' })}
        />
        <Row grow wrap gap={8} style={{ marginInlineStart: 4 }}>
          <Column grow="7rem">
            {title}
            <Text type="body-3">{details}</Text>
          </Column>
          <AmountWithStatus money={amount} type="heading-6" weight={700} status={status} />
        </Row>
      </Row>
    </AppCard>
  )
}
