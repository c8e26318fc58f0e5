import { InfoIcon, WarningIcon } from '#ui/icons.tsx'
import { useOpenTarget } from '#ui/links/open-target.ts'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import styles from './SupportNoticeCard.module.css'
import type { SupportNotice } from './support-overview.ts'

const noticeTones = new Map([
  ['warning', 'warning'],
  ['danger', 'danger'],
  ['error', 'danger'],
  ['critical', 'danger'],
  ['success', 'success'],
])

const noticeTone = (type: string) => noticeTones.get(type) ?? 'info'

export function SupportNoticeCard({ notice }: { notice: SupportNotice }) {
  const openTarget = useOpenTarget()
  const { title, body, type, ctaLabel, ctaUrl } = notice
  const tone = noticeTone(type)
  const target = ctaUrl?.startsWith('/') ? { route: ctaUrl } : { url: ctaUrl }
  return (
    <CalloutCard
      tone={tone}
      icon={tone === 'warning' || tone === 'danger' ? WarningIcon : InfoIcon}
      title={body && title}
      message={body || title}
    >
      {ctaLabel && ctaUrl && (
        <button type="button" className={styles.action} onClick={() => openTarget(target)}>
          {ctaLabel}
        </button>
      )}
    </CalloutCard>
  )
}
