/*
 * Decides from the user's access, the open presentation and the busy flag which entries the page's
 * menu offers. Whoever is not a customer gets no history button, and neither rename nor delete,
 * but the entry for a new presentation is passed in every case. The work itself is left to `state`
 * and the sheet functions.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import { ToolMenu } from '#features/ai/hub/texts/ToolMenu.tsx'
import { AddIcon, EditIcon } from '#ui/icons.tsx'
import type { BuilderViewProps } from './presentation-builder-state.ts'
import { changeTitle, deletePresentation, openHistory } from './presentation-sheets.tsx'
import { useIsBusy } from './use-is-busy.ts'

/** The page's way to earlier presentations, and what can be done with the open one as a whole. */
export function PresentationMenu({ tool, state, onNew }: BuilderViewProps & { onNew: () => void }) {
  const copyText = useCopyText()
  const isCustomer = useToolAccess(tool) === 'customer'
  const presentation = useNotifierState(state.document)
  const isBusy = useIsBusy(state)
  // Narrows both conditions into one value: rename and delete need a customer and a loaded
  // presentation. Rename also waits until the state is no longer busy, while delete does not.
  const open = isCustomer ? presentation : undefined
  return (
    <>
      {isCustomer && (
        <HistoryButton
          actions={state.actions}
          label={copyText('ارائه‌های من')}
          onPress={() => void openHistory(state)}
          data-testid="presentation-history"
        />
      )}
      <ToolMenu
        actions={state.actions}
        name="presentation"
        fresh={{
          label: copyText('ارائهٔ جدید'),
          icon: AddIcon,
          // `onNew` scrolls the page up, since starting anew from an empty first step may change
          // nothing that the screen's own scroll effect watches.
          onPress: () => {
            state.startNew()
            onNew()
          },
        }}
        more={[
          open !== undefined &&
            !isBusy && {
              label: copyText('تغییر نام'),
              icon: EditIcon,
              onPress: () => void changeTitle(state, open),
              'data-testid': 'presentation-rename',
            },
        ]}
        remove={
          open !== undefined && { label: copyText('حذف ارائه'), onPress: () => void deletePresentation(state, open) }
        }
      />
    </>
  )
}
