import type { IconDrawing } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'

interface ScreenHeadingProps {
  icon: IconDrawing
  title: string
  text: string
  /** For a page whose top bar names it already, "h2". */
  as: 'h1' | 'h2'
}

/** Opens a page: what it is called and what it is for. */
export function ScreenHeading({ icon, title, text, as }: ScreenHeadingProps) {
  return (
    <Row gap={12} padding={{ bottom: 4 }}>
      <IconBadge icon={icon} size={52} />
      <Column grow gap={2}>
        <Text as={as} type={as === 'h1' ? 'heading-3' : 'heading-4'} weight={900} onPage>
          {title}
        </Text>
        <Text color="text-secondary" onPage>
          {text}
        </Text>
      </Column>
    </Row>
  )
}
