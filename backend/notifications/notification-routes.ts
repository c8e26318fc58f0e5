/*
 * Lets a signed-in customer list their notifications and mark one or all of them as read. The
 * routes share the backend's one notification store, and each call hands it the customer from the
 * session, so an id from the address can't reach somebody else's news. Building the routes also
 * fills the store with sample news.
 */
import { z } from 'zod'
import { type Json, ok } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readQuery } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import type { Notification } from './notifications.ts'
import { addSampleNotifications } from './sample-notifications.ts'

const notificationsPerPage = 10

export const notificationRoutes: Feature = (backend) => {
  const { notifications } = backend
  const routes = newRoutes()
  addSampleNotifications(backend)

  routes.get('/notifications', signedIn, (c) => {
    const { filter, page } = readQuery(c, { filter: z.enum(['all', 'unread']), page: pageQuery.page })
    const { customer } = c.var
    const found = notifications.of(customer).filter(({ isRead }) => filter === 'all' || !isRead)
    // Counts all the customer's unread news, whatever filter or page was asked for, so it can be
    // larger than the list it comes with.
    const meta = { unread_count: notifications.unreadOf(customer) }
    return pagedList(c, 'notifications', found.map(notificationJson), { page, per_page: notificationsPerPage, meta })
  })

  routes.post('/notifications/read-all', signedIn, (c) => {
    notifications.markAllRead(c.var.customer)
    return ok(c)
  })

  routes.post('/notifications/:id/read', signedIn, (c) => {
    notifications.markRead(c.var.customer, c.req.param('id'))
    return ok(c)
  })

  return routes
}

const notificationJson = (notification: Notification): Json => {
  const { id, title, message, priority, actionLabel = null, route, url, isRead, at } = notification
  // The action is null when there is neither a route nor a url; otherwise both keys are present
  // and the missing one is null.
  const action = route || url ? { route: route ?? null, url: url ?? null } : null
  return { id, title, message, priority, action_label: actionLabel, action, read: isRead, created_at: at }
}
