import { useState } from 'react'
import { type Attachment, type AttachmentFiles, attachmentFilesProvider } from '#core/api/attachment-files.ts'
import { useContainer } from '#core/state/react.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AttachIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AttachmentCardList } from './AttachmentCard.tsx'
import { AttachmentChips } from './AttachmentChips.tsx'
import { AttachmentImageGrid } from './AttachmentImageGrid.tsx'
import { AttachmentPicker } from './attachment-picker.ts'
import { defaultAttachmentRules } from './attachment-rules.ts'

export const title = 'Attachments'

const picture = (hue: number): Attachment => ({
  path: `/demo/${hue}`,
  name: `IMG_${hue}.svg`,
  size: 0,
  mimeType: 'image/svg+xml',
})
const document = (name: string, size: number): Attachment => ({ path: name, name, size, mimeType: 'application/pdf' })

const drawing = (hue: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="900" height="600"><rect width="900" height="600" fill="hsl(${hue} 50% 25%)"/><circle cx="450" cy="300" r="180" fill="hsl(${hue} 80% 60%)"/></svg>`

const demoFiles: Pick<AttachmentFiles, 'cachedAttachmentFile'> = {
  async cachedAttachmentFile({ path, name, mimeType }) {
    const hue = path.split('/').at(-1) ?? ''
    if (hue === '0' || mimeType === 'application/pdf') throw new Error('offline')
    return new File([drawing(hue)], name, { type: mimeType })
  },
}

export default function AttachmentsDemo() {
  const container = useContainer()
  const [isReady] = useState(() => Boolean(container.override(attachmentFilesProvider, demoFiles as AttachmentFiles)))
  const [files, setFiles] = useState<readonly Pick<File, 'name' | 'size'>[]>([
    { name: 'receipt.pdf', size: 1536 },
    { name: 'عکس کارت ملی با نامی خیلی بلند که در یک خط جا نمی‌شود.jpg', size: 1048576 },
  ])
  const pick = async () => {
    const picked = await AttachmentPicker.pick(defaultAttachmentRules, files.length)
    setFiles((before) => [...before, ...picked])
  }
  if (!isReady) return null
  return (
    <Column gap={16}>
      <AttachmentChips files={files} onRemove={(index) => setFiles(files.filter((_, each) => each !== index))} />
      <AppButton label="افزودن پیوست" variant="secondary" icon={AttachIcon} onPress={pick} />
      <AttachmentImageGrid attachments={[picture(160)]} />
      <AttachmentImageGrid attachments={[picture(200), picture(40)]} />
      <AttachmentImageGrid attachments={[picture(280), picture(0), picture(90), picture(330)]} />
      <AttachmentCardList attachments={[document('guarantee.pdf', 245_000), document('فاکتور خرید.pdf', 0)]} />
    </Column>
  )
}
