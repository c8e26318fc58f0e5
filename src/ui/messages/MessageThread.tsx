import { type ReactNode, useEffect, useRef } from 'react'
import { Column } from '#ui/layout/Column.tsx'
import { ConversationScroller, scrollToEnd } from '#ui/lists/ConversationScroller.tsx'
import { PullToRefresh } from '#ui/status/PullToRefresh.tsx'

interface MessageThreadProps {
  /** Spoken name. */
  label: string
  /** How many of the messages the user wrote. */
  ownCount: number
  /** Lets the user pull the first message down to load the conversation again. */
  onRefresh?: () => Promise<unknown>
  /** The messages, oldest first, and whatever stands above them. */
  children: ReactNode
}

/** What people wrote to each other, open at its end. */
export function MessageThread({ label, ownCount, onRefresh, children }: MessageThreadProps) {
  const scroller = useRef<HTMLDivElement>(null)
  // Whoever has just written wants to see it there.
  useEffect(() => scrollToEnd(scroller.current), [ownCount])
  const thread = (
    <ConversationScroller ref={scroller} role="log" aria-label={label}>
      <Column gap={12}>{children}</Column>
    </ConversationScroller>
  )
  if (!onRefresh) return thread
  const refresh = async () => {
    await onRefresh()
    scrollToEnd(scroller.current)
  }
  return <PullToRefresh onRefresh={refresh}>{thread}</PullToRefresh>
}
