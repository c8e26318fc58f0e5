import type { Route } from '#core/navigation/route-table.ts'
import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

const NotificationsPage = placeholderPage('اعلانها')

export const notificationRoutes: Route[] = [{ path: '/notifications', build: () => <NotificationsPage /> }]
