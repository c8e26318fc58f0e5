import { pathOf } from './location.ts'
import type { Navigator } from './navigator.ts'

const topLevelTabs = ['/home', '/store', '/ai', '/orders', '/account']

export const isTopLevelTab = (location: string) => topLevelTabs.includes(pathOf(location))

/** Switches to a tab; puts every other page on top of what is open. */
export function navigateTo(navigator: Navigator, location: string, extra?: unknown) {
  if (isTopLevelTab(location)) navigator.replace(location, extra)
  else void navigator.push(location, extra)
}
