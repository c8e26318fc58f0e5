import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ChatIcon } from '#ui/icons.tsx'
import { openSignupForTool } from '../access/open-signup-for-tool.ts'
import type { ToolActions } from '../actions/tool-actions.ts'
import { continueInChat } from './result-actions.ts'

interface ContinueInChatButtonProps {
  slug: string
  actions: ToolActions
  runId: string
  /** Signs in first. */
  isGuest: boolean
}

/** Goes on with a result in the chat. */
export function ContinueInChatButton({ slug, actions, runId, isGuest }: ContinueInChatButtonProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { action } = useNotifierState(actions)
  const goOn = () => {
    if (isGuest) openSignupForTool(container, navigator, slug)
    else void continueInChat({ container, navigator }, actions, runId)
  }
  return (
    <AppButton
      variant="secondary"
      icon={ChatIcon}
      label={copyText(isGuest ? 'ورود و ادامه در چت هوش مصنوعی' : 'ادامه در چت هوش مصنوعی')}
      loading={action === 'continue'}
      onPress={goOn}
      data-testid="tool-continue"
    />
  )
}
