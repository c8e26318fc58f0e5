import type { ApiClient } from '#core/api/client.ts'
import { asIs, type JsonMap, readMapList } from '#core/api/json.ts'
import { requireData } from '#core/api/json-strict.ts'
import { readMadeRecord } from '#core/api/made-record.ts'
import { apiPath } from '#core/api/paths.ts'
import { appendFilesField } from '#ui/attachments/files-field.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'
import { SupportOverview } from './support-overview.ts'
import { SupportTicket, TicketDetail } from './ticket.ts'

interface TicketsQuery {
  readonly page: number
  /** "all" or a group of states. */
  readonly status: string
  readonly search: string
}

interface NewTicket {
  readonly subject: string
  readonly body: string
  readonly categoryId?: number
  readonly orderId?: string
  readonly files: readonly File[]
}

/** Every call to support. Actions answer with the whole ticket. */
export class SupportRepository {
  constructor(private readonly api: ApiClient) {}

  async fetchOverview(): Promise<SupportOverview> {
    return (await this.api.get('/support/overview', (data) => SupportOverview.fromJson(requireData(data)))).data
  }

  async listTickets({ page, status, search }: TicketsQuery): Promise<PagedResult<SupportTicket>> {
    const query = { page, status: status === 'all' ? null : status, q: search.trim() || null }
    const { data, meta, hasMore } = await this.api.get('/support/tickets', asIs, { query })
    return { items: readMapList(data, 'tickets').map(SupportTicket.fromJson), hasMore, page, extra: meta }
  }

  createTicket({ subject, body, categoryId, orderId, files }: NewTicket): Promise<TicketDetail> {
    const fields = { subject, body, category_id: categoryId, order_id: orderId }
    return this.#sendForm('/support/tickets', fields, files)
  }

  async fetchTicket(id: string): Promise<TicketDetail> {
    return (await this.api.get(apiPath`/support/tickets/${id}`, readTicket)).data
  }

  replyToTicket(id: string, body: string, files: readonly File[]): Promise<TicketDetail> {
    return this.#sendForm(apiPath`/support/tickets/${id}/replies`, { body }, files)
  }

  async closeTicket(id: string): Promise<TicketDetail> {
    return (await this.api.post(apiPath`/support/tickets/${id}/close`, readTicket)).data
  }

  async reopenTicket(id: string): Promise<TicketDetail> {
    return (await this.api.post(apiPath`/support/tickets/${id}/reopen`, readTicket)).data
  }

  async #sendForm(path: string, fields: Record<string, string | number | undefined>, files: readonly File[]) {
    const form = new FormData()
    for (const [name, value] of Object.entries(fields)) if (value !== undefined) form.append(name, String(value))
    await appendFilesField(form, 'attachments[]', files)
    return (await this.api.post(path, readTicket, { body: form })).data
  }
}

const readTicket = (data: JsonMap) => TicketDetail.fromJson(readMadeRecord(data, 'ticket'))
