/*
 * Carries out what the button under a failed send offers. The failure is read from the chat, and
 * depending on it and on the action, the model is switched at once, the picker opens, or the user
 * goes to buy credits. A picker closed without a choice leaves the failure standing; the other
 * ways clear it.
 */
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { buyCreditsLocation } from '#features/ai/hub/locations.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { AiChatController } from '../conversation/ai-chat-controller.ts'
import { openModelPicker } from '../models/open-model-picker.tsx'
import type { ChatFailureAction } from '../records/chat-send.ts'

export async function chooseModel(container: Container, chat: AiChatController) {
  const { selection, reasoningMode } = chat.state
  const chosen = await openModelPicker(container, { selection, reasoningMode })
  // The chat may have been closed while the picker stood open; a choice made then changes nothing.
  if (!chosen || !chat.isOpen) return
  chat.changeSelection(chosen.selection)
  chat.changeReasoningMode(chosen.reasoningMode)
  chat.clearFailure()
}

interface NoticeContext {
  readonly container: Container
  readonly navigator: Navigator
  readonly chat: AiChatController
}

/** The way out of a failed send: another model, or more credits. */
export function handleNoticeAction({ container, navigator, chat }: NoticeContext, action?: ChatFailureAction) {
  const { sendFailure } = chat.state
  if (!sendFailure) return
  // A given action outweighs the kind of failure. Without one, 'credits' leads to the purchase and
  // every other kind to the picker.
  const opensPicker = action ? action.type === 'open_model_picker' : sendFailure.kind !== 'credits'
  if (action?.type === 'select_model' && action.value) {
    chat.changeSelection(action.value)
    chat.clearFailure()
    showToast(copyText('مدل تغییر کرد؛ پیام را دوباره بفرستید.'), 'success')
  } else if (opensPicker) void chooseModel(container, chat)
  else {
    // Whoever comes back with credits would still read that there are none.
    chat.clearFailure()
    void navigator.push(buyCreditsLocation)
  }
}
