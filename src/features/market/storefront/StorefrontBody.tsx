import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { MarketProductGrid } from '../parts/MarketProductGrid.tsx'
import { PartTitle } from '../parts/PartTitle.tsx'
import { SectionCard } from '../parts/SectionCard.tsx'
import { WorkingHoursView } from '../parts/WorkingHoursView.tsx'
import type { SellerStorefront } from '../records/seller-storefront.ts'
import { StorefrontReviewCard } from './StorefrontReviewCard.tsx'

export function StorefrontBody({ storefront: { seller, products, reviews } }: { storefront: SellerStorefront }) {
  const copyText = useCopyText()
  return (
    <>
      {seller.about && (
        <SectionCard title={copyText('دربارهٔ فروشگاه')}>
          <Text lineHeight={1.8}>{seller.about}</Text>
        </SectionCard>
      )}
      {seller.workingHours.size > 0 && (
        <SectionCard title={copyText('ساعات پاسخگویی')}>
          <WorkingHoursView hours={seller.workingHours} />
        </SectionCard>
      )}
      <section>
        <PartTitle title={copyText('محصولات فروشگاه')} />
        {products.length > 0 ? (
          <MarketProductGrid products={products} />
        ) : (
          <Text color="text-secondary">{copyText('این فروشگاه فعلاً محصول فعالی ندارد.')}</Text>
        )}
      </section>
      {reviews.length > 0 && (
        <section>
          <PartTitle title={copyText('نظرات خریداران')} />
          <Column gap={8}>
            {reviews.map((review, index) => (
              <StorefrontReviewCard key={review.id ?? index} review={review} />
            ))}
          </Column>
        </section>
      )}
    </>
  )
}
