/*
 * Shows one field for writing, or for a reply the received e-mail, the offered decisions and an
 * optional instruction. Everything typed or picked goes to the screen state through `state.fill`
 * and comes back as a new value, so nothing is kept locally. A guest whose config has no reply
 * action gets a sign-in card in place of the reply fields.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CommunicationSignInCard } from '../CommunicationSignInCard.tsx'
import type { CommunicationWriterScreenState } from '../communication-writer-screen-state.ts'

interface ComposeInputsProps {
  tool: AiToolDefinition
  state: CommunicationWriterScreenState
  /** One can type on all the same. */
  disabled: boolean
}

/** The request; to answer an e-mail also that e-mail and what is decided. */
export function ComposeInputs({ tool, state, disabled }: ComposeInputsProps) {
  const copyText = useCopyText()
  const isGuest = useToolAccess(tool) === 'guest'
  const { config, mode, instruction, incoming, replyMode } = useNotifierState(state)
  // The limit holds for each field by itself, not for both together. Pasting clears the error that
  // an earlier attempt left on the screen.
  const shared = { maxChars: config.maxInputChars, disabled, onPaste: () => state.actions.clearError() }
  // Both modes bind this one field to the same `instruction`; only its hint, key and height
  // differ.
  const request = {
    ...shared,
    value: instruction,
    onChange: (text: string) => state.fill({ instruction: text }),
    'data-testid': 'communication-instruction',
  }
  if (mode === 'write') {
    // Only a missing placeholder falls through to the next choice; an empty one is kept as an
    // empty hint.
    const hint = config.placeholder ?? config.instructionLabel ?? copyText('چه چیزی می‌خواهید بگویید؟')
    return <TextInputCard key="write" {...request} hint={hint} />
  }
  // Whoever has just signed in keeps the text in sight until the tool's new definition is there.
  if (isGuest && !hasAction(config, 'reply')) return <CommunicationSignInCard slug={config.slug} isLetter={false} />
  // Pressing the chosen decision again clears it: with 'accept' selected, a second press fills
  // `replyMode` with undefined. From then on `inputProblem` asks for a typed instruction, which is
  // optional only beside a decision. Without any `replyModes` the whole block of chips is left
  // out.
  return (
    <>
      <TextInputCard
        {...shared}
        value={incoming}
        onChange={(text) => state.fill({ incoming: text })}
        hint={copyText('متن ایمیلی را که دریافت کرده‌اید اینجا بچسبانید…')}
        data-testid="communication-incoming"
      />
      {config.replyModes.length > 0 && (
        <Column gap={8}>
          <Text as="h2" type="heading-6">
            {copyText('تصمیم شما')}
          </Text>
          <Row wrap gap={8}>
            {config.replyModes.map(({ key, label }) => (
              <SelectChip
                key={key}
                label={label}
                selected={key === replyMode}
                disabled={disabled}
                onPress={() => state.fill({ replyMode: key === replyMode ? undefined : key })}
                data-testid={`reply-mode-${key}`}
              />
            ))}
          </Row>
        </Column>
      )}
      <TextInputCard key="reply" {...request} minLines={2} hint={copyText('یا بنویسید چه پاسخی بدهید (اختیاری)')} />
    </>
  )
}
