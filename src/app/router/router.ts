import { authStateProvider } from '#core/api/providers.ts'
import { onSignOut } from '#core/api/session/on-sign-out.ts'
import { isCovered } from '#core/config/app-config.ts'
import { appConfigProvider } from '#core/config/providers.ts'
import { browserHistory, HistoryMirror, type HistoryPort } from '#core/navigation/history-mirror.ts'
import { Navigator } from '#core/navigation/navigator.ts'
import { provider } from '#core/state/providers.ts'
import { followBackKey } from '#platform/back-key.ts'
import { notFound, routes } from './routes.tsx'
import { signInRedirect } from './sign-in-redirect.ts'

export const historyPortProvider = provider<HistoryPort>('historyPort', browserHistory)

/** The one navigator of the application. It looks again at the shown page whenever the user signs in or out. */
export const appRouterProvider = provider('appRouter', (ref) => {
  const { container } = ref
  const navigator = new Navigator({
    routes,
    notFound,
    home: '/home',
    redirect: (location) => signInRedirect(container.read(authStateProvider), location),
  })
  const isHidden = () => isCovered(container.read(appConfigProvider))
  new HistoryMirror(navigator, ref.read(historyPortProvider), isHidden)
  ref.onDispose(followBackKey(() => !isHidden() && navigator.back()))
  ref.onDispose(onSignOut(container, () => navigator.forgetHandOffs()))
  ref.onDispose(container.listen(authStateProvider, () => navigator.refresh()))
  return navigator
})
