/*
 * Lets a finger draw a line over a photo and reports the region it encloses. The finished region
 * belongs to the parent and comes back as a prop, while the running stroke, the draw mode and the
 * too-short flag live in a `SubjectRegionEditorState` made here. Pointer events run from `start`
 * through `extend` to `finish`: the first two change only that state, the last turns the stroke
 * into a region and calls `onChange`. The line below the photo follows from both: a warning, a
 * confirmation or a hint.
 */
import { Eraser, PenTool } from 'lucide-react'
import type { PointerEvent, ReactNode } from 'react'
import { useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import { InfoIcon, SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SubjectRegionConfig } from '../image-tool-config.ts'
import { PhotoArea } from './PhotoArea.tsx'
import type { Region } from './region.ts'
import styles from './SubjectRegionEditor.module.css'
import { SubjectRegionPainter } from './SubjectRegionPainter.tsx'
import { SubjectRegionEditorState } from './subject-region-editor-state.ts'

interface SubjectRegionEditorProps {
  config: SubjectRegionConfig
  region: Region | undefined
  /** Gets nothing when the line is gone. */
  onChange: (region: Region | undefined) => void
  /**
   * False hides the toolbar; together with the draw mode it also decides `data-takes-touches` on
   * the canvas.
   */
  enabled: boolean
  /** Width by height. */
  aspect: number
  /** The photo, which fills its place. */
  children: ReactNode
}

/** Has the user draw a line round what is to stay of a photo. */
export function SubjectRegionEditor(props: SubjectRegionEditorProps) {
  const { config, region, onChange, enabled, aspect, children } = props
  const copyText = useCopyText()
  const [{ isDrawMode, stroke, isTooShort }, editor] = useNotifier(() => new SubjectRegionEditorState())
  // Both halves have to go: `editor.clear()` drops stroke and warning and turns drawing back on,
  // but the finished region is the parent's and would stay on the photo without `onChange`.
  const clear = () => {
    editor.clear()
    onChange(undefined)
  }

  // Measured anew at each event, as the page may have moved since the last one. The rectangle and
  // `clientX`/`clientY` both count from the viewport, so their difference is the place on the
  // canvas.
  const canvasOf = (event: PointerEvent) => event.currentTarget.getBoundingClientRect()
  const start = (event: PointerEvent) => {
    // A second finger would otherwise begin a new stroke in the middle of the first.
    if (!event.isPrimary) return
    // Keeps moves and the release coming here when the finger slides off the photo; such points
    // are then held at its edge.
    event.currentTarget.setPointerCapture(event.pointerId)
    editor.startStroke(event.clientX, event.clientY, canvasOf(event))
  }
  const extend = (event: PointerEvent) => {
    // A mouse that hovers with no button down adds nothing, since `extendStroke` returns early
    // without a stroke.
    if (event.isPrimary) editor.extendStroke(event.clientX, event.clientY, canvasOf(event))
  }
  // Serves a cancelled pointer as well as a lifted one, so a stroke that is broken off is still
  // concluded with the points it has.
  const finish = (event: PointerEvent) => {
    // Without the check for a stroke, a pointer pressed elsewhere and released here would end an
    // empty one and raise the warning.
    if (event.isPrimary && stroke) onChange(editor.finishStroke(region, config))
  }

  return (
    <Column gap={8}>
      {/* Meanwhile the card that tells what is going on lies there, and would cut it in two. */}
      <Row wrap gap={8} style={{ visibility: enabled ? undefined : 'hidden' }} data-testid="region-toolbar">
        <SelectChip
          label={copyText('کشیدن دور سوژه')}
          icon={PenTool}
          selected={isDrawMode}
          disabled={!enabled}
          onPress={() => editor.toggleDrawMode()}
          data-testid="region-draw"
        />
        <ActionChip
          icon={Eraser}
          label={copyText('پاک کردن خط')}
          disabled={!enabled || !(region || stroke || isTooShort)}
          onPress={clear}
          data-testid="region-clear"
        />
      </Row>
      <PhotoArea aspect={aspect} maxHeight="min(520px, 62dvh)" data-testid="region-editor">
        {children}
        <div
          className={styles.canvas}
          data-takes-touches={enabled && isDrawMode}
          onPointerDown={start}
          onPointerMove={extend}
          onPointerUp={finish}
          onPointerCancel={finish}
          data-testid="region-canvas"
        >
          <SubjectRegionPainter region={region} stroke={stroke} />
        </div>
      </PhotoArea>
      {isTooShort ? (
        <ToneLine icon={WarningIcon} tone="warning" data-testid="region-too-short">
          <Text color="warning">{copyText('خط خیلی کوتاه بود؛ دور کل سوژه یک خط بسته بکشید.')}</Text>
        </ToneLine>
      ) : region && !stroke ? (
        <ToneLine icon={SuccessIcon} tone="success" data-testid="region-closed">
          {copyText('محدودهٔ سوژه مشخص شد؛ بیرون خط حذف می‌شود. برای تغییر، دوباره بکشید.')}
        </ToneLine>
      ) : (
        <ToneLine icon={InfoIcon} tone="neutral" data-testid="region-hint">
          {config.hint?.trim() ||
            copyText(
              'دور سوژه‌ای که می‌خواهید بماند خط بکشید؛ بیرون خط حذف می‌شود. بدون خط، سوژهٔ اصلی خودکار پیدا می‌شود.',
            )}
        </ToneLine>
      )}
    </Column>
  )
}
