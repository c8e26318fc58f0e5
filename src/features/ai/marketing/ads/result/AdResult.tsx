/*
 * Lays out an ad with its chosen variant in the result sheet and the claims, caption handoff,
 * other variants, hooks and footer below. It subscribes to two notifiers, the screen state and its
 * actions, while the open ad comes in as a prop. A running action or an unfinished generation
 * locks what would change the ad, but copying stays possible. Presses go to methods of the state
 * or open the part editor.
 */
import type { ReactNode } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ResultSheet } from '#features/ai/hub/result/ResultSheet.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import { openHandoff } from '#features/ai/hub/result/result-actions.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CameraIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type AdContent, adLanguage, firstLineOf, selectedVariant } from '../ad-content.ts'
import { channelLabel } from '../ad-copy-config.ts'
import type { AdCopyScreenState } from '../ad-copy-screen-state.ts'
import { AdClaimsPanel } from './AdClaimsPanel.tsx'
import { AdHooks } from './AdHooks.tsx'
import { openAdPartEditor } from './AdPartEditor.tsx'
import { AdVariantCard } from './AdVariantCard.tsx'
import { AdVariantText } from './AdVariantText.tsx'
import { adSteps } from './ad-steps.ts'

interface AdResultProps {
  tool: AiToolDefinition
  state: AdCopyScreenState
  open: AdContent
  /** For guests. */
  signInCard: ReactNode
}

/** An ad: its chosen wording, ready to take along, and below it the others with what else was found. */
export function AdResult({ tool, state, open, signInCard }: AdResultProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // These hooks belong to the screen state and are a fallback: they are shown only while the open
  // ad has none of its own.
  const { config, run, claimCheck, hooks = [] } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const isLocked = action !== undefined || open.isGenerating
  const { variants, channel } = open
  // May be undefined. The sheet then has no text and no copy handler, and every variant is listed
  // below.
  const chosen = selectedVariant(open)
  const language = adLanguage(open)
  const fullText = chosen?.fullText ?? ''

  // Passes on no ad text, only the id of this run as sourceRun, which is why the button needs a
  // run to exist.
  const makeCaption = ({ runId }: AiToolRun) => {
    const place = { container: state.container, navigator, slug: tool.slug }
    const caption = {
      tool: 'instagram_caption_generator',
      label: '',
      path: '/ai/tools/instagram-caption',
      sourceRun: runId,
    }
    openHandoff(place, caption)
  }

  // The key remounts the sheet when another ad is opened, so no local state carries over from the
  // last one. In the about line, filter(Boolean) drops an empty channel label, which leaves the
  // count without a stray separator. The other variants are told from the chosen one by identity,
  // so selectedVariant has to return an element of variants, or the chosen wording would show
  // twice. The chosen label appears only with two or more variants, and the footer waits until no
  // action is running.
  return (
    <ResultSheet
      key={open.id}
      about={[channelLabel(config, channel), copyText('{n} نسخه', { n: variants.length })].filter(Boolean).join('، ')}
      onCopy={fullText.trim() ? () => void ClipboardCopier.copy(fullText) : undefined}
      edit="parts"
      steps={adSteps(state, config, open, isLocked)}
      data-testid="ad-text-sheet"
      below={
        <>
          {claimCheck && <AdClaimsPanel check={claimCheck} config={config} variants={variants} />}
          {run && config.features.has('instagram_handoff') && (
            <AppButton
              variant="secondary"
              icon={CameraIcon}
              label={copyText('کپشن اینستاگرام از همین تبلیغ')}
              onPress={isLocked ? undefined : () => makeCaption(run)}
              data-testid="ad-caption"
            />
          )}
          {variants
            .filter((variant) => variant !== chosen)
            .map((variant) => (
              <AdVariantCard
                key={variant.key}
                variant={variant}
                open={open}
                language={language}
                config={config}
                onSelect={isLocked ? undefined : () => void state.selectVariant(variant.key)}
              />
            ))}
          <AdHooks
            hooks={open.hooks.length > 0 ? open.hooks : hooks}
            current={chosen ? firstLineOf(chosen) : ''}
            isLocked={isLocked}
            onUse={(index, hook) => void state.takeHook(index, hook)}
          />
          {signInCard}
          {run && action === undefined && <RunFooter tool={tool} run={run} question={copyText('این متن مفید بود؟')} />}
        </>
      }
    >
      {chosen && variants.length > 1 && (
        <Row gap={8}>
          <Text as="h3" type="label-2" color="readable-accent">
            {chosen.label}
          </Text>
          <TonePill tone="accent" label={copyText('انتخاب‌شده')} />
        </Row>
      )}
      {chosen && (
        <AdVariantText
          variant={chosen}
          channel={channel}
          language={language}
          config={config}
          isLocked={isLocked}
          onEditPart={(part) => void openAdPartEditor(state, open, part)}
        />
      )}
    </ResultSheet>
  )
}
