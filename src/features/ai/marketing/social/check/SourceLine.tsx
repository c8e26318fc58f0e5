/*
 * Names the source of a rule, with its authority, version and date of verification on a second
 * line. The name is a button that opens the source outside the app if the address can be opened,
 * and plain text otherwise.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { isOpenableSourceUrl, openExternalUrl } from '#platform/external-browser.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { alongText, Icon, OpenOutsideIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './check.module.css'
import type { PrePublishSource } from './pre-publish-check.ts'

/**
 * Made once at module level: building it during render would give React a new component type each
 * time.
 */
const OpenSourceIcon = alongText(OpenOutsideIcon)

interface SourceLineProps {
  source: PrePublishSource
  version: string | null
  lastVerifiedAt: string | null
}

/** Where a rule comes from, and when somebody last looked there. */
export function SourceLine({ source, version, lastVerifiedAt }: SourceLineProps) {
  const copyText = useCopyText()
  const { title, url, authorityLabel } = source
  // Absent parts are filtered out before the join, so no separator is left dangling.
  const details = [
    authorityLabel,
    version && copyText('نسخهٔ {v}', { v: version }),
    lastVerifiedAt && copyText('بررسی: {d}', { d: formatJalaliLongDate(lastVerifiedAt) }),
  ]
  const meta = details.filter(Boolean).join(' · ')
  // An address that can be opened is enough to show the line: without a title, the button gets the
  // generic word for "source". An address that can't be opened doesn't keep the line alive.
  if (!title && !meta && !isOpenableSourceUrl(url)) return null
  const name = (
    <Text type="label-2" color="inherit">
      <bdi>{title ?? copyText('منبع')}</bdi>
    </Text>
  )
  return (
    <Column align="start">
      {isOpenableSourceUrl(url) ? (
        <button type="button" className={styles.source} onClick={() => void openExternalUrl(url)}>
          <Icon icon={OpenSourceIcon} size={14} />
          {name}
        </button>
      ) : (
        title && name
      )}
      {meta && (
        <Text type="label-3" color="text-muted">
          {meta}
        </Text>
      )}
    </Column>
  )
}
