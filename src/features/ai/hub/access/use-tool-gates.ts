import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useIsSignedOut } from '#features/account/navigation.ts'
import { isShortOfCredits } from '../credits/credit-watch.ts'
import { buyCreditsLocation } from '../locations.ts'
import { openSignupForTool } from './open-signup-for-tool.ts'

interface ToolGates {
  readonly onSignIn?: () => void
  readonly onBuyCredits?: () => void
}

// What a guest can't find may be in the account whose session has ended.
const guestCodes = ['guest_limit', 'sign_in', 'rate_limited', 'NOT_FOUND']

/** The ways out of a failure with that code, for `AiErrorCard`. */
export function useToolGates(slug: string, code: string | null | undefined): ToolGates {
  const container = useContainer()
  const navigator = useNavigator()
  const isGuest = useIsSignedOut()
  return {
    ...(isGuest &&
      guestCodes.includes(code ?? '') && { onSignIn: () => openSignupForTool(container, navigator, slug) }),
    ...(isShortOfCredits(code) && { onBuyCredits: () => void navigator.push(buyCreditsLocation) }),
  }
}
