/*
 * Shows code in a frame with its language, a button to copy it and a spinner while more is to
 * come. The code is cut into pieces of a fixed number of lines, each drawn as an element of its
 * own.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CodeIcon, CopyIcon, Icon } from '#ui/icons.tsx'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { Text } from '#ui/text/Text.tsx'
import styles from './CodeBlockView.module.css'
import { isolatePersian } from './isolate-persian.tsx'

interface CodeBlockViewProps {
  code: string
  language?: string | null
  /** False while more is to come. */
  closed?: boolean
}

export function CodeBlockView({ code, language, closed = true }: CodeBlockViewProps) {
  const copyText = useCopyText()
  // Copies the string as it was given, not the drawn pieces with their added line ends.
  const copy = () => void ClipboardCopier.copy(code, { message: copyText('کد کپی شد') })
  return (
    <div dir="ltr" className={styles.frame}>
      <div className={styles.header}>
        <Icon icon={CodeIcon} size={16} color="text-muted" />
        <Text type="label-3" mono lines={1} color="text-secondary" className={styles.language}>
          {language || 'code'}
        </Text>
        {!closed && <Spinner size={12} stroke={1.6} color="text-muted" />}
        <IconButton
          icon={CopyIcon}
          label={copyText('کپی کد')}
          size={18}
          color="text-secondary"
          onPress={code ? copy : undefined}
        />
      </div>
      <pre className={styles.code} data-selectable>
        {inPieces(code || ' ').map((piece, index) => (
          <CodePiece key={index} text={piece} />
        ))}
      </pre>
    </div>
  )
}

/**
 * Changing this moves the borders of the pieces but not the code shown: 45 lines make pieces of
 * 20, 20 and 5.
 */
const linesOfPiece = 20

/** While code grows, only its last piece is laid out again. */
function inPieces(code: string): string[] {
  // `split` gives at least one line, so there is at least one piece. Text added at the end leaves
  // full pieces and their index keys as they were.
  const lines = code.split('\n')
  const pieces = Math.ceil(lines.length / linesOfPiece)
  return Array.from({ length: pieces }, (_, index) =>
    lines.slice(index * linesOfPiece, (index + 1) * linesOfPiece).join('\n'),
  )
}

// The line end keeps an empty last line; by itself it makes none.
const CodePiece = ({ text }: { text: string }) => <code className={styles.piece}>{isolatePersian(`${text}\n`)}</code>
