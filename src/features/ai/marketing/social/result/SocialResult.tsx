/*
 * Puts together the result screen of a post: a row to start anew, the wordings, the sheet with the
 * post and, below it, the follow-ups. One lock is worked out at the top and handed down, so that
 * starting anew, rewriting, checking and opening versions pause together. Whether caption or reel
 * views appear depends on which of `open.caption` and `open.reel` is set, while the title of the
 * top row goes by `config.isReel`. Handoffs, chat and footer need a `run` and no action under way.
 */
import { SquarePen } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ContinueInChatButton } from '#features/ai/hub/result/ContinueInChatButton.tsx'
import { HandoffChips } from '#features/ai/hub/result/HandoffChips.tsx'
import { ResultSheet } from '#features/ai/hub/result/ResultSheet.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import { showVersions } from '#features/ai/hub/texts/show-versions.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AiIcon, HistoryIcon, SecurityIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { openPrePublishCheck } from '../check/open-pre-publish-check.tsx'
import { SocialSignInCard } from '../SocialSignInCard.tsx'
import { openNoticeCount, type SocialContent } from '../social-content.ts'
import type { SocialContentConfig } from '../social-content-config.ts'
import type { SocialContentScreenState } from '../social-content-screen-state.ts'
import { CaptionResultView, VariantChips } from './CaptionResultView.tsx'
import { CtaAlternatives } from './CtaAlternatives.tsx'
import { AboutReel, ReelResultView } from './ReelResultView.tsx'
import { resultActions } from './result-actions.ts'

interface SocialResultProps {
  tool: AiToolDefinition
  state: SocialContentScreenState
  /**
   * Also passed on to the version list and the pre-publish check, so both start from the post as
   * it is rendered.
   */
  open: SocialContent
}

/** A post that is ready to publish, with all that can be done to it. */
export function SocialResult({ tool, state, open }: SocialResultProps) {
  const copyText = useCopyText()
  const { config, run } = useNotifierState(state)
  // `action` lives in a notifier of its own, so it needs a subscription next to the one on
  // `state`.
  const { action } = useNotifierState(state.actions)
  // Either reason is enough. While the hook is being rewritten, for example, `action` is 'hook':
  // the body and the CTA are locked too, though only the hook's chip shows as busy.
  const isLocked = action !== undefined || open.isGenerating
  // The same source in which `SocialPart` looks for its chip. Here the whole list becomes the
  // rewrite menu, and an empty one leaves that step out.
  const rewrites = resultActions(state, isLocked)
  // At 0 the check button has its plain label; at 3 the label includes the number.
  const noticeCount = openNoticeCount(open.guidance)
  // A text of spaces alone can't be copied: the sheet then gets no copy handler.
  const isCopyable = open.text.trim() !== ''
  // Spread into the caption and reel views, so they share one post and one lock.
  const view = { state, open, isLocked }

  // The sheet is keyed by `open.id`: another post mounts a new sheet and drops what the old one
  // held in local state, while a change to the same post keeps it.
  return (
    <Column gap={16} style={{ flex: '1 0 auto' }}>
      <AppCard padding={0}>
        <ActionRow
          icon={SquarePen}
          title={copyText(config.isReel ? 'سناریوی تازه یا تغییر درخواست' : 'کپشن تازه یا تغییر درخواست')}
          onPress={isLocked ? undefined : () => state.startNew()}
          data-testid="social-compose-row"
        />
      </AppCard>
      {open.caption && <VariantChips {...view} caption={open.caption} />}
      <ResultSheet
        key={open.id}
        about={aboutOf(open, config)}
        onCopy={isCopyable ? () => void state.copy() : undefined}
        onShare={() => void state.shareContent()}
        edit="parts"
        steps={[
          rewrites.length > 0 && {
            icon: AiIcon,
            label: copyText('بازنویسی'),
            menu: rewrites,
            'data-testid': 'social-rewrite',
          },
        ]}
        below={
          <>
            {open.reel && <AboutReel {...view} reel={open.reel} />}
            <CtaAlternatives state={state} isLocked={isLocked} />
            <Row gap={8} wrap>
              {config.features.prePublishCheck && (
                <Column grow="10rem">
                  <AppButton
                    variant="secondary"
                    icon={SecurityIcon}
                    label={
                      noticeCount > 0 ? copyText('بررسی انتشار ({n})', { n: noticeCount }) : copyText('بررسی انتشار')
                    }
                    onPress={isLocked ? undefined : () => void openPrePublishCheck(tool, state, open)}
                    data-testid="publish-check"
                  />
                </Column>
              )}
              {open.versions.length > 0 && (
                <Column grow="7rem">
                  <AppButton
                    variant="secondary"
                    icon={HistoryIcon}
                    label={copyText('نسخه‌ها')}
                    onPress={isLocked ? undefined : () => void showVersions(state, open)}
                    data-testid="social-versions"
                  />
                </Column>
              )}
            </Row>
            <SocialSignInCard tool={tool} config={config} />
            {run && action === undefined && (
              <>
                {run.handoffs.length > 0 && (
                  <Column gap={8}>
                    <Text as="h2" type="heading-6" onPage>
                      {copyText('ادامه با ابزار دیگر')}
                    </Text>
                    <Row gap={8} wrap>
                      <HandoffChips slug={tool.slug} run={run} text={open.text} />
                    </Row>
                  </Column>
                )}
                {(run.continueInChat || tool.guestDailyLimit !== null) && (
                  <ContinueInChatButton tool={tool} actions={state.actions} runId={run.runId} />
                )}
                <RunFooter tool={tool} run={run} />
              </>
            )}
          </>
        }
      >
        {open.caption && <CaptionResultView {...view} caption={open.caption} />}
        {open.reel && <ReelResultView {...view} reel={open.reel} />}
      </ResultSheet>
    </Column>
  )
}

/** What was asked for, in a few words. */
function aboutOf({ objective, settings, brandProfile }: SocialContent, config: SocialContentConfig): string {
  // Ends up as false or '' unless a tone was really chosen: a setting of another type, an empty
  // one and 'auto' are all left out of the line.
  const tone = typeof settings.tone === 'string' && settings.tone !== 'auto' && settings.tone
  // A brand "Cafe" with an objective labelled "Sales" and the tone 'auto' gives "Cafe · Sales".
  // Missing pieces are filtered out before joining, so no separator is left dangling, and with
  // none at all the result is ''.
  return [
    brandProfile?.name,
    objective && optionLabel(config.objectives, objective),
    tone && optionLabel(config.tones, tone),
  ]
    .filter(Boolean)
    .join(' · ')
}
