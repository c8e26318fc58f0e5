/*
 * Brings together the profile, the ways to import earlier experience, and the list of resumes.
 * `ResumeBuilderState` runs the actions and holds the config, the pending import and the last run,
 * while the overview with profile and resumes is loaded apart from it and can be reloaded on its
 * own. The config's features decide which entries are offered. An import leads to a review, which
 * opens by itself when the page is free and can be reopened from a callout afterwards.
 */
import { FileUp, PenLine, Target } from 'lucide-react'
import { useEffect } from 'react'
import { opening } from '#core/navigation/opening.ts'
import { useIsOnTop, useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AiErrorCard } from '#features/ai/hub/access/AiErrorCard.tsx'
import { useToolGates } from '#features/ai/hub/access/use-tool-gates.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon, UserIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { GuestLimitCard } from '../GuestLimitCard.tsx'
import { careerProfileLocation, jobTargetingLocation, resumeLocation } from '../locations.ts'
import { CareerProfileCard } from './CareerProfileCard.tsx'
import { ResumeCard } from './ResumeCard.tsx'
import { ResumeBuilderState } from './resume-builder-state.tsx'
import { sampleOverview } from './sample-overview.ts'
import { reloadOverview, useOverview } from './use-overview.ts'

/** The career studio's first page: the profile, ways to fill it, and the resumes made of it. */
export function ResumeBuilderScreen({ tool }: { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isOnTop = useIsOnTop()
  // The first item is the current snapshot, read for rendering; the second is the state object,
  // whose methods start the actions.
  const [{ config, importId, isReviewShown, run }, state] = useToolState(
    tool,
    (tool) => new ResumeBuilderState(container, tool),
  )
  const { action } = useNotifierState(state.actions)
  const overview = useOverview(config, isOnTop)
  const { onSignIn } = useToolGates(tool.slug, 'sign_in')
  const { features } = config
  // One running action holds back the others: the import buttons lose their handler, the profile
  // card and the section header are disabled, and the import callout and run footer are hidden.
  // The resume cards can still be opened.
  const isBusy = action !== undefined

  // True when an import waits, its review hasn't been shown, this page is on top and no action
  // runs. If an import arrives while an action is still running, this stays false and turns true
  // as the action ends. Once the review was shown, the callout further down takes over, so the two
  // don't compete for the same import.
  const isReviewDue = importId !== '' && !isReviewShown && isOnTop && !isBusy
  // Depends on the combined flag rather than its parts, so the review is started when the flag
  // turns true and not again on each render while it stays so.
  useEffect(() => {
    if (isReviewDue) void state.reviewImport()
  }, [isReviewDue, state])

  // Moves on to the new resume's page only if one was made; with no resume returned, the user
  // stays here.
  const startNew = async () => {
    const resume = await state.startNewResume()
    if (resume) void navigator.push(resumeLocation(resume.id))
  }

  // Pulling to refresh and the retry button below both call `reloadOverview` with the same
  // container and config, so they renew the same data. A tool without a name falls back to the
  // general title.
  return (
    <PageFrame title={tool.name || copyText('رزومه‌ساز')} onRefresh={() => reloadOverview(container, config)}>
      <ActionProgress
        slug={tool.slug}
        actions={state.actions}
        steps={{
          open_profile: {
            label: copyText('پروفایل شغلی'),
            icon: UserIcon,
            // Clears the error before leaving, so that it no longer stands on this page when the
            // user comes back from the profile.
            onPress: () => {
              state.actions.clearError()
              void navigator.push(careerProfileLocation)
            },
          },
        }}
      />
      <Column gap={16} data-testid="resume-builder">
        <AboutTool tool={tool} />
        <AsyncValueView
          value={overview}
          sample={sampleOverview}
          onRetry={() => void reloadOverview(container, config)}
          alwaysRetry
        >
          {({ profile, resumes, signInMessage }) => (
            <Column gap={12}>
              {signInMessage && <AiErrorCard message={signInMessage} onSignIn={onSignIn} />}
              {features.has('career_profile') && (
                <CareerProfileCard profile={profile} config={config} disabled={isBusy} />
              )}
              {features.has('resume_import') && (
                <AppButton
                  variant="secondary"
                  icon={FileUp}
                  label={copyText('واردکردن رزومهٔ قبلی (PDF یا Word)')}
                  onPress={isBusy ? undefined : () => void state.importResumeDocument()}
                  data-testid="career-import-file"
                />
              )}
              {features.has('free_text') && (
                <AppButton
                  variant="secondary"
                  icon={PenLine}
                  label={copyText('نوشتن آزاد دربارهٔ سوابقم')}
                  onPress={isBusy ? undefined : () => void state.writeFreeText()}
                  data-testid="career-import-text"
                />
              )}
              {importId && isReviewShown && !isBusy && (
                <CalloutCard
                  tone="info"
                  message={copyText('آنچه از متن یا فایل شما خوانده شد، هنوز به پروفایل اضافه نشده است.')}
                  actionLabel={copyText('بررسی اطلاعات')}
                  onAction={() => void state.reviewImport()}
                  data-testid="career-import-waiting"
                />
              )}
              {run && !isBusy && <RunFooter tool={tool} run={run} />}
              <SectionHeader
                title={copyText('رزومه‌های من')}
                actionLabel={copyText('رزومهٔ تازه')}
                actionIcon={AddIcon}
                onAction={features.has('resume_create') ? () => void startNew() : undefined}
                disabled={isBusy}
              />
              {resumes.length === 0 && (
                <Text color="text-muted" align="center">
                  {copyText('هنوز رزومه‌ای نساخته‌اید.')}
                </Text>
              )}
              {resumes.map((resume) => (
                <ResumeCard
                  key={resume.id}
                  resume={resume}
                  template={config.templates.find(({ key }) => key === resume.templateKey)}
                  onPress={opening(navigator, resumeLocation(resume.id))}
                />
              ))}
              <Column gap={12} padding={{ top: 12 }}>
                {features.has('job_targeting') && (
                  <AppCard padding={0}>
                    <ActionRow
                      icon={Target}
                      title={copyText('رزومه برای فرصت شغلی')}
                      subtitle={copyText(
                        'متن یا لینک آگهی را بدهید؛ رزومهٔ هدفمند ساخته می‌شود و مهارت‌هایی که در اطلاعات شما نیست گفته می‌شود.',
                      )}
                      onPress={opening(navigator, jobTargetingLocation())}
                      data-testid="career-job"
                    />
                  </AppCard>
                )}
                {(tool.guestDailyLimit !== null || config.signInForMore) && <GuestLimitCard config={config} />}
              </Column>
            </Column>
          )}
        </AsyncValueView>
      </Column>
    </PageFrame>
  )
}
