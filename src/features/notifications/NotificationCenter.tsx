import { CheckCheck } from 'lucide-react'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CheckIcon, NotificationsIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { useOpenTarget } from '#ui/links/open-target.ts'
import { PagedListView } from '#ui/lists/PagedListView.tsx'
import { usePagedList } from '#ui/lists/use-paged-list.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { NotificationCard } from './NotificationCard.tsx'
import { NotificationCenterState } from './notification-center-state.ts'
import type { NotificationItem } from './notification-item.ts'
import { skeletonNotifications } from './sample-notifications.ts'

/** All that the server has told the signed-in user, to be read and followed. */
export function NotificationCenter() {
  const copyText = useCopyText()
  const container = useContainer()
  const openTarget = useOpenTarget()
  const [{ filter, unreadCount, markingAll }, center] = useNotifier(() => new NotificationCenterState(container))
  const list = usePagedList((page) => center.fetchPage(page), { question: filter, reloadOn: ['notifications'] })

  const open = (item: NotificationItem) => {
    const opened = center.noteOpened(item)
    if (opened !== item) list.replace(opened)
    openTarget(item)
  }
  const markAllRead = () =>
    center.markAllRead(() => {
      showToast(copyText('همهٔ اعلان‌ها خوانده شد.'), 'success')
      return list.reload()
    })

  const unread = copyText('خوانده‌نشده')
  return (
    <PageFrame
      title={copyText('اعلان‌ها')}
      actions={
        (unreadCount > 0 || markingAll) && (
          <AppButton
            data-testid="read-all"
            variant="ghost"
            fullWidth={false}
            icon={CheckCheck}
            label={copyText('همه را خواندم')}
            loading={markingAll}
            onPress={() => void markAllRead()}
          />
        )
      }
      scrolls={false}
    >
      <PagedListView
        list={list}
        header={
          <Column padding={{ x: 16, y: 4 }}>
            <ScrollStrip>
              <SelectChip label={copyText('همه')} selected={filter === 'all'} onPress={() => center.choose('all')} />
              <SelectChip
                label={unreadCount > 0 ? `${unread} (${unreadCount})` : unread}
                selected={filter === 'unread'}
                onPress={() => center.choose('unread')}
              />
            </ScrollStrip>
          </Column>
        }
        renderItem={(item) => <NotificationCard item={item} onPress={() => open(item)} />}
        gap={8}
        placeholders={skeletonNotifications}
        empty={filter === 'unread' ? <AllRead /> : <NothingYet />}
      />
    </PageFrame>
  )
}

function AllRead() {
  const copyText = useCopyText()
  return (
    <EmptyState
      title={copyText('همه را خوانده‌اید')}
      message={copyText('اعلان خوانده‌نشده‌ای ندارید.')}
      icon={CheckIcon}
    />
  )
}

function NothingYet() {
  const copyText = useCopyText()
  return (
    <EmptyState
      title={copyText('هنوز اعلانی ندارید')}
      message={copyText('وضعیت سفارش‌ها، پاسخ پشتیبانی و پیام‌های حساب اینجا نمایش داده می‌شود.')}
      icon={NotificationsIcon}
    />
  )
}
