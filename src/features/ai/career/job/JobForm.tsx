/*
 * Renders the form of the targeting page: the field for the posting and, under it, the choice of a
 * resume with the button that starts the run. Both components read one JobTargetedResumeState and
 * write back through `write`, `choose` and `fitResume`, so neither holds a copy of what was
 * entered. While an action runs, the field and the select are disabled and the button shows that
 * it is loading.
 */
import { Target } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { ErrorStateView } from '#ui/status/ErrorStateView.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { ActionEstimate } from '../ActionEstimate.tsx'
import { languageOfText } from '../career-profile.ts'
import { resumeBuilderLocation } from '../locations.ts'
import { resumeName } from '../resume-name.ts'
import { resumesProvider } from '../resumes-repository.ts'
import { isLink } from './job-postings.ts'
import { type JobTargetedResumeState, resumesToFit } from './job-targeted-resume-state.ts'

/** The posting, and the resume that is to fit it. */
export function JobForm({ state }: { state: JobTargetedResumeState }) {
  const copyText = useCopyText()
  const { text } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  return (
    <AppCard padding={16}>
      <Column gap={16}>
        <ProseField
          hint={copyText('متن آگهی شغلی یا لینک آن را اینجا بچسبانید…')}
          value={text}
          onChange={(text) => state.write(text)}
          minLines={10}
          maxLines={12}
          disabled={action !== undefined}
          data-testid="job-text"
        />
        <ResumeChoice state={state} />
      </Column>
    </AppCard>
  )
}

function ResumeChoice({ state }: { state: JobTargetedResumeState }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { config, text, resumeId, isFitted } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const list = resumesProvider(config.paths.resumes)
  const { value: all, error } = useWatch(list)
  // An error takes the place of the form only while there is no list at all; with a list at hand,
  // the form stays usable even if `error` is set.
  if (!all) {
    return error ? (
      <ErrorStateView error={error} onRetry={() => container.invalidate(list)} alwaysRetry />
    ) : (
      <Column align="center">
        <Spinner />
      </Column>
    )
  }
  // Failed resumes drop out here. One made for another posting stays only if the page was opened
  // from it or there is no other kind.
  const resumes = resumesToFit(all, state.start.resumeId)
  // The latest may still be written.
  const ready = resumes.filter(({ status }) => status === 'ready')
  // The characters of a link say nothing about the language of the posting behind it, so no
  // language is derived from them.
  const language = isLink(text.trim()) ? undefined : languageOfText(text)
  // The preselection goes from best to weakest: with a ready Persian resume before a ready English
  // one, an English posting picks the second, while a language that matches neither picks the
  // first. If none is ready, the first unfinished one is still offered rather than nothing.
  const first = ready.find((resume) => resume.language === language) ?? ready[0] ?? resumes[0]
  // An id that is no longer in the list falls back to the preselection, so `chosen` is undefined
  // only when `resumes` is empty.
  const chosen = resumes.find(({ id }) => id === resumeId) ?? first
  if (!chosen) {
    return (
      <CalloutCard
        tone="info"
        message={copyText('ابتدا یک رزومه بسازید؛ بعد برای آگهی هدفمندش کنید.')}
        actionLabel={copyText('رزومه‌ساز')}
        onAction={() => navigator.replaceTop(resumeBuilderLocation)}
      />
    )
  }
  // A text of blanks alone counts as empty, because `fitResume` trims it before sending. Without
  // readiness the button gets no handler, which also keeps a second press from starting another
  // run.
  const isReady = text.trim() !== '' && action === undefined
  return (
    <>
      <OptionSelect
        label={copyText('کدام رزومه؟')}
        options={resumes.map((resume) => ({ key: resume.id, label: resumeName(resume) }))}
        selected={chosen.id}
        onSelect={(id) => state.choose(id)}
        disabled={action !== undefined}
        data-testid="job-resume"
      />
      <ActionEstimate config={config} action="target" resumeId={chosen.id} />
      <AppButton
        variant={isFitted ? 'secondary' : 'primary'}
        label={copyText('ساخت رزومهٔ هدفمند')}
        icon={Target}
        loading={action !== undefined}
        onPress={isReady ? () => void state.fitResume(chosen.id) : undefined}
        data-testid="job-submit"
      />
    </>
  )
}
