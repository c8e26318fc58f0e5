/*
 * Shows a voice call from connecting to its end. The call's values are turned into a status text,
 * a mood for the orb, a clock, notices and the latest lines of the transcript, with the buttons
 * below. It holds no state of its own: what the user does goes to the screen object or, through
 * the buttons, to the given callbacks.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { LevelBars } from '#ui/effects/LevelBars.tsx'
import type { VlOrbMood } from '#ui/effects/orb-motion.ts'
import { formatCountdown } from '#ui/format/clock.ts'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CallButtons } from './CallButtons.tsx'
import { isOver, isSpeaking, type LiveVoiceCallState } from './call-state.ts'
import { LiveVoicePage } from './LiveVoicePage.tsx'
import type { LiveVoiceValues } from './live-voice-controller.ts'
import type { LiveVoiceCallProps } from './live-voice-screen-state.ts'
import { TranscriptBubble } from './TranscriptBubble.tsx'

/**
 * Typed as a Record over the states, so a new state doesn't compile until it has a text here.
 */
const callStateTexts: Record<LiveVoiceCallState, string> = {
  idle: '',
  connecting: 'در حال اتصال…',
  listening: 'در حال گوش دادن…',
  userSpeaking: 'در حال شنیدن…',
  thinking: 'در حال فکر کردن…',
  assistantSpeaking: 'دستیار صحبت می‌کند',
  reconnecting: 'اتصال قطع شد؛ در حال تلاش دوباره…',
  ending: 'در حال پایان گفت‌وگو…',
  ended: 'گفت‌وگو پایان یافت',
  failed: 'گفت‌وگو قطع شد',
}

/**
 * Being muted replaces just the listening text. A muted user still reads that the assistant is
 * thinking or speaking.
 */
const callStateText = ({ state, muted }: LiveVoiceValues) =>
  muted && state === 'listening' ? 'میکروفون خاموش است' : callStateTexts[state]

/**
 * The moods have other names than the states: the orb is 'listening' while the user speaks, and
 * 'idle' while the call merely listens. Connecting and reconnecting look like thinking.
 */
function orbMoodForCall(state: LiveVoiceCallState): VlOrbMood {
  if (isOver(state)) return 'over'
  if (state === 'assistantSpeaking') return 'speaking'
  if (state === 'userSpeaking') return 'listening'
  return state === 'thinking' || state === 'connecting' || state === 'reconnecting' ? 'thinking' : 'idle'
}

/** A call while it runs, and how it ended. */
export function LiveVoiceCallView(props: LiveVoiceCallProps) {
  const copyText = useCopyText()
  const { call, screen } = props
  const { state, elapsedSeconds, warnedSeconds, endMessage, items } = call
  const over = isOver(state)
  // Drives both the stronger glow and the moving bars of the status card.
  const speaking = isSpeaking(state)
  // The clock is given milliseconds, hence the factor 1000. The warning rounds up to whole
  // minutes, so 90 seconds read as 2, and it disappears once the call is over, when the end
  // message may take its place. Of the transcript the last four items are shown, keyed by their
  // place in the whole list: with 6 items the keys are 2 to 5, with 7 they are 3 to 6, so a bubble
  // that stays keeps its key when a new item is appended.
  return (
    <LiveVoicePage
      mood={orbMoodForCall(state)}
      orbSizes={[230, 340]}
      onPrompt={(prompt) => screen.openChatWithPrompt(prompt)}
    >
      <GlowCard radius={999} padding={{ x: 18, y: 6 }} glow={speaking ? 1 : 0.5} data-testid="live-voice-state">
        <Row gap={12}>
          <Text type="label-1" role="status">
            {copyText(callStateText(call))}
          </Text>
          <LevelBars count={7} isActive={speaking} />
        </Row>
      </GlowCard>
      <Row gap={8} padding={{ top: 4 }}>
        {over && (
          <Text color="text-secondary" onPage>
            {copyText('مدت گفت‌وگو')}
          </Text>
        )}
        <Text dir="ltr" tabular type="label-1" data-testid="live-voice-time">
          {formatCountdown(elapsedSeconds * 1000)}
        </Text>
      </Row>
      {warnedSeconds !== null && !over && (
        <div style={{ marginBlockStart: 8 }}>
          <TonePill
            tone="warning"
            label={copyText('حدود {n} دقیقه از زمان گفت‌وگو باقی مانده است.', { n: Math.ceil(warnedSeconds / 60) })}
          />
        </div>
      )}
      {over && endMessage && (
        <Text align="center" onPage style={{ marginBlockStart: 8 }}>
          {copyText(endMessage)}
        </Text>
      )}
      {items.slice(-4).map((item, index) => (
        <TranscriptBubble key={Math.max(items.length - 4, 0) + index} item={item} />
      ))}
      <CallButtons {...props} />
    </LiveVoicePage>
  )
}
