/*
 * Opens the model sheet from the bottom and turns its outcome into a selection with a fitting
 * reasoning mode. The account summary supplies both whether reasoning is offered and which modes
 * the choice is resolved against.
 */
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { aiAccountSummaryProvider } from '#features/ai/hub/account/providers.ts'
import { showUserPanel } from '#ui/overlays/user-sheet.ts'
import { resolveMode } from '../conversation/reasoning-modes.ts'
import type { ModelPickerResult } from './ai-model-catalog.ts'
import { ModelPickerSheet } from './ModelPickerSheet.tsx'

/** Lets the user choose who answers; nothing when they close it. The mode is one that the chosen model has. */
export async function openModelPicker(
  container: Container,
  current: ModelPickerResult,
): Promise<ModelPickerResult | undefined> {
  // Read once, before the sheet opens. While no summary is loaded, reasoning counts as off.
  const account = container.read(aiAccountSummaryProvider).value
  const chosen = await showUserPanel<ModelPickerResult>(container, {
    label: copyText('انتخاب مدل'),
    side: 'bottom',
    build: (close) => (
      <ModelPickerSheet current={current} reasoningEnabled={account?.features.reasoning ?? false} close={close} />
    ),
  })
  // Closing gives undefined, and without an account there is nothing to resolve the mode against,
  // so the choice passes unchanged.
  if (!chosen || !account) return chosen
  const { selection, reasoningMode } = chosen
  return { selection, reasoningMode: resolveMode(account.reasoning, selection, reasoningMode) }
}
