import { useCallback, useSyncExternalStore } from 'react'

export function useMediaQuery(query: string): boolean {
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

/** Whether the screen is at least this wide, for pages that lay themselves out otherwise there. */
export const useIsWide = (from = 700): boolean => useMediaQuery(`(min-width: ${from}px)`)
