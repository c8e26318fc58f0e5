import { CopyIcon, Icon } from '#ui/icons.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { FitText } from '#ui/text/FitText.tsx'
import styles from './activation.module.css'

interface CopyBoxProps {
  value: string
  /** Read aloud in place of the value. */
  label: string
  copiedMessage: string
  /** A code: it stands out, and leaves the clipboard again after a minute. */
  isCode?: boolean
  /** What nobody needs any more. */
  faded?: boolean
  'data-testid'?: string
}

/** What the user came for, large: a touch anywhere copies it. */
export const CopyBox = ({ value, label, copiedMessage, isCode = false, faded = false, ...rest }: CopyBoxProps) => (
  <button
    {...rest}
    type="button"
    dir="ltr"
    className={`${styles.copyBox} ${isCode ? styles.code : ''}`}
    aria-label={label}
    onClick={() => void ClipboardCopier.copy(value, { isSensitive: isCode, message: copiedMessage })}
  >
    <FitText type={isCode ? 'heading-1' : 'heading-2'} mono color={faded ? 'text-secondary' : 'text'}>
      {value}
    </FitText>
    <Icon icon={CopyIcon} size={20} color="readable-accent" />
  </button>
)
