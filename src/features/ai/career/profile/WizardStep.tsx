/*
 * Picks the content of a wizard step by its key: the basic fields, a list of profile sections, the
 * language or template choice, or the closing page. The user's input goes to the shared state, and
 * new values come back through props. The closing page starts the resume through onCreate, which
 * is withheld until a name is typed.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { DocumentIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CareerProfile } from '../career-profile.ts'
import { type CareerToolConfig, templatesFor } from '../career-tool-config.ts'
import { TemplatePicker } from '../TemplatePicker.tsx'
import { BasicsStep } from './BasicsStep.tsx'
import { type CareerProfileState, type CareerProfileValues, choiceOf } from './career-profile-state.ts'
import { ProfileSection } from './ProfileSection.tsx'
import { sectionsOfStep } from './wizard.ts'

interface WizardStepProps {
  /** Its key. */
  step: string
  profile: CareerProfile
  values: CareerProfileValues
  state: CareerProfileState
  onCreate: () => void
}

/** What one step of the wizard asks for. */
export function WizardStep({ step, profile, values, state, onCreate }: WizardStepProps) {
  const copyText = useCopyText()
  const { config, typed } = values
  // The choice falls back to the profile's own language, and the template key is worked out for
  // whichever language results. createResume calls the same function, so what is shown as selected
  // here is also what the new resume is made with.
  const { language, templateKey } = choiceOf(values, profile)
  const sections = sectionsOfStep(config, step, profile)

  if (step === 'basics') return <BasicsStep config={config} typed={typed} onType={(...typed) => state.type(...typed)} />
  // An array means that the step consists of sections. Even an empty one is truthy, so it would
  // render nothing rather than go on to the closing page.
  if (sections) {
    return sections.map((section) => (
      <ProfileSection key={section} section={section} profile={profile} config={config} state={state} />
    ))
  }
  if (step === 'resume_language') {
    return (
      <Column gap={12}>
        <Text type="heading-5">{copyText('رزومه به چه زبانی باشد؟')}</Text>
        <OptionChipGroup
          name="language"
          label={copyText('زبان رزومه')}
          options={config.languages}
          selected={language}
          onChange={(key) => state.chooseLanguage(key)}
        />
      </Column>
    )
  }
  if (step === 'template') {
    return (
      <TemplatePicker
        templates={templatesFor(config, language)}
        selected={templateKey}
        onPick={(key) => state.chooseTemplate(key)}
      />
    )
  }
  // Every key not matched above ends here, so a new kind of step needs its own branch before this
  // line. The name is read from the typed texts, not the stored ones: the button works before the
  // autosave has run, because createResume flushes first. A name of spaces alone doesn't count.
  return <ClosingStep hasName={Boolean(typed.display_name?.trim())} {...{ config, state, onCreate }} />
}

interface ClosingStepProps extends Pick<WizardStepProps, 'state' | 'onCreate'> {
  config: CareerToolConfig
  hasName: boolean
}

function ClosingStep({ config, state, hasName, onCreate }: ClosingStepProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  return (
    <Column gap={16}>
      <Text color="text-secondary">
        {copyText(
          'رزومه از اطلاعات همین پروفایل ساخته و نمایش داده می‌شود؛ بعد می‌توانید با هوش مصنوعی متنش را حرفه‌ای‌تر کنید.',
        )}
      </Text>
      {config.features.has('resume_create') && (
        <AppButton
          label={copyText('ساخت رزومه')}
          icon={DocumentIcon}
          loading={action === 'create'}
          onPress={hasName ? onCreate : undefined}
          data-testid="wizard-create"
        />
      )}
      {!hasName && <Text color="warning">{copyText('ابتدا نام خود را در «اطلاعات پایه» بنویسید.')}</Text>}
    </Column>
  )
}
