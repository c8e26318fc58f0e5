import { useNotifierState } from '#core/state/react.ts'
import { BoltIcon } from '#ui/icons.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'
import { ButtonPair } from '../input/ButtonPair.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { hasAction } from '../tools/tool-config.ts'
import type { ToolOption } from '../tools/tool-option.ts'
import { RunButton } from './RunButton.tsx'
import { useToolAccess } from './use-tool-access.ts'

interface DraftButtonsProps {
  tool: AiToolDefinition
  config: { readonly actions: readonly ToolOption[] }
  actions: ToolActions
  outlineLabel: string
  quickLabel: string
  /** Nothing while the tool is busy with something else than an action. */
  onStart: ((action: 'outline' | 'quick') => void) | undefined
  /** Begins the test ids of both. */
  testId: string
}

/** The ways from a form to an outline or, for customers, at once to all that it asks for. */
export function DraftButtons({ tool, config, actions, outlineLabel, quickLabel, onStart, testId }: DraftButtonsProps) {
  const { action } = useNotifierState(actions)
  const isCustomer = useToolAccess(tool) === 'customer'
  const run = (name: 'outline' | 'quick') => ({
    tool,
    actions,
    loading: action === name,
    onPress: onStart && (() => onStart(name)),
  })
  return (
    <ButtonPair
      main={
        (hasAction(config, 'outline') || config.actions.length === 0) && (
          <RunButton {...run('outline')} label={outlineLabel} data-testid={`${testId}-start`} />
        )
      }
      other={
        hasAction(config, 'quick') &&
        isCustomer && (
          <RunButton
            {...run('quick')}
            variant="secondary"
            icon={BoltIcon}
            label={quickLabel}
            data-testid={`${testId}-quick`}
          />
        )
      }
    />
  )
}
