import { MessageBody } from '../body/MessageBody.tsx'
import hardReply from './hard-reply.md?raw'

export const title = 'Texts that are hard to draw'

export default function MessageBodyDemo() {
  return <MessageBody text={hardReply} />
}
