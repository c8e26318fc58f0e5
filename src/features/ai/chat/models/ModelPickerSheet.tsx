/*
 * Shows the content of the model sheet: a title row with a close button, and below it the choices
 * once the catalog has loaded. The sheet keeps no choice of its own. A result goes from
 * `ModelChoices` through `choose` to `close`, which hands it to whoever opened the sheet, while
 * the close button calls `close` without a result.
 */
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { haptics } from '#platform/haptics.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { AiIcon, CloseIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import type { CloseOverlay } from '#ui/overlays/overlay-stack.ts'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { SheetGrabHandle } from '#ui/surfaces/SheetGrabHandle.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ModelPickerResult } from './ai-model-catalog.ts'
import { ModelChoices, type ModelChoicesProps } from './ModelChoices.tsx'
import { modelCatalogProvider } from './providers.ts'
import { placeholderModelCatalog } from './sample-model-catalog.ts'

/**
 * Both props pass through untouched to `ModelChoices`; the catalog and the handler are added here.
 */
interface ModelPickerSheetProps extends Pick<ModelChoicesProps, 'current' | 'reasoningEnabled'> {
  close: CloseOverlay<ModelPickerResult>
}

export function ModelPickerSheet({ close, ...props }: ModelPickerSheetProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // Watched, so the sheet redraws when loading ends, fails or starts again after the retry below
  // has invalidated the provider.
  const catalog = useWatch(modelCatalogProvider)
  // Only a real choice gives the haptic click; closing by the button skips it.
  const choose = (result: ModelPickerResult) => {
    haptics.selectionClick()
    close(result)
  }
  return (
    <>
      <SheetGrabHandle />
      <Row gap={8} padding={{ start: 16, end: 4 }}>
        <Icon icon={AiIcon} size={20} color="accent" />
        <Text as="h2" type="heading-5" weight={800} style={{ flex: 1 }}>
          {copyText('انتخاب مدل')}
        </Text>
        <IconButton icon={CloseIcon} size={20} label={copyText('بستن')} onPress={() => close()} />
      </Row>
      <AsyncValueView
        value={catalog}
        sample={placeholderModelCatalog}
        onRetry={() => container.invalidate(modelCatalogProvider)}
      >
        {(loaded) => <ModelChoices {...props} catalog={loaded} onChoose={choose} />}
      </AsyncValueView>
    </>
  )
}
