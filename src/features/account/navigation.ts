import { authStateProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { useWatch } from '#core/state/react.ts'

export const loginLocation = (returnTo: string) => `/login?redirect=${encodeURIComponent(returnTo)}`

/** Opens the sign-in page, which leads on to `returnTo`. Completes when it is closed. */
export const goToLogin = (navigator: Navigator, returnTo: string) => navigator.push(loginLocation(returnTo))

/**
 * Has a guest sign in and answers whether they did. The shown page waits beneath with all that it holds;
 * `location` is where it starts from if the application is restarted meanwhile, so nothing private belongs in it.
 */
export async function signInOnTheWay(navigator: Navigator, container: Container, location: string): Promise<boolean> {
  navigator.replaceTop(location)
  await goToLogin(navigator, location)
  return container.read(authStateProvider) === 'signedIn'
}

/** For whoever was signed out in the middle of a step: the sign-in page leads back to that step. */
export function signInAgain(navigator: Navigator, location: string) {
  // It shows already where the page may not be seen by guests, but leads back to the page alone.
  if (navigator.current.path === '/login') navigator.pop()
  void goToLogin(navigator, location)
}

/** False too while it is not known yet. */
export const useIsSignedIn = () => useWatch(authStateProvider, (state) => state === 'signedIn')

/** Who could sign in; nobody can while that is not known yet. */
export const useIsSignedOut = () => useWatch(authStateProvider, (state) => state === 'signedOut')

/** Runs the action of a signed-in user. A guest signs in, returns to this page and repeats the step. */
export function requireSignIn(navigator: Navigator, isSignedIn: boolean, action: () => void) {
  if (isSignedIn) action()
  else void goToLogin(navigator, navigator.current.location)
}
