/*
 * Builds the tabs of text about a product from its summary, description and delivery terms. All
 * three are built first and the empty ones filtered out last, so their order is fixed: about,
 * usage, notes.
 */
import type { CopyText } from '#core/theme/copy-text.ts'
import { splitNonEmptyLines } from '#ui/format/texts.ts'
import type { GiftCardProduct } from './gift-card-product.ts'

interface AboutTab {
  readonly key: 'about' | 'usage' | 'notes'
  readonly paragraph: string | null
  readonly bullets: readonly string[]
}

/** What there is to say about a product; a tab with nothing to say is left out. */
export function aboutTabs(
  copyText: CopyText,
  product: GiftCardProduct,
  deliveryEta: string | null | undefined,
): AboutTab[] {
  // One bullet for each line with text: two words parted by blank lines and a line of one space
  // give 2 bullets.
  const usage = splitNonEmptyLines(product.description ?? '')
  const tabs: AboutTab[] = [
    { key: 'about', paragraph: product.summaryText || product.summary.tagline, bullets: [] },
    { key: 'usage', paragraph: null, bullets: usage },
    { key: 'notes', paragraph: null, bullets: notes(copyText, product, deliveryEta) },
  ]
  // A paragraph that is null or empty counts as nothing to say.
  return tabs.filter(({ paragraph, bullets }) => paragraph || bullets.length > 0)
}

function notes(
  copyText: CopyText,
  { priceNote, instant, manualSlaHours }: GiftCardProduct,
  eta: string | null | undefined,
): string[] {
  // Instant delivery wins over the hours. The hours are compared with null, so 0 would still give
  // a sentence; with neither, this is false and becomes an empty note, which the filter below
  // removes.
  const delivery = instant
    ? copyText('کد یا اطلاعات تحویل، بلافاصله پس از پرداخت در صفحهٔ سفارش نمایش داده می‌شود.')
    : manualSlaHours !== null && copyText('تحویل این محصول دستی است و تا {n} ساعت انجام می‌شود.', { n: manualSlaHours })
  return [priceNote, delivery || '', eta ? copyText('زمان تحویل: {eta}', { eta }) : ''].filter(
    (note) => note.trim() !== '',
  )
}
