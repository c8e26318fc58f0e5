/*
 * Renders the buttons of the writer's top bar: the history, the writing preferences and a menu for
 * starting anew or deleting. They hold no state and act through the shared screen state or the
 * navigator. The component follows both the state and its open document, so the entries that
 * depend on them come and go with them.
 */
import { Signature, SquarePen } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import { ToolMenu } from '#features/ai/hub/texts/ToolMenu.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { historyTitle, openHistory } from './CommunicationHistorySheet.tsx'
import { typeWord } from './communication-config.ts'
import type { CommunicationWriterScreenState } from './communication-writer-screen-state.ts'

interface WriterActionsProps {
  tool: AiToolDefinition
  state: CommunicationWriterScreenState
}

/** The top bar's buttons: earlier texts, the signature, and what is seldom needed. */
export function WriterActions({ tool, state }: WriterActionsProps) {
  const copyText = useCopyText()
  // The preferences page is told the tool in its query: for the slug "letter_writer" the path ends
  // in "?tool=letter_writer".
  const navigator = useNavigator()
  // The preferences button needs both this and the 'preferences' feature in the config; either one
  // alone does not show it.
  const isCustomer = useToolAccess(tool) === 'customer'
  const { config } = useNotifierState(state)
  // Undefined while no text is open. The menu then gets `false` for `remove` in place of an entry,
  // so there is no delete without a document to act on.
  const open = useNotifierState(state.document)
  return (
    <>
      <HistoryButton
        actions={state.actions}
        label={historyTitle(config)}
        onPress={() => void openHistory(state)}
        data-testid="communication-history"
      />
      {isCustomer && config.features.has('preferences') && (
        <IconButton
          icon={Signature}
          size={22}
          label={copyText('امضا و ترجیح‌های نوشتن')}
          onPress={() => void navigator.push(`/ai/writing-preferences?tool=${tool.slug}`)}
          data-testid="communication-preferences"
        />
      )}
      <ToolMenu
        actions={state.actions}
        name="communication"
        fresh={{
          label: copyText('{x} تازه', { x: typeWord(config) }),
          icon: SquarePen,
          onPress: () => state.startNew(),
        }}
        remove={open !== undefined && { label: copyText('حذف'), onPress: () => void state.deleteCommunication(open) }}
      />
    </>
  )
}
