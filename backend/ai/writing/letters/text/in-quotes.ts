import { beginningOf } from '#backend/ai/hub/text-tools/beginning-of.ts'
import { findOrders } from '#backend/ai/hub/words/orders.ts'

/** What stands in quotes is said to the reader word for word: «به همسرم بگو «شب دیر می‌آیم»». */
export const quotedIn = (said: string): string | undefined =>
  /^[«"“]([^«»"“”]+)[»"”]\s*[.!؟?]?$/u.exec(said.trim())?.[1]

const roomForQuote = 90

/** How to say it so that nobody can mistake who is meant; nothing for a request that tells nobody anything. */
export function askForQuotes(request: string): string | undefined {
  const [order] = findOrders(request)
  const said = order && request.slice(order.end).trim()
  // «پیام تبریک … » names nobody to whom it could be said.
  if (!said || !order.reader) return undefined
  const quote = beginningOf(said, roomForQuote)
  const to = request.slice(order.start, order.end).replace(/ که$|[\s:،]+$/u, '')
  return `مطمئن نیستیم «${quote}${quote === said ? '' : ' …'}» را درست بفهمیم. همان‌طور که به خودش می‌گویید، با «شما» و در گیومه بنویسید: ${to} «…»`
}
