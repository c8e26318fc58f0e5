/*
 * Maps /notifications to its page, whose module is imported on demand through lazyPage.
 */
import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { Route } from '#core/navigation/route-table.ts'

const NotificationsPage = lazyPage(async () => (await import('./NotificationsPage.tsx')).NotificationsPage)

export const notificationRoutes: Route[] = [{ path: '/notifications', build: () => <NotificationsPage /> }]
