import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AddIcon, DeleteIcon, EditIcon, HistoryIcon } from '#ui/icons.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import type { BuilderViewProps } from './presentation-builder-state.ts'
import { changeTitle, deletePresentation, openHistory } from './presentation-sheets.tsx'
import { useIsBusy } from './use-is-busy.ts'

/** The page's way to earlier presentations, and what can be done with the open one as a whole. */
export function PresentationMenu({ tool, state, onNew }: BuilderViewProps & { onNew: () => void }) {
  const copyText = useCopyText()
  const isCustomer = useToolAccess(tool) === 'customer'
  const presentation = useNotifierState(state.document)
  const { action, isRun } = useNotifierState(state.actions)
  const isBusy = useIsBusy(state)
  const open = isCustomer ? presentation : undefined
  return (
    <>
      {isCustomer && (
        <IconButton
          icon={HistoryIcon}
          size={22}
          label={copyText('ارائههای من')}
          onPress={action === undefined ? () => void openHistory(state) : undefined}
          data-testid="presentation-history"
        />
      )}
      <ActionMenuButton
        label={copyText('گزینهها')}
        disabled={action !== undefined && !isRun}
        data-testid="presentation-menu"
        actions={[
          {
            label: copyText('ارائهٔ جدید'),
            icon: AddIcon,
            onPress: () => {
              state.startNew()
              onNew()
            },
            'data-testid': 'presentation-new',
          },
          open !== undefined &&
            !isBusy && {
              label: copyText('تغییر نام'),
              icon: EditIcon,
              onPress: () => void changeTitle(state, open),
              'data-testid': 'presentation-rename',
            },
          open !== undefined && {
            label: copyText('حذف ارائه'),
            icon: DeleteIcon,
            danger: true,
            onPress: () => void deletePresentation(state, open),
            'data-testid': 'presentation-delete',
          },
        ]}
      />
    </>
  )
}
