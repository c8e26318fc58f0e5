import { Hono } from 'hono'
import { html } from 'hono/html'
import type { Accounts } from '#backend/core/accounts.ts'
import type { Clock } from '#backend/core/clock.ts'
import { webPage } from './web-page.ts'

const reviewSeconds = 20

/** The web page on which a customer proves who they are; the review ends well after a short while. */
export function identityPage(accounts: Accounts, clock: Clock) {
  const routes = new Hono()

  routes.get('/:customer', (c) => {
    const body = html`
      <h1>احراز هویت</h1>
      <p>تصویر مدرک هویتی و یک ویدئوی کوتاه بفرستید.</p>
      <button name="send">ارسال مدارک</button>
      <button>بعداً</button>`
    return c.html(webPage({ title: 'احراز هویت', body }))
  })

  routes.post('/:customer/send', (c) => {
    const customer = accounts.customers.find(({ id }) => id === c.req.param('customer'))
    if (!customer) return c.notFound()
    Object.assign(customer.kyc, { status: 'submitted', label: 'در انتظار بررسی', action_required: false })
    clock.after(reviewSeconds, () => {
      Object.assign(customer.kyc, { status: 'verified', label: 'تأیید شده', required: false })
      customer.nameLocked = customer.displayName !== null
    })
    return c.json({})
  })

  return routes
}
