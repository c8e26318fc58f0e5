/*
 * Lays out the whole form of a product: region, variant, amount, the buyer's details, and below
 * them the companion, quick links and texts. What is drawn comes from the product and the form's
 * values; each choice goes back through a method of the form, which leads to a new state and a new
 * render. Sections with nothing to offer are left out along with their headers.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { BoltIcon, CardIcon, DocumentIcon, EmptyIcon, GlobeIcon, InfoIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { AmountField } from './AmountField.tsx'
import { CompanionCard } from './CompanionCard.tsx'
import type { GiftCardProduct } from './gift-card-product.ts'
import type { GiftCardProductState, GiftCardProductValues } from './gift-card-product-state.ts'
import { ProductAboutTabs } from './ProductAboutTabs.tsx'
import { ProductFieldInput } from './ProductFieldInput.tsx'
import { QuickBuyLinksCard } from './QuickBuyLinksCard.tsx'
import { UnitPriceCard } from './UnitPriceCard.tsx'
import { VariantGrid } from './VariantGrid.tsx'
import { VariantPriceCard } from './VariantPriceCard.tsx'
import { chosenVariant } from './variant-choice.ts'

/**
 * The state is what to draw now, the form is where changes go. Both come from the same notifier,
 * and the values are only read here.
 */
export interface ProductFormProps {
  product: GiftCardProduct
  state: GiftCardProductValues
  form: GiftCardProductState
}

/**
 * Also drawn with a sample product while the real one loads, so it must work with whatever product
 * it is given, even one without variants, regions or links.
 */
export function ProductDetails({ product, state, form }: ProductFormProps) {
  const copyText = useCopyText()
  // Region, variant and amount are taken from here and not straight from the state, so that the
  // parts below agree on one selection. The variant can be undefined: the price and amount parts
  // take that as it is, and the section for the buyer's details is skipped.
  const { regionCode, variants, variant, amount } = chosenVariant(product, state)
  // A single region leaves nothing to choose, so its chips show from two on. With no variants the
  // amount section keeps its header and says that the region has none. A detail not yet typed is
  // missing from the state's map and is shown as an empty text, which keeps the input controlled.
  const { regions, companion, quickLinks } = product
  return (
    <InSteps by={5} keepsScroll>
      <UnitPriceCard product={product} />
      {regions.length > 1 && (
        <>
          <SectionHeader title={copyText('ریجن (کشور حساب)')} icon={GlobeIcon} />
          <ScrollStrip>
            {regions.map(({ code, flag, name }) => (
              <SelectChip
                key={code}
                data-testid={`region-${code}`}
                label={`${flag} ${name}`}
                selected={code === regionCode}
                onPress={() => form.selectRegion(code)}
              />
            ))}
          </ScrollStrip>
        </>
      )}
      <SectionHeader title={copyText('مبلغ')} icon={CardIcon} />
      {variants.length === 0 ? (
        <EmptyState title={copyText('در این ریجن موجود نیست')} icon={EmptyIcon} />
      ) : (
        <Column gap={16}>
          <VariantGrid variants={variants} selected={variant} onSelect={(chosen) => form.selectVariant(chosen)} />
          <AmountField variant={variant} amount={amount} error={state.amountError} form={form} />
          <VariantPriceCard variant={variant} note={product.priceNote} />
        </Column>
      )}
      {variant && variant.requiredFields.length > 0 && (
        <>
          <SectionHeader title={copyText('اطلاعات لازم')} icon={DocumentIcon} />
          <Column gap={16}>
            {variant.requiredFields.map((field) => (
              <ProductFieldInput
                key={field.key}
                field={field}
                value={state.fields.get(field.key) ?? ''}
                onChange={(text) => form.setField(field.key, text)}
                error={state.fieldErrors.get(field.key)}
              />
            ))}
          </Column>
        </>
      )}
      {companion && <CompanionCard companion={companion} />}
      {quickLinks.length > 0 && (
        <>
          <SectionHeader title={copyText('لینک خرید سریع')} icon={BoltIcon} />
          <QuickBuyLinksCard links={quickLinks} />
        </>
      )}
      <SectionHeader title={copyText('دربارهٔ این محصول')} icon={InfoIcon} />
      <ProductAboutTabs product={product} deliveryEta={variant?.deliveryEta} />
    </InSteps>
  )
}
