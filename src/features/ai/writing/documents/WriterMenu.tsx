import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AddIcon, CopyIcon, DeleteIcon, EditIcon, HistoryIcon, LayersIcon } from '#ui/icons.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { copyDocumentText, deleteDocument } from './document-actions.ts'
import { changeTitle, openHistory, showVersions } from './document-sheets.tsx'
import { isReady } from './records/written-document.ts'
import { historyTitle } from './research-tool.ts'
import type { WriterViewProps } from './research-writer-screen-state.ts'

/** The page's way to earlier texts, and what can be done with the open one. */
export function WriterMenu({ tool, config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const isCustomer = useToolAccess(tool) === 'customer'
  const document = useNotifierState(state.document)
  const { action, isRun } = useNotifierState(state.actions)
  const isBusy = action !== undefined
  const { isResearch } = config
  const readable = document && isReady(document) && !isBusy ? document : undefined
  return (
    <>
      {isCustomer && (
        <IconButton
          icon={HistoryIcon}
          size={22}
          label={copyText(historyTitle(isResearch))}
          onPress={isBusy ? undefined : () => void openHistory(state)}
          data-testid="writing-history"
        />
      )}
      <ActionMenuButton
        label={copyText('گزینهها')}
        disabled={isBusy && !isRun}
        data-testid="writing-menu"
        actions={[
          {
            label: copyText(isResearch ? 'تحقیق جدید' : 'مقالهٔ جدید'),
            icon: AddIcon,
            onPress: () => state.startNew(),
            'data-testid': 'writing-new',
          },
          readable !== undefined && {
            label: copyText('کپی متن'),
            icon: CopyIcon,
            onPress: () => void copyDocumentText(readable),
            'data-testid': 'writing-copy',
          },
          readable !== undefined &&
            isCustomer && {
              label: copyText('تغییر عنوان'),
              icon: EditIcon,
              onPress: () => void changeTitle(state, readable),
              'data-testid': 'writing-rename',
            },
          readable !== undefined &&
            isCustomer && {
              label: copyText('نسخهها'),
              icon: LayersIcon,
              onPress: () => void showVersions(state, readable),
              'data-testid': 'writing-versions',
            },
          document !== undefined &&
            isCustomer && {
              label: copyText(isResearch ? 'حذف تحقیق' : 'حذف مقاله'),
              icon: DeleteIcon,
              danger: true,
              onPress: () => void deleteDocument(state, document),
              'data-testid': 'writing-delete',
            },
        ]}
      />
    </>
  )
}
