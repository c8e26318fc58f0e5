/*
 * Draws the store profile form over a StoreProfileFormState, which holds the fields, checks them
 * and sends them. Inputs report their change as a partial object to profile.change and take their
 * value from the state. Saving runs the state's check first, and only a form that passes it
 * reaches the server.
 */
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { slugInputFormatter } from '#ui/fields/input-formatters.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { FormErrorBanner } from '../FormErrorBanner.tsx'
import { IntroductionFields } from '../IntroductionFields.tsx'
import { hoursErrorOf } from '../seller-form-state.ts'
import { WorkingHoursEditor } from '../WorkingHoursEditor.tsx'
import styles from './application.module.css'
import { CompanyFields } from './CompanyFields.tsx'
import { StoreProfileFormState } from './store-profile-form-state.ts'
import type { StepFormProps } from './take-step.ts'

/** How the store is called, who is behind it and when it is open. */
export function StoreProfileForm({ onboarding: { shopUrlPrefix }, seller, close }: StepFormProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // close becomes the closeSheet of the state, so a successful save closes the sheet from there
  // and not from this component.
  const [state, profile] = useNotifier(() => new StoreProfileFormState(container, seller, close))
  // errors is keyed by the server's field names, while fields uses the names of the state: the
  // input for storeName looks up store_name. An input added here needs both names, or a refusal of
  // its value has no place beside it.
  const { fields, errors, banner, refusals, saving } = state
  // The ref sits on the outermost Column, so that the inputs and their errors all lie within the
  // element that useRefusalReveal is given.
  const form = useRefusalReveal(refusals)
  // The address under the slug is the prefix plus the slug as typed, with an ellipsis for an empty
  // slug: my-shop shows the prefix followed by my-shop. An empty prefix hides the line. The
  // company fields are drawn only for a business, but choosing the other type changes nothing
  // except type, so what was typed in them stays in the state and is left out later by bodyOf.
  return (
    <Column ref={form} gap={16}>
      <AppTextField
        data-testid="profile-name"
        label={copyText('نام فروشگاه')}
        value={fields.storeName}
        onChange={(storeName) => profile.change({ storeName })}
        error={errors.get('store_name')}
        maxLength={60}
        keepsDigits
        enterKeyHint="next"
      />
      <Column gap={4}>
        <AppTextField
          data-testid="profile-slug"
          label={copyText('آدرس فروشگاه')}
          hint="my-shop"
          note={copyText('آدرس اختصاصی فروشگاه شما در وارنلو؛ فقط حروف انگلیسی کوچک، عدد و خط تیره')}
          value={fields.slug}
          onChange={(slug) => profile.change({ slug })}
          error={errors.get('slug')}
          formatters={[slugInputFormatter]}
          maxLength={40}
          dir="ltr"
          inputMode="url"
          mono
        />
        {shopUrlPrefix && (
          <Text type="body-3" mono dir="ltr" color="text-secondary" className={styles.address}>
            {shopUrlPrefix + (fields.slug || '…')}
          </Text>
        )}
      </Column>
      <IntroductionFields introduction={fields} errors={errors} onChange={(change) => profile.change(change)} />
      <Column gap={8}>
        <Text type="heading-5">{copyText('نوع فروشنده')}</Text>
        <SegmentedChoice
          name="profile-type"
          items={[
            { value: 'individual', label: copyText('حقیقی') },
            { value: 'business', label: copyText('حقوقی') },
          ]}
          selected={fields.type}
          onSelect={(type) => profile.change({ type })}
          disabled={saving}
        />
        <FieldError message={errors.get('type')} />
      </Column>
      {fields.type === 'business' && (
        <CompanyFields state={state} profile={profile} hasNationalId={seller.hasBusinessNationalId} />
      )}
      <Column gap={8}>
        <Text type="heading-5">{copyText('ساعت پاسخگویی')}</Text>
        <Text type="body-3" color="text-secondary">
          {copyText('روزهایی که «تعطیل» بگذارید، در فروشگاه بسته نمایش داده می‌شوند.')}
        </Text>
        <WorkingHoursEditor
          hours={fields.workingHours}
          onChange={(workingHours) => profile.change({ workingHours })}
          error={hoursErrorOf(errors)}
        />
      </Column>
      <FormErrorBanner message={banner} />
      <AppButton
        data-testid="profile-save"
        label={copyText('ذخیره')}
        loading={saving}
        onPress={() => void profile.submit()}
      />
    </Column>
  )
}
