/*
 * Creates the four notifiers behind an open chat and ties them together. The order matters: the
 * composer needs the chat and the attachments, and the dictation writes into the composer.
 */
import { analyticsProvider } from '#core/api/providers.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { aiAccountSummaryProvider } from '#features/ai/hub/account/providers.ts'
import { ComposerAttachments } from '../composer/composer-attachments.ts'
import { AiChatController } from '../conversation/ai-chat-controller.ts'
import { VoiceDictationController } from '../voice-dictation-controller.ts'
import { ChatComposerState, chatPlace } from './chat-composer-state.ts'

/** What an open chat consists of. */
export interface ChatParts {
  readonly chat: AiChatController
  readonly composer: ChatComposerState
  readonly attachments: ComposerAttachments
  readonly dictation: VoiceDictationController
}

export function useChatParts(conversationId: string | null, firstPrompt?: string): ChatParts {
  const container = useContainer()
  const [, chat] = useNotifier(() => {
    // The account is read once, when the chat is created. If it isn't known by then, the chat gets
    // no default selection.
    const { value: account } = container.read(aiAccountSummaryProvider)
    return new AiChatController(container, conversationId, account?.defaults.selection)
  })
  // The files are kept under the same place as the composer's draft: a null conversation gives
  // 'ai/chat/new' for both.
  const [, attachments] = useNotifier(() => new ComposerAttachments(container, chatPlace(conversationId)))
  const [, composer] = useNotifier(() => new ChatComposerState(container, chat, attachments, firstPrompt))
  const [, dictation] = useNotifier(
    () =>
      new VoiceDictationController(
        container,
        (transcript) => {
          // Spoken words are added to the text, not put in its place: 'Hello' and then 'world'
          // give 'Hello world'.
          composer.insertTranscript(transcript)
          container.read(analyticsProvider).track('ai_voice_dictated', { feature: 'ai' })
        },
        'chat',
      ),
  )
  return { chat, composer, attachments, dictation }
}
