import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ContinueIcon, StoreIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import { sellerApplicationLocation } from '../locations.ts'
import { sellerTone } from '../seller-tone.ts'
import type { SellerHub } from './seller-hub.ts'

/** For whoever doesn't sell yet. */
export function InvitationCard({ isOpen }: { isOpen: boolean }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <AppCard padding={16}>
      <Column gap={16}>
        <Row gap={12}>
          <IconBadge icon={StoreIcon} size={44} />
          <Text as="h2" type="heading-4">
            {copyText('فروشنده شوید')}
          </Text>
        </Row>
        <Text color="text-secondary">
          {copyText(
            'در بازار وارنلو فروشگاه خودتان را بسازید، گیفت کارت و کالای دیجیتال بفروشید و درآمدتان را برداشت کنید. وارنلو پول خریدار را تا تحویل کالا نزد خود نگه می‌دارد.',
          )}
        </Text>
        {isOpen ? (
          <AppButton
            data-testid="seller-start"
            label={copyText('شروع ثبت‌نام فروشنده')}
            icon={ContinueIcon}
            onPress={() => void navigator.push(sellerApplicationLocation)}
          />
        ) : (
          <CalloutCard tone="warning" message={copyText('ثبت‌نام فروشندگان هنوز آغاز نشده است.')} />
        )}
      </Column>
    </AppCard>
  )
}

/** For whoever has applied. */
export function ApplicationCard({ hub: { seller, status, statusLabel } }: { hub: SellerHub }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <AppCard padding={16}>
      <Column gap={12}>
        <Row gap={8} wrap justify="between">
          <Text as="h2" type="heading-4">
            {seller?.name || copyText('درخواست فروشندگی')}
          </Text>
          <ToneChip label={statusLabel || copyText('در حال تکمیل')} tone={sellerTone(status)} />
        </Row>
        <Text color="text-secondary">
          {status === 'pending_review'
            ? copyText('درخواست شما در حال بررسی است. نتیجه از طریق اعلان به شما خبر داده می‌شود.')
            : copyText('برای شروع فروش، مراحل درخواست را کامل کنید و آن را برای بررسی بفرستید.')}
        </Text>
        <AppButton
          data-testid="seller-continue"
          label={copyText('ادامهٔ درخواست')}
          onPress={() => void navigator.push(sellerApplicationLocation)}
        />
      </Column>
    </AppCard>
  )
}
