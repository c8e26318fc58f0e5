/*
 * Shows a quote and offers the one step that can follow it. The numbers come ready from `quote`;
 * the card only formats them and leaves out the note when there is none. `hasEnoughCredits` then
 * chooses the button: with enough credits it calls `state.output.build()`, otherwise the balance
 * is told and the button leads to buying credits.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { buyCreditsLocation } from '#features/ai/hub/locations.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { groupDigits } from '#ui/format/numbers.ts'
import { Column } from '#ui/layout/Column.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { inOneLine } from '#ui/text/in-one-line.ts'
import { Text } from '#ui/text/Text.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import type { IvrQuote } from '../records/ivr-render.ts'

/** What the build costs, to be agreed on. */
export function QuoteCard({ state, quote }: { state: IvrGeneratorState; quote: IvrQuote }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Read through the hook so that the card renders anew when an action starts or ends. While one
  // is running, the build button gets no `onPress`, so a second press can't order another build.
  const { action } = useNotifierState(state.actions)
  // The keys are the placeholders of the price sentence below, so both must change together. Only
  // the toman amount is grouped, and `groupDigits` gets it as text.
  const price = {
    c: quote.expectedCredits,
    t: groupDigits(String(quote.expectedToman)),
    x: quote.maximumCredits,
  }
  return (
    <AppCard padding={16} data-testid="ivr-quote-card">
      <Column gap={10}>
        <Text type="heading-5">{copyText('هزینهٔ ساخت')}</Text>
        <Text>{copyText('{m} پیام · {n} جملهٔ تازه', { m: quote.messages, n: quote.newLines })}</Text>
        <Text lineHeight={1.7}>{copyText('حدود {c} اعتبار (حدود {t} تومان) — حداکثر {x} اعتبار', price)}</Text>
        <Text color="text-secondary" lineHeight={1.7}>
          {`${copyText('فایل‌ها')}: ${quote.profileLabels.map(inOneLine).join('، ')}`}
        </Text>
        {quote.note && (
          <Text type="body-3" color="text-muted" lineHeight={1.7}>
            {quote.note}
          </Text>
        )}
        {quote.hasEnoughCredits ? (
          <AppButton
            label={copyText('تأیید و ساخت فایل‌ها')}
            onPress={action === undefined ? () => void state.output.build() : undefined}
            data-testid="ivr-build"
          />
        ) : (
          <>
            <Text lineHeight={1.7}>
              {copyText('موجودی شما {b} اعتبار است و برای این ساخت کافی نیست. پروژه ذخیره شده است.', {
                b: quote.availableCredits,
              })}
            </Text>
            <AppButton
              label={copyText('خرید اعتبار هوش مصنوعی')}
              onPress={() => void navigator.push(buyCreditsLocation)}
              data-testid="ivr-buy-credits"
            />
          </>
        )}
      </Column>
    </AppCard>
  )
}
