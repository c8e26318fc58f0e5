import { clamp } from '#core/clamp.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CloseIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ProgressBar } from '#ui/status/ProgressBar.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { UploadProgress } from '../job/video-uploads.ts'

const megabytes = (bytes: number) => (bytes / 1024 / 1024).toFixed(1)

/** How much of a file has been sent. */
export function UploadProgressCard({ progress, onCancel }: { progress: UploadProgress; onCancel?: () => void }) {
  const copyText = useCopyText()
  const { label, sent, total } = progress
  const share = total > 0 ? clamp(sent / total, 0, 1) : 0
  const amounts = { a: megabytes(sent), b: megabytes(total), p: Math.round(share * 100) }
  return (
    <AppCard padding={{ x: 14, top: 6, bottom: 14 }} data-testid="video-upload-progress">
      <Column gap={4}>
        <Row gap={8}>
          <Column grow>
            <Text>{label}</Text>
            <Text type="body-3" color="text-muted" tabular>
              {wrapLtrRuns(copyText('{a} از {b} مگابایت، {p}٪', amounts))}
            </Text>
          </Column>
          <Row flush="end">
            <AppButton variant="ghost" fullWidth={false} icon={CloseIcon} label={copyText('لغو')} onPress={onCancel} />
          </Row>
        </Row>
        <ProgressBar label={label} share={share} track="border-strong" />
      </Column>
    </AppCard>
  )
}
