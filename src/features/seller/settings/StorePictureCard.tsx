/*
 * Shows the store's picture and lets the seller choose another. A picked file takes the place of
 * the upload button as a chip, until it is removed or saved. The card keeps no state of its own:
 * picking and removing go through the form, and the file comes back in the form's fields.
 */
import { Upload } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AttachmentChips } from '#ui/attachments/AttachmentChips.tsx'
import { attachmentRulesText } from '#ui/attachments/attachment-rules.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { ImageIcon, StoreIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { RemoteImage } from '#ui/media/RemoteImage.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { pictureRules, type StoreSettingsProps } from './store-settings-form-state.ts'

/**
 * While a save runs, the upload button gets no onPress, so it can't bring in another file during
 * the send.
 */
export function StorePictureCard({ settings: { avatar }, state, form }: StoreSettingsProps) {
  const copyText = useCopyText()
  // A picked file hides the stored avatar: the url becomes null and the image falls back to
  // ImageIcon. StoreIcon is the fallback only when there is neither a file nor an avatar.
  const { picture } = state.fields
  // The edits call it "picture", but errors bear the server's name for the field, "avatar".
  const error = state.errors.get('avatar')
  return (
    <AppCard padding={16}>
      <Row gap={16} align="start">
        <RemoteImage
          url={picture ? null : avatar}
          width={64}
          height={64}
          radius="50%"
          background="sunken"
          fallbackIcon={picture || avatar ? ImageIcon : StoreIcon}
        />
        <Column gap={4} grow align="start">
          <Text as="h2" type="heading-5">
            {copyText('تصویر فروشگاه')}
          </Text>
          {picture ? (
            <AttachmentChips files={[picture]} onRemove={() => form.remove('picture')} />
          ) : (
            <Row flush="start">
              <AppButton
                data-testid="settings-picture"
                variant="ghost"
                fullWidth={false}
                icon={Upload}
                label={avatar ? copyText('تغییر تصویر') : copyText('افزودن تصویر')}
                onPress={state.saving ? undefined : () => void form.pickPicture()}
              />
            </Row>
          )}
          <FieldError message={error} />
          <Text type="body-3" color="text-muted">
            {attachmentRulesText(pictureRules)}
          </Text>
        </Column>
      </Row>
    </AppCard>
  )
}
