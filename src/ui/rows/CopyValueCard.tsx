import type { ReactNode } from 'react'
import { wrapCodes } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { pressProps } from '#ui/buttons/press-props.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CopyIcon, Icon, type IconDrawing } from '#ui/icons.tsx'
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
  /** For a value that is not what is shown, such as one that is hidden. */
  onCopy?: () => void
  /** A `ValueButton` before the one that copies. */
  action?: ReactNode
  'data-testid'?: string
}

/** In letters: a longer value would become too small to read on one line. */
const longestLine = 32

/** Then someone wrote it by hand, in sentences. */
const persianLetter = /\p{Script=Arabic}/u

export function CopyValueCard(props: CopyValueCardProps) {
  const { value, label, sensitive = false, copyButton = true, prominent = false, copiedMessage, action } = props
  const copyText = useCopyText()
  const copy = () => void ClipboardCopier.copy(value, { isSensitive: sensitive, message: copiedMessage })
  const isLong = value.length > longestLine || value.includes('\n')
  const isWritten = persianLetter.test(value)
  const Value = isLong ? Text : FitText
  const card = (
    <div data-testid={props['data-testid']} className={`${styles.card} ${prominent ? styles.prominent : ''}`}>
      <Value
        dir={isWritten ? 'auto' : 'ltr'}
        data-selectable
        type={prominent && !isLong ? 'heading-4' : 'heading-6'}
        weight={800}
        align={isWritten ? 'start' : 'center'}
        mono={!isWritten}
        style={{
          flex: 1,
          minInlineSize: 0,
          whiteSpace: isLong ? 'pre-line' : undefined,
          letterSpacing: isWritten ? undefined : prominent ? 1.2 : 0.4,
        }}
      >
        {isWritten ? wrapCodes(value) : value}
      </Value>
      {(action || copyButton) && (
        <div className={styles.buttons}>
          {action}
          {copyButton && (
            <ValueButton
              icon={CopyIcon}
              iconSize={prominent ? 20 : 18}
              label={copyText('کپی')}
              onPress={props.onCopy ?? copy}
            />
          )}
        </div>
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

interface ValueButtonProps {
  icon: IconDrawing
  iconSize?: number
  label: string
  isBusy?: boolean
  onPress: () => void
}

/** What can be done with the value of a `CopyValueCard`. */
export const ValueButton = ({ icon, iconSize = 18, label, isBusy = false, onPress }: ValueButtonProps) => (
  <button type="button" aria-label={label} className={styles.button} {...pressProps(onPress, isBusy)}>
    {isBusy ? <Spinner size={iconSize} stroke={2} /> : <Icon icon={icon} size={iconSize} />}
    <FitText type="label-3" color="inherit">
      {label}
    </FitText>
  </button>
)
