import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SellIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { salesRepositoryProvider } from '../providers.ts'
import { skeletonSales } from '../sample-sales.ts'
import { SaleRow } from './SaleRow.tsx'

/** The codes that the user sold. */
export function SalesListPage() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const repository = useWatch(salesRepositoryProvider)
  const list = usePagedList((page) => repository.fetchSales(page), { reloadOn: ['sale'] })
  return (
    <PageFrame title={copyText('فروش‌های من')} scrolls={false}>
      <PagedListView
        list={list}
        renderItem={(sale) => <SaleRow sale={sale} />}
        placeholders={skeletonSales}
        empty={
          <EmptyState
            title={copyText('هنوز فروشی ثبت نکرده‌اید')}
            message={copyText('کدهایی که به وارنلو می‌فروشید و وضعیت واریز آن‌ها اینجا نمایش داده می‌شود.')}
            icon={SellIcon}
            artKey="wallet"
            actionLabel={copyText('گیفت کارت‌ها')}
            onAction={() => void navigator.push('/store/gift-cards')}
          />
        }
      />
    </PageFrame>
  )
}
