import type { ComponentType } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { MaintenanceIcon } from '#ui/icons.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { PageFrame } from './PageFrame.tsx'

/** Stands for a page that isn't built yet: takes what that page will receive and shows its title. */
export function placeholderPage<Props extends object = object>(title: string): ComponentType<Props> {
  return () => <PlaceholderPage title={title} />
}

function PlaceholderPage({ title }: { title: string }) {
  const copyText = useCopyText()
  return (
    <PageFrame title={copyText(title)} scrolls={false}>
      <EmptyState icon={MaintenanceIcon} title={copyText('این بخش بهزودی آماده میشود.')} />
    </PageFrame>
  )
}
