import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { aiToolIcon } from '../tools/ai-tool-icon.ts'

interface ToolIntroductionProps {
  tool: AiToolDefinition
  /** It works on another tool's result, which shows nowhere. */
  continuesResult: boolean
}

export function ToolIntroduction({ tool, continuesResult }: ToolIntroductionProps) {
  const copyText = useCopyText()
  return (
    <Column gap={8}>
      <Row gap={12}>
        <IconBadge icon={aiToolIcon(tool.icon, tool.slug)} />
        <Text color="text-secondary" onPage style={{ flex: 1 }}>
          {tool.description}
        </Text>
      </Row>
      {tool.notice && (
        <Text type="body-3" color="text-muted">
          {tool.notice}
        </Text>
      )}
      {continuesResult && (
        <Text type="body-3" color="text-muted">
          {copyText('متن نتیجهٔ قبلی شما استفاده می‌شود؛ می‌توانید متن دیگری هم بنویسید.')}
        </Text>
      )}
    </Column>
  )
}
