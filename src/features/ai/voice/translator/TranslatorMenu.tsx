/*
 * Puts together the translator's top bar from the user's access, the config and the result on
 * screen. The glossary, the history and deleting are for customers only, while starting a new
 * translation is open to everyone. Apart from the glossary, which is a page of its own, the
 * presses act on the `TranslatorState` that the screen shares with its form.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import { ToolMenu } from '#features/ai/hub/texts/ToolMenu.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { BookIcon, LanguagesIcon } from '#ui/icons.tsx'
import { openMyTranslations } from './TranslationHistorySheet.tsx'
import type { TranslatorState } from './translator-state.ts'

/** The top bar's buttons: the user's own words, earlier translations, and what is seldom needed. */
export function TranslatorMenu({ tool, state }: { tool: AiToolDefinition; state: TranslatorState }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isCustomer = useToolAccess(tool) === 'customer'
  // `shown` is the result on screen. Without one there is no run id to delete, so the menu gets no
  // entry for it.
  const { config, shown } = useNotifierState(state)
  // The config may come without a glossary; its button then stays away even for a customer.
  const { glossary } = config
  return (
    <>
      {isCustomer && glossary && (
        <IconButton
          icon={BookIcon}
          size={22}
          label={copyText('واژه‌نامهٔ من')}
          onPress={() => void navigator.push(glossary.path)}
          data-testid="translator-glossary"
        />
      )}
      {isCustomer && (
        <HistoryButton
          actions={state.actions}
          label={copyText('ترجمه‌های من')}
          onPress={() => void openMyTranslations(state)}
          data-testid="translator-history"
        />
      )}
      <ToolMenu
        actions={state.actions}
        name="translator"
        fresh={{ label: copyText('ترجمهٔ جدید'), icon: LanguagesIcon, onPress: () => state.startNew() }}
        remove={
          isCustomer &&
          shown !== undefined && {
            label: copyText('حذف از تاریخچه'),
            onPress: () => void state.deleteFromHistory(shown.run.runId),
          }
        }
      />
    </>
  )
}
