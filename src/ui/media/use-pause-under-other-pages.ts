import { useEffect } from 'react'
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'

/** Pages beneath stay alive: a video there would be heard on. */
export function usePauseUnderOtherPages(video: HTMLVideoElement | null) {
  const navigator = useNavigator()
  const { id } = usePage()
  useNotifierState(navigator)
  const isCovered = navigator.current.id !== id
  useEffect(() => {
    if (isCovered) video?.pause()
  }, [isCovered, video])
}
