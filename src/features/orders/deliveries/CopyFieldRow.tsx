import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CopyIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './deliveries.module.css'

/** A value under its label, to be copied. */
export function CopyFieldRow({ label, value }: { label: string; value: string }) {
  const copyText = useCopyText()
  return (
    <Column gap={4}>
      <Text type="label-2" color="text-muted">
        {label}
      </Text>
      <div className={styles.field}>
        <MonoCopyText text={value} type="body-2" lines={9} />
        <IconButton
          icon={CopyIcon}
          size={18}
          color="readable-accent"
          label={`${copyText('کپی')} ${label}`}
          onPress={() => void ClipboardCopier.copy(value)}
        />
      </div>
    </Column>
  )
}
