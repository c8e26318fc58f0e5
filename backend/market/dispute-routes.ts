/*
 * Lets both parties of a dispute list, read and answer it, and serves files by id. Disputes are
 * looked up through the signed-in customer, so anybody else gets a 404.
 */
import { z } from 'zod'
import { fail, ok, refuse } from '#backend/core/answers.ts'
import { newRoutes, signedIn } from '#backend/core/api.ts'
import { readForm, sentFile } from '#backend/core/read.ts'
import type { Feature } from '#backend/parts.ts'
import { coverContacts } from './cover-contacts.ts'
import { disputeJson, disputeSummaryJson } from './thread-json.ts'

/** Buyers and sellers use the same calls. */
export const disputeRoutes: Feature = ({ files, market }) => {
  const routes = newRoutes()

  routes.get('/disputes', signedIn, (c) => {
    const { customer } = c.var
    return ok(c, { disputes: market.disputes.of(customer).map((dispute) => disputeSummaryJson(dispute, customer)) })
  })

  routes.get('/disputes/:id', signedIn, (c) => {
    const { customer } = c.var
    return ok(c, { dispute: disputeJson(market.disputes.find(customer, c.req.param('id')), customer) })
  })

  routes.post('/disputes/:id/messages', signedIn, async (c) => {
    const { customer } = c.var
    const form = await readForm(c, { body: z.string().max(4000), 'files[]': z.array(sentFile).max(5) })
    const { status, thread, order } = market.disputes.find(customer, c.req.param('id'))
    // Comes after the lookup, so only the two parties learn that a dispute is closed.
    if (status !== 'open') fail('ACTION_NOT_ALLOWED', 409, 'این پرونده بسته شده است.')
    // A file alone is enough, and so is text alone; blanks do not count as text.
    if (!form.body.trim() && form['files[]'].length === 0) refuse('body', 'پیام را بنویسید.')
    // The lookup lets through only the buyer and the store's owner, so whoever is not the buyer is
    // the seller.
    const author = order.buyer === customer ? 'buyer' : 'seller'
    thread.write({ author, from: customer, body: coverContacts(form.body), files: form['files[]'] })
    return ok(c)
  })

  routes.get('/files/:id', (c) => files.send(c, c.req.param('id')))

  return routes
}
