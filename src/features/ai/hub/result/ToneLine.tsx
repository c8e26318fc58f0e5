import type { ReactNode } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { toneColors } from '#core/theme/tones.ts'
import { Icon, type IconDrawing } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'

interface ToneLineProps {
  icon: IconDrawing
  tone: string
  /** A plain text, or one that brings its own look, such as a formula. */
  children: ReactNode
  'data-testid'?: string
}

/** A remark about a result. */
export function ToneLine({ icon, tone, children, 'data-testid': testId }: ToneLineProps) {
  return (
    <Row gap={8} align="start" data-testid={testId}>
      <span style={{ flex: 'none', paddingBlockStart: 2 }}>
        <Icon icon={icon} size={18} color={toneColors(tone).foreground} />
      </span>
      <Text as="div" color="text-secondary" lineHeight={1.7} style={{ flex: 1, minInlineSize: 0 }}>
        {typeof children === 'string' ? wrapLtrRuns(children) : children}
      </Text>
    </Row>
  )
}
