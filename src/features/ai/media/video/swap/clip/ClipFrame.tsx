import type { ReactNode } from 'react'

const frameStyle = {
  position: 'relative',
  overflow: 'clip',
  // An upright clip would push the people out of sight.
  maxBlockSize: 220,
  borderRadius: 'var(--radius-md)',
  background: '#000',
} as const

/** The place of the clip at the head of the page, whatever is done with it. */
export function ClipFrame({ aspect = 16 / 9, children }: { aspect?: number; children: ReactNode }) {
  return <div style={{ ...frameStyle, aspectRatio: aspect }}>{children}</div>
}
