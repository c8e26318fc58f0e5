import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ButtonPair } from '#features/ai/hub/input/ButtonPair.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { BoltIcon } from '#ui/icons.tsx'
import type { WriterViewProps } from '../research-writer-screen-state.ts'

/** The ways from the form to a text. */
export function StartButtons({ tool, config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const isCustomer = useToolAccess(tool) === 'customer'
  const run = (name: 'research' | 'quick' | 'outline') => ({
    tool,
    actions: state.actions,
    loading: action === name,
    onPress: () => void state.startFromSources(name),
  })
  if (config.isResearch) {
    const label = tool.submitLabel || copyText('شروع تحقیق')
    return <RunButton {...run('research')} label={label} data-testid="writing-start" />
  }
  return (
    <ButtonPair
      main={
        (hasAction(config, 'outline') || config.actions.length === 0) && (
          <RunButton {...run('outline')} label={copyText('ساخت ساختار مقاله')} data-testid="writing-start" />
        )
      }
      other={
        hasAction(config, 'quick') &&
        isCustomer && (
          <RunButton
            {...run('quick')}
            variant="secondary"
            icon={BoltIcon}
            label={copyText('نگارش سریع')}
            data-testid="writing-quick"
          />
        )
      }
    />
  )
}
