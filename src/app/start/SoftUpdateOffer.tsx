import type { UpdatePolicy } from '#core/config/app-config.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openExternalUrl } from '#platform/external-browser.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DownloadIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

export function SoftUpdateOffer({ update, onDismiss }: { update: UpdatePolicy; onDismiss: () => void }) {
  const copyText = useCopyText()
  const { message, updateUrl } = update
  const accept = () => {
    onDismiss()
    if (updateUrl !== null) void openExternalUrl(updateUrl)
  }
  return (
    <Column
      role="status"
      padding={{ x: 16, top: 16, bottom: 4 }}
      style={{ borderBlockEnd: '1px solid var(--color-border)' }}
    >
      <Row gap={12} align="start">
        <Icon icon={DownloadIcon} color="accent" />
        <Text>{message || copyText('نسخهٔ جدید وارنلو آماده است.')}</Text>
      </Row>
      <Row justify="end" gap={8}>
        <AppButton variant="ghost" fullWidth={false} label={copyText('بعداً')} onPress={onDismiss} />
        <AppButton variant="ghost" fullWidth={false} label={copyText('به‌روزرسانی')} onPress={accept} />
      </Row>
    </Column>
  )
}
