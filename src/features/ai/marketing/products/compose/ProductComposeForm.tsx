/*
 * Lays out the form that a product description is generated from. Values come from the screen
 * state and every change goes back through `state.fill`, so neither component here keeps a copy of
 * its own. The resolved source decides whether the shop's picker or the fields for a described
 * product appear, and what the config does not offer is left out. While an action runs, the inputs
 * are disabled.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { optionLabel, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ProductPickerRow } from '../../ProductPickerRow.tsx'
import { chooseProduct } from '../../ProductSearchSheet.tsx'
import { canUseCatalogProduct } from '../product-description-config.ts'
import type { ProductDescriptionScreenState } from '../product-description-screen-state.ts'
import { ManualProductFields } from './ManualProductFields.tsx'
import { sourceOf } from './product-form.ts'

interface ProductComposeFormProps {
  tool: AiToolDefinition
  state: ProductDescriptionScreenState
}

/** Which product to describe, and how. */
export function ProductComposeForm({ tool, state }: ProductComposeFormProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  const open = useNotifierState(state.document)
  // `action` is undefined while nothing runs, so its mere presence marks the form as busy.
  const { action } = useNotifierState(state.actions)
  const isBusy = action !== undefined
  // Resolved through `sourceOf`, not read from the form: a form that says "product" still shows
  // the manual fields when the config has no catalog source. `productProblem` and `productRequest`
  // resolve it the same way, so what is seen is what gets checked and sent.
  const source = sourceOf(config, form)

  // A plain function that returns elements, not a component. Used as a component it would be a new
  // type on every render, and its fields would be mounted anew. `member` is at once the field's
  // name and the key in the form.
  const choice = (member: 'mode' | 'tone' | 'language' | 'scope', title: string, options: readonly ToolOption[]) => (
    <TitledChoice
      name={member}
      title={title}
      options={options}
      selected={form[member]}
      onChange={(key) => state.fill({ [member]: key })}
      disabled={isBusy}
    />
  )
  // Yields false, which renders nothing, when the config lacks the feature; `productRequest`
  // leaves the same member out of the request.
  const feature = (member: 'seo' | 'faq', title: string) =>
    config.features.has(member) && (
      <SwitchLine
        title={title}
        checked={form[member]}
        disabled={isBusy}
        onChange={(checked) => state.fill({ [member]: checked })}
        data-testid={`product-${member}`}
      />
    )

  return (
    <Column gap={16}>
      {!open && <AboutTool tool={tool} />}
      {canUseCatalogProduct(config) && config.sources.length > 1 && (
        <OptionChipGroup
          name="source"
          label={copyText('محصول')}
          options={config.sources.toSorted((one, other) => Number(isManual(other)) - Number(isManual(one)))}
          selected={source}
          onChange={(key) => state.fill({ source: key })}
          disabled={isBusy}
        />
      )}
      {source === 'product' ? (
        <ShopProduct state={state} disabled={isBusy} />
      ) : (
        <ManualProductFields state={state} disabled={isBusy} />
      )}
      {choice('mode', copyText('نوع توضیحات'), config.modes)}
      {choice('tone', copyText('لحن'), config.tones)}
      {config.languages.length > 1 && choice('language', copyText('زبان'), config.languages)}
      <div>
        {feature('seo', copyText('عنوان و توضیح متای سئو'))}
        {feature('faq', copyText('پرسش‌های متداول'))}
      </div>
      {config.scopes.length > 1 && choice('scope', copyText('چه بخش‌هایی ساخته شود'), config.scopes)}
    </Column>
  )
}

/**
 * Puts the user's own description first among the sources. For product before manual the
 * comparison gives 1 - 0 = 1, which moves manual ahead; the others keep their order, and
 * `toSorted` leaves the config's array as it was.
 */
const isManual = ({ key }: ToolOption) => key === 'manual'

function ShopProduct({ state, disabled }: { state: ProductDescriptionScreenState; disabled: boolean }) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // The sheet may end without a choice, and then the product chosen before stays in the form.
  const pick = async () => {
    const product = await chooseProduct(state.container)
    if (product) state.fill({ product })
  }
  // Clearing writes an explicit undefined, which overrides the old product when `fill` merges the
  // change; `productProblem` then asks for a product again.
  return (
    <>
      <ProductPickerRow
        label={optionLabel(config.sources, 'product')}
        product={form.product}
        disabled={disabled}
        onOpen={() => void pick()}
        onClear={() => state.fill({ product: undefined })}
        data-testid="product-picker"
      />
      <SwitchLine
        title={copyText('بهبود توضیحات فعلی محصول')}
        subtitle={copyText('توضیحات فعلی همین محصول بهتر و کامل‌تر می‌شود.')}
        checked={form.improveExisting}
        disabled={disabled}
        onChange={(improveExisting) => state.fill({ improveExisting })}
        data-testid="product-improve-existing"
      />
    </>
  )
}
