import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { allowOnly } from '#ui/fields/input-formatters.ts'
import type { StoreProfileFormState } from './store-profile-form-state.ts'

interface CompanyFieldsProps {
  state: StoreProfileFormState['state']
  profile: StoreProfileFormState
  /** The number is on file, and stays unless another one is typed. */
  hasNationalId: boolean
}

export function CompanyFields({ state: { fields, errors }, profile, hasNationalId }: CompanyFieldsProps) {
  const copyText = useCopyText()
  return (
    <>
      <AppTextField
        data-testid="profile-company"
        label={copyText('نام شرکت')}
        value={fields.businessName}
        onChange={(businessName) => profile.change({ businessName })}
        error={errors.get('business_name')}
        maxLength={120}
        keepsDigits
      />
      <AppTextField
        data-testid="profile-national-id"
        label={copyText('شناسهٔ ملی شرکت')}
        hint="00000000000"
        note={
          hasNationalId
            ? copyText('شناسهٔ ملی ثبت شده است؛ فقط برای تغییر آن، شناسهٔ تازه را وارد کنید.')
            : copyText('11 رقم')
        }
        value={fields.businessNationalId}
        onChange={(businessNationalId) => profile.change({ businessNationalId })}
        error={errors.get('business_national_id')}
        formatters={[allowOnly(/\d/)]}
        maxLength={11}
        dir="ltr"
        inputMode="numeric"
      />
      <AppTextField
        label={copyText('شمارهٔ ثبت')}
        value={fields.businessRegistrationNo}
        onChange={(businessRegistrationNo) => profile.change({ businessRegistrationNo })}
        error={errors.get('business_registration_no')}
        maxLength={20}
        dir="ltr"
        inputMode="numeric"
      />
      <AppTextField
        label={copyText('نام نمایندهٔ شرکت')}
        value={fields.representativeName}
        onChange={(representativeName) => profile.change({ representativeName })}
        error={errors.get('representative_name')}
        maxLength={120}
      />
      <AppTextField
        label={copyText('سمت نماینده')}
        hint={copyText('مثلاً: مدیرعامل')}
        value={fields.representativeRole}
        onChange={(representativeRole) => profile.change({ representativeRole })}
        error={errors.get('representative_role')}
        maxLength={120}
      />
    </>
  )
}
