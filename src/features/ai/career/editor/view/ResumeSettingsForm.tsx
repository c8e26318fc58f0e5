/*
 * Keeps a draft of what the resume shows and hands the whole of it to `save` when the button is
 * pressed. Each control passes a partial change to `change`, which merges it over the current
 * settings; the checkboxes go through `show` first, because the draft holds the fields left out,
 * not those shown. The resume's language decides whether a calendar can be chosen, and the photo
 * switch needs both the config's `photo` feature and a template with room for a photo.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { Checkbox } from '#ui/fields/Checkbox.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { basicFieldLabel } from '../../field-labels.ts'
import type { Resume } from '../../resume.ts'
import type { ResumeEditorState } from '../resume-editor-state.ts'
import type { ResumeSettings } from './resume-settings.ts'

interface ResumeSettingsFormProps {
  state: ResumeEditorState
  resume: Resume
  draft: ResumeSettings
  save: (edited: ResumeSettings) => void
}

/** What the resume shows, in a `showEditorSheet`. */
export function ResumeSettingsForm({ state, resume, draft, save }: ResumeSettingsFormProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const [settings, setSettings] = useEditorDraft(draft)
  const { calendar, showPhoto, hidden } = settings
  // Undefined when the config doesn't list the resume's template; the photo switch is then left
  // out, as for a template without a photo.
  const template = config.templates.find(({ key }) => key === resume.templateKey)
  // Merges over the settings of this render, so values that change together belong in one call: a
  // second call from the same render would start from the old settings and drop the first change.
  const change = (part: Partial<ResumeSettings>) => setSettings({ ...settings, ...part })
  // Takes the field out before it may be added again, so it can't be listed twice. With `hidden`
  // as `['email', 'phone']`, showing `email` leaves `['phone']`, and hiding `email` gives
  // `['phone', 'email']`.
  const show = (field: string, isShown: boolean) => {
    const others = hidden.filter((other) => other !== field)
    change({ hidden: isShown ? others : [...others, field] })
  }
  return (
    <Column gap={20}>
      {resume.language === 'fa' && (
        <Column gap={10}>
          <Text type="heading-6">{copyText('تقویم تاریخ‌ها')}</Text>
          <SegmentedChoice
            name="calendar"
            items={[
              { value: 'jalali', label: copyText('شمسی') },
              { value: 'gregorian', label: copyText('میلادی') },
            ]}
            selected={calendar}
            onSelect={(calendar) => change({ calendar })}
          />
        </Column>
      )}
      {config.features.has('photo') && template?.hasPhoto && (
        <SwitchLine
          title={copyText('نمایش عکس')}
          checked={showPhoto}
          onChange={(showPhoto) => change({ showPhoto })}
          data-testid="settings-photo"
        />
      )}
      <Column gap={4}>
        <Text type="heading-6">{copyText('نمایش در رزومه')}</Text>
        <Text type="body-3" color="text-muted">
          {copyText('اطلاعات شخصی به‌طور پیش‌فرض نمایش داده نمی‌شوند.')}
        </Text>
        {[...config.contactFields, ...config.personalFields].map((field) => (
          <Row key={field} as="label" gap={12} style={{ minBlockSize: 44 }}>
            <Checkbox
              checked={!hidden.includes(field)}
              onChange={({ target }) => show(field, target.checked)}
              data-testid={`settings-show-${field}`}
            />
            <Text>{basicFieldLabel(field)}</Text>
          </Row>
        ))}
      </Column>
      <SaveButton actions={state.actions} onSave={() => save(settings)} data-testid="settings-save" />
    </Column>
  )
}
