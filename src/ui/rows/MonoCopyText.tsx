import { useCopyText } from '#core/theme/copy-text.ts'
import { CopyIcon, Icon } from '#ui/icons.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { FitText } from '#ui/text/FitText.tsx'
import { Text, type TextProps } from '#ui/text/Text.tsx'
import styles from './MonoCopyText.module.css'

interface MonoCopyTextProps extends Pick<TextProps, 'type' | 'weight' | 'color' | 'lines'> {
  text: string
  copyable?: boolean
  /** A secret: it leaves the clipboard again after a minute. */
  sensitive?: boolean
  copiedMessage?: string
}

const persianLetter = /\p{Script=Arabic}/u

/** A code, number or address, left to right in letters of one width; a Persian name keeps its own. */
export function MonoCopyText(props: MonoCopyTextProps) {
  const { text, copyable = false, sensitive = false, copiedMessage, lines, ...look } = props
  const copyText = useCopyText()
  const type = { ...look, mono: !persianLetter.test(text), dir: 'ltr', children: text } as const
  const code = lines ? <Text {...type} lines={lines} /> : <FitText {...type} smallest={0.5} />
  if (!copyable) return code
  return (
    <button
      type="button"
      className={styles.copy}
      onClick={() => void ClipboardCopier.copy(text, { isSensitive: sensitive, message: copiedMessage })}
    >
      {code}
      <Icon icon={CopyIcon} size={16} color="text-muted" label={copyText('کپی')} />
    </button>
  )
}
