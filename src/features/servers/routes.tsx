/*
 * Maps store paths and the user's own server paths to pages. Each page sits behind a dynamic
 * import, so its code is fetched apart from the route tables that name it.
 */
import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { Route } from '#core/navigation/route-table.ts'

const VpsPlanStorePage = lazyPage(async () => (await import('./buy/VpsPlanStorePage.tsx')).VpsPlanStorePage)
const VpsPlanPage = lazyPage(async () => (await import('./buy/VpsPlanPage.tsx')).VpsPlanPage)
const MyServersPage = lazyPage(async () => (await import('./mine/MyServersPage.tsx')).MyServersPage)
const VpsServicePage = lazyPage(async () => (await import('./mine/VpsServicePage.tsx')).VpsServicePage)

/** Below "/store". */
export const serverStoreRoutes: Route[] = [
  {
    path: 'vps',
    // The child's path declares ':plan', which is what makes the non-null assertion on params.plan
    // hold; rename both together.
    build: () => <VpsPlanStorePage />,
    children: [{ path: ':plan', build: ({ params }) => <VpsPlanPage planKey={params.plan!} /> }],
  },
]

export const serverRoutes: Route[] = [
  {
    path: '/vps/services',
    // Likewise ':id' below must match params.id.
    build: () => <MyServersPage />,
    children: [{ path: ':id', build: ({ params }) => <VpsServicePage serviceId={params.id!} /> }],
  },
]

/** For the page of the order that a server came with. */
export const ServerOfOrder = lazyPage(async () => (await import('./VpsServicePanel.tsx')).VpsServicePanel)
