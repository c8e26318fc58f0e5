import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { SettingsIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { GuestRuns, type GuestRunsProps } from '../access/GuestRuns.tsx'

interface MoreSettingsRowProps extends GuestRunsProps {
  /** How many settings differ from the usual ones. */
  count: number
  /** Shows them all in a sheet. */
  onOpen?: () => void
  'data-testid': string
}

/** The way from a form to its rarer settings; beside it guests read how often they may still use the tool. */
export function MoreSettingsRow({ count, onOpen, 'data-testid': testId, ...guestRuns }: MoreSettingsRowProps) {
  const copyText = useCopyText()
  return (
    <Row flush="start" wrap justify="between">
      <AppButton
        variant="ghost"
        fullWidth={false}
        icon={SettingsIcon}
        label={count === 0 ? copyText('تنظیمات بیشتر') : copyText('تنظیمات بیشتر ({n})', { n: count })}
        onPress={onOpen}
        data-testid={testId}
      />
      <GuestRuns {...guestRuns} />
    </Row>
  )
}
