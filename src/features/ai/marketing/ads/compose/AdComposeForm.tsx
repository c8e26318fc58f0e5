/*
 * Renders the form for a new ad: the text, an optional product, the objective, channel, tone and
 * further settings. It keeps nothing itself; values come from `AdCopyScreenState`, and each change
 * goes back through `fill`. The open ad and the running action are separate notifiers, read to
 * decide what shows and what is locked. Submitting is not done here but by the page around the
 * form.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { MoreSettingsRow } from '#features/ai/hub/input/MoreSettingsRow.tsx'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AiIcon, CloseIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ProductPickerRow } from '../../ProductPickerRow.tsx'
import { chooseProduct } from '../../ProductSearchSheet.tsx'
import type { AdCopyScreenState } from '../ad-copy-screen-state.ts'
import { openAdSettings } from './AdCopySettingsPanel.tsx'
import { settingsCount } from './ad-copy-settings.ts'

interface AdComposeFormProps {
  tool: AiToolDefinition
  state: AdCopyScreenState
}

/** What to advertise, where and how. */
export function AdComposeForm({ tool, state }: AdComposeFormProps) {
  const copyText = useCopyText()
  const isCustomer = useToolAccess(tool) === 'customer'
  // `from` is set while the next ad builds on an earlier result. Clearing it removes the note
  // above the text, and the next request then names no source run.
  const { config, from, text, product, objective, channel, tone, settings } = useNotifierState(state)
  const open = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  // No action means idle. While one runs, the fields are disabled and the note and settings lose
  // their press handlers, so the form can't drift from the request under way.
  const isBusy = action !== undefined
  // Shown on the settings row, so that choices made in the closed panel are still noticed.
  const count = settingsCount(settings)

  // Offers catalogue products only, the same kind of ref that a start product gets. Closing the
  // sheet without a choice leaves the earlier product in place; removing it takes the row's clear
  // button.
  const pickProduct = async () => {
    const chosen = await chooseProduct(state.container, { catalogOnly: true })
    if (chosen) state.fill({ product: chosen })
  }

  // The introduction shows only while no ad is open. The product row needs both a customer and the
  // `product_integration` feature; `submit` checks that feature as well, so a product held in the
  // state without it is not sent.
  return (
    <Column gap={16}>
      {!open && <AboutTool tool={tool} />}
      {from && (
        <Row gap={8} data-testid="ad-from-run">
          <ToneLine icon={AiIcon} tone="accent">
            {copyText('بر پایهٔ نتیجهٔ قبلی شما')}
          </ToneLine>
          <IconButton
            icon={CloseIcon}
            size={20}
            color="text-secondary"
            label={copyText('برداشتن')}
            onPress={isBusy ? undefined : () => state.fill({ from: undefined })}
            data-testid="ad-from-run-clear"
          />
        </Row>
      )}
      <TextInputCard
        value={text}
        onChange={(typed) => state.fill({ text: typed })}
        hint={config.inputPlaceholder ?? copyText('چه چیزی را می‌خواهید تبلیغ کنید؟')}
        minLines={4}
        maxLines={12}
        maxChars={config.maxChars}
        disabled={isBusy}
        onPaste={() => state.actions.clearError()}
        data-testid="ad-text"
      />
      {isCustomer && config.features.has('product_integration') && (
        <ProductPickerRow
          label={copyText('محصول وارنلو (اختیاری)')}
          product={product}
          disabled={isBusy}
          onOpen={() => void pickProduct()}
          onClear={() => state.fill({ product: undefined })}
          data-testid="ad-product"
        />
      )}
      <TitledChoice
        name="objective"
        title={copyText('هدف')}
        options={config.objectives}
        selected={objective}
        onChange={(key) => state.fill({ objective: key })}
        disabled={isBusy}
      />
      <TitledChoice
        name="channel"
        title={copyText('کانال')}
        options={config.channels}
        selected={channel}
        onChange={(key) => state.fill({ channel: key })}
        disabled={isBusy}
      />
      <TitledChoice
        name="tone"
        title={copyText('لحن')}
        options={config.tones}
        selected={tone}
        onChange={(key) => state.fill({ tone: key })}
        disabled={isBusy}
      />
      <MoreSettingsRow
        tool={tool}
        actions={state.actions}
        word={copyText('تبلیغ')}
        count={count}
        onOpen={isBusy ? undefined : () => void openAdSettings(state)}
        data-testid="ad-advanced"
      />
    </Column>
  )
}
