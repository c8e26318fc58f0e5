import { environmentConfigProvider } from '#core/api/providers.ts'
import { appLinkPath } from '#core/navigation/app-link-path.ts'
import { navigateTo } from '#core/navigation/navigate-to.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'

/** Where something that the server shows leads to. */
export interface Target {
  readonly route?: string | null
  readonly url?: string | null
}

/** Opens the route, else the page of ours that the address names, else the address itself. */
export function openTarget(navigator: Navigator, siteUrl: string, { route, url }: Target) {
  const path = route || (url && appLinkPath(url, siteUrl))
  if (path) navigateTo(navigator, path)
  else if (url) void openInAppBrowser(url)
}

export function useOpenTarget(): (target: Target) => void {
  const navigator = useNavigator()
  const { siteUrl } = useWatch(environmentConfigProvider)
  return (target) => openTarget(navigator, siteUrl, target)
}
