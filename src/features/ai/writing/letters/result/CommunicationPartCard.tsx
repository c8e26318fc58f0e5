/*
 * Draws one part of a text as a card, with its buttons in the header and the text or a note of
 * emptiness below. It holds no state: what can be pressed follows from the props, and each press
 * goes to the parent's callbacks. Locking stops rewriting and editing but not copying, so a text
 * stays usable while something else runs.
 */
import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CopyIcon, EditIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { directionOfLanguage } from '#ui/text/text-direction.ts'
import { partDisplayText } from '../communication.ts'
import styles from './result.module.css'

interface CommunicationPartCardProps {
  /**
   * Names the part in the test ids and decides the type size: 'subject' is set as a heading, all
   * others as body text.
   */
  part: string
  label: string
  /**
   * The text as stored; it is prepared for display only when drawn, by `partDisplayText`.
   */
  text: string
  /**
   * The language of the text, not of the app; it sets the reading direction of the text alone.
   */
  language: string
  /** It is being written again. */
  isBusy: boolean
  /**
   * Separate from `isBusy`, which only adds the spinner. A card that is busy but not locked could
   * still be pressed.
   */
  isLocked: boolean
  onCopy: () => void
  /** Only for parts that can be written again. */
  onRewrite?: () => void
  onEdit: () => void
  /** More that belongs to this part. */
  children?: ReactNode
}

/** One part of a written text, such as its greeting. */
export function CommunicationPartCard(props: CommunicationPartCardProps) {
  const { part, label, text, language, isBusy, isLocked, onCopy, onRewrite, onEdit, children } = props
  const copyText = useCopyText()
  // Spaces and line breaks alone count as blank. A blank part has no copy button but keeps its
  // edit button, so that it can be filled by hand.
  const isBlank = text.trim() === ''
  // Shared by the rewrite and edit buttons, so both look inactive exactly when their `onPress` is
  // withheld.
  const color = isLocked ? 'text-muted' : 'readable-accent'
  return (
    <AppCard padding={{ start: 16, end: 6, top: 2, bottom: 14 }} data-testid={`part-${part}`}>
      <Row>
        <Text as="h3" type="label-2" color="readable-accent" style={{ flex: 1 }}>
          {label}
        </Text>
        {isBusy && (
          <span style={{ padding: 8 }}>
            <Spinner size={16} stroke={2} />
          </span>
        )}
        {!isBlank && (
          <IconButton
            icon={CopyIcon}
            size={18}
            color="readable-accent"
            label={copyText('کپی')}
            onPress={onCopy}
            data-testid={`part-copy-${part}`}
          />
        )}
        {onRewrite && (
          <IconButton
            icon={RetryIcon}
            size={18}
            color={color}
            label={copyText('نوشتن دوباره')}
            onPress={isLocked ? undefined : onRewrite}
            data-testid={`part-rewrite-${part}`}
          />
        )}
        <IconButton
          icon={EditIcon}
          size={18}
          color={color}
          label={copyText('ویرایش')}
          onPress={isLocked ? undefined : onEdit}
          data-testid={`part-edit-${part}`}
        />
      </Row>
      <Column gap={12} style={{ paddingInlineEnd: 10 }}>
        {isBlank ? (
          <Text type="body-3" color="text-muted">
            {copyText('خالی')}
          </Text>
        ) : (
          <Text
            as="div"
            type={part === 'subject' ? 'heading-5' : 'body-1'}
            lineHeight={1.8}
            dir={directionOfLanguage(language)}
            className={styles.text}
            data-selectable
            data-testid={`part-text-${part}`}
          >
            {partDisplayText(text, language)}
          </Text>
        )}
        {children}
      </Column>
    </AppCard>
  )
}
