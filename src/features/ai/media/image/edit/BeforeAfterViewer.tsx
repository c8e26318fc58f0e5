/*
 * Lays two pictures over each other and lets a pointer or the arrow keys move the line between
 * them. Pointer events become places within the area and go to `BeforeAfterState`, which holds the
 * line's position, the magnifier and its focus. These come back as fractions of the area, and the
 * styles receive them as percentages and data attributes. Both pictures get the same
 * magnification, so the same spot lies under the line on either side.
 */
import { ChevronsLeftRight, ZoomIn } from 'lucide-react'
import type { KeyboardEvent, PointerEvent } from 'react'
import { useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { Text } from '#ui/text/Text.tsx'
import { AiImagePreview } from '../AiImagePreview.tsx'
import { type AiImage, aspectOf } from '../ai-image.ts'
import styles from './BeforeAfterViewer.module.css'
import { BeforeAfterState } from './before-after-state.ts'
import { PhotoArea } from './PhotoArea.tsx'

interface BeforeAfterViewerProps {
  before: AiImage
  /** The same picture where it lies on the phone. */
  beforeFile?: File
  /**
   * Its proportions shape the area; those of `before` serve only when this one's size isn't known.
   */
  after: AiImage
  /** It has just been made: the line uncovers it. */
  isNew: boolean
}

/** Two pictures one over the other, with a line between them to be moved. Give it the result's id as `key`. */
export function BeforeAfterViewer({ before, beforeFile, after, isNew }: BeforeAfterViewerProps) {
  const copyText = useCopyText()
  // Made once for each mounted viewer. That is why the key matters: another result then starts
  // with a fresh line and magnifier.
  const [{ position, isMagnified, focus }, viewer] = useNotifier(() => new BeforeAfterState())

  // Measures against the area that has the handlers, not the child under the finger. In an area
  // 400 wide that begins at 20, a touch at 120 gives `x` 100, and the width goes along so that it
  // can be read as a quarter.
  const touchOf = (event: PointerEvent) => {
    const { left, top, width, height } = event.currentTarget.getBoundingClientRect()
    return { x: event.clientX - left, y: event.clientY - top, width, height }
  }
  const press = (event: PointerEvent) => {
    // A second finger is ignored, or the line would jump between the two.
    if (!event.isPrimary) return
    // Keeps the moves coming to this area when the finger slides out of it. `drag` also relies on
    // the capture to tell a drag from a mouse that merely passes over.
    event.currentTarget.setPointerCapture(event.pointerId)
    viewer.press(touchOf(event))
  }
  const drag = (event: PointerEvent) => {
    if (event.isPrimary && event.currentTarget.hasPointerCapture(event.pointerId)) viewer.move(touchOf(event))
  }
  const step = (event: KeyboardEvent) => {
    // Other keys give undefined and leave at the next line, so Tab and the rest keep their usual
    // effect.
    const way = { ArrowLeft: -1, ArrowRight: 1 }[event.key]
    if (!way) return
    event.preventDefault()
    // Each press moves the line by a twentieth of the width, for example from 0.5 to 0.55, which
    // the slider announces as 55. The directions are those on the screen, whichever way the text
    // runs.
    viewer.setPosition(position + way * 0.05)
  }
  // Spread on both pictures, since a different origin or scale on one would put them out of line.
  // A focus of 0.25 and 0.5 becomes `25% 50%`.
  const zoom = {
    className: styles.zoom,
    style: { transformOrigin: `${focus.x * 100}% ${focus.y * 100}%` },
    'data-magnified': isMagnified,
  }

  return (
    <Column gap={8}>
      <PhotoArea
        aspect={aspectOf(after) ?? aspectOf(before)}
        maxHeight="460px"
        className={styles.area}
        style={{ '--position': `${position * 100}%` }}
        data-magnified={isMagnified}
        data-new={isNew}
        onPointerDown={press}
        onPointerMove={drag}
        data-testid="compare-slider"
      >
        <div data-testid="after-image" {...zoom}>
          <AiImagePreview image={after} isFull={isMagnified} label={copyText('بعد')} />
        </div>
        <div className={styles.before} data-testid="before-image">
          <div {...zoom}>
            <AiImagePreview image={before} file={beforeFile} isFull={isMagnified} label={copyText('قبل')} />
          </div>
        </div>
        <span className={`${styles.label} ${styles.left}`}>{copyText('قبل')}</span>
        <span className={`${styles.label} ${styles.right}`}>{copyText('بعد')}</span>
        <div className={styles.line}>
          <span
            role="slider"
            tabIndex={0}
            aria-label={copyText('مقایسهٔ قبل و بعد')}
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={Math.round(position * 100)}
            onKeyDown={step}
            className={styles.handle}
            data-testid="compare-handle"
          >
            <Icon icon={ChevronsLeftRight} size={20} />
          </span>
        </div>
      </PhotoArea>
      <Row gap={8} data-testid="compare-help">
        <Text type="body-3" color="text-muted" style={{ flex: 1 }}>
          {copyText(
            isMagnified
              ? 'برای دیدن جای دیگر، روی عکس بکشید؛ دستگیره را برای مقایسه جابه‌جا کنید.'
              : 'دستگیره را بکشید تا قبل و بعد را مقایسه کنید.',
          )}
        </Text>
        <SelectChip
          label={copyText('ذره‌بین')}
          icon={ZoomIn}
          selected={isMagnified}
          onPress={() => viewer.toggleMagnifier()}
          data-testid="compare-magnifier"
        />
      </Row>
    </Column>
  )
}
