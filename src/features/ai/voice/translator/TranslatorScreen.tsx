/*
 * Lays out the translator: the menu on top, then the form, and below it the result once there is
 * one. A single `TranslatorState` is made here and handed to all three, so an action started in
 * the form shows up in the progress, the menu and the result. The sign-in card moves between two
 * places, depending on whether there is a result and whether the guest's runs are used up.
 */
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useGuestRuns } from '#features/ai/hub/access/use-guest-runs.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { brandProfilesProvider } from '#features/ai/marketing/brand-profiles.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { TranslatorForm } from './input/TranslatorForm.tsx'
import { TranslationResultView } from './result/TranslationResultView.tsx'
import { TranslatorMenu } from './TranslatorMenu.tsx'
import { translatorTitle } from './translator-config.ts'
import { type TranslatorStart, TranslatorState } from './translator-state.ts'

/** Translates between Persian and English. */
export function TranslatorScreen({ tool, ...start }: TranslatorStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  // `start` is read only where a state is built.
  const [{ shown, offersBrands }, state] = useToolState(tool, (known) => new TranslatorState(container, known, start))
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  // Whoever may translate no more today looks for a way out at the button.
  const isCardAhead = !shown || isUsedUp
  // Made once and placed once: either right under the form or inside the result view, which
  // receives `false` when the card already stands ahead.
  const signInCard = (
    <ToolSignInCard
      slug={tool.slug}
      message={copyText('ترجمهٔ فایل، واژه‌نامه، تاریخچهٔ ترجمه‌ها و فایل Word برای کاربران واردشده است.')}
      data-testid="translator-sign-in"
    />
  )
  // The result view is keyed by its run id, so another run mounts it anew and nothing it held for
  // the previous one carries over.
  return (
    <PageFrame
      title={tool.name || copyText(translatorTitle)}
      actions={<TranslatorMenu tool={tool} state={state} />}
      dragHidesKeyboard
    >
      <ActionProgress slug={tool.slug} actions={state.actions} />
      {offersBrands && <BrandProfilesAhead />}
      <Column gap={16}>
        <TranslatorForm tool={tool} state={state} />
        {isCardAhead && signInCard}
        {shown && (
          <TranslationResultView
            key={shown.run.runId}
            tool={tool}
            state={state}
            shown={shown}
            signInCard={!isCardAhead && signInCard}
          />
        )}
      </Column>
    </PageFrame>
  )
}

/** They load beside the screen, so that the settings open with them. */
function BrandProfilesAhead() {
  // The value is not used; watching the provider is what gets the profiles loaded, and the
  // component draws nothing.
  useWatch(brandProfilesProvider)
  return null
}
