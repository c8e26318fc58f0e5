/*
 * Lets the user pick who answers and, where possible, how long the model thinks. Search text and
 * category are local state and only narrow the list; the choice itself belongs to the parent,
 * which gets it through `onChoose` and hands it back as `current`. The automatic card stands
 * outside the filtered list, so it remains available when a search finds nothing.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { hideKeyboard } from '#ui/fields/hide-keyboard.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { automaticSelection } from '../conversation/saved-selections.ts'
import { AutoModelCard } from './AutoModelCard.tsx'
import { type AiModelCatalog, findModel, type ModelPickerResult } from './ai-model-catalog.ts'
import styles from './ModelChoices.module.css'
import { ModelOptionRow } from './ModelOptionRow.tsx'
import { ReasoningModeChips } from './ReasoningModeChips.tsx'
import { searchModels } from './search-models.ts'

export interface ModelChoicesProps {
  catalog: AiModelCatalog
  current: ModelPickerResult
  /** The user may choose how long a model thinks. */
  reasoningEnabled: boolean
  /**
   * Gets the whole result each time, not just the part that changed: picking a model keeps the
   * reasoning mode, and picking a mode keeps the model.
   */
  onChoose: (result: ModelPickerResult) => void
}

export function ModelChoices({ catalog, current, reasoningEnabled, onChoose }: ModelChoicesProps) {
  const copyText = useCopyText()
  const [query, setQuery] = useState('')
  // A position in `catalog.categories`, not a key, because `searchModels` takes it so. It starts
  // at the first category, and with a single category there are no chips to change it.
  const [categoryIndex, setCategoryIndex] = useState(0)
  const { selection } = current
  // The chosen model may be missing from this list when the filter excludes it. It stays chosen,
  // as nothing here resets `current`.
  const models = searchModels(catalog, query, categoryIndex)
  // Automatic choice counts as able to reason, though no model is known yet. A selection that the
  // catalog doesn't hold gives undefined, which hides the mode chips just as a model without
  // support does.
  const canReason = selection === automaticSelection || findModel(catalog, selection)?.supportsReasoning

  return (
    <div className={styles.choices}>
      <div className={styles.search}>
        <SearchBox hint={copyText('جست‌وجوی مدل')} instant onSearch={setQuery} data-testid="model-search" />
        {catalog.categories.length > 1 && (
          <ScrollStrip gap={6}>
            {catalog.categories.map(({ key, name }, index) => (
              <SelectChip
                key={key}
                label={name}
                selected={index === categoryIndex}
                onPress={() => setCategoryIndex(index)}
              />
            ))}
          </ScrollStrip>
        )}
      </div>
      <div className={styles.list} onTouchMove={hideKeyboard}>
        {reasoningEnabled && canReason && (
          <ReasoningModeChips
            selected={current.reasoningMode ?? 'auto'}
            onChoose={(reasoningMode) => onChoose({ selection, reasoningMode })}
          />
        )}
        <AutoModelCard
          selected={selection === automaticSelection}
          onPress={() => onChoose({ ...current, selection: automaticSelection })}
        />
        {models.length === 0 && (
          <Text color="text-secondary" align="center" style={{ paddingBlock: 24 }}>
            {copyText('مدلی با این مشخصات پیدا نشد.')}
          </Text>
        )}
        {models.map((model) => (
          <ModelOptionRow
            key={model.value}
            model={model}
            selected={model.value === selection}
            onPress={() => onChoose({ ...current, selection: model.value })}
          />
        ))}
      </div>
    </div>
  )
}
