import { useCopyText } from '#core/theme/copy-text.ts'
import { aiToolIcon } from '#features/ai/hub/tools/ai-tool-icon.ts'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import type { ShareAction } from './shared-content.ts'

interface ShareActionSheetProps {
  actions: readonly ShareAction[]
  onChoose: (action: ShareAction) => void
}

export function ShareActionSheet({ actions, onChoose }: ShareActionSheetProps) {
  const copyText = useCopyText()
  return (
    <Column>
      {actions.map((action) => (
        <ActionRow
          key={`${action.icon} ${action.label}`}
          data-testid={`share-${action.icon}`}
          leading={<Icon icon={aiToolIcon(action.icon)} color="accent" />}
          title={copyText(action.label)}
          onPress={() => onChoose(action)}
          chevron={false}
        />
      ))}
    </Column>
  )
}
