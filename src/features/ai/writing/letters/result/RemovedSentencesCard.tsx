import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { directionOfLanguage } from '#ui/text/text-direction.ts'
import { type Communication, partDisplayText } from '../communication.ts'
import { type CommunicationConfig, guardReasonLabels, partLabel } from '../communication-config.ts'
import styles from './result.module.css'

const mostShown = 12

/** The sentences that the writer took out of its own text, since the request did not say so. */
export function RemovedSentencesCard({ open, config }: { open: Communication; config: CommunicationConfig }) {
  const copyText = useCopyText()
  const { removedSentences, language } = open
  return (
    <AppCard padding={12} fill="warning-soft" edge="warning" data-testid="communication-guard">
      <Column gap={8}>
        <Row gap={8} align="start">
          <Icon icon={WarningIcon} size={18} color="warning" />
          <Text type="heading-6" lineHeight={1.6} style={{ flex: 1 }}>
            {copyText('این جمله‌ها حذف یا اصلاح شدند چون در درخواست شما نبودند')}
          </Text>
        </Row>
        {removedSentences.slice(0, mostShown).map(({ part, text, reasons }, index) => (
          <div key={index} data-testid="removed-sentence">
            <Text type="body-3" color="text-secondary" className={styles.removed} dir={directionOfLanguage(language)}>
              {partDisplayText(text, language)}
            </Text>
            <Text type="label-3" color="text-muted">
              {[partLabel(config, part), ...guardReasonLabels(config, reasons)].join(' · ')}
            </Text>
          </div>
        ))}
        <Text type="body-3" color="text-muted">
          {copyText('اگر درست است، آن را در درخواست بنویسید یا متن را دستی ویرایش کنید.')}
        </Text>
      </Column>
    </AppCard>
  )
}
