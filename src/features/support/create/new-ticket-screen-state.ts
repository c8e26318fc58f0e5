/*
 * Holds what the user enters for a new ticket and sends it so that a lost answer does not lead to
 * a second ticket. `submit` validates, then `#createOnce` records a try, looks for a ticket that
 * already came from it and creates one only otherwise. The outcome goes to `#leadOn`, a refusal to
 * `#showRefusal`. The try is part of the draft, so it outlives the form. After each wait for the
 * user, the code checks that the form or its page is still there.
 */
import type { ApiException } from '#core/api/api-exception.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { fieldErrorMap } from '#core/api/failures.ts'
import { analyticsProvider, appEventBusProvider } from '#core/api/providers.ts'
import { sendOnce } from '#core/api/send-once.ts'
import { SendingNotifier } from '#core/api/sending-notifier.ts'
import type { Navigator } from '#core/navigation/navigator.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { AttachmentPicker } from '#ui/attachments/attachment-picker.ts'
import { addChanges, type ChangeNote } from '#ui/messages/add-changes.ts'
import { removeOne, showToast } from '#ui/overlays/toast.ts'
import { TicketReplyState } from '../conversation/ticket-reply-state.ts'
import { ticketLocation, type UnsentReply } from '../locations.ts'
import { supportRepositoryProvider, ticketDetailProvider } from '../providers.ts'
import type { SupportOverview } from '../support-overview.ts'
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
import { changeSince, fetchTickets, findArrived, type TicketTry } from './ticket-try.ts'

interface NewTicketValues extends TicketDraft {
  readonly files: readonly File[]
  /**
   * What was last sent and which tickets were there before it; null when there is nothing to look
   * for.
   */
  readonly tried: TicketTry | null
  readonly errors: TicketErrors
  /** How often the form was refused. */
  readonly refusals: number
  readonly submitting: boolean
}

interface NewTicketInput {
  readonly pageId: number
  /** The order that the link to the form names. */
  readonly order?: string
  /**
   * A reply that could not be sent elsewhere. Its text and files fill the form, and its `onSent`
   * is called once the ticket is there.
   */
  readonly unsent?: UnsentReply | undefined
}

interface Outcome {
  readonly ticketId: string
  /**
   * Set only when changes were added to a ticket that had already arrived.
   */
  readonly note?: ChangeNote | undefined
}

/**
 * Takes `VL-1`, but not an empty string, 41 characters or a slash. The order thus stays a single
 * segment in the draft's place below.
 */
const orderReferencePattern = /^[A-Za-z0-9-]{1,40}$/

export class NewTicketScreenState extends SendingNotifier<NewTicketValues> {
  readonly #pageId: number
  readonly #unsent: UnsentReply | undefined

  constructor(
    container: Container,
    private readonly navigator: Navigator,
    { pageId, order = '', unsent }: NewTicketInput,
  ) {
    const orderId = orderReferencePattern.test(order) ? order : undefined
    super(container, {
      orderId,
      subject: orderId ? orderSubject(orderId) : '',
      body: unsent?.text ?? '',
      categoryId: undefined,
      files: unsent?.files ?? [],
      tried: null,
      errors: new Map(),
      refusals: 0,
      submitting: false,
    })
    // Each order has a draft of its own: `VL-1` gives `support/new/VL-1`, apart from the general
    // `support/new`.
    const place = orderId ? `support/new/${orderId}` : 'support/new'
    // Errors and the sending flag belong to the open form and are left out. `tried` must stay in,
    // or a reopened form could not find the ticket sent before.
    const typed = ({ subject, body, categoryId, files, tried }: NewTicketValues) => {
      return { subject, body, categoryId, files, tried }
    }
    this.keepDraft(place, typed, {
      ...(unsent && { startedWith: [unsent.text, ...unsent.files.map(({ name }) => name)].join('\n') }),
    })
    this.#pageId = pageId
    this.#unsent = unsent
  }

