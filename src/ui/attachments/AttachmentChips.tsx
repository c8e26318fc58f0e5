import { useCopyText } from '#core/theme/copy-text.ts'
import { formatFileSize } from '#ui/format/numbers.ts'
import { CloseIcon, DocumentIcon, Icon, ImageIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AttachmentChips.module.css'
import { mimeTypeForFileName } from './attachment-rules.ts'

interface AttachmentChipsProps {
  files: readonly Pick<File, 'name' | 'size'>[]
  onRemove: (index: number) => void
}

/** The files picked for sending. */
export function AttachmentChips({ files, onRemove }: AttachmentChipsProps) {
  const copyText = useCopyText()
  return (
    <ul className={styles.chips}>
      {files.map(({ name, size }, index) => (
        <li key={`${index} ${name}`} className={styles.chip}>
          <Icon icon={mimeTypeForFileName(name) === 'application/pdf' ? DocumentIcon : ImageIcon} size={18} />
          <span dir="ltr" className={styles.label}>
            <Text type="label-2" lines={1} dir="auto">
              {name}
            </Text>
            <Text type="label-2">{`· ${formatFileSize(size)}`}</Text>
          </span>
          <button
            type="button"
            className={styles.remove}
            title={`${copyText('حذف')} ${name}`}
            onClick={() => onRemove(index)}
          >
            <Icon icon={CloseIcon} size={16} />
          </button>
        </li>
      ))}
    </ul>
  )
}
