/*
 * Stacks the groups for theme, notifications and version in one page frame. They get no props,
 * since each watches the providers it needs, so their order here is free.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { NotificationSettings } from './NotificationSettings.tsx'
import { ThemeSetting } from './ThemeSetting.tsx'
import { VersionSettings } from './VersionSettings.tsx'

export function SettingsScreen() {
  const copyText = useCopyText()
  return (
    <PageFrame title={copyText('تنظیمات')}>
      <Column>
        <ThemeSetting />
        <NotificationSettings />
        <VersionSettings />
      </Column>
    </PageFrame>
  )
}
