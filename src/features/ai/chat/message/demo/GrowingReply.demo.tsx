/*
 * Plays a long reply piece by piece, to watch how the drawing keeps up while text grows. A counter
 * of pieces is the only measure of progress: the text shown is cut from it, and once it passes the
 * last piece the growing reply is replaced by a finished answer. The timer and the button for
 * single steps both advance it through `grow`.
 */
import { useEffect, useState } from 'react'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AssistantMessageBubble } from '../AssistantMessageBubble.tsx'
import longReply from './long-reply.md?raw'
import { answer, growing } from './sample-messages.ts'

export const title = 'A reply that grows'

/** 10,000 characters, 20 at a time: as much as arrives between two drawings. */
const text = Array.from({ length: 4 }, () => longReply)
  .join('\n')
  .slice(0, 10_000)
const pieceLength = 20
const pieces = text.length / pieceLength

export default function GrowingReplyDemo() {
  const [piece, setPiece] = useState(1)
  const [isRunning, setRunning] = useState(false)
  // One step beyond `pieces` is allowed, because that is what marks the end: 10,000 characters
  // make 500 pieces, and 501 means done. The updater form lets the timer's old closure still count
  // from the latest value.
  const grow = () => setPiece((last) => Math.min(last + 1, pieces + 1))
  useEffect(() => {
    if (!isRunning) return
    // Twenty characters every 50 ms are 400 a second, so the full text takes about 25 seconds.
    const timer = setInterval(grow, 50)
    return () => clearInterval(timer)
  }, [isRunning])
  const isDone = piece > pieces
  return (
    <Column gap={16}>
      <Row gap={8}>
        <AppButton label="Grow" onPress={() => setRunning(!isRunning)} />
        <AppButton label={isDone ? 'Done' : 'Next words'} variant="secondary" onPress={isDone ? undefined : grow} />
      </Row>
      {/* As in nearly every chat: the first reply of all takes longer to end. */}
      <AssistantMessageBubble reply={answer(longReply)} />
      <AssistantMessageBubble
        reply={isDone ? answer(text) : growing({ phase: 'writing', text: text.slice(0, piece * pieceLength) })}
        questionDirection="rtl"
      />
    </Column>
  )
}
