import { use } from 'react'
import { PartsEditingContext } from '#features/ai/hub/result/PartsEditingContext.ts'
import { Text } from '#ui/text/Text.tsx'
import { TonePillList } from './TonePillList.tsx'

/** As the post will show them; one by one for whoever changes them. */
export function Hashtags({ tags }: { tags: readonly string[] }) {
  if (use(PartsEditingContext)) return <TonePillList texts={tags} tone="accent" />
  return (
    <Text
      as="div"
      type="body-1"
      color="readable-accent"
      lineHeight={1.95}
      data-selectable
      data-testid="part-text-hashtags"
    >
      {tags.map((tag, index) => (
        // A Latin one would read "sale#" in a Persian line.
        <bdi key={index}>{index === 0 ? tag : ` ${tag}`}</bdi>
      ))}
    </Text>
  )
}
