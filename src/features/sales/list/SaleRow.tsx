import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { AmountWithStatus } from '#features/orders/AmountWithStatus.tsx'
import { relativeTimeText } from '#ui/format/dates.ts'
import { useNow } from '#ui/format/use-now.ts'
import { SellIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { Text } from '#ui/text/Text.tsx'
import { saleLocation } from '../locations.ts'
import type { Sale } from '../sale.ts'

export function SaleRow({ sale }: { sale: Sale }) {
  const navigator = useNavigator()
  const now = useNow()
  const { id, product, quantity, faceCurrency, createdAt, payout, status } = sale
  return (
    <AppCard data-testid={`sale-${id}`} padding={12} onPress={opening(navigator, saleLocation(id))}>
      <Row gap={12}>
        <IconBadge icon={SellIcon} size={44} color="accent" background="sunken" />
        <Row grow wrap gap={8}>
          <Column grow="7rem" gap={2}>
            <Text type="heading-5" weight={800} lines={2}>
              {wrapLtrRuns(`${quantity} ${faceCurrency}`)}
            </Text>
            <Text type="body-3">
              <Facts of={[product, relativeTimeText(createdAt, now)]} />
            </Text>
          </Column>
          <AmountWithStatus money={payout} weight={800} status={status} />
        </Row>
      </Row>
    </AppCard>
  )
}
