import { type ReactNode, useState } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CheckIcon, CopyIcon, EditIcon, ShareIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { PartsEditingContext } from './PartsEditingContext.ts'
import { ResultBar, type ResultStep } from './ResultBar.tsx'

interface ResultSheetProps {
  /** What it is, in a few words, such as "ایمیل · رسمی". */
  about?: string
  /** The text as it will be read, mostly in `ResultPart`s. */
  children: ReactNode
  /** Without it there is nothing to copy yet. */
  onCopy?: () => void
  onShare?: () => void
  /** "parts" has the user open the `ResultPart`s; else what opens an editor for all of it. */
  edit?: 'parts' | (() => void)
  /** What else can be done to the whole text, the most frequent first. */
  steps?: readonly (ResultStep | false)[]
  /** What is seldom needed: checks, versions, whether it has helped. It may hold `ResultPart`s too. */
  below?: ReactNode
  'data-testid'?: string
}

/**
 * A finished text: one sheet that reads as it will be sent, and a bar that stays in sight with what is done to it. Give
 * it the text's id as `key`, and what lies around it `flex: '1 0 auto'`: below a short text the bar stays at the end of
 * the page.
 */
export function ResultSheet(props: ResultSheetProps) {
  const { about, children, onCopy, onShare, edit, steps = [], below } = props
  const copyText = useCopyText()
  const [isEditing, setEditing] = useState(false)
  const editStep: ResultStep = isEditing
    ? { icon: CheckIcon, label: copyText('تمام'), onPress: () => setEditing(false), 'data-testid': 'result-edit-done' }
    : {
        icon: EditIcon,
        label: copyText('ویرایش'),
        onPress: edit === 'parts' ? () => setEditing(true) : edit,
        'data-testid': 'result-edit',
      }
  return (
    <PartsEditingContext value={isEditing}>
      <Column gap={16} style={{ flex: '1 0 auto' }}>
        <AppCard padding={{ x: 20, y: 16 }} data-testid={props['data-testid'] ?? 'result-sheet'}>
          <Column gap={isEditing ? 8 : 16}>
            {about && (
              <Text type="label-3" color="text-muted" data-testid="result-about">
                {wrapLtrRuns(about)}
              </Text>
            )}
            {children}
          </Column>
        </AppCard>
        {below}
        <ResultBar
          main={{ icon: CopyIcon, label: copyText('کپی'), onPress: onCopy, 'data-testid': 'result-copy' }}
          steps={[
            onShare && {
              icon: ShareIcon,
              label: copyText('ارسال'),
              onPress: onCopy && onShare,
              'data-testid': 'result-share',
            },
            edit && editStep,
            ...steps,
          ]}
        />
      </Column>
    </PartsEditingContext>
  )
}
