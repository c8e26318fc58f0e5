import type { ReactNode } from 'react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { IconDrawing } from '#ui/icons.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'

interface GamingShelfProps {
  name: string
  title: string
  icon: IconDrawing
  /** Where all of it is. */
  route: string
  children: ReactNode
}

/** The first goods of a kind, and the way to the others. */
export function GamingShelf({ name, title, icon, route, children }: GamingShelfProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <section data-testid={`gaming-shelf-${name}`}>
      <SectionHeader
        title={title}
        icon={icon}
        actionLabel={copyText('مشاهده همه')}
        onAction={opening(navigator, route)}
      />
      {children}
    </section>
  )
}
