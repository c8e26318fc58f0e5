/*
 * Warns the buyer that a transfer may be irreversible and that its target and amount are fixed
 * after payment. The text speaks of the account above, so it belongs below the card that shows it.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, WarningIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'

export function IrreversibleTransferNotice() {
  const copyText = useCopyText()
  return (
    <AppCard padding={12} fill="warning-soft" edge="warning-soft">
      <Row gap={8} align="start">
        <Icon icon={WarningIcon} size={20} color="warning" />
        <Text>
          {copyText(
            'انتقال اعتبار ممکن است برگشت‌ناپذیر باشد. لطفاً شناسهٔ حساب مقصد بالا را بررسی کنید؛ پس از پرداخت، مقصد و مبلغ قابل تغییر نیستند.',
          )}
        </Text>
      </Row>
    </AppCard>
  )
}
