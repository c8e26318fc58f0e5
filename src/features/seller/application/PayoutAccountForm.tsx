import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { PayoutNumberField } from '#ui/fields/PayoutNumberField.tsx'
import { validateIban } from '#ui/format/bank-numbers.ts'
import { Column } from '#ui/layout/Column.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { FormErrorBanner } from '../FormErrorBanner.tsx'
import { errorsIn, SellerFormState } from '../seller-form-state.ts'
import type { OnboardingSeller } from './seller-onboarding.ts'
import { type StepFormProps, takeStep } from './take-step.ts'

interface PayoutAccountFields {
  readonly iban: string
  readonly holder: string
}

class PayoutAccountFormState extends SellerFormState<PayoutAccountFields> {
  constructor(
    container: Container,
    holder: string | null,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { iban: '', holder: holder ?? '' })
    this.keepDraft('seller/payout-account', ({ fields }) => ({ fields }), { isSecret: true })
  }

  submit() {
    const { fields } = this.state
    const holder = fields.holder.trim()
    const { number: iban } = validateIban(fields.iban, new Map())
    const errors = errorsIn({
      iban: !iban && copyText('شمارهٔ شبا باید IR و 24 رقم درست باشد.'),
      holder: !holder && copyText('نام صاحب حساب را بنویسید.'),
    })
    if (errors.size > 0) return this.refuse(errors)
    return this.save(
      () => takeStep(this.container, '/payout-account', { iban, holder }),
      ({ message }) => this.closeSheet(message ?? ''),
    )
  }
}

/** The bank account that the income goes to. */
export function PayoutAccountForm({ seller, close }: StepFormProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [state, account] = useNotifier(() => new PayoutAccountFormState(container, seller.payoutHolder, close))
  const { fields, errors, banner, saving } = state
  return (
    <Column gap={16}>
      <Text color="text-secondary">
        {copyText('درآمد فروش به این حساب واریز می‌شود. حساب باید به نام خودتان (یا شرکت شما) باشد.')}
      </Text>
      {seller.payoutHint && <PresentAccount hint={seller.payoutHint} seller={seller} />}
      <PayoutNumberField
        data-testid="account-iban"
        kind="iban"
        label={copyText('شمارهٔ شبا')}
        help={copyText('24 رقم بعد از IR')}
        value={fields.iban}
        onChange={(iban) => account.change({ iban })}
        error={errors.get('iban')}
      />
      <AppTextField
        data-testid="account-holder"
        label={copyText('نام صاحب حساب')}
        value={fields.holder}
        onChange={(holder) => account.change({ holder })}
        error={errors.get('holder')}
        maxLength={120}
      />
      <FormErrorBanner message={banner} />
      <AppButton
        data-testid="account-save"
        label={seller.payoutHint ? copyText('ثبت حساب تازه') : copyText('ذخیره')}
        loading={saving}
        onPress={() => void account.submit()}
      />
    </Column>
  )
}

function PresentAccount({ hint, seller }: { hint: string; seller: OnboardingSeller }) {
  const copyText = useCopyText()
  const { payoutBank, payoutHolder, payoutVerified } = seller
  return (
    <AppCard>
      <LabelValueRow label={copyText('حساب فعلی')}>
        <MonoCopyText text={hint} />
      </LabelValueRow>
      {payoutBank && <LabelValueRow label={copyText('بانک')}>{payoutBank}</LabelValueRow>}
      {payoutHolder && <LabelValueRow label={copyText('صاحب حساب')}>{payoutHolder}</LabelValueRow>}
      <LabelValueRow label={copyText('وضعیت')}>
        <ToneChip
          compact
          label={payoutVerified ? copyText('تأیید شده') : copyText('در انتظار تأیید')}
          tone={payoutVerified ? 'success' : 'warning'}
        />
      </LabelValueRow>
    </AppCard>
  )
}
