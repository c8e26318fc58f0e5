import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'

interface AboutToolProps {
  tool: Pick<AiToolDefinition, 'description' | 'notice'>
  /** That the tool works on an earlier result, which shows nowhere. */
  sourceNote?: string | false
}

/** What stands above a tool's form: what it does, and what to know before it is asked to, such as its price. */
export function AboutTool({ tool: { description, notice }, sourceNote }: AboutToolProps) {
  if (!(description || notice || sourceNote)) return null
  return (
    <Column gap={6}>
      {description && (
        <Text color="text-secondary" lineHeight={1.7} onPage>
          {wrapLtrRuns(description)}
        </Text>
      )}
      {[notice, sourceNote].map(
        (note) =>
          note && (
            <Text key={note} type="body-3" color="text-muted" lineHeight={1.7} onPage>
              {wrapLtrRuns(note)}
            </Text>
          ),
      )}
    </Column>
  )
}
