import type { ComponentProps } from 'react'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'

/** Names a part of a page, close above its cards. */
export const PartTitle = (props: Omit<ComponentProps<typeof SectionTitle>, 'padding'>) => (
  <SectionTitle {...props} padding={{ top: 20, bottom: 8 }} />
)
