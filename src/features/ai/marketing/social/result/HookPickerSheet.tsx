/*
 * Runs the choice of a new opening line as a loop: write hooks if there are none, show them in a
 * sheet, then act on the answer. The sheet closes with one number, either the place of a hook in
 * the list or `moreHooks`; asking for more writes new ones and starts over with a fresh sheet. A
 * hook is taken only after the sheet has closed.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { editedPart, type SocialHook } from '../social-content.ts'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'

/**
 * Negative, so it can't collide with a place in the list, which starts at 0.
 */
const moreHooks = -1

/** Lets the user choose another first line; the AI writes some where there are none, or none that they like. */
export async function openHooks(state: SocialContentScreenState): Promise<void> {
  if (state.document.state?.hooks.length === 0 && !(await state.writeHooks())) return
  // Read again after the wait, since `writeHooks` may have put another document in place.
  const open = state.document.state
  if (!open) return
  const { config } = state.state
  // Fixed for as long as the sheet is open; hooks written later show in the next sheet.
  const sheet = {
    hooks: open.hooks,
    current: editedPart(open, 'hook'),
    moreLabel:
      config.features.hooks && hasAction(config, 'hooks')
        ? copyText('{n} هوک تازه', { n: config.hooksCount })
        : undefined,
  }
  const choice = await showUserSheet<number>(state.container, {
    title: copyText('هوک‌های دیگر'),
    build: (close) => <HookPickerSheet {...sheet} onChoose={close} />,
  })
  // Undefined means that nothing was chosen. A test for falsy values would be wrong, as 0 is the
  // first hook. The screen may also have closed while the sheet was up.
  if (choice === undefined || !state.isOpen) return
  if (choice !== moreHooks) return state.takeHook(choice)
  if (await state.writeHooks()) await openHooks(state)
}

interface HookPickerSheetProps {
  hooks: readonly SocialHook[]
  /** The first line as it is now. */
  current: string
  /** Only where more can be asked for. */
  moreLabel?: string
  /** Gets the hook's place, or `moreHooks`. */
  onChoose: (index: number) => void
}

function HookPickerSheet({ hooks, current, moreLabel, onChoose }: HookPickerSheetProps) {
  const copyText = useCopyText()
  return (
    <Column gap={12}>
      <Text type="body-3" color="text-muted">
        {copyText('روی یک هوک بزنید تا جای هوک فعلی بنشیند؛ نسخهٔ قبلی در «نسخه‌ها» می‌ماند.')}
      </Text>
      {hooks.map(({ text, typeLabel }, index) => {
        // Compared by text, so a first line reworded by hand marks none of the hooks and all can
        // be pressed.
        const isCurrent = text === current
        return (
          <AppCard
            key={index}
            padding={{ x: 16, y: 12 }}
            fill={isCurrent ? 'accent-soft' : undefined}
            onPress={isCurrent ? undefined : () => onChoose(index)}
            data-testid={`hook-${index}`}
          >
            <Column gap={8} align="start">
              <Text lineHeight={1.8}>{wrapLtrRuns(text)}</Text>
              {typeLabel && <TonePill label={typeLabel} tone="neutral" />}
            </Column>
          </AppCard>
        )
      })}
      {moreLabel && (
        <AppButton
          variant="secondary"
          icon={AiIcon}
          label={moreLabel}
          onPress={() => onChoose(moreHooks)}
          data-testid="hooks-more"
        />
      )}
    </Column>
  )
}
