import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { approxDurationText } from '#ui/format/clock.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { AiImagePreview } from '../AiImagePreview.tsx'
import { type AiImage, aspectOf, sizeText } from '../ai-image.ts'
import { PhotoArea } from '../edit/PhotoArea.tsx'
import { SubjectRegionEditor } from '../edit/SubjectRegionEditor.tsx'
import { estimateProcessingSeconds, type ImageToolConfig } from '../image-tool-config.ts'
import type { ImageToolState } from '../image-tool-state.ts'
import styles from './SourceCard.module.css'

/** The photo that the tool will work on; where it can, with the line round what is to stay. */
export function SourceCard({ state }: { state: ImageToolState }) {
  const copyText = useCopyText()
  const { config, source, picked, region } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  const isBusy = action !== undefined
  const aspect = aspectOf(source) ?? aspectOf(picked?.size)
  const photo = (
    <>
      <AiImagePreview image={source} file={picked?.file} label={copyText('عکس انتخاب‌شده')} />
      {action === 'run' && <span className={styles.light} />}
    </>
  )
  return (
    <AppCard padding={12} data-testid="image-source">
      <Column gap={8}>
        {config.region && aspect ? (
          <SubjectRegionEditor
            config={config.region}
            region={region}
            onChange={(drawn) => state.setRegion(drawn)}
            enabled={!isBusy && source !== undefined && config.available}
            aspect={aspect}
          >
            {photo}
          </SubjectRegionEditor>
        ) : (
          <PhotoArea aspect={aspect} maxHeight="340px">
            {photo}
          </PhotoArea>
        )}
        <Row gap={8}>
          <div style={{ flex: 1 }}>
            <SourceDetails source={source} config={config} isBusy={isBusy} />
          </div>
          <AppButton
            variant="ghost"
            fullWidth={false}
            label={copyText('عکس دیگر')}
            onPress={isBusy ? undefined : () => state.startOver()}
            data-testid="image-change"
          />
        </Row>
      </Column>
    </AppCard>
  )
}

interface SourceDetailsProps {
  source: AiImage | undefined
  config: ImageToolConfig
  isBusy: boolean
}

function SourceDetails({ source, config, isBusy }: SourceDetailsProps) {
  const copyText = useCopyText()
  const seconds = source && estimateProcessingSeconds(config, source)
  const parts = source
    ? [
        copyText('{d} پیکسل', { d: sizeText(source) }),
        source.type !== 'original' && source.typeLabel,
        seconds && copyText('زمان تقریبی: {t}', { t: approxDurationText(seconds) }),
      ]
    : [copyText(isBusy ? 'در حال بارگذاری…' : 'عکس هنوز فرستاده نشده است.')]
  return (
    <Text type="body-3" color="text-muted" data-testid="image-dimensions">
      {wrapLtrRuns(parts.filter(Boolean).join('، '))}
    </Text>
  )
}
