/*
 * Shows the career profile as a wizard with one step at a time, between a row of steps on top and
 * a footer for going back and forth. Two notifiers feed it: the state's own values hold the
 * config, the current step and the load error, while `state.document` holds the profile itself.
 * Until the profile is there, a skeleton or an error takes the place of the wizard. Edits go
 * through the state, which is handed down to the current step, and creating a resume leads on to
 * that resume's page.
 */
import { useRef } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { SkeletonList } from '#ui/status/SkeletonList.tsx'
import { resumeLocation } from '../locations.ts'
import { CareerProfileState } from './career-profile-state.ts'
import { SavedStatus } from './SavedStatus.tsx'
import { WizardStep } from './WizardStep.tsx'
import { WizardSteps } from './WizardSteps.tsx'
import { wizardSteps } from './wizard.ts'

/** The career profile, which users fill in step by step. */
export function CareerProfileScreen({ tool }: { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const [values, state] = useToolState(tool, (tool) => new CareerProfileState(container, tool))
  // Watched on its own because the profile lives in a separate notifier; a change to it would not
  // show through `values`.
  const profile = useNotifierState(state.document)
  const { config, step, loadError } = values
  // The steps follow from the config and are worked out on each render. `step` is an index into
  // them and has to stay within range, because the lookup of the step's key has no fallback. With
  // five steps the last index is 4, and with a single one the footer is left out.
  const steps = wizardSteps(config)
  const isLast = step === steps.length - 1

  const top = useRef<HTMLDivElement>(null)
  // Both footer buttons and the row of steps go through here. Without the reveal, someone who
  // pressed the button at the end of a long step would land somewhere in the middle of the next
  // one.
  const goTo = (next: number) => {
    state.goToStep(next)
    reveal(top.current, 'start')
  }
  // Navigation waits for the resume, since its id is part of the location. When none comes back,
  // the user stays on the wizard with everything as it was.
  const createResume = async () => {
    const resume = await state.createResume()
    if (resume) navigator.replaceTop(resumeLocation(resume.id))
  }

  // The load error counts only while there is no profile. Once one is present, the wizard stays on
  // screen even if `loadError` is set, so nobody loses sight of what they are editing.
  if (!profile) {
    return (
      <PageFrame title={copyText('پروفایل شغلی')} scrolls={!loadError}>
        {loadError ? (
          <ErrorStateView error={loadError} onRetry={() => void state.load({ isRetry: true })} alwaysRetry />
        ) : (
          <SkeletonList />
        )}
      </PageFrame>
    )
  }
  return (
    <PageFrame
      title={copyText('پروفایل شغلی')}
      actions={<SavedStatus state={state} isSaved={values.isSaved} />}
      dragHidesKeyboard
      footer={
        steps.length > 1 && (
          <Row gap={8}>
            {step > 0 && (
              <Column grow>
                <AppButton
                  variant="secondary"
                  label={copyText('قبلی')}
                  onPress={() => goTo(step - 1)}
                  data-testid="wizard-prev"
                />
              </Column>
            )}
            {/* On the last step its place stays empty: whoever presses once more would go back. */}
            <Column grow>
              {!isLast && (
                <AppButton label={copyText('بعدی')} onPress={() => goTo(step + 1)} data-testid="wizard-next" />
              )}
            </Column>
          </Row>
        )
      }
    >
      <ActionProgress slug={tool.slug} actions={state.actions} />
      <div ref={top} style={{ scrollMarginBlock: 16 }}>
        <Column gap={16}>
          <WizardSteps steps={steps} current={step} done={profile.doneSteps} onSelect={goTo} />
          {profile.needsReview > 0 && (
            <CalloutCard
              tone="warning"
              icon={WarningIcon}
              message={copyText('{n} مورد هنوز تأیید نشده و در رزومه نمی‌آید.', { n: profile.needsReview })}
            />
          )}
          <WizardStep
            step={steps[step]!.key}
            profile={profile}
            values={values}
            state={state}
            onCreate={() => void createResume()}
          />
        </Column>
      </div>
    </PageFrame>
  )
}
