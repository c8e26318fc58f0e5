import type { ComponentProps } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedOut } from '#features/account/navigation.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon, SignInIcon } from '#ui/icons.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { openSignupForTool } from './open-signup-for-tool.ts'
import { useGuestRuns } from './use-guest-runs.ts'

interface RunButtonProps extends ComponentProps<typeof AppButton> {
  tool: AiToolDefinition
  actions: ToolActions
}

/** Has the tool do its work, once nothing else runs. Guests who have used up their day are led to the sign-in. */
export function RunButton({ tool, actions, onPress, ...button }: RunButtonProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isSignedOut = useIsSignedOut()
  const { action } = useNotifierState(actions)
  const { isUsedUp } = useGuestRuns(tool, actions)
  if (isUsedUp && isSignedOut) {
    const signIn = () => openSignupForTool(container, navigator, tool.slug)
    return <AppButton {...button} icon={SignInIcon} label={copyText('ورود و ادامه')} onPress={signIn} />
  }
  const isPossible = button.loading || (action === undefined && !isUsedUp)
  return <AppButton haptic icon={AiIcon} {...button} onPress={isPossible ? onPress : undefined} />
}
