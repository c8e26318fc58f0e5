import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'

interface StartIntroductionProps {
  tool: Pick<AiToolDefinition, 'description' | 'notice'>
  /** That the tool works on an earlier result, which shows nowhere. */
  sourceNote?: string | false
}

/** What stands above the first step of a tool that takes several. */
export function StartIntroduction({ tool, sourceNote }: StartIntroductionProps) {
  return (
    <Column gap={6}>
      <Text color="text-secondary" lineHeight={1.8} onPage>
        {tool.description}
      </Text>
      {tool.notice && (
        <Text type="body-3" color="text-muted" lineHeight={1.7}>
          {tool.notice}
        </Text>
      )}
      {sourceNote && (
        <Text type="body-3" color="text-muted">
          {sourceNote}
        </Text>
      )}
    </Column>
  )
}
