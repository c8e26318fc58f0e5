import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { toneColors } from '#core/theme/tones.ts'
import { DangerIcon, EditIcon, Icon, type IconDrawing, InfoIcon, SuccessIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

const looks = new Map<string, { tone: string; icon: IconDrawing }>([
  ['verified', { tone: 'success', icon: SuccessIcon }],
  ['corrected', { tone: 'info', icon: EditIcon }],
  ['unverified', { tone: 'warning', icon: DangerIcon }],
])

/** Whether an answer was checked, and with what outcome. */
export function VerificationBadge({ status, label }: { status: string; label: string }) {
  const { tone, icon } = looks.get(status) ?? { tone: 'muted', icon: InfoIcon }
  const { foreground, background } = toneColors(tone)
  return (
    <Row
      gap={8}
      padding={{ x: 12, y: 8 }}
      data-testid={`verification-${status}`}
      // Soft colours are thin: the page's backdrop would run through the text.
      style={{
        borderRadius: 'var(--radius-md)',
        background: `linear-gradient(${background}, ${background}), var(--color-surface)`,
      }}
    >
      <Icon icon={icon} size={18} color={foreground} />
      <Text weight={600} lineHeight={1.6} color={foreground} style={{ flex: 1 }}>
        {wrapLtrRuns(label)}
      </Text>
    </Row>
  )
}
