import { ChangeEvent } from '#core/api/event-bus.ts'
import { analyticsProvider, appEventBusProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import type { NotificationItem } from './notification-item.ts'
import type { NotificationFilter } from './notifications-repository.ts'
import { notificationsRepositoryProvider } from './providers.ts'

interface NotificationCenterValues {
  readonly filter: NotificationFilter
  readonly unreadCount: number
  readonly markingAll: boolean
}

/** Which notifications the user sees, and what they have read of them during this visit. */
export class NotificationCenterState extends SendingNotifier<NotificationCenterValues> {
  /** An answer that was on its way meanwhile still calls these unread. */
  readonly #read = new Set<string>()
  /** By notification. */
  readonly #marksUnderWay = new Map<string, Promise<unknown>>()
  #markingAll: Promise<unknown> | undefined
  /** How many the server puts on a page. */
  #pageSize = 1
  #hasChanged = false

  constructor(container: Container) {
    super(container, { filter: 'all', unreadCount: 0, markingAll: false })
  }

  get #repository() {
    return this.container.read(notificationsRepositoryProvider)
  }

  /** Tells whatever shows a count, once the server knows too. */
  protected override async onClose() {
    if (!this.#hasChanged) return
    await Promise.allSettled([this.#markingAll, ...this.#marksUnderWay.values()])
    this.container.read(appEventBusProvider).emit(new ChangeEvent('notifications'))
  }

  choose(filter: NotificationFilter) {
    this.update({ filter })
  }

  async fetchPage(page: number): Promise<PagedResult<NotificationItem>> {
    const result = await this.#fetchWithMovedUp(page)
    const unseen = new Set(this.#marksUnderWay.keys())
    for (const { id, read } of result.items) if (read) unseen.delete(id)
    if (this.isOpen) this.update({ unreadCount: Math.max(0, result.unreadCount - unseen.size) })
    return { ...result, items: result.items.map((item) => ({ ...item, read: item.read || this.#read.has(item.id) })) }
  }

  /** What was read here has left the server's list of unread ones: as many have moved up onto the pages before. */
  async #fetchWithMovedUp(page: number) {
    const { filter } = this.state
    const pagesBefore = filter === 'unread' ? Math.min(page - 1, Math.ceil(this.#read.size / this.#pageSize)) : 0
    const pages = Array.from({ length: pagesBefore + 1 }, (_, index) => page - pagesBefore + index)
    const results = await Promise.all(pages.map((each) => this.#repository.fetchPage(filter, each)))
    if (page === 1) this.#pageSize = Math.max(1, results[0]!.items.length)
    return { ...results.at(-1)!, items: results.flatMap(({ items }) => items) }
  }

  /** Notes that the user has opened it; gives the notification as it is now. */
  noteOpened(item: NotificationItem): NotificationItem {
    this.container.read(analyticsProvider).track('notification_opened', { source: 'center' })
    if (item.read) return item
    this.#read.add(item.id)
    this.#hasChanged = true
    this.update({ unreadCount: Math.max(0, this.state.unreadCount - 1) })
    // Where that fails, the next load of the list shows it unread again.
    const mark = this.#repository
      .markRead(item.id)
      .catch(() => this.#read.delete(item.id))
      .finally(() => this.#marksUnderWay.delete(item.id))
    this.#marksUnderWay.set(item.id, mark)
    return { ...item, read: true }
  }

  markAllRead(onDone: () => Promise<void>) {
    // Also when the answer gets lost, the server may have marked them.
    this.#hasChanged = true
    const isDone = async () => (await this.#repository.fetchPage('unread', 1)).unreadCount === 0
    const mark = () => (this.#markingAll = unlessDone(this.#repository.markAllRead(), isDone))
    return this.send('markingAll', mark, {
      onDone,
      onRefused: (refusal) => {
        this.showFailure(refusal)
        this.container.read(appEventBusProvider).emit(new ChangeEvent('notifications'))
      },
    })
  }
}
