import type { ReactNode } from 'react'
import { Column } from '#ui/layout/Column.tsx'

/** Rows that reach the edges of their sheet or page, so that their texts stand right below its title. */
export const WideRows = ({ children }: { children: ReactNode }) => (
  <Column style={{ marginInline: -16 }}>{children}</Column>
)
