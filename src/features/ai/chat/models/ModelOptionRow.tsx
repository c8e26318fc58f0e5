/*
 * Draws one catalog model as a card that can be chosen: its name with at most two badges, then
 * vendor, purpose and a line of short facts. The optional lines are left out when the model has
 * nothing for them. A model that can't be used hands `ModelCard` an obstacle, and a locked model
 * shows its lock note even if it is also unavailable, because `allowed` is tested first.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon, LockIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { Facts } from '#ui/text/Facts.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { AiModel } from './ai-model-catalog.ts'
import { ModelCard } from './ModelCard.tsx'

interface ModelOptionRowProps {
  model: AiModel
  selected: boolean
  onPress: () => void
}

/** A model, or why it can't be chosen. */
export function ModelOptionRow({ model, selected, onPress }: ModelOptionRowProps) {
  // `||` rather than `??`, so that an empty role also gives way to the description.
  const purpose = model.role || model.description
  // The estimate takes the place of the general cost label, so the two never appear together.
  // Nulls drop out: a speed and a cost alone give two facts.
  const details = [model.speedLabel, model.qualityLabel, model.estimateLabel || model.costLabel].filter(Boolean)
  return (
    <ModelCard
      logo={model.logo}
      selected={selected}
      onPress={onPress}
      obstacle={!model.allowed ? <LockedNote text={model.accessMessage} /> : !model.available && <UnavailableNote />}
      padding={12}
      data-testid={model.value}
    >
      <Row gap={8} wrap>
        <Text type="heading-6" weight={800} dir="ltr">
          {model.name}
        </Text>
        {model.badges.slice(0, 2).map((badge) => (
          <TonePill key={badge} label={badge} tone="accent" />
        ))}
      </Row>
      {model.vendorName && (
        <Text type="label-3" color="text-muted">
          {model.vendorName}
        </Text>
      )}
      {purpose && (
        <Text type="body-3" lines={4} style={{ marginBlockStart: 2 }}>
          {purpose}
        </Text>
      )}
      {details.length > 0 && (
        <Text type="label-3" color="text-muted" style={{ marginBlockStart: 4 }}>
          <Facts of={details} />
        </Text>
      )}
    </ModelCard>
  )
}

/**
 * The server's own reason wins; a null or empty one falls back to the general sentence about the
 * plan.
 */
function LockedNote({ text }: { text: string | null }) {
  const copyText = useCopyText()
  return (
    <Row gap={4}>
      <Icon icon={LockIcon} size={14} color="warning" />
      <Text type="label-3" color="warning">
        {text || copyText('این مدل در پلن فعلی شما نیست.')}
      </Text>
    </Row>
  )
}

function UnavailableNote() {
  const copyText = useCopyText()
  return (
    <Text type="label-3" color="text-muted">
      {copyText('این مدل فعلاً در دسترس نیست.')}
    </Text>
  )
}
