import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { Text } from '#ui/text/Text.tsx'

interface VersionRowProps {
  version: number
  isCurrent: boolean
  /** Marks the present one. */
  currentLabel?: string
  leading?: ReactNode
  title: string
  subtitle: string
  restoreLabel: string
  onRestore: (version: number) => void
}

/** A kept version, which can be had back unless it is the present one. */
export function VersionRow(props: VersionRowProps) {
  const { version, isCurrent, currentLabel, restoreLabel, onRestore, ...texts } = props
  const copyText = useCopyText()
  return (
    <ActionRow
      {...texts}
      trailing={
        isCurrent ? (
          <Text type="label-2" color="readable-accent">
            {currentLabel ?? copyText('نسخهٔ فعلی')}
          </Text>
        ) : (
          // Its label ends where those without a button do.
          <Row as="span" flush="end">
            <AppButton
              variant="ghost"
              fullWidth={false}
              label={restoreLabel}
              onPress={() => onRestore(version)}
              data-testid={`restore-${version}`}
            />
          </Row>
        )
      }
      data-testid={`version-${version}`}
    />
  )
}
