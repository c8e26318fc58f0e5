import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, OfflineIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

export function OfflineBanner() {
  const copyText = useCopyText()
  return (
    <Row role="status" gap={8} padding={{ x: 16, y: 8 }} style={{ background: 'var(--color-warning-soft)' }}>
      <Icon icon={OfflineIcon} size={18} color="warning" />
      <Text type="body-3" color="text">
        {copyText('اتصال اینترنت قطع است؛ آخرین اطلاعات ذخیره‌شده نمایش داده می‌شود.')}
      </Text>
    </Row>
  )
}
