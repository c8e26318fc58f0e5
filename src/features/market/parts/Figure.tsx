import type { ReactNode } from 'react'
import { Column } from '#ui/layout/Column.tsx'
import { FitText } from '#ui/text/FitText.tsx'

/** A value under its label, to stand beside others like it. */
export const Figure = ({ label, children }: { label: string; children: ReactNode }) => (
  <Column gap={2} style={{ minInlineSize: 0 }}>
    <FitText type="body-3" color="text-secondary">
      {label}
    </FitText>
    {children}
  </Column>
)
