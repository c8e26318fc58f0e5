import { ArrowDown, ArrowUp } from 'lucide-react'
import { type ReactNode, useRef } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { holdInPlace } from '#ui/effects/hold-in-place.ts'
import { AddIcon, DeleteIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { showRemoved } from '#ui/overlays/toast.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { ProseField } from '../input/ProseField.tsx'
import { NumberBadge } from '../result/NumberBadge.tsx'
import { movedRow, type OutlineRow, outlineRow, withRowBack } from './outline-row.ts'

interface OutlineRowsProps {
  rows: readonly OutlineRow[]
  /** Gets what is to be done with the rows as they stand by then. */
  onChange: (change: (rows: readonly OutlineRow[]) => readonly OutlineRow[]) => void
  disabled: boolean
  titleLabel: string
  maxTitleLength: number
  /** Beside the row's number: the choice of its kind. */
  kindChoice: (row: OutlineRow, choose: (kind: string) => void) => ReactNode
  addLabel: string
  /** The kind of a row that is added. */
  newKind: string
  maxRows: number
}

/** The parts of an outline, to be changed, put in order, added and removed. One always stays. */
export function OutlineRows(props: OutlineRowsProps) {
  const { rows, onChange, disabled, addLabel, newKind, maxRows } = props
  return (
    <Column gap={8}>
      {rows.map((row, index) => (
        <OutlineRowCard key={row.key} {...props} row={row} index={index} />
      ))}
      {rows.length < maxRows && (
        <AppButton
          variant="ghost"
          icon={AddIcon}
          label={addLabel}
          onPress={disabled ? undefined : () => onChange((rows) => [...rows, outlineRow({ kind: newKind })])}
          data-testid="outline-add"
        />
      )}
    </Column>
  )
}

function OutlineRowCard(props: OutlineRowsProps & { row: OutlineRow; index: number }) {
  const { rows, onChange, disabled, row, index } = props
  const copyText = useCopyText()
  const card = useRef<HTMLDivElement>(null)
  const change = (part: Partial<OutlineRow>) =>
    onChange((rows) => rows.map((other) => (other.key === row.key ? { ...other, ...part } : other)))
  const moveTo = (place: number) =>
    disabled || place < 0 || place >= rows.length
      ? undefined
      : () => holdInPlace(card.current, () => onChange((rows) => movedRow(rows, index, place)))
  const remove = () => {
    onChange((rows) => rows.filter(({ key }) => key !== row.key))
    showRemoved(copyText('حذف شد.'), () => onChange((now) => withRowBack(now, rows, index)))
  }
  return (
    <div ref={card} data-testid={`outline-row-${index + 1}`}>
      <AppCard padding={12}>
        <Column gap={12}>
          <Row>
            <NumberBadge number={index + 1} />
            <div style={{ flex: 1, minInlineSize: 0, paddingInline: 8 }}>
              {props.kindChoice(row, (kind) => change({ kind }))}
            </div>
            <IconButton icon={ArrowUp} size={20} label={copyText('بالاتر')} onPress={moveTo(index - 1)} />
            <IconButton icon={ArrowDown} size={20} label={copyText('پایین‌تر')} onPress={moveTo(index + 1)} />
            <IconButton
              icon={DeleteIcon}
              size={20}
              color="danger"
              label={copyText('حذف')}
              onPress={disabled || rows.length < 2 ? undefined : remove}
            />
          </Row>
          <ProseField
            isTitle
            label={props.titleLabel}
            value={row.title}
            onChange={(title) => change({ title })}
            maxLength={props.maxTitleLength}
            disabled={disabled}
            data-testid="outline-row-title"
          />
          <ProseField
            label={copyText('نکته‌ها')}
            hint={copyText('هر نکته در یک خط')}
            value={row.points}
            onChange={(points) => change({ points })}
            minLines={2}
            maxLines={8}
            disabled={disabled}
            data-testid="outline-row-points"
          />
        </Column>
      </AppCard>
    </div>
  )
}
