/*
 * Renders the compose form from three observed sources: the screen state, its open document and
 * its running action. The mode tabs write back through `state.setMode`, `ComposeInputs` writes the
 * texts, and `openOptions` changes the rest, so the form holds no values of its own. Pressing the
 * button only calls `onSubmit`; the input is not checked here.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { MoreSettingsRow } from '#features/ai/hub/input/MoreSettingsRow.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { AiIcon, EditIcon, ReplyIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { actionLabel, typeWord } from '../communication-config.ts'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'
import { openOptions } from './CommunicationOptionsSheet.tsx'
import { ComposeInputs } from './ComposeInputs.tsx'
import { activeCount } from './compose-options.ts'

interface ComposeFormProps {
  tool: AiToolDefinition
  state: CommunicationWriterScreenState
  /** Somebody wants an e-mail answered here, though that may not be possible. */
  openedToReply: boolean
  onSubmit: () => void
}

/** What the user wants written, or answered. */
export function ComposeForm({ tool, state, openedToReply, onSubmit }: ComposeFormProps) {
  const copyText = useCopyText()
  const { config, canReply, mode, options } = useNotifierState(state)
  // An open document hides both the introduction to the tool and the notice that replies are off.
  const open = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  // Any running action counts, not only writing. Rewriting one part, for instance, also blocks the
  // tabs and the settings row, while the button's `loading` is kept for 'write' and 'reply'.
  const isBusy = action !== undefined
  const isReply = mode === 'reply'
  // The mode can be 'reply' while the config offers no such action. The button then gets no
  // `onPress`, so nothing can be sent; writing is never held back here.
  const isPossible = !isReply || hasAction(config, 'reply')
  // Depends on the config too: subject, sender and recipient count for letters only, the business
  // choice only where the tool has that feature.
  const count = activeCount(options, config)
  // With `||` an empty `submitLabel` also falls back to the general label, which `??` would not
  // do.
  const writeLabel = tool.submitLabel || copyText('ساخت {x}', { x: typeWord(config) })

  return (
    <Column gap={12}>
      {!open && <AboutTool tool={tool} />}
      {canReply ? (
        <SegmentedChoice
          name="communication-tabs"
          items={[
            { value: 'write', label: actionLabel(config, 'write', 'نوشتن ایمیل'), icon: EditIcon },
            { value: 'reply', label: actionLabel(config, 'reply', 'پاسخ به ایمیل'), icon: ReplyIcon },
          ]}
          selected={mode}
          disabled={isBusy}
          onSelect={(next) => state.setMode(next)}
        />
      ) : (
        openedToReply &&
        !config.isLetter &&
        !open && (
          <Text color="warning" data-testid="communication-reply-off">
            {copyText('پاسخ به ایمیل فعلاً در دسترس نیست؛ متن را در درخواست آورده‌ایم.')}
          </Text>
        )
      )}
      <ComposeInputs tool={tool} state={state} disabled={isBusy} />
      <MoreSettingsRow
        tool={tool}
        actions={state.actions}
        word={typeWord(config)}
        count={count}
        onOpen={isBusy ? undefined : () => void openOptions(state)}
        data-testid="communication-settings"
      />
      <RunButton
        tool={tool}
        actions={state.actions}
        label={isReply ? actionLabel(config, 'reply', 'پاسخ به ایمیل') : writeLabel}
        icon={isReply ? ReplyIcon : AiIcon}
        loading={action === 'write' || action === 'reply'}
        onPress={isPossible ? onSubmit : undefined}
        data-testid="communication-submit"
      />
    </Column>
  )
}
