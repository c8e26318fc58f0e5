/*
 * Asks for a kind of product in a popover under the pressed button, then opens the catalog
 * location for the answer. Each chip closes the popover with its own type, the awaited call hands
 * that type back, and only then does the navigator move.
 */
import type { Navigator } from '#core/navigation/navigator.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { catalogLocation } from '#features/catalog/locations.ts'
import { BagIcon, GiftIcon, RetryIcon, WalletIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showAnchoredPopover } from '#ui/overlays/anchored-popover.ts'
import { SelectChip } from '#ui/rows/SelectChip.tsx'

const types = [
  { type: '', label: 'همهٔ محصولات', icon: BagIcon },
  { type: 'gift_card', label: 'گیفت کارت', icon: GiftIcon },
  { type: 'subscription', label: 'اشتراک', icon: RetryIcon },
  { type: 'top_up', label: 'شارژ و اعتبار', icon: WalletIcon },
]

/** Offers the kinds of products under its button and opens the chosen one. */
export async function showProductFilter(navigator: Navigator, anchor: Element) {
  const type = await showAnchoredPopover<string>({
    anchor,
    title: copyText('فیلتر محصولات'),
    build: (close) => (
      <Row gap={8} wrap>
        {types.map(({ type, label, icon }) => (
          <SelectChip
            key={type}
            data-testid={`store-filter-${type}`}
            label={copyText(label)}
            icon={icon}
            iconColor={type === '' ? 'text-muted' : undefined}
            selected={false}
            onPress={() => close(type)}
          />
        ))}
      </Row>
    ),
  })
  // The first chip answers with an empty string, which is a real choice, so a plain truthiness
  // test would ignore it. Only undefined, when nothing was chosen, leaves the page as it is.
  if (type !== undefined) void navigator.push(catalogLocation(type))
}
