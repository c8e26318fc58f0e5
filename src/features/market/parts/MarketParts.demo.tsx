import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { skeletonProducts, skeletonSeller } from '../records/sample-goods.ts'
import { MarketProductGrid } from './MarketProductGrid.tsx'
import { SectionCard } from './SectionCard.tsx'
import { SellerCard } from './SellerCard.tsx'
import { StatTile, StatTileRow } from './StatTile.tsx'
import { StatusChip } from './StatusChip.tsx'
import { WorkingHoursView } from './WorkingHoursView.tsx'

export const title = 'Parts of the marketplace'

const [product] = skeletonProducts
const products = [
  product!,
  { ...product!, slug: 'manual', title: 'لایسنس ویندوز', instant: false, regionName: null },
  { ...product!, slug: 'gone', available: false, offersCount: 1 },
  { ...product!, slug: 'none', available: false, offersCount: 0, fromPrice: null },
]
const week = { from: '09:00', to: '18:00' }

export default function MarketPartsDemo() {
  return (
    <Column gap={16}>
      <MarketProductGrid products={products} />
      <AppCard>
        <SellerCard seller={{ ...skeletonSeller, completedSales: 12_640 }} />
        <SellerCard seller={{ ...skeletonSeller, onVacation: true }} />
      </AppCard>
      <StatTileRow>
        <StatTile label="فروش موفق" value={12_640} />
        <StatTile label="رضایت خریداران" value="98٪ رضایت" />
        <StatTile label="میانگین تحویل" value="5 دقیقه" />
      </StatTileRow>
      <StatTileRow>
        <StatTile label="در انتظار تحویل" value={3} tone="warning" onPress={() => {}} />
        <StatTile label="اختلاف باز" value={0} onPress={() => {}} />
      </StatTileRow>
      <SectionCard title="ساعات پاسخگویی" actionLabel="ویرایش" onAction={() => {}}>
        <WorkingHoursView
          hours={
            new Map([
              ['sat', week],
              ['fri', week],
            ])
          }
        />
      </SectionCard>
      <Row gap={8} wrap>
        <StatusChip status={{ key: 'over', label: 'تکمیل شد', tone: 'success' }} />
        <StatusChip status={{ key: 'lapsed', label: 'پرداخت نشد', tone: null }} compact />
      </Row>
    </Column>
  )
}
