/*
 * Draws the smallest and largest quantity of one order and the rows of bulk discounts. Rows are
 * known by their position in the draft's tiers: changes, removal and errors all use that index.
 * Errors that belong to a single input appear there, and one about the tiers as a whole appears
 * below the rows.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { decimalAmountFormatter, wholeNumberFormatter } from '#ui/fields/input-formatters.ts'
import { AddIcon, DeleteIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { OfferTextField } from './OfferTextField.tsx'
import { mostTiers } from './offer-draft.ts'
import type { OfferSectionProps } from './offer-editor-state.ts'

/**
 * Shared by the quantity inputs; "as const" keeps 'ltr' and 'numeric' as literal types instead of
 * widening them to string.
 */
const wholeNumber = { dir: 'ltr', inputMode: 'numeric', formatters: [wholeNumberFormatter], maxLength: 5 } as const

const percent = {
  dir: 'ltr',
  inputMode: 'decimal',
  formatters: [decimalAmountFormatter],
  maxLength: 5,
} as const

/** How many one may buy at once, and what is cheaper in bulk. */
export function QuantitySection({ state, editor }: OfferSectionProps) {
  const copyText = useCopyText()
  const { tiers, errors } = state
  // True for a key that names an input of a row, such as "tiers.0.percent", but not for "tiers" or
  // "tiers.0".
  const isAboutRow = (key: string) => /^tiers\.\d+\./.test(key)
  // The map is spread in insertion order, so the first entry is the error that was set first.
  const tierErrors = [...errors].filter(([key]) => key === 'tiers' || key.startsWith('tiers.'))
  // The general message gives way as soon as any row has its own. With just "tiers" set, its text
  // is shown; with "tiers.1.percent" set as well, only the second row's input speaks.
  const generalError = tierErrors.some(([key]) => isAboutRow(key)) ? undefined : tierErrors[0]?.[1]
  // The index in an error key has to count the rows as shown here, blank ones included.
  // filledTierRows leaves blank rows out: when rows 0 and 2 are filled, the server's row 1 is row
  // 2 here. The button for adding a row disappears at mostTiers, so a sixth row can't be started
  // from here.
  return (
    <SectionCard title={copyText('تعداد و تخفیف پلکانی')}>
      <Column gap={16}>
        <Row gap={12} align="start">
          <OfferTextField {...{ state, editor }} {...wholeNumber} name="minQuantity" label={copyText('کمترین تعداد')} />
          <OfferTextField
            {...{ state, editor }}
            {...wholeNumber}
            name="maxQuantity"
            label={copyText('بیشترین تعداد')}
          />
        </Row>
        <Text type="body-3" color="text-secondary">
          {copyText('تخفیف برای خرید عمده (اختیاری): از چه تعدادی، چند درصد ارزان‌تر.')}
        </Text>
        {[...tiers.entries()].map(([row, tier]) => (
          <Row key={row} gap={12} align="start">
            <AppTextField
              {...wholeNumber}
              data-testid={`tier-${row}-quantity`}
              label={copyText('از تعداد')}
              value={tier.minQuantity}
              onChange={(minQuantity) => editor.changeTier(row, { minQuantity })}
              error={errors.get(`tiers.${row}.min_quantity`)}
            />
            <AppTextField
              {...percent}
              data-testid={`tier-${row}-percent`}
              label={copyText('درصد تخفیف')}
              value={tier.percent}
              onChange={(text) => editor.changeTier(row, { percent: text })}
              error={errors.get(`tiers.${row}.percent`)}
            />
            <IconButton
              icon={DeleteIcon}
              size={20}
              color="text-secondary"
              label={copyText('حذف')}
              onPress={() => editor.removeTier(row)}
            />
          </Row>
        ))}
        <FieldError message={generalError} />
        {tiers.length < mostTiers && (
          <AppButton variant="ghost" icon={AddIcon} label={copyText('افزودن پله')} onPress={() => editor.addTier()} />
        )}
      </Column>
    </SectionCard>
  )
}
