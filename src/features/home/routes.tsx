/*
 * Makes HomeScreen the first tab, at /home.
 */
import type { Route } from '#core/navigation/route-table.ts'
import { HomeScreen } from './HomeScreen.tsx'

export const homeTab: Route = { path: '/home', tab: 0, build: () => <HomeScreen /> }
