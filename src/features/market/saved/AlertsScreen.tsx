/*
 * Lists the user's alerts and lets them be deleted. The list is watched from `alertsProvider`,
 * while `AlertsScreenState` carries out a deletion and then invalidates that provider. The
 * shortened list therefore arrives through the watch, and no card is taken out by hand.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { NotificationsIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { marketHomeLocation } from '../locations.ts'
import { AlertCard } from './AlertCard.tsx'
import { AlertsScreenState } from './alerts-screen-state.ts'
import { alertsProvider } from './saved-repository.ts'

/** What the user wants to hear of: a lower price, or a product that is there again. */
export function AlertsScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // Refresh and retry act on this same provider, so their results come back through this watch as
  // well.
  const alerts = useWatch(alertsProvider)
  // The values are skipped because the ids in `deleting` are not shown here; what the cards need
  // is the notifier, for its `delete`.
  const [, screen] = useNotifier(() => new AlertsScreenState(container))
  return (
    <PageFrame title={copyText('هشدارهای قیمت و موجودی')} onRefresh={() => container.reload(alertsProvider)}>
      <AsyncValueView
        value={alerts}
        onRetry={() => container.invalidate(alertsProvider)}
        isEmpty={({ length }) => length === 0}
        empty={
          <EmptyState
            icon={NotificationsIcon}
            artKey="tool_chat"
            title={copyText('هشداری ثبت نکرده‌اید')}
            message={copyText('از منوی صفحهٔ هر محصول «خبرم کن وقتی ارزان شد» یا «وقتی موجود شد» را بزنید.')}
            actionLabel={copyText('رفتن به بازار')}
            onAction={() => navigator.replace(marketHomeLocation)}
          />
        }
      >
        {(loaded) => (
          <Column gap={8}>
            {loaded.map((alert) => (
              <AlertCard key={alert.id} alert={alert} onDelete={() => void screen.delete(alert)} />
            ))}
          </Column>
        )}
      </AsyncValueView>
    </PageFrame>
  )
}
