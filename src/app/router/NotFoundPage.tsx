import { useCopyText } from '#app/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Text } from '#ui/text/Text.tsx'

export function NotFoundPage() {
  const copyText = useCopyText()
  return (
    <PageFrame scrolls={false}>
      <Column grow align="center" justify="center" padding={32}>
        <Text align="center">{copyText('این صفحه پیدا نشد.')}</Text>
      </Column>
    </PageFrame>
  )
}
