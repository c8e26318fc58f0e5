/*
 * Collects the facts about the business that the message texts draw on. Name, type, tone and
 * website are always asked, while the other groups appear only if a message kind that uses them is
 * present. Plain values are edited on the document, the type goes through
 * state.chooseBusinessType, and the remaining facts go through editDetails, one at a time. No copy
 * is held here: each field shows what the project holds.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { IvrStepProps } from '../ivr-generator-state.ts'
import type { IvrDetails } from '../records/ivr-project.ts'
import { starterKinds } from '../records/ivr-tool-config.ts'
import { DepartmentRows } from './DepartmentRows.tsx'

/** What callers are told of the business, as far as the chosen messages need it. */
export function BusinessStep({ state }: IvrStepProps) {
  const copyText = useCopyText()
  const { config } = useNotifierState(state)
  const { project, starter } = useNotifierState(state.document)
  const { businessName, businessType, tone, details, messages } = project
  // Existing messages decide which groups are shown; before there are any, the kinds of the chosen
  // starter do. With the kinds menu and holiday, the department rows and the two holiday fields
  // appear, but not the working hours. Hiding a group only leaves out its fields and doesn't clear
  // the details already typed there.
  const kinds = messages.length > 0 ? messages.map(({ kind }) => kind) : starterKinds(config, starter)
  // Makes the props that tie a text field to one detail, to be spread into it. departments is
  // excluded because it is a list of rows and not text, and DepartmentRows edits it. field('open')
  // yields the value of details.open, a change handler for it and the test id 'ivr-open'.
  const field = (name: Exclude<keyof IvrDetails, 'departments'>) => ({
    value: details[name],
    // Passes just the one changed key, computed from the name, so a field needs to know nothing of
    // the other details.
    onChange: (text: string) => state.document.editDetails({ [name]: text }),
    'data-testid': `ivr-${name}`,
  })

  return (
    <Column gap={16}>
      <ProseField
        label={copyText('نام کسب‌وکار')}
        hint={copyText('مثلاً شرکت آریا')}
        maxLength={120}
        value={businessName}
        onChange={(businessName) => state.document.edit({ businessName })}
        data-testid="ivr-business-name"
      />
      <OptionSelect
        label={copyText('نوع فعالیت')}
        options={config.businesses}
        selected={businessType}
        onSelect={(key) => state.chooseBusinessType(key)}
        data-testid="ivr-business-type"
      />
      <TitledChoice
        title={copyText('لحن')}
        options={config.tones}
        selected={tone}
        onChange={(tone) => state.document.edit({ tone })}
        name="ivr-tone"
      />
      {kinds.includes('menu') && (
        <DepartmentRows state={state}>
          <AppTextField
            label={copyText('کلید اپراتور (اختیاری)')}
            dir="ltr"
            inputMode="numeric"
            maxLength={6}
            {...field('operator_key')}
          />
        </DepartmentRows>
      )}
      {kinds.includes('after_hours') && (
        <>
          <ProseField label={copyText('روزهای کاری')} hint={copyText('شنبه تا چهارشنبه')} {...field('days')} />
          <Row gap={8} align="start">
            <Column grow>
              <AppTextField label={copyText('از ساعت')} hint="08:00" dir="ltr" {...field('open')} />
            </Column>
            <Column grow>
              <AppTextField label={copyText('تا ساعت')} hint="17:00" dir="ltr" {...field('close')} />
            </Column>
          </Row>
        </>
      )}
      {kinds.includes('holiday') && (
        <>
          <ProseField label={copyText('مناسبت تعطیلی')} hint={copyText('تعطیلات نوروز')} {...field('holiday')} />
          <ProseField label={copyText('بازگشت به کار')} hint={copyText('شانزدهم فروردین')} {...field('return')} />
        </>
      )}
      {kinds.includes('promo') && (
        <ProseField label={copyText('پیام تبلیغاتی')} maxLength={300} maxLines={3} {...field('promo')} />
      )}
      <AppTextField
        label={copyText('نشانی سایت (اختیاری)')}
        hint="example.com"
        dir="ltr"
        inputMode="url"
        autoCapitalize="none"
        {...field('website')}
      />
    </Column>
  )
}
