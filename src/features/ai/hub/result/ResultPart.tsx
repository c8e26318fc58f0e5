import { type ReactNode, use } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CopyIcon, EditIcon, RetryIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { PartsEditingContext } from './PartsEditingContext.ts'
import { paragraphs } from './paragraphs.tsx'
import styles from './ResultPart.module.css'

interface ResultPartProps {
  /** Such as "body". */
  part: string
  label: string
  /** As the user reads it. A blank one shows only where it can be filled in. */
  text: string
  direction?: 'rtl' | 'ltr'
  /** It stands out from the text below. */
  isTitle?: boolean
  /** In place of the text, for what isn't prose, such as hashtags. */
  children?: ReactNode
  /** It is being written again. */
  isBusy?: boolean
  isLocked?: boolean
  onCopy?: () => void
  onRewrite?: () => void
  onEdit?: () => void
  /** More for whoever changes this part, such as other wordings. */
  offers?: ReactNode
}

/** A part of a text in a `ResultSheet`: just its words, until the user wants to change something. */
export function ResultPart(props: ResultPartProps) {
  const { part, label, text, direction, isTitle, children, isBusy, isLocked, onCopy, onRewrite, onEdit, offers } = props
  const copyText = useCopyText()
  const isEditing = use(PartsEditingContext)
  const isBlank = text.trim() === ''
  if (isBlank && !isEditing) return null

  const content = isBlank ? (
    <Text type="body-3" color="text-muted">
      {copyText('خالی')}
    </Text>
  ) : (
    (children ?? (
      <Text
        as="div"
        type={isTitle ? 'heading-4' : 'body-1'}
        lineHeight={isTitle ? 1.6 : 1.95}
        dir={direction}
        className={styles.text}
        data-selectable
        data-testid={`part-text-${part}`}
      >
        {paragraphs(text)}
      </Text>
    ))
  )
  if (!isEditing) return <div data-testid={`part-${part}`}>{content}</div>

  const button = (icon: typeof CopyIcon, name: string, onPress: (() => void) | undefined, id: string) => (
    <IconButton icon={icon} size={18} color="readable-accent" label={name} onPress={onPress} data-testid={id} />
  )
  return (
    <section className={styles.open} data-testid={`part-${part}`}>
      <Row>
        <Text as="h3" type="label-2" color="readable-accent" style={{ flex: 1 }}>
          {label}
        </Text>
        {isBusy && (
          <span style={{ padding: 8 }}>
            <Spinner size={16} stroke={2} />
          </span>
        )}
        {!isBlank && onCopy && button(CopyIcon, copyText('کپی {p}', { p: label }), onCopy, `part-copy-${part}`)}
        {onRewrite &&
          !isBlank &&
          button(
            RetryIcon,
            copyText('نوشتن دوبارهٔ {p}', { p: label }),
            isLocked ? undefined : onRewrite,
            `part-rewrite-${part}`,
          )}
        {onEdit &&
          button(EditIcon, copyText('ویرایش {p}', { p: label }), isLocked ? undefined : onEdit, `part-edit-${part}`)}
      </Row>
      {content}
      {offers && <div className={styles.offers}>{offers}</div>}
    </section>
  )
}
