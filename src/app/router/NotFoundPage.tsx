import { useCopyText } from '#core/theme/copy-text.ts'
import { NotFoundState } from '#features/catalog/NotFoundState.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'

export function NotFoundPage() {
  const copyText = useCopyText()
  return (
    <PageFrame scrolls={false}>
      <NotFoundState title={copyText('این صفحه پیدا نشد.')} />
    </PageFrame>
  )
}
