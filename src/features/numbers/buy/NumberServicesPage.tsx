import { useEffect, useState } from 'react'
import { analyticsProvider } from '#core/api/providers.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { NothingFoundIcon, PhoneIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { centeredContentPadding } from '#ui/layout/spacing.ts'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { virtualNumberRepositoryProvider } from '../providers.ts'
import { skeletonNumberServices } from '../sample-numbers.ts'
import { NumberHomeHeader } from './NumberHomeHeader.tsx'
import { ServiceRowTile } from './ServiceRowTile.tsx'

const placeholders = skeletonNumberServices()

/** Where buying a number begins: the service whose code it is to receive. */
export function NumberServicesPage({ query: firstQuery = '' }: { query?: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const repository = useWatch(virtualNumberRepositoryProvider)
  const [query, setQuery] = useState(firstQuery.trim())
  const [clearings, setClearings] = useState(0)
  const list = usePagedList((page) => repository.fetchServices(page, query), { question: query })
  useEffect(() => {
    container.read(analyticsProvider).track('service_viewed', { feature: 'virtual_numbers', screen: 'vn_services' })
  }, [container])

  const clear = () => {
    setQuery('')
    setClearings(clearings + 1)
  }
  const empty = query ? (
    <EmptyState
      icon={NothingFoundIcon}
      title={copyText('سرویسی پیدا نشد')}
      message={copyText('نام سرویس را به فارسی یا انگلیسی امتحان کنید.')}
      actionLabel={copyText('پاک کردن جستجو')}
      onAction={clear}
    />
  ) : (
    <EmptyState
      icon={PhoneIcon}
      title={copyText('فعلاً سرویسی برای فروش نیست')}
      message={copyText('به‌زودی سرویس‌های تازه اضافه می‌شوند.')}
    />
  )
  return (
    <PageFrame title={copyText('شماره مجازی')} scrolls={false}>
      <div style={{ paddingInline: centeredContentPadding(), paddingBlockStart: 8 }}>
        <SearchBox
          key={clearings}
          outlined
          data-testid="numbers-search"
          hint={copyText('جستجوی سرویس؛ مثلاً تلگرام یا WhatsApp')}
          initial={clearings === 0 ? firstQuery : ''}
          onSearch={setQuery}
        />
      </div>
      <PagedListView
        list={list}
        renderItem={(service) => <ServiceRowTile service={service} />}
        gap={8}
        padding={{ x: 16, bottom: 24 }}
        placeholders={placeholders}
        header={
          <div style={{ paddingInline: 16 }}>
            {query ? <SectionTitle title={copyText('نتیجهٔ جستجو')} /> : <NumberHomeHeader />}
          </div>
        }
        empty={empty}
      />
    </PageFrame>
  )
}
