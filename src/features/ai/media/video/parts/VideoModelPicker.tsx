import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatWholeNumberText } from '#ui/format/numbers.ts'
import { tomanText } from '#ui/format/toman-text.ts'
import { AiIcon, FilmIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { autoModel } from '../offered-video-models.ts'
import type { VideoModel } from '../video-model.ts'
import { tomanForCredits, type VideoQuote } from '../video-quote.ts'
import styles from './VideoModelPicker.module.css'

interface VideoModelPickerProps {
  models: readonly VideoModel[]
  selected: string
  onSelect: (key: string) => void
  disabled?: boolean
  /** Where models can be chosen, the one that the tool suggests. */
  defaultModel?: string | null
  /** Tells what each model would cost, and whom "auto" means this time. */
  quote?: VideoQuote
  /** Why a model can't be chosen now. */
  obstacleOf?: (model: VideoModel) => string | null
}

/** The AI models for a video, side by side with their prices. */
export function VideoModelPicker({ models, ...picker }: VideoModelPickerProps) {
  return (
    <div data-testid="video-models">
      <ScrollStrip>
        {models.map((model) => (
          <ModelCard key={model.key} model={model} {...picker} />
        ))}
      </ScrollStrip>
    </div>
  )
}

type ModelCardProps = Omit<VideoModelPickerProps, 'models'> & { model: VideoModel }

function ModelCard({ model, selected, onSelect, disabled, defaultModel, quote, obstacleOf }: ModelCardProps) {
  const copyText = useCopyText()
  const { key, name, badge, isRecommended, details } = model
  const isAuto = key === autoModel
  const obstacle = obstacleOf?.(model)
  const chosen = isAuto && selected === autoModel ? quote?.model?.name : undefined
  const facts = isAuto ? [] : details.filter((line) => line.trim())
  return (
    <GlowCard
      padding={12}
      selected={key === selected}
      glow={key === selected ? 0.6 : 0}
      disabled={disabled || Boolean(obstacle)}
      onPress={() => onSelect(key)}
      data-testid={`video-model-${key}`}
    >
      <div className={styles.card}>
        <Row gap={8}>
          <Icon icon={isAuto ? AiIcon : FilmIcon} size={18} color="readable-accent" />
          <Text type="heading-6" weight={800} lines={1}>
            {name}
          </Text>
        </Row>
        <Row wrap gap={4}>
          {defaultModel && key === defaultModel ? (
            <span className={styles.badge} data-testid={`video-model-best-${key}`}>
              <TonePill tone="success" label={copyText('بهترین کیفیت')} />
            </span>
          ) : (
            <>
              {!defaultModel && isRecommended && (
                <span className={styles.badge}>
                  <TonePill tone="success" label={copyText('پیشنهادی')} />
                </span>
              )}
              {badge && (
                <span className={styles.badge}>
                  <TonePill tone="accent" label={badge} />
                </span>
              )}
            </>
          )}
        </Row>
        <Text type="body-3" lines={2} data-testid={`video-model-summary-${key}`}>
          {chosen ? copyText('این بار: {m}', { m: chosen }) : model.summary}
        </Text>
        {facts.length > 0 && (
          <Text type="body-3" color="text-muted" lines={2} data-testid={`video-model-facts-${key}`}>
            {facts.join('، ')}
          </Text>
        )}
        <span style={{ flex: 1 }} />
        {obstacle ? (
          <Text type="label-3" color="danger" lines={1} data-testid={`video-model-unfit-${key}`}>
            {wrapLtrRuns(obstacle)}
          </Text>
        ) : (
          <ModelCost quote={quote} modelKey={key} />
        )}
      </div>
    </GlowCard>
  )
}

function ModelCost({ quote, modelKey }: { quote: VideoQuote | undefined; modelKey: string }) {
  const copyText = useCopyText()
  const credits = quote?.modelCosts.get(modelKey)
  if (!quote || credits === undefined) return null
  const toman = tomanForCredits(quote, credits)
  const parts = [
    copyText('حدود {n} اعتبار', { n: formatWholeNumberText(credits, { roundUp: true }) }),
    toman !== null && tomanText(toman),
  ]
  return (
    <Text type="label-3" color="text-secondary" lines={1} data-testid={`video-model-cost-${modelKey}`}>
      {wrapLtrRuns(parts.filter(Boolean).join('، '))}
    </Text>
  )
}
