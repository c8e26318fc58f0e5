/*
 * Serves short texts, such as the terms and the privacy notice, as web pages by name. The last
 * part of the path is looked up in a fixed table, and the title and text found there are put into
 * the common page frame.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import { webPage } from './web-page.ts'

/**
 * Keyed by the name in the path, with title and text as the value. As a map it knows just these
 * names; a plain object would also answer to inherited ones such as "constructor".
 */
const pages = new Map([
  ['terms', ['قوانین و مقررات', 'سفارش پس از پرداخت انجام می‌شود. محصول دیجیتال پس از تحویل قابل تعویض نیست.']],
  ['privacy', ['حریم خصوصی', 'شمارهٔ موبایل و سابقهٔ خرید شما فقط برای ارائهٔ خدمات نگهداری می‌شود و به کسی داده نمی‌شود.']],
  ['refund-policy', ['قوانین بازگشت وجه', 'اگر سفارش تحویل نشود، مبلغ آن به کیف پول شما برمی‌گردد.']],
  [
    'market-rules',
    ['قوانین بازار', 'خرید و فروش فقط درون وارنلو محافظت می‌شود. پول خریدار تا پایان مهلت بررسی نزد وارنلو می‌ماند.'],
  ],
  [
    'seller-terms',
    ['تعهدنامهٔ فروشندگان', 'کالا را همان‌طور که نوشته‌اید و به‌موقع تحویل می‌دهید، و هیچ کدی را دو بار نمی‌فروشید.'],
  ],
  ['market-site', ['بازار وارنلو', 'این بخش از بازار در سایت وارنلو است و اینجا نشان داده نمی‌شود.']],
  ['about', ['دربارهٔ وارنلو', 'فروشگاه محصولات دیجیتال، کیف پول و ابزارهای هوش مصنوعی در یک برنامه.']],
  ['contact', ['تماس با ما', 'پشتیبانی وارنلو ۲۴ ساعته پاسخگوی شماست. از بخش «پشتیبانی» تیکت ثبت کنید.']],
  ['update', ['وارنلو', 'اینجا صفحهٔ برنامه در فروشگاه اندروید باز می‌شود.']],
])

/** The pages that "/config" links to, in place of the product's web site. */
export function legalPages() {
  const routes = new Hono()
  routes.get('/:name', (c) => {
    // The empty list lets an unknown name be unpacked too: `title` is then undefined, which leads
    // to the 404.
    const [title, text] = pages.get(c.req.param('name')) ?? []
    if (!title) return c.notFound()
    return c.html(webPage({ title, body: html`<h1>${title}</h1><p>${text}</p><button>بازگشت</button>` }))
  })
  return routes
}
