import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import { showVersions } from '#features/ai/hub/texts/show-versions.tsx'
import { ToolMenu } from '#features/ai/hub/texts/ToolMenu.tsx'
import { AddIcon, CopyIcon, EditIcon, LayersIcon } from '#ui/icons.tsx'
import { copyDocumentText, deleteDocument } from './document-actions.ts'
import { changeTitle, openHistory } from './document-sheets.tsx'
import { isReady } from './records/written-document.ts'
import { historyTitle } from './research-tool.ts'
import type { WriterViewProps } from './research-writer-screen-state.ts'

/** The page's way to earlier texts, and what can be done with the open one. */
export function WriterMenu({ tool, config, state }: WriterViewProps) {
  const copyText = useCopyText()
  const isCustomer = useToolAccess(tool) === 'customer'
  const document = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  const isBusy = action !== undefined
  const { isResearch } = config
  const readable = document && isReady(document) && !isBusy ? document : undefined
  return (
    <>
      {isCustomer && (
        <HistoryButton
          actions={state.actions}
          label={copyText(historyTitle(isResearch))}
          onPress={() => void openHistory(state)}
          data-testid="writing-history"
        />
      )}
      <ToolMenu
        actions={state.actions}
        name="writing"
        fresh={{
          label: copyText(isResearch ? 'تحقیق جدید' : 'مقالهٔ جدید'),
          icon: AddIcon,
          onPress: () => state.startNew(),
        }}
        more={[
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
              label: copyText('نسخه‌ها'),
              icon: LayersIcon,
              onPress: () => void showVersions(state, readable),
              'data-testid': 'writing-versions',
            },
        ]}
        remove={
          document !== undefined &&
          isCustomer && {
            label: copyText(isResearch ? 'حذف تحقیق' : 'حذف مقاله'),
            onPress: () => void deleteDocument(state, document),
          }
        }
      />
    </>
  )
}
