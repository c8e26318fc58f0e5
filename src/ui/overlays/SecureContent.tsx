import { type ReactNode, useEffect } from 'react'
import { useIsOnTop } from '#core/navigation/react.tsx'
import { secureContent } from '#platform/secure-content.ts'

/** Keeps screenshots off while its children, which hold a secret, are shown; not while another page covers theirs. */
export function SecureContent({ children }: { children: ReactNode }) {
  const isOnTop = useIsOnTop()
  useEffect(() => {
    if (!isOnTop) return
    secureContent.acquire()
    return () => secureContent.release()
  }, [isOnTop])
  return children
}
