/*
 * Shows the time left until a deadline, counting only while the app is not paused and turning from
 * warning to danger at 60 seconds.
 */
import { useEffect, useState } from 'react'
import { remainingSeconds, startCountdown } from '#core/api/countdown.ts'
import { appLifecycle } from '#platform/lifecycle.ts'
import { formatCountdown } from '#ui/format/clock.ts'
import { ClockIcon } from '#ui/icons.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'

/** How long the attempt still goes on. */
export function AttemptClock({ until }: { until: Date }) {
  const [seconds, setSeconds] = useState(() => remainingSeconds({ until }))
  useEffect(() => {
    let stop = () => {}
    const follow = () => {
      // Runs again on each lifecycle event, so the old countdown must end first or two would tick.
      // Reading `until` afresh then makes up for time spent paused.
      stop()
      if (appLifecycle.isPaused) return
      setSeconds(remainingSeconds({ until }))
      stop = startCountdown({ until }, setSeconds)
    }
    follow()
    const stopListening = appLifecycle.listen(follow)
    return () => {
      stop()
      stopListening()
    }
  }, [until])
  return (
    <span dir="ltr" role="timer" style={{ flex: 'none', paddingInline: 12 }} data-testid="attempt-clock">
      <ToneChip icon={ClockIcon} tone={seconds > 60 ? 'warning' : 'danger'} label={formatCountdown(seconds * 1000)} />
    </span>
  )
}
