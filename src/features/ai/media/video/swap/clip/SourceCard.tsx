/*
 * Shows the cut clip that the server holds, with its player, a line on the chosen part, and the
 * ways to change it. The buttons call `retrim` or `pick` on the clip's state and have no handler
 * while an action runs. The re-trim button is also used on its own, where a clip is at hand but
 * the project has no source.
 */
import { useState } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { InlineVideoPlayer } from '#ui/media/InlineVideoPlayer.tsx'
import { Text } from '#ui/text/Text.tsx'
import { clipTimeText } from '../../trim/clip-time.ts'
import { aspectOf, type VideoAsset } from '../../video-asset.ts'
import type { VideoSwapState } from '../video-swap-state.ts'
import { ClipFrame } from './ClipFrame.tsx'

interface SourceCardProps {
  state: VideoSwapState
  source: VideoAsset
  /** Nothing can be made from it: the user needs another part or another clip. */
  isDeadEnd: boolean
}

/** The part of the clip that the video is made from. */
export function SourceCard({ state, source, isDeadEnd }: SourceCardProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  // Both may be missing beside a valid source: the clip's draft keeps only a film taken just now,
  // so a project opened later often comes without them.
  const { clip, part } = useNotifierState(state.clip)
  // With a part, the line gives its start and end within the picked clip. Without one, only the
  // length of the source is known; if that is missing too, the line is left out.
  let cut: string | undefined
  if (part) cut = copyText('بخش انتخاب‌شده: {a} تا {b}', { a: clipTimeText(part.start), b: clipTimeText(part.end) })
  else if (source.duration) cut = copyText('بخش انتخاب‌شده: {n}', { n: clipTimeText(source.duration) })
  // In a dead end one button becomes the main one: choosing another part if the clip is at hand,
  // else choosing another clip.
  return (
    <Column gap={10} data-testid="swap-source">
      <ClipFrame aspect={aspectOf(source)}>
        <SteadyClip key={source.id} url={source.url ?? ''} />
      </ClipFrame>
      {cut && (
        <Text align="center" color="text-secondary" onPage data-testid="swap-cut">
          {wrapLtrRuns(cut)}
        </Text>
      )}
      <EqualColumns columns={() => (clip ? 2 : 1)} gap={8}>
        {clip && <RetrimButton state={state} isMain={isDeadEnd} />}
        <AppButton
          variant={isDeadEnd && !clip ? 'primary' : 'secondary'}
          label={copyText('انتخاب ویدئوی دیگر')}
          onPress={action === undefined ? () => void state.clip.pick() : undefined}
          data-testid="swap-other"
        />
      </EqualColumns>
    </Column>
  )
}

/** For a clip that is still at hand. */
export function RetrimButton({ state, isMain = false }: { state: VideoSwapState; isMain?: boolean }) {
  const copyText = useCopyText()
  const { action } = useNotifierState(state.actions)
  return (
    <AppButton
      variant={isMain ? 'primary' : 'secondary'}
      label={copyText('تغییر بخش انتخابی')}
      onPress={action === undefined ? () => state.clip.retrim() : undefined}
      data-testid="swap-retrim"
    />
  )
}

/** Each answer names another address for the same clip: it plays on from the first. */
function SteadyClip({ url }: { url: string }) {
  // `useState` takes the address of the first render only, so a renewed one doesn't restart the
  // player. Another source gets through because the caller's key is `source.id`, which mounts this
  // anew.
  const [first] = useState(url)
  return <InlineVideoPlayer source={first} autoplay={false} />
}
