import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { newTicketLocation } from '#features/support/locations.ts'
import { StoreIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { ToneChip, TonePill } from '#ui/rows/ToneChip.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { sellerApplicationLocation } from '../locations.ts'
import { sellerTone } from '../seller-tone.ts'
import { StoreFigures } from './StoreFigures.tsx'
import { StoreLinks } from './StoreLinks.tsx'
import type { SellerHub } from './seller-hub.ts'

/** The store: what waits for its seller, what it has earned, and the way to everything else. */
export function SellerDashboard({ hub }: { hub: SellerHub }) {
  return (
    <>
      <Column gap={12}>
        <StoreCard hub={hub} />
        <StoreNotices hub={hub} />
      </Column>
      <StoreFigures hub={hub} />
      <StoreLinks hub={hub} />
    </>
  )
}

function StoreCard({ hub: { seller, levelName, status, statusLabel } }: { hub: SellerHub }) {
  const level = levelName ?? seller?.levelName
  return (
    <AppCard padding={16} data-testid="seller-store">
      <Row gap={12}>
        <RemoteImage
          url={seller?.avatar}
          width={48}
          height={48}
          radius="50%"
          background="sunken"
          // A store without a picture has its sign; a picture that doesn't load is another matter.
          {...(!seller?.avatar && { fallbackIcon: StoreIcon })}
        />
        <Column gap={4} grow>
          <Text as="h2" type="heading-5" lines={2}>
            {seller?.name}
          </Text>
          <Row gap={8} wrap style={{ rowGap: 4 }}>
            {level && <TonePill label={level} tone="accent" />}
            {statusLabel && <ToneChip compact label={statusLabel} tone={sellerTone(status)} />}
          </Row>
        </Column>
      </Row>
    </AppCard>
  )
}

function StoreNotices({ hub: { status, termsCurrent } }: { hub: SellerHub }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <>
      {status === 'suspended' && (
        <CalloutCard
          tone="danger"
          title={copyText('فروشگاه شما معلق شده است')}
          message={copyText(
            'تا رفع تعلیق، محصولات شما به خریداران نمایش داده نمی‌شوند. برای جزئیات با پشتیبانی در تماس باشید.',
          )}
          actionLabel={copyText('تماس با پشتیبانی')}
          onAction={() => void navigator.push(newTicketLocation)}
        />
      )}
      {!termsCurrent && (
        <CalloutCard
          tone="warning"
          title={copyText('قوانین فروشندگان به‌روز شده است')}
          message={copyText('برای ادامهٔ فروش، قوانین تازه را بخوانید و بپذیرید.')}
          actionLabel={copyText('مشاهده و پذیرش قوانین')}
          onAction={() => void navigator.push(sellerApplicationLocation)}
        />
      )}
    </>
  )
}
