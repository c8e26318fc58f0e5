import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier, notifierProvider } from '#core/state/notifier.ts'
import { runActionWithNotice } from '#ui/overlays/notice-wrapper.ts'
import type { NotificationPreferences } from './account-repository.ts'
import { accountRepositoryProvider, accountSummaryProvider } from './providers.ts'

/**
 * Changes the optional notifications. Its state tells whether a change is under way: until the account has been
 * read again the next one is ignored, since it would send the other switch's old value along.
 */
export class NotificationSwitches extends Notifier<boolean> {
  constructor(private readonly container: Container) {
    super(false)
  }

  setServiceUpdateNotifications(serviceUpdates: boolean) {
    return this.#change({ serviceUpdates })
  }

  setPromotionalNotifications(promotional: boolean) {
    return this.#change({ promotional })
  }

  async #change(change: Partial<NotificationPreferences>) {
    if (!this.container.read(accountSummaryProvider).value || this.state) return
    this.state = true
    await runActionWithNotice(() => this.#save(change))
    // Also after a failure: the server may have taken it, and only the answer got lost.
    await this.container.reload(accountSummaryProvider).catch(() => {})
    this.state = false
  }

  async #save(change: Partial<NotificationPreferences>) {
    // Both are sent, and the other one may have been switched on another phone.
    const { serviceUpdates, promotional } = await this.container.reload(accountSummaryProvider)
    const preferences = { serviceUpdates, promotional, ...change }
    const isSaved = async () => {
      const now = await this.container.reload(accountSummaryProvider)
      return now.serviceUpdates === preferences.serviceUpdates && now.promotional === preferences.promotional
    }
    const repository = this.container.read(accountRepositoryProvider)
    await unlessDone(repository.updateNotificationPreferences(preferences), isSaved)
  }
}

export const notificationSwitchesProvider = notifierProvider(
  'notificationSwitches',
  (ref) => new NotificationSwitches(ref.container),
)
