import type { ReactNode } from 'react'
import { AmbientBackdrop } from './AmbientBackdrop.tsx'

/** What every routed page stands on. */
export function ScreenBackdrop({ children }: { children: ReactNode }) {
  return <AmbientBackdrop glow>{children}</AmbientBackdrop>
}
