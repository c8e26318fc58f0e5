import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { NoticeWrapper } from '#ui/overlays/notice-wrapper.ts'
import type { MarketAlert } from './market-alert.ts'
import { alertsProvider, savedRepositoryProvider } from './saved-repository.ts'

interface AlertRequest {
  readonly productSlug: string
  /** "price" or "stock". */
  readonly type: string
  /** As it was typed, in tomans; only for an alert about the price. */
  readonly target?: string | undefined
}

/** Gives what the server says to it. */
export async function createAlert(container: Container, { productSlug, type, target }: AlertRequest) {
  const saved = container.read(savedRepositoryProvider)
  const isThere = async () => {
    const alerts = await saved.fetchAlerts()
    const isSame = (alert: MarketAlert) => alert.type === type && alert.product.slug === productSlug
    return alerts.some((alert) => isSame(alert) && (!target || alert.target?.formatted === target))
  }
  const create = () => unlessDone(saved.createAlert(productSlug, type, target), isThere)
  return create().finally(() => container.invalidate(alertsProvider))
}

/** The same for what is done with one tap. */
export const createAlertWithNotice = (container: Container, alert: AlertRequest) =>
  NoticeWrapper.run(() => createAlert(container, alert), {
    successOf: (message) => message || copyText('هشدار ثبت شد.'),
  })
