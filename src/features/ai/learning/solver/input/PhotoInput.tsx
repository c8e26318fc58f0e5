/*
 * Shows the chosen photos, each with a button to remove it, and two buttons that add more from the
 * camera or the gallery. The list belongs to the parent: changes are reported through `onChange`
 * as functions from the present photos to the new ones.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { LocalPicture } from '#ui/attachments/LocalPicture.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CameraIcon, CloseIcon, Icon, ImageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { removeOne } from '#ui/overlays/toast.ts'
import type { PhotosChange } from '../solver-values.ts'
import styles from './PhotoInput.module.css'
import { type PhotoSource, pickPhotos } from './pick-photos.ts'

interface PhotoInputProps {
  photos: readonly File[]
  max: number
  onChange: (change: PhotosChange) => void
  disabled?: boolean
  /** Begins the buttons' test ids. */
  name: string
}

/** Photos of a sheet of paper, from the camera or the gallery. */
export function PhotoInput({ photos, max, onChange, disabled = false, name }: PhotoInputProps) {
  const copyText = useCopyText()
  // Gives undefined instead of a handler when the input is disabled or already full, so the picker
  // can't be opened in vain.
  const pick = (source: PhotoSource) =>
    disabled || photos.length >= max
      ? undefined
      : async () => {
          const picked = await pickPhotos(source, max, photos.length)
          // The list may change while the picker is open, so the photos are added to those of that
          // moment and cut again. With a `max` of 3, one photo at first and two picked, another
          // one added meanwhile makes four, and the last is dropped.
          onChange((now) => [...now, ...picked].slice(0, max))
        }
  return (
    <Column gap={12}>
      {photos.length > 0 && (
        <Row wrap gap={8}>
          {photos.map((photo, index) => (
            <div key={index} className={styles.photo} data-testid={`photo-${index}`}>
              <LocalPicture file={photo} />
              <button
                type="button"
                className={styles.remove}
                title={copyText('حذف')}
                disabled={disabled}
                onClick={() => removeOne(photos, photo, onChange)}
              >
                <Icon icon={CloseIcon} size={16} />
              </button>
            </div>
          ))}
        </Row>
      )}
      <EqualColumns columns={() => 2} gap={8}>
        <AppButton
          variant="secondary"
          icon={CameraIcon}
          label={copyText('دوربین')}
          onPress={pick('camera')}
          data-testid={`${name}-camera`}
        />
        <AppButton
          variant="secondary"
          icon={ImageIcon}
          label={copyText('گالری')}
          onPress={pick('gallery')}
          data-testid={`${name}-gallery`}
        />
      </EqualColumns>
    </Column>
  )
}
