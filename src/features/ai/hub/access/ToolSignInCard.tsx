import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useIsSignedOut } from '#features/account/navigation.ts'
import { SignInPromptCard } from '#ui/status/SignInPromptCard.tsx'
import { openSignupForTool } from './open-signup-for-tool.ts'

interface ToolSignInCardProps {
  slug: string
  /** What an account brings them here. */
  message: string
  'data-testid'?: string
}

/** Has guests sign in; nothing for all others. What stands on the page waits meanwhile. */
export function ToolSignInCard({ slug, message, 'data-testid': testId }: ToolSignInCardProps) {
  const container = useContainer()
  const navigator = useNavigator()
  if (!useIsSignedOut()) return null
  return (
    <div data-testid={testId}>
      <SignInPromptCard message={message} onSignIn={() => openSignupForTool(container, navigator, slug)} />
    </div>
  )
}
