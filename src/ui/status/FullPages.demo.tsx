import { DownloadIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CenteredNoticePage } from './CenteredNoticePage.tsx'

export const title = 'Views that fill a page'

export default function FullPagesDemo() {
  return (
    <Column style={{ blockSize: 640 }}>
      <CenteredNoticePage
        icon={DownloadIcon}
        title="نسخهٔ تازه آماده است"
        message="برای ادامه، برنامه را به‌روزرسانی کنید."
        actionLabel="به‌روزرسانی"
        onAction={() => {}}
      />
    </Column>
  )
}
