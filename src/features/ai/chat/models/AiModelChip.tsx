/*
 * A button that shows which model is selected. The name is looked up in the watched catalog, so it
 * appears by itself once the catalog is there. Until then, or if the selection isn't in it, the
 * chip has a general name and no logo. Without a handler it is disabled.
 */
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ExpandIcon, Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import { automaticSelection } from '../conversation/saved-selections.ts'
import { ModelLogo } from '../ModelLogo.tsx'
import styles from './AiModelChip.module.css'
import { findModel } from './ai-model-catalog.ts'
import { modelCatalogProvider } from './providers.ts'

interface AiModelChipProps {
  /** A model's value, or `automaticSelection`. */
  selection: string
  /** Without it the chip only tells who answers. */
  onPress?: () => void
}

/** Names who answers, and opens the choice. */
export function AiModelChip({ selection, onPress }: AiModelChipProps) {
  const copyText = useCopyText()
  const isAutomatic = selection === automaticSelection
  const { value: catalog } = useWatch(modelCatalogProvider)
  // Undefined has three causes: automatic choice, no catalog yet, or a value that the catalog
  // doesn't hold. Only the first has a name of its own below; the other two share the general one.
  const model = isAutomatic || !catalog ? undefined : findModel(catalog, selection)
  const name = isAutomatic ? copyText('خودکار') : (model?.name ?? copyText('مدل انتخابی'))
  return (
    <button
      type="button"
      data-testid="ai-model-chip"
      className={styles.chip}
      aria-label={`${copyText('مدل: ')}${name}${copyText('. تغییر مدل')}`}
      disabled={!onPress}
      onClick={onPress}
    >
      {model && <ModelLogo logo={model.logo} size={20} />}
      <Text type="label-3" weight={700} color="text" lines={1} className={styles.name}>
        {name}
      </Text>
      <Icon icon={ExpandIcon} size={15} color="text-muted" />
    </button>
  )
}
