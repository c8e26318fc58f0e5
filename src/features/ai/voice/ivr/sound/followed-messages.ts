import type { IvrMessage } from '../records/ivr-project.ts'

interface ReadyTexts {
  /** As the business was described before its last change. */
  readonly before: readonly IvrMessage[]
  readonly now: readonly IvrMessage[]
}

/** Messages that still are the ready text follow it; those in the user's own words stay, and are named as outdated. */
export function followedMessages(
  messages: readonly IvrMessage[],
  { before, now }: ReadyTexts,
): { messages: readonly IvrMessage[]; outdated: readonly string[] } {
  const outdated: string[] = []
  const followed = messages.map((message) => {
    const [old, fresh] = [before, now].map((texts) => texts.find(({ kind }) => kind === message.kind)?.script ?? '')
    if (old === fresh) return message
    if (message.script === old) return { ...message, script: fresh! }
    outdated.push(message.script)
    return message
  })
  return { messages: followed, outdated }
}
