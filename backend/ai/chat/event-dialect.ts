import type { ReplyEvent } from './reply-job.ts'

const names: Record<string, [name: string, kind?: string]> = {
  accepted: ['message.started'],
  model: ['block.delta'],
  analyzing: ['block.started', 'reasoning'],
  researching: ['block.started', 'research'],
  researched: ['block.delta'],
  research_failed: ['block.delta'],
  delta: ['text.delta'],
  citations: ['block.completed'],
  generating: ['artifact.created'],
  image: ['artifact.ready'],
  done: ['message.completed'],
  error: ['stream.interrupted'],
}

/** The same event as newer servers name it: the application has to know both. */
export function inNewDialect([name, data]: ReplyEvent): ReplyEvent {
  const [event, kind] = names[name] ?? [name]
  return ['message', { ...data, ...(kind && { kind }), contract: { version: 2, event } }]
}
