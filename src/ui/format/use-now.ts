import { useEffect, useState } from 'react'
import { appLifecycle } from '#platform/lifecycle.ts'

/** The time to the minute, for what is told relative to it: that stays true also after a night in the background. */
export function useNow(): number {
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const look = () => setNow(Date.now())
    const timer = setInterval(look, 60_000)
    const stopListening = appLifecycle.listen(look)
    return () => {
      clearInterval(timer)
      stopListening()
    }
  }, [])
  return now
}
