/*
 * Offers the controls that fit the state of the call. While it isn't over there are three round
 * buttons, for the transcript, the microphone and hanging up; afterwards two wide ones, to talk
 * again and to read the text. The call's values decide what is enabled, and presses go to the
 * screen or to the mute callback.
 */
import { MicOff, PhoneOff } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { ChatIcon, MicrophoneIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { CallRoundButton } from './CallRoundButton.tsx'
import { isActive, isOver } from './call-state.ts'
import type { LiveVoiceCallProps } from './live-voice-screen-state.ts'

/** What one can do during a call, and after it. */
export function CallButtons({ call, screen, onToggleMute }: LiveVoiceCallProps) {
  const copyText = useCopyText()
  const { state, muted, conversationId } = call
  // Stays undefined until the call has a conversation. That disables the round button during the
  // call and leaves out the wide one after it.
  const openConversation = conversationId === null ? undefined : () => screen.openConversation(conversationId)
  if (isOver(state)) {
    return (
      <Row gap={8} padding={{ top: 16 }} style={{ alignSelf: 'stretch' }}>
        <Column grow>
          <AppButton
            variant="secondary"
            label={copyText('گفت‌وگوی دوباره')}
            icon={RetryIcon}
            onPress={() => screen.restart()}
          />
        </Column>
        {openConversation && (
          <Column grow>
            <PrimaryButton label={copyText('متن گفت‌وگو')} icon={ChatIcon} onPress={openConversation} />
          </Column>
        )}
      </Row>
    )
  }
  // A call may be neither over nor active. Then muting and hanging up are disabled, while the
  // transcript can still be opened.
  const isRunning = isActive(state)
  // The microphone's label names what a press will do, while its icon shows how things are: muted,
  // it offers to switch on and shows the crossed-out microphone.
  return (
    <Row gap={20} justify="center" padding={{ top: 16 }}>
      <CallRoundButton
        data-testid="live-voice-chat"
        label={copyText('متن گفت‌وگو')}
        icon={ChatIcon}
        diameter={58}
        onPress={openConversation}
      />
      <CallRoundButton
        data-testid="live-voice-mute"
        label={copyText(muted ? 'روشن کردن میکروفون' : 'خاموش کردن میکروفون')}
        icon={muted ? MicOff : MicrophoneIcon}
        diameter={96}
        onPress={isRunning ? onToggleMute : undefined}
      />
      <CallRoundButton
        data-testid="live-voice-end"
        label={copyText('پایان گفت‌وگو')}
        icon={PhoneOff}
        diameter={58}
        danger
        onPress={isRunning ? () => void screen.endCall() : undefined}
      />
    </Row>
  )
}
