import type { ReactNode } from 'react'

const frameStyle = {
  position: 'relative',
  overflow: 'clip',
  // Safari would make it narrower, to keep the clip's proportions below the greatest height.
  inlineSize: '100%',
  // An upright clip would push the people out of sight.
  maxBlockSize: 220,
  borderRadius: 'var(--radius-md)',
  background: '#000',
} as const

/** The place of the clip at the head of the page, whatever is done with it. */
export function ClipFrame({ aspect = 16 / 9, children }: { aspect?: number; children: ReactNode }) {
  return (
    <div style={{ ...frameStyle, aspectRatio: aspect }}>
      <div style={{ position: 'absolute', inset: 0 }}>{children}</div>
    </div>
  )
}
