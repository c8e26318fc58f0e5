/*
 * Puts the product description tool on one page, with the form for a product and the result that
 * comes of it. The state is created once the tool is at hand and holds the configuration, the form
 * and the open document. The page watches the state and its document separately, and from both
 * decides whether the form, the result or both are shown. Submitting, starting over and opening
 * the history all go through that same state.
 */
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useGuestRuns } from '#features/ai/hub/access/use-guest-runs.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ComposePage } from '#features/ai/hub/texts/ComposePage.tsx'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { ProductComposeForm } from './compose/ProductComposeForm.tsx'
import { openProductHistory } from './ProductHistorySheet.tsx'
import { ProductDescriptionScreenState, type ProductStart } from './product-description-screen-state.ts'
import { ProductResult } from './result/ProductResult.tsx'

/** What a shop says about a product, from its properties to the text that is ready to copy. */
export function ProductDescriptionScreen({ tool, ...start }: ProductStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ config, isComposing }, state] = useToolState(
    tool,
    (known) => new ProductDescriptionScreenState(container, known, start),
  )
  // The document notifies on its own, so watching the screen's state alone would miss its changes.
  // Empty until there is a description to show.
  const open = useNotifierState(state.document)
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  // Without a document there is nothing else to show, so the form appears even when nobody asked
  // to compose.
  const isFormShown = !open || isComposing

  // Made once and placed in one of two spots: under the form while that is shown, otherwise in the
  // result. With a document open and composing, both parts are visible, but the card goes with the
  // form alone.
  const signInCard = (config.signInForMore || isUsedUp) && (
    <ToolSignInCard
      slug={tool.slug}
      message={copyText(
        config.features.has('product_core')
          ? 'با ورود به حساب، توضیحات محصولات وارنلو، نسخهٔ زبان دیگر و نگه‌داشتن توضیحاتتان در دسترس است.'
          : 'با ورود به حساب، نسخهٔ زبان دیگر و نگه‌داشتن توضیحاتتان در دسترس است.',
      )}
      data-testid="product-sign-in"
    />
  )

  return (
    <ComposePage
      tool={tool}
      actions={state.actions}
      name="product"
      title={tool.name || copyText('توضیحات محصول')}
      menu={
        <HistoryButton
          actions={state.actions}
          label={copyText('توضیحات من')}
          onPress={() => void openProductHistory(state)}
          data-testid="product-history"
        />
      }
      form={isFormShown && <ProductComposeForm tool={tool} state={state} />}
      composeLabel={copyText('توضیحات تازه برای محصول دیگر')}
      onCompose={() => state.describeAnother()}
      submitLabel={tool.submitLabel || copyText('ساخت توضیحات')}
      onSubmit={() => state.submit()}
      submitNote={<GuestRuns tool={tool} actions={state.actions} />}
      signInCard={isFormShown && signInCard}
    >
      {open && <ProductResult tool={tool} state={state} open={open} signInCard={!isComposing && signInCard} />}
    </ComposePage>
  )
}
