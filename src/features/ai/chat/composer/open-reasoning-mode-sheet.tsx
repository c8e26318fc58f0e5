/*
 * Opens a sheet with the reasoning modes for the current model selection and resolves to the value
 * of the tapped row, or to undefined without a choice. The options come from the settings and are
 * sorted into allowed and locked ones by the reasoning mode helpers. It changes nothing itself;
 * the caller applies the result.
 */
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { ReasoningModeSettings } from '#features/ai/hub/account/reasoning-mode-settings.ts'
import { CheckIcon, Icon, LockIcon, RecordIcon } from '#ui/icons.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { lockedModesFor, modesFor, resolveMode } from '../conversation/reasoning-modes.ts'
import type { ModelPickerResult } from '../models/ai-model-catalog.ts'

/** Gives the chosen mode. Those that the plan lacks are shown, too. */
export function openReasoningModeSheet(
  container: Container,
  settings: ReasoningModeSettings,
  { selection, reasoningMode }: ModelPickerResult,
): Promise<string | undefined> {
  const allowed = modesFor(settings, selection)
  const locked = lockedModesFor(settings, selection)
  // The mode that applies now, which gets the check mark.
  const current = resolveMode(settings, selection, reasoningMode)
  // An empty label from the settings falls back to the app's own text, too.
  const lockedLabel = settings.lockedLabel || copyText('در پلن شما نیست')
  return showUserSheet<string>(container, {
    title: copyText('حالت استدلال'),
    // Options keep the order of the settings, and those that are neither allowed nor locked are
    // left out. A locked row shows the reason in place of its description and has no `onPress`, so
    // only an allowed mode can close the sheet with a value.
    build: (close) => (
      <WideRows>
        {settings.options
          .filter(({ value }) => allowed.includes(value) || locked.includes(value))
          .map(({ value, label, description, premium }) => (
            <ActionRow
              key={value}
              data-testid={`reasoning-${value}`}
              leading={
                <Icon
                  icon={value === current ? CheckIcon : allowed.includes(value) ? RecordIcon : LockIcon}
                  color={value === current ? 'accent' : 'text-muted'}
                />
              }
              title={label}
              subtitle={locked.includes(value) ? lockedLabel : description}
              trailing={premium && <TonePill label="Pro" tone="accent" />}
              chevron={false}
              onPress={allowed.includes(value) ? () => close(value) : undefined}
            />
          ))}
      </WideRows>
    ),
  })
}
