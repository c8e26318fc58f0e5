import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ChatIcon } from '#ui/icons.tsx'
import { openSignupForTool } from '../access/open-signup-for-tool.ts'
import { useToolAccess } from '../access/use-tool-access.ts'
import type { ToolActions } from '../actions/tool-actions.ts'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { continueInChat } from './result-actions.ts'

interface ContinueInChatButtonProps {
  tool: AiToolDefinition
  actions: ToolActions
  runId: string
}

/** Goes on with a result in the chat. A guest signs in first. */
export function ContinueInChatButton({ tool, actions, runId }: ContinueInChatButtonProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const access = useToolAccess(tool)
  const { action } = useNotifierState(actions)
  const goOn = () => {
    if (access === 'guest') openSignupForTool(container, navigator, tool.slug)
    else void continueInChat({ container, navigator }, actions, runId)
  }
  return (
    <AppButton
      variant="secondary"
      icon={ChatIcon}
      label={copyText(access === 'guest' ? 'ورود و ادامه در چت هوش مصنوعی' : 'ادامه در چت هوش مصنوعی')}
      loading={action === 'continue'}
      onPress={access === 'changing' ? undefined : goOn}
      data-testid="tool-continue"
    />
  )
}
