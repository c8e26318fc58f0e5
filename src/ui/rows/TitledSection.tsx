import { Children, type ReactNode } from 'react'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

interface TitledSectionProps {
  title?: string
  icon?: IconDrawing
  /** Without any, the section takes no room. */
  children: ReactNode
}

export function TitledSection({ title, icon, children }: TitledSectionProps) {
  if (Children.toArray(children).length === 0) return null
  return (
    <section>
      {title && (
        <Row gap={8} padding={{ top: 16, bottom: 12 }}>
          {icon && <Icon icon={icon} size={22} color="readable-accent" />}
          <Text as="h2" type="heading-5" weight={800}>
            {title}
          </Text>
        </Row>
      )}
      {children}
    </section>
  )
}
