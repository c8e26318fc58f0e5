/*
 * Draws the attachments, the text field and a row of controls for the next message. Text, files,
 * dictation and the chat's progress are read from the four parts it is given; the component itself
 * keeps only whether the field has the focus. What is typed goes to the composer's state and comes
 * back as the field's value. The account summary decides on the attachment and voice buttons,
 * which are absent until it has a value.
 */
import { useState } from 'react'
import { useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { aiAccountSummaryProvider } from '#features/ai/hub/account/providers.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { AttachIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import { detectTextDirection } from '#ui/text/text-direction.ts'
import { AttachmentStrip } from '../composer/AttachmentStrip.tsx'
import { isUploading } from '../composer/composer-attachments.ts'
import { DictationButton } from '../composer/DictationButton.tsx'
import styles from './ChatComposer.module.css'
import { ChatComposerChips } from './ChatComposerChips.tsx'
import { ChatMainButton } from './ChatMainButton.tsx'
import { canSendComposer, isEmptyComposer } from './chat-composer-state.ts'
import type { ChatParts } from './use-chat-parts.ts'

/**
 * Characters allowed as long as the account names no limit of its own.
 */
const usualLimit = 12_000

/** Where the next message is written, with everything that decides about its reply. */
export function ChatComposer({ chat, composer, attachments, dictation }: ChatParts) {
  const copyText = useCopyText()
  const { value: account } = useWatch(aiAccountSummaryProvider)
  const state = useNotifierState(chat)
  const { text } = useNotifierState(composer)
  const { files } = useNotifierState(attachments)
  const { recording, transcribing } = useNotifierState(dictation)
  // The focused field may grow to eight lines, the others' height ends at six.
  const [isFocused, setFocused] = useState(false)
  const limit = account?.defaults.maxPromptCharacters ?? usualLimit
  const { sending } = state
  // With a limit of 10, ten letters between spaces can go and eleven can't. An uploaded file is
  // enough without text, but one that is pending or has failed holds the message back.
  const canSend = !sending && canSendComposer({ text, files, limit })
  // Without canSend the main button gets no onSend and is disabled where it would send. Live voice
  // is offered only while there is no text, no file, no recording and no transcription.
  return (
    <div className={styles.composer} data-composer>
      <div className={styles.box} data-testid="ai-composer">
        <AttachmentStrip attachments={attachments} />
        <div className={styles.field}>
          <AppTextField
            bare
            ref={composer.field}
            data-testid="ai-chat-input"
            hint={copyText('پیامتان را بنویسید…')}
            value={text}
            onChange={(typed) => composer.setText(typed)}
            dir={detectTextDirection(text)}
            autoCapitalize="sentences"
            keepsDigits
            maxLines={isFocused ? 8 : 6}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
          />
        </div>
        {/* A press on these leaves the phone's keyboard open. */}
        <div className={styles.controls} onPointerDown={(event) => event.preventDefault()}>
          {account?.features.attachments && (
            <IconButton
              icon={AttachIcon}
              size={20}
              color="text-secondary"
              label={copyText('پیوست')}
              onPress={sending || recording ? undefined : () => void attachments.openAttachmentSheet()}
            />
          )}
          <ChatComposerChips chat={chat} composer={composer} dictation={dictation} />
          <LengthCounter length={text.trim().length} limit={limit} />
          {account?.features.voice && !sending && <DictationButton dictation={dictation} />}
          <ChatMainButton
            chat={chat}
            state={state}
            offersLiveVoice={
              account?.features.liveVoice === true && isEmptyComposer({ text, files }) && !recording && !transcribing
            }
            isUploading={files.some(isUploading)}
            onSend={canSend ? () => void composer.sendComposerMessage() : undefined}
          />
        </div>
      </div>
    </div>
  )
}

/** Shows once a text comes near its limit. */
function LengthCounter({ length, limit }: { length: number; limit: number }) {
  // With a limit of 12,000 the counter appears at 9,601 characters and takes the danger colour at
  // 12,001. The length is that of the trimmed text, so spaces at its ends don't count.
  if (length <= 0.8 * limit) return null
  return (
    <Text
      type="label-3"
      color={length > limit ? 'danger' : 'text-muted'}
      dir="ltr"
      tabular
      data-testid="ai-chat-length"
    >
      {length}/{limit}
    </Text>
  )
}
