/*
 * Draws the bar of a video and writes straight to the element: to its sound, position or speed.
 * The bar keeps no copy of what was pressed. The element's events make useVideoState read it
 * again, and the new state redraws the buttons, slider and times.
 */
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { formatMinutesSeconds } from '#ui/format/clock.ts'
import { FullScreenIcon, SoundOffIcon, SoundOnIcon } from '#ui/icons.tsx'
import { showAnchoredPopover } from '#ui/overlays/anchored-popover.ts'
import { MenuItem } from '#ui/overlays/MenuItem.tsx'
import { useVideoState } from './use-video-state.ts'
import styles from './VideoControls.module.css'

interface VideoControlsProps {
  video: HTMLVideoElement
  onFullScreen: (() => void) | undefined
}

/**
 * The menu marks the entry strictly equal to the element's rate; with a rate outside this list
 * none is marked.
 */
const speeds = [0.5, 1, 1.5, 2]
/**
 * Keeps one decimal, so 1 reads as 1.0× beside 1.5×.
 */
const speedText = (speed: number) => `${speed.toFixed(1)}×`

/** The bar over the lower edge of a video. Time runs from left to right. */
export function VideoControls({ video, onFullScreen }: VideoControlsProps) {
  const copyText = useCopyText()
  const { position, duration, buffered, isMuted, speed } = useVideoState(video)
  // Part of the whole for the stylesheet: 30 of 120 seconds gives 0.25. An unknown duration
  // arrives as 0, and the check avoids dividing by it. The slider's max falls back to 1 for the
  // same case.
  const share = (time: number) => (duration > 0 ? time / duration : 0)
  return (
    <div dir="ltr" className={styles.bar}>
      <IconButton
        icon={isMuted ? SoundOffIcon : SoundOnIcon}
        label={copyText(isMuted ? 'صدا روشن' : 'بی‌صدا')}
        size={20}
        color="white"
        onPress={() => mute(video, !isMuted)}
      />
      <input
        type="range"
        className={styles.seek}
        style={{ '--played': share(position), '--buffered': share(buffered) }}
        aria-label={copyText('موقعیت پخش')}
        aria-valuetext={formatMinutesSeconds(position)}
        min={0}
        max={duration || 1}
        step="any"
        value={position}
        onChange={(event) => seek(video, Number(event.currentTarget.value))}
      />
      <span className={styles.time}>{`${formatMinutesSeconds(position)} / ${formatMinutesSeconds(duration)}`}</span>
      <button
        type="button"
        className={styles.speed}
        title={copyText('سرعت پخش')}
        aria-label={`${copyText('سرعت پخش')} ${speedText(speed)}`}
        onClick={(event) => void chooseSpeed(video, event.currentTarget)}
      >
        {speedText(speed)}
      </button>
      {onFullScreen && (
        <IconButton icon={FullScreenIcon} label={copyText('تمام‌صفحه')} size={20} color="white" onPress={onFullScreen} />
      )}
    </div>
  )
}

function mute(video: HTMLVideoElement, isMuted: boolean) {
  video.muted = isMuted
}

function seek(video: HTMLVideoElement, position: number) {
  video.currentTime = position
}

/**
 * Runs from a click, where hooks are not allowed, so it uses the plain copyText and not the hook.
 */
async function chooseSpeed(video: HTMLVideoElement, anchor: Element) {
  const speed = await showAnchoredPopover<number>({
    anchor,
    title: copyText('سرعت پخش'),
    // The invisible marks around each label isolate it as left-to-right, so number and sign keep
    // their order in right-to-left text.
    build: (close) =>
      speeds.map((each) => (
        <MenuItem
          key={each}
          label={`\u2066${speedText(each)}\u2069`}
          selected={each === video.playbackRate}
          onPress={() => close(each)}
        />
      )),
  })
  // An undefined result means nothing was chosen, and the speed stays.
  if (speed !== undefined) video.playbackRate = speed
}
