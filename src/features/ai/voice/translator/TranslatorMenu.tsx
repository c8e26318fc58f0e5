import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { BookIcon, DeleteIcon, HistoryIcon, LanguagesIcon } from '#ui/icons.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { openMyTranslations } from './TranslationHistorySheet.tsx'
import type { TranslatorState } from './translator-state.ts'

/** The top bar's buttons: the user's own words, earlier translations, and what is seldom needed. */
export function TranslatorMenu({ tool, state }: { tool: AiToolDefinition; state: TranslatorState }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const isCustomer = useToolAccess(tool) === 'customer'
  const { config, shown } = useNotifierState(state)
  const { action, isRun } = useNotifierState(state.actions)
  const { glossary } = config
  const isBusy = action !== undefined
  return (
    <>
      {isCustomer && glossary && (
        <IconButton
          icon={BookIcon}
          size={22}
          label={copyText('واژهنامهٔ من')}
          onPress={() => void navigator.push(glossary.path)}
          data-testid="translator-glossary"
        />
      )}
      {isCustomer && (
        <IconButton
          icon={HistoryIcon}
          size={22}
          label={copyText('ترجمههای من')}
          onPress={isBusy ? undefined : () => void openMyTranslations(state)}
          data-testid="translator-history"
        />
      )}
      <ActionMenuButton
        label={copyText('گزینهها')}
        disabled={isBusy && !isRun}
        data-testid="translator-menu"
        actions={[
          {
            label: copyText('ترجمهٔ جدید'),
            icon: LanguagesIcon,
            onPress: () => state.startNew(),
            'data-testid': 'translator-new',
          },
          isCustomer &&
            shown !== undefined && {
              label: copyText('حذف از تاریخچه'),
              icon: DeleteIcon,
              danger: true,
              onPress: () => void state.deleteFromHistory(shown.run.runId),
              'data-testid': 'translator-delete',
            },
        ]}
      />
    </>
  )
}
