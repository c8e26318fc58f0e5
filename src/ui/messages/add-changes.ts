import { unlessRefused } from '#core/api/unless-refused.ts'
import type { AsyncValue, Container, Provider } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import type { MessageDraft, MessageDraftState } from './message-draft-state.ts'

/** What a text says that it didn't say before: its end, where only that is new. */
export function additionTo(before: string, now: string): string {
  const end = now.startsWith(before) ? now.slice(before.length).trim() : now
  // Two letters alone tell nobody anything.
  return end.length === 0 || end.length > 2 ? end : now
}

/** What became of changes to something that had arrived before them. */
export interface ChangeNote {
  readonly text: string
  readonly tone: 'success' | 'warning'
}

/**
 * Writes into the conversation that a form has begun, though no answer said so, what the user has changed in that form
 * since. What doesn't arrive waits in the conversation's own field.
 */
export async function addChanges<Conversation>(
  container: Container,
  conversation: Provider<AsyncValue<Conversation>>,
  composer: MessageDraftState<MessageDraft>,
  changes: Pick<MessageDraft, 'text' | 'files'>,
): Promise<ChangeNote> {
  // What was said so far tells whether a message has arrived, and is forgotten when nobody watches.
  const release = container.listen(conversation, () => {})
  composer.open()
  try {
    composer.write(changes)
    await container.load(conversation)
    await composer.sendMessage()
  } catch (failure) {
    unlessRefused(failure)
  } finally {
    composer.close()
    release()
  }
  const { text, files } = composer.state
  if (!text && files.length === 0) {
    return {
      text: copyText('نوشتهٔ اول شما رسیده بود؛ تغییرهای بعدی هم به آن اضافه شد.'),
      tone: 'success',
    }
  }
  return {
    text: copyText('نوشتهٔ اول شما رسیده بود، ولی تغییرهای بعدی هنوز نرسیده و در کادر پیام مانده است.'),
    tone: 'warning',
  }
}
