/*
 * Shows the photos of the current project as a strip of cards, with a count, a warning when there
 * are more than the limit, and a card for adding another. The project's notifier is the source of
 * the list: a press goes to `state.references`, which changes the project, and the strip redraws
 * from the new state. While an action or an upload runs, the lock turns off the menus, the label
 * buttons and the add card together.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { optionLabel, type ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { CameraIcon, DeleteIcon, ExpandIcon, Icon, ImageIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { showAnchoredPopover } from '#ui/overlays/anchored-popover.ts'
import { MenuItem } from '#ui/overlays/MenuItem.tsx'
import { Text } from '#ui/text/Text.tsx'
import { AssetPicture } from '../../parts/AssetPicture.tsx'
import type { VideoAsset } from '../../video-asset.ts'
import type { GeneratorPartProps, VideoGeneratorState } from '../video-generator-state.ts'
import styles from './ReferenceCard.module.css'
import { AddCard, ReferenceCard } from './ReferenceCard.tsx'
import { mostReferenceImages } from './reference-rules.ts'
import { useIsLocked } from './use-is-locked.ts'

/** Photos that the video is made from. */
export function ReferenceImages({ tool, state }: GeneratorPartProps) {
  const copyText = useCopyText()
  // Before there is a project the list is empty, so the add card can show at once if the limit
  // allows a photo.
  const images = useNotifierState(state.job.project)?.references ?? []
  const isLocked = useIsLocked(state)
  // Replacing a photo is sent with the same purpose as adding one, so the add card shows its
  // spinner for both.
  const { progress } = useNotifierState(state.job.uploads)
  const most = mostReferenceImages(tool, state.model)
  // Photos that are already there keep the section on screen even at a limit of 0, so that they
  // can still be seen and removed.
  if (most === 0 && images.length === 0) return null
  return (
    <Column gap={10}>
      <Row gap={8} justify="between">
        <Text as="h2" type="heading-5" weight={800} onPage>
          {copyText('عکس‌ها (اختیاری)')}
        </Text>
        <Text type="body-3" dir="ltr" tabular onPage>{`${images.length} / ${most}`}</Text>
      </Row>
      {images.length > most && (
        <ToneLine icon={WarningIcon} tone="warning">
          {most === 0
            ? copyText('این مدل عکس نمی‌گیرد؛ عکس‌ها فرستاده نمی‌شوند.')
            : copyText('این مدل حداکثر {n} عکس می‌گیرد؛ بقیه فرستاده نمی‌شوند.', { n: most })}
        </ToneLine>
      )}
      <ScrollStrip>
        {images.map((image, index) => (
          <ImageCard
            key={image.id}
            image={image}
            labels={tool.referenceLabels}
            state={state}
            isLocked={isLocked}
            isFirst={index === 0}
            isLast={index === images.length - 1}
          />
        ))}
        {images.length < most && (
          <AddCard
            label={copyText('افزودن عکس')}
            isSending={progress?.purpose === 'reference_image'}
            isAlone={images.length === 0}
            onPress={isLocked ? undefined : () => void state.references.addImage()}
            data-testid="reference-add"
          />
        )}
      </ScrollStrip>
    </Column>
  )
}

interface ImageCardProps {
  image: VideoAsset
  labels: readonly ToolOption[]
  state: VideoGeneratorState
  isLocked: boolean
  isFirst: boolean
  isLast: boolean
}

function ImageCard({ image, labels, state, isLocked, isFirst, isLast }: ImageCardProps) {
  const copyText = useCopyText()
  const { references } = state
  // The first photo can't move forward nor the last one back; their entries are then `false`
  // instead of an action. A step of -1 means one place nearer the start.
  const actions = [
    !isFirst && { label: copyText('جلوتر'), onPress: () => references.moveImage(image, -1) },
    !isLast && { label: copyText('عقب‌تر'), onPress: () => references.moveImage(image, 1) },
    { label: copyText('عکس دیگر'), icon: CameraIcon, onPress: () => void references.replaceImage(image) },
    { label: copyText('حذف'), icon: DeleteIcon, danger: true, onPress: () => void references.removeImage(image) },
  ]
  // Without labels to choose from, an empty span takes the button's place, because
  // `justify="between"` needs two children to keep the menu at the far end.
  return (
    <ReferenceCard
      picture={<AssetPicture id={image.id} url={image.url} icon={ImageIcon} />}
      data-testid={`reference-${image.id}`}
    >
      <Row justify="between">
        {labels.length > 0 ? (
          <LabelButton
            image={image}
            labels={labels}
            onChoose={isLocked ? undefined : (label) => references.labelImage(image, label)}
          />
        ) : (
          <span />
        )}
        <ActionMenuButton label={copyText('تغییر عکس')} disabled={isLocked} actions={actions} />
      </Row>
    </ReferenceCard>
  )
}

interface LabelButtonProps {
  image: VideoAsset
  labels: readonly ToolOption[]
  /**
   * Takes the key of an option, not its shown text. Undefined disables the button.
   */
  onChoose: ((label: string) => void) | undefined
}

/** Says what the photo shows, such as a person or a place. */
function LabelButton({ image, labels, onChoose }: LabelButtonProps) {
  const copyText = useCopyText()
  // Text that came with the photo wins over the name looked up by its label key. An empty name
  // counts as none below, where the muted placeholder takes over.
  const name = image.labelText ?? optionLabel(labels, image.label)
  // Waits for the popover and passes the chosen key on. Closing without a choice gives undefined,
  // which must not reach `onChoose`, or it would be taken for a label.
  const choose = async (anchor: Element) => {
    const label = await showAnchoredPopover<string>({
      anchor,
      title: copyText('این عکس چیست؟'),
      build: (close) =>
        labels.map(({ key, label }) => (
          <MenuItem key={key} label={label} selected={key === image.label} onPress={() => close(key)} />
        )),
    })
    if (label !== undefined) onChoose?.(label)
  }
  // `currentTarget` is read during the press itself, since it no longer points at the button once
  // the event has been handled.
  return (
    <button
      type="button"
      className={styles.label}
      disabled={!onChoose}
      onClick={(event) => void choose(event.currentTarget)}
      data-testid={`reference-label-${image.id}`}
    >
      <Text type="label-2" color={name ? 'text' : 'text-muted'} lines={1}>
        {name || copyText('برچسب')}
      </Text>
      <Icon icon={ExpandIcon} size={16} color="text-muted" />
    </button>
  )
}
