/*
 * Puts a product's form in a page body with the button for the final price as its footer. The
 * button asks the form for a quote and shows the form's busy state; refusals counted in the state
 * drive the reveal of the details.
 */
import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PrimaryButton } from '#ui/buttons/PrimaryButton.tsx'
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { MaxWidthBox } from '#ui/layout/MaxWidthBox.tsx'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { ProductDetails, type ProductFormProps } from './ProductDetails.tsx'
import { chosenVariant } from './variant-choice.ts'

/** The buy side of a product: everything to choose from over the way to its price. */
export function BuyPane({ header, ...props }: ProductFormProps & { header: ReactNode }) {
  const copyText = useCopyText()
  const { product, state, form } = props
  // Worked out from the same product and state as in ProductDetails, so the button acts on the
  // variant that is shown as selected. No variant, or one out of stock, leaves it without an
  // action.
  const { variant } = chosenVariant(product, state)
  const details = useRefusalReveal(state.refusals)
  const button = (
    <MaxWidthBox>
      <PrimaryButton
        data-testid="product-quote"
        label={copyText('مشاهده قیمت نهایی و خرید')}
        onPress={variant?.inStock ? () => void form.requestQuote() : undefined}
        loading={state.busy}
      />
    </MaxWidthBox>
  )
  return (
    <PageBody maxWidth={900} footer={button}>
      {header}
      <div ref={details}>
        <ProductDetails {...props} />
      </div>
    </PageBody>
  )
}
