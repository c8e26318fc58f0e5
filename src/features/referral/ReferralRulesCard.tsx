import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { tomanText } from '#ui/format/toman-text.ts'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ReferralRules } from './referral-summary.ts'

export function ReferralRulesCard({ rules }: { rules: ReferralRules }) {
  const copyText = useCopyText()
  const { rateLabel, holdDays, minOrderToman } = rules
  return (
    <AppCard>
      {rateLabel && (
        <LabelValueRow label={copyText('کمیسیون')}>
          <Text align="end">{wrapLtrRuns(rateLabel + copyText('% از هر خرید واجد شرایط'))}</Text>
        </LabelValueRow>
      )}
      <LabelValueRow label={copyText('واریز به کیف پول')}>
        <Text align="end">
          {holdDays < 1 ? copyText('پس از نهایی‌شدن سفارش') : holdDays + copyText(' روز پس از نهایی‌شدن سفارش')}
        </Text>
      </LabelValueRow>
      <LabelValueRow label={copyText('حداقل مبلغ خرید')}>
        <Text align="end">{minOrderToman < 1 ? copyText('بدون حداقل') : tomanText(minOrderToman)}</Text>
      </LabelValueRow>
      <Divider space={[12, 12]} />
      <Text color="text-secondary">
        {copyText(
          'هر کسی با لینک یا کد شما در وارنلو عضو شود، دوست دعوت‌شدهٔ شما ثبت می‌شود. شارژ کیف پول و خریدهای بازپرداخت‌شده کمیسیون ندارند و دعوت خود یا حساب‌های تکراری مجاز نیست.',
        )}
      </Text>
    </AppCard>
  )
}
