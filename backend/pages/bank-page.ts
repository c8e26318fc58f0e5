import { Hono } from 'hono'
import { html } from 'hono/html'
import type { BankAnswer, Payments } from '#backend/core/payments.ts'
import { webPage } from './web-page.ts'

/**
 * Typed by `BankAnswer` when filled, but read as plain strings, so that any path text can be
 * tested.
 */
const answers: ReadonlySet<string> = new Set<BankAnswer>(['pay', 'fail', 'later'])

/** The bank's payment page, where a developer plays the customer and the bank. */
export function bankPage(payments: Payments) {
  const routes = new Hono()

  routes.get('/:payment', (c) => {
    const payment = payments.find(c.req.param('payment'))
    // Covers an unknown payment as well as one that is already settled, since `undefined` is not
    // "pending" either.
    if (payment?.status !== 'pending') {
      return c.html(
        webPage({
          title: 'درگاه پرداخت',
          body: html`<h1>مهلت این پرداخت تمام شده است</h1><p>به برنامه برگردید و دوباره پرداخت کنید.</p><button>بازگشت</button>`,
        }),
      )
    }
    const amount = payments.throughBank(payment).toLocaleString('en-US')
    const body = html`
      <h1>درگاه پرداخت آزمایشی</h1>
      <p>${payment.order?.title ?? 'شارژ کیف پول'}</p>
      <strong>${amount} تومان</strong>
      <button name="pay">پرداخت</button>
      <button name="later">پرداخت با تأیید دیرهنگام (10 ثانیه)</button>
      <button name="fail">پرداخت ناموفق</button>
      <button>بستن بدون پرداخت</button>`
    return c.html(webPage({ title: 'درگاه پرداخت', body }))
  })

  routes.post('/:payment/:answer', (c) => {
    const { payment: id, answer } = c.req.param()
    const payment = payments.find(id)
    if (!payment || !answers.has(answer)) return c.notFound()
    payments.answerBank(payment, answer as BankAnswer)
    return c.json({})
  })

  return routes
}
