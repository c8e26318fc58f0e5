/*
 * Draws the chips for the model, the reasoning mode and web search, followed by the recording
 * status. Model and mode belong to the chat, the web search switch to the composer. While a
 * message is being sent the chips get no handler, so none of these choices can be changed here
 * midway.
 */
import { useContainer, useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { aiAccountSummaryProvider } from '#features/ai/hub/account/providers.ts'
import { GlobeIcon } from '#ui/icons.tsx'
import { ComposerOptionChip } from '../composer/ComposerOptionChip.tsx'
import { ReasoningModeChip } from '../composer/ReasoningModeChip.tsx'
import { RecordingStatus } from '../composer/RecordingStatus.tsx'
import { AiModelChip } from '../models/AiModelChip.tsx'
import { isDictating } from '../voice-dictation-controller.ts'
import styles from './ChatComposer.module.css'
import { chooseModel } from './notice-actions.ts'
import type { ChatParts } from './use-chat-parts.ts'

/** Who answers and how; while the user dictates, how long that has been going on. */
export function ChatComposerChips({ chat, composer, dictation }: Omit<ChatParts, 'attachments'>) {
  const copyText = useCopyText()
  const container = useContainer()
  // Undefined until the account has a value, which hides the web chip just as false does.
  const hasWebSearch = useWatch(aiAccountSummaryProvider, ({ value }) => value?.features.webResearch)
  const { sending, selection, reasoningMode } = useNotifierState(chat)
  const { webSearch } = useNotifierState(composer)
  // The web chip gives way during dictation, but its setting stays in the composer.
  const hasRecording = isDictating(useNotifierState(dictation))
  // Runs while drawing, not on a press: it hands back the action itself, or undefined during a
  // send.
  const whenIdle = (action: () => void) => (sending ? undefined : action)
  return (
    <div className={styles.chips} data-recording={hasRecording}>
      <AiModelChip selection={selection} onPress={whenIdle(() => void chooseModel(container, chat))} />
      <ReasoningModeChip
        current={{ selection, reasoningMode }}
        onChoose={sending ? undefined : (mode) => chat.changeReasoningMode(mode)}
      />
      {hasWebSearch && !hasRecording && (
        <ComposerOptionChip
          data-testid="ai-web-chip"
          icon={GlobeIcon}
          label={copyText('وب')}
          description={copyText('جست‌وجو در وب و پاسخ همراه با منابع')}
          highlighted={webSearch}
          onPress={whenIdle(() => composer.toggleWebSearch())}
        />
      )}
      <RecordingStatus dictation={dictation} />
    </div>
  )
}
