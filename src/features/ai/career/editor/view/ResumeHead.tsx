/*
 * Heads the editor with pills that describe the resume, followed by the notices that apply to it.
 * A failed resume can be made again, one whose career profile has since changed can be synced, and
 * claims the AI left out are listed until dismissed. The resume supplies the pills and the first
 * two notices, while the claims live in the editor state.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { aiRunFailureText } from '#features/ai/hub/runs/ai-tool-run.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DangerIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { inOwnDirection } from '#ui/text/in-own-direction.ts'
import { jobTargetingLocation, resumeLocation } from '../../locations.ts'
import { startNewResume } from '../../start-new-resume.tsx'
import { type EditorViewProps, useIsBusy } from './editor-view.ts'
import { RemovedClaims } from './RemovedClaims.tsx'
import { syncWithProfile } from './resume-edits.tsx'

/** What kind of resume it is, and what its user should know of it. */
export function ResumeHead({ state, resume }: EditorViewProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { config, removedClaims } = useNotifierState(state)
  // Takes the press away from making again and syncing, which both change things. Dismissing the
  // claims stays possible.
  const isBusy = useIsBusy(state)
  const { language, modeLabel, templateName, isTemplateAtsFriendly, isTargeted, jobTitle, jobCompany } = resume
  // Replaces the failed resume's page with whatever comes next. A targeted one goes back to the
  // job form, opened without a resume id; any other is started afresh with the settings it had.
  const makeAgain = async () => {
    // Only the posting tells what that one is to be like.
    if (isTargeted) return navigator.replaceTop(jobTargetingLocation())
    // Mode and template are spread in only when set, so the keys are absent, not undefined, for a
    // resume that has none. The language is passed each time.
    const made = await startNewResume(state, config, {
      language,
      ...(resume.mode && { mode: resume.mode }),
      ...(resume.templateKey && { templateKey: resume.templateKey }),
    })
    // Nothing made means staying here, with the failure notice and its button still in place.
    if (made) navigator.replaceTop(resumeLocation(made.id))
  }
  // Joins what is known: a title and a company give "title · company", and a title alone gives no
  // stray dot. It is false for an untargeted resume and empty when both are missing, and either
  // way the pill is left out.
  const job = isTargeted && [jobTitle, jobCompany].filter(Boolean).join(' · ')
  return (
    <Column gap={12}>
      <Row wrap gap={6}>
        <TonePill tone="neutral" label={language === 'en' ? 'English' : copyText('فارسی')} />
        {modeLabel && <TonePill tone="neutral" label={modeLabel} />}
        {templateName && <TonePill tone="neutral" label={templateName} />}
        {isTemplateAtsFriendly && <TonePill tone="success" label={copyText('مناسب ATS')} />}
        {job && <TonePill tone="info" label={inOwnDirection(job)} />}
      </Row>
      {resume.status === 'failed' && (
        <CalloutCard
          tone="danger"
          icon={DangerIcon}
          message={copyText(aiRunFailureText(resume.failureCode))}
          data-testid="resume-failed"
        >
          <AppButton
            variant="secondary"
            fullWidth={false}
            icon={RetryIcon}
            label={copyText('تلاش دوباره')}
            onPress={isBusy ? undefined : () => void makeAgain()}
            data-testid="resume-again"
          />
        </CalloutCard>
      )}
      {resume.isProfileChanged && (
        <CalloutCard
          tone="info"
          icon={RetryIcon}
          message={copyText('پروفایل شغلی شما بعد از ساخت این رزومه تغییر کرده است.')}
          data-testid="resume-profile-changed"
        >
          <AppButton
            variant="secondary"
            fullWidth={false}
            label={copyText('به‌روزرسانی')}
            onPress={isBusy ? undefined : () => void syncWithProfile(state)}
            data-testid="resume-sync"
          />
        </CalloutCard>
      )}
      {removedClaims.length > 0 && <RemovedClaims claims={removedClaims} onClose={() => state.dismissClaims()} />}
    </Column>
  )
}
