import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { NothingFoundIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { useOpenTarget } from '#ui/links/open-target.ts'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { SearchItemCard } from './SearchItemCard.tsx'
import type { SearchResults } from './search-results.ts'

export function SearchResultsView({ groups }: SearchResults) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const openTarget = useOpenTarget()
  if (groups.length === 0) {
    return (
      <EmptyState
        title={copyText('نتیجه‌ای پیدا نشد')}
        message={copyText('نام محصول یا خدمت دیگری را امتحان کنید.')}
        icon={NothingFoundIcon}
        artKey="orders_empty"
        actionLabel={copyText('رفتن به فروشگاه')}
        onAction={() => navigator.replace('/store')}
      />
    )
  }
  return groups.map(({ title, items, more }, index) => (
    <section key={index}>
      <SectionHeader
        title={copyText(title)}
        padding={{ top: 16, bottom: 8 }}
        actionLabel={copyText('مشاهدهٔ همه')}
        onAction={more.route || more.url ? () => openTarget(more) : undefined}
      />
      <Column gap={8}>
        {items.map((item, index) => (
          <SearchItemCard key={index} item={item} />
        ))}
      </Column>
    </section>
  ))
}
