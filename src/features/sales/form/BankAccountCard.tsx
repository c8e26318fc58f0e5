/*
 * Draws the two number fields of the payout account, their errors and, if the product has one, a
 * note about banks. The numbers live in the form state, and setBankNumber is told by its first
 * argument which of the two has changed.
 */
import { FieldError } from '#ui/fields/FieldError.tsx'
import { PayoutNumberField } from '#ui/fields/PayoutNumberField.tsx'
import { Icon, InfoIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { checkPayout } from './sell-checks.ts'
import type { PayoutSectionProps } from './sell-code-form-state.ts'

/** The bank account to be paid to: an IBAN, a card, or both. */
export function BankAccountCard({ sell, state, form }: PayoutSectionProps) {
  // These errors come before those of checkPayout. They have to be null or undefined when there is
  // nothing to say, because ?? would let even an empty string hide the other message.
  const { errors } = state
  // Worked out anew at each render from what is entered now. Two of the errors belong to a single
  // field; missingError concerns the account as a whole and so stands below both.
  const { ibanError, cardError, missingError } = checkPayout(state, sell)
  return (
    <AppCard data-testid="sell-bank-fields" padding={{ x: 16, top: 20, bottom: 16 }}>
      <Column gap={20}>
        <PayoutNumberField
          data-testid="sell-iban"
          kind="iban"
          value={state.iban}
          banks={sell.ibanBanks}
          error={errors.iban ?? ibanError}
          onChange={(number) => form.setBankNumber('iban', number)}
        />
        <PayoutNumberField
          data-testid="sell-card"
          kind="card"
          value={state.card}
          banks={sell.cardBanks}
          error={errors.card ?? cardError}
          onChange={(number) => form.setBankNumber('card', number)}
        />
        <FieldError message={missingError} data-testid="sell-account-error" />
        {sell.bankNote && (
          <Row gap={8} align="start">
            <Icon icon={InfoIcon} size={18} color="text-muted" />
            <Text type="body-3" color="text-muted" style={{ flex: 1 }}>
              {sell.bankNote}
            </Text>
          </Row>
        )}
      </Column>
    </AppCard>
  )
}
