import { analyticsProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { goToLogin } from '#features/account/navigation.ts'

/** Has a guest sign in and return to the tool, which waits beneath with all that was typed. */
export function openSignupForTool(container: Container, navigator: Navigator, slug: string) {
  container.read(analyticsProvider).track('signup_started', { tool: slug, source: 'ai_tool' })
  void goToLogin(navigator, navigator.current.location)
}
