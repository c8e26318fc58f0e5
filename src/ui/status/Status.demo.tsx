import { ApiException } from '#core/api/api-exception.ts'
import { EmptyIcon, UserIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { MenuRow } from '#ui/rows/MenuRow.tsx'
import { AsyncValueView } from './AsyncValueView.tsx'
import { EmptyState } from './EmptyState.tsx'
import { ErrorStateView } from './ErrorStateView.tsx'
import { OfflineBanner } from './OfflineBanner.tsx'
import { SkeletonList } from './SkeletonList.tsx'

export const title = 'Empty, error and loading views'

const press = () => {}
const offline = new ApiException('NETWORK', 'اتصال اینترنت را بررسی کنید.')
const serverError = new ApiException('SERVER_ERROR', 'سرویس موقتاً پاسخ نمی‌دهد.', { requestId: 'req_8f2c61d0' })

const people = (names: readonly string[]) =>
  names.map((name) => <MenuRow key={name} title={name} subtitle="نمونه‌ای از یک ردیف" icon={UserIcon} onPress={press} />)

export default function StatusDemo() {
  return (
    <Column gap={16}>
      <OfflineBanner />
      <EmptyState
        title="هنوز سفارشی ندارید"
        message="نخستین خریدتان را از فروشگاه شروع کنید؛ سفارش‌ها همین‌جا می‌مانند."
        icon={EmptyIcon}
        actionLabel="رفتن به فروشگاه"
        onAction={press}
      />
      <EmptyState title="فهرست علاقه‌مندی‌ها خالی است" icon={EmptyIcon} artKey="gift_cards" />
      <ErrorStateView error={offline} onRetry={press} />
      <ErrorStateView error={serverError} onRetry={press} compact />
      <AsyncValueView value={{ loading: true }} sample={['سارا محمدی', 'علی']}>
        {people}
      </AsyncValueView>
      <AsyncValueView value={{ loading: false, value: ['سارا محمدی', 'علی'] }}>{people}</AsyncValueView>
      <SkeletonList minimum={3} />
    </Column>
  )
}
