import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon } from '#ui/icons.tsx'
import type { AiImage } from '../ai-image.ts'
import { fitsMaxOutputPixels } from '../image-tool-config.ts'
import type { ImageToolState } from '../image-tool-state.ts'

interface RunButtonProps {
  tool: AiToolDefinition
  state: ImageToolState
  source: AiImage
}

export function RunButton({ tool, state, source }: RunButtonProps) {
  const copyText = useCopyText()
  const { config, scale, region } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const fits = !config.isUpscale || fitsMaxOutputPixels(config, scale, source)
  const canRun = config.available && fits && (action === undefined || action === 'run')
  return (
    <AppButton
      icon={AiIcon}
      label={region ? copyText('حذف پس‌زمینهٔ بیرون خط') : tool.submitLabel || copyText('انجام بده')}
      loading={action === 'run'}
      haptic
      onPress={canRun ? () => void state.runTool() : undefined}
      data-testid="image-submit"
    />
  )
}
