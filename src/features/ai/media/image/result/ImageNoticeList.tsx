/*
 * Lists the notices that came with a result, giving those on generated detail more weight than the
 * rest.
 */
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { AiIcon, InfoIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiImageNotice } from '../ai-image.ts'

/** What the user should know of a result, most of all which details were made up. */
export function ImageNoticeList({ notices }: { notices: readonly AiImageNotice[] }) {
  // Notices of mere whitespace are dropped before the count, so that they don't leave an empty
  // column behind. The code serves as the React key, so codes need to differ within a list.
  const shown = notices.filter(({ text }) => text.trim() !== '')
  if (shown.length === 0) return null
  return (
    <Column gap={8}>
      {shown.map(({ code, text }) =>
        code === 'generated_detail' ? (
          <ToneLine key={code} icon={AiIcon} tone="accent" data-testid={`notice-${code}`}>
            <Text weight={600}>{text.trim()}</Text>
          </ToneLine>
        ) : (
          <ToneLine key={code} icon={InfoIcon} tone="info" data-testid={`notice-${code}`}>
            {text.trim()}
          </ToneLine>
        ),
      )}
    </Column>
  )
}
