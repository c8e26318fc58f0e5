/*
 * Shows the clip in a video element, with one play and pause control laid over the picture and
 * another beside the time. The element is created here but handed to the parent through `onReady`,
 * and it comes back as `video` on a later render. Until then, or when the clip is too short, the
 * controls have nothing to act on. Playing goes through `playPart`, which is given the chosen
 * part, and the shown time and play state come from `playhead`.
 */
import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { FilmIcon, Icon, PauseIcon, PlayIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { useFileAddress } from '#ui/media/use-file-address.ts'
import { usePauseUnderOtherPages } from '#ui/media/use-pause-under-other-pages.ts'
import { Text } from '#ui/text/Text.tsx'
import type { ClipPart } from '../video-repository.ts'
import { clipTimeText } from './clip-time.ts'
import styles from './TrimPreview.module.css'
import { type Playhead, playPart } from './use-playhead.ts'

interface TrimPreviewProps {
  file: File
  duration: number
  part: ClipPart
  playhead: Playhead
  /** Once it can play. */
  video: HTMLVideoElement | null
  isTooShort: boolean
  onReady: (video: HTMLVideoElement) => void
}

/** Plays the chosen part, and only that. */
export function TrimPreview({ file, duration, part, playhead, video, isTooShort, onReady }: TrimPreviewProps) {
  const copyText = useCopyText()
  const source = useFileAddress(file)
  usePauseUnderOtherPages(video)
  const [isFailed, setFailed] = useState(false)
  const canPlay = video !== null && !isTooShort
  // The assertion on `video` holds because both controls get this handler only while `canPlay` is
  // true.
  const toggle = () => (playhead.isPlaying ? video?.pause() : playPart(video!, part))
  const label = copyText(playhead.isPlaying ? 'توقف' : 'پخش')
  // With no element yet, or a height of 0, the frame falls back to 16 / 9 instead of dividing by
  // zero.
  const aspect = video?.videoHeight ? video.videoWidth / video.videoHeight : 16 / 9
  return (
    <>
      <div className={styles.frame}>
        <div className={styles.stage} style={{ '--aspect': aspect }}>
          {source && (
            // biome-ignore lint/a11y/useMediaCaption: nobody has captions for their own clip
            <video
              src={source}
              className={styles.video}
              playsInline
              preload="auto"
              onLoadedMetadata={({ currentTarget }) => {
                // The first picture shown is that of the part: an earlier choice of 20 to 32 opens
                // at second 20, not at 0.
                currentTarget.currentTime = part.start
                // A file whose sound loads but whose picture cannot be decoded raises no error
                // here; a height of 0 is the sign of it.
                setFailed(currentTarget.videoHeight === 0)
                // Handed over even without a picture, so that such a clip can still be played and
                // cut.
                onReady(currentTarget)
              }}
              onError={() => setFailed(true)}
            />
          )}
          {isFailed && (
            <span className={styles.missing}>
              <Icon icon={FilmIcon} size={32} />
              <Text color="white" align="center" lineHeight={1.7} role="status">
                {copyText(
                  'این مرورگر نمی‌تواند تصویر این ویدئو را نشان دهد؛ ولی می‌توانید بخشی از آن را انتخاب کنید و بفرستید.',
                )}
              </Text>
            </span>
          )}
          {canPlay && (
            // Without a mark of its own: it would lie on the very faces that the part is chosen by.
            <button type="button" className={styles.surface} aria-label={label} onClick={toggle} />
          )}
        </div>
      </div>
      <Row gap={8}>
        <IconButton
          icon={playhead.isPlaying ? PauseIcon : PlayIcon}
          label={label}
          filled
          onPress={canPlay ? toggle : undefined}
          data-testid="trim-play"
        />
        <Text type="label-2" dir="ltr" tabular style={{ whiteSpace: 'nowrap' }} data-testid="trim-time">
          {`${clipTimeText(playhead.time)} / ${clipTimeText(duration)}`}
        </Text>
        <Row grow flush="end" justify="end">
          <AppButton
            label={copyText('پیش‌نمایش بخش انتخابی')}
            variant="ghost"
            fullWidth={false}
            onPress={canPlay ? () => playPart(video, part, { fromStart: true }) : undefined}
            data-testid="trim-preview"
          />
        </Row>
      </Row>
    </>
  )
}
