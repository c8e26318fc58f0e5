/*
 * Shows the links to the terms and sends the user's acceptance. Ticking the box only changes the
 * form's own field; the button then posts the step through save and takeStep, and the sheet is
 * closed with the server's message. Once the record says that the terms are accepted, the box is
 * locked and a success card takes the button's place, so an acceptance can't be withdrawn here.
 */
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { openBrowserLink } from '#features/market/open-market-web-link.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Checkbox } from '#ui/fields/Checkbox.tsx'
import { DocumentIcon, Icon, OpenOutsideIcon, SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { FormErrorBanner } from '../FormErrorBanner.tsx'
import { type FieldErrors, SellerFormState } from '../seller-form-state.ts'
import { type StepFormProps, takeStep } from './take-step.ts'

class SellerTermsState extends SellerFormState<{ readonly accepted: boolean }> {
  /**
   * accepted comes from the onboarding record, so the box starts ticked for someone who accepted
   * before. closeSheet is the close of StepFormProps, which in openStep shows the success notice
   * as well as closing the sheet.
   */
  constructor(
    container: Container,
    accepted: boolean,
    private readonly closeSheet: (message: string) => void,
  ) {
    super(container, { accepted })
  }

  /**
   * The body holds a fixed true rather than the field, which works because the button has no press
   * handler until the box is ticked. A null message becomes an empty text, as close takes a
   * string.
   */
  accept() {
    return this.save(
      () => takeStep(this.container, '/terms', { accept: true }),
      ({ message }) => this.closeSheet(message ?? ''),
    )
  }

  /** There are no fields to show it under. */
  protected override bannerFor(_: FieldErrors, message: string) {
    return message
  }
}

/** What sellers agree to. */
export function SellerTermsPanel({ onboarding: { termsAccepted, termsLinks }, close }: StepFormProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // fields.accepted is the tick on the screen, termsAccepted is what the server has on record.
  // They differ from the moment the box is ticked until the step is done and the record is read
  // again.
  const [{ fields, banner, saving }, terms] = useNotifier(() => new SellerTermsState(container, termsAccepted, close))
  return (
    <Column gap={12}>
      <Text color="text-secondary">
        {copyText(
          'پیش از فروش، قوانین بازار و فروشندگان را بخوانید. با پذیرش آن‌ها متعهد می‌شوید کالا را سالم و به‌موقع تحویل دهید و پول خریدار تا تحویل نزد وارنلو می‌ماند.',
        )}
      </Text>
      <WideRows>
        {termsLinks.map(({ title, url }) => (
          <ActionRow
            key={url}
            title={title}
            icon={DocumentIcon}
            chevron={false}
            trailing={<Icon icon={OpenOutsideIcon} size={18} color="text-muted" />}
            onPress={() => void openBrowserLink(url)}
          />
        ))}
      </WideRows>
      <Row as="label" gap={12}>
        <Checkbox
          data-testid="terms-accept"
          checked={fields.accepted}
          disabled={termsAccepted || saving}
          onChange={(event) => terms.change({ accepted: event.currentTarget.checked })}
        />
        <Text>{copyText('قوانین را خواندم و می‌پذیرم.')}</Text>
      </Row>
      <FormErrorBanner message={banner} />
      {termsAccepted ? (
        <CalloutCard tone="success" icon={SuccessIcon} message={copyText('قوانین را پذیرفته‌اید.')} />
      ) : (
        <AppButton
          data-testid="terms-send"
          label={copyText('پذیرش قوانین')}
          loading={saving}
          onPress={fields.accepted ? () => void terms.accept() : undefined}
        />
      )}
    </Column>
  )
}
