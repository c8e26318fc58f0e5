import { useEffect, useEffectEvent } from 'react'
import { rest } from './rest.ts'

/** Reads something again after a while, as long as the user waits for it; not in the background. */
export function useReread(isWaiting: boolean, after: number, read: () => void) {
  const reread = useEffectEvent(read)
  useEffect(() => {
    if (!isWaiting) return
    const stop = new AbortController()
    void rest(after, stop.signal).then(() => stop.signal.aborted || reread())
    return () => stop.abort()
  }, [isWaiting, after])
}
