import { useCallback, useSyncExternalStore } from 'react'

/** Whether the screen is at least this wide, for pages that lay themselves out otherwise there. */
export function useIsWide(from = 700): boolean {
  const query = `(min-width: ${from}px)`
  const subscribe = useCallback(
    (redraw: () => void) => {
      const media = matchMedia(query)
      media.addEventListener('change', redraw)
      return () => media.removeEventListener('change', redraw)
    },
    [query],
  )
  return useSyncExternalStore(subscribe, () => matchMedia(query).matches)
}
