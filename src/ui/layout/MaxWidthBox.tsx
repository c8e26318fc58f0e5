import type { ReactNode } from 'react'

/** Keeps a child readable on wide screens: centred, at most `maxWidth` wide. */
export function MaxWidthBox({ maxWidth = 720, children }: { maxWidth?: number; children: ReactNode }) {
  return <div style={{ inlineSize: '100%', maxInlineSize: maxWidth, marginInline: 'auto' }}>{children}</div>
}
