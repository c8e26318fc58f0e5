/*
 * Draws the inputs for a product that the seller describes: the name in every case, the brand when
 * there are brands to choose from, and region, face value and currency when the category is
 * valued. It keeps no state of its own. Choices go to editor.choose and texts through
 * OfferTextField to editor.write, and the new values come back in the state prop.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { decimalAmountFormatter } from '#ui/fields/input-formatters.ts'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { OfferTextField } from './OfferTextField.tsx'
import type { OfferSectionProps } from './offer-editor-state.ts'

interface NewProductFieldsProps extends OfferSectionProps {
  /** It has a region and a face value. */
  isValued: boolean
}

/** Describes a product that the market doesn't have yet. */
export function NewProductFields({ formData, state, editor, isValued }: NewProductFieldsProps) {
  const copyText = useCopyText()
  // The regions go to the select as they are, so they must already have the shape of its options,
  // while a currency code serves as both key and label. The order of the currencies matters, too:
  // newOfferDraft preselects the first.
  const { brands, regions, currencies } = formData
  // A brand of null means none. The select knows it as the key '', so it is turned into '' for
  // selected and back into null on choosing; without the second step the draft would hold an empty
  // slug. Errors are looked up under the server's names, such as face_currency for faceCurrency.
  const { brandSlug, regionCode, faceCurrency, errors } = state
  // What is shown here has to agree with checkOffer, which demands region and face value under the
  // same condition, or a refusal would have no field to appear at.
  return (
    <Column gap={20}>
      <Text type="heading-6">{copyText('محصول تازه')}</Text>
      {brands.length > 0 && (
        <OptionSelect
          data-testid="offer-brand"
          label={copyText('برند (اختیاری)')}
          options={[
            { key: '', label: copyText('بدون برند') },
            ...brands.map(({ slug, name }) => ({ key: slug, label: name })),
          ]}
          selected={brandSlug ?? ''}
          onSelect={(slug) => editor.choose({ brandSlug: slug || null })}
          error={errors.get('brand')}
        />
      )}
      <OfferTextField
        {...{ state, editor }}
        name="title"
        label={copyText('نام محصول')}
        hint={copyText('مثلاً: گیفت کارت اپل 50 دلاری آمریکا')}
        maxLength={160}
      />
      {isValued && (
        <>
          <OptionSelect
            data-testid="offer-region"
            label={copyText('منطقه')}
            options={regions}
            selected={regionCode}
            onSelect={(code) => editor.choose({ regionCode: code })}
            error={errors.get('region')}
          />
          <Row gap={12} align="start">
            <div style={{ flex: 3, minInlineSize: 0 }}>
              <OfferTextField
                {...{ state, editor }}
                name="faceValue"
                label={copyText('ارزش اسمی')}
                hint="50"
                dir="ltr"
                inputMode="decimal"
                formatters={[decimalAmountFormatter]}
                maxLength={12}
              />
            </div>
            <div style={{ flex: 2, minInlineSize: 0 }}>
              <OptionSelect
                data-testid="offer-currency"
                label={copyText('واحد')}
                options={currencies.map((code) => ({ key: code, label: code }))}
                selected={faceCurrency}
                onSelect={(code) => editor.choose({ faceCurrency: code })}
                error={errors.get('face_currency')}
              />
            </div>
          </Row>
        </>
      )}
    </Column>
  )
}
