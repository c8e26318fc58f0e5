import { Hono } from 'hono'
import { html } from 'hono/html'
import type { Backend } from '#backend/parts.ts'
import { webPage } from './web-page.ts'

const reviewSeconds = 20

/** On the orders that wait for the review. */
const reviewNotice = {
  kind: 'review',
  title: 'هویت شما در حال بررسی است',
  body: 'پس از تأیید، این سفارش به‌صورت خودکار تحویل داده می‌شود.',
}

/** The web page on which a customer proves who they are; the review ends well after a short while. */
export function identityPage({ accounts, clock, orders }: Backend) {
  const routes = new Hono()
  const find = (id: string) => accounts.customers.find((customer) => customer.id === id)

  routes.get('/:customer', (c) => {
    const customer = find(c.req.param('customer'))
    if (!customer) return c.notFound()
    if (!customer.kyc.action_required) {
      const body = html`<h1>مدارک شما رسید</h1><p>نتیجهٔ بررسی را در حساب کاربری می‌بینید.</p><button>بازگشت</button>`
      return c.html(webPage({ title: 'احراز هویت', body }))
    }
    const body = html`
      <h1>احراز هویت</h1>
      <p>عکس مدرک هویتی، عکس روی کارت بانکی و یک ویدئوی کوتاه از خودتان بفرستید.</p>
      <button name="send">ارسال مدارک</button>
      <button>بعداً</button>`
    return c.html(webPage({ title: 'احراز هویت', body }))
  })

  routes.post('/:customer/send', (c) => {
    const customer = find(c.req.param('customer'))
    if (!customer) return c.notFound()
    // The button was pressed twice, or an old page sent once more.
    if (!customer.kyc.action_required) return c.json({})
    Object.assign(customer.kyc, { status: 'submitted', label: 'در انتظار بررسی', action_required: false })
    const held = orders.of(customer).filter(({ isHeld }) => isHeld)
    for (const order of held) order.extra = { delivery_notice: reviewNotice }
    clock.after(reviewSeconds, () => {
      Object.assign(customer.kyc, { status: 'verified', label: 'تأیید شده', required: false })
      customer.nameLocked = customer.displayName !== null
      for (const order of held) orders.release(order)
    })
    return c.json({})
  })

  return routes
}
