import { Circle } from 'lucide-react'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { PartTitle } from '#features/market/parts/PartTitle.tsx'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Icon, LockIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { sellerLevelProvider } from './hub-repository.ts'
import { LevelCard } from './LevelCard.tsx'
import { LevelHistory } from './LevelHistory.tsx'
import styles from './level.module.css'
import { levelNameFor, type SellerLevelInfo } from './seller-level.ts'

/** How far a store has come, and what the next level asks for. */
export function SellerLevelScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  const level = useWatch(sellerLevelProvider)
  return (
    <SellerPageScaffold title={copyText('سطح فروشندگی')} onRefresh={() => container.reload(sellerLevelProvider)}>
      <AsyncValueView value={level} onRetry={() => container.invalidate(sellerLevelProvider)}>
        {(info) => (
          <>
            <Column gap={12}>
              <PresentLevel info={info} />
            </Column>
            <NextLevel info={info} />
            {info.figures.length > 0 && (
              <SectionCard title={copyText('کارنامهٔ شما')}>
                {info.figures.map(({ label, value }) => (
                  <LabelValueRow key={label} label={label}>
                    {value}
                  </LabelValueRow>
                ))}
              </SectionCard>
            )}
            {info.levels.length > 0 && (
              <>
                <PartTitle title={copyText('سطح‌ها')} />
                <Column gap={8}>
                  {info.levels.map((each) => (
                    <LevelCard key={each.value} level={each} isPresent={each.value === info.value} />
                  ))}
                </Column>
              </>
            )}
            {info.history.length > 0 && <LevelHistory info={info} />}
          </>
        )}
      </AsyncValueView>
    </SellerPageScaffold>
  )
}

function PresentLevel({ info }: { info: SellerLevelInfo }) {
  const copyText = useCopyText()
  const { value, name, evaluatedAt, locked, cap } = info
  return (
    <>
      <AppCard padding={16}>
        <Row gap={12}>
          <Text type="heading-3" color="readable-accent" className={styles.number}>
            {value}
          </Text>
          <Column gap={2} grow>
            <Text type="body-3" color="text-secondary">
              {copyText('سطح فعلی')}
            </Text>
            <Text as="h2" type="heading-4">
              {name}
            </Text>
            {evaluatedAt && (
              <Text type="body-3" color="text-secondary">
                {`${copyText('آخرین بررسی')}: ${formatJalaliLongDateTime(evaluatedAt)}`}
              </Text>
            )}
          </Column>
        </Row>
      </AppCard>
      {locked && (
        <CalloutCard
          tone="info"
          icon={LockIcon}
          message={copyText('سطح فروشگاه شما توسط وارنلو ثابت شده است و با ارزیابی خودکار تغییر نمی‌کند.')}
        />
      )}
      {cap !== null && (
        <CalloutCard
          tone="warning"
          message={`${copyText('سطح فروشگاه شما فعلاً حداکثر تا')} ${levelNameFor(info, cap)} ${copyText('بالا می‌رود.')}`}
        />
      )}
    </>
  )
}

function NextLevel({ info: { nextName, missing } }: { info: SellerLevelInfo }) {
  const copyText = useCopyText()
  if (nextName === null) return null
  return (
    <SectionCard title={`${copyText('تا سطح بعد')}: ${nextName}`}>
      {missing.length === 0 && <Text>{copyText('شرایط سطح بعد را دارید؛ در ارزیابی بعدی ارتقا می‌یابید.')}</Text>}
      {missing.map((criterion) => (
        <Row key={criterion} gap={8} padding={{ y: 4 }}>
          <Icon icon={Circle} size={18} color="warning" />
          <Text>{criterion}</Text>
        </Row>
      ))}
    </SectionCard>
  )
}
