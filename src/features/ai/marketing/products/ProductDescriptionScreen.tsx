import { SquarePen } from 'lucide-react'
import { useRef } from 'react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useGuestRuns } from '#features/ai/hub/access/use-guest-runs.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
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
  const open = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  const isFormShown = !open || isComposing

  const result = useRef<HTMLDivElement>(null)
  const submit = async () => {
    if (await state.submit()) requestAnimationFrame(() => reveal(result.current, 'start'))
  }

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
    <PageFrame
      title={tool.name || copyText('توضیحات محصول')}
      actions={
        <HistoryButton
          actions={state.actions}
          label={copyText('توضیحات من')}
          onPress={() => void openProductHistory(state)}
          data-testid="product-history"
        />
      }
      footer={
        isFormShown && (
          <Column gap={8}>
            <GuestRuns tool={tool} actions={state.actions} />
            <RunButton
              tool={tool}
              actions={state.actions}
              label={tool.submitLabel || copyText('ساخت توضیحات')}
              loading={action === 'generate'}
              onPress={() => void submit()}
              data-testid="product-submit"
            />
          </Column>
        )
      }
      dragHidesKeyboard
    >
      <ActionProgress slug={tool.slug} actions={state.actions} />
      <Column gap={16} style={{ flex: '1 0 auto' }}>
        {isFormShown ? (
          <ProductComposeForm tool={tool} state={state} />
        ) : (
          <AppCard padding={0}>
            <ActionRow
              icon={SquarePen}
              title={copyText('توضیحات تازه برای محصول دیگر')}
              onPress={action === undefined ? () => state.describeAnother() : undefined}
              data-testid="product-compose-row"
            />
          </AppCard>
        )}
        {isFormShown && signInCard}
        {open && (
          <Column ref={result} style={{ flex: '1 0 auto', scrollMarginBlock: 12 }}>
            <ProductResult tool={tool} state={state} open={open} signInCard={!isComposing && signInCard} />
          </Column>
        )}
      </Column>
    </PageFrame>
  )
}
