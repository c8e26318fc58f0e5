import { SquarePen } from 'lucide-react'
import { useRef } from 'react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useGuestRuns } from '#features/ai/hub/access/use-guest-runs.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { openAdHistory } from './AdHistorySheet.tsx'
import { isWritten } from './ad-content.ts'
import { AdCopyScreenState, type AdStart } from './ad-copy-screen-state.ts'
import { AdComposeForm } from './compose/AdComposeForm.tsx'
import { AdResult } from './result/AdResult.tsx'

/** Ads, from what is to be advertised to the text that fits its channel. */
export function AdCopyScreen({ tool, ...start }: AdStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ config, isComposing }, state] = useToolState(tool, (known) => new AdCopyScreenState(container, known, start))
  const open = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  const isCustomer = useToolAccess(tool) === 'customer'
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  const hasResult = open !== undefined && isWritten(open)
  const isFormShown = isComposing || !(hasResult || open?.isGenerating)

  const result = useRef<HTMLDivElement>(null)
  const submit = async () => {
    if (await state.submit()) requestAnimationFrame(() => reveal(result.current, 'start'))
  }

  const signInCard = (config.signInForMore || isUsedUp) && (
    <ToolSignInCard
      slug={tool.slug}
      message={copyText(
        'با ورود به حساب، تبلیغ‌هایتان نگه داشته می‌شوند و تبلیغ برای محصولات وارنلو، هوک تازه و نسخهٔ کانال‌های دیگر در دسترس است.',
      )}
      data-testid="ad-sign-in"
    />
  )

  return (
    <PageFrame
      title={tool.name || copyText('متن تبلیغاتی')}
      actions={
        isCustomer && (
          <HistoryButton
            actions={state.actions}
            label={copyText('تبلیغ‌های من')}
            onPress={() => void openAdHistory(state)}
            data-testid="ad-history"
          />
        )
      }
      footer={
        isFormShown && (
          <RunButton
            tool={tool}
            actions={state.actions}
            label={tool.submitLabel || copyText('ساخت متن تبلیغاتی')}
            loading={action === 'generate'}
            onPress={() => void submit()}
            data-testid="ad-submit"
          />
        )
      }
      dragHidesKeyboard
    >
      <ActionProgress
        slug={tool.slug}
        actions={state.actions}
        waitingLabel={open?.isGenerating && copyText('در حال ساخت متن تبلیغاتی…')}
      />
      <Column gap={16} style={{ flex: '1 0 auto' }}>
        {isFormShown ? (
          <AdComposeForm tool={tool} state={state} />
        ) : (
          <AppCard padding={0}>
            <ActionRow
              icon={SquarePen}
              title={copyText('تبلیغ تازه یا تغییر درخواست')}
              onPress={action === undefined ? () => state.fill({ isComposing: true }) : undefined}
              data-testid="ad-compose-row"
            />
          </AppCard>
        )}
        {(isComposing || !hasResult) && signInCard}
        {hasResult && (
          <Column ref={result} style={{ flex: '1 0 auto', scrollMarginBlock: 12 }}>
            <AdResult tool={tool} state={state} open={open} signInCard={!isComposing && signInCard} />
          </Column>
        )}
      </Column>
    </PageFrame>
  )
}
