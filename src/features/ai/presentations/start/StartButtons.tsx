import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { DraftButtons } from '#features/ai/hub/access/DraftButtons.tsx'
import type { BuilderViewProps } from '../presentation-builder-state.ts'
import { useIsBusy } from '../use-is-busy.ts'

export function StartButtons({ tool, config, state }: BuilderViewProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  const isInProgress = useIsBusy(state) && action === undefined
  return (
    <DraftButtons
      tool={tool}
      config={config}
      actions={state.actions}
      outlineLabel={copyText(action === 'outline' ? 'در حال ساخت ساختار…' : 'ساخت ساختار ارائه')}
      quickLabel={copyText('ساخت سریع اسلایدها')}
      onStart={isInProgress ? undefined : (name) => void state.startFromSource(name)}
      testId="presentation"
    />
  )
}
