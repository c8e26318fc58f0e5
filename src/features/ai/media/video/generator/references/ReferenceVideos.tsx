/*
 * Shows the project's reference clips, those still being prepared and a card for adding one, with
 * the seconds used so far above them. Pressing a clip opens a player below the strip, and pressing
 * it again closes it; which one is open is the only state kept here. Everything else comes from
 * the project, the uploads and the tool's rules. Adding and removing go through
 * `state.references`, and are turned off while the project is locked.
 */
import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { formatCompactDecimal } from '#ui/format/numbers.ts'
import { DeleteIcon, Icon, PlayIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { AssetPicture } from '../../parts/AssetPicture.tsx'
import { VideoFrame } from '../../parts/VideoFrame.tsx'
import type { VideoAsset } from '../../video-asset.ts'
import type { ReferenceVideoRules } from '../../video-tool-config.ts'
import type { VideoGeneratorState } from '../video-generator-state.ts'
import { AddCard, ReferenceCard } from './ReferenceCard.tsx'
import styles from './ReferenceVideos.module.css'
import { canAddReferenceVideo } from './reference-rules.ts'
import { useIsLocked } from './use-is-locked.ts'

interface ReferenceVideosProps {
  rules: ReferenceVideoRules
  state: VideoGeneratorState
}

/** Clips that show the model what is wanted. */
export function ReferenceVideos({ rules, state }: ReferenceVideosProps) {
  const copyText = useCopyText()
  const project = useNotifierState(state.job.project)
  // Holds an id instead of the clip, so that the player follows the project: the clip is looked up
  // anew at each render, and once it has been removed nothing is found and the player goes away.
  const [openId, setOpenId] = useState<string>()
  const isLocked = useIsLocked(state)
  const { progress } = useNotifierState(state.job.uploads)
  // The defaults cover the time before there is a project as well as fields that are undefined.
  const { referenceVideos = [], pendingReferenceVideos = [], referenceVideoSeconds = 0 } = project ?? {}
  const open = referenceVideos.find(({ id }) => id === openId)
  // Counts only the clips that are ready. With 5 seconds ready and 4 being prepared it starts with
  // 5.0, although `canAddReferenceVideo` already takes 9 off the total.
  const seconds = `${referenceVideoSeconds.toFixed(1)} / ${formatCompactDecimal(rules.maxTotalSeconds)}`
  return (
    <Column gap={10}>
      <Row gap={8} justify="between">
        <Text as="h2" type="heading-5" weight={800} onPage>
          {copyText('ویدئوهای مرجع (اختیاری)')}
        </Text>
        <Text type="body-3" tabular onPage data-testid="refvideo-counter">
          <bdi dir="ltr">{seconds}</bdi> {copyText('ثانیه')}
        </Text>
      </Row>
      <div data-testid="refvideo-row">
        <ScrollStrip>
          {referenceVideos.map((video, index) => (
            <VideoCard
              key={video.id}
              video={video}
              place={index + 1}
              onOpen={() => setOpenId(video.id === openId ? undefined : video.id)}
              onRemove={isLocked ? undefined : () => void state.references.removeVideo(video)}
            />
          ))}
          {pendingReferenceVideos.map(({ id, fileName }) => (
            <ReferenceCard
              key={id}
              picture={
                <span className={styles.waiting}>
                  <Spinner size={24} stroke={2} />
                </span>
              }
              data-testid={`refvideo-pending-${id}`}
            >
              <Column padding={10}>
                <Text type="label-3">{copyText('در حال آماده‌سازی…')}</Text>
                <Text type="body-3" lines={1}>
                  {fileName}
                </Text>
              </Column>
            </ReferenceCard>
          ))}
          {canAddReferenceVideo(rules, project) && (
            <AddCard
              label={copyText('افزودن ویدئو')}
              isSending={progress?.purpose === 'reference_video'}
              isAlone={referenceVideos.length + pendingReferenceVideos.length === 0}
              onPress={isLocked ? undefined : () => void state.references.addVideo(rules)}
              data-testid="refvideo-add"
            />
          )}
        </ScrollStrip>
      </div>
      {open && <VideoFrame video={open} poster={stillOf(open)} autoplay data-testid={`refvideo-inline-${open.id}`} />}
      {project?.referenceVideoError && (
        <Text color="danger" role="alert" data-testid="refvideo-error">
          {project.referenceVideoError}
        </Text>
      )}
      {rules.hint && (
        <Text type="body-3" onPage data-testid="refvideo-hint">
          {rules.hint}
        </Text>
      )}
      {rules.modelsNote && referenceVideos.length > 0 && (
        <Text type="body-3" onPage data-testid="refvideo-models-note">
          {rules.modelsNote}
        </Text>
      )}
    </Column>
  )
}

/**
 * The thumbnail as an asset of its own, for use as card picture and poster. The suffix gives it a
 * different id from the clip, so that one id never stands for two different addresses: clip `a`
 * has the still `a/still`.
 */
const stillOf = (video: VideoAsset): VideoAsset => ({ ...video, id: `${video.id}/still`, url: video.thumbnail })

interface VideoCardProps {
  video: VideoAsset
  /** From 1. */
  place: number
  /**
   * Toggles: the parent closes the player if this clip is the open one.
   */
  onOpen: () => void
  /**
   * Undefined while the project is locked.
   */
  onRemove: (() => void) | undefined
}

function VideoCard({ video, place, onOpen, onRemove }: VideoCardProps) {
  const copyText = useCopyText()
  const { id, url, duration } = video
  const still = stillOf(video)
  // Numbered by place, not by id, so removing the first clip turns the second into number 1.
  const name = copyText('ویدئو {n}', { n: place })
  // False for an unknown length, which the `filter(Boolean)` below drops, so that the name stands
  // alone without a separator. Place 2 with a duration of 4 gives the name with 2, then a length
  // of 4.0.
  const length = duration !== null && copyText('{s} ثانیه', { s: duration.toFixed(1) })
  // A clip without a `url` has nothing to play, so its picture gets no press handler; it can still
  // be removed.
  return (
    <ReferenceCard
      picture={
        <Pressable className={styles.clip} label={name} onPress={url ? onOpen : undefined}>
          <AssetPicture id={still.id} url={still.url} />
          <span className={styles.play}>
            <Icon icon={PlayIcon} size={18} color="white" />
          </span>
        </Pressable>
      }
      data-testid={`refvideo-${id}`}
    >
      <Row justify="between" padding={{ start: 10 }}>
        <Text type="label-3" lines={1} data-testid={`refvideo-label-${id}`}>
          {[name, length].filter(Boolean).join('، ')}
        </Text>
        <IconButton
          icon={DeleteIcon}
          size={18}
          color="danger"
          label={copyText('حذف')}
          onPress={onRemove}
          data-testid={`refvideo-remove-${id}`}
        />
      </Row>
    </ReferenceCard>
  )
}
