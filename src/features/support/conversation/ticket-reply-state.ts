import { ChangeEvent } from '#core/api/event-bus.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { unlessDone } from '#core/api/unless-done.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { emptyDraft, type MessageDraft, MessageDraftState } from '#ui/messages/message-draft-state.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import type { UnsentReply } from '../locations.ts'
import { supportOverviewProvider, supportRepositoryProvider, ticketDetailProvider } from '../providers.ts'
import type { SupportRepository } from '../support-repository.ts'
import type { TicketDetail } from '../ticket.ts'

interface TicketReplyValues extends MessageDraft {
  /** What is wrong with the reply. */
  readonly error: string | null
  readonly closing: boolean
  readonly reopening: boolean
}

/** What the user does in one ticket. The conversation itself lies in the ticket's provider. */
export class TicketReplyState extends MessageDraftState<TicketReplyValues> {
  constructor(
    container: Container,
    private readonly ticketId: string,
  ) {
    super(container, { ...emptyDraft, error: null, closing: false, reopening: false })
    this.keepDraft(`support/tickets/${ticketId}`, ({ text, files, tried }) => ({ text, files, tried }))
  }

  protected override onClose() {
    const bus = this.container.read(appEventBusProvider)
    // The list beneath has to show what was read and written here. This page itself, which is just going, need not load.
    setTimeout(() => bus.emit(new ChangeEvent('support')), 100)
  }

  async sendMessage() {
    const { text, files } = this.state
    const body = text.trim()
    if (body.length < 3) return this.update({ error: copyText('متن پاسخ را بنویسید.') })
    this.update({ error: null })
    const reply = () => this.container.read(supportRepositoryProvider).replyToTicket(this.ticketId, body, files)
    await this.sendTo(ticketDetailProvider(this.ticketId), reply, (refusal) => {
      const [error] = [...refusal.fieldErrors.values()].flat()
      if (error) this.update({ error })
      else this.showFailure(refusal)
    })
  }

  /** For a new ticket, once this one is closed. */
  get unsent(): UnsentReply | undefined {
    const { text, files } = this.state
    return text || files.length > 0 ? { text, files, onSent: () => this.write(emptyDraft) } : undefined
  }

  async closeTicket() {
    const isSure = await showConfirmSheet({
      title: copyText('بستن تیکت'),
      message: copyText(
        'تیکت بسته شود؟ پس از بستن، پاسخ تازه‌ای در این تیکت ثبت نمی‌شود و برای موضوع جدید باید تیکت تازه بسازید.',
      ),
      confirmLabel: copyText('بله، تیکت بسته شود'),
      danger: true,
    })
    if (!isSure || !this.isOpen) return
    await this.#act(
      'closing',
      (support) => support.closeTicket(this.ticketId),
      () => {
        this.container.invalidate(supportOverviewProvider)
        showToast(copyText('تیکت بسته شد.'), 'success')
      },
    )
  }

  async reopenTicket() {
    await this.#act(
      'reopening',
      (support) => support.reopenTicket(this.ticketId),
      () => showToast(copyText('تیکت دوباره باز شد.'), 'success'),
    )
  }

  #act(step: 'closing' | 'reopening', call: (support: SupportRepository) => Promise<TicketDetail>, onDone: () => void) {
    const detail = ticketDetailProvider(this.ticketId)
    const isDone = async () => {
      const { ticket } = await this.container.reload(detail)
      return !(step === 'closing' ? ticket.canClose : ticket.canReopen)
    }
    return this.send(step, () => unlessDone(call(this.container.read(supportRepositoryProvider)), isDone), {
      onDone: (answer) => {
        if (answer) this.showAnswer(detail, answer)
        onDone()
      },
      onRefused: (refusal) => {
        // Support may have been faster.
        this.container.invalidate(detail)
        this.showFailure(refusal)
      },
    })
  }
}
