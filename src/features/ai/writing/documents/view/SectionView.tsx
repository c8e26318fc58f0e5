/*
 * Draws one section of an article: its heading, an optional menu of actions and its paragraphs,
 * each with a chip if there is something to say of its evidence. The view changes nothing itself.
 * A menu entry reports its action together with the section to `onAction`, and a changed section
 * comes back through the props. The chip's wording comes from the caller's map, its colour and
 * icon from a table in this module.
 */
import { ArrowDown, ArrowUp, BadgeCheck, CircleDashed, PencilLine, ShieldAlert } from 'lucide-react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { toneColors } from '#core/theme/tones.ts'
import { AddIcon, AiIcon, DeleteIcon, EditIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ArticleSection } from '../records/article-content.ts'
import type { WritingSectionAction } from '../section-actions.tsx'
import { CitedParagraph } from './CitedParagraph.tsx'
import styles from './document.module.css'

export interface SectionOptions {
  /** What is said of a paragraph's evidence, by its status. */
  paragraphStatuses: ReadonlyMap<string, string>
  /** The AI may write a section anew. */
  canRewrite: boolean
  /** Nothing runs that changes the text. */
  isEditable: boolean
  /** Without it there is no menu. */
  onAction?: (action: WritingSectionAction, section: ArticleSection) => void
}

interface SectionViewProps extends SectionOptions {
  section: ArticleSection
  /**
   * These two drop "up" and "down" from the menu, since a section does not know its own place. One
   * that is both first and last is offered neither.
   */
  isFirst: boolean
  isLast: boolean
}

export function SectionView(props: SectionViewProps) {
  const { section, isFirst, isLast, paragraphStatuses, canRewrite, isEditable, onAction } = props
  const copyText = useCopyText()
  // A paragraph's id may be missing; its index then serves as the React key. With no paragraphs at
  // all, a hint to write some takes their place.
  const { id, heading, level, paragraphs } = section
  // Builds one menu entry. The action's key also ends up in the test id, so 'addAfter' gives
  // "section-addAfter"; renaming an action changes that id too.
  const entry = (action: WritingSectionAction, label: string, icon: typeof EditIcon, danger = false) => ({
    label: copyText(label),
    icon,
    danger,
    // The menu is rendered only when `onAction` is set, so the optional call here just satisfies
    // the type.
    onPress: () => onAction?.(action, section),
    'data-testid': `section-${action}`,
  })
  // Level 3 gives an h3 with the subsection class; any other level is drawn as an h2.
  return (
    <section className={level === 3 ? styles.subsection : undefined} data-testid={`section-${id}`}>
      <Row align="start">
        <Text as={level === 3 ? 'h3' : 'h2'} type={level === 3 ? 'heading-4' : 'heading-3'} className={styles.heading}>
          {wrapLtrRuns(heading)}
        </Text>
        {onAction && (
          <div className={styles.menu}>
            <ActionMenuButton
              label={copyText('کارهای این بخش')}
              disabled={!isEditable}
              data-testid={`section-menu-${id}`}
              actions={[
                entry('edit', 'ویرایش', EditIcon),
                !isFirst && entry('up', 'انتقال به بالا', ArrowUp),
                !isLast && entry('down', 'انتقال به پایین', ArrowDown),
                entry('addAfter', 'بخش تازه بعد از این', AddIcon),
                canRewrite && entry('regenerate', 'نگارش دوباره با هوش مصنوعی', AiIcon),
                entry('delete', 'حذف بخش', DeleteIcon, true),
              ]}
            />
          </div>
        )}
      </Row>
      <Column gap={14}>
        {paragraphs.map((paragraph, index) => {
          // The label decides whether there is a chip: a status that the map has no label for
          // shows none, even if it has a look below.
          const label = paragraphStatuses.get(paragraph.status ?? '')
          return (
            <div key={paragraph.id ?? index}>
              <CitedParagraph>{paragraph}</CitedParagraph>
              {label && <ParagraphStatusChip status={paragraph.status!} label={label} />}
            </div>
          )
        })}
        {paragraphs.length === 0 && (
          <Text color="text-muted">{copyText('این بخش هنوز متنی ندارد؛ از «ویرایش» بنویسید.')}</Text>
        )}
      </Column>
    </section>
  )
}

/**
 * Tone and icon by status. Wording is not kept here, so a new status needs a label from the caller
 * and, if it is to stand out, an entry in this map.
 */
const statusLooks = new Map([
  ['verified', { tone: 'success', icon: BadgeCheck }],
  ['softened', { tone: 'info', icon: PencilLine }],
  ['unverified', { tone: 'warning', icon: ShieldAlert }],
])

/**
 * For a status that has a label but no entry above, so that it still gets a neutral chip.
 */
const otherLook = { tone: 'neutral', icon: CircleDashed }

/** How well a paragraph is backed. */
function ParagraphStatusChip({ status, label }: { status: string; label: string }) {
  // 'softened' gives the info tone with a pencil, for instance, while a status not in the map
  // takes the neutral look.
  const { tone, icon } = statusLooks.get(status) ?? otherLook
  const { foreground, background } = toneColors(tone)
  return (
    <span className={styles.status} style={{ color: foreground, background }}>
      <Icon icon={icon} size={14} />
      <Text type="label-3" weight={700} color="inherit">
        {label}
      </Text>
    </span>
  )
}
