/*
 * Shows the reasoning mode in force as a chip and lets the user choose another one in a sheet. The
 * settings are watched in the account summary, while the selection and mode come from the parent,
 * which also gets the choice through `onChoose`. Nothing is stored here.
 */
import { Brain } from 'lucide-react'
import { analyticsProvider } from '#core/api/providers.ts'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { aiAccountSummaryProvider } from '#features/ai/hub/account/providers.ts'
import { findOption, isAdjustable, resolveMode } from '../conversation/reasoning-modes.ts'
import type { ModelPickerResult } from '../models/ai-model-catalog.ts'
import { ComposerOptionChip } from './ComposerOptionChip.tsx'
import { openReasoningModeSheet } from './open-reasoning-mode-sheet.tsx'

interface ReasoningModeChipProps {
  current: ModelPickerResult
  /** Without it the mode can't be changed now. */
  onChoose?: (mode: string) => void
}

/** How long the model may think; nothing where there is no choice. */
export function ReasoningModeChip({ current, onChoose }: ReasoningModeChipProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const settings = useWatch(aiAccountSummaryProvider, ({ value }) => value?.reasoning)
  const { selection, reasoningMode } = current
  // Until the account summary has a value the settings are undefined, which hides the chip just as
  // a disabled setting does.
  if (!settings?.enabled || !isAdjustable(settings, selection)) return null
  const choose = async () => {
    const mode = await openReasoningModeSheet(container, settings, current)
    // The sheet was left without a choice: nothing is tracked and the mode stays.
    if (mode === undefined) return
    container.read(analyticsProvider).track('ai_reasoning_mode_selected', { mode })
    onChoose?.(mode)
  }
  // The sheet marks its current row with the same call, so the chip and the check mark agree.
  const mode = resolveMode(settings, selection, reasoningMode)
  return (
    <ComposerOptionChip
      data-testid="ai-reasoning-chip"
      icon={Brain}
      label={findOption(settings, mode)?.label ?? copyText('خودکار')}
      // Beside it the model may be "automatic" too.
      {...(mode === 'auto' && { text: copyText('استدلال') })}
      description={copyText('حالت استدلال')}
      onPress={onChoose && (() => void choose())}
    />
  )
}
