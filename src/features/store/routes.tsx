/*
 * Maps '/store' to the store screen as tab 1, importing the screen through earlyPage.
 */
import { earlyPage } from '#core/navigation/lazy-page.ts'
import type { Route } from '#core/navigation/route-table.ts'

const StoreHomeScreen = earlyPage(async () => (await import('./StoreHomeScreen.tsx')).StoreHomeScreen)

export const storeTab: Route = { path: '/store', tab: 1, build: () => <StoreHomeScreen /> }
