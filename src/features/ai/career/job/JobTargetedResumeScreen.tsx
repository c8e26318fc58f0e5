/*
 * Puts the targeting page together: progress, the form or the reason why there is none, and below
 * them the result of the last run. The form and the result share one JobTargetedResumeState: the
 * form starts a run through it, and when the run ends the state stores `run`, `skillGap` and
 * `targeted`, which makes the result appear here. Whichever of the two main buttons is the next
 * sensible step is the primary one, and `isFitted` decides that: editing the form after a result
 * hands the emphasis back to the submit button.
 */
import { useEffect, useRef } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { DocumentIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { GuestLimitCard } from '../GuestLimitCard.tsx'
import { resumeLocation } from '../locations.ts'
import { JobForm } from './JobForm.tsx'
import { isTargetingAvailable, type JobStart, JobTargetedResumeState } from './job-targeted-resume-state.ts'
import { SkillGapView } from './SkillGapView.tsx'

/** Fits a resume to a job posting, and tells what the posting asks for beyond it. */
export function JobTargetedResumeScreen({ tool, ...start }: JobStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  // `start` only seeds the form: the constructor copies its text and resume id into the state, and
  // later edits live there. `isShared` is still read from it at each upload, to pick the posting's
  // request.
  const [{ config, run, skillGap, targeted, isFitted }, state] = useToolState(
    tool,
    (tool) => new JobTargetedResumeState(container, tool, start),
  )
  // The actions are a notifier of their own, so they are watched separately. An earlier result
  // stays visible during a new run, but its footer is held back until no action is left.
  const { action } = useNotifierState(state.actions)
  // Access matters only when targeting is unavailable: guests see their limit and customers a
  // notice. For any other value neither card is shown.
  const access = useToolAccess(tool)
  // Both the `job_targeting` feature and a `target` action must be in the config; one without the
  // other hides the form.
  const isAvailable = isTargetingAvailable(config)

  const result = useRef<HTMLDivElement>(null)
  // The result column exists only once `run` is set, and effects run after the commit, so the ref
  // is filled by the time it is revealed. Depending on `run` alone keeps typing in the form from
  // scrolling the page.
  useEffect(() => {
    if (run) reveal(result.current, 'start')
  }, [run])
  return (
    <PageFrame title={copyText('رزومه برای فرصت شغلی')} dragHidesKeyboard>
      <ActionProgress slug={tool.slug} actions={state.actions} />
      <Column gap={16}>
        <Text color="text-secondary" lineHeight={1.8} onPage>
          {copyText(
            'متن آگهی یا لینک آن را بدهید. رزومهٔ شما برای این آگهی مرتب و نوشته می‌شود؛ مهارتی که در اطلاعات شما نیست اضافه نمی‌شود و فقط گفته می‌شود.',
          )}
        </Text>
        {isAvailable && <JobForm state={state} />}
        {!isAvailable && access === 'guest' && <GuestLimitCard config={config} />}
        {!isAvailable && access === 'customer' && (
          <CalloutCard
            tone="info"
            message={copyText('ساخت رزومهٔ هدفمند فعلاً در دسترس نیست؛ کمی بعد دوباره سر بزنید.')}
          />
        )}
        {run && (
          <Column ref={result} gap={16} style={{ scrollMarginBlock: 16 }}>
            {skillGap && <SkillGapView skillGap={skillGap} />}
            {targeted && (
              <AppButton
                variant={isFitted ? 'primary' : 'secondary'}
                icon={DocumentIcon}
                label={copyText('باز کردن رزومهٔ هدفمند')}
                onPress={() => navigator.replaceTop(resumeLocation(targeted.id))}
                data-testid="job-open"
              />
            )}
            {action === undefined && <RunFooter tool={tool} run={run} />}
          </Column>
        )}
      </Column>
    </PageFrame>
  )
}
