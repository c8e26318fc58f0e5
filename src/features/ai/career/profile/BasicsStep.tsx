/*
 * Renders the step for the name, title, summary, personal and contact fields. The config decides
 * which personal and contact fields appear and which of them are sensitive; those go into an
 * expander at the end. The component keeps no state: each input reads its text from `typed` by a
 * key and reports changes through `onType` with the same key. BasicField then picks the kind of
 * input from the field's name.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { AppTextField, type AppTextFieldProps } from '#ui/fields/AppTextField.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Expander } from '#ui/rows/Expander.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { CareerToolConfig } from '../career-tool-config.ts'
import { basicFieldLabel, maxFieldLetters } from '../field-labels.ts'
import type { Basics } from './basics.ts'

interface BasicsStepProps {
  config: CareerToolConfig
  typed: Basics
  /**
   * `field` is the key in `typed`: a bare name such as `display_name`, or a name with its group in
   * front, such as `contact/email` or `personal/birth_date`.
   */
  onType: (field: string, text: string) => void
}

/** Who the user is and how to reach them. */
export function BasicsStep({ config, typed, onType }: BasicsStepProps) {
  const copyText = useCopyText()
  const { contactFields, personalFields, sensitiveFields } = config
  // The same name serves for reading and writing, so an input can't show one field and change
  // another. A field without an entry yet gets an empty string, which keeps the input controlled
  // from the start.
  const fieldOf = (name: string) => ({
    value: typed[name] ?? '',
    onChange: (text: string) => onType(name, text),
    maxLength: maxFieldLetters,
  })
  // Ordinary and sensitive fields both use this, so marking a field as sensitive changes where it
  // is shown but not the key it is kept under.
  const personal = (field: string) => (
    <BasicField key={field} field={field} {...fieldOf(`personal/${field}`)} data-testid={`personal-${field}`} />
  )
  // Starting from `personalFields` keeps their order and leaves out a sensitive name that isn't a
  // personal field. With none left, the expander is not drawn.
  const sensitive = personalFields.filter((field) => sensitiveFields.includes(field))
  return (
    <Column gap={14}>
      <ProseField
        {...fieldOf('display_name')}
        label={copyText('نام و نام خانوادگی')}
        autoComplete="name"
        data-testid="basics-name"
      />
      <ProseField {...fieldOf('professional_title')} label={copyText('عنوان شغلی')} data-testid="basics-title" />
      <ProseField
        {...fieldOf('summary_source')}
        label={copyText('دربارهٔ خودتان (به زبان خودتان؛ خلاصهٔ حرفه‌ای از این نوشته می‌شود)')}
        minLines={3}
        maxLines={6}
        data-testid="basics-summary"
      />
      {personalFields.filter((field) => !sensitiveFields.includes(field)).map(personal)}
      <Text type="heading-5" style={{ marginBlockStart: 8 }}>
        {copyText('اطلاعات تماس')}
      </Text>
      {contactFields.map((field) => (
        <BasicField
          key={field}
          field={field}
          usual={placeFields.has(field) ? undefined : webAddress}
          {...fieldOf(`contact/${field}`)}
          data-testid={`contact-${field}`}
        />
      ))}
      {sensitive.length > 0 && (
        <Expander
          data-testid="basics-sensitive"
          title={
            <Column grow gap={2}>
              <Text type="heading-6">{copyText('اطلاعات شخصی (اختیاری)')}</Text>
              <Text type="body-3" color="text-muted">
                {copyText('هیچ‌کدام لازم نیست و به‌طور پیش‌فرض در رزومه نمی‌آید.')}
              </Text>
            </Column>
          }
        >
          <Column gap={14} padding={{ top: 18 }}>
            {sensitive.map(personal)}
          </Column>
        </Expander>
      )}
    </Column>
  )
}

type InputKind = Pick<AppTextFieldProps, 'dir' | 'inputMode' | 'autoComplete'>

interface BasicFieldProps extends Pick<AppTextFieldProps, 'value' | 'onChange' | 'maxLength' | 'data-testid'> {
  field: string
  /** What a field takes that isn't known here; without it a text. */
  usual?: InputKind
}

/**
 * These contact fields hold ordinary words. Any other contact field without an entry in `inputs`
 * is treated as a web address.
 */
const placeFields = new Set(['city', 'country'])
const webAddress: InputKind = { dir: 'ltr', inputMode: 'url' }

/**
 * An entry wins over `usual`. The empty one for `birth_date` matters too: an empty object is
 * truthy, so the field gets an AppTextField, whereas without the entry it would become a
 * ProseField.
 */
const inputs = new Map<string, InputKind>([
  ['email', { dir: 'ltr', inputMode: 'email', autoComplete: 'email' }],
  ['phone', { dir: 'ltr', inputMode: 'tel', autoComplete: 'tel' }],
  ['name_en', { dir: 'ltr' }],
  ['birth_date', {}],
])

function BasicField({ field, usual, ...input }: BasicFieldProps) {
  const label = basicFieldLabel(field)
  // For example, `email` takes its own entry although `webAddress` is passed along, an unlisted
  // contact field takes `webAddress`, and `city` has neither and becomes a ProseField.
  const kind = inputs.get(field) ?? usual
  return kind ? <AppTextField {...input} {...kind} label={label} /> : <ProseField {...input} label={label} />
}
