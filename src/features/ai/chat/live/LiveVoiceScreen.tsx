/*
 * Switches between the offer of a call and the call itself. One screen state, made inside
 * `PerSession`, holds the controller: while there is none, the availability is watched and
 * offered, and once there is one, its state drives the call view. While the call is active, an
 * overlay registered with the navigator catches the way back, so that leaving goes through the
 * screen state.
 */
import { useEffect } from 'react'
import { PerSession } from '#core/api/session/PerSession.tsx'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { SecureContent } from '#ui/overlays/SecureContent.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { isActive } from './call-state.ts'
import { LiveVoiceCallView } from './LiveVoiceCallView.tsx'
import { LiveVoiceIdleView } from './LiveVoiceIdleView.tsx'
import styles from './LiveVoiceScreen.module.css'
import type { LiveVoiceController } from './live-voice-controller.ts'
import { liveVoiceAvailabilityProvider } from './live-voice-repository.ts'
import { LiveVoiceScreenState } from './live-voice-screen-state.ts'

interface LiveVoiceScreenProps {
  /** The chat that the call goes on with. */
  conversationId?: string
}

/** Talking with the assistant. */
export function LiveVoiceScreen(props: LiveVoiceScreenProps) {
  const copyText = useCopyText()
  return (
    <SecureContent>
      <PageFrame title={copyText('گفت‌وگوی زنده')} scrolls={false}>
        <PerSession>
          <LiveVoice {...props} />
        </PerSession>
      </PageFrame>
    </SecureContent>
  )
}

/**
 * An absent id becomes null here, which is how the screen state gets a call without an earlier
 * chat.
 */
function LiveVoice({ conversationId = null }: { conversationId?: string | null }) {
  const container = useContainer()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  const [{ controller }, screen] = useNotifier(
    () => new LiveVoiceScreenState(container, { navigator, pageId, conversation: conversationId }),
  )
  // Only the presence of a controller counts, not the state of its call: an ended or failed call
  // stays in the call view as long as the screen state holds its controller.
  return controller ? <Call controller={controller} screen={screen} /> : <CallOffer screen={screen} />
}

function CallOffer({ screen }: { screen: LiveVoiceScreenState }) {
  const container = useContainer()
  const { value: availability, error } = useWatch(liveVoiceAvailabilityProvider)
  // A known availability goes before an error, so the error view appears only when there is no
  // value to show.
  if (availability) return <LiveVoiceIdleView availability={availability} screen={screen} />
  return (
    <div className={styles.middle}>
      {error === undefined ? (
        <Spinner size={36} />
      ) : (
        <ErrorStateView error={error} alwaysRetry onRetry={() => container.invalidate(liveVoiceAvailabilityProvider)} />
      )}
    </div>
  )
}

function Call({ controller, screen }: { controller: LiveVoiceController; screen: LiveVoiceScreenState }) {
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  const call = useNotifierState(controller)
  const isRunning = isActive(call.state)
  // The way back ends the call first.
  useEffect(() => {
    // Without a running call there is nothing to end, so no overlay is registered. That also
    // covers a call in `ending`, `ended` or `failed`.
    if (!isRunning) return
    // Answers false at once, while `screen.leave()` runs on without being awaited.
    const leave = () => {
      void screen.leave()
      return false
    }
    // What `openOverlay` returns becomes the effect's cleanup, so the overlay goes when the call
    // stops running or the view unmounts.
    return navigator.openOverlay(leave, pageId)
  }, [isRunning, navigator, pageId, screen])
  return <LiveVoiceCallView call={call} screen={screen} onToggleMute={() => controller.setMuted(!call.muted)} />
}
