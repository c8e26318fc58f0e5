import { useCopyText } from '#core/theme/copy-text.ts'
import { NothingFoundIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'

export function NotFoundPage() {
  const copyText = useCopyText()
  return (
    <PageFrame scrolls={false}>
      <EmptyState icon={NothingFoundIcon} title={copyText('این صفحه پیدا نشد.')} />
    </PageFrame>
  )
}
