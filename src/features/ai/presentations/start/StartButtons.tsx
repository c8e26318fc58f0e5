import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { ButtonPair } from '#features/ai/hub/input/ButtonPair.tsx'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { BoltIcon } from '#ui/icons.tsx'
import type { BuilderViewProps } from '../presentation-builder-state.ts'
import { useIsBusy } from '../use-is-busy.ts'

/** The ways from the form to an outline, or at once to slides. */
export function StartButtons({ tool, config, state }: BuilderViewProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const isBusy = useIsBusy(state)
  const isCustomer = useToolAccess(tool) === 'customer'
  const run = (name: 'quick' | 'outline') => ({
    tool,
    actions: state.actions,
    loading: action === name,
    onPress: isBusy && action !== name ? undefined : () => void state.startFromSource(name),
  })
  return (
    <ButtonPair
      main={
        (hasAction(config, 'outline') || config.actions.length === 0) && (
          <RunButton
            {...run('outline')}
            label={copyText(action === 'outline' ? 'در حال ساخت ساختار…' : 'ساخت ساختار ارائه')}
            data-testid="presentation-start"
          />
        )
      }
      other={
        hasAction(config, 'quick') &&
        isCustomer && (
          <RunButton
            {...run('quick')}
            variant="secondary"
            icon={BoltIcon}
            label={copyText('ساخت سریع اسلایدها')}
            data-testid="presentation-quick"
          />
        )
      }
    />
  )
}
