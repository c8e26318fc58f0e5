import { analyticsProvider, environmentConfigProvider } from '#core/api/providers.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { chatLocation, chatLocationWithPrompt } from '#features/ai/hub/locations.ts'
import { haptics } from '#platform/haptics.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { requestMicrophonePermission } from '../request-microphone-permission.ts'
import { LiveVoiceController, type LiveVoiceValues } from './live-voice-controller.ts'
import type { LiveVoiceAvailability } from './live-voice-records.ts'
import { RealtimeVoiceConnection } from './realtime-voice-connection.ts'

interface LiveVoiceScreenValues {
  /** The present call, or the one that has just ended. */
  readonly controller: LiveVoiceController | null
  readonly chosenVoice: string | null
  /** The user is being asked for the microphone. */
  readonly isStarting: boolean
}

interface Place {
  readonly navigator: Navigator
  /** Of the page that shows this. */
  readonly pageId: number
  /** The chat that the page was opened from. */
  readonly conversation: string | null
}

/** What the parts of a call's page get. */
export interface LiveVoiceCallProps {
  readonly call: LiveVoiceValues
  readonly screen: LiveVoiceScreenState
  readonly onToggleMute: () => void
}

/** What one can do on the page for live calls. */
export class LiveVoiceScreenState extends Notifier<LiveVoiceScreenValues> {
  constructor(
    private readonly container: Container,
    private readonly place: Place,
  ) {
    super({ controller: null, chosenVoice: null, isStarting: false })
  }

  protected override onClose() {
    this.state.controller?.close()
  }

  chooseVoice(voice: string) {
    haptics.selectionClick()
    this.update({ chosenVoice: voice })
  }

  async startCall({ voice }: LiveVoiceAvailability) {
    if (this.state.isStarting || this.state.controller) return
    this.update({ isStarting: true })
    const isGranted = await requestMicrophonePermission()
    this.update({ isStarting: false })
    if (!this.#isShown) return
    if (!isGranted) return showToast(copyText('برای گفت‌وگوی زنده، دسترسی میکروفون لازم است.'), 'warning')
    const { stage } = this.container.read(environmentConfigProvider)
    const controller = new LiveVoiceController(this.container, new RealtimeVoiceConnection(stage))
    controller.open()
    this.update({ controller })
    this.container.read(analyticsProvider).track('live_voice_started', { feature: 'ai' })
    haptics.mediumImpact()
    await controller.start(this.place.conversation, this.state.chosenVoice ?? voice)
  }

  async endCall() {
    haptics.lightImpact()
    await this.state.controller?.end()
  }

  /** Back to the offer of a call. */
  restart() {
    this.state.controller?.close()
    this.update({ controller: null })
  }

  /** Ends the call before the page goes, so that nothing that was said gets lost. */
  async leave() {
    await this.state.controller?.end()
    if (this.#isShown) this.place.navigator.pop()
  }

  /** Goes on in writing: in the chat of the call, else in the one that the page was opened from. True once that opens. */
  async openChatWithPrompt(prompt: string): Promise<boolean> {
    const { controller } = this.state
    await controller?.end()
    if (!this.#isShown) return false
    const id = controller?.state.conversationId ?? this.place.conversation
    void this.place.navigator.push(chatLocationWithPrompt(prompt, id))
    return true
  }

  openConversation(id: string) {
    this.place.navigator.replaceTop(chatLocation(id))
  }

  get #isShown(): boolean {
    return this.isOpen && this.place.navigator.current.id === this.place.pageId
  }
}
