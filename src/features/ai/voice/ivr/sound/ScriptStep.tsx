/*
 * Lists the project's messages for editing and offers two ways to fill them: a written run, shown
 * only if the 'script' feature is on, and the template's ready texts. Both go through
 * state.scripts, which changes the document, and the new texts come back here through the project.
 * The notice placed here has no position, so it answers to replacements of the whole set, not to
 * that of a single message.
 */
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { askOption } from '#features/ai/hub/result/ask-option.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon, AiIcon, DocumentIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { IvrGeneratorState, IvrStepProps } from '../ivr-generator-state.ts'
import { MessageCard } from './MessageCard.tsx'
import { ReplacedNotice } from './ReplacedNotice.tsx'

/** What callers hear, message by message. */
export function ScriptStep({ state }: IvrStepProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { project } = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  // Gives a press handler only while no action runs. During 'template', for example, both buttons
  // lose theirs, though only the template button shows the spinner.
  const ifIdle = (press: () => Promise<void>) => (action === undefined ? () => void press() : undefined)
  return (
    <Column gap={16}>
      <Column gap={8}>
        {config.features.has('script') && (
          <AppButton
            variant="secondary"
            icon={AiIcon}
            label={copyText('نوشتن با هوش مصنوعی')}
            loading={action === 'ai'}
            onPress={ifIdle(() => state.scripts.write())}
            data-testid="ivr-ai-write"
          />
        )}
        <AppButton
          variant="ghost"
          icon={DocumentIcon}
          label={copyText('متن آمادهٔ قالب')}
          loading={action === 'template'}
          onPress={ifIdle(() => state.scripts.compose())}
          data-testid="ivr-template"
        />
      </Column>
      <ReplacedNotice state={state} />
      <Text type="body-3" color="text-muted" lineHeight={1.7} onPage>
        {copyText('هر خط یک جمله است؛ یک خط خالی مکث بلندتری می‌گذارد. عدد را با رقم بنویسید (عدد 1).')}
      </Text>
      {project.messages.map((message, position) => (
        <MessageCard key={position} state={state} message={message} position={position} />
      ))}
      {project.messages.length < config.maxMessages && (
        <AppButton
          variant="ghost"
          icon={AddIcon}
          label={copyText('افزودن پیام')}
          onPress={() => void addMessage(state)}
          data-testid="ivr-message-add"
        />
      )}
    </Column>
  )
}

/**
 * Runs from a press and not during rendering, so it uses the imported copyText; the component
 * shadows that name with the hook's result.
 */
async function addMessage(state: IvrGeneratorState) {
  const kind = await askOption(state.container, copyText('نوع پیام'), state.state.config.kinds)
  // The sheet can be left without a choice, and the generator may close while it is open, so both
  // are checked after the wait and before the document is touched.
  if (kind !== undefined && state.isOpen) state.scripts.addMessage(kind)
}
