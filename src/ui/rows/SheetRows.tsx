import type { ReactNode } from 'react'
import { Column } from '#ui/layout/Column.tsx'

/** The rows of a sheet: as wide as the sheet itself, so that their texts stand right below its title. */
export const SheetRows = ({ children }: { children: ReactNode }) => (
  <Column style={{ marginInline: -16 }}>{children}</Column>
)
