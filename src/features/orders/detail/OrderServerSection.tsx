/*
 * Sets a title above its children and a Suspense boundary around them, so that while they load a
 * block of height 76 holds their place and the title stays on view.
 */
import { type ReactNode, Suspense } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ServerIcon } from '#ui/icons.tsx'
import { TitledSection } from '#ui/rows/TitledSection.tsx'
import { SkeletonBlock } from '#ui/status/SkeletonBlock.tsx'

/** Its content loads only with the orders that have a server. */
export function OrderServerSection({ children }: { children: ReactNode }) {
  const copyText = useCopyText()
  return (
    <TitledSection title={copyText('سرور شما')} icon={ServerIcon}>
      <Suspense fallback={<SkeletonBlock height={76} radius="var(--radius-card)" />}>{children}</Suspense>
    </TitledSection>
  )
}
