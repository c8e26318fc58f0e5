/*
 * Offers the start of a run: a single button for research, or a choice between an outline and
 * quick writing for an article, all ending in `state.startFromSources`.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { DraftButtons } from '#features/ai/hub/access/DraftButtons.tsx'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import type { WriterViewProps } from '../research-writer-screen-state.ts'

export function StartButtons({ tool, config, state }: WriterViewProps) {
  const copyText = useCopyText()
  // Names the action under way, so the research button shows its loading state only for its own
  // run.
  const { action } = useNotifierState(state.actions)
  if (config.isResearch) {
    return (
      <RunButton
        tool={tool}
        actions={state.actions}
        label={tool.submitLabel || copyText('شروع تحقیق')}
        loading={action === 'research'}
        onPress={() => void state.startFromSources('research')}
        data-testid="writing-start"
      />
    )
  }
  // `DraftButtons` reports which start was chosen, and that name is passed on unchanged.
  return (
    <DraftButtons
      tool={tool}
      config={config}
      actions={state.actions}
      outlineLabel={copyText('ساخت ساختار مقاله')}
      quickLabel={copyText('نگارش سریع')}
      onStart={(name) => void state.startFromSources(name)}
      testId="writing"
    />
  )
}
