/*
 * Puts the whole offer form together around one OfferEditorState. The sections read the draft and
 * its errors from the state and send changes to the editor, so they share everything through that
 * pair. The offer prop decides between the two modes: null shows the product section and the
 * publish button, an offer shows its fixed product and the button that saves changes.
 */
import { useNavigator, usePage } from '#core/navigation/react.tsx'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { useRefusalReveal } from '#ui/effects/use-refusal-reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { AttributeField } from './AttributeField.tsx'
import { EditedProduct } from './EditedProduct.tsx'
import { shownFields } from './offer-draft.ts'
import { type OfferEditorInput, OfferEditorState } from './offer-editor-state.ts'
import { PriceSection } from './PriceSection.tsx'
import { ProductSection } from './ProductSection.tsx'
import { QuantitySection } from './QuantitySection.tsx'
import { TextsSection } from './TextsSection.tsx'

/** The form of an offer. It takes what is there when it opens, and keeps what is typed whatever loads again. */
export function OfferEditor({ formData, offer }: Omit<OfferEditorInput, 'pageId'>) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { id: pageId } = usePage()
  // The inputs are handed over in the factory that builds the state, so the caller should mount
  // this component only when formData and offer are loaded, as EditorOnceLoaded does.
  const [state, editor] = useNotifier(() => new OfferEditorState(container, navigator, { formData, offer, pageId }))
  const form = useRefusalReveal(state.refusals)
  // One set of props for the sections, so that each works on the same state and editor.
  const section = { formData, offer, state, editor }
  // An existing offer brings its own fields; a new one takes those of its category, and none
  // before a category is chosen. If a category has three fields and one of them has the scope
  // 'offer', three are shown for a described product and one after a catalog product is chosen.
  const fields = shownFields(state, offer)
  // An attribute's error is found under "attributes." and its key, just as checkOffer writes it.
  // The value is undefined until something is set, since a new draft starts with an empty map.
  return (
    <div ref={form}>
      {offer ? <EditedProduct offer={offer} /> : <ProductSection {...section} />}
      {fields.length > 0 && (
        <SectionCard title={copyText('مشخصات')}>
          <Column gap={20} padding={{ top: 4 }}>
            {fields.map((field) => (
              <AttributeField
                key={field.key}
                field={field}
                value={state.attributes.get(field.key)}
                error={state.errors.get(`attributes.${field.key}`)}
                onChange={(value) => editor.setAttribute(field.key, value)}
              />
            ))}
          </Column>
        </SectionCard>
      )}
      <PriceSection {...section} />
      <QuantitySection {...section} />
      <TextsSection {...section} />
      <Column gap={8} padding={{ top: 24 }}>
        <AppButton
          data-testid="offer-save"
          label={offer ? copyText('ذخیرهٔ تغییرات') : copyText('انتشار محصول')}
          loading={state.saving}
          onPress={() => void editor.save()}
        />
        {!offer && (
          <Text type="body-3" color="text-secondary" align="center">
            {copyText('محصول پس از بررسی کارشناسان به خریداران نمایش داده می‌شود.')}
          </Text>
        )}
      </Column>
    </div>
  )
}
