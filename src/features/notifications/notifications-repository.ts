/*
 * Reads notifications one page at a time and marks them read, singly or all at once, through the
 * API client. A page's items come from the response's data and the unread total from its meta. The
 * marking calls return nothing, so a fresh total comes with the next fetchPage.
 */
import type { ApiClient } from '#core/api/client.ts'
import { asIs, readIntField, readMapList } from '#core/api/json.ts'
import { apiPath } from '#core/api/paths.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { NotificationItem } from './notification-item.ts'

export type NotificationFilter = 'all' | 'unread'

interface NotificationPageResult extends PagedResult<NotificationItem> {
  readonly unreadCount: number
}

export class NotificationsRepository {
  constructor(
    private readonly api: ApiClient,
    private readonly siteUrl: string,
  ) {}

  async fetchPage(filter: NotificationFilter, page: number): Promise<NotificationPageResult> {
    const { data, meta, hasMore } = await this.api.get('/notifications', asIs, { query: { filter, page } })
    const items = readMapList(data, 'notifications').map((item) => NotificationItem.fromJson(item, this.siteUrl))
    // The page number is the one asked for, not one read back from the response.
    return { items, hasMore, page, unreadCount: readIntField(meta, 'unread_count') }
  }

  async markRead(id: string) {
    await this.api.post(apiPath`/notifications/${id}/read`, asIs)
  }

  async markAllRead() {
    await this.api.post('/notifications/read-all', asIs)
  }
}
