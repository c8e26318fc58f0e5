/*
 * Deletes an alert and offers to bring it back. The screen's list is not changed here but fetched
 * again by way of `alertsProvider`.
 */
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { showRemoved } from '#ui/overlays/toast.ts'
import { createAlertWithNotice } from './create-alert.ts'
import type { MarketAlert } from './market-alert.ts'
import { alertsProvider, savedRepositoryProvider } from './saved-repository.ts'

interface AlertsScreenValues {
  /** The ids of those that are on their way out. */
  readonly deleting: ReadonlySet<string>
}

export class AlertsScreenState extends SendingNotifier<AlertsScreenValues> {
  constructor(container: Container) {
    super(container, { deleting: new Set() })
  }

  delete({ id, type, product, target }: MarketAlert) {
    const repository = this.container.read(savedRepositoryProvider)
    // Asks the server afresh, since the list held by `alertsProvider` may date from before the
    // deletion.
    const isGone = async () => !(await repository.fetchAlerts()).some((alert) => alert.id === id)
    // Bringing back means making a new alert from these values, so they are taken from the old one
    // up front. An alert without a target passes undefined.
    const alert = { productSlug: product.slug, type, target: target?.formatted }
    const bringBack = () => void createAlertWithNotice(this.container, alert)
    const remove = () => unlessDone(repository.deleteAlert(id), isGone, { onlyOnce: true })
    // `finally` has the list fetched again after a failure too, when the alert may be gone
    // although no answer came.
    return this.send('deleting', () => remove().finally(() => this.container.invalidate(alertsProvider)), {
      key: String(id),
      onDone: () => showRemoved(copyText('هشدار حذف شد.'), bringBack),
    })
  }
}
