import type { ComponentType } from 'react'
import { useCopyText } from '#app/theme/copy-text.ts'
import { Icon, MaintenanceIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Text } from '#ui/text/Text.tsx'

/** Stands for a page that isn't built yet: takes what that page will receive and shows its title. */
export function placeholderPage<Props extends object = object>(title: string): ComponentType<Props> {
  return () => <PlaceholderPage title={title} />
}

function PlaceholderPage({ title }: { title: string }) {
  const copyText = useCopyText()
  return (
    <PageFrame title={copyText(title)} scrolls={false}>
      <Column grow align="center" justify="center" gap={16} padding={32}>
        <Icon icon={MaintenanceIcon} size={48} color="text-muted" thin />
        <Text color="text-secondary" align="center">
          {copyText('این بخش بهزودی آماده میشود.')}
        </Text>
      </Column>
    </PageFrame>
  )
}
