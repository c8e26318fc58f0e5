/*
 * Shows the pictures of a reply, each one once, although a picture can be listed both as a
 * generated image and as an attachment. The component draws what generatedPictures merges from the
 * two lists.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { type ChatAttachment, type ChatImage, isImageFile } from '../records/message-records.ts'
import { AiFileImage } from './AiFileImage.tsx'

interface GeneratedImagesProps {
  images: readonly ChatImage[]
  attachments: readonly ChatAttachment[]
}

/** The pictures that a reply has made. */
export function GeneratedImages({ images, attachments }: GeneratedImagesProps) {
  const copyText = useCopyText()
  return generatedPictures(images, attachments).map(({ id, ratio }) => (
    <AiFileImage key={id} fileId={id} aspectRatio={ratio} maxHeight={420} label={copyText('تصویر ساخته‌شده')} />
  ))
}

/** Once a reply is stored, its pictures are among its attachments, too. */
export function generatedPictures(images: readonly ChatImage[], attachments: readonly ChatAttachment[]) {
  // Generated images go first because only they bring a size; a width or height below 1 gives no
  // ratio, so nothing is divided by zero.
  const pictures = [
    ...images.map(({ id, width, height }) => ({ id, ratio: width >= 1 && height >= 1 ? width / height : undefined })),
    ...attachments.filter(isImageFile).map(({ id }) => ({ id, ratio: undefined })),
  ]
  // The first entry of an id wins: image a of 1024×512 with attachments a and b gives a with ratio
  // 2, then b without one.
  return pictures.filter(({ id }, index) => pictures.findIndex((other) => other.id === id) === index)
}
