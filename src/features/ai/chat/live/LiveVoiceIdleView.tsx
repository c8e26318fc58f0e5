/*
 * Lays out what stands under the orb before a call. When a call is on offer, these are voice chips
 * and the minutes left; otherwise a callout gives the reason. The start button shows in both cases
 * but gets its press handler only when a call is on offer. The voice picked here is kept in the
 * screen state, and starting hands that same object the availability this view was rendered with.
 */
import { AudioLines } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CheckIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { LiveVoicePage } from './LiveVoicePage.tsx'
import type { LiveVoiceAvailability } from './live-voice-records.ts'
import type { LiveVoiceScreenState } from './live-voice-screen-state.ts'
import { StartCallButton } from './StartCallButton.tsx'

interface LiveVoiceIdleViewProps {
  availability: LiveVoiceAvailability
  screen: LiveVoiceScreenState
}

/** Offers a call, or says why there can be none. */
export function LiveVoiceIdleView({ availability, screen }: LiveVoiceIdleViewProps) {
  const copyText = useCopyText()
  // The remaining time comes in seconds and is shown in whole minutes, rounded down: 119 shows 1,
  // and 59 shows 0.
  const { available, canStart, message, rollingRemainingSeconds, voices } = availability
  const { chosenVoice, isStarting } = useNotifierState(screen)
  // The user's own pick wins; until there is one, the voice that came with the availability is
  // ticked.
  const chosen = chosenVoice ?? availability.voice
  const isOffered = available && canStart
  // Stands in only when `message` is null or undefined, so an empty message would still be shown
  // as it is. The first text is for `available` without `canStart`.
  const usualMessage = available
    ? 'در حال حاضر امکان شروع گفت‌وگوی زنده نیست.'
    : 'گفت‌وگوی زنده هنوز برای حساب شما فعال نیست.'
  return (
    <LiveVoicePage mood="idle" orbSizes={[260, 380]} onPrompt={(prompt) => screen.openChatWithPrompt(prompt)}>
      {isOffered ? (
        <>
          <Row gap={8} wrap justify="center">
            {voices.map(({ value, label }) => (
              <SelectChip
                key={value}
                data-testid={`live-voice-${value}`}
                label={label}
                icon={value === chosen ? CheckIcon : AudioLines}
                selected={value === chosen}
                onPress={() => screen.chooseVoice(value)}
              />
            ))}
          </Row>
          <Text type="body-3" align="center" onPage style={{ marginBlock: 8 }}>
            {copyText('زمان باقی‌مانده: {n} دقیقه', { n: Math.floor(rollingRemainingSeconds / 60) })}
          </Text>
        </>
      ) : (
        <CalloutCard tone="info" message={message ?? copyText(usualMessage)} data-testid="live-voice-unavailable" />
      )}
      <StartCallButton
        isStarting={isStarting}
        onPress={isOffered ? () => void screen.startCall(availability) : undefined}
      />
      <Text type="body-3" align="center" onPage>
        {copyText('برای شروع صحبت، روی میکروفون بزنید')}
      </Text>
    </LiveVoicePage>
  )
}
