import type { AuthState } from '#core/api/session/auth-state.ts'
import { pathOf } from '#core/navigation/location.ts'
import { loginLocation } from '#features/account/navigation.ts'

/** Only signed-in users see these pages and what lies below them; a "/" at the end leaves the page itself open. */
const protectedPathPrefixes = [
  '/orders/',
  '/wallet',
  '/virtual-numbers/',
  '/vps/services',
  '/payments/',
  '/notifications',
  '/support',
  '/referral',
  '/security',
  '/ai/',
  '/settings',
  '/account/sales',
  '/market/me',
  '/market/orders',
  '/market/disputes',
  '/market/messages',
  '/market/wishlist',
  '/market/alerts',
  '/market/price-offers',
  '/market/seller',
]

const isWithin = (path: string, prefix: string) =>
  prefix.endsWith('/') ? path.startsWith(prefix) : path === prefix || path.startsWith(`${prefix}/`)

export function isProtectedPath(location: string): boolean {
  const path = pathOf(location)
  return !isWithin(path, '/ai/tools') && protectedPathPrefixes.some((prefix) => isWithin(path, prefix))
}

/** Where a location leads instead. While the sign-in state is unknown every location stands. */
export function signInRedirect(authState: AuthState, location: string): string | undefined {
  if (authState === 'signedOut' && isProtectedPath(location)) return loginLocation(location)
  if (authState === 'signedIn' && pathOf(location) === '/login') return '/home'
  return undefined
}
