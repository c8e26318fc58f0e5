/*
 * Maps '/settings' to the settings screen, whose module is imported lazily through lazyPage.
 */
import { lazyPage } from '#core/navigation/lazy-page.ts'
import type { Route } from '#core/navigation/route-table.ts'

const SettingsScreen = lazyPage(async () => (await import('./SettingsScreen.tsx')).SettingsScreen)

export const settingsRoutes: Route[] = [{ path: '/settings', build: () => <SettingsScreen /> }]
