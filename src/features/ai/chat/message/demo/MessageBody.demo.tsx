/*
 * Draws one stored Markdown text as a finished message, so its blocks are taken through the cache
 * and not read as a stream.
 */
import { MessageBody } from '../body/MessageBody.tsx'
import { useMessageBlocks } from '../body/use-message-blocks.ts'
import hardReply from './hard-reply.md?raw'

export const title = 'Texts that are hard to draw'

export default function MessageBodyDemo() {
  return <MessageBody blocks={useMessageBlocks(hardReply)} />
}
