import { beginningOf } from '#backend/ai/hub/text-tools/beginning-of.ts'
import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { findOrders } from '#backend/ai/hub/words/orders.ts'
import { lettersOf } from '#backend/core/plain-text.ts'

/** What stands in quotes is said to the reader word for word: «به همسرم بگو «شب دیر می‌آیم»». */
export const quotedIn = (said: string): string | undefined =>
  /^[«"“]([^«»"“”]+)[»"”]\s*[.!؟?]?$/u.exec(said.trim())?.[1]

const roomForQuote = 90

/** How to say it so that nobody can mistake who is meant; nothing for a request that tells nobody anything. */
export function askForQuotes(request: string): string | undefined {
  const [order] = findOrders(request)
  const said = order && request.slice(order.end).trim()
  // «پیام تبریک … » names nobody to whom it could be said.
  if (!said || !order.reader || quotedIn(said)) return undefined
  const quote = beginningOf(said, roomForQuote)
  const to = request.slice(order.start, order.end).replace(/ که$|[\s:،]+$/u, '')
  return `مطمئن نیستیم «${quote}${quote === said ? '' : ' …'}» را درست بفهمیم. همان‌طور که به خودش می‌گویید، با «شما» و در گیومه بنویسید: ${to} «…»`
}

/** Where what is told begins: «سلام، به رئیسم بگو …». */
const startOfTold = (request: string): number =>
  Math.max(
    findOrders(request)[0]?.end ?? 0,
    /^.*?(?:^| )ب(?:گو|گید|گم|نویس|نویسید|نویسم|زن|ده|دم)(?: که)? /u.exec(request)?.[0].length ?? 0,
  )

/** The request with commas where they would stand most likely. */
export function withLikelyCommas(request: string): string {
  const end = startOfTold(request)
  return request.slice(0, end) + withCommas(request.slice(end)).text
}

/** Shows them, to be taken over or put right. */
export const askForCommas = (marked: string): string =>
  `کجا یک جمله تمام می‌شود و بعدی شروع؟ اگر این‌طور درست است، همین را بفرستید؛ وگرنه ویرگول‌ها را جابه‌جا کنید: «${marked}»`

/** A word as it may be typed or written: «خونه» and «خانه». */
const bonesOf = (word: string) => lettersOf(word).replace(/^ن?می(?=..)|[اوی]/g, '')

export const isLike = (one: string, other: string): boolean => bonesOf(one).slice(0, 2) === bonesOf(other).slice(0, 2)

/** What a reason quotes, as it was typed: nobody knows «می‌رود بالا» who wrote «میره بالا». */
export const inTypedWords = (reason: string, request: string): string =>
  reason.replace(/(?<!مثلاً: )«([^«»]+)»/g, (all, quote: string) => {
    if (request.includes(quote) || /…|^(?:تو|شما)$/.test(quote)) return all
    const [typed, wanted] = [request, quote].map((text) => text.split(/\s+/).filter(Boolean))
    const start = typed!.findIndex(
      (word, at) => isLike(word, wanted![0]!) && (wanted!.length < 2 || isLike(typed![at + 1] ?? '', wanted![1]!)),
    )
    const end = typed!.findLastIndex((word) => isLike(word, wanted!.at(-1)!))
    return start < 0 || end < start
      ? `«${request.slice(startOfTold(request))}»`
      : `«${typed!.slice(start, end + 1).join(' ')}»`
  })
