import type { ReactNode } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { DeleteIcon, EditIcon, HideIcon, ShowIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { TermListState } from './term-list-state.ts'

interface TermCardProps {
  term: { readonly id: string; readonly isEnabled: boolean; readonly brandProfileName: string | null }
  state: TermListState
  onEdit: () => void
  /** Turns it on or off. */
  onToggle: () => void
  onDelete: () => void
  /** What the word says, and what is to become of it. */
  children: ReactNode
  /** Where it counts. */
  about?: string
  /** What can be changed without opening it. */
  below?: ReactNode
}

/** A word of a `TermListPage`. */
export function TermCard({ term, state, onEdit, onToggle, onDelete, children, about, below }: TermCardProps) {
  const copyText = useCopyText()
  const { id, isEnabled, brandProfileName } = term
  const isChanging = useNotifierState(state).changing.has(id)
  return (
    <AppCard
      padding={{ x: 16, y: 12 }}
      disabled={isChanging}
      onPress={isChanging ? undefined : onEdit}
      data-testid={`term-${id}`}
    >
      <Row gap={8} align="start">
        <Column grow gap={6}>
          {children}
          {(about || !isEnabled || brandProfileName) && (
            <Row wrap gap={8}>
              {about && (
                <Text type="body-3" color="text-muted">
                  {about}
                </Text>
              )}
              {!isEnabled && <TonePill label={copyText('غیرفعال')} tone="neutral" />}
              {brandProfileName && <TonePill label={brandProfileName} tone="accent" />}
            </Row>
          )}
        </Column>
        <Row flush="end" style={{ marginBlock: -12 }}>
          <ActionMenuButton
            label={copyText('گزینه‌ها')}
            disabled={isChanging}
            data-testid={`term-menu-${id}`}
            actions={[
              { label: copyText('ویرایش'), icon: EditIcon, onPress: onEdit, 'data-testid': 'term-edit' },
              {
                label: copyText(isEnabled ? 'غیرفعال شود' : 'فعال شود'),
                icon: isEnabled ? HideIcon : ShowIcon,
                onPress: onToggle,
                'data-testid': 'term-toggle',
              },
              {
                label: copyText('حذف'),
                icon: DeleteIcon,
                danger: true,
                onPress: onDelete,
                'data-testid': 'term-delete',
              },
            ]}
          />
        </Row>
      </Row>
      {below}
    </AppCard>
  )
}
