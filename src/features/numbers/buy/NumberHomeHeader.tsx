import type { ReactNode } from 'react'
import type { AsyncValue } from '#core/state/container.ts'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { LoadingSkeleton } from '#ui/status/LoadingSkeleton.tsx'
import { featuredNumberServicesProvider, popularNumberOffersProvider } from '../providers.ts'
import { skeletonNumberOffers, skeletonNumberServices } from '../sample-numbers.ts'
import { BestSellerRow } from './BestSellerRow.tsx'
import { PopularServicesGrid } from './PopularServicesGrid.tsx'

const sampleServices = skeletonNumberServices(6)

/** What most people come for, above the list of all services. */
export function NumberHomeHeader() {
  const copyText = useCopyText()
  const offers = useWatch(popularNumberOffersProvider)
  const services = useWatch(featuredNumberServicesProvider)
  return (
    <>
      <HomeSection title={copyText('پرفروش‌ترین‌ها')} items={offers} sample={skeletonNumberOffers}>
        {(shown) => <BestSellerRow offers={shown} />}
      </HomeSection>
      <HomeSection title={copyText('سرویس‌های محبوب')} items={services} sample={sampleServices}>
        {(shown) => <PopularServicesGrid services={shown} />}
      </HomeSection>
      <SectionTitle title={copyText('همهٔ سرویس‌ها')} />
    </>
  )
}

interface HomeSectionProps<Item> {
  title: string
  items: AsyncValue<Item[]>
  sample: Item[]
  children: (items: Item[]) => ReactNode
}

/** Goods that one can do without: when they don't come, nothing shows. */
function HomeSection<Item>({ title, items, sample, children }: HomeSectionProps<Item>) {
  const { loading, value } = items
  const isFirstLoad = loading && !value
  if (!isFirstLoad && !value?.length) return null
  return (
    <>
      <SectionTitle title={title} />
      {isFirstLoad ? <LoadingSkeleton>{children(sample)}</LoadingSkeleton> : children(value!)}
    </>
  )
}
