/*
 * Shows the texts about a product in tabs, one at a time. The tabs are worked out anew on each
 * render from the product and the delivery time, so their number can change while one is chosen.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { BookIcon, CheckIcon, Icon, InfoIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { GiftCardProduct } from './gift-card-product.ts'
import { aboutTabs } from './product-about.ts'

interface ProductAboutTabsProps {
  product: GiftCardProduct
  /**
   * Comes from the chosen variant, and is undefined as long as there is none.
   */
  deliveryEta: string | null | undefined
}

/**
 * Needs an entry for each key that aboutTabs can return. The titles are plain keys here and pass
 * through copyText on render, as the hook can't be called at module level.
 */
const heads = {
  about: { title: 'درباره محصول', icon: InfoIcon },
  usage: { title: 'نحوه استفاده', icon: BookIcon },
  notes: { title: 'نکات مهم', icon: WarningIcon },
}

export function ProductAboutTabs({ product, deliveryEta }: ProductAboutTabsProps) {
  const copyText = useCopyText()
  const [chosen, setChosen] = useState(0)
  const tabs = aboutTabs(copyText, product, deliveryEta)
  // Keeps the choice valid when tabs disappear: with 2 chosen and two tabs left, 1 is shown. The
  // choice itself stays 2, so the third tab is shown again once it returns. Without tabs this is
  // -1, which finds nothing, and the component renders null.
  const shown = Math.min(chosen, tabs.length - 1)
  const tab = tabs[shown]
  if (!tab) return null
  return (
    <Column gap={12}>
      <SegmentedChoice
        name="product-about-tab"
        items={tabs.map(({ key }, value) => ({ value, label: copyText(heads[key].title), icon: heads[key].icon }))}
        selected={shown}
        onSelect={setChosen}
      />
      <GlowCard>
        <Column gap={10}>
          {tab.paragraph && <Text lineHeight={1.8}>{tab.paragraph}</Text>}
          {tab.bullets.map((bullet, index) => (
            <Row key={index} gap={8} align="start">
              <span style={{ paddingBlockStart: 4 }}>
                <Icon icon={CheckIcon} size={16} color="readable-accent" />
              </span>
              <Text lineHeight={1.7}>{bullet}</Text>
            </Row>
          ))}
        </Column>
      </GlowCard>
    </Column>
  )
}
