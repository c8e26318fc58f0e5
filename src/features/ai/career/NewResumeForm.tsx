/*
 * Keeps one draft of language, kind and template and hands it over when the button is pressed.
 * Languages and kinds are shown from two options up, templates from one; what is not shown still
 * goes along with its preset value. A change of language settles the template anew, because
 * templates can be bound to languages.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type CareerToolConfig, templateKeyFor, templatesFor } from './career-tool-config.ts'
import type { NewResume } from './resumes-repository.ts'
import { TemplatePicker } from './TemplatePicker.tsx'

interface NewResumeFormProps {
  config: CareerToolConfig
  /** The one in which the user's profile is written. */
  ownLanguage?: string
  /**
   * Gets the draft as it stands: `mode` is undefined where no kind is offered, `templateKey` where
   * no template fits.
   */
  onDone: (choice: NewResume) => void
}

/** Asks for language, kind and template, as far as there is a choice. */
export function NewResumeForm({ config, ownLanguage, onDone }: NewResumeFormProps) {
  const copyText = useCopyText()
  const { languages } = config
  // With "job_targeted" and one other kind, a single one is left: it is preset and not asked for.
  const modes = config.modes.filter(({ key }) => key !== 'job_targeted')
  // Runs on the first render only, so a later `config` or `ownLanguage` leaves the draft as it is.
  const [choice, setChoice] = useState<NewResume>(() => {
    const language = ownLanguage ?? languages[0]?.key
    return { language, mode: modes[0]?.key, templateKey: templateKeyFor(config, language) }
  })
  const { language, mode, templateKey } = choice
  // `templateKeyFor` picks from this same list: going from "fa" to "en" keeps a template offered
  // for both and replaces one for "fa" only.
  const templates = templatesFor(config, language)
  return (
    <Column gap={20}>
      {languages.length > 1 && (
        <TitledChoice
          name="language"
          title={copyText('زبان رزومه')}
          options={languages}
          selected={language}
          onChange={(key) =>
            setChoice({ ...choice, language: key, templateKey: templateKeyFor(config, key, templateKey) })
          }
        />
      )}
      {modes.length > 1 && (
        <TitledChoice
          name="mode"
          title={copyText('نوع رزومه')}
          options={modes}
          selected={mode}
          onChange={(key) => setChoice({ ...choice, mode: key })}
        />
      )}
      {templates.length > 0 && (
        <Column gap={10}>
          <Text type="heading-6">{copyText('قالب')}</Text>
          <TemplatePicker
            templates={templates}
            selected={templateKey}
            onPick={(key) => setChoice({ ...choice, templateKey: key })}
          />
        </Column>
      )}
      <Column gap={8}>
        <AppButton label={copyText('ساخت رزومه')} onPress={() => onDone(choice)} data-testid="create-resume" />
        <Text type="body-3" color="text-muted" align="center">
          {copyText('رزومه از اطلاعات پروفایل شما ساخته می‌شود؛ رایگان است.')}
        </Text>
      </Column>
    </Column>
  )
}
