import { useEffect } from 'react'
import { analyticsProvider } from '#core/api/providers.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import { SignInPromptView } from '#features/account/SignInPromptView.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AddIcon, ServerIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { myServersLocation, serverPlansLocation } from '../locations.ts'
import { vpsRepositoryProvider } from '../providers.ts'
import { vpsServiceSkeletonList } from '../sample-servers.ts'
import { VpsServiceTile } from './VpsServiceTile.tsx'

/** The servers that the user rents or has rented. */
export function MyServersPage() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isSignedIn = useIsSignedIn()
  const openPlans = () => navigator.replace(serverPlansLocation)
  return (
    <PageFrame
      title={copyText('سرورهای من')}
      scrolls={false}
      actions={<IconButton icon={AddIcon} label={copyText('خرید سرور')} onPress={openPlans} />}
    >
      {isSignedIn ? (
        <ServerList openPlans={openPlans} />
      ) : (
        <SignInPromptView
          title={copyText('سرورهای شما اینجاست')}
          message={copyText('برای دیدن و مدیریت سرورهایتان وارد حساب شوید.')}
          redirect={myServersLocation}
        />
      )}
    </PageFrame>
  )
}

function ServerList({ openPlans }: { openPlans: () => void }) {
  const copyText = useCopyText()
  const container = useContainer()
  const repository = useWatch(vpsRepositoryProvider)
  const list = usePagedList((page) => repository.fetchServices(page), { reloadOn: ['vps', 'order'] })
  useEffect(() => container.read(analyticsProvider).track('vps_viewed', { screen: 'vps_services' }), [container])
  return (
    <PagedListView
      list={list}
      gap={12}
      renderItem={(service) => <VpsServiceTile service={service} />}
      placeholders={vpsServiceSkeletonList}
      empty={
        <EmptyState
          icon={ServerIcon}
          title={copyText('هنوز سروری ندارید')}
          message={copyText('یک سرور مجازی بخرید؛ پس از پرداخت خودکار ساخته می‌شود و اینجا نمایش داده می‌شود.')}
          actionLabel={copyText('مشاهدهٔ پلن‌ها')}
          onAction={openPlans}
        />
      }
    />
  )
}
