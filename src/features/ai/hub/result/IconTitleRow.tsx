import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

/** The title of a part of a result. */
export function IconTitleRow({ title, icon }: { title: string; icon: IconDrawing }) {
  return (
    <Row gap={8}>
      <Icon icon={icon} size={18} color="accent" />
      <Text as="h2" type="heading-6">
        {title}
      </Text>
    </Row>
  )
}
