import { type ReactNode, useEffect } from 'react'
import { secureContent } from '#platform/secure-content.ts'

/** Keeps screenshots off while its children, which hold a secret, are shown. */
export function SecureContent({ children }: { children: ReactNode }) {
  useEffect(() => {
    secureContent.acquire()
    return () => secureContent.release()
  }, [])
  return children
}
