import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ContinueIcon, Icon, StoreIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { sellerApplicationLocation, sellerPanelLocation } from '../locations.ts'
import { sellerTone } from '../seller-tone.ts'
import { sellerHubProvider } from './hub-repository.ts'
import type { SellerHub } from './seller-hub.ts'

/** Leads buyers on to selling: to the start, to what is left of the application, or to their store. */
export function SellerEntryCard() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { value: hub } = useWatch(sellerHubProvider)
  const { message, action, location } = entryFor(hub)
  const title = hub?.isSeller ? hub.seller?.name || copyText('فروشگاه من') : copyText('فروشنده شوید')
  return (
    <AppCard padding={16}>
      <Column gap={8}>
        <Row gap={8}>
          <Icon icon={StoreIcon} color="readable-accent" />
          <Text as="h2" type="heading-5" style={{ flex: 1 }}>
            {title}
          </Text>
          {hub?.statusLabel && <TonePill label={hub.statusLabel} tone={sellerTone(hub.status)} />}
        </Row>
        <Text color="text-secondary">{copyText(message)}</Text>
        <AppButton
          data-testid="seller-entry"
          icon={ContinueIcon}
          label={copyText(action)}
          onPress={() => void navigator.push(location)}
        />
      </Column>
    </AppCard>
  )
}

function entryFor(hub: SellerHub | undefined) {
  if (hub?.hasStore) {
    return {
      message: 'سفارش‌ها، محصولات، موجودی کدها، امور مالی و پیام‌های خریداران.',
      action: 'پنل فروشنده',
      location: sellerPanelLocation,
    }
  }
  return {
    message: hub?.isSeller
      ? 'درخواست فروشندگی شما ثبت شده است؛ مراحل باقی‌مانده را کامل کنید.'
      : 'با همین حساب، محصولات دیجیتال خود را در بازار وارنلو بفروشید.',
    action: 'شروع فروشندگی',
    location: sellerApplicationLocation,
  }
}
