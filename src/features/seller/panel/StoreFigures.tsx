import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { conversationsLocation, disputesLocation } from '#features/market/locations.ts'
import { PartTitle } from '#features/market/parts/PartTitle.tsx'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { StatTile, StatTileRow } from '#features/market/parts/StatTile.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import {
  sellerFinanceLocation,
  sellerOffersLocation,
  sellerOrdersLocation,
  sellerPriceOffersLocation,
} from '../locations.ts'
import type { SalesLine, SellerHub } from './seller-hub.ts'

/** What waits for the seller, and how the store does. */
export function StoreFigures({ hub }: { hub: SellerHub }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const open = (location: string) => () => void navigator.push(location)
  const toneOf = (count: number, tone: string) => (count > 0 ? tone : undefined)
  return (
    <>
      <PartTitle title={copyText('نیاز به رسیدگی')} />
      <Column gap={8}>
        <StatTileRow>
          <StatTile
            label={copyText('در انتظار تحویل')}
            value={hub.awaitingDelivery}
            tone={toneOf(hub.awaitingDelivery, 'warning')}
            onPress={open(sellerOrdersLocation)}
          />
          <StatTile
            label={copyText('اختلاف باز')}
            value={hub.openDisputes}
            tone={toneOf(hub.openDisputes, 'danger')}
            onPress={open(disputesLocation)}
          />
        </StatTileRow>
        <StatTileRow>
          <StatTile
            label={copyText('پیام خوانده‌نشده')}
            value={hub.unreadMessages}
            tone={toneOf(hub.unreadMessages, 'info')}
            onPress={open(conversationsLocation(true))}
          />
          <StatTile
            label={copyText('پیشنهاد قیمت')}
            value={hub.pendingPriceOffers}
            tone={toneOf(hub.pendingPriceOffers, 'accent')}
            onPress={open(sellerPriceOffersLocation)}
          />
        </StatTileRow>
      </Column>
      {hub.balances && hub.balances.length > 0 && (
        <SectionCard
          title={copyText('موجودی')}
          actionLabel={copyText('امور مالی')}
          onAction={open(sellerFinanceLocation)}
        >
          {hub.balances.map(({ key, label, amount }) => (
            <LabelValueRow key={key} label={label}>
              <MoneyText money={amount} />
            </LabelValueRow>
          ))}
        </SectionCard>
      )}
      {hub.sales.length > 0 && (
        <SectionCard title={copyText('فروش')}>
          <Column gap={12}>
            {hub.sales.map((line) => (
              <SalesRow key={line.label} line={line} />
            ))}
          </Column>
        </SectionCard>
      )}
      <PartTitle title={copyText('محصولات')} actionLabel={copyText('همه')} onAction={open(sellerOffersLocation)} />
      <StatTileRow>
        <StatTile label={copyText('فعال')} value={hub.offersActive} onPress={open(sellerOffersLocation)} />
        <StatTile label={copyText('در انتظار بررسی')} value={hub.offersPending} onPress={open(sellerOffersLocation)} />
        <StatTile
          label={copyText('ناموجود')}
          value={hub.offersOutOfStock}
          tone={toneOf(hub.offersOutOfStock, 'warning')}
          onPress={open(sellerOffersLocation)}
        />
      </StatTileRow>
    </>
  )
}

function SalesRow({ line: { label, count, gross, commission } }: { line: SalesLine }) {
  const copyText = useCopyText()
  return (
    <Row gap={12} justify="between">
      <Column gap={2}>
        <Text weight={600}>{label}</Text>
        <Text type="body-3" color="text-muted">{`${count} ${copyText('سفارش')}`}</Text>
      </Column>
      <Column gap={2} align="end">
        <MoneyText money={gross} />
        {commission && (
          <Row gap={4}>
            <Text type="body-3" color="text-muted">
              {copyText('کارمزد')}
            </Text>
            <MoneyText money={commission} type="body-3" color="text-muted" />
          </Row>
        )}
      </Column>
    </Row>
  )
}
