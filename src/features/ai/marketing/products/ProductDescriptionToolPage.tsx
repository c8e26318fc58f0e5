/*
 * Loads the tool's definition by its slug and shows the product description screen once it is
 * there, passing on the start values it was opened with.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiToolLoader } from '#features/ai/hub/tool-page/AiToolLoader.tsx'
import { ProductDescriptionScreen } from './ProductDescriptionScreen.tsx'
import type { ProductStart } from './product-description-screen-state.ts'

/** Describes products, at the address of the tool's own. */
export function ProductDescriptionToolPage(start: ProductStart) {
  const copyText = useCopyText()
  return (
    <AiToolLoader slug="product_description_generator" title={copyText('توضیحات محصول')}>
      {(tool) => <ProductDescriptionScreen tool={tool} {...start} />}
    </AiToolLoader>
  )
}