  setSubject(subject: string) {
    this.update({ subject, errors: this.#errorsWithout('subject') })
  }

  setBody(body: string) {
    // Where the subject is made of the message, what is wrong with it shows here too.
    const errors = this.#errorsWithout('body', 'subject')
    // Who empties the field goes on to another question.
    this.update(body ? { body, errors } : { body, errors, tried: null })
  }

  async chooseTopic({ categories }: SupportOverview) {
    const categoryId = await chooseTopic(categories, this.state.categoryId)
    // Undefined means that the sheet was left, so the earlier topic stays. The form may also have
    // closed while the sheet was up.
    if (categoryId !== undefined && this.isOpen) this.update({ categoryId, errors: this.#errorsWithout('category_id') })
  }

  async pickAttachments({ attachmentRules }: SupportOverview) {
    const picked = await AttachmentPicker.pick(attachmentRules, this.state.files.length)
    if (picked.length === 0 || !this.isOpen) return
    // Reads the files again after the wait, so a change made to the list meanwhile is not lost.
    this.update({ files: [...this.state.files, ...picked], errors: this.#errorsWithout('attachments') })
  }

  removeAttachment(index: number) {
    const { files } = this.state
    // The edit is applied to the files of that moment and not to the list captured above.
    removeOne(files, files[index]!, (edit) => this.update({ files: edit(this.state.files) }))
  }

  #errorsWithout(...fields: TicketField[]): TicketErrors {
    return new Map([...this.state.errors].filter(([key]) => !fields.includes(key)))
  }

  async submit(overview: SupportOverview) {
    const errors = validate(this.state, overview)
    if (errors.size > 0) return this.#refuse(errors)
    // `errors` is empty here, which clears what an earlier refusal left under the fields.
    this.update({ errors })
    // Also when no answer comes the ticket may be there, and the list beneath shows it.
    const reload = () => this.container.read(appEventBusProvider).emit(new ChangeEvent('support'))
    await this.send('submitting', () => this.#createOnce(overview).finally(reload), {
      onDone: (outcome) => void this.#leadOn(outcome),
      onRefused: (refusal) => this.#showRefusal(refusal),
    })
  }

  async #createOnce(overview: SupportOverview): Promise<Outcome> {
    this.holdDraft()
    const { categoryId, orderId, files, tried } = this.state
    const subject = composeSubject(this.state, overview)
    // Composed without the message, so that editing only the body does not change the title
    // between two tries.
    const title = composeSubject({ ...this.state, body: '' }, overview)
    const body = this.state.body.trim()
    const wanted = { title, body, fileNames: files.map(({ name }) => name) }
    const support = this.container.read(supportRepositoryProvider)
    const outcome = await sendOnce<TicketTry, Outcome>(this, {
      last: tried,
      // The known ids stay those from before the first send. If TK-0 was listed then and TK-1
      // arrived since, a fresh list would count TK-1 as known too, and it could not be told as the
      // new one. If the list cannot be fetched, this throws and nothing is posted.
      next: async () => ({
        ...wanted,
        subject,
        known: tried?.known ?? (await fetchTickets(support)).map(({ id }) => id),
      }),
      keep: (tried) => this.update({ tried }),
      find: async (tried) => {
        const arrived = await findArrived(support, tried)
        return arrived ? this.#complete(arrived, tried, changeSince(tried, wanted)) : undefined
      },
      send: async () => {
        const { ticket } = await support.createTicket({ subject, body, categoryId, orderId, files })
        const source = orderId ? 'order' : 'support'
        this.container.read(analyticsProvider).track('support_ticket_created', { source, feature: 'support' })
        return { ticketId: ticket.id }
      },
    })
    // Reached only when the ticket is there. A failure throws past both lines, so the draft is not
    // ended and the unsent reply is not reported as sent.
    this.endDraft()
    this.#unsent?.onSent()
    return outcome
  }

  /** What the user has changed since goes into the ticket that is there. */
  async #complete(ticketId: string, { fileNames }: TicketTry, change: string): Promise<Outcome> {
    // Files are told apart by name: with `a.jpg` in the try and `a.jpg` and `b.jpg` now, only
    // `b.jpg` is added.
    const files = this.state.files.filter(({ name }) => !fileNames.includes(name))
    const ticket = ticketDetailProvider(ticketId)
    const add = () =>
      addChanges(this.container, ticket, new TicketReplyState(this.container, ticketId), { text: change, files })
    return { ticketId, note: change ? await add() : undefined }
  }

  /** To the new ticket or to the list. */
  async #leadOn({ ticketId, note }: Outcome) {
    const { navigator } = this
    // A function, because the answer has to be taken anew after the dialog, during which the user
    // may have moved on.
    const isOnTop = () => navigator.current.id === this.#pageId
    if (!isOnTop()) {
      // The user has gone on to another page: nobody shall find the form filled and send it again.
      navigator.keepPages(({ id }) => id !== this.#pageId)
      showToast(note?.text ?? copyText('تیکت با موفقیت ثبت شد!'), note?.tone ?? 'success')
      return
    }
    const opensTicket = await showTicketCreated(ticketId, note?.text)
    if (!isOnTop()) return
    // The ticket takes the place of the form, so going back does not lead to the form.
    if (opensTicket) navigator.replaceTop(ticketLocation(ticketId))
    else showTickets(navigator)
  }

  #refuse(errors: TicketErrors) {
    // Counts up even if the errors are the same as before, so the form can notice the repeated
    // refusal.
    this.update({ errors, refusals: this.state.refusals + 1 })
  }

  #showRefusal(refusal: ApiException) {
    const errors = new Map<TicketField, string>()
    for (const [name, message] of fieldErrorMap(refusal)) {
      const field = fieldOf(name)
      // The first message for a field wins, since several files share the one attachments field.
      // Names without a field are skipped.
      if (field && !errors.has(field)) errors.set(field, message)
    }
    if (errors.size > 0) this.#refuse(errors)
    // A toast appears when no field can show the refusal, and also beside the field errors when
    // its kind is not `VALIDATION_FAILED`.
    if (errors.size === 0 || refusal.kind !== 'VALIDATION_FAILED') this.showFailure(refusal)
  }
}

/** The server names a single file as "attachments.0". */
function fieldOf(name: string): TicketField | undefined {
  if (name.startsWith('attachments')) return 'attachments'
  // Any other name, such as `order_id`, has no field in the form and gives undefined.
  return name === 'category_id' || name === 'subject' || name === 'body' ? name : undefined
}
