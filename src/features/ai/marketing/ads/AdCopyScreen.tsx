/*
 * Puts the ad writer's page together from the screen state, the open ad and the user's access.
 * Three facts decide what shows: whether the user is composing, whether the open ad has any
 * wording, and whether it is still being written. The form and the result are slots of one
 * `ComposePage`, and submitting or reopening the form goes through the shared `AdCopyScreenState`.
 */
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useGuestRuns } from '#features/ai/hub/access/use-guest-runs.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ComposePage } from '#features/ai/hub/texts/ComposePage.tsx'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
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
  // The open ad is a notifier of its own, so it is subscribed to separately from the form's state.
  const open = useNotifierState(state.document)
  const isCustomer = useToolAccess(tool) === 'customer'
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  // An ad can be open without any wording, for example while it is generated or after it failed,
  // so being open is not enough.
  const hasResult = open !== undefined && isWritten(open)
  // With no ad open, the form shows. While an ad is being generated it is hidden, and after a
  // failure without any wording it comes back. `isComposing` brings it up in every case, even
  // beside a finished ad.
  const isFormShown = isComposing || !(hasResult || open?.isGenerating)

  // Built once and placed once: the page gets it while composing or without a result, and
  // `AdResult` gets it otherwise. The two conditions are opposites, so the card can't appear
  // twice.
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
    <ComposePage
      tool={tool}
      actions={state.actions}
      name="ad"
      title={tool.name || copyText('متن تبلیغاتی')}
      menu={
        isCustomer && (
          <HistoryButton
            actions={state.actions}
            label={copyText('تبلیغ‌های من')}
            onPress={() => void openAdHistory(state)}
            data-testid="ad-history"
          />
        )
      }
      form={isFormShown && <AdComposeForm tool={tool} state={state} />}
      composeLabel={copyText('تبلیغ تازه یا تغییر درخواست')}
      onCompose={() => state.fill({ isComposing: true })}
      submitLabel={tool.submitLabel || copyText('ساخت متن تبلیغاتی')}
      onSubmit={() => state.submit()}
      waitingLabel={open?.isGenerating && copyText('در حال ساخت متن تبلیغاتی…')}
      signInCard={(isComposing || !hasResult) && signInCard}
    >
      {hasResult && <AdResult tool={tool} state={state} open={open} signInCard={!isComposing && signInCard} />}
    </ComposePage>
  )
}
