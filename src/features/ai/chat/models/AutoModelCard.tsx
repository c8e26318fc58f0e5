/*
 * Presents automatic choice as a card like those of the models, with a fixed name and explanation
 * and no logo. It keeps no state: the parent says whether it is selected and handles the press.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Text } from '#ui/text/Text.tsx'
import { ModelCard } from './ModelCard.tsx'

/** Leaves the choice to the server. */
export function AutoModelCard({ selected, onPress }: { selected: boolean; onPress: () => void }) {
  const copyText = useCopyText()
  return (
    <ModelCard logo={null} selected={selected} onPress={onPress} padding={16} data-testid="model-auto">
      <Text type="heading-6" weight={800}>
        {copyText('خودکار')}
      </Text>
      <Text type="body-3">{copyText('برای هر پیام، مناسب‌ترین مدل از نظر کیفیت و هزینه انتخاب می‌شود.')}</Text>
    </ModelCard>
  )
}
