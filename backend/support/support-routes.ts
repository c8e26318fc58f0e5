import type { Context } from 'hono'
import { z } from 'zod'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import type { NamedFile } from '#backend/core/files.ts'
import { pagedList, pageQuery } from '#backend/core/paged-list.ts'
import { readForm, readQuery, sentFile } from '#backend/core/read.ts'
import { search } from '#backend/core/text-search.ts'
import type { Feature } from '#backend/parts.ts'
import { attachmentRules, notices, topics } from './overview.ts'
import { addSampleTickets } from './sample-tickets.ts'
import { ticketJson, ticketSummaryJson } from './ticket-json.ts'
import { type Ticket, type TicketStatus, Tickets } from './tickets.ts'

const groups = {
  in_review: ['open', 'pending_support', 'in_review'],
  answered: ['pending_customer', 'resolved'],
  closed: ['closed'],
} satisfies Record<string, TicketStatus[]>

type Group = keyof typeof groups

const isIn = (group: Group, { status }: Ticket) => (groups[group] as TicketStatus[]).includes(status)

const ticketsPerPage = 10

export const supportRoutes: Feature = (backend) => {
  const { files, orders } = backend
  const routes = newRoutes()
  const tickets = new Tickets(backend)
  addSampleTickets(backend, tickets)

  /** Whoever gets the whole ticket has read it. */
  const answerTicket = (c: Context, ticket: Ticket) => {
    ticket.thread.markRead(ticket.customer)
    return ok(c, { ticket: ticketJson(ticket, tickets) })
  }

  routes.get('/support/overview', signedIn, (c) =>
    ok(c, {
      categories: topics,
      limit_reached: tickets.hasReachedLimit(c.var.customer),
      notices,
      attachment_rules: attachmentRules,
    }),
  )

  routes.get('/support/tickets', signedIn, (c) => {
    const { status, q, page } = readQuery(c, {
      page: pageQuery.page,
      status: z.enum(['in_review', 'answered', 'closed']).optional(),
      q: z.string().min(1).default(''),
    })
    const own = tickets.of(c.var.customer)
    const found = search(own, q, ({ subject, id }) => [`${subject} ${id}`]).filter(
      (ticket) => !status || isIn(status, ticket),
    )
    const count = (group: Group) => own.filter((ticket) => isIn(group, ticket)).length
    const counts = {
      all: own.length,
      in_review: count('in_review'),
      answered: count('answered'),
      closed: count('closed'),
    }
    return pagedList(c, 'tickets', found.map(ticketSummaryJson), { page, per_page: ticketsPerPage, meta: { counts } })
  })

  routes.post('/support/tickets', signedIn, async (c) => {
    const form = await readForm(c, {
      subject: z.string(),
      body: z.string(),
      category_id: z.coerce.number().int().optional(),
      order_id: z.string().optional(),
      'attachments[]': z.array(sentFile),
    })
    const { customer } = c.var
    const { subject, body, category_id: topicId, order_id: orderId } = form
    if (tickets.hasReachedLimit(customer)) fail('ACTION_NOT_ALLOWED', 409, 'چند تیکت باز دارید؛ در همان‌ها ادامه دهید.')
    if (subject.length < 5 || subject.length > 200) refuse('subject', 'موضوع باید بین 5 و 200 حرف باشد.')
    checkMessage(body, form['attachments[]'])
    const topic = topics.find(({ id }) => id === topicId)
    if (topicId !== undefined && !topic) refuse('category_id', 'این موضوع دیگر در فهرست نیست؛ موضوع دیگری انتخاب کنید.')
    if (orderId) orders.find(customer, orderId)
    const category = topic?.name ?? (orderId ? topics[0]!.name : null)
    const ticket = tickets.open({ customer, subject, category, status: 'open' })
    tickets.write(ticket, body, form['attachments[]'])
    return answerTicket(c, ticket)
  })

  routes.get('/support/tickets/:id', signedIn, (c) => answerTicket(c, tickets.find(c.var.customer, c.req.param('id'))))

  routes.post('/support/tickets/:id/replies', signedIn, async (c) => {
    const ticket = tickets.find(c.var.customer, c.req.param('id'))
    const form = await readForm(c, { body: z.string(), 'attachments[]': z.array(sentFile) })
    if (ticket.status === 'closed') fail('ACTION_NOT_ALLOWED', 409, 'این تیکت بسته شده است.')
    checkMessage(form.body, form['attachments[]'])
    tickets.write(ticket, form.body, form['attachments[]'])
    return answerTicket(c, ticket)
  })

  routes.post('/support/tickets/:id/close', signedIn, (c) => {
    const ticket = tickets.find(c.var.customer, c.req.param('id'))
    if (ticket.status === 'closed') fail('ACTION_NOT_ALLOWED', 409, 'این تیکت پیش‌تر بسته شده است.')
    ticket.status = 'closed'
    ticket.thread.add({ author: 'system', body: 'این تیکت به درخواست شما بسته شد.' })
    return answerTicket(c, ticket)
  })

  routes.post('/support/tickets/:id/reopen', signedIn, (c) => {
    const ticket = tickets.find(c.var.customer, c.req.param('id'))
    if (ticket.status !== 'resolved') fail('ACTION_NOT_ALLOWED', 409, 'این تیکت را نمی‌شود دوباره باز کرد.')
    ticket.status = 'open'
    ticket.thread.add({ author: 'system', body: 'این تیکت دوباره باز شد.' })
    return answerTicket(c, ticket)
  })

  /** For everyone else there is none, as for a number that was never given. */
  routes.get('/support/attachments/:id', (c) => files.send(c, tickets.fileAt(Number(c.req.param('id')))?.id ?? ''))

  return routes
}

function checkMessage(body: string, files: readonly NamedFile[]): void {
  if (body.trim().length < 3) refuse('body', 'متن پیام خیلی کوتاه است.')
  if (body.length > 10_000) refuse('body', 'متن پیام خیلی بلند است.')
  const { max_files: mostFiles, max_kb: mostKilobytes, types } = attachmentRules
  if (files.length > mostFiles) refuse('attachments', `حداکثر ${mostFiles} فایل می‌توانید بفرستید.`)
  for (const [index, { name, content }] of files.entries()) {
    const fits = types.includes(name.split('.').at(-1)!.toLowerCase()) && content.length <= mostKilobytes * 1024
    if (!fits) refuse(`attachments.${index}`, `فایل «${name}» پذیرفته نشد؛ نوع یا حجم آن مجاز نیست.`)
  }
}
