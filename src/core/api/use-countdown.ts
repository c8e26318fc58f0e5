import { useEffect, useEffectEvent, useState } from 'react'
import { type Cooldown, remainingSeconds, startCountdown } from './countdown.ts'

/** The whole seconds until then, drawn anew each second; another cooldown starts afresh. */
export function useCountdown(cooldown: Cooldown, onFinish: () => void = () => {}): number {
  const [seconds, setSeconds] = useState(() => remainingSeconds(cooldown))
  const finish = useEffectEvent(onFinish)
  useEffect(() => {
    setSeconds(remainingSeconds(cooldown))
    return startCountdown(cooldown, setSeconds, () => finish())
  }, [cooldown])
  return seconds
}
