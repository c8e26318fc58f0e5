import { ApiException } from '#core/api/api-exception.ts'
import { failureMessage } from '#core/api/failures.ts'
import { environmentConfigProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { openInAppBrowser } from '#platform/external-browser.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { steamGameLocation } from '../locations.ts'
import { gamesRepositoryProvider } from '../providers.ts'
import type { SteamSearchHit } from './steam-search-hit.ts'

/** Opens a game's page, which the shop makes first where it has none; else the game on the web. */
export async function openSteamHit(container: Container, navigator: Navigator, hit: SteamSearchHit, isGift: boolean) {
  const { slug, appId, webUrl } = hit
  if (slug) {
    void navigator.push(steamGameLocation(slug, isGift))
  } else if (appId === null) {
    await openInAppBrowser(webUrl ?? `${container.read(environmentConfigProvider).siteUrl}/steam`)
  } else {
    const asked = navigator.current.id
    const isShown = () => navigator.current.id === asked
    try {
      const made = await container.read(gamesRepositoryProvider).resolveSteamApp(appId)
      if (isShown()) void navigator.push(steamGameLocation(made, isGift))
    } catch (failure) {
      if (!(failure instanceof ApiException)) throw failure
      if (!isShown()) return
      if (failure.kind === 'NOT_FOUND' && webUrl) await openInAppBrowser(webUrl)
      else showToast(copyText(failureMessage(failure)), 'danger')
    }
  }
}
