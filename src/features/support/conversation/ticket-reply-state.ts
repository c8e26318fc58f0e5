import type { ApiException } from '#core/api/api-exception.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { withoutDirectionMarks } from '#platform/direction-marks.ts'
import { AttachmentPicker } from '#ui/attachments/attachment-picker.tsx'
import type { AttachmentRules } from '#ui/attachments/attachment-rules.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { supportOverviewProvider, supportRepositoryProvider, ticketDetailProvider } from '../providers.ts'
import type { SupportRepository } from '../support-repository.ts'
import type { TicketDetail } from '../ticket.ts'

interface TicketReplyValues {
  readonly text: string
  readonly files: readonly File[]
  /** What is wrong with the reply. */
  readonly error: string | null
  readonly sending: boolean
  readonly closing: boolean
  readonly reopening: boolean
}

interface ActOptions {
  onDone: () => void
  onRefused?: (refusal: ApiException) => void
}

/** What the user does in one ticket. The conversation itself lies in the ticket's provider. */
export class TicketReplyState extends SendingNotifier<TicketReplyValues> {
  constructor(
    container: Container,
    private readonly ticketId: string,
  ) {
    super(container, { text: '', files: [], error: null, sending: false, closing: false, reopening: false })
  }

  protected override onClose() {
    const bus = this.container.read(appEventBusProvider)
    // The list beneath has to show what was read and written here. This page itself, which is just going, need not load.
    setTimeout(() => bus.emit(new ChangeEvent('support')), 100)
  }

  setText(text: string) {
    this.update({ text })
  }

  async pickAttachments(rules: AttachmentRules) {
    const picked = await AttachmentPicker.pick(rules, this.state.files.length)
    if (this.isOpen) this.update({ files: [...this.state.files, ...picked] })
  }

  removeAttachment(index: number) {
    this.update({ files: this.state.files.filter((_, place) => place !== index) })
  }

  async sendReply() {
    const { files } = this.state
    const body = withoutDirectionMarks(this.state.text).trim()
    if (body.length < 3) return this.update({ error: copyText('متن پاسخ را بنویسید.') })
    this.update({ error: null })
    await this.#act('sending', (support) => support.replyToTicket(this.ticketId, body, files), {
      onDone: () => this.update({ text: '', files: [] }),
      onRefused: (refusal) => {
        const [error] = [...refusal.fieldErrors.values()].flat()
        if (error) this.update({ error })
        else this.showFailure(refusal)
      },
    })
  }

  async closeTicket() {
    const isSure = await showConfirmSheet({
      title: copyText('بستن تیکت'),
      message: copyText(
        'تیکت بسته شود؟ پس از بستن، پاسخ تازهای در این تیکت ثبت نمیشود و برای موضوع جدید باید تیکت تازه بسازید.',
      ),
      confirmLabel: copyText('بله، تیکت بسته شود'),
      danger: true,
    })
    if (!isSure || !this.isOpen) return
    await this.#act('closing', (support) => support.closeTicket(this.ticketId), {
      onDone: () => {
        this.container.invalidate(supportOverviewProvider)
        showToast(copyText('تیکت بسته شد.'), 'success')
      },
    })
  }

  async reopenTicket() {
    await this.#act('reopening', (support) => support.reopenTicket(this.ticketId), {
      onDone: () => showToast(copyText('تیکت دوباره باز شد.'), 'success'),
    })
  }

  #act(
    step: 'sending' | 'closing' | 'reopening',
    call: (support: SupportRepository) => Promise<TicketDetail>,
    { onDone, onRefused = (refusal) => this.showFailure(refusal) }: ActOptions,
  ) {
    return this.send(step, () => call(this.container.read(supportRepositoryProvider)), {
      onDone: (answer) => {
        this.#show(answer)
        onDone()
      },
      onRefused: (refusal) => {
        // It may have arrived all the same, and nobody shall send it twice.
        this.container.invalidate(ticketDetailProvider(this.ticketId))
        onRefused(refusal)
      },
    })
  }

  /** Unless the answer took so long that later messages are there already. */
  #show(answer: TicketDetail) {
    const detail = ticketDetailProvider(this.ticketId)
    const shown = this.container.read(detail).value
    if (shown && shown.messages.length > answer.messages.length) this.container.invalidate(detail)
    else this.container.replace(detail, { loading: false, value: answer })
  }
}
