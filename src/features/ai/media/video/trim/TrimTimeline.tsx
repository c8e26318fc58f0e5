/*
 * Joins the preview, the strip, the figures and the buttons around one `TrimState`. The strip
 * changes that state, and the new part flows from here to the preview, the playhead and the
 * figures. The video element travels the other way: the preview reports it once its metadata is
 * loaded, and the strip and playhead then use it. Nothing is cut here; the chosen part goes to
 * `onCut` when the user confirms.
 */
import { useState } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ClipPart } from '../video-repository.ts'
import { editorText } from '../video-texts.ts'
import type { VideoEditorConfig } from '../video-tool-config.ts'
import { clipTimeText, secondsText } from './clip-time.ts'
import { TrimPreview } from './TrimPreview.tsx'
import { TrimStrip } from './TrimStrip.tsx'
import { TrimState } from './trim-state.ts'
import { usePlayhead } from './use-playhead.ts'

interface TrimTimelineProps {
  /** Another clip needs another `key`. */
  file: File
  /** In seconds. */
  duration: number
  editor: VideoEditorConfig
  /** What the user had chosen before. */
  earlier?: ClipPart
  /**
   * Locks the strip and both buttons at the bottom, while the preview can still be played.
   */
  isBusy?: boolean
  /**
   * Gets the part in seconds, and is not offered for a clip that is too short.
   */
  onCut: (part: ClipPart) => void
  onOther: () => void
}

/** Where the user chooses the part of a clip that counts. */
export function TrimTimeline({ file, duration, editor, earlier, isBusy = false, onCut, onOther }: TrimTimelineProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ part, remark }, state] = useNotifier(() => new TrimState(container, file, duration, editor, earlier))
  // Null until the preview has loaded the metadata; the strip and the preview both allow for that.
  const [video, setVideo] = useState<HTMLVideoElement | null>(null)
  const playhead = usePlayhead(video, part)
  const { isTooShort } = state.range
  // It fades away with its words.
  const [lastRemark, setLastRemark] = useState(remark)
  // Set during render, so React renders again at once with the new words; the comparison keeps
  // that from looping. When the state clears the remark, the last words stay here for the fade,
  // where `remark` itself would leave an empty line.
  if (remark !== undefined && remark !== lastRemark) setLastRemark(remark)

  const cut = () => {
    // The preview would otherwise play on while the part is being dealt with.
    video?.pause()
    onCut(part)
  }
  const tooShort = copyText('این ویدئو کوتاه‌تر از {n} ثانیه است؛ ویدئوی بلندتری انتخاب کنید.', {
    n: secondsText(editor.minTrimSeconds),
  })
  const hint = editorText(editor, 'trim_hint', 'بخشی از ویدئو را که چهره‌ها در آن واضح دیده می‌شوند انتخاب کنید.')
  return (
    <Column gap={8} data-testid="trim-editor">
      <TrimPreview
        file={file}
        duration={duration}
        part={part}
        playhead={playhead}
        video={video}
        isTooShort={isTooShort}
        onReady={setVideo}
      />
      <TrimStrip state={state} video={video} playhead={playhead} disabled={isBusy || isTooShort} />
      <Row justify="center" style={{ minBlockSize: 22 }} role="status">
        <Text type="label-2" color="warning" onPage style={fading(remark !== undefined)} data-testid="trim-flash">
          {lastRemark}
        </Text>
      </Row>
      {/* Each time below its end of the timeline, which runs from left to right. */}
      <Row gap={8} style={{ flexDirection: 'row-reverse' }}>
        <Fact name="start" label={copyText('شروع')} value={clipTimeText(part.start)} />
        <Fact
          name="length"
          label={copyText('مدت')}
          value={copyText('{n} ثانیه', { n: (part.end - part.start).toFixed(1) })}
        />
        <Fact name="end" label={copyText('پایان')} value={clipTimeText(part.end)} />
      </Row>
      <Text
        align="center"
        color={isTooShort ? 'danger' : 'text-secondary'}
        lineHeight={1.7}
        onPage
        data-testid="trim-hint"
      >
        {wrapLtrRuns(isTooShort ? tooShort : hint)}
      </Text>
      <Column gap={8} style={{ paddingBlockStart: 4 }}>
        <AppButton
          label={editorText(editor, 'cta', 'برش و ادامه')}
          loading={isBusy}
          onPress={isTooShort ? undefined : cut}
          data-testid="trim-cut"
        />
        <AppButton
          label={copyText('انتخاب ویدئوی دیگر')}
          variant="secondary"
          onPress={isBusy ? undefined : onOther}
          data-testid="trim-other"
        />
      </Column>
    </Column>
  )
}

/**
 * Hidden text keeps its space, so nothing below jumps, and screen readers pass over it. Because
 * `visibility` is in the transition too, the words stay visible until the opacity has run down.
 */
const fading = (isShown: boolean) =>
  ({ visibility: isShown ? 'visible' : 'hidden', opacity: isShown ? 1 : 0, transition: 'all 150ms' }) as const

/**
 * `name` serves only the test id, as in `trim-length`; the value arrives already formatted.
 */
function Fact({ name, label, value }: { name: string; label: string; value: string }) {
  return (
    <Column align="center" grow padding={8} style={factStyle} data-testid={`trim-${name}`}>
      <Text type="label-3" color="text-muted">
        {label}
      </Text>
      <Text type="label-1" tabular>
        {value}
      </Text>
    </Column>
  )
}

const factStyle = {
  border: '1px solid var(--color-border)',
  borderRadius: 'var(--radius-md)',
  background: 'var(--color-sunken)',
}
