import type { ApiException } from '#core/api/api-exception.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { fieldErrorMap } from '#core/api/failures.ts'
import { tryParseDateTime } from '#core/api/json.ts'
import { analyticsProvider, appEventBusProvider } from '#core/api/providers.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { AttachmentPicker } from '#ui/attachments/attachment-picker.ts'
import { showToast } from '#ui/overlays/toast.ts'
import { ticketLocation } from '../locations.ts'
import { supportRepositoryProvider } from '../providers.ts'
import type { SupportOverview } from '../support-overview.ts'
import type { SupportTicket, TicketDetail } from '../ticket.ts'
import { chooseTopic } from './choose-topic.tsx'
import { showTicketCreated } from './show-ticket-created.tsx'
import { showTickets } from './show-tickets.ts'
import {
  composeSubject,
  orderSubject,
  type TicketDraft,
  type TicketErrors,
  type TicketField,
  validate,
} from './ticket-draft.ts'

interface NewTicketValues extends TicketDraft {
  readonly files: readonly File[]
  /** When it was sent without an answer: support may have it already. */
  readonly unansweredSince: number | undefined
  readonly errors: TicketErrors
  /** How often the form was refused. */
  readonly refusals: number
  readonly submitting: boolean
}

interface NewTicketInput {
  readonly pageId: number
  /** The order that the link to the form names. */
  readonly order?: string
  readonly message?: string
}

/** Phones go wrong by hours where their time zone is set by hand. */
const clockError = 24 * 60 * 60_000
const orderReferencePattern = /^[A-Za-z0-9-]{1,40}$/

export class NewTicketScreenState extends SendingNotifier<NewTicketValues> {
  readonly #pageId: number

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    { pageId, order = '', message = '' }: NewTicketInput,
  ) {
    const orderId = orderReferencePattern.test(order) ? order : undefined
    super(container, {
      orderId,
      subject: orderId ? orderSubject(orderId) : '',
      body: message,
      categoryId: undefined,
      files: [],
      unansweredSince: undefined,
      errors: new Map(),
      refusals: 0,
      submitting: false,
    })
    const place = orderId ? `support/new/${orderId}` : 'support/new'
    const typed = ({ subject, body, categoryId, unansweredSince }: NewTicketValues) => ({
      subject,
      body,
      categoryId,
      unansweredSince,
    })
    this.keepDraft(place, typed, { startedWith: message })
    this.#pageId = pageId
  }

  setSubject(subject: string) {
    this.update({ subject, errors: this.#errorsWithout('subject') })
  }

  setBody(body: string) {
    // Where the subject is made of the message, what is wrong with it shows here too.
    this.update({ body, errors: this.#errorsWithout('body', 'subject') })
  }

  async chooseTopic({ categories }: SupportOverview) {
    const categoryId = await chooseTopic(categories, this.state.categoryId)
    if (categoryId !== undefined && this.isOpen) this.update({ categoryId, errors: this.#errorsWithout('category_id') })
  }

  async pickAttachments({ attachmentRules }: SupportOverview) {
    const picked = await AttachmentPicker.pick(attachmentRules, this.state.files.length)
    if (picked.length === 0 || !this.isOpen) return
    this.update({ files: [...this.state.files, ...picked], errors: this.#errorsWithout('attachments') })
  }

  removeAttachment(index: number) {
    this.update({ files: this.state.files.filter((_, place) => place !== index) })
  }

  #errorsWithout(...fields: TicketField[]): TicketErrors {
    return new Map([...this.state.errors].filter(([key]) => !fields.includes(key)))
  }

  async submit(overview: SupportOverview) {
    const errors = validate(this.state, overview)
    if (errors.size > 0) return this.#refuse(errors)
    const { unansweredSince } = this.state
    const subject = composeSubject(this.state, overview)
    // From now on: the page may be left, and opened again, before it is known.
    this.update({ errors, unansweredSince: unansweredSince ?? Date.now() })
    await this.send('submitting', () => this.#create(subject, unansweredSince), {
      endsDraft: true,
      onDone: ({ ticket }) => void this.#leadOn(ticket.id),
      onRefused: (refusal) => {
        if (!refusal.isUnanswered) this.update({ unansweredSince })
        this.#showRefusal(refusal)
      },
    })
  }

  async #create(subject: string, unansweredSince: number | undefined): Promise<TicketDetail> {
    const { body, categoryId, orderId, files } = this.state
    const draft = { subject, body: body.trim(), categoryId, orderId, files }
    const support = this.container.read(supportRepositoryProvider)
    try {
      // The one before may have arrived although no answer came, and support shall not get it twice.
      const arrived = unansweredSince && (await this.#findArrived(subject, unansweredSince))
      if (arrived) return await support.fetchTicket(arrived.id)
      const created = await support.createTicket(draft)
      const source = orderId ? 'order' : 'support'
      this.container.read(analyticsProvider).track('support_ticket_created', { source, feature: 'support' })
      return created
    } finally {
      // Also when no answer comes the ticket may be there, and the list beneath shows it.
      this.container.read(appEventBusProvider).emit(new ChangeEvent('support'))
    }
  }

  async #findArrived(subject: string, sentAt: number): Promise<SupportTicket | undefined> {
    const newest = { page: 1, status: 'all', search: '' }
    const { items } = await this.container.read(supportRepositoryProvider).listTickets(newest)
    // An older one with the same words is another question.
    const isSince = (time: string | null) => (tryParseDateTime(time ?? '')?.getTime() ?? sentAt) > sentAt - clockError
    return items.find((ticket) => ticket.subject === subject && isSince(ticket.createdAt))
  }

  /** To the new ticket or to the list. */
  async #leadOn(ticketId: string) {
    const { navigator } = this
    const isOnTop = () => navigator.current.id === this.#pageId
    if (!isOnTop()) {
      // The user has gone on to another page: nobody shall find the form filled and send it again.
      navigator.keepPages(({ id }) => id !== this.#pageId)
      showToast(copyText('تیکت با موفقیت ثبت شد!'), 'success')
      return
    }
    const opensTicket = await showTicketCreated(ticketId)
    if (!isOnTop()) return
    if (opensTicket) navigator.replaceTop(ticketLocation(ticketId))
    else showTickets(navigator)
  }

  #refuse(errors: TicketErrors) {
    this.update({ errors, refusals: this.state.refusals + 1 })
  }

  #showRefusal(refusal: ApiException) {
    const errors = new Map<TicketField, string>()
    for (const [name, message] of fieldErrorMap(refusal)) {
      const field = fieldOf(name)
      if (field && !errors.has(field)) errors.set(field, message)
    }
    if (errors.size > 0) this.#refuse(errors)
    if (errors.size === 0 || refusal.kind !== 'VALIDATION_FAILED') this.showFailure(refusal)
  }
}

/** The server names a single file as "attachments.0". */
function fieldOf(name: string): TicketField | undefined {
  if (name.startsWith('attachments')) return 'attachments'
  return name === 'category_id' || name === 'subject' || name === 'body' ? name : undefined
}
