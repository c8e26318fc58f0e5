/*
 * Tells the user why a sale was refused, or whom to ask when no reason is known.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { DangerIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'

export function SaleRejectionCard({ reason }: { reason: string | null }) {
  const copyText = useCopyText()
  // An empty reason is treated like null and gives way to the advice to contact support; otherwise
  // the card would have a title with nothing below it.
  return (
    <AppCard fill="danger-soft" edge="danger-soft" data-testid="sale-rejection">
      <Row gap={12} align="start">
        <Icon icon={DangerIcon} size={22} color="danger" />
        <Column grow gap={4}>
          <Text type="heading-6" weight={800}>
            {copyText('دلیل رد درخواست')}
          </Text>
          <Text>{reason || copyText('برای جزئیات با پشتیبانی در تماس باشید.')}</Text>
        </Column>
      </Row>
    </AppCard>
  )
}
