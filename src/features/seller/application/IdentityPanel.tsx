import { BadgeCheck, ScanFace } from 'lucide-react'
import type { Container } from '#core/state/container.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ClockIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { identityStatus } from './identity-status.ts'

/** Says what the identity check is; true when the seller wants to go on to it. */
export const showIdentityPanel = (container: Container, status: string) =>
  showUserSheet<true>(container, {
    title: copyText('احراز هویت'),
    build: (close) => <IdentityPanel status={status} close={close} />,
  })

function IdentityPanel({ status, close }: { status: string; close: (isGoingOn: true) => void }) {
  const copyText = useCopyText()
  const { label, tone } = identityStatus(status)
  return (
    <Column gap={12}>
      <Text color="text-secondary">
        {copyText(
          'برای امنیت خریداران، هر فروشنده یک بار هویتش را تأیید می‌کند: تصویر کارت ملی و یک عکس سلفی زنده در صفحهٔ امن احراز هویت وارنلو.',
        )}
      </Text>
      <Row gap={8} padding={{ bottom: 4 }}>
        <Text>{copyText('وضعیت:')}</Text>
        <ToneChip label={copyText(label)} tone={tone} />
      </Row>
      {status === 'verified' ? (
        <CalloutCard tone="success" icon={BadgeCheck} message={copyText('هویت شما تأیید شده است.')} />
      ) : status === 'submitted' ? (
        <CalloutCard tone="info" icon={ClockIcon} message={copyText('مدارک شما ارسال شده و در انتظار بررسی است.')} />
      ) : (
        <AppButton
          data-testid="identity-start"
          icon={ScanFace}
          label={status === 'none' ? copyText('شروع احراز هویت') : copyText('ادامهٔ احراز هویت')}
          onPress={() => close(true)}
        />
      )}
    </Column>
  )
}
