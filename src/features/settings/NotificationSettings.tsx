/*
 * Shows the two notification choices of the account and sends changes to the server. The values
 * come from the account summary, while the changes go through the notifier of the switches'
 * provider, whose own state just says whether a change is under way. A flipped switch therefore
 * takes the long way round: to the notifier, to the server, and back by way of the summary.
 */
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { notificationSwitchesProvider } from '#features/account/notification-switches.ts'
import { accountSummaryProvider } from '#features/account/providers.ts'
import { skeletonAccountSummary } from '#features/account/sample-account.ts'
import { MegaphoneIcon, NotificationsIcon } from '#ui/icons.tsx'
import { SettingsGroup } from '#ui/rows/SettingsGroup.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { SwitchRow } from './SwitchRow.tsx'

/** The switches show what the server has: they turn once it has taken the change. */
export function NotificationSettings() {
  const copyText = useCopyText()
  const container = useContainer()
  // Loading and failure are handled by AsyncValueView below; a retry invalidates this provider so
  // that it loads anew.
  const account = useWatch(accountSummaryProvider)
  // The notifier carries the methods that make changes.
  const switches = useWatch(notificationSwitchesProvider.notifier)
  // One flag for both rows: while either change is on its way, both are marked busy.
  const isChanging = useWatch(notificationSwitchesProvider)
  return (
    <AsyncValueView
      value={account}
      sample={skeletonAccountSummary}
      onRetry={() => container.invalidate(accountSummaryProvider)}
    >
      {({ serviceUpdates, promotional }) => (
        <SettingsGroup caption={copyText('اعلان‌ها')}>
          <SwitchRow
            title={copyText('اطلاع‌رسانی خدمات')}
            subtitle={copyText('اطلاعیه‌های مربوط به سرویس‌ها. پیام‌های سفارش و امنیت همیشه ارسال می‌شوند.')}
            icon={NotificationsIcon}
            checked={serviceUpdates}
            busy={isChanging}
            onChange={(on) => void switches.setServiceUpdateNotifications(on)}
          />
          <SwitchRow
            title={copyText('پیشنهادها و کمپین‌ها')}
            icon={MegaphoneIcon}
            checked={promotional}
            busy={isChanging}
            onChange={(on) => void switches.setPromotionalNotifications(on)}
          />
        </SettingsGroup>
      )}
    </AsyncValueView>
  )
}
