import { isSafeLocation } from '#core/navigation/location.ts'
import { navigateTo } from '#core/navigation/navigate-to.ts'
import type { Navigator } from '#core/navigation/navigator.ts'

/** The way back, unless it leads out of the application or to the sign-in again. */
function sanitizeRedirect(redirect: string | undefined): string | undefined {
  return redirect && isSafeLocation(redirect) && !redirect.startsWith('/login') ? redirect : undefined
}

export const closeSignIn = (navigator: Navigator) => navigator.keepPages(({ path }) => !path.startsWith('/login'))

/** Closes the sign-in pages and shows what the user wanted, which often lies open beneath them already. */
export function navigateAfterSignIn(navigator: Navigator, redirect: string | undefined) {
  const target = sanitizeRedirect(redirect)
  closeSignIn(navigator)
  if (target !== undefined && target !== navigator.current.location) navigateTo(navigator, target)
}
