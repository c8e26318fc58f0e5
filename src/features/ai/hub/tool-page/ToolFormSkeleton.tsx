import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'

/** What nearly every tool begins with: what it does, a field, some choices and a button. */
export function ToolFormSkeleton() {
  const copyText = useCopyText()
  return (
    <Column gap={16} role="status" aria-label={copyText('در حال بارگذاری')}>
      <Row gap={12}>
        <SkeletonBlock width={48} height={48} radius="var(--radius-md)" />
        <Column grow gap={8}>
          <SkeletonBlock height={14} />
          <SkeletonBlock width="60%" height={14} />
        </Column>
      </Row>
      <SkeletonBlock height={176} radius="var(--radius-md)" />
      <SkeletonBlock width={90} height={14} />
      <Row gap={8}>
        {[96, 72, 84].map((width) => (
          <SkeletonBlock key={width} width={width} height={40} radius={999} />
        ))}
      </Row>
      <SkeletonBlock height={52} radius="var(--radius-md)" />
    </Column>
  )
}
