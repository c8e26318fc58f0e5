import type { ReactNode } from 'react'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'

/** Choices of a form under their title. */
export const Setting = ({ title, children }: { title: string; children: ReactNode }) => (
  <Column gap={8}>
    <Text type="heading-6">{title}</Text>
    {children}
  </Column>
)
