import { useEffect, useState } from 'react'
import { type Cooldown, remainingSeconds, startCountdown } from './countdown.ts'

/** The whole seconds until then, drawn anew each second; none without a cooldown. */
export function useCountdown(cooldown: Cooldown | null): number {
  const end = cooldown?.until.getTime() ?? 0
  const [shown, setShown] = useState({ end: 0, seconds: 0 })
  // Before anything is drawn, or the zero of the last countdown would flash up in the next one.
  if (!Object.is(shown.end, end)) setShown({ end, seconds: remainingSeconds({ until: new Date(end) }) })
  useEffect(() => startCountdown({ until: new Date(end) }, (seconds) => setShown({ end, seconds })), [end])
  return shown.seconds
}
