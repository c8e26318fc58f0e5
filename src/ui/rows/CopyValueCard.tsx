import { useCopyText } from '#core/theme/copy-text.ts'
import { CopyIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './CopyValueCard.module.css'

interface CopyValueCardProps {
  value: string
  label?: string
  /** A secret: it leaves the clipboard again after a minute. */
  sensitive?: boolean
  copyButton?: boolean
  /** The one value that the user came for. */
  prominent?: boolean
  copiedMessage?: string
  'data-testid'?: string
}

/** In letters: a longer value would become too small to read on one line. */
const longestLine = 32

export function CopyValueCard(props: CopyValueCardProps) {
  const { value, label, sensitive = false, copyButton = true, prominent = false, copiedMessage } = props
  const copyText = useCopyText()
  const isLong = value.length > longestLine
  const Value = isLong ? Text : FitText
  const card = (
    <div data-testid={props['data-testid']} className={`${styles.card} ${prominent ? styles.prominent : ''}`}>
      <Value
        dir="ltr"
        data-selectable
        type={prominent && !isLong ? 'heading-4' : 'heading-6'}
        weight={800}
        align="center"
        mono
        style={{ flex: 1, minInlineSize: 0, letterSpacing: prominent ? 1.2 : 0.4 }}
      >
        {value}
      </Value>
      {copyButton && (
        <button
          type="button"
          aria-label={copyText('کپی')}
          className={styles.copy}
          onClick={() => void ClipboardCopier.copy(value, { isSensitive: sensitive, message: copiedMessage })}
        >
          <Icon icon={CopyIcon} size={prominent ? 20 : 18} />
          <Text type="label-3" color="inherit">
            {copyText('کپی')}
          </Text>
        </button>
      )}
    </div>
  )
  if (!label) return card
  return (
    <Column gap={6}>
      <Text type="label-2" color="text-secondary">
        {label}
      </Text>
      {card}
    </Column>
  )
}
